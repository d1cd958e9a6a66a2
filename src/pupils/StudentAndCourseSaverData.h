#pragma once

#include "pupils/events/SingleStudentEvent.h"
#include "pupils/events/ToldEvents.h"
#include "pupils/NV_Course.h"

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class StudentInfoNew;

// The class and its courses, as they are saved. What an older saved game lacks is 0 or empty.
struct StudentAndCourseSaverData {
    // Where the draws stand that come out the same when the game is continued.
    int thisGameSeed = 0;
    std::vector<std::string> UnlockCommanders;
    std::vector<NV_Course> CourseThatHadTaughtThisGeneration;
    std::vector<std::shared_ptr<StudentInfoNew>> currentGenerationStudent;
    int currentSeason = 0;
    int CurrentStudentCapacity = 0;
    // Nothing until a course is chosen.
    std::optional<NV_Course> CurrentTeachingCourse;
    double CurrentTeachingProcess = 0;
    // These are not offered again.
    std::vector<NV_Course> CourseThatHadTaughtThisSeason;
    std::vector<std::string> nextSelectCourses;
    int CurrentCourseCount = 0;
    double CourseKnowlegeImprove = 0;
    int BaseCourseInspoGain = 0;
    int AttackTimeAddition = 0;
    int DropCardTimeAddition = 0;
    int InspoDailyGain = 0;
    // The revision before an exam: its stage from 1 up, and what has been reached in it.
    int CurrentFuxiStat = 0;
    double CurrentFuxiScore = 0;
    int FuxiSuccessGain = 0;
    // Changes of old saved games that were made once and for all.
    std::vector<std::string> GiftStrList;
    std::vector<std::string> MeetCommanderName;
    // 0 to 2.
    int todayHomeWorkNum = 0;
    std::vector<SingleStudentEventSaver> MorningStudentEvents;
    ToldEvents toldEvents;
    bool isOrderTeachItem = false;
    std::vector<std::string> todayOrderTeachItemName;
    int OrderCommanderCardTimes = 0;
    int WaitTime = 0;
    // A play is counted in a moment.
    bool IsQuickPlay = false;

    // For whoever builds on it: room in the saved game for the classes of other years, for the shelf of a
    // shop, and for events before the lesson.
    std::map<int, std::vector<std::shared_ptr<StudentInfoNew>>> StudentThatHadTaught;
    std::vector<std::string> ergouShopList;
    std::vector<SingleStudentEventData> BeforeClassEvents;

    // The beginning of a new game.
    void Init();
    int GetTotalCourseInspo() const { return BaseCourseInspoGain + CurrentCourseCount / 2; }

    // There is always a class: the next one comes before the last is gone.
    bool IsPossible() const { return !currentGenerationStudent.empty(); }

    DESCRIBE(StudentAndCourseSaverData, void, thisGameSeed, UnlockCommanders,
             CourseThatHadTaughtThisGeneration, currentGenerationStudent, currentSeason,
             CurrentStudentCapacity, CurrentTeachingCourse, CurrentTeachingProcess,
             CourseThatHadTaughtThisSeason, nextSelectCourses, CurrentCourseCount, CourseKnowlegeImprove,
             BaseCourseInspoGain, AttackTimeAddition, DropCardTimeAddition, InspoDailyGain, CurrentFuxiStat,
             CurrentFuxiScore, FuxiSuccessGain, GiftStrList, MeetCommanderName, todayHomeWorkNum,
             MorningStudentEvents, toldEvents, isOrderTeachItem, todayOrderTeachItemName,
             OrderCommanderCardTimes, WaitTime, IsQuickPlay, StudentThatHadTaught, ergouShopList,
             BeforeClassEvents, GetTotalCourseInspo)
};
