#pragma once

#include "engine/Describe.h"
#include "exams/ExamResult.h"
#include "exams/School.h"

#include <string>
#include <vector>

namespace support {

// What came of somebody's first three classes, for whoever plays them by himself and wants to compare.
struct Memoirs {
    // How a class left the school.
    struct Farewell {
        int fame = 0;
        int money = 0;
        // The levels of all skills, and how close the villagers feel to the teacher on average
        int skills = 0;
        float bonds = 0;

        static Farewell Now();

        DESCRIBE(Farewell, void, fame, money, skills, bonds)
    };

    // How things stood when the free time of a day began.
    struct Afternoon {
        // What the children feel on average, and the courses they have finished
        double mood = 0;
        int courses = 0;
        int fame = 0;
        int money = 0;

        DESCRIBE(Afternoon, void, mood, courses, fame, money)
    };

    // What a day and its night have taught a child, on average.
    struct Learning {
        double lesson = 0;
        double homework = 0;
        double selfStudy = 0;
        // Events on the way to school, extra lessons, talks
        double other = 0;

        DESCRIBE(Learning, void, lesson, homework, selfStudy, other)
    };

    std::vector<StudentMiddleExamResult> graduates;
    std::vector<Farewell> farewells;
    // How many each class has finished
    std::vector<int> courses;
    // Of all term exams
    std::vector<ExamRank> ranks;
    // For each of them, how many children knew enough for the easy paper, the normal one and the hard one
    std::vector<std::vector<int>> ready;
    // What the children knew on average at each exam, the entrance exam too
    std::vector<double> knowledge;
    // What the weakest of them knew at the term exams
    std::vector<double> weakest;
    // One of each day, but for those on which a class leaves
    std::vector<Afternoon> afternoons;
    // The same days, of lives by the rules alone
    std::vector<Learning> learning;
    int fame = 0;
    int money = 0;
    // Of all three classes, whatever became of it
    int earned = 0;
    int score = 0;
    // Ideas for the day that were done, and repairs of the school
    int ideas = 0;
    int repairs = 0;
    // Homes of pupils that the teacher has seen
    int visits = 0;
    std::vector<std::string> achivementNames;
    std::vector<std::string> endings;

    // Each at its time: in the morning, when the free time begins, when the night is worked out and has not
    // come true, on the day of a term exam and after it, on the day a class leaves, when the next one comes,
    // and at last.
    void NoteMorning();
    void NoteAfternoon();
    void NoteNight();
    void NotePapers();
    void NoteExam();
    void NoteCourses();
    void NoteFarewell() { farewells.push_back(Farewell::Now()); }
    void Close();

    // How many school days of a year of the first class finished a course, of those on which one could
    double DaysWithCourse(int year) const;
    // What the class felt on average in the afternoons of a year
    double Mood(int year) const;
    // The share of a year's lessons, the revision too, that taught the first class more than the night after
    // them
    double LessonsAboveSleep(int year) const;
    // What the first class has learned in a year, and where
    Learning LearnedIn(int year) const;

    DESCRIBE(Memoirs, void, graduates, farewells, courses, ranks, ready, knowledge, weakest, afternoons,
             learning, fame, money, earned, score, ideas, repairs, visits, achivementNames, endings)
};

// The value below which so large a share of them lies
double Quantile(std::vector<double> values, double share);
double Mean(const std::vector<double>& values);

} // namespace support
