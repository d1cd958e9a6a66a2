/*
 * Holds the tables and the saved state of the older lessons and guards the way into and out of
 * them. Init fills the tables and hooks course effects into the board lessons and the afternoon. A
 * lesson is to begin only if CanBegginClass agrees, and CLassOver leads from it to the afternoon
 * panel. Saving and loading pass the mornings through Courses, so their order matters.
 */
#include "older/OlderLessons.h"

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/TeachPanel.h"
#include "engine/Random.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

COMPONENT(OlderLessons)

void OlderLessons::Init() {
    SaverManager::Instance()->WillRead<StudentAndCourseTemoryData>(SaverKey);
    SaverManager::Instance()->WillRead<OlderCourses>(CoursesKey);
    InitClassManager();
    NV_Course::FindBoardEffect = FindBoardEffect;
    // A function and not a number, so that rewards and meals gained later count whenever it is
    // asked.
    AfterSchool::Instance()->知识Buff = [] {
        return Instance()->Courses.知识Buff + OlderCourses::知识吃饭Buff();
    };
}

void OlderLessons::InitClassManager() {
    // Resets progress as well as tables, so calling this during a game would lose the courses.
    TemporyData = {};
    Courses = {};
    LoadPoems();
    LoadClassContent();
    LoadCourse();
    LoadClassTarget();
    Mornings.LoadStudentMorningEvent();
    studentGenerator.LoadStudentType();
    studentGenerator.LoadStudentQuality();
}

bool OlderLessons::CanBegginClass(bool holdsExam) {
    // The one refusal without a warning.
    if (!UIPanelManager::CanGoElsewhere()) return false;
    const auto refuse = [](const char* why) {
        UIManager::Instance()->ShowWarning(why);
        return false;
    };
    const TimeSystem& calendar = Today::Instance()->Timer;
    if (calendar.CheckIsVacationDay()) return refuse("放假了，教室里一个人也没有。");
    if (calendar.GetCurrentDayTimeProcess() == TimeProcess::中考日)
        return refuse("今天中考，教室里一个人也没有。");
    if (calendar.GetCurrentDayTimeProcess() == TimeProcess::考试日) {
        // Asked before holdsExam, so once the morning is over even the exam itself is refused.
        if (Today::Instance()->CurrentGameStat != SaverPoint::Morning)
            return refuse("试已经考完，孩子们都回家了。");
        if (!holdsExam) return refuse("今天考试，别的课先放一放。");
    }
    // Reached only when the class may begin; a refusal leaves the homework count as it was.
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 0;
    return true;
}

void OlderLessons::CLassOver(PellFramworkEvent<TeachPanel&> change) {
    // Moved into the routine, which still needs it after this call has returned.
    Start(DoCLassOver(std::move(change)));
}

Routine OlderLessons::DoCLassOver(PellFramworkEvent<TeachPanel&> change) {
    constexpr float fadeTime = 0.4f;
    UIPanelManager& director = *UIPanelManager::Instantce;
    // Awaited before anything is torn down, so the change of place happens behind the cover.
    co_await director.Cover(BlackCoverType::普通, fadeTime);
    director.DestroyAllPanel();
    GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
    director.HideAllUI();
    UIManager::Instance()->ShowPanel(
        "Teach_Panel", std::make_shared<TeachPanelContext>(TeachPanelOpenType::AfterClass, true));
    const auto classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    // Runs while the cover is still up, so the player sees the classroom already changed.
    change(*classroom);
    co_await director.Uncover(fadeTime);
    classroom->ShowAfterClass();
}

const AncientPoems& OlderLessons::RandomSelectPoems() const {
    auto& chance = GetWorld().Get<engine::Decoration>();
    // With no poems loaded, at throws, so LoadPoems has to come first.
    return PoemsList.at(static_cast<std::size_t>(chance.Range(0, static_cast<int>(PoemsList.size()))));
}

std::vector<SaverEntry> OlderLessons::Save() {
    // Copied in before Courses is written below; otherwise the save would hold older mornings.
    Courses.Mornings = Mornings.Save();
    Courses.DayOfMornings = Mornings.ArrangedOn();
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(TemporyData)},
            {SaverType::CurrentGame, CoursesKey, SaverManager::SaveObject(Courses)}};
}

void OlderLessons::LoadSaver() {
    // Without a saved entry the present values stay.
    if (auto saved = SaverManager::Instance()->GetCurrentGameSaver<StudentAndCourseTemoryData>(SaverKey))
        TemporyData = std::move(*saved);
    if (auto saved = SaverManager::Instance()->GetCurrentGameSaver<OlderCourses>(CoursesKey))
        Courses = std::move(*saved);
    // Comes last because it reads from the Courses just loaded.
    Mornings.Load(Courses.Mornings, Courses.DayOfMornings);
}
