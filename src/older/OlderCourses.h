#pragma once

#include "older/Course.h"
#include "older/lessons/StudentMorningEvent.h"

#include <string>
#include <vector>

// How far the class has come in a subject of the old blackboard.
struct CourseStand {
    CourseType courseType{};
    int CourseLevel = 1;
    int TeachProcess = 0;
    bool isFinished = false;
    // What all children together have learnt in it
    float Knowlege = 0;

    bool IsLocked() const { return CourseLevel == 0; }
    // The stage has been taught to its end.
    bool IsFull() const;

    bool operator==(const CourseStand&) const = default;

    DESCRIBE(CourseStand, void, courseType, CourseLevel, TeachProcess, isFinished, Knowlege)
};

// The three subjects of the old blackboard. A stage that is finished brings something for good, and what was
// taught beyond its end helps the next one.
class OlderCourses {
public:
    // Maths opens when the class has learnt so much in Chinese, and English when it has in maths.
    static constexpr int KnowledgeToUnlock = 700;

    std::vector<CourseStand> stands{{CourseType::语文课}, {CourseType::数学课}, {CourseType::英语课}};
    // The subject that is taught now; nothing before one was chosen.
    std::vector<CourseType> CurrentCourse;
    int RestProcess = 0;
    // What finished stages have added to every step of a lesson
    int ClassProgressAdd = 0;
    int 知识Buff = 0;
    // The class that is taught, by its first child. Another one begins anew.
    std::string ClassOf;
    // What the teacher was told once: that all is learnt, and that the great exam is near
    bool FirstTimeCompleteCourse = false;
    bool FirstTimeToMiddleExam = false;
    // How the class came to school, and on which day
    std::vector<StudentMorningEventAndStudentSaver> Mornings;
    int DayOfMornings = 0;

    CourseStand& StandOf(CourseType subject);
    const CourseStand& StandOf(CourseType subject) const;
    bool HasCurrent() const { return !CurrentCourse.empty(); }
    // The stage as the table has it; nothing for a subject that has none.
    static const Course* StageOf(const CourseStand& stand);
    const Course* CurrentStage() const;

    void SetCurrenCourse(CourseType subject);
    void GainTeachProcess(int value);
    static int GetThisCourseProcessLimit(int level) { return 50 * level + 50; }
    // Whether the stage that is taught now has reached its end.
    bool CheckUpgrade() const;
    // Finishes it: its reward, and the next stage.
    void CourseUpgrade();
    bool CheckCourseIsComplete() const;
    void NewGameYearBeggin(const std::string& firstPupil);
    // In the older school a new class has only one subject until it knows more.
    void LockSubjects();
    void UnlockSubjects();

    // What a meal for the class adds to every step of the next lesson
    static int 知识吃饭Buff();
    // What a step of the lesson brings, in knowledge and for the course
    int Get单次知识获取() const;
    int Get单次进度获取() const;

    bool IsPossible() const;

    DESCRIBE(OlderCourses, void, stands, CurrentCourse, RestProcess, ClassProgressAdd, 知识Buff, ClassOf,
             FirstTimeCompleteCourse, FirstTimeToMiddleExam, Mornings, DayOfMornings)

private:
    void DoCourseEffect(const Course& stage);
};
