#pragma once

#include "base/MonoSingleton.h"
#include "services/Advertising.h"

#include <map>
#include <string>

// Asks for the short videos that pay with something, and for other adverts. Without a network that has some,
// nothing is offered.
class ADManager : public MonoSingleton<ADManager>, public AdvertPlaces {
public:
    // Hears whether the reward was earned.
    using VideoAdCallBack = PellFramworkEvent<bool>;

    void Created() override;
    void EachStep() override;

    // From now on videos may be offered: the player has agreed.
    void Init();
    bool HasVideos() const { return isStarted && Network(); }
    bool CanPlayVideo() const;
    // Who asks while a video runs takes the place of who asked before. Without a video the player is told,
    // and nobody is called.
    void PlayVideoAd(const std::string& sceneName, VideoAdCallBack callBack);

    // For whoever builds on it. The callback hears of the end one step later.
    void PlayVideoAdNew(const std::string& sceneName, VideoAdCallBack callBack);
    void OnVideoPlayFinishNew(bool success);
    // A strip at the bottom of the screen
    void loadBannerAd();
    void ShowBanner();
    void HideBanner();
    void ReshowBanner();
    // A page over everything
    void LoadInterstitialAd();
    void ShowInterstitialAd();
    // Asks the player for what a network wants to know, unless it was granted already.
    void GetPremission();

    DESCRIBE(ADManager, void)

private:
    Advertising* Network() const;
    void LoadVideoAD();
    void Show(void (ADManager::*finished)(bool));
    void OnVideoPlayFinish(bool success);

    bool isStarted = false;
    // All scenes share one place so far.
    std::map<std::string, std::string> VideoADsID;
    VideoAdCallBack videoAdCallBack;
    bool VideoSuccess = false;
    // A result that waits for the next step
    bool IsShowEnd = false;
    bool isShowBanner = false;
};

// Asks for consent where the law wants it.
class GetLocationListener : public LocationListener {
public:
    void didGetUserLocation(int code) override;
};
