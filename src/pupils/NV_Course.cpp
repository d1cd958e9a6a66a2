/*
 * Turns the text of a course's reward into a sentence for the player and into an effect on the
 * class. The text is split into a key and its values; the key is then looked up in one table for
 * the wording and in another for what happens to each pupil. Keys that concern the match-three
 * board are resolved through FindBoardEffect instead, which has to be set before such a key is
 * asked about. DoEffect relies on HasEffect for its checks, so the two must accept the same
 * rewards.
 */
#include "pupils/NV_Course.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "engine/Record.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <map>
#include <string_view>
#include <vector>

namespace {

// AsWritten copies the text, so the value need not be a number; the forms after it read it as one.
// Growth squares it first.
enum class Form { None, AsWritten, Whole, OneDecimal, Percent, Growth };

// The words before the reward's value, how the value is written, and the words after it.
struct Sentence {
    // The views point at string literals, which live as long as the program. An entry made from
    // text built at run time would dangle.
    std::string_view before;
    Form form = Form::None;
    std::string_view after = "";
};

// A key must match the reward's first field exactly. "同学心态：1" finds "学生心态+" and is written as
// "学生心态+1". Entries with only one text keep Form::None, so a value in the reward is not shown.
const std::map<std::string_view, Sentence> sentences{
    {"3选1教学牌", {"从3张教学牌中挑选1张"}},
    {"5选2教学牌", {"从5张教学牌中挑选2张"}},
    {"3选1升级教学牌", {"从3张你的教学牌中升级1张"}},
    {"2选1升级教学牌", {"从2张你的教学牌中升级1张"}},
    {"3选1强化教学牌", {"从3张强化教学牌中挑选1张"}},
    {"5选2强化教学牌", {"从5张强化教学牌中获取2张"}},
    {"3选2强化教学牌", {"从3张强化教学牌中挑选2张"}},
    {"获得强化教学牌", {"获得", Form::Whole, "张强化教学牌"}},
    {"牌型三选一升级", {"从3个你的牌型中升级1个"}},
    {"牌型5选2升级", {"从5个牌型中选择2个升级"}},
    {"牌型5选3升级", {"从5个牌型中选择3个升级"}},
    {"牌型等级", {"", Form::AsWritten, "牌型等级+1"}},
    {"牌型分数", {"", Form::AsWritten, "牌型分数+"}},
    {"牌型倍数", {"", Form::AsWritten, "牌型倍数+"}},
    {"教学工具2选1", {"从2个随机教学工具中选择1个"}},
    {"教学工具4选2", {"从4个随机教学工具中选择2个"}},
    {"强化教学工具4选1", {"从4个强化教学工具中选择获得1个"}},
    {"教学灵感", {"获得", Form::AsWritten, "点[InspoImg]"}},
    {"教学灵感翻倍", {"你当前的教学灵感翻倍（上限50）"}},
    {"每日教学灵感", {"每日[InspoImg]+", Form::AsWritten}},
    {"灵感水晶", {"获得灵感水晶+", Form::AsWritten}},
    {"出牌次数", {"出牌次数+", Form::Whole}},
    {"弃牌次数", {"弃牌次数+", Form::Whole}},
    {"手牌上限", {"手牌上限+", Form::Whole}},
    {"课程知识提高", {"接下来课程的总知识提高+", Form::Percent}},
    {"可选课程数量", {"选择课程时选项数+", Form::AsWritten}},
    {"同学勤奋", {"所有学生勤奋+", Form::Whole}},
    {"同学心态", {"学生心态+", Form::Whole}},
    {"同学专注", {"所有学生专注+", Form::Whole}},
    {"同学纪律", {"所有学生纪律+", Form::AsWritten}},
    {"所有学生知识", {"所有同学的知识提高", Form::Growth}},
    {"好感度", {"学生好感度+", Form::Whole}},
    {"同学灯泡效率", {"学生[BulbImg]效率+", Form::Percent}},
    {"同学尺子效率", {"学生[RulerImg]效率+", Form::Percent}},
    {"同学字母效率", {"学生[LetterAImg]效率+", Form::Percent}},
    {"所有学习效率", {"学生所有学习效率+", Form::Percent}},
    {"同学所有知识增长", {"学生所有知识增长", Form::Percent}},
    {"灯泡基础", {"[BulbImg]基础奖励+", Form::OneDecimal}},
    {"尺子基础", {"[RulerImg]基础奖励+", Form::OneDecimal}},
    {"字母基础", {"[LetterAImg]基础奖励+", Form::OneDecimal}},
    {"教学进度效率", {"[ClockImg]效率+", Form::Percent}},
    {"课堂步数", {"课堂步数+", Form::Whole}},
    {"初始卡牌", {"初始卡牌+", Form::Whole}},
    {"5消倍率", {"5消倍数+", Form::Percent}},
};

// A value that is no number counts as 0 in the numeric forms. With Growth, 0.4 becomes 0.16 before
// it is written as a percentage, the same sum that GrowthOfKnowledge gives to whoever applies the
// reward.
std::string Written(const std::string& value, Form form) {
    const double number = engine::ReadReal(value).value_or(0);
    switch (form) {
    case Form::AsWritten:
        return value;
    case Form::Whole:
        return engine::FixedText(number, 0);
    case Form::OneDecimal:
        return engine::FixedText(number, 1);
    case Form::Percent:
        return Expand::ToPercentStr(number);
    case Form::Growth:
        return Expand::ToPercentStr(NV_Course::GrowthOfKnowledge(number));
    default:
        return "";
    }
}

// An effect on every pupil of the class.
using OnPupil = void (*)(StudentInfoNew& pupil, double value);

// One plain function for each property: OnPupil is a bare function pointer and could not hold a
// lambda that captures the property.
template<StudentProperty property>
void Raise(StudentInfoNew& pupil, double value) {
    pupil.ChangeProperty(property, value);
}

// The value is added to the efficiency through a buff, not written into the pupil's field
// directly.
void Speed(StudentInfoNew& pupil, StudentProperty property, const std::string& name, double value) {
    // For good: only without any day it would be gone the next morning.
    pupil.AddBuff(NV_StudentBuff::Builder()
                      .QuickCustomBuild(name, property, StudentBuffValueType::Add, value)
                      .SetExitType(ExistType::Infinite, 1)
                      .Build());
}
void SpeedBulb(StudentInfoNew& pupil, double value) {
    Speed(pupil, StudentProperty::BultEfficent, "灯泡效率提高", value);
}
void SpeedRuler(StudentInfoNew& pupil, double value) {
    Speed(pupil, StudentProperty::RulerEfficent, "尺子效率提高", value);
}
void SpeedLetterA(StudentInfoNew& pupil, double value) {
    Speed(pupil, StudentProperty::LetterAEfficent, "字母效率提高", value);
}
void SpeedAll(StudentInfoNew& pupil, double value) {
    SpeedLetterA(pupil, value);
    SpeedBulb(pupil, value);
    SpeedRuler(pupil, value);
}
// Each kind of knowledge grows by a share of itself: with 0.1, a Ruler of 50 gains 5 and one of 0
// gains nothing.
void GrowAll(StudentInfoNew& pupil, double value) {
    pupil.ChangeProperty(StudentProperty::Bulb, value * pupil.GetBulb());
    pupil.ChangeProperty(StudentProperty::Ruler, value * pupil.Ruler);
    pupil.ChangeProperty(StudentProperty::LetterA, value * pupil.LetterA);
}

// An entry here is enough for HasEffect to accept the key. It needs one in the sentences as well,
// or the player reads the bare key.
const std::map<std::string_view, OnPupil> pupilEffects{
    {"同学勤奋", Raise<StudentProperty::Diligent>},
    {"同学心态", Raise<StudentProperty::MoodEfficent>},
    {"同学专注", Raise<StudentProperty::PatiainEfficent>},
    {"同学纪律", Raise<StudentProperty::Discipline>},
    {"好感度", Raise<StudentProperty::Favorite>},
    {"同学灯泡效率", SpeedBulb},
    {"同学尺子效率", SpeedRuler},
    {"同学字母效率", SpeedLetterA},
    {"所有学习效率", SpeedAll},
    {"同学所有知识增长", GrowAll},
};

} // namespace

