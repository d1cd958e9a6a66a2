#include "day/ClassEventManager.h"

#include "base/SaverManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

COMPONENT(ClassEventManager)

void ClassEventManager::Init() {
    LoadPoems();
    LoadClassContent();
    LoadCourse();
    LoadClassTarget();
    LoadOutsideActivitySetting();
    LoadChattingEvent();
    LoadWorldActivitiesSetting();
    SaverManager::Instance()->WillRead<ClassEventSaver>(SaverKey);
}

std::vector<SaverEntry> ClassEventManager::Save() {
    return {{SaverType::CurrentGame, SaverKey,
             SaverManager::SaveObject(ClassEventSaver{examResults, studentMiddleExamResultList,
                                                      studentLastMiddleExamResultList})}};
}

void ClassEventManager::LoadSaver() {
    if (!SaverManager::Instance()->CurrentGameHasSaver(SaverKey)) return;
    ClassEventSaver saved = *SaverManager::Instance()->GetCurrentGameSaver<ClassEventSaver>(SaverKey);
    examResults = std::move(saved.examResults);
    studentMiddleExamResultList = std::move(saved.studentMiddleExamResultList);
    studentLastMiddleExamResultList = std::move(saved.studentLastMiddleExamResultList);
    // The results speak of the children of the roster, which is there by now. In later classes there may be
    // others of the same name.
    for (ExamResult& result : examResults) {
        for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
            if (result.student && pupil->StudentID == result.student->StudentID) result.student = pupil;
        }
    }
}
