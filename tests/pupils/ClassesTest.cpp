// Generates classes by the hundred and lets them live from their first day to the entrance exam, with a
// teacher who finishes a course each school day and gives some homework. Prints what becomes of them, and
// fails when the tables have drifted out of what is playable.

#include "day/GameManager.h"
#include "exams/School.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentNight.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

#include <cstdio>
#include <map>

namespace {

constexpr int Classes = 500;

// Averages over all pupils of all classes.
struct Lives {
    double rank = 0, startMood = 0, mood = 0, favour = 0, knowledge = 0, ability = 0;
    // Shares of all mornings.
    double ill = 0, serious = 0, absent = 0, badHomework = 0;
    // Where they went from the entrance exam
    std::map<School, int> schools;
};

class ClassesTest : public testing::Test {
protected:
    support::GamePlayer play;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    TimeSystem& calendar = GameManager::Instance()->Timer;

    void Teach() {
        StudentAndCourseSaverData& data = roster.studentAndCourseData;
        ++data.CurrentCourseCount;
        roster.SelectCourse(*roster.GetCourseByName(data.nextSelectCourses.at(0)));
        for (const auto& pupil : roster.GetCurretnGenerationStudent()) {
            const int reward = roster.GetCurrentCourseKnowlegeReward();
            pupil->todayGainClassKnowlege +=
                static_cast<int>(pupil->ChangeProperty(StudentProperty::Bulb, reward));
        }
    }

    void Night() {
        roster.studentAndCourseData.todayHomeWorkNum = 1;
        calendar.DayGone();
        roster.DayPass();
        for (const auto& pupil : roster.GetCurretnGenerationStudent()) StudentNight::ApplyRest(*pupil);
    }

    // With so many courses finished on a school day.
    Lives LiveThrough(int fame, double pace = 1) {
        Player::Instance()->Fame = fame;
        Lives sum;
        int nights = 0;
        double lessons = 0;
        for (int i = 0; i < Classes; ++i) {
            calendar.NewGameYear();
            roster.generateNewGenerationStudent();
            const auto& pupils = roster.GetCurretnGenerationStudent();
            for (const auto& pupil : pupils) sum.startMood += pupil->Happaniss;
            while (calendar.GetCurrentDayTimeProcess() != TimeProcess::中考日) {
                if (calendar.Day <= 4) {
                    for (lessons += pace; lessons >= 1; --lessons) Teach();
                }
                Night();
                ++nights;
                for (const auto& pupil : pupils) {
                    const StudentMedicalRecord& record = pupil->medicalRecord;
                    sum.ill += record.healthStat != StudentHealthStat::健康;
                    sum.serious += record.healthStat == StudentHealthStat::生病;
                    sum.absent += record.todayIsAbsence;
                    sum.badHomework += pupil->TodayHomeworkEvent < StudentEventRank::Normal;
                }
            }
            for (const auto& pupil : pupils) {
                sum.rank += static_cast<int>(pupil->studentRank);
                sum.mood += pupil->Happaniss;
                sum.favour += pupil->Favorite;
                sum.knowledge += pupil->Bulb;
                sum.ability += pupil->GetFinalExamAbility();
                ++sum.schools[SchoolForGrade(EntranceExamGrade(pupil->GetFinalExamAbility()))];
            }
        }
        for (double* each : {&sum.rank, &sum.startMood, &sum.mood, &sum.favour, &sum.knowledge, &sum.ability})
            *each /= 6 * Classes;
        for (double* each : {&sum.ill, &sum.serious, &sum.absent, &sum.badHomework}) *each /= 6 * nights;
        std::printf("fame %4d: rank %.2f, mood %.0f to %.0f, favour %.0f, knowledge %.0f, at the exam %.0f; "
                    "ill %.1f%%, seriously %.1f%%, absent %.1f%%, careless %.1f%%\n",
                    fame, sum.rank, sum.startMood, sum.mood, sum.favour, sum.knowledge, sum.ability,
                    sum.ill * 100, sum.serious * 100, sum.absent * 100, sum.badHomework * 100);
        return sum;
    }
};

} // namespace

TEST_F(ClassesTest, GrowUpWell) {
    Lives before;
    for (const int fame : {0, 300, 930, 1770, 3000}) {
        const Lives now = LiveThrough(fame);
        EXPECT_GT(now.rank, before.rank);
        EXPECT_GT(now.ability, before.ability);
        EXPECT_GT(now.startMood, 70);
        EXPECT_GT(now.mood, 40);
        EXPECT_LT(now.ill, 0.35);
        EXPECT_GT(now.ill, 0.05);
        EXPECT_LT(now.absent, 0.05);
        EXPECT_LT(now.badHomework, 0.25);
        before = now;
    }
}

// How far the courses go decides where the children go: from home to the best of all schools.
TEST_F(ClassesTest, AreTakenByEverySchool) {
    std::map<School, int> all;
    for (const double pace : {0.5, 1.0, 1.25, 1.5, 1.75, 2.0}) {
        std::printf("%.2f courses a day, ", pace);
        for (const auto& [school, count] : LiveThrough(300, pace).schools) all[school] += count;
    }
    for (const auto& [school, name] : EnumerationValues(School{})) EXPECT_GT(all[school], 0) << name;
}
