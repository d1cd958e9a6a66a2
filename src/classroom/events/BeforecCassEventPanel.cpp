/*
 * Plays the morning's events one after another, each with the child it happened to.
 * ShowBeforePanel copies the events into a queue, TakeNextEvent puts the front one on a card, and
 * DoShowMainEvent types its words and offers the answers. From there ShowStoryEventElement leads
 * to a result, to the roulette, which comes back through ConditioncCheckFinish, or to the story's
 * end. These paths meet in OfferToGoOn, which saves and offers the next event or the way to the
 * lesson. The steps share currentDisplayStudentEvent and currentStoryEventElement, so one event
 * must be over before the next is taken.
 */
#include "classroom/events/BeforecCassEventPanel.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "classroom/events/NV_EventOptionBtn.h"
#include "classroom/events/RoulettePanel.h"
#include "classroom/TeachPanel.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "pupils/ChildInStory.h"
#include "pupils/events/Condition.h"
#include "pupils/events/EventResult.h"
#include "pupils/events/MorningEffect.h"
#include "pupils/events/OutcomeLine.h"
#include "pupils/events/Sayings.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/IllnessManager.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/SwitchUI.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(BeforecCassEventPanel)

namespace {

// These phrases are looked up literally in the story texts, so a rewording there has to be made
// here too.
const std::string Symptoms = "[疾病描述]";
const std::string Led = "让奶奶牵着";
const std::string RaisesHand = "举着手";

// After a child's words it is one's turn anyway. Elsewhere the teacher makes up their mind aloud now and
// then, once the first morning has shown how it goes.
bool Hesitates(const std::string& words) {
    // The draw comes last, so it is made only for words that neither end in a closing quotation
    // mark nor hold a question, and not on the very first day. About 35 of 100 such texts then
    // hesitate.
    constexpr float Seldom = 0.35f;
    return !words.ends_with("”") && words.find("？") == std::string::npos &&
           Today::Instance()->Timer.GetCurrentDayTimeProcess() != TimeProcess::第一年第一天 &&
           engine::World::Current().Get<engine::Decoration>().Range(0.0f, 1.0f) < Seldom;
}

// A child looks as its story asks. On the first day it is too shy for either.
PupilFace FaceIn(const StudentEvent& story, const StudentInfoNew& pupil) {
    const StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    // Being ill goes before being shy: a sick child's face still comes from FaceAfter on its first
    // day.
    const bool isFirstDay = pupil.IsWell() && roster.OccasionOf(story) == "第一天进教室";
    return isFirstDay ? PupilFace::Calm
                      : StudentPictures::FaceAfter(pupil, static_cast<int>(story.studentEventRank));
}

// Whether the story's first words about the child tell that it sits somewhere.
bool IsSeated(const std::string& words) {
    // Takes the first "坐在" and the last name before it; a full stop between them means that the
    // sitting may be somebody else's. "[主角名]独自坐在窗边" counts as seated, "[主角名]来了。奶奶坐在门口" doesn't.
    // This needs the raw text, before strConvert has put the real name in.
    const std::size_t seat = words.find("坐在"), name = words.rfind("[主角名]", seat);
    return seat != std::string::npos && name != std::string::npos &&
           words.substr(name, seat - name).find("。") == std::string::npos;
}

// Glad about how it ends, it waves, unless it still sits there or has fallen asleep.
PupilPose PoseIn(const StudentEvent& story, PupilFace face = PupilFace::Calm) {
    if (IsSeated(story.Content) || face == PupilFace::Asleep) return PupilPose::Sit;
    const bool raisesHand = story.Content.find(RaisesHand) != std::string::npos;
    return raisesHand || face == PupilFace::Glad ? PupilPose::Wave : PupilPose::Stand;
}

struct Feelings {
    double mood = 0;
    double favour = 0;
};

Feelings FeelingsOf(const StudentInfoNew* pupil) {
    return pupil ? Feelings{pupil->Happaniss, pupil->Favorite} : Feelings{};
}

// Whose mood has suffered does not beam, however close it feels.
PupilFace FaceAfter(const StudentInfoNew& pupil, Feelings before, const std::string& words) {
    // Both changes are added up: mood -2 and favour +5 make 3, but as the mood fell, a glad face
    // is turned into a calm one.
    const double mood = pupil.Happaniss - before.mood, favour = pupil.Favorite - before.favour;
    const PupilFace face = StudentPictures::FaceAfter(pupil, mood + favour);
    return StudentPictures::FaceIn(words, face == PupilFace::Glad && mood < 0 ? PupilFace::Calm : face);
}

} // namespace

