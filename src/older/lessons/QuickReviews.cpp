// What an hour of revision brings each child when nobody watches it.

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "older/lessons/NewSelectCoursePanel.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <cmath>

namespace {

using Words = std::vector<std::string>;

// How well the hour went for a child: badly, as always, or very well
struct HowItWent {
    // Added to the base skill of the hour: with a base of 4, the three ways ask for 3, 4 or 5.
    int worth;
    Words words;
};

// Draw picks by position, so the order must stay bad, usual, very good. Review puts the child's
// name before the sentence and the right pronoun in place of "他".
const HowItWent Explained[] = {
    {-1, {"同学听了你的讲解，觉得似懂非懂，", "同学觉得你讲得并没有啥道理，可能是他没理解透，"}},
    {0, {"同学听懂了你的讲解，收获了不少知识，", "同学觉得你讲解得挺有道理，"}},
    {1, {"同学听了你的讲解，如同醍醐灌顶，", "同学听了你的讲解，似乎被打通了任督二脉，"}}};
const HowItWent Tested[] = {
    {-1, {"同学今天状态不佳，做题做得有点犯困，", "同学可能今天状态不好，没有太多收获，"}},
    {0, {"同学测验成绩不错，收获了不少知识，", "同学感觉从试题中获得了不少考试技巧，"}},
    {1, {"同学觉得今天的题目很棒，完全填补了他的知识空缺，", "同学通过这次测试锻炼了考试心态，"}}};

// A roll below 20 gives the first way and one above 80 the last; 20 and 80 themselves still give
// the middle one.
const HowItWent& Draw(const HowItWent (&ways)[3]) {
    const int roll = engine::World::Current().Get<engine::Random>().Range(0, 100);
    return ways[roll < 20 ? 0 : roll > 80 ? 2 : 1];
}

// What is understood today is still known at the exam: a point of it is worth a hundredth there.
void Remember(StudentInfoNew& pupil, float skill) {
    const TimeSystem& calendar = Today::Instance()->Timer;
    // Today counts too: on day 38 of 40 this gives 3. Past the last day it stays at 1.
    const int days = std::max(1, calendar.GetASemesterDay() - calendar.Day + 1);
    // Rounded to two decimals: a skill of 3.27 becomes 33 / 100 = 0.33.
    pupil.AddBuff(NV_StudentBuff::Builder().QuickBuild(StudentProperty::Wisdon, StudentBuffValueType::Add,
                                                       std::round(10.0 * skill) / 100, days));
}

// Returns what all children together have learnt.
float Review(std::vector<ClassOverInfo>& results, const HowItWent (&ways)[3], int base, int knowledge) {
    float learnt = 0;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        // A child that already has an entry keeps it, so several hours add up in one list;
        // otherwise a new entry is made.
        auto result = std::ranges::find(results, pupil, &ClassOverInfo::studentInfo);
        if (result == results.end()) result = results.insert(result, {.studentInfo = pupil});
        const HowItWent& way = Draw(ways);
        const float skill = pupil->GainExamSkill(static_cast<float>(base + way.worth));
        Remember(*pupil, skill);
        result->ExamSkillGain += skill;
        const float gain = knowledge > 0 ? pupil->GainKownlege(static_cast<float>(knowledge)) : 0;
        // The entry loses the fraction of each gain, the returned sum keeps it: 6.7 counts as 6
        // here and as 6.7 in `learnt`.
        result->KnowlegeGain += static_cast<int>(gain);
        learnt += gain;
        // Replaces the sentence of an earlier hour, while the gains above are added.
        result->Words = pupil->StudentName +
                        Expand::Replace(RandomTool::RandomOneFromList(way.words), "他", pupil->Pronoun());
    }
    return learnt;
}

} // namespace

void NewSelectCoursePanel::DoStudent讲解(std::vector<ClassOverInfo>& results) {
    constexpr int Skill = 4, Knowledge = 6;
    Review(results, Explained, Skill, Knowledge);
}

void NewSelectCoursePanel::DoStudentSubject(std::vector<ClassOverInfo>& results, CourseType subject) {
    constexpr int Skill = 2, Knowledge = 10;
    // Only here does the sum of the children's gains also count for the subject itself.
    OlderLessons::Instance()->Courses.StandOf(subject).Knowlege +=
        Review(results, Explained, Skill, Knowledge);
}

void NewSelectCoursePanel::DoStudentSmallExam(std::vector<ClassOverInfo>& results,
                                              const std::string& PaperName) {
    const auto paper = InventoryManager::Instance()->GetGood<Consumable>(PaperName);
    // Leaves before any child has gained something. With a paper, its effect is the base skill,
    // and knowledge 0 makes Review skip that gain.
    if (!paper) return engine::log::Error("no such paper: " + PaperName);
    Review(results, Tested, paper->EffectValue, 0);
}
