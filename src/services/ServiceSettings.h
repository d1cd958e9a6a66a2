#pragma once

#include "base/PackageChannel.h"
#include "engine/Disk.h"
#include "services/Advertising.h"

#include <optional>
#include <string>

// Where a player can be sent, and whom the game may ask. Empty unless somebody fills it in: then nothing is
// asked, and whatever would need it is not shown.

struct VersionServerSettings {
    // http or https, without a path
    std::string address;
    std::string gameId;
    // Known to the server and to the game; never sent itself.
    std::string signingText;

    DESCRIBE(VersionServerSettings, void, address, gameId, signingText)
};

// How a platform answers that is only played on this computer.
struct PlayedAnswer {
    // Says nothing at all
    bool silent = false;
    // 0 is a yes.
    int code = 0;
    std::string message;

    DESCRIBE(PlayedAnswer, void, silent, code, message)
};

struct PlayedPlatform {
    PlayedAnswer start;
    PlayedAnswer login;
    PlayedAnswer update;

    DESCRIBE(PlayedPlatform, void, start, login, update)
};

// What stands in for a video: a short picture, one that breaks off, or none that could be shown.
ENUMERATION(PlayedAdvert, None, Picture, Broken, Missing)

// What services.json may say, beside the saved games:
//
//     {
//         "channel": "ORVIK",
//         "playedPlatform": {"login": {"code": 2005, "message": "密码不对"}, "update": {"silent": true}},
//         "playedAdvert": "Picture",
//         "version": {"address": "https://school.example", "gameId": "123456", "signingText": "…"}
//     }
struct ServiceSettings {
    // Overrides what the build was made for.
    std::optional<PackageChannel> channel;
    std::string privacyPolicy;
    std::string userAgreement;
    std::string chatGroup;
    std::string platformGameId;
    std::string crashReportId;
    std::string statisticsKey;
    std::string statisticsLabel;
    VersionServerSettings version;
    std::optional<PlayedPlatform> playedPlatform;
    PlayedAdvert playedAdvert = PlayedAdvert::None;
    // Whether such a player lives where the law asks for consent
    bool playedInTheEU = false;
    AdvertPlaces advertPlaces;

    // From services.json beside the saved games. A file that cannot be read counts as none, with a line in
    // the log.
    static ServiceSettings Read(const engine::Disk::Path& folder);

    DESCRIBE(ServiceSettings, void, channel, privacyPolicy, userAgreement, chatGroup, platformGameId,
             crashReportId, statisticsKey, statisticsLabel, version, playedPlatform, playedAdvert,
             playedInTheEU, advertPlaces)
};
