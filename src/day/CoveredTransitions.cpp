// How the director hides the village while the game changes what lies beneath.

#include "day/BlackCover.h"
#include "day/UIPanelManager.h"
#include "engine/Pointer.h"
#include "ui/UIAnimation.h"

namespace {

constexpr float FadeTime = 0.5f;

} // namespace

void UIPanelManager::LongTimeActivity(Action beforeAction, Action action, Action afterAction) {
    Start(DoCovered(std::move(beforeAction), BlackCover->ShowNomalBlackCover(FadeTime), std::move(action),
                    0.3f, std::move(afterAction)));
}

void UIPanelManager::VeryLongTimeActivity(Action beforeAction, Action action, Action afterAction) {
    VeryLongTimeActivity(std::move(beforeAction), std::move(action), std::move(afterAction), 1,
                         BlackCoverType::普通);
}

void UIPanelManager::VeryLongTimeActivity(Action beforeAction, Action action, Action afterAction,
                                          float WaittingTime, BlackCoverType blackCoverType,
                                          const std::string& ShowText) {
    Start(DoCovered(std::move(beforeAction), Cover(blackCoverType, ShowText, {}), std::move(action),
                    WaittingTime, std::move(afterAction)));
}

void UIPanelManager::LongTimeActivityAndShowCondition(
    Action beforeAction, Action action, Action afterAction,
    std::vector<OneSentenceEventStr> OneSentenceEventStrLIst, BlackCoverType blackCoverType) {
    Start(DoShowCondition(std::move(beforeAction),
                          Cover(blackCoverType, "", std::move(OneSentenceEventStrLIst)), std::move(action),
                          std::move(afterAction)));
}

void UIPanelManager::Travel(Action beforeAction, Action action, Action afterAction) {
    Start(DoTravel(std::move(beforeAction), std::move(action), std::move(afterAction)));
}

Routine UIPanelManager::Cover(BlackCoverType type, const std::string& text,
                              std::vector<OneSentenceEventStr> lines) {
    switch (type) {
    case BlackCoverType::普通:
        return BlackCover->ShowNomalBlackCover(FadeTime);
    case BlackCoverType::步行:
        return BlackCover->ShowMoveToOuside(FadeTime);
    case BlackCoverType::讲解:
        return BlackCover->Showjiangjie(FadeTime);
    case BlackCoverType::小测验:
        return BlackCover->ShowSmallExam(FadeTime);
    case BlackCoverType::日夜交替:
        return BlackCover->ShowTodayEndEvents(FadeTime);
    case BlackCoverType::文字:
        return BlackCover->ShowOnlyTextBlackCover(FadeTime, text);
    default:
        return BlackCover->ShowNightToDay(std::move(lines), FadeTime);
    }
}

Routine UIPanelManager::DoCovered(Action before, Routine cover, Action covered, float wait, Action after) {
    before();
    co_await std::move(cover);
    covered();
    co_await Seconds(wait);
    co_await BlackCover->uIAnimation->FadeOut(FadeTime);
    after();
}

Routine UIPanelManager::DoTravel(Action before, Action covered, Action after) {
    before();
    co_await BlackCover->ShowMoveToOuside(FadeTime);
    co_await Seconds(1);
    covered();
    co_await BlackCover->uIAnimation->FadeOut(FadeTime);
    after();
}

Routine UIPanelManager::DoShowCondition(Action before, Routine cover, Action covered, Action after) {
    before();
    co_await std::move(cover);
    covered();
    BlackCover->ClickContinue->SetActive(true);
    ClickerContinueIsReady = true;
    while (!waitForClick) co_await NextStep();
    ClickerContinueIsReady = false;
    waitForClick = false;
    co_await BlackCover->uIAnimation->FadeOut(FadeTime);
    after();
}

void UIPanelManager::EachStep() {
    if (ClickerContinueIsReady && GetWorld().Get<engine::Pointer>().WentDown()) waitForClick = true;
    SaveAtRest();
}
