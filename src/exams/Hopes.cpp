#include "exams/Hopes.h"

#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

// How much of a lesson the child brings to paper in the end.
double Promise(const StudentInfoNew& pupil) {
    return (10 + pupil.GetPatiainEfficent()) * pupil.GetExamShare();
}

std::string WhatTheLastClassCameTo(const StudentMiddleExamResult& best) {
    if (best.school == School::落榜) return "上一届六个都留在了村里。";
    return "上一届走得最远的是" + best.studentName + "，去了" + engine::NameOf(best.school) + "。";
}

} // namespace

std::string HopesForTheClass() {
    const SchoolRecords& records = *SchoolRecords::Instance();
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    if (records.ClassesGone() == 0 || pupils.empty()) return "";
    const auto farthest = [](const std::vector<StudentMiddleExamResult>& graduates) {
        return std::ranges::max(graduates, {}, &StudentMiddleExamResult::Grade);
    };
    const std::string past = WhatTheLastClassCameTo(farthest(records.LastClass()));
    const School reached = farthest(records.studentMiddleExamResultList).school;
    const std::string hope =
        std::ranges::max(pupils, {}, [](const auto& pupil) { return Promise(*pupil); })->StudentName;
    if (reached == School::世界级知名中学)
        return past + "再往前，地图上没有路了。这六个里，" + hope + "看着最像会自己画一条的。";
    const auto next = static_cast<School>(static_cast<int>(reached) + 1);
    return past + engine::NameOf(next) + "，溪边还没有人去过。这六个里，" + hope + "也许会是头一个。";
}
