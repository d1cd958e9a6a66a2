#include "gallery/Room.h"
#include "older/ClassArrangment.h"
#include "older/lessons/ClassProcess.h"
#include "older/OlderLessons.h"
#include "older/world/OlderSchool.h"

namespace {

std::string YesOrNo(bool answer) {
    return answer ? "是" : "否";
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
             return std::string(engine::NameOf(OlderStudentGenerator::OldDeterminStudentRank()));
         }},
        {"OlderStudentGenerator::studentTypeList",
         [](gallery::Stage&) {
             std::string words;
             for (const StudentType& type : OlderLessons::Instance()->studentGenerator.studentTypeList)
                 words += type.studentTypeName + "：" + type.EffectText + "；";
             return words;
         }},
        {"ClassProcess::GetStudentRandomEvent",
         [](gallery::Stage&) {
             const auto event = ClassProcess::GetStudentRandomEvent(0);
             return event ? event->EventName : "没有";
         }},
        {"ClassProcess::GetOptionEffectStr",
         [](gallery::Stage&) {
             return ClassProcess::GetOptionEffectStr({.OptionEffect = "知识：10，心情：-2"});
         }},
        {"ClassProgress::OldChangeProgress",
         [](gallery::Stage&) {
             ClassProgress progress;
             progress.OldChangeProgress();
             return std::string(engine::NameOf(progress.Current数学课阶段));
         }},
        {"ClassProgress::GetNextStatStr",
         [](gallery::Stage&) {
             return ClassProgress::GetNextStatStr(语文课阶段::古诗词) +
                    ClassProgress::GetNextStatStr(综合课阶段::未解锁);
         }},
        {"StudentInfoBorad::CaculateVariance",
         [](gallery::Stage&) { return std::to_string(StudentInfoBorad::CaculateVariance({10, 10, 16})); }},
        {"OlderSchool::SetShortGame有存档",
         [](gallery::Stage&) {
             OlderSchool::SetShortGame有存档();
             return YesOrNo(OlderSchool::CheckShortGame有存档());
         }},
        {"OlderSchool::CancelShortGame有存档",
         [](gallery::Stage&) {
             OlderSchool::CancelShortGame有存档();
             return YesOrNo(OlderSchool::CheckShortGame有存档());
         }},
        {"OlderSchool::Cancel有存档",
         [](gallery::Stage&) {
             OlderSchool::Cancel有存档();
             return YesOrNo(OlderSchool::Check有存档());
         }},
    });

} // namespace
