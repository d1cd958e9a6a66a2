/*
 * Works out how a pupil with the qualities of the old boards starts out, learns and changes in
 * mood and favour. The traits are sums over oldstudentQualitise, so that list has to be filled
 * before the constructor body reads it. Mood, favour and health then feed Get学习能力, which decides
 * how much GainKownlege adds. StudentDayPass runs the night in a fixed order, and two day counters
 * tilt Get单独事件 towards good or bad.
 */
#include "pupils/StudentInfo.h"

#include "base/expand/Numbers.h"
#include "base/RandomTool.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <cmath>

StudentInfo::StudentInfo(std::string StudentName, Sex sex, std::vector<StudentQuality> oldstudentQualitise)
    : StudentInfo(StudentRank::C, 0, std::move(StudentName), sex, std::move(oldstudentQualitise)) {
    // The constructor called above has just set this from the qualities; a child made this way
    // starts with 5 whatever they add up to.
    studentValue.自学能力 = 5;
}

StudentInfo::StudentInfo(StudentRank studentRank, int PortraitNo, std::string StudentName, Sex sex,
                         std::vector<StudentQuality> oldstudentQualitise)
    : StudentName(std::move(StudentName)), sex(sex), PortraitNo(PortraitNo), studentRank(studentRank),
      oldstudentQualitise(std::move(oldstudentQualitise)) {
    GenerateStudentChattingTopic();
    visitSetting.homeDistance = static_cast<HomeDistance>(Expand::Chance().Range(1, 4));
    // The parameter oldstudentQualitise has been moved from by now, so the sums are read through
    // member functions. A sum of 3 gives 11.
    studentValue.自学能力 = 2 * Get自学能力() + 5;
    studentValue.心态 = Get心态();
    Update知识改变量();
    InitStudent();
}

void StudentInfo::InitStudent() {
    int anchors = 0;
    float anchor = 0;
    for (const StudentQuality& quality : oldstudentQualitise) {
        // Qualities without a positive anchor stay out of the mean: 60, 0 and 80 give 70, not 46.
        if (quality.心情锚值 <= 0) continue;
        anchor += quality.心情锚值;
        ++anchors;
    }
    const int mood = anchors > 0 ? static_cast<int>(anchor / static_cast<float>(anchors)) : 75;
    studentValue.心情 = static_cast<float>(Expand::Chance().Range(mood - 5, mood + 5));
    studentValue.DetermineHappinessStat();
    const int favour = GetOriginFavorite();
    // Above 5 the lower end of the draw stays positive, 6 giving a range from 1; from 5 down the
    // child starts at 0.
    studentValue.好感度 = favour > 5 ? Expand::Chance().Range(favour - 5, favour + 5) : 0;
    medicalRecord = {};
    medicalRecord.illRate = 0.06f - GetTizhiInfluence();
}

void StudentInfo::Set批评影响日期剩余(int days) {
    // Each setter clears the other counter, even when days is 0, and that is what keeps them from
    // running together.
    批评影响日期剩余Prite = days;
    侥幸心理日期剩余Prite = 0;
}
void StudentInfo::Set侥幸心理日期剩余(int days) {
    侥幸心理日期剩余Prite = days;
    批评影响日期剩余Prite = 0;
}

void StudentInfo::GenerateStudentChattingTopic() {
    EffectiveChattingTopicTypeList.clear();
    ChattingTopicCount.clear();
    std::vector<ChattingEventType> topics;
    for (const auto& topic : EnumerationValues(ChattingEventType{})) {
        topics.push_back(topic.value);
        ChattingTopicCount[topic.value] = 0;
    }
    const int count = Expand::Chance().Range(1, 3);
    for (const ChattingEventType topic : RandomTool::RandomOutFromList(topics, count))
        EffectiveChattingTopicTypeList[topic] = 0;
}

bool StudentInfo::FindEffectiveChattingTopic(ChattingEventType kind) {
    const auto found = EffectiveChattingTopicTypeList.find(kind);
    // A failed roll leaves the 0 in place, so a later talk can still find the topic; once it is 1
    // the answer stays false.
    if (found == EffectiveChattingTopicTypeList.end() || found->second == 1 || !RandomTool::CheckRandom(0.5f))
        return false;
    found->second = 1;
    return true;
}

EventType StudentInfo::Get交谈事件好坏(ChattingEventType kind) const {
    const bool always = EffectiveChattingTopicTypeList.contains(kind);
    return always || RandomTool::CheckRandom(0.4f) ? EventType::好 : EventType::一般;
}

void StudentInfo::CheckEverybodysFavorite() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    const auto isFull = [](const auto& pupil) { return pupil->GetCurrentFavorite() == 100; };
    // all_of is true for an empty class, hence the first test.
    if (!pupils.empty() && std::ranges::all_of(pupils, isFull))
        AchivementManager::Instance()->DoAchivement("良师益友");
}

float StudentInfo::Sum(float StudentQuality::* column) const {
    float sum = 0;
    for (const StudentQuality& quality : oldstudentQualitise) sum += quality.*column;
    return sum;
}

int StudentInfo::FavoriteBonus() const {
    // Whole steps of 20 count: favour 59 makes 2 steps, so 8, or 12 with the unlock.
    return studentValue.好感度 / 20 * (Player::Instance()->HasUnlocked("好感度加强") ? 6 : 4);
}

