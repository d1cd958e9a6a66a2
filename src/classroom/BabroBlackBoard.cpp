/*
 * Switches the blackboard between the lesson and the events, and clears it for a reward. Both
 * switches run through Wipe, which changes the window first and then calls what comes next. Events
 * are prepared before the wipe and shown after it, each with the step that follows them. For a
 * reward the play area slides off and fades, and ReturnToCardGame brings it back and goes on
 * through ShowRewardEnd.
 */
#include "classroom/BabroBlackBoard.h"

#include "classroom/events/TeachingEventBox.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "pupils/events/Story.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/AnimationTools.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(BabroBlackBoard)

namespace {

// Of the play area, off the board and back
constexpr float SlideTime = 0.3f;

} // namespace

void BabroBlackBoard::Created() {
    // playCardsArea must be set by now, since its pointer is bound here once.
    ShowRewardEnd = {playCardsArea.Get(), &PlayCardsArea::NextCourse};
}

// Takes the callback by value: the routine goes on after its caller has returned, and a reference
// would dangle.
Routine BabroBlackBoard::Wipe(bool toEvents, PellFramworkEvent<> whenComplete) {
    // The eraser may still be on from the last wipe, and switching it on again would then change
    // nothing.
    EraserAni->SetActive(false);
    EraserAni->SetActive(true);
    co_await Seconds(0.4f);
    In_classEventWindows->Object().SetActive(toEvents);
    // Comes after the switch, so that the callback finds its window already active.
    whenComplete();
}

void BabroBlackBoard::SwichToTripleGameWindows(PellFramworkEvent<> whenComplete) {
    Start(Wipe(false, std::move(whenComplete)));
}

void BabroBlackBoard::SwichToInClassEventWindows(PellFramworkEvent<> whenComplete) {
    Start(Wipe(true, std::move(whenComplete)));
}

void BabroBlackBoard::ShowEvents(std::vector<std::shared_ptr<StudentEvent>> events, PellFramworkEvent<> end) {
    In_classEventWindows->InitEventBox();
    // The lists are moved into the callback, because they are needed only after the wipe, when
    // this call is long over.
    SwichToInClassEventWindows([box = In_classEventWindows, events = std::move(events),
                                end = std::move(end)] { box->ShowEvents(events, end); });
}

void BabroBlackBoard::ShowSelectCourseNumEvent() {
    In_classEventWindows->InitEventBox();
    SwichToInClassEventWindows({this, [this] {
                                    // The choice is fetched when the wipe is done, not when it
                                    // starts.
                                    In_classEventWindows->AskForPlays(
                                        StudentAndCourseManager::Instance()->selectSelectCourseEvent(),
                                        {playCardsArea.Get(), &PlayCardsArea::BegginBattle});
                                }});
}

void BabroBlackBoard::ShowInClassEvent(PellFramworkEvent<> endEvents) {
    ShowInClassEvent(teachPanel->SelectInClassEvent(1), std::move(endEvents));
}

void BabroBlackBoard::ShowInClassEvent(std::vector<std::shared_ptr<StudentEvent>> events,
                                       PellFramworkEvent<> endEvents) {
    // Without an event there is no wipe. The lesson still has to go on, so the counter drops by
    // one and endEvents is called directly, followed by a warning.
    if (!events.empty()) return ShowEvents(std::move(events), std::move(endEvents));
    In_classEventWindows->InitEventBox();
    ReduceInClassEventNum();
    endEvents();
    UIManager::Instance()->ShowWarning("找不到教学中事件！");
}

void BabroBlackBoard::ContinueGame() {
    SwichToTripleGameWindows({playCardsArea.Get(), &PlayCardsArea::ContinueAttack});
}

void BabroBlackBoard::ShowGiveHomeWorkEvent() {
    const auto roster = StudentAndCourseManager::Instance();
    ShowEvents({roster->studentAndCourseData.toldEvents.TellOneOf(
                   roster->ForWhoIsHere(roster->GiveHomeWorkEvents), &StudentEvent::EventID)},
               {teachPanel.Get(), &TeachPanel::ClassOver});
}

void BabroBlackBoard::ShowGetReward() {
    Start(ClearForReward());
}

Routine BabroBlackBoard::ClearForReward() {
    playCardsArea->cardAreas->ClearBoard();
    // Fading and sliding run side by side for the same SlideTime. Only the slide is awaited, and
    // the reward appears once it is over.
    Start(Dim(true));
    co_await PlayCardArea->MoveOutFixDistance(MoveInDerection::从下, SlideTime, 300);
    processDisplay->ShowFinishCourseReward();
}

void BabroBlackBoard::ReturnToCardGame() {
    processDisplay->ShowCurrentTeachCourse();
    Start(Dim(false));
    // Comes back by the same 300 it went out. ShowRewardEnd goes along with the slide, so the next
    // course need not be started here.
    Start(PlayCardArea->MoveInFixDistance(MoveInDerection::从下, SlideTime, 300, ShowRewardEnd));
}

Routine BabroBlackBoard::Dim(bool leaves) {
    // Puts the window back to full strength when the routine ends, also after fading out: by then
    // the area is off the board, and it must not stay pale. The window may be gone by that time,
    // hence the check.
    const engine::AtEnd asBefore([window = playWindow] {
        if (window) window->alpha = 1;
    });
    for (Progress way(SlideTime); way.Next(); co_await NextStep())
        playWindow->alpha = leaves ? 1 - way.Share() : way.Share();
}

void BabroBlackBoard::AddInClassEventNum(int value, const SceneObject& from) {
    // The number rises at once, but the display is left to the callback of the flying picture.
    // Until then the counter shows the old number.
    InClassEventNum += value;
    const Ref<SceneObject> counter = InClassEventNumDisplayAreas;
    UIManager::Instance()->GenerateImgToPos(*counter->GetBelow<engine::Image>(true), from, *counter,
                                            {this, &BabroBlackBoard::UpdateInClassEventNum});
}

void BabroBlackBoard::ReduceInClassEventNum() {
    // Stops at 0, so a call with no event outstanding does no harm to the count.
    InClassEventNum = std::max(0, InClassEventNum - 1);
    UpdateInClassEventNum();
}

void BabroBlackBoard::UpdateInClassEventNum() {
    InClassEventNumDisplayAreas->SetActive(InClassEventNum > 0);
    InClassEventNumDisplayAreas->GetBelow<PellText>(true)->SetText("X" + std::to_string(InClassEventNum));
}
