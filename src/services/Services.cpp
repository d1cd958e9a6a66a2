/*
 * Builds the outside services from services.json once, when the world creates them, and opens web
 * pages for the player. Each service exists only if its setting asks for it, so its pointer stays
 * null otherwise.
 */
#include "services/Services.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "services/PlayedAdvertising.h"
#include "services/PlayedPublisher.h"

#include <SDL_misc.h>

namespace {

// Starts the desktop's own program for it, without a shell.
void OpenInBrowser(const std::string& address) {
    if (SDL_OpenURL(address.c_str()) != 0) engine::log::Warning("no browser for " + address);
}

} // namespace

// The settings are declared first and so are read before the body looks at them.
Services::Services(engine::World& world)
    : settings(ServiceSettings::Read(world.Get<engine::Settings>().Folder())), browser(&OpenInBrowser) {
    if (settings.playedAdvert != PlayedAdvert::None)
        advertising = std::make_unique<PlayedAdvertising>(settings.playedAdvert, settings.playedInTheEU);
    if (settings.playedPlatform) platform = std::make_unique<PlayedPublisher>(*settings.playedPlatform);
    if (!settings.statisticsKey.empty()) statistics = std::make_unique<StartCounter>();
    // The identifier only decides here whether crash reports exist; it is handed over later,
    // through Start.
    if (!settings.crashReportId.empty())
        crashReports = std::make_unique<CrashFile>(world.Get<engine::Settings>().Folder());
    if (IsWebAddress(settings.version.address))
        versionServer = std::make_unique<WebVersionServer>(settings.version, GameVersion());
}

void Services::OpenPage(const std::string& address) const {
    // Only an address that passes IsWebAddress reaches the browser function.
    if (IsWebAddress(address)) {
        browser(address);
    } else {
        engine::log::Warning("not a page of the web: " + address);
    }
}
