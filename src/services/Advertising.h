#pragma once

#include "engine/Callback.h"

#include <string>

// A network that shows short videos and tells whether they were watched.
class Advertising {
public:
    struct End {
        // Watched long enough for its reward
        bool isEarned = false;
        // Why it could not be shown; empty when it was.
        std::string error = {};
    };

    virtual ~Advertising() = default;
    virtual bool IsReady() const = 0;
    // The end comes once, in some later step of the game.
    virtual void Show(const std::string& sceneName, engine::Callback<const End&> end) = 0;
};
