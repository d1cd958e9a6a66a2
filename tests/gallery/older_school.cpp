/*
 * Registers demonstrations of the older school: its pupils and their types, its courses, the steps
 * of a lesson, and the texts and figures worked out from them. The entries draw on the
 * OlderLessons singleton, on static functions or on a fresh local value. Only the last one puts an
 * object on the stage. Those about a single pupil ask a copy that SomeChild hands them.
 */
#include "gallery/Room.h"
#include "older/ClassArrangment.h"
#include "older/CourseActionConsumText.h"
#include "older/lessons/ClassProcess.h"
#include "older/OlderLessons.h"

namespace {

// Loads the pupils again on every call and returns the first by value, so the list must not be
// empty.
StudentInfo SomeChild() {
    return *OlderLessons::Instance()->studentGenerator.LoadStudentInfo().front();
}

const gallery::Room older(
    "老学校",
    {
        {"OlderStudentGenerator::LoadStudentInfo",
         [](gallery::Stage&) {
             std::string names;
             for (const auto& pupil : OlderLessons::Instance()->studentGenerator.LoadStudentInfo())
                 names += pupil->StudentName + " ";
             return names;
         }},
        {"OlderStudentGenerator::OldDeterminStudentRank",
         [](gallery::Stage&) {
             // Called on the class without a generator, so the rank cannot depend on the
             // studentTypeList of one.
             return std::string(engine::NameOf(OlderStudentGenerator::OldDeterminStudentRank()));
         }},
        {"OlderStudentGenerator::studentTypeList",
         [](gallery::Stage&) {
             std::string words;
             for (const StudentType& type : OlderLessons::Instance()->studentGenerator.studentTypeList)
                 words += type.studentTypeName + "：" + type.EffectText + "；";
             return words;
         }},
        {"OlderLessons::GetCourse",
         [](gallery::Stage&) {
             const OlderLessons& lessons = *OlderLessons::Instance();
             // The two forms look a course up by a number and by its name with its type. Both
             // results are followed without a check, so both courses must exist.
             return lessons.GetCourse(1)->CourseName + " " +
                    lessons.GetCourse("方程式", CourseType::数学课)->GetCourseRewardSTR();
         }},
        {"ClassProcess::ArrangeFirstDayClass",
         [](gallery::Stage&) {
             return ClassProcess::ArrangeFirstDayClass(ClassCatogery::古诗词)
                 ->AllProcess.front()
                 .Event.ClassDescript;
         }},
        {"ClassProcess::GetStudentRandomEvent",
         [](gallery::Stage&) {
             const auto event = ClassProcess::GetStudentRandomEvent(0);
             // Having no event is an ordinary outcome here, so the result is tested and 没有,
             // meaning none, takes the place of a name.
             return event ? event->EventName : "没有";
         }},
        {"ClassProcess::GetClassEvent",
         [](gallery::Stage&) {
             // Searched by name in the list that is handed over. The result is followed at once,
             // so 做题中 has to be among the entries of 开始之前List.
             return ClassProcess::GetClassEvent("做题中", OlderLessons::Instance()->开始之前List)
                 ->ClassDescript;
         }},
        {"ClassProcess::GetOptionEffectStr",
         [](gallery::Stage&) {
             // Only the effect is filled in, with a gain and a loss in one text, parted by a
             // full-width comma.
             return ClassProcess::GetOptionEffectStr({.OptionEffect = "知识：10，心情：-2"});
         }},
        {"ClassProgress::OldChangeProgress",
         [](gallery::Stage&) {
             ClassProgress progress;
             progress.OldChangeProgress();
             // Only the maths stage is read, so a change of the other courses would not show here.
             return std::string(engine::NameOf(progress.Current数学课阶段));
         }},
        {"ClassProgress::GetNextStatStr",
         [](gallery::Stage&) {
             // Asks about stages of two different courses, one within its lessons and one not
             // unlocked yet. The texts are joined without anything between them.
             return ClassProgress::GetNextStatStr(语文课阶段::古诗词) +
                    ClassProgress::GetNextStatStr(综合课阶段::未解锁);
         }},
        {"StudentInfoBorad::CaculateVariance",
         [](gallery::Stage&) { return std::to_string(StudentInfoBorad::CaculateVariance({10, 10, 16})); }},
        {"Course::GetCourseRewardSTR",
         [](gallery::Stage&) { return OlderLessons::Instance()->CourseList.front().GetCourseRewardSTR(); }},
        {"StudentMorningEventAndStudent::GetHomwWorkEffectStr",
         [](gallery::Stage&) {
             // The sign and the word for knowledge are written here, so the call only has to
             // supply the amount. Today must hold at least one entry.
             return "知识+" + OlderLessons::Instance()->Mornings.Today().front().GetHomwWorkEffectStr();
         }},
        {"StudentInfo::GetStudentFavoriteSelfStudyStr",
         [](gallery::Stage&) {
             // Kept in a local, so that both parts speak of one pupil and the list is loaded once.
             const StudentInfo child = SomeChild();
             return child.GetStudentFavoriteSelfStudyStr() + "，" +
                    std::to_string(child.GetStudentFavoriteSelfStudyBuff());
         }},
        {"StudentInfo::GetStudentHappinessStatEffectStr",
         [](gallery::Stage&) { return SomeChild().GetStudentHappinessStatEffectStr(); }},
        {"StudentInfo::Get坦诚概率",
         [](gallery::Stage&) { return std::to_string(SomeChild().Get坦诚概率()); }},
        {"StudentInfo::Get好事件或者坏事件",
         [](gallery::Stage&) { return std::to_string(SomeChild().Get好事件或者坏事件()); }},
        {"StudentInfo::Get初始纪律",
         [](gallery::Stage&) {
             const StudentInfo child = SomeChild();
             // The figures follow in this order: starting discipline, total change of discipline,
             // decay of the atmosphere, decay of eagerness, and change of knowledge for memory.
             return std::to_string(child.Get初始纪律()) + "，" + std::to_string(child.Get总纪律改变量()) +
                    "，" + std::to_string(child.Get氛围衰减()) + "，" + std::to_string(child.Get积极衰减()) +
                    "，" + std::to_string(child.Get知识改变量(KnowlegeType::记忆力));
         }},
        {"CourseActionConsumText::courseNum",
         [](gallery::Stage& stage) {
             // 六节课 is given to the pill as text and to CostOf below as an enum value. The returned
             // figure does not come from the pill, so change both together.
             stage.Read(
                 "<object style=\"pill\" size=\"140 56\"><CourseActionConsumText courseNum=\"六节课\"/>"
                 "<object style=\"caption\" anchor=\"fill\"/></object>");
             return std::to_string(CourseActionConsumText::CostOf(CourseNum::六节课));
         }},
    });

} // namespace
