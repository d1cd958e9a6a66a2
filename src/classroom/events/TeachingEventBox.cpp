/*
 * Plays a queue of pupil events on the blackboard. Each event is taken off the queue and its
 * sketch, text and choices appear; the chosen option, or the event itself when it has none, leads
 * to an element that is a result, a roulette check or the end of the event. Text, choices and
 * result lines run as routines, and the button offered at the end brings the next event or calls
 * EndEvent. isAboutPlays and currentStoryEventElement carry state between these calls, so
 * InitEventBox has to run before a new batch is shown.
 */
#include "classroom/events/TeachingEventBox.h"

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/events/ClassEventOption.h"
#include "classroom/events/RoulettePanel.h"
#include "engine/Image.h"
#include "engine/LayoutGroup.h"
#include "engine/Template.h"
#include "pupils/events/Condition.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/OutcomeLine.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/StudentAndCourseManager.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(TeachingEventBox)

namespace {

constexpr float BesideWords = 30;
constexpr float WidthInPairs = 560;
constexpr float WidthInList = 860;

// Three choices are a list, unless a tip takes the place of the fourth. Others stand in pairs.
void Arrange(SceneObject& choices, std::size_t count, bool hasTip) {
    auto* grid = choices.Get<engine::GridLayout>();
    if (!grid || count == 0) return;
    const bool isList = count == 3 && !hasTip;
    grid->columns = isList ? 1 : 2;
    grid->cellSize.x = isList ? WidthInList : WidthInPairs;
    // A half-filled row still counts: three choices with a tip give (3 + 1) / 2 = 2 rows, as four
    // do, while the plain list of three has 3.
    const auto rows = static_cast<float>(isList ? count : (count + 1) / 2);
    // Spacing lies only between rows, so one is taken off: 2 rows of 100 with a spacing of 20 are
    // 220 high.
    choices.SetSizeDelta(
        {choices.SizeDelta().x, rows * (grid->cellSize.y + grid->spacing.y) - grid->spacing.y});
}

// The words stand in the middle of what lies below them leaves free.
void FillSpaceAbove(const SceneObject& below, SceneObject& words) {
    // Both tops are measured on the canvas, so the two objects need not share a parent. Tops at
    // 500 and 200 leave 300, and the words get 270. What lies below must have its final size
    // before this runs.
    const float space = words.RectOnCanvas().max.y - below.RectOnCanvas().max.y;
    words.SetSizeDelta({words.SizeDelta().x, space - BesideWords});
}

constexpr int DaysToLearn = 3;
constexpr const char* WhatPlaysAre = "出一次牌，讲一段课。讲完一门还有剩，接着讲下一门。"
                                     "省下的体力，放学后下地、钓鱼、搬书都用得上。";

// The saved game notes which answer was given last; they always ask for the same.
const std::string UsualAnswer = "出牌的打算：";

std::vector<std::string>& Notes() {
    return CardGameManager::Instance()->OneGameDataPool;
}

void NoteAnswer(std::ptrdiff_t number) {
    // The old note goes first, so at most one answer is ever on record and IsUsual cannot match
    // two choices.
    std::erase_if(Notes(), [](const std::string& note) { return note.starts_with(UsualAnswer); });
    Notes().push_back(UsualAnswer + std::to_string(number));
}

// Numbers count from zero, as NoteAnswer writes them. Without a note no choice is usual.
bool IsUsual(std::size_t number) {
    return std::ranges::find(Notes(), UsualAnswer + std::to_string(number)) != Notes().end();
}

} // namespace

void TeachingEventBox::InitEventBox() {
    StopRoutines();
    Content->ClearText();
    Tip->ClearText();
    isAboutPlays = false;
    for (const Ref<ClassEventOption>& option : eventOptions) option->Object().SetActive(false);
    mainEvents.clear();
    NextEventBtn->Object().SetActive(false);
    ClearResults();
}

void TeachingEventBox::ClearResults() {
    for (SceneObject* line : ResultContent->Children()) line->DestroyNow();
}

void TeachingEventBox::ShowEvents(const std::vector<std::shared_ptr<StudentEvent>>& events,
                                  PellFramworkEvent<> end) {
    EndEvent = std::move(end);
    // Null events are dropped here because ShowNextEvent dereferences whatever it takes from the
    // queue. If nothing remains, the end follows at once.
    std::ranges::copy_if(events, std::back_inserter(mainEvents),
                         [](const auto& event) { return event != nullptr; });
    if (mainEvents.empty()) return Finish();
    ShowNextEvent();
}

