#include "older/OlderLessons.h"

#include "base/SaverManager.h"

COMPONENT(OlderLessons)

void OlderLessons::Init() {
    SaverManager::Instance()->WillRead<StudentAndCourseTemoryData>(SaverKey);
    TemporyData = {};
    LoadPoems();
    LoadClassContent();
    LoadCourse();
    LoadClassTarget();
}

std::vector<SaverEntry> OlderLessons::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(TemporyData)}};
}

void OlderLessons::LoadSaver() {
    if (auto saved = SaverManager::Instance()->GetCurrentGameSaver<StudentAndCourseTemoryData>(SaverKey))
        TemporyData = std::move(*saved);
}
