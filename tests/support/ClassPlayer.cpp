/*
 * Teaches lessons and books what they bring. The scores of a lesson go into the running course one
 * by one, each passed flag teaches all pupils and brings inspiration, and a finished course gives
 * its reward before the next is chosen. Teach runs three years of this on a new game, while the
 * single steps serve a caller with its own days. The course lives in the roster, and flags only
 * remembers how much of it has been paid out.
 */
#include "support/ClassPlayer.h"

#include "classroom/CourseReward.h"
#include "pupils/CourseProgress.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/Decisions.h"
#include "support/Shopper.h"

#include <numeric>

namespace support {

namespace {

constexpr int Years = 3;
constexpr int DaysOfAYear = 8;
constexpr int LessonsOfAYear = 4;

StudentAndCourseManager& Roster() {
    return *StudentAndCourseManager::Instance();
}

} // namespace

ClassPlayer::ClassPlayer() {
    SeatClass();
    // The class may be in the middle of a course.
    flags = CourseProgress::OfClass().FlagsPassed();
}

ClassPlayer::Diary ClassPlayer::Teach(const std::vector<std::string>& tools) {
    StudentAndCourseSaverData& data = Roster().studentAndCourseData;
    game.NewGame();
    data.InspoDailyGain = data.CurrentCourseCount = knowledge = 0;
    data.CourseThatHadTaughtThisSeason.clear();
    for (const std::string& name : tools) game.AddCommander(game.GetCommanderCardByNameInAllCommander(name));
    WelcomeClass();

    Diary diary;
    for (int year = 1; year <= Years; ++year) {
        for (int day = 1; day <= DaysOfAYear; ++day) {
            if (day <= LessonsOfAYear) TeachLesson(diary);
            // The sum is not set back between the years, so the three entries show all that has
            // been taught up to each exam.
            if (day == LessonsOfAYear) diary.knowledge.push_back(knowledge);
            Shopper(teacher).Shop();
            Sleep();
        }
    }
    return diary;
}

void ClassPlayer::SeatClass() {
    pupils.clear();
    for (const auto& pupil : Roster().GetCurretnGenerationStudent())
        pupils.push_back(std::make_shared<PupilInClass>(pupil));
}

void ClassPlayer::WelcomeClass() {
    SeatClass();
    knowledge = 0;
    ChooseCourse();
}

void ClassPlayer::TeachLesson(Diary& diary) {
    StudentAndCourseSaverData& data = Roster().studentAndCourseData;
    const std::vector<float> scores = player.Teach(plays, discards);
    diary.lessons.push_back(std::accumulate(scores.begin(), scores.end(), 0.0));
    for (const float points : scores) {
        data.CurrentTeachingProcess += points;
        // Comes before the question whether the course is finished, so that its last flags are
        // still paid. ChooseCourse sets the count back to 0.
        PassFlags();
        if (!CourseProgress::OfClass().IsFinished()) continue;
        // This lesson is already in the diary, so the size is its number counted from 1: a course
        // finished in the fifth lesson notes 5.
        diary.courses.push_back(static_cast<int>(diary.lessons.size()));
        game.OnCourseFinish.Invoke(data.CurrentTeachingCourse->GetCourseTemData());
        // The reward needs the finished course, so it has to be given before ChooseCourse selects
        // another. Scores that are left over then go to the new one.
        const auto choice = CourseReward::Give(*data.CurrentTeachingCourse, pupils);
        if (choice) Shopper(teacher).Choose({choice->rewardPanelType, choice->CardNum});
        ChooseCourse();
    }
}

// Each stage that is passed teaches the same.
void ClassPlayer::Revise() {
    const std::vector<float> scores = player.Teach(plays, discards);
    double points = std::accumulate(scores.begin(), scores.end(), 0.0);
    Roster().BeggingThisSeasonFuxi();
    while (CourseProgress::PassStage(points)) TeachPupils(Roster().studentAndCourseData.FuxiSuccessGain);
}

void ClassPlayer::TeachPupils(int value) {
    knowledge += value;
    for (const auto& pupil : pupils) pupil->Book(StudentProperty::Bulb, value);
}

void ClassPlayer::PassFlags() {
    const CourseProgress course = CourseProgress::OfClass();
    // With one flag paid and three passed, this runs for the flags 1 and 2 and ends at 3. A second
    // call then pays nothing.
    for (; flags < course.FlagsPassed(); ++flags) {
        TeachPupils(course.KnowledgeOfAFlag());
        game.coinManager.ChangeMoney(course.InspirationOf(flags));
    }
}

void ClassPlayer::ChooseCourse() {
    flags = 0;
    ++Roster().studentAndCourseData.CurrentCourseCount;
    const std::vector<NV_Course> offers = Roster().GetOfferedCourses();
    Roster().SelectCourse(CourseFor(teacher, offers));
}

void ClassPlayer::Sleep() {
    game.coinManager.ChangeMoney(game.CaculateInspoDaliyGain());
    game.DayPass();
}

} // namespace support