void BeforecCassEventPanel::ShowBeforePanel() {
    EventPanel->Object().SetActive(true);
    ClearTexts();
    const auto& events = StudentAndCourseManager::Instance()->MorningStudentEvents;
    // A copy, so taking events off the queue leaves the manager's list as it is.
    singleStudentEvents.assign(events.begin(), events.end());
    switchUI->InitSwichAni(CurrentDisplay->Object(), {&NextDisplay->Object()});
    TakeNextEvent(*CurrentDisplay);
    hideAllOptions();
    EventPanel->MoveIn(MoveInDerection::从下,
                       {this, [this] { ShowStudentMainEvent(currentDisplayStudentEvent.studentEvent); }});
}

void BeforecCassEventPanel::ClearTexts() {
    Content->ClearText();
    for (const Ref<PellText>& line : ResultContents) line->Object().SetActive(false);
}

// Fills the card it is given rather than CurrentDisplay, because ShowNextEvent prepares the next
// card before it slides in. The queue must not be empty: OfferToGoOn sees to that for later
// events, the caller of ShowBeforePanel for the first.
void BeforecCassEventPanel::TakeNextEvent(SingleStudentResultDisplay& card) {
    currentDisplayStudentEvent = singleStudentEvents.front();
    singleStudentEvents.pop_front();
    StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents.Tell(
        currentDisplayStudentEvent.studentEvent->EventID);
    SetScene(*currentDisplayStudentEvent.studentEvent);
    // SetScene has to come before this: it writes the title that is read here.
    const SpritePointer worn = Child->PutOn(Title->text);
    if (const auto& pupil = currentDisplayStudentEvent.MainRole) {
        pupil->LiveThrough(currentDisplayStudentEvent.studentEvent->EventID);
        card.SetThisBeforeClass(pupil);
        const PupilFace face = FaceIn(*currentDisplayStudentEvent.studentEvent, *pupil);
        card.StudentPic->sprite = StudentPictures::GetStudentPortrait(*pupil, face);
        Child->Show(*pupil, face, PoseIn(*currentDisplayStudentEvent.studentEvent));
        Child->BringGrandmother(*pupil, currentDisplayStudentEvent.studentEvent->Content.find(Led) !=
                                            std::string::npos);
    }
    card.Worn->sprite = worn;
    card.Worn->Object().SetActive(worn != nullptr);
    Child->Object().SetActive(currentDisplayStudentEvent.MainRole != nullptr);
}

// What follows from an answer still belongs to it.
void BeforecCassEventPanel::SetScene(const StudentEvent& event) {
    const std::string occasion = StudentAndCourseManager::Instance()->OccasionOf(event);
    Occasion->SetText(occasion);
    Title->SetText(StudentAndCourseManager::TitleOf(event));
    const auto print = [this](const std::string& name) {
        return ResourceManager::Instance()->TryGetSpriteResourceByName(name + "_Morning", Print->sprite);
    };
    // The title's own picture goes first, and the occasion's is tried only if there is none.
    // Without either the print is hidden. A title "A" asks for "A_Morning".
    Print->Object().SetActive(print(Title->text) || print(occasion));
    Child->Enter(occasion);
}

Routine BeforecCassEventPanel::DoShowMainEvent(std::shared_ptr<StudentEvent> event) {
    currentStoryEventElement = event;
    // This reference stays valid across the waiting below because the coroutine holds its own
    // shared_ptr to the event.
    const auto& options = event->storyOptions;
    std::string words = event->Content;
    // Added before strConvert runs, so that a placeholder in the saying is filled in as well.
    if (options.size() > 1 && Hesitates(words)) words += "\n" + Sayings::Say(Sayings::For("拿主意"));
    co_await Content->TapTextCoroutine(strConvert(words), true);
    // Without answers the story leads straight on, a single one goes on the middle button, and of
    // several the first two go left and right.
    if (options.empty()) {
        ShowStoryEventElement(event->GetNextElement());
    } else if (options.size() == 1) {
        Offer(*middleBtn, options[0]);
    } else {
        SoundManager::Instance()->PlayComfirmSound();
        Offer(*LeftBtn, options[0]);
        Offer(*RightBtn, options[1]);
    }
}

