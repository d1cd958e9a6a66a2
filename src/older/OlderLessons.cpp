#include "older/OlderLessons.h"

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "classroom/TeachPanel.h"
#include "day/UIPanelManager.h"
#include "engine/Random.h"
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

bool OlderLessons::CanTeach() {
    if (!UIPanelManager::CanGoElsewhere()) return false;
    const TimeSystem& timer = Today::Instance()->Timer;
    const TimeProcess day = timer.GetCurrentDayTimeProcess();
    const bool isExam = day == TimeProcess::考试日 || day == TimeProcess::中考日;
    if (!isExam && !timer.CheckIsVacationDay()) return true;
    UIPanelManager::Instantce->ShowGlobalMessage(isExam ? "今天考试，不上课。"
                                                        : "放假了，教室里一个人也没有。");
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

const AncientPoems& OlderLessons::RandomSelectPoems() const {
    auto& chance = GetWorld().Get<engine::Decoration>();
    return PoemsList.at(static_cast<std::size_t>(chance.Range(0, static_cast<int>(PoemsList.size()))));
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
