/*
 * Fills a teaching aid's gain and lose events in matching pairs, so that losing it undoes what
 * gaining it did.
 */
#include "cards/TeachingAid.h"

#include "cards/CardGameManager.h"

void TeachingAid::Keep(std::function<void(int direction)> change) {
    // The change is saved with the game, so repeating it on loading would count it twice.
    effectSaverType = CommanderEffectSaverType::DontNeedLoad;
    OnGainEvent.Add([change] { change(1); });
    OnLoseEvent.Add([change] { change(-1); });
}

void TeachingAid::Join(GameEvents CardGameManager::* moment, const std::string& name,
                       const engine::Action& call) {
    // The name is the key for removal, so both events must use the same one.
    OnGainEvent.Add([=] { ((*CardGameManager::Instance()).*moment).AddSingleGameEvent(name, 1, call); });
    OnLoseEvent.Add([=] { ((*CardGameManager::Instance()).*moment).RemoveSingleGameEvent(name); });
}

void TeachingAid::Join(AnythingEvents CardGameManager::* news, const std::string& name,
                       const AnytingDelegate& call) {
    OnGainEvent.Add([=] { ((*CardGameManager::Instance()).*news).AddAnythingEvent(name, 1, call); });
    OnLoseEvent.Add([=] { ((*CardGameManager::Instance()).*news).RemoveAnythingEvent(name); });
}
