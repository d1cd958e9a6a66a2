#pragma once

#include "day/GameSaverNew.h"
#include "exams/ExamResult.h"
#include "exams/SchoolRecords.h"
#include "older/lessons/StudentMorningEvent.h"
#include "older/OlderCourses.h"
#include "pupils/StudentInfoNew.h"

// The game of the older school as it is saved, with its class, its subjects and its mornings.
struct GameSaver : GameSaverNew {
    bool IsGiftActive = false;
    // The children by themselves, and what the rooms of today know of them
    std::vector<StudentInfo> CurrentTeachingStudentList;
    std::vector<std::shared_ptr<StudentInfoNew>> CurrentTeachingStudentListNew;
    CourseStand CurrentYuwenCourse;
    CourseStand CurrentShuxueCourse;
    CourseStand CurrentYinyuCourse;
    // Nothing before one was chosen
    std::vector<CourseType> CurrentCourse;
    std::vector<ExamResult> examResults;
    std::vector<StudentMiddleExamResult> studentMiddleExamList;
    std::vector<StudentMorningEventAndStudentSaver> studentMorningEventAndStudentSaverList;
    int DayOfMornings = 0;
    bool IsYuwenCourseFinish = false;
    bool IsShuxueCourseFinish = false;
    bool IsYinyuCourseFinish = false;
    int RestProces = 0;
    bool FirstTimeCompleteCourse = false;
    bool FirstTimeToExam = false;
    int 知识Buff = 0;
    int ClassProgressAdd = 0;
    std::string ClassOf;
    std::vector<std::shared_ptr<FarmVegetable>> farmVegetableSaverList;
    std::vector<CharacterSaver> characterSaverList;

    DESCRIBE(GameSaver, GameSaverNew, IsGiftActive, CurrentTeachingStudentList, CurrentTeachingStudentListNew,
             CurrentYuwenCourse, CurrentShuxueCourse, CurrentYinyuCourse, CurrentCourse, examResults,
             studentMiddleExamList, studentMorningEventAndStudentSaverList, DayOfMornings,
             IsYuwenCourseFinish, IsShuxueCourseFinish, IsYinyuCourseFinish, RestProces,
             FirstTimeCompleteCourse, FirstTimeToExam, 知识Buff, ClassProgressAdd, ClassOf,
             farmVegetableSaverList, characterSaverList)
};
