// How the director hides the village while the game changes what lies beneath.

#include "day/BlackCover.h"
#include "engine/Pointer.h"
#include "ui/Hurry.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

namespace {

constexpr float FadeTime = 0.5f;

// A routine that ends at once. Callers can wait for Cover in every case, even when nothing is to
// be shown.
Routine NoCover() {
    co_return;
}

} // namespace

// Returns at once, while the routine goes on over later steps. The actions are moved into it, so
// what they captured lives as long as the routine needs it.
void UIPanelManager::LongTimeActivity(Action beforeAction, Action action, Action afterAction) {
    Start(DoLongTimeActivity(std::move(beforeAction), std::move(action), std::move(afterAction)));
}

void UIPanelManager::VeryLongTimeActivity(Action beforeAction, Action action, Action afterAction,
                                          float WaittingTime, BlackCoverType blackCoverType,
                                          const std::string& ShowText) {
    // The routine takes the text by value, since the caller's string may be gone before the cover
    // is shown.
    Start(VeryDoLongTimeActivity(std::move(beforeAction), std::move(action), std::move(afterAction),
                                 WaittingTime, blackCoverType, ShowText));
}

void UIPanelManager::LongTimeActivityAndShowCondition(
    Action beforeAction, Action action, Action afterAction,
    std::vector<OneSentenceEventStr> OneSentenceEventStrLIst, BlackCoverType blackCoverType) {
    Start(DoLongTimeActivityAndShowCondition(std::move(beforeAction), std::move(action),
                                             std::move(afterAction), std::move(OneSentenceEventStrLIst),
                                             blackCoverType));
}

void UIPanelManager::Travel(Action beforeAction, Action action, Action afterAction) {
    Start(DoTravel(std::move(beforeAction), std::move(action), std::move(afterAction)));
}

// This only picks a routine and hands it on. The text need not outlive the call, as
// ShowOnlyTextBlackCover takes its own string.
Routine UIPanelManager::Cover(BlackCoverType type, float time, const std::string& text) {
    switch (type) {
    case BlackCoverType::普通:
        return BlackCover->ShowNomalBlackCover(time);
    case BlackCoverType::步行:
        return BlackCover->ShowMoveToOuside(time);
    case BlackCoverType::讲解:
        return BlackCover->Showjiangjie(time);
    case BlackCoverType::小测验:
        return BlackCover->ShowSmallExam(time);
    case BlackCoverType::文字:
        // Without words no cover comes up, and the change happens in plain sight.
        return text.empty() ? NoCover() : BlackCover->ShowOnlyTextBlackCover(time, text);
    default:
        return NoCover();
    }
}

Routine UIPanelManager::Uncover(float time) {
    return BlackCover->uIAnimation->FadeOut(time);
}

// The cover, with what came of it
Routine UIPanelManager::CoverWithResults(BlackCoverType type, std::vector<OneSentenceEventStr> lines) {
    switch (type) {
    case BlackCoverType::课外运动:
    case BlackCoverType::中考日:
        return BlackCover->ShowNightToDay(std::move(lines), FadeTime);
    case BlackCoverType::做饭:
        return BlackCover->ShowMeal(std::move(lines), FadeTime);
    case BlackCoverType::日夜交替:
        // Without lines it is the usual night, which also books what the night brings. With lines
        // the evening cover tells them instead.
        return lines.empty() ? BlackCover->ShowTodayEndEvents(FadeTime)
                             : BlackCover->ShowEvening(std::move(lines), FadeTime);
    case BlackCoverType::步行:
        // The lines are not used for a walk. PlayWay runs first, then the plain walking cover
        // follows.
        GameSceanManager::PlayWay(0.5f);
        [[fallthrough]];
    default:
        return Cover(type);
    }
}

Routine UIPanelManager::DoLongTimeActivity(Action beforeAction, Action action, Action afterAction) {
    return VeryDoLongTimeActivity(std::move(beforeAction), std::move(action), std::move(afterAction), 0.3f);
}

Routine UIPanelManager::VeryDoLongTimeActivity(Action beforeAction, Action action, Action afterAction,
                                               float WaittingTime, BlackCoverType blackCoverType,
                                               std::string ShowText) {
    // The first action runs before anything is hidden, the second once the cover has faded in, the
    // third when it is gone.
    beforeAction();
    co_await Cover(blackCoverType, FadeTime, ShowText);
    action();
    co_await WaitOrTouch(WaittingTime);
    // Some types show no cover, and the action may have hidden it. Only an active cover is faded
    // out.
    if (BlackCover->Object().IsActive()) co_await Uncover();
    afterAction();
}

Routine UIPanelManager::DoTravel(Action beforeAction, Action action, Action afterAction) {
    beforeAction();
    co_await BlackCover->ShowMoveToOuside(FadeTime);
    co_await WaitOrTouch(1);
    // Here the change comes after the pause, right before the cover fades, and not before the
    // pause as in VeryDoLongTimeActivity.
    action();
    co_await Uncover();
    afterAction();
}

Routine
UIPanelManager::DoLongTimeActivityAndShowCondition(Action beforeAction, Action action, Action afterAction,
                                                   std::vector<OneSentenceEventStr> OneSentenceEventStrLIst,
                                                   BlackCoverType blackCoverType) {
    beforeAction();
    co_await CoverWithResults(blackCoverType, std::move(OneSentenceEventStrLIst));
    action();
    BlackCover->ClickContinue->SetActive(true);
    // EachStep turns a press into waitForClick only from here on. A tap while the lines are still
    // being told does not end the cover early.
    ClickerContinueIsReady = true;
    while (!waitForClick) co_await NextStep();
    // Both flags go back for the next time. If waitForClick stayed true, the next cover with
    // results would close without a tap.
    ClickerContinueIsReady = false;
    waitForClick = false;
    if (BlackCover->Object().IsActive()) co_await Uncover();
    afterAction();
}

void UIPanelManager::EachStep() {
    if (ClickerContinueIsReady && GetWorld().Get<engine::Pointer>().WentDown()) waitForClick = true;
    SaveAtRest();
    // Whoever opens a window has heard enough of what the pupils call.
    if (textShower && !BlackCover->Object().IsActive() && !Object().Children().empty())
        textShower->Object().Destroy();
}
