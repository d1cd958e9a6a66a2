#pragma once

#include "engine/World.h"
#include "exams/ExamResult.h"
#include "exams/School.h"
#include "pupils/StudentGenerator.h"

#include <vector>

class StudentInfoNew;

// The results of all exams.
class SchoolRecords : public engine::Service {
public:
    explicit SchoolRecords(engine::World&) {}

    static constexpr std::size_t PupilsOfAClass = StudentGenerator::PupilsOfAClass;
    // Then the story of the school has its ending.
    static constexpr std::size_t ClassesOfTheStory = 3;

    static SchoolRecords* Instance() { return &engine::World::Current().Get<SchoolRecords>(); }

    std::size_t ClassesGone() const { return studentMiddleExamResultList.size() / PupilsOfAClass; }
    std::vector<StudentMiddleExamResult> LastClass() const {
        const auto& all = studentMiddleExamResultList;
        return {all.size() > PupilsOfAClass ? all.end() - PupilsOfAClass : all.begin(), all.end()};
    }

    // The last term exam, in the order of the roster.
    std::vector<ExamResult> examResults;
    // Everybody who has left the school in this run, class by class.
    std::vector<StudentMiddleExamResult> studentMiddleExamResultList;
    // The class that has left last.
    std::vector<StudentMiddleExamResult> studentLastMiddleExamResultList;

    // Marks the entrance exam of a pupil who leaves, and remembers the child for good.
    StudentMiddleExamResult Graduate(const StudentInfoNew& pupil);
    // Once the class has left: what it means when so many children went to the best schools together.
    void HonourClass(std::size_t pupils) const;
    bool CheckEnding() const { return ClassesGone() >= ClassesOfTheStory; }

    // For whoever builds on it: how many of them went to that school.
    int GetSpecifiSchoolStudentBySchool(School school) const {
        return FinalScore::CountGraduates(studentMiddleExamResultList, school);
    }
};