void TeachingEventBox::AskForPlays(const std::shared_ptr<StudentEvent>& question, PellFramworkEvent<> end) {
    // Set before ShowEvents, which draws the sketch straight away and picks the fallback picture
    // by this flag.
    isAboutPlays = true;
    ShowEvents({question}, std::move(end));
}

void TeachingEventBox::ShowNextEvent() {
    Content->ClearText();
    if (NextEventBtn->Object().IsActive()) NextEventBtn->uiAnimator->FadeOutAndSetFalse();
    ClearResults();
    const std::shared_ptr<StudentEvent> next = mainEvents.front();
    mainEvents.pop_front();
    DrawSketchOf(*next);
    ShowMainEvent(next);
}

void TeachingEventBox::DrawSketchOf(const StudentEvent& event) {
    ResourceManager& pictures = *ResourceManager::Instance();
    // A picture named after the event's title wins; the general chalk drawing is used only when
    // there is none.
    if (!pictures.TryGetSpriteResourceByName(StudentAndCourseManager::TitleOf(event), Sketch->sprite))
        Sketch->sprite = pictures.GetSpriteResourceByName(isAboutPlays ? "ChalkLesson" : "ChalkHomework");
    Sketch->Object().Get<UIAnimation>()->FadeIn();
}

void TeachingEventBox::ShowMainEvent(std::shared_ptr<StudentEvent> event) {
    Start(DoShowMainEvent(std::move(event)));
}

Routine TeachingEventBox::DoShowMainEvent(std::shared_ptr<StudentEvent> event) {
    currentStoryEventElement = event;
    // Choices beyond the slots in the box are left out: 5 options with 4 slots show 4. The box
    // needs at least one slot, since the parent of all choices is found through the first.
    const std::size_t shown = std::min(event->storyOptions.size(), eventOptions.size());
    SceneObject& choices = *eventOptions.front()->Object().Parent();
    Arrange(choices, shown, isAboutPlays);
    // Arrange has just set the height of the choices, which this measurement depends on. Without
    // choices the text may reach down to the results.
    FillSpaceAbove(shown > 0 ? choices : *ResultContent, Content->Object());
    co_await Content->TapTextCoroutine(event->Content, true);
    for (std::size_t i = 0; i < shown; ++i) {
        eventOptions[i]->InitOption(event->storyOptions[i]);
        SoundManager::Instance()->PlayAppearSound();
        // Started but not awaited, so the choices fade in side by side while the loop goes on.
        Start(eventOptions[i]->uianimator->FadeIn(0.08f));
    }
    if (isAboutPlays) {
        if (Today::Instance()->Timer.AbsoluteDay <= DaysToLearn) Tip->SetText(WhatPlaysAre);
        for (std::size_t i = 0; i < shown; ++i) {
            // The usual answer is marked only after InitOption has filled its slot.
            if (IsUsual(i)) eventOptions[i]->MouseUpThis();
        }
    }
    // The event's own effects act once its text has been told; the lines DoEffect returns are not
    // shown here, unlike those in DoShowResult.
    if (event->HasResult) {
        for (const StudentEventEffect& effect : event->eventEffects) StudentEventResult::DoEffect(effect);
    }
    if (shown == 0) ShowStoryEventElement(event->GetNextElement());
}

void TeachingEventBox::ShowOptionResult(std::shared_ptr<StoryOption> option) {
    // Every choice is locked before anything else happens, so a second tap cannot pay or lead on
    // twice.
    for (const Ref<ClassEventOption>& each : eventOptions) each->SetInteractable(false);
    if (const auto* question = dynamic_cast<const StudentEvent*>(currentStoryEventElement.get());
        question && isAboutPlays) {
        // The answer's number is its place among the question's options. It has to be read now,
        // since ShowStoryEventElement replaces currentStoryEventElement.
        NoteAnswer(std::ranges::find(question->storyOptions, option) - question->storyOptions.begin());
    }
    Player::Instance()->ActionPoint -= option->ActionConsum;
    ShowStoryEventElement(option->GetNextElement());
}

