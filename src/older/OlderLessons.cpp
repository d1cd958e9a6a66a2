#include "older/OlderLessons.h"

#include "base/SaverManager.h"

COMPONENT(OlderLessons)

void OlderLessons::Init() {
    SaverManager::Instance()->WillRead<StudentAndCourseTemoryData>(SaverKey);
    SaverManager::Instance()->WillRead<OlderCourses>(CoursesKey);
    TemporyData = {};
    Courses = {};
    LoadPoems();
    LoadClassContent();
    LoadCourse();
    LoadClassTarget();
}

std::vector<SaverEntry> OlderLessons::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(TemporyData)},
            {SaverType::CurrentGame, CoursesKey, SaverManager::SaveObject(Courses)}};
}

void OlderLessons::LoadSaver() {
    if (auto saved = SaverManager::Instance()->GetCurrentGameSaver<StudentAndCourseTemoryData>(SaverKey))
        TemporyData = std::move(*saved);
    if (auto saved = SaverManager::Instance()->GetCurrentGameSaver<OlderCourses>(CoursesKey))
        Courses = std::move(*saved);
}
