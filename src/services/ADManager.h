#pragma once

#include "base/MonoSingleton.h"

#include <string>

class Advertising;

// Asks for the short videos that pay with something. Without a network that has some, nothing is offered.
class ADManager : public MonoSingleton<ADManager> {
public:
    // Hears whether the reward was earned.
    using VideoAdCallBack = PellFramworkEvent<bool>;

    // From now on videos may be offered: the player has agreed.
    void Init() { isStarted = true; }
    bool HasVideos() const { return isStarted && Network(); }
    bool CanPlayVideo() const;
    // Who asks while a video runs takes the place of who asked before. Without a video the player is told,
    // and nobody is called.
    void PlayVideoAd(const std::string& sceneName, VideoAdCallBack callBack);

    DESCRIBE(ADManager, void)

private:
    Advertising* Network() const;
    void OnVideoPlayFinish(bool success);

    bool isStarted = false;
    VideoAdCallBack videoAdCallBack;
};
