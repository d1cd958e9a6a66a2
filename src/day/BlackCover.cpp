/*
 * Darkens the screen while time passes and tells meanwhile what has happened. The routines go
 * through Show, which clears the cover, puts up one picture and fades in; words or pupils' cards
 * come after that. The cards are kept and used again, and MakeRoomForCards has to set the grid
 * before Card hands them out. nextGame and nextScenery are set beforehand and hold for one
 * showing, as the routine that uses them also clears them.
 */
#include "day/BlackCover.h"

#include "base/ResourceManager.h"
#include "classroom/afternoon/YardGame.h"
#include "day/Evening.h"
#include "day/GameManager.h"
#include "day/StudentBlackCoverEventResult.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/LayoutGroup.h"
#include "engine/Pointer.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "exams/StandingClass.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"
#include "ui/Hurry.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(BlackCover)

void BlackCover::SetAllDisable() {
    // Each showing starts from an empty cover, so whatever one of them can put up has to be
    // switched off here. A picture missing from this list would stay behind the next one.
    for (const Ref<SceneObject>& picture :
         {MoveToOusideDisplay, MoveToOusideBycicle, Jiangjie, SmallExam, DayToNightAni, OutsideActivity, Meal,
          Ref(&Game->Object()), Ref(&Scenery->Object()), ClickContinue})
        picture->SetActive(false);
    for (const Ref<engine::Text>& tip : TipsText) tip->Object().SetActive(false);
    for (const Ref<StudentBlackCoverEventResult>& card : studentBlackCoverEventResults)
        card->Object().SetActive(false);
    for (const Ref<UIAnimation>& words : {OnlyShowText, Somebody, Schools}) words->Object().SetActive(false);
    InspoText->ClearText();
    ResourceManager::DestroyAllChidren(Voices->Object());
}

void BlackCover::Call(std::vector<std::string> words) {
    Voices->ShowTexts(std::move(words));
}

Routine BlackCover::Show(Ref<SceneObject> picture, bool withTip, float time) {
    Object().SetActive(true);
    SetAllDisable();
    // Without a picture the cover is plain black.
    if (picture) picture->SetActive(true);
    if (withTip && !TipsText.empty()) {
        const auto count = static_cast<int>(TipsText.size());
        // Whoever continues on another day goes on about where the last one has ended.
        constexpr int coversOfADay = 5;
        // The first tip follows from the day, later ones go in turn. With 4 tips on day 3, 15 % 4
        // gives 3, and the next is (3 + 1) % 4, the first again.
        tip = (tip ? *tip + 1 : coversOfADay * GameManager::Instance()->Timer.AbsoluteDay) % count;
        TipsText[static_cast<std::size_t>(*tip)]->Object().SetActive(true);
    }
    co_await uIAnimation->FadeIn(time);
}

Routine BlackCover::ShowNomalBlackCover(float time) {
    return Show(nullptr, false, time);
}
Routine BlackCover::ShowMoveToOuside(float time) {
    return Show(Player::Instance()->HasBicycle() ? MoveToOusideBycicle : MoveToOusideDisplay, true, time);
}
Routine BlackCover::Showjiangjie(float time) {
    return Show(Jiangjie, false, time);
}
Routine BlackCover::ShowSmallExam(float time) {
    return Show(SmallExam, false, time);
}

Routine BlackCover::ShowOutsideActivityToDay(float time) {
    return Show(OutsideActivity, true, time);
}

Routine BlackCover::ShowOnlyTextBlackCover(float time, std::string ShowText) {
    OnlyShowText->Object().GetBelow<engine::Text>(true)->text = ShowText;
    // Taken and cleared in one go, so that the scenery does not turn up again with the next words.
    Scenery->sprite = std::exchange(nextScenery, nullptr);
    if (Scenery->sprite) {
        // The words come with it.
        Object().SetActive(true);
        // Not awaited, so the picture and the words fade in together.
        Start(Show(&Scenery->Object(), false, time));
    } else {
        co_await ShowNomalBlackCover(time);
        // On plain black the words wait until it is fully dark, and a touch shortens the pause.
        co_await WaitOrTouch(0.5f);
    }
    co_await OnlyShowText->FadeIn(0.5f);
    co_await WaitOrTouch(1);
}

Routine BlackCover::ShowNightToDay(std::vector<OneSentenceEventStr> oneSentenceEventStrs, float time) {
    // Taken and cleared at once: the next activity without a game gets the ordinary picture.
    if (const std::string played = std::exchange(nextGame, {}); !played.empty()) {
        Game->Prepare(played);
        co_await Show(&Game->Object(), false, time);
        co_await Game->Tell(std::move(oneSentenceEventStrs));
        co_return;
    }
    std::vector<std::shared_ptr<StudentInfoNew>> pupils;
    for (const OneSentenceEventStr& line : oneSentenceEventStrs) {
        // A name that belongs to no pupil adds nobody to the picture, but its line is still told.
        if (auto pupil = StudentAndCourseManager::Instance()->GetStudentByName(line.studentName))
            pupils.push_back(std::move(pupil));
    }
    // The pupils are chosen before the picture fades in, so that nobody appears or vanishes in
    // sight.
    Stay->ShowOnly(pupils, PupilFace::Calm);
    co_await ShowOutsideActivityToDay(time);
    co_await TellOneByOne(std::move(oneSentenceEventStrs));
}

