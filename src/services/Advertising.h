#pragma once

#include "engine/Callback.h"
#include "engine/Describe.h"
#include "engine/Geometry.h"

#include <map>
#include <memory>
#include <string>

// What a network knows the game and its places for adverts by.
struct AdvertPlaces {
    std::string appKey;
    std::string appId;
    std::string bannerId;
    std::string videoId;
    std::string showImangeId;

    DESCRIBE(AdvertPlaces, void, appKey, appId, bannerId, videoId, showImangeId)
};

// Hears where the player lives: some laws ask for consent.
class LocationListener {
public:
    static constexpr int InTheEU = 1;

    virtual ~LocationListener() = default;
    virtual void didGetUserLocation(int code) = 0;
};

// A network that shows short videos and tells whether they were watched, and other adverts as well.
// Everything is asked for by its place; what needs time answers in some later step of the game.
class Advertising {
public:
    struct End {
        // Watched long enough for its reward
        bool isEarned = false;
        // Why it could not be shown; empty when it was.
        std::string error = {};
    };
    enum class Consent { Unknown, Yes, No };

    virtual ~Advertising() = default;
    virtual void Start(const AdvertPlaces& places) = 0;

    // Gets a video ready, and another one after each. Tells why when it can't.
    virtual void Load(const std::string& video, engine::Callback<const std::string&> failed) = 0;
    virtual bool IsReady(const std::string& video) const = 0;
    // The end comes once.
    virtual void Show(const std::string& video, engine::Callback<const End&> end) = 0;

    // A strip at the bottom, so large, and a page over everything, with what this network wants to know of it
    virtual void LoadBanner(const std::string& banner, engine::Vec2 size) = 0;
    virtual void ShowBanner(bool isShown) = 0;
    virtual void LoadPage(const std::string& page, const std::map<std::string, std::string>& extras) = 0;
    virtual bool IsPageReady() const = 0;
    virtual void ShowPage() = 0;

    virtual void AskLocation(std::shared_ptr<LocationListener> listener) = 0;
    virtual Consent GetConsent() const = 0;
    virtual void AskConsent() = 0;
    virtual bool HasPermission(const std::string& name) const = 0;
    virtual void AskPermission(const std::string& name) = 0;
};
