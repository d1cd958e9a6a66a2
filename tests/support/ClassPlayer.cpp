#include "support/ClassPlayer.h"

#include "classroom/CourseReward.h"
#include "classroom/TeachPanel.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <numeric>

namespace support {

namespace {

constexpr int Years = 3;
constexpr int DaysOfAYear = 8;
constexpr int LessonsOfAYear = 4;
constexpr int FlagsOfACourse = 4;

StudentAndCourseManager& Roster() {
    return *StudentAndCourseManager::Instance();
}

} // namespace

ClassPlayer::ClassPlayer() {
    UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
    classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
}

ClassPlayer::Diary ClassPlayer::Teach(const std::vector<std::string>& tools) {
    StudentAndCourseSaverData& data = Roster().studentAndCourseData;
    game.NewGame();
    data.InspoDailyGain = data.CurrentCourseCount = knowledge = 0;
    data.CourseThatHadTaughtThisSeason.clear();
    for (const std::string& name : tools) game.AddCommander(game.GetCommanderCardByNameInAllCommander(name));
    ChooseCourse();

    Diary diary;
    for (int year = 1; year <= Years; ++year) {
        for (int day = 1; day <= DaysOfAYear; ++day) {
            if (day <= LessonsOfAYear) TeachLesson(diary);
            if (day == LessonsOfAYear) diary.knowledge.push_back(knowledge);
            if (shops) shopper.Shop();
            Sleep();
        }
    }
    return diary;
}

void ClassPlayer::TeachLesson(Diary& diary) {
    StudentAndCourseSaverData& data = Roster().studentAndCourseData;
    const std::vector<float> scores = player.Teach(plays, discards);
    diary.lessons.push_back(std::accumulate(scores.begin(), scores.end(), 0.0));
    for (const float points : scores) {
        data.CurrentTeachingProcess += points;
        const int target = Roster().GetCurrentCourseFinalMaxPoint();
        PassFlags(static_cast<int>(std::min(1.0, data.CurrentTeachingProcess / target) * FlagsOfACourse));
        if (data.CurrentTeachingProcess < target) continue;
        diary.courses.push_back(static_cast<int>(diary.lessons.size()));
        game.OnCourseFinish.Invoke(data.CurrentTeachingCourse->GetCourseTemData());
        CourseReward::Give(*data.CurrentTeachingCourse, *classroom);
        ChooseCourse();
    }
}

void ClassPlayer::PassFlags(int passed) {
    for (; flags < passed; ++flags) {
        knowledge += Roster().GetCurrentCourseKnowlegeReward() / FlagsOfACourse;
        const int inspiration = Roster().studentAndCourseData.GetTotalCourseInspo();
        game.coinManager.ChangeMoney((inspiration + flags) / FlagsOfACourse);
    }
}

void ClassPlayer::ChooseCourse() {
    flags = 0;
    ++Roster().studentAndCourseData.CurrentCourseCount;
    Roster().SelectCourse(std::ranges::min(Roster().GetOfferedCourses(), {}, &NV_Course::CourseLevel));
}

void ClassPlayer::Sleep() {
    game.coinManager.ChangeMoney(game.CaculateInspoDaliyGain());
    game.DayPass();
}

} // namespace support
