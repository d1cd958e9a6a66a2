/*
 * Asks ClassEventManager for an ending, keeps the answer in IsEnddingAchive and returns it.
 */
#include "progress/EnddingSystem.h"

#include "classevents/ClassEventManager.h"

bool EnddingSystem::IsCheckingEnddingAchive() {
    return IsEnddingAchive = ClassEventManager::Instance()->CheckEnding();
}
