#include "exams/EnddingSystem.h"

#include "day/ClassEventManager.h"

bool EnddingSystem::IsCheckingEnddingAchive() {
    return IsEnddingAchive = ClassEventManager::Instance()->CheckEnding();
}
