#pragma once

#include "engine/Describe.h"

#include <optional>
#include <string>
#include <vector>

// Where a pupil goes on after the entrance exam: home, or to one of twelve schools.
ENUMERATION(School, 落榜 = 4, 乡镇级普通中学, 乡镇级重点中学, 县级普通中学, 县级重点中学, 市级普通中学,
            市级高级中学, 省级普通中学, 省级重点中学, 全国重点中学, 全国重点实验中学, 世界级中学,
            世界级知名中学)

// A graduate as the school remembers the child for good.
struct StudentMiddleExamResult {
    std::string studentName;
    // The picture of the child: "Girl3".
    std::string StudentPortraitNo;
    float Knowlege = 0;
    int Grade = 0;
    School school = School::落榜;

    DESCRIBE(StudentMiddleExamResult, void, studentName, StudentPortraitNo, Knowlege, Grade, school)
};

// The grade in the entrance exam, up to 850, that an ability is good for.
int EntranceExamGrade(int ability);
School SchoolForGrade(int grade);
// The school that comes next, and the ability that is missing for it; none for whoever can go anywhere.
struct SchoolAhead {
    School school;
    int missing;
};
std::optional<SchoolAhead> NextSchool(int ability);

// What a graduate brings the teacher, and the run's final score.
int MoneyFor(School school);
int FameFor(School school);
int PointsFor(School school);

// What is said about a graduate: the name, this, the school, and that. Who found no school has no second
// part.
struct SchoolSentence {
    std::string before;
    std::string after;
};
SchoolSentence SentenceAbout(School school);

// What the first three classes were worth.
struct FinalScore {
    struct Row {
        School school;
        int graduates;
        int points;
    };
    std::vector<Row> schools;
    int famePoints = 0;
    int moneyPoints = 0;
    int total = 0;

    FinalScore(const std::vector<StudentMiddleExamResult>& graduates, int fame, int money);
    // How many of the first three classes went to that school.
    static int CountGraduates(const std::vector<StudentMiddleExamResult>& graduates, School school);
};
