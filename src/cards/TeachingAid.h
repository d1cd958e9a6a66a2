#pragma once

#include "base/GameEvents.h"

class CardGameManager;

// Whether what happened when a tool or policy was gained has to happen again in a continued game.
ENUMERATION(CommanderEffectSaverType, NeedLoad = 0, DontNeedLoad = 1)

// What helps the teacher while it is there: a tool or a policy. It changes something when it comes, and takes
// that back when it goes.
struct TeachingAid {
    CommanderEffectSaverType effectSaverType = CommanderEffectSaverType::NeedLoad;
    engine::Action OnGainEvent;
    engine::Action OnLoseEvent;

    void SetEvent(CommanderEffectSaverType saverType, engine::Action gain, engine::Action lose) {
        effectSaverType = saverType;
        OnGainEvent = std::move(gain);
        OnLoseEvent = std::move(lose);
    }
    // Changes something that is saved with the game: called with 1, and later with -1.
    void Keep(std::function<void(int direction)> change);
    // Hears of certain moments, under its name.
    void Join(GameEvents CardGameManager::* moment, const std::string& name, const engine::Action& call);
    void Join(AnythingEvents CardGameManager::* news, const std::string& name, const AnytingDelegate& call);
};
