/*
 * Follows the class through the stages of its subjects. A subject is chosen, lessons add progress
 * to it, and once CheckUpgrade holds, CourseUpgrade pays the reward, opens the next stage or marks
 * the subject finished, and clears the choice. Progress beyond the end waits in RestProcess until
 * a subject is chosen again. Rewards go partly into sums kept here and partly into the pupils
 * themselves.
 */
#include "older/OlderCourses.h"

#include "base/Expand.h"
#include "classroom/afternoon/AfterSchool.h"
#include "engine/NumberText.h"
#include "older/OlderLessons.h"
#include "older/pupils/OlderPupil.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int Basis = 6;

// For good: today's children by their nature, those of the older school by how they learn there.
void GiveClass(StudentProperty property, void (StudentInfo::*learn)(float), int value, float share) {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        // The property takes the whole value, the learning method only its share: value 5 with
        // share 0.1 gives 5 and 0.5.
        pupil->ChangeProperty(property, value);
        (pupil.get()->*learn)(share * static_cast<float>(value));
    }
}

} // namespace

bool CourseStand::IsFull() const {
    // Level 1 is full from 100 on, level 2 from 150.
    return !isFinished && !IsLocked() && TeachProcess >= OlderCourses::GetThisCourseProcessLimit(CourseLevel);
}

CourseStand& OlderCourses::StandOf(CourseType subject) {
    // The result is used unchecked, so only the three subjects in stands may be asked for.
    return *std::ranges::find(stands, subject, &CourseStand::courseType);
}

const CourseStand& OlderCourses::StandOf(CourseType subject) const {
    return *std::ranges::find(stands, subject, &CourseStand::courseType);
}

const Course* OlderCourses::StageOf(const CourseStand& stand) {
    return OlderLessons::Instance()->GetCourse(stand.CourseLevel, stand.courseType);
}

const Course* OlderCourses::CurrentStage() const {
    return HasCurrent() ? StageOf(StandOf(CurrentCourse.front())) : nullptr;
}

void OlderCourses::SetCurrenCourse(CourseType subject) {
    CurrentCourse = {subject};
    if (RestProcess <= 0) return;
    // Half of the surplus counts, for whichever subject is chosen: after 130 of 100, the rest of
    // 30 brings 15. Clearing it keeps a second choice from getting it again.
    StandOf(subject).TeachProcess += RestProcess / 2;
    RestProcess = 0;
}

void OlderCourses::GainTeachProcess(int value) {
    if (HasCurrent()) StandOf(CurrentCourse.front()).TeachProcess += value;
}

bool OlderCourses::CheckUpgrade() const {
    return HasCurrent() && StandOf(CurrentCourse.front()).IsFull();
}

void OlderCourses::CourseUpgrade() {
    // Needs a chosen subject, so call it only after CheckUpgrade has said yes.
    CourseStand& stand = StandOf(CurrentCourse.front());
    const Course* stage = StageOf(stand);
    if (stage) DoCourseEffect(*stage);
    // Taken before level and progress change, as both are needed: level 2 with 170 taught leaves
    // 170 - 150 = 20.
    RestProcess = stand.TeachProcess - GetThisCourseProcessLimit(stand.CourseLevel);
    if (stage && OlderLessons::Instance()->GetTheNextLevelCourse(*stage)) {
        ++stand.CourseLevel;
        stand.TeachProcess = 0;
    } else {
        // Reached after the last stage, and also when the table has no row for this one.
        stand.isFinished = true;
    }
    // From here GainTeachProcess does nothing until a subject is chosen.
    CurrentCourse.clear();
}

void OlderCourses::DoCourseEffect(const Course& stage) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(stage.CourseFinishReward);
    // Without exactly two parts, or with a second one that is no number, the reward counts as 0.
    const int value = parts.size() == 2 ? engine::ReadNumber<int>(parts[1]).value_or(0) : 0;
    if (parts[0] == "课堂进度增量") ClassProgressAdd += value;
    if (parts[0] == "知识获取量") 知识Buff += value;
    if (parts[0] == "学生自学能力")
        GiveClass(StudentProperty::Diligent, &StudentInfo::GainStudentSelfStudy, value, 1);
    if (parts[0] == "学习效率")
        GiveClass(StudentProperty::PatiainEfficent, &StudentInfo::GainStudentStudyEffectionStudy, value,
                  0.1f);
}

bool OlderCourses::CheckCourseIsComplete() const {
    return std::ranges::all_of(stands, &CourseStand::isFinished);
}

void OlderCourses::NewGameYearBeggin(const std::string& firstPupil) {
    // Everything not named here falls back to its default, the added rewards and the mornings
    // included; only the surplus passes to the new class. The same first pupil changes nothing.
    if (ClassOf != firstPupil) *this = {.RestProcess = RestProcess, .ClassOf = firstPupil};
}

void OlderCourses::LockSubjects() {
    for (const CourseType subject : {CourseType::数学课, CourseType::英语课})
        StandOf(subject).CourseLevel = 0;
}

void OlderCourses::UnlockSubjects() {
    const std::pair<CourseType, CourseType> openings[] = {{CourseType::语文课, CourseType::数学课},
                                                          {CourseType::数学课, CourseType::英语课}};
    for (const auto& [known, next] : openings) {
        // The knowledge must exceed the limit: 700 keeps the next subject closed. An open one is
        // left alone, so its level isn't set back to 1.
        if (StandOf(next).IsLocked() && StandOf(known).Knowlege > KnowledgeToUnlock)
            StandOf(next).CourseLevel = 1;
    }
}

// Today's children make more of everything after a meal. Those of the older school are taught more instead.
int OlderCourses::知识吃饭Buff() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // The first pupil stands for the whole class.
    if (pupils.empty() || !std::dynamic_pointer_cast<OlderPupil>(pupils.front())) return 0;
    // Rounded, not cut: 0.26 gives 2.6 and so 3.
    return static_cast<int>(std::lround(
        10 * pupils.front()->getBuffEfficent(StudentProperty::BultEfficent, StudentBuffValueType::Add)));
}

int OlderCourses::Get单次知识获取() const {
    return AfterSchool::Instance()->Get单次知识获取();
}

int OlderCourses::Get单次进度获取() const {
    // The buff loses its fraction before it is added: 4 from stages, 2.9 from the buff and the
    // basis of 6 make 12.
    return ClassProgressAdd + static_cast<int>(Player::Instance()->buffValue.教学进度获取) + Basis;
}

bool OlderCourses::IsPossible() const {
    const auto isSubject = [](const CourseStand& stand) {
        return stand.CourseLevel >= 0 && stand.CourseLevel <= Course::HighestLevel && stand.TeachProcess >= 0;
    };
    const std::vector<CourseStand> fresh = OlderCourses{}.stands;
    // Checks that the subjects are the usual three in their usual order, which keeps StandOf from
    // searching in vain. The last test relies on 语文课, 数学课 and 英语课 coming first in CourseType.
    return std::ranges::equal(stands, fresh, {}, &CourseStand::courseType, &CourseStand::courseType) &&
           std::ranges::all_of(stands, isSubject) && CurrentCourse.size() <= 1 &&
           std::ranges::all_of(CurrentCourse,
                               [](CourseType subject) { return subject <= CourseType::英语课; });
}
