// How the teacher comes from one place of the village to another, behind the cover.

#include "calendar/Today.h"
#include "day/BlackCover.h"
#include "ui/Hurry.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

namespace {

// Seconds, handed to the cover both for going dark and for clearing again.
constexpr float FadeTime = 0.3f;

void TellArrival(const std::string& placeName) {
    // Mission events read "category:detail". Arriving at 湖边 sends "到达:湖边", which CheckMisson takes
    // apart at the colon.
    Today::Instance()->BroadcastMissionEvent("到达:" + placeName);
}

} // namespace

// The name comes by value, because the routine goes on over many steps and the caller's string may
// be gone by then.
Routine GameSceanManager::DoMovePlace(std::string placeName) {
    const Ref<BlackCover> cover = UIPanelManager::Instantce->BlackCover;
    co_await cover->ShowNomalBlackCover(FadeTime);
    MovePlaceImmidiatly(placeName);
    co_await cover->uIAnimation->FadeOut(FadeTime);
    // Told last, so a mission that ends here is not announced behind the cover.
    TellArrival(placeName);
}

Routine GameSceanManager::DoMoveOutsidePlace(std::string placeName) {
    const Ref<BlackCover> cover = UIPanelManager::Instantce->BlackCover;
    PlayWay(0.5f);
    co_await cover->ShowMoveToOuside(FadeTime);
    MovePlaceImmidiatly(placeName);
    // Still behind the cover, so nobody sees the panels go.
    UIPanelManager::Instantce->ClosetAndDestroyAllPanel();
    UIPanelManager::Instantce->SaveFreeTime();
    co_await WaitOrTouch(1);
    co_await cover->uIAnimation->FadeOut(FadeTime);
    TellArrival(placeName);
}