void BeforecCassEventPanel::Offer(NV_EventOptionBtn& button, std::shared_ptr<StoryOption> option) {
    button.SetEventOptionBtn(*option, currentDisplayStudentEvent.MainRole.get());
    // Replaces the caption that SetEventOptionBtn has just written, in which placeholders such as
    // [主角名] are still unfilled.
    button.OptionName->SetText(strConvert(option->OptionName));
    button.Object().SetActive(true);
    // The buttons serve one event after another, so the handler of an earlier answer has to go.
    // The lambda's shared_ptr keeps this option alive until the click.
    button.ThisBtn->RemoveAndAddOnClickEvent({this, [this, option] { Choose(option); }});
    button.ThisBtn->uiAnimator->FadeIn();
}

void BeforecCassEventPanel::Choose(const std::shared_ptr<StoryOption>& option) {
    SoundManager::Instance()->PlayComfirmSound();
    // Paid before the story walks on, so a roulette lost later doesn't give it back.
    Player::Instance()->ActionPoint -= option->ActionConsum;
    ShowStoryEventElement(option->GetNextElement());
}

void BeforecCassEventPanel::ShowStoryEventElement(std::shared_ptr<StoryEventElement> element) {
    hideAllOptions();
    element = StoryEventElement::WalkOn(std::move(element), [](const StoryEventElement& step) {
        return step.type == StoryEventElementType::ConditionSwich;
    });
    // Has to be set before the roulette opens, since ConditioncCheckFinish finds the two ways on
    // through it.
    currentStoryEventElement = element;
    if (auto pupils = std::dynamic_pointer_cast<StudentEventResult>(element)) {
        Start(DoShowEventResult(std::move(pupils)));
        return;
    }
    if (auto lesson = std::dynamic_pointer_cast<EventResult>(element)) {
        Start(DoShowEventResult(std::move(lesson)));
        return;
    }
    // The cast yields null for a null element too, so the end of a story and a condition without a
    // number for the wheel both get to OfferToGoOn.
    const auto* question = dynamic_cast<const ConditionChecker*>(element.get());
    if (const std::optional<int> need = question ? question->DrawRouletteNeed() : std::nullopt)
        return CheckCondition(*need, currentDisplayStudentEvent.MainRole);
    OfferToGoOn();
}

void BeforecCassEventPanel::CheckCondition(int needValue, std::shared_ptr<StudentInfoNew> studentInfo) {
    UIManager::Instance()->ShowPanel(
        "RoulettePanel", std::make_shared<RoulettePanelContext>(
                             needValue, std::move(studentInfo),
                             PellFramworkEvent<bool>(this, &BeforecCassEventPanel::ConditioncCheckFinish)));
}

void BeforecCassEventPanel::ConditioncCheckFinish(bool ispass) {
    const auto* checker = dynamic_cast<const ConditionChecker*>(currentStoryEventElement.get());
    if (checker) ShowStoryEventElement(ispass ? checker->GetTrueEvent() : checker->GetFalseEvent());
}

// Serves both kinds of result: doOne carries out one effect and returns the words for it. The
// parameters are taken by value because the coroutine may outlive what the caller passed in.
template<class Result, class DoOne>
Routine BeforecCassEventPanel::Tell(std::shared_ptr<Result> result, std::string words, DoOne doOne) {
    hideAllOptions();
    currentStoryEventElement = result;
    if (result->HasContent) co_await Content->TapTextCoroutine(words, true);
    auto line = ResultContents.begin();
    const auto& pupil = currentDisplayStudentEvent.MainRole;
    // Taken once before the loop, so each face shows the sum of the effects so far: mood +3 and
    // then -5 is judged as -2.
    const Feelings before = FeelingsOf(pupil.get());
    for (const auto& effect : result->eventEffects) {
        const std::string change = doOne(effect);
        if (pupil) {
            const PupilFace face = FaceAfter(*pupil, before, words);
            CurrentDisplay->SetThisBeforeClass(pupil);
            CurrentDisplay->StudentPic->sprite = StudentPictures::GetStudentPortrait(*pupil, face);
            Child->Show(*pupil, face, PoseIn(*currentDisplayStudentEvent.studentEvent, face));
        }
        // The effect has been carried out by now. Only its line is left out, when it has no words
        // or the lines on the paper are used up.
        if (change.empty() || line == ResultContents.end()) continue;
        PellText& text = **line++;
        text.Object().SetActive(true);
        text.SetTextWithImg("-" + OutcomeLine(change, Ground::Paper));
        co_await text.uiAnimator->FadeIn(0.3f);
    }
    OfferToGoOn();
}

