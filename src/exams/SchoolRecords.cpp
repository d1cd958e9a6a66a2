#include "exams/SchoolRecords.h"

#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"

#include <algorithm>
#include <ranges>

StudentMiddleExamResult SchoolRecords::Graduate(const StudentInfoNew& pupil) {
    const int grade = EntranceExamGrade(pupil.GetFinalExamAbility());
    const StudentMiddleExamResult record{pupil.StudentName, pupil.PictureName(),
                                         static_cast<float>(pupil.GetBulb()), grade, SchoolForGrade(grade)};
    studentMiddleExamResultList.push_back(record);
    studentLastMiddleExamResultList.push_back(record);
    return record;
}

void SchoolRecords::HonourClass(std::size_t pupils) const {
    const auto graduates = studentMiddleExamResultList | std::views::reverse | std::views::take(pupils);
    const School worst = std::ranges::min(graduates, {}, &StudentMiddleExamResult::school).school;
    if (worst >= School::全国重点中学) AchivementManager::Instance()->DoAchivement("桃李满园");
    if (worst >= School::世界级知名中学) AchivementManager::Instance()->DoAchivement("游戏通关");
}
