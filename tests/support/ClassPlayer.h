#pragma once

#include "pupils/PupilInClass.h"
#include "support/LessonPlayer.h"
#include "support/Teacher.h"

namespace support {

// Teaches classes by the rules alone: three years with four lessons each, and the nights between.
class ClassPlayer {
public:
    ClassPlayer();

    // Those of a usual lesson
    int plays = 4;
    int discards = 3;
    // Chooses the courses, and what to buy. Who is careless saves the inspiration, and leaves what courses
    // offer to choose from.
    Teacher teacher = Teacher::Careless;

    struct Diary {
        // What each lesson has brought, and the lessons in which courses were finished
        std::vector<double> lessons;
        std::vector<int> courses;
        // What the courses have taught to an average pupil before each exam
        std::vector<int> knowledge;
    };
    // The next class, with the tools that the teacher has from the beginning. What courses have given to the
    // teacher stays.
    Diary Teach(const std::vector<std::string>& tools = {});

    // The same in single steps, for a class that lives through more than its lessons.
    void WelcomeClass();
    void TeachLesson(Diary& diary);
    void Revise();

    const PupilsInClass& Pupils() const { return pupils; }

    LessonPlayer player;

private:
    void SeatClass();
    void PassFlags();
    void TeachPupils(int knowledge);
    void ChooseCourse();
    void Sleep();

    CardGameManager& game = *CardGameManager::Instance();
    PupilsInClass pupils;
    int knowledge = 0;
    int flags = 0;
};

} // namespace support