Routine BeforecCassEventPanel::DoShowEventResult(std::shared_ptr<EventResult> result) {
    co_await Tell(result, result->Content,
                  [](const EventEffect& effect) { return EventResult::DoEffect(effect); });
    SoundManager::Instance()->PlayComfirmSound();
}

Routine BeforecCassEventPanel::DoShowEventResult(std::shared_ptr<StudentEventResult> result) {
    return Tell(result, strConvert(result->Content),
                [this](const StudentEventEffect& effect) { return DoEffect(effect); });
}

void BeforecCassEventPanel::OfferToGoOn() {
    // The event is ended before saving, so that the save is made with it already over.
    StudentAndCourseManager::Instance()->EndMorningEvent();
    teachPanel->SaveInClass();
    const bool isLast = singleStudentEvents.empty();
    // SetCaption also hides the cost and the luck that an answer may have left on this button.
    middleBtn->SetCaption(isLast ? "关闭" : "继续");
    middleBtn->Object().SetActive(true);
    middleBtn->ThisBtn->RemoveAndAddOnClickEvent(
        {this, isLast ? &BeforecCassEventPanel::closeThis : &BeforecCassEventPanel::ShowNextEvent});
    middleBtn->ThisBtn->uiAnimator->FadeIn();
}

std::string BeforecCassEventPanel::DoEffect(const StudentEventEffect& effect) {
    return DoMorningEffect(effect, currentDisplayStudentEvent.MainRole);
}

std::string BeforecCassEventPanel::strConvert(std::string text) const {
    const auto& pupil = currentDisplayStudentEvent.MainRole;
    if (!pupil) return text;
    text = Expand::Replace(text, "[主角名]", pupil->StudentName);
    text = Expand::Replace(text, "[主角代词]", pupil->Pronoun());
    const auto& illness = pupil->medicalRecord.CurrentIllness;
    const auto* info = illness ? IllnessManager::Instance()->GetIllnessInfo(illness->illnessName) : nullptr;
    // Leaves early so that nothing is picked through toldEvents for a text that has no place for
    // it. Otherwise a description like "咳嗽；流鼻涕" is split at "；" and one of the two parts is put
    // in. For a pupil without an illness the placeholder stays.
    if (!info || text.find(Symptoms) == std::string::npos) return text;
    ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    return Expand::Replace(text, Symptoms, told.TellOneOf(Expand::Split(info->IllnessDiscription, "；")));
}

void BeforecCassEventPanel::ShowNextEvent() {
    hideAllOptions();
    ClearTexts();
    TakeNextEvent(*NextDisplay);
    switchUI->SwichAni(NextDisplay->Object(),
                       {this, [this] {
                            // Swapped after the slide, so that CurrentDisplay is again the card in
                            // view, which Tell repaints.
                            std::swap(CurrentDisplay, NextDisplay);
                            ShowStudentMainEvent(currentDisplayStudentEvent.studentEvent);
                        }});
}

void BeforecCassEventPanel::closeThis() {
    EventPanel->FadeOutAndSetFalse({teachPanel.Get(), &TeachPanel::ContinueClass});
}

void BeforecCassEventPanel::hideAllOptions() {
    for (const Ref<NV_EventOptionBtn>& button : {middleBtn, LeftBtn, RightBtn}) {
        if (button->Object().IsActive()) button->ThisBtn->uiAnimator->FadeOutAndSetFalse();
    }
}
