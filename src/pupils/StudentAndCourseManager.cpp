/*
 * Keeps the running class: sets up the manager, starts a new game, replaces the class, closes the
 * day, and moves its state to and from the saved game. That state sits in studentAndCourseData,
 * which the course methods work on too, and whose seed Expand reaches through a function. Init
 * loads the tables, from which GameBegginInit then draws courses and pupils. LoadSaver replaces
 * the data where a save exists and then works on the homes and morning events it holds.
 */
#include "pupils/StudentAndCourseManager.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "engine/Random.h"
#include "pupils/HomePlace.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"

#include <algorithm>

COMPONENT(StudentAndCourseManager)

namespace {

const std::string ClassKey = "StudentAndCourseData";

// Returned by reference, so that whoever draws with the seed can change the very number that is
// saved.
int& SeedOfThisGame() {
    return StudentAndCourseManager::Instance()->studentAndCourseData.thisGameSeed;
}

} // namespace

void StudentAndCourseSaverData::Init() {
    *this = {};
    thisGameSeed = World::Current().Get<engine::Random>().Range(0, 10000000);
    currentSeason = 1;
    CurrentStudentCapacity = 5;
    BaseCourseInspoGain = 4;
    // Marks this change as already made, so that a new game does not look like an old save that
    // still lacks it.
    GiftStrList = {"每日灵感迁移"};
    WaitTime = 3;
}

void StudentAndCourseManager::Init() {
    SaverManager::Instance()->WillRead<StudentAndCourseSaverData>(ClassKey);
    Expand::thisGameSeed = SeedOfThisGame;
    LoadEvents();
    studentAndCourseData.Init();
    studentGenerator.LoadStudentQualities();
    loadAllCourses();
    // Counts afresh at each call: with two of six pupils at a Favorite of 100 it gives the pair 2
    // and 6.
    AchivementManager::Counters["良师益友"] = [] {
        const auto& pupils = Instance()->GetCurretnGenerationStudent();
        const auto loves = [](const auto& pupil) { return pupil->Favorite == 100; };
        return std::pair(static_cast<int>(std::ranges::count_if(pupils, loves)),
                         static_cast<int>(pupils.size()));
    };
}

void StudentAndCourseManager::loadAllCourses() {
    AllCourses = ResourceManager::Instance()->ReadTable<NV_Course>(
        "NV_CourseSettingJS", {{"CourseCatogery", "courseCatogery"}, {"RewardType", "rewardType"}});
}

// Appends to nextSelectCourses without clearing it, so the list must be empty, as Init leaves it.
void StudentAndCourseManager::GameBegginInit() {
    const GameConst& rules = Today::Instance()->gameConst;
    for (const NV_Course& course : GetNewCourses(rules.SelectCourseNumTotal()))
        studentAndCourseData.nextSelectCourses.push_back(course.CourseName);
    studentAndCourseData.AttackTimeAddition = rules.AttackTimeAddition;
    studentAndCourseData.DropCardTimeAddition = rules.DropCardTimeAddition;
    generateNewGenerationStudent();
}

std::vector<SaverEntry> StudentAndCourseManager::Save() {
    // Another school's children are saved as the rooms of today know them.
    StudentAndCourseSaverData saved = studentAndCourseData;
    // The copied data still points to the live pupils, so each is replaced by a new object, in the
    // copy alone.
    for (auto& pupil : saved.currentGenerationStudent) pupil = std::make_shared<StudentInfoNew>(*pupil);
    return {{SaverType::CurrentGame, ClassKey, SaverManager::SaveObject(saved)}};
}

void StudentAndCourseManager::LoadSaver() {
    const Ref<SaverManager> saver = SaverManager::Instance();
    if (auto saved = saver->GetCurrentGameSaver<StudentAndCourseSaverData>(ClassKey))
        studentAndCourseData = std::move(*saved);
    // Once the way home had nothing to do with the place.
    for (const auto& pupil : GetCurretnGenerationStudent())
        HomePlace::MoveTo(pupil->visitSetting.posNum, pupil->visitSetting);
    LoadMorningStudentEventSaver(studentAndCourseData.MorningStudentEvents);
}

// Gives the first pupil of that name, or null after a warning, so callers must check.
std::shared_ptr<StudentInfoNew>
StudentAndCourseManager::GetStudentByName(const std::string& studentName) const {
    for (const auto& pupil : GetCurretnGenerationStudent()) {
        if (pupil->StudentName == studentName) return pupil;
    }
    engine::log::Warning("DontFindStudent" + studentName);
    return nullptr;
}

void StudentAndCourseManager::generateNewGenerationStudent() {
    StudentAndCourseSaverData& data = studentAndCourseData;
    // With the count back at 0, GetCurrentCourseBasicMaxPoint starts again from 400.
    data.CurrentCourseCount = 0;
    data.InspoDailyGain = 0;
    data.CurrentTeachingCourse.reset();
    data.CurrentTeachingProcess = 0;
    data.CourseThatHadTaughtThisGeneration.clear();
    data.CourseThatHadTaughtThisSeason.clear();
    data.currentGenerationStudent.clear();
    data.currentGenerationStudent = studentGenerator.GenerateNewStudents(6);
    GenerateMorningStudentEvents();
}

void StudentAndCourseManager::DayPass() {
    // Runs before the homework count can be cleared below, so it still finds the number the day
    // left.
    GenerateMorningStudentEvents();
    ReceiveOrderedTeachItem();
    // Nobody gives any during the holidays, and the night before school must not tell of the last.
    if (Today::Instance()->Timer.CheckIsVacationDay()) studentAndCourseData.todayHomeWorkNum = 0;
}