int StudentInfo::ChangeStudentFavorite(int Value) {
    // Losses go in unscaled. What is returned is the scaled value, not the room there was: at 98,
    // a gain of 4 returns 4 while the favour rises by 2.
    if (Value > 0) Value = static_cast<int>((GetFAvoriteInfluce() + 1) * static_cast<float>(Value));
    studentValue.好感度 = std::clamp(studentValue.好感度 + Value, 0, 100);
    CheckEverybodysFavorite();
    return Value;
}

std::string StudentInfo::GetStudentFavoriteKnowlegeBuffStr() const {
    return "学习能力+" + std::to_string(FavoriteBonus()) + "%";
}
std::string StudentInfo::GetStudentFavoriteSelfStudyStr() const {
    return "自学能力+" + std::to_string(FavoriteBonus());
}

int StudentInfo::GainHappinessAndNoDisplay(int Value) {
    // Zero counts as a gain here and can become 1.
    const bool isLoss = Value < 0;
    if (RandomTool::CheckRandom(Sum(isLoss ? &StudentQuality::心情降幅 : &StudentQuality::心情增幅)))
        Value += isLoss ? -1 : 1;
    studentValue.心情 += static_cast<float>(Value);
    studentValue.DetermineHappinessStat();
    return Value;
}

float StudentInfo::GainKownlege(float value) {
    const float gain = Expand::WithOneDecimal(Get学习能力() * value);
    studentValue.知识增加(gain);
    return gain;
}

void StudentInfo::StudentDayPass() {
    批评影响日期剩余Prite = std::max(0, 批评影响日期剩余Prite - 1);
    侥幸心理日期剩余Prite = std::max(0, 侥幸心理日期剩余Prite - 1);
    // Mood comes before study because Get学习能力 reads it, so tonight's change already counts.
    // DayGone comes last, so the study still goes by the health of the day that ends.
    GainHappinessAndNoDisplay(Get每日心情提高());
    GainKownlege(studentValue.自学能力);
    medicalRecord.DayGone();
}

int StudentInfo::Get每日心情提高() const {
    return Get心态() + Player::Instance()->buffValue.同学每日心情增加;
}

int StudentInfo::GetOriginFavorite() const {
    if (oldstudentQualitise.empty()) return 0;
    int sum = 0;
    for (const StudentQuality& quality : oldstudentQualitise) sum += static_cast<int>(quality.坦诚概率);
    return sum / static_cast<int>(oldstudentQualitise.size());
}

void StudentInfo::GetSelfStudy(int& SelfStudyKnowlege, int& Happiness) const {
    // This is the amount before Get学习能力 multiplies it in StudentDayPass.
    SelfStudyKnowlege = GetSelfStudy();
    Happiness = Get每日心情提高();
}

float StudentInfo::Get学习能力() const {
    return studentValue.学习能力 + GetStudentHappinessStatEffect() + GetStudentFavoriteKnowlegeBuff() +
           GetStudentHealthStatKnowlegeBuff();
}

float StudentInfo::GetStudentHappinessStatEffect() const {
    // Neutral at stage number 7; stage number 5 takes 0.2 off the learning ability.
    return 0.1f * static_cast<float>(GetCurrentHappinessStat()) + 0.3f - 1;
}

std::string StudentInfo::GetStudentHappinessStatEffectStr() const {
    // Rounded before the comparison, since a float sum may miss 0 by a hair and would then not
    // read as no influence.
    const long percent = std::lround(GetStudentHappinessStatEffect() * 100);
    if (percent == 0) return "无影响";
    return (percent > 0 ? "学习能力+" : "学习能力-") + std::to_string(std::abs(percent)) + "%";
}

float StudentInfo::GainExamSkill(float value) const {
    return Expand::WithOneDecimal((GetStudentHappinessStatEffect() + 1) * value);
}

float StudentInfo::GetStudentHealthStatKnowlegeBuff() const {
    return medicalRecord.healthStat == StudentHealthStat::健康 ? 0.05f : 0;
}

EventType StudentInfo::Get单独事件() const {
    int influence = Get事件影响率();
    if (批评影响日期剩余() >= 1) {
        influence += 40;
    } else if (侥幸心理日期剩余() >= 1) {
        influence -= 40;
    }
    const int more = std::abs(influence);
    // The likely side has the rolls below more + 15, and the middle runs on to more + 85. With an
    // influence of 60, 0 to 74 is 好, 75 to 145 is 一般 and the rest is 坏. With 0 both ends are about
    // equally wide.
    const int roll = Expand::Chance().Range(0, 100 + more);
    const EventType likely = influence > 0 ? EventType::好 : EventType::坏;
    const EventType unlikely = influence > 0 ? EventType::坏 : EventType::好;
    return roll < more + 15 ? likely : roll <= more + 85 ? EventType::一般 : unlikely;
}

int StudentInfo::Get好事件或者坏事件() const {
    const int influence = Get事件影响率();
    if (influence == 0 || !RandomTool::CheckRandom(static_cast<float>(std::abs(influence)))) return 0;
    return influence > 0 ? 1 : -1;
}
