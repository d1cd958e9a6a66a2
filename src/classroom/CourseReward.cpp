/*
 * Turns the words of a course's reward into something the class receives. The words are first
 * looked up whole among the choices, which are only promised to the card game and handed back to
 * the caller; otherwise they are split into fields, and the first field finds the function that
 * gives the reward at once. Courses of the coin type carry a bare number instead. A course may
 * also have an effect of its own, which is used when its words cannot be read. Whether any of
 * these ways works is checked before anything is given.
 */
#include "classroom/CourseReward.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "pupils/NV_Course.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/ScreenEffects.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <map>

namespace {

// "教学灵感：5" has a value, "牌型等级：同花" a hand of cards, "牌型分数：所有：3" both.
struct Reward {
    double value = 0;
    std::vector<CardType> hands;
    PupilsInClass pupils;

    // Cuts off the fraction, so 2.9 counts as 2. Rewards that may be fractional use value itself.
    int Whole() const { return static_cast<int>(value); }
};

// Tells Read which fields have to follow the name. The hand always comes before the value.
enum class Form { Alone, Value, Hand, HandAndValue };

// A plain function pointer, so whatever a reward needs has to come in through Reward; the lambdas
// in the table cannot capture anything.
struct Kind {
    Form form;
    void (*give)(const Reward& reward);
};

StudentAndCourseSaverData& Class() {
    return StudentAndCourseManager::Instance()->studentAndCourseData;
}
GameConst& Rules() {
    return Today::Instance()->gameConst;
}

void GainInspiration(int amount) {
    CardGameManager::Instance()->coinManager.ChangeMoney(amount);
    ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(amount,
                                                              ScreenEffects::DamageNumberType::GetCoin);
}

void GainCrystals(int amount) {
    CardGameManager::Instance()->coinManager.ChangeCrystal(amount);
    ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(amount,
                                                              ScreenEffects::DamageNumberType::GetCrystal);
}

// The effect is a template argument so that each version fits the one signature that Kind asks
// for.
template<EffectType effect>
void ImproveHands(const Reward& reward) {
    for (const CardType hand : reward.hands) {
        CardGameManager::Instance()->cardTypeBuffs.push_back(
            {.CardBuffName = "111", .cardType = hand, .effectType = effect, .value = reward.Whole()});
    }
}

void LevelUpHands(const Reward& reward) {
    for (const CardType hand : reward.hands) CardGameManager::Instance()->LevelUpCardType(hand, 1);
    // HandsCalled yields either the one hand that was named or all of them, so the count alone
    // decides which name the news shows.
    const std::string which = reward.hands.size() == 1 ? engine::NameOf(reward.hands.front()) : "全部";
    UIManager::Instance()->ShowNews(which + "牌型已升级！");
}

void GrowKnowledge(const Reward& reward) {
    const double growth = NV_Course::GrowthOfKnowledge(reward.value);
    // Each pupil grows in proportion to what they have: with a growth of 0.1, a Bulb of 200 gains
    // 20 and one of 50 gains 5.
    for (const auto& pupil : reward.pupils)
        pupil->GainValue(StudentProperty::Bulb, growth * pupil->thisStudent->GetBulb());
}

// The key is the first field of the words. An entry of the form Alone reads no further field: the
// doubling, for one, adds what the teacher owns but at most 50, so 30 becomes 60 and 80 becomes
// 130.
const std::map<std::string_view, Kind> Kinds{
    {"教学灵感", {Form::Value, [](auto& reward) { GainInspiration(reward.Whole()); }}},
    {"教学灵感翻倍",
     {Form::Alone,
      [](auto&) { GainInspiration(std::min(50, CardGameManager::Instance()->coinManager.money)); }}},
    {"每日教学灵感", {Form::Value, [](auto& reward) { Class().InspoDailyGain += reward.Whole(); }}},
    {"灵感水晶", {Form::Value, [](auto& reward) { GainCrystals(reward.Whole()); }}},
    // Lessons count by the rules, and the class remembers what it has earned.
    {"出牌次数",
     {Form::Value,
      [](auto& reward) {
          // Added to both, because a change to only one would be lacking either in the lessons or
          // in what the class remembers.
          Class().AttackTimeAddition += reward.Whole();
          Rules().AttackTimeAddition += reward.Whole();
      }}},
    {"弃牌次数",
     {Form::Value,
      [](auto& reward) {
          Class().DropCardTimeAddition += reward.Whole();
          Rules().DropCardTimeAddition += reward.Whole();
      }}},
    {"手牌上限", {Form::Value, [](auto& reward) { Rules().CardSlotsAddition += reward.Whole(); }}},
    {"课程知识提高", {Form::Value, [](auto& reward) { Class().CourseKnowlegeImprove += reward.value; }}},
    {"可选课程数量", {Form::Value, [](auto& reward) { Rules().SelectCourseNumAddition += reward.Whole(); }}},
    {"自学能力",
     {Form::Value,
      [](auto& reward) {
          // Uses the value with its fraction, unlike the rewards that count whole things.
          for (const auto& pupil : reward.pupils) pupil->GainValue(StudentProperty::Diligent, reward.value);
      }}},
    {"所有学生知识", {Form::Value, GrowKnowledge}},
    {"牌型等级", {Form::Hand, LevelUpHands}},
    {"牌型倍数", {Form::HandAndValue, ImproveHands<EffectType::Mutiply>}},
    {"牌型分数", {Form::HandAndValue, ImproveHands<EffectType::Add>}},
};

// What the teacher may choose from
const std::map<std::string_view, PromisedReward> Choices{
    {"3选1教学牌", {RewardPanelType::GainOne, 3}},
    {"5选2教学牌", {RewardPanelType::GainTwo, 5}},
    {"2选1升级教学牌", {RewardPanelType::TrainOne, 2}},
    {"3选1升级教学牌", {RewardPanelType::TrainOne, 3}},
    {"5选1升级教学牌", {RewardPanelType::TrainOne, 5}},
    {"3选1强化教学牌", {RewardPanelType::GainTrain3To1, 3}},
    {"5选1强化教学牌", {RewardPanelType::GainTrain3To1, 5}},
    {"3选2强化教学牌", {RewardPanelType::GainTrain5To2, 3}},
    {"5选2强化教学牌", {RewardPanelType::GainTrain5To2, 5}},
    {"牌型三选一升级", {RewardPanelType::UpdateCardType, 3}},
    {"牌型5选1升级", {RewardPanelType::UpdateCardType, 5}},
    {"牌型5选2升级", {RewardPanelType::Update2CardType, 5}},
    {"牌型5选3升级", {RewardPanelType::Update3CardType, 5}},
    {"教学工具2选1", {RewardPanelType::SelectTeachItem2To1, 2}},
    {"教学工具4选1", {RewardPanelType::SelectTeachItem2To1, 4}},
    {"教学工具4选2", {RewardPanelType::SelectTeachItem4To2, 3}},
    {"强化教学工具4选1", {RewardPanelType::SelectGoodTeachItem4To1, 4}},
};

// The words must match entirely, number included. That is why this is asked before they are split
// into fields.
std::optional<PromisedReward> ChoiceOf(const std::string& words) {
    const auto choice = Choices.find(words);
    if (choice != Choices.end()) return choice->second;
    // So many strengthened cards, all of which one may keep
    if (words == "获得强化教学牌：1") return PromisedReward{RewardPanelType::GainTrain3To1, 1};
    if (words == "获得强化教学牌：2") return PromisedReward{RewardPanelType::GainTrain5To2, 2};
    return std::nullopt;
}

// An unknown name gives an empty list, which Read takes as words that make no sense.
std::vector<CardType> HandsCalled(const std::string& name) {
    if (const auto hand = engine::ValueOf<CardType>(name)) return {*hand};
    std::vector<CardType> all;
    if (name == "所有" || name == "全部") {
        for (const auto& hand : EnumerationValues(CardType{})) all.push_back(hand.value);
    }
    return all;
}

// How to give the reward, and what; nothing when the course's words make no sense.
std::optional<std::pair<const Kind*, Reward>> Read(const std::string& words) {
    const std::vector<std::string> fields = Expand::SplitStrInfo(words);
    // The colon and what follows are no part of the key: "教学灵感：5" is looked up as "教学灵感".
    const auto found = Kinds.find(fields.at(0));
    if (found == Kinds.end()) return std::nullopt;
    const Kind& kind = found->second;

    const bool hasHand = kind.form == Form::Hand || kind.form == Form::HandAndValue;
    const bool hasValue = kind.form == Form::Value || kind.form == Form::HandAndValue;
    // The two flags count as 0 or 1. "牌型分数：所有：3" needs 1 + 1 + 1 = 3 fields, "教学灵感：5" needs 2.
    // Further fields are ignored, while too few would make the reads below run past the end.
    if (fields.size() < 1u + hasHand + hasValue) return std::nullopt;
    Reward reward;
    if (hasHand) reward.hands = HandsCalled(fields[1]);
    if (hasHand && reward.hands.empty()) return std::nullopt;
    if (hasValue) {
        // The value sits behind the hand if there is one: field 2 in "牌型分数：所有：3", field 1 in
        // "教学灵感：5".
        const std::optional<double> value = engine::ReadReal(fields[1u + hasHand]);
        if (!value) return std::nullopt;
        reward.value = *value;
    }
    // The pointer stays valid because Kinds is never changed and lasts as long as the program. The
    // pupils are still empty here; Give adds them.
    return std::pair(&kind, std::move(reward));
}

} // namespace

