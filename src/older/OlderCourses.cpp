#include "older/OlderCourses.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>

namespace {

constexpr int Basis = 6;

void GiveClass(StudentProperty property, double value) {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        pupil->AddBuff(NV_StudentBuff::Builder()
                           .QuickCustomBuild("课程奖励", property, StudentBuffValueType::Add, value)
                           .Build());
    }
}

} // namespace

CourseStand& OlderCourses::StandOf(CourseType subject) {
    return *std::ranges::find(stands, subject, &CourseStand::courseType);
}

const CourseStand& OlderCourses::StandOf(CourseType subject) const {
    return *std::ranges::find(stands, subject, &CourseStand::courseType);
}

const Course* OlderCourses::StageOf(const CourseStand& stand) {
    for (const Course& course : OlderLessons::Instance()->CourseList) {
        if (course.courseType == stand.courseType && course.CourseLevel == stand.CourseLevel) return &course;
    }
    engine::log::Error("找不到相应课程！");
    return nullptr;
}

const Course* OlderCourses::CurrentStage() const {
    return HasCurrent() ? StageOf(StandOf(CurrentCourse.front())) : nullptr;
}

void OlderCourses::SetCurrenCourse(CourseType subject) {
    CurrentCourse = {subject};
    if (RestProcess <= 0) return;
    StandOf(subject).TeachProcess += RestProcess / 2;
    RestProcess = 0;
}

void OlderCourses::GainTeachProcess(int value) {
    if (HasCurrent()) StandOf(CurrentCourse.front()).TeachProcess += value;
}

bool OlderCourses::CheckUpgrade() const {
    if (!HasCurrent()) return false;
    const CourseStand& stand = StandOf(CurrentCourse.front());
    return !stand.isFinished && stand.TeachProcess >= GetThisCourseProcessLimit(stand.CourseLevel);
}

void OlderCourses::CourseUpgrade() {
    CourseStand& stand = StandOf(CurrentCourse.front());
    if (const Course* stage = StageOf(stand)) DoCourseEffect(*stage);
    RestProcess = stand.TeachProcess - GetThisCourseProcessLimit(stand.CourseLevel);
    const auto isNext = [&](const Course& course) {
        return course.courseType == stand.courseType && course.CourseLevel == stand.CourseLevel + 1;
    };
    if (std::ranges::any_of(OlderLessons::Instance()->CourseList, isNext)) {
        ++stand.CourseLevel;
        stand.TeachProcess = 0;
    } else {
        stand.isFinished = true;
    }
    CurrentCourse.clear();
}

void OlderCourses::DoCourseEffect(const Course& stage) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(stage.CourseFinishReward);
    const int value = parts.size() == 2 ? engine::ReadNumber<int>(parts[1]).value_or(0) : 0;
    if (parts[0] == "课堂进度增量") ClassProgressAdd += value;
    if (parts[0] == "知识获取量") 知识Buff += value;
    if (parts[0] == "学生自学能力") GiveClass(StudentProperty::Diligent, value);
    if (parts[0] == "学习效率") GiveClass(StudentProperty::PatiainEfficent, value);
}

bool OlderCourses::CheckCourseIsComplete() const {
    return std::ranges::all_of(stands, &CourseStand::isFinished);
}

void OlderCourses::NewGameYearBeggin(const std::string& firstPupil) {
    if (ClassOf != firstPupil) *this = {.ClassOf = firstPupil};
}

int OlderCourses::Get单次知识获取() const {
    return 知识Buff + static_cast<int>(Player::Instance()->buffValue.教学知识获取) + Basis;
}

int OlderCourses::Get单次进度获取() const {
    return ClassProgressAdd + static_cast<int>(Player::Instance()->buffValue.教学进度获取) + Basis;
}

bool OlderCourses::IsPossible() const {
    const auto isSubject = [](const CourseStand& stand) {
        return stand.CourseLevel >= 1 && stand.CourseLevel <= 4 && stand.TeachProcess >= 0;
    };
    const std::vector<CourseStand> fresh = OlderCourses{}.stands;
    return std::ranges::equal(stands, fresh, {}, &CourseStand::courseType, &CourseStand::courseType) &&
           std::ranges::all_of(stands, isSubject) && CurrentCourse.size() <= 1 &&
           std::ranges::all_of(CurrentCourse,
                               [](CourseType subject) { return subject <= CourseType::英语课; });
}
