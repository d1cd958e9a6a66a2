#include "services/ADManager.h"

#include "engine/JsonText.h"
#include "services/Services.h"
#include "ui/UIManager.h"

COMPONENT(ADManager)

Advertising* ADManager::Network() const {
    return GetWorld().Get<Services>().advertising.get();
}

bool ADManager::CanPlayVideo() const {
    return HasVideos() && Network()->IsReady();
}

void ADManager::PlayVideoAd(const std::string& sceneName, VideoAdCallBack callBack) {
    videoAdCallBack = std::move(callBack);
    if (!CanPlayVideo()) return UIManager::Instance()->ShowWarning("无法加载广告！");
    Network()->Show(sceneName,
                    {this, [this](const Advertising::End& end) {
                         if (!end.error.empty())
                             UIManager::Instance()->ShowWarning("Developer onAdVideoClosedEvent------->" +
                                                                engine::WriteJson(end.error));
                         OnVideoPlayFinish(end.isEarned && end.error.empty());
                     }});
}

void ADManager::OnVideoPlayFinish(bool success) {
    const VideoAdCallBack callBack = std::exchange(videoAdCallBack, {});
    callBack(success);
}
