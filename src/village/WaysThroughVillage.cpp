// How the teacher comes from one place of the village to another, behind the cover.

#include "calendar/Today.h"
#include "ui/Hurry.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

namespace {

constexpr float FadeTime = 0.3f;

void TellArrival(const std::string& placeName) {
    Today::Instance()->BroadcastMissionEvent("到达:" + placeName);
}

} // namespace

Routine GameSceanManager::DoMovePlace(std::string placeName) {
    co_await UIPanelManager::Instantce->Cover(BlackCoverType::普通, FadeTime);
    MovePlaceImmidiatly(placeName);
    co_await UIPanelManager::Instantce->Uncover(FadeTime);
    TellArrival(placeName);
}

Routine GameSceanManager::DoMoveOutsidePlace(std::string placeName) {
    PlayWay(0.5f);
    co_await UIPanelManager::Instantce->Cover(BlackCoverType::步行, FadeTime);
    MovePlaceImmidiatly(placeName);
    UIPanelManager::Instantce->ClosetAndDestroyAllPanel();
    co_await WaitOrTouch(1);
    co_await UIPanelManager::Instantce->Uncover(FadeTime);
    // Saved once it is quiet there: whoever leaves before all has been read has not set out.
    Today::Instance()->CurrentGameStat = SaverPoint::FreeAcion;
    TellArrival(placeName);
}
