/*
 * Builds the room 外面的世界, where each advert call runs against the shared ADManager. With() wraps a
 * call so that an advertising network is in place before it runs, and returns an empty string.
 */
#include "services/Services.h"

#include "gallery/Shown.h"
#include "services/ADManager.h"
#include "services/PlayedAdvertising.h"

using gallery::Stage;

namespace {

// With a network that is only played, whatever services.json says.
std::function<std::string(Stage&)> With(void (*ask)(ADManager& adverts)) {
    // The function pointer is copied into the lambda, which outlives this call.
    return [ask](Stage&) {
        auto& network = World::Current().Get<Services>().advertising;
        // network is a reference to the service's own pointer, so this installs the played network
        // for later users too. One already there is kept.
        if (!network) network = std::make_unique<PlayedAdvertising>(PlayedAdvert::Picture, true);
        ask(*ADManager::Instance());
        return "";
    };
}

const gallery::Room
    services("外面的世界",
             {
                 {"ADManager::Init", With([](ADManager& adverts) { adverts.Init(); })},
                 {"ADManager::PlayVideoAdNew", With([](ADManager& adverts) {
                      adverts.Init();
                      adverts.PlayVideoAdNew("获得体力", {});
                  })},
                 {"ADManager::ShowBanner", With([](ADManager& adverts) {
                      // Loading comes before showing, as with the interstitial below.
                      adverts.loadBannerAd();
                      adverts.ShowBanner();
                  })},
                 {"ADManager::HideBanner", With([](ADManager& adverts) { adverts.HideBanner(); })},
                 {"ADManager::ShowInterstitialAd", With([](ADManager& adverts) {
                      adverts.LoadInterstitialAd();
                      adverts.ShowInterstitialAd();
                  })},
                 {"ADManager::GetPremission", With([](ADManager& adverts) { adverts.GetPremission(); })},
                 {"GetLocationListener::didGetUserLocation", With([](ADManager&) {
                      // Calls the listener directly with a fixed answer, without asking for a
                      // location.
                      GetLocationListener().didGetUserLocation(LocationListener::InTheEU);
                  })},
             });

} // namespace