bool CourseReward::CanKeepPromise(const NV_Course& course) {
    switch (course.rewardType) {
    case CourseRewardType::Null:
        return true;
    case CourseRewardType::GainCoin:
        // The whole reward has to be readable as a number, because Give takes the value out
        // without asking again.
        return engine::ReadNumber<int>(course.CourseReward).has_value();
    default:
        // One of the three is enough. Keep this in line with the branches in Give, which rely on
        // it.
        return ChoiceOf(course.CourseReward) || course.HasEffect() || Read(course.CourseReward).has_value();
    }
}

std::optional<PromisedReward> CourseReward::Give(const NV_Course& course, const PupilsInClass& pupils) {
    // Checked before anything else, so a reward that makes no sense changes nothing and only
    // leaves a warning.
    if (!CanKeepPromise(course)) {
        engine::log::Warning("NoEffect:" + Expand::SplitStrInfo(course.CourseReward).front());
        return std::nullopt;
    }
    if (course.rewardType == CourseRewardType::Null) return std::nullopt;
    if (const auto choice = ChoiceOf(course.CourseReward)) {
        // The promise is made before the choice is returned, so the game already knows of it when
        // the caller offers it.
        CardGameManager::Instance()->Promise(*choice);
        return choice;
    }
    if (course.rewardType == CourseRewardType::GainCoin) {
        GainInspiration(*engine::ReadNumber<int>(course.CourseReward));
    } else if (auto reward = Read(course.CourseReward)) {
        // Must come before give, since the rewards for pupils go through this list and would
        // otherwise reach nobody.
        reward->second.pupils = pupils;
        reward->first->give(reward->second);
    } else {
        // Only a course with an effect gets here, as the check above has ruled out the rest. If
        // its words can be read as well, they win and the effect is not used.
        course.DoEffect();
    }
    // Everything on this way has been given already, so nothing is left to choose.
    return std::nullopt;
}
