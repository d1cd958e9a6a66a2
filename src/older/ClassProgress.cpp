/*
 * Works out which stages can be taught from the shared stands, and words what the class still has
 * to reach. ChangeProgress has to run before CouseList, IsUpgrade or the current stages are read,
 * and again after an upgrade.
 */
#include "older/ClassProgress.h"

#include "older/OlderLessons.h"

namespace {

std::string Next(const std::string& kind, int value) {
    return "总" + kind + ">" + std::to_string(value) + "进入下一个阶段。";
}

std::string Unlocks(const std::string& kind) {
    return "总" + kind + ">" + std::to_string(OlderCourses::KnowledgeToUnlock) + "解锁。";
}

} // namespace

void ClassProgress::ChangeProgress() {
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    // Comes first, so that the stages gathered below already count subjects opened today.
    courses.UnlockSubjects();
    // The old list is the one from the previous call, which may have been on the same morning
    // after an upgrade.
    OldCourseList = std::exchange(CouseList, {});
    IsUpgrade = false;
    for (const CourseStand& stand : courses.stands) {
        if (const Course* stage = OlderCourses::StageOf(stand)) CouseList.push_back(*stage);
        IsUpgrade = IsUpgrade || stand.IsFull();
    }
    // The levels are cast straight to the enumerations, so their order must match: in maths and
    // English 0 is locked and 1 the first stage.
    const auto level = [&courses](CourseType subject) { return courses.StandOf(subject).CourseLevel; };
    Current语文课阶段 = static_cast<语文课阶段>(level(CourseType::语文课));
    Current数学课阶段 = static_cast<数学课阶段>(level(CourseType::数学课));
    Current英语课阶段 = static_cast<英语课阶段>(level(CourseType::英语课));
}

void ClassProgress::OldChangeProgress() {
    Current语文课阶段 = 语文课阶段::古诗词;
    Current数学课阶段 = 数学课阶段::数学课未解锁;
    Current英语课阶段 = 英语课阶段::英语课未解锁;
    Current综合课阶段 = 综合课阶段::未解锁;
}

std::string ClassProgress::GetNextStatStr(语文课阶段 stage) {
    return Next("理解", 1500 * static_cast<int>(stage));
}
std::string ClassProgress::GetNextStatStr(数学课阶段 stage) {
    // The locked stage has the value 0 and would ask for more than 0, so it names what unlocks it.
    // 加减法 is 1 and asks for 1500, 四则运算 for 3000.
    return stage == 数学课阶段::数学课未解锁 ? Unlocks("理解") : Next("运算", 1500 * static_cast<int>(stage));
}
std::string ClassProgress::GetNextStatStr(英语课阶段 stage) {
    return stage == 英语课阶段::英语课未解锁 ? Unlocks("运算") : Next("记忆", 1500 * static_cast<int>(stage));
}
std::string ClassProgress::GetNextStatStr(综合课阶段 stage) {
    return stage == 综合课阶段::未解锁 ? Unlocks("记忆") : Next("属性", 4500 * static_cast<int>(stage));
}