// For GainCoin the reward's text is shown unchanged. An unknown key is shown alone, without its
// values.
std::string NV_Course::GetEffectStr() const {
    if (rewardType == CourseRewardType::GainCoin) return CourseReward;
    std::vector<std::string> fields = Expand::SplitStrInfo(CourseReward);
    // Pads missing values with empty strings, so that all three fields can be read below. With
    // three fields, "牌型分数", a hand and 10 give the hand's name, "牌型分数+" and then 10.
    fields.resize(3);
    const auto found = sentences.find(fields[0]);
    if (found == sentences.end()) return fields[0];
    const Sentence& sentence = found->second;
    // Only the hands of cards have a second value, and it comes last.
    return std::string(sentence.before) + Written(fields[1], sentence.form) + std::string(sentence.after) +
           fields[2];
}

// Exactly two fields are asked for, which leaves out the rewards for hands of cards with their
// second value. The number is tested for being readable, not for its size, so 0 passes.
bool NV_Course::HasEffect() const {
    const std::vector<std::string> fields = Expand::SplitStrInfo(CourseReward);
    return fields.size() == 2 && engine::ReadReal(fields[1]) &&
           (pupilEffects.contains(fields[0]) || FindBoardEffect(fields[0]));
}

// The check comes first because the lines below read the number and call at() without looking
// again.
void NV_Course::DoEffect() const {
    if (!HasEffect()) return;
    const std::vector<std::string> fields = Expand::SplitStrInfo(CourseReward);
    const double value = *engine::ReadReal(fields[1]);
    // The board goes first: a key known to both would leave the pupils untouched.
    if (const BoardEffect onBoard = FindBoardEffect(fields[0])) return onBoard(value);
    const OnPupil onPupil = pupilEffects.at(fields[0]);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        onPupil(*pupil, value);
}

// A course of level 1 is worth 9 and each further level 3 more, plus the day's addition.
int NV_Course::GetCoin() const {
    return 3 * CourseLevel + 6 + Today::Instance()->gameConst.OriginBeatEnemyCoinGainAddition;
}

// The inner braces fill the AnythingDelegateData base; the rest must follow the order of the
// fields in CourseTemData.
std::string NV_Course::GetCourseTemData() const {
    return engine::WriteJson(engine::ToJson(
        CourseTemData{{AnythingDelegateCatogery::Course}, CourseName, CourseLevel, courseCatogery}));
}
