#pragma once

#include "engine/World.h"
#include "services/Advertising.h"
#include "services/PublisherPlatform.h"
#include "services/Reports.h"
#include "services/ServiceSettings.h"
#include "services/VersionCheck.h"

#include <functional>
#include <memory>
#include <string>

// The world outside: one service of each kind, and none where nothing is set. The game plays on without any
// of them, and never waits for one.
class Services : public engine::Service {
public:
    explicit Services(engine::World& world);

    ServiceSettings settings;
    std::unique_ptr<Advertising> advertising;
    std::unique_ptr<PublisherPlatform> platform;
    std::unique_ptr<Statistics> statistics;
    std::unique_ptr<CrashReports> crashReports;
    std::unique_ptr<VersionServer> versionServer;

    // Opens a page in the player's browser, if it is a page of the web.
    void OpenPage(const std::string& address) const;
    std::function<void(const std::string&)> browser;
};
