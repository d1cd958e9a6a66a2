/*
 * Offers rewarded videos through whatever network the services hold. Init starts the network and
 * loads the first video, PlayVideoAd stores the callback and shows one, and the end comes back
 * through Show to the chosen finishing method.
 */
#include "services/ADManager.h"

#include "engine/JsonText.h"
#include "services/Services.h"
#include "ui/UIManager.h"

COMPONENT(ADManager)

namespace {

void TellError(const std::string& error) {
    UIManager::Instance()->ShowWarning("Developer onAdVideoClosedEvent------->" + engine::WriteJson(error));
}

} // namespace

void ADManager::Created() {
    MonoSingleton::Created();
    // Copies only the AdvertPlaces part of this object, the ids from the settings.
    static_cast<AdvertPlaces&>(*this) = GetWorld().Get<Services>().settings.advertPlaces;
}

Advertising* ADManager::Network() const {
    return GetWorld().Get<Services>().advertising.get();
}

void ADManager::Init() {
    isStarted = true;
    VideoADsID = {{"翻倍灵魂", videoId}};
    if (!Network()) return;
    Network()->AskLocation(std::make_shared<GetLocationListener>());
    Network()->Start(*this);
    LoadVideoAD();
}

// Needs a network; Init calls it after checking for one.
void ADManager::LoadVideoAD() {
    Network()->Load(videoId, {this, &TellError});
}

bool ADManager::CanPlayVideo() const {
    return HasVideos() && Network()->IsReady(videoId);
}

void ADManager::PlayVideoAd(const std::string&, VideoAdCallBack callBack) {
    videoAdCallBack = std::move(callBack);
    VideoSuccess = false;
    Show(&ADManager::OnVideoPlayFinish);
}

void ADManager::Show(void (ADManager::*finished)(bool)) {
    if (!CanPlayVideo()) return UIManager::Instance()->ShowWarning("无法加载广告！");
    Network()->Show(videoId, {this, [this, finished](const Advertising::End& end) {
                                  if (!end.error.empty()) TellError(end.error);
                                  // An error outweighs a reward: earned but with an error counts
                                  // as not earned.
                                  VideoSuccess = end.isEarned && end.error.empty();
                                  (this->*finished)(VideoSuccess);
                              }});
}

void ADManager::OnVideoPlayFinish(bool success) {
    engine::log::Warning("播放结束回调");
    // The callback is taken out before it is called, so it can ask for another video without its
    // new callback being wiped.
    const VideoAdCallBack callBack = std::exchange(videoAdCallBack, {});
    callBack(success);
}

void ADManager::EachStep() {
    // The flag is cleared first, so each stored result is delivered once.
    if (std::exchange(IsShowEnd, false)) OnVideoPlayFinish(VideoSuccess);
}
