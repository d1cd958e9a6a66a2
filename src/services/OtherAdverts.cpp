// What a network offers beside the videos, and what it wants to know before.

#include "services/ADManager.h"
#include "services/Services.h"

namespace {

constexpr Vec2 BannerSize{400, 90};
constexpr const char* Permissions[] = {
    "android.permission.READ_EXTERNAL_STORAGE", "android.permission.WRITE_EXTERNAL_STORAGE",
    "android.permission.ACCESS_COARSE_LOCATION", "android.permission.READ_PHONE_STATE"};

} // namespace

// Differs from PlayVideoAd in how it ends: the result is only stored, and EachStep passes it to
// the callback.
void ADManager::PlayVideoAdNew(const std::string&, VideoAdCallBack callBack) {
    videoAdCallBack = std::move(callBack);
    Show(&ADManager::OnVideoPlayFinishNew);
}

void ADManager::OnVideoPlayFinishNew(bool success) {
    VideoSuccess = success;
    // VideoSuccess has to be set along with this flag, because EachStep reads both.
    IsShowEnd = true;
}

void ADManager::loadBannerAd() {
    if (Network()) Network()->LoadBanner(bannerId, BannerSize);
}

void ADManager::ShowBanner() {
    if (std::exchange(isShowBanner, true)) return ReshowBanner();
    if (Network()) Network()->ShowBanner(true);
}
void ADManager::HideBanner() {
    if (Network()) Network()->ShowBanner(false);
}
void ADManager::ReshowBanner() {
    if (Network()) Network()->ShowBanner(true);
}

void ADManager::LoadInterstitialAd() {
    if (Network()) Network()->LoadPage(showImangeId, {{"UseRewardedVideoAsInterstitial", "0"}});
}

// Loads a page after every request, shown or not. If none is ready, this call shows nothing and
// prepares one for a later call.
void ADManager::ShowInterstitialAd() {
    if (Network() && Network()->IsPageReady()) Network()->ShowPage();
    LoadInterstitialAd();
}

void ADManager::GetPremission() {
    for (const char* each : Permissions) {
        // Each permission is checked by itself, so those already granted are not asked for again.
        if (Network() && !Network()->HasPermission(each)) Network()->AskPermission(each);
    }
}

// A listener is no component, so it reaches the services through the current world. Consent is
// asked for only while it is unknown; an earlier yes or no stands.
void GetLocationListener::didGetUserLocation(int code) {
    Advertising* const network = World::Current().Get<Services>().advertising.get();
    if (code == InTheEU && network && network->GetConsent() == Advertising::Consent::Unknown)
        network->AskConsent();
}