Routine BlackCover::ShowEvening(std::vector<OneSentenceEventStr> oneSentenceEventStrs, float time) {
    co_await Show(DayToNightAni, true, time);
    co_await TellOneByOne(std::move(oneSentenceEventStrs));
}

Routine BlackCover::ShowMeal(std::vector<OneSentenceEventStr> thanks, float time) {
    Guests->ShowOnly(StudentAndCourseManager::Instance()->PupilsHere(), PupilFace::Glad);
    co_await Show(Meal, true, time);
    co_await TellOneByOne(std::move(thanks));
}

Routine BlackCover::TellOneByOne(std::vector<OneSentenceEventStr> lines) {
    MakeRoomForCards(lines.size());
    // Each card is awaited, so a line begins only when the one before has been told.
    for (std::size_t i = 0; i < lines.size(); ++i) co_await Card(i).DoShowOneSentence(lines[i]);
}

Routine BlackCover::ShowTodayEndEvents(float time) {
    co_await Show(DayToNightAni, true, time);
    Somebody->Object().Get<PellText>()->SetText(SomebodyTonight());
    // Runs alongside the cards, which do not wait for it.
    Start(Somebody->FadeIn(1));
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    MakeRoomForCards(pupils.size());
    const auto& pointer = GetWorld().Get<engine::Pointer>();
    std::vector<Started> cards;
    bool isHurried = false;
    for (std::size_t i = 0; i < pupils.size(); ++i) {
        StudentBlackCoverEventResult& card = Card(i);
        // The running routines are kept, because after a tap several go on at once and all have to
        // be waited for at the end.
        cards.push_back(card.Start(card.ShowOneDayEffectResult(pupils[i])));
        // Until the first tap each card holds up the next. Afterwards this loop is passed over,
        // and the remaining cards start within the same step.
        while (cards.back().IsRunning() && !isHurried) {
            co_await NextStep();
            isHurried = pointer.WentDown();
        }
    }
    // With a tap the others come all at once.
    for (const Started& card : cards) {
        while (card.IsRunning()) co_await NextStep();
    }
    Schools->Object().Get<PellText>()->SetText(SchoolsTonight());
    Start(Schools->FadeIn(1));
    // This books the night and is not a mere query, so it must run once for each evening. The
    // words appear only if something was gained.
    const int income = GameManager::Instance()->BookNight();
    if (income > 0) InspoText->SetTextWithImg("今日归纳总结，获得" + std::to_string(income) + "[InspoImg]");
}

void BlackCover::ShowBlackImmedialy() {
    Object().SetActive(true);
    SetAllDisable();
    // Set directly instead of by FadeIn, so that the screen is dark without any transition.
    Object().GetOrAdd<engine::CanvasGroup>().alpha = 1;
}

// One row in the middle, or two small ones when a pupil has several lines.
void BlackCover::MakeRoomForCards(std::size_t count) {
    const bool isFull = count > 6;
    auto& grid = *Cards->Get<engine::GridLayout>();
    // Rounded up for odd numbers: 9 cards make 5 columns in two rows, while 6 still stand in a
    // single row. With no cards there is one column, as the grid and its length need at least
    // that.
    grid.columns = isFull ? static_cast<int>((count + 1) / 2) : std::max(1, static_cast<int>(count));
    const auto length = [&](int cells, float size, float gap) {
        // There is one gap less than there are cells: 3 cells of 100 with gaps of 10 take 3 * 110
        // - 10 = 320.
        return static_cast<float>(cells) * (size + gap) - gap;
    };
    Cards->SetSizeDelta({length(grid.columns, grid.cellSize.x, grid.spacing.x),
                         length(isFull ? 2 : 1, grid.cellSize.y, grid.spacing.y)});
    Cards->SetLocalScale(isFull ? 0.75f : 1);
    // Comes last, when the columns and the size it arranges by are both set.
    grid.Refresh();
}

StudentBlackCoverEventResult& BlackCover::Card(std::size_t index) {
    // Makes cards only until the index exists and keeps them for later showings. SetAllDisable has
    // hidden the old ones, so the card is switched on again below.
    while (index >= studentBlackCoverEventResults.size())
        studentBlackCoverEventResults.emplace_back(&ResultCard->Make<StudentBlackCoverEventResult>(*Cards));
    StudentBlackCoverEventResult& card = *studentBlackCoverEventResults[index];
    card.Object().SetActive(true);
    return card;
}
