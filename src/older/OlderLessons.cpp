#include "older/OlderLessons.h"

#include "base/SaverManager.h"
#include "classroom/TeachPanel.h"
#include "day/BlackCover.h"
#include "day/UIPanelManager.h"
#include "speech/DialogeManeger.h"
#include "ui/UIManager.h"
#include "village/GameSceanManager.h"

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
    Mornings.LoadStudentMorningEvent();
}

bool OlderLessons::CanBeggin() {
    UIPanelManager& director = *UIPanelManager::Instantce;
    // Not from the title, nor on the way to somewhere else
    if (director.BlackCover->Object().IsActive() || UIManager::Instance()->CheckExistPanel("LoadGamePanel"))
        return false;
    // What follows the talk would come into the lesson.
    if (DialogeManeger::Instance()->IsFree()) return true;
    director.ShowGlobalMessage("先把话听完，再去上课。");
    return false;
}

void OlderLessons::CLassOver(PellFramworkEvent<TeachPanel&> change) {
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [change] {
            UIPanelManager::Instantce->DestroyAllPanel();
            GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
            UIPanelManager::Instantce->HideAllUI();
            UIManager::Instance()->ShowPanel(
                "Teach_Panel", std::make_shared<TeachPanelContext>(TeachPanelOpenType::AfterClass));
            if (change) change(*UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel"));
        },
        {});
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