void TeachingEventBox::ShowStoryEventElement(std::shared_ptr<StoryEventElement> element) {
    // The test looks at checkerType for every ConditionChecker; the step's own type counts only
    // when it is not a checker.
    element = StoryEventElement::WalkOn(std::move(element), [](const StoryEventElement& step) {
        const auto* question = dynamic_cast<const ConditionChecker*>(&step);
        return question ? question->checkerType == ConditionCheckerType::Condition
                        : step.type == StoryEventElementType::ConditionSwich;
    });
    // Stored before the wheel opens, because ConditioncCheckFinish finds the checker here to
    // choose its branch.
    currentStoryEventElement = element;
    if (auto result = std::dynamic_pointer_cast<StudentEventResult>(element)) {
        Start(DoShowResult(std::move(result)));
        return;
    }
    const auto* question = dynamic_cast<const ConditionChecker*>(element.get());
    // A checker that draws no need, like any element that is neither a result nor a checker, ends
    // the event below.
    if (const std::optional<int> need = question ? question->DrawRouletteNeed() : std::nullopt)
        return CheckCondition(*need);
    HideOptions();
    OfferToGoOn();
}

void TeachingEventBox::CheckCondition(int needValue) {
    const EventLesson* lesson = EventLesson::Instance;
    // The wheel is given the selected pupil if a lesson is running and has one, otherwise null.
    const auto pupil =
        lesson && lesson->currentSelectStudent ? lesson->currentSelectStudent->thisStudent : nullptr;
    UIManager::Instance()->ShowPanel(
        "RoulettePanel",
        std::make_shared<RoulettePanelContext>(
            needValue, pupil, PellFramworkEvent<bool>(this, &TeachingEventBox::ConditioncCheckFinish)));
}

void TeachingEventBox::ConditioncCheckFinish(bool pass) {
    const auto* checker = dynamic_cast<const ConditionChecker*>(currentStoryEventElement.get());
    // The chosen branch goes through the same path again, so one check may lead to another or to a
    // result.
    if (checker) ShowStoryEventElement(pass ? checker->GetTrueEvent() : checker->GetFalseEvent());
}

void TeachingEventBox::HideOptions() {
    Tip->ClearText();
    for (const Ref<ClassEventOption>& option : eventOptions) {
        option->SetInteractable(false);
        if (option->Object().IsActive()) option->uianimator->FadeOutAndSetFalse();
    }
}

Routine TeachingEventBox::DoShowResult(std::shared_ptr<StudentEventResult> result) {
    HideOptions();
    // A result without text leaves the event's words standing and only adds its lines below them.
    if (result->HasContent) {
        FillSpaceAbove(*ResultContent, Content->Object());
        co_await Content->TapTextCoroutine(result->Content, true);
    }
    for (const StudentEventEffect& effect : result->eventEffects) {
        // The effect acts even when it has nothing to tell. Waiting for each line makes them
        // appear one by one, and the button comes after the last.
        const std::string line = StudentEventResult::DoEffect(effect);
        if (!line.empty()) co_await AddResultLine(line);
    }
    OfferToGoOn();
}

Routine TeachingEventBox::AddResultLine(std::string line) {
    PellText& text = ResultContentPrefabs->Make<PellText>(*ResultContent);
    text.SetTextWithImg(OutcomeLine(line, Ground::Blackboard));
    co_await text.Object().GetOrAdd<UIAnimation>().FadeIn(0.2f);
}

void TeachingEventBox::OfferToGoOn() {
    if (blackBoard) blackBoard->ReduceInClassEventNum();
    // The event on show has already left the queue. With two events, one remains after the first,
    // so the button leads on; after the second none remains, and it leads to Finish.
    const bool isLast = mainEvents.empty();
    NextEventBtn->Object().SetActive(true);
    NextEventBtn->SetText(isLast ? "确定" : "下一个事件");
    NextEventBtn->RemoveAndAddOnClickEvent(
        {this, isLast ? &TeachingEventBox::Finish : &TeachingEventBox::ShowNextEvent});
    NextEventBtn->uiAnimator->FadeIn();
}

void TeachingEventBox::Finish() {
    NextEventBtn->interactable = false;
    // EndEvent is emptied before it is called, so a callback that shows new events can set its own
    // end without losing it afterwards.
    std::exchange(EndEvent, {})();
}
