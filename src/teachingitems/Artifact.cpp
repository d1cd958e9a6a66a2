/*
 * Builds the table of teaching policies, each with its text, its days and a pair of actions, one
 * to put the effect in force and one to take it back. RaiseRule changes a number in the game's
 * rules, while EachLesson hooks an action to the start of lessons. The two actions of a pair must
 * cancel out, as nothing else here undoes them.
 */
#include "teachingitems/Artifact.h"

#include "cardgame/CardGameManager.h"
#include "gameflow/GameManager.h"

namespace {

// Raises a rule for as long as the policy lasts. The rules are saved with the game.
template<class Number>
std::shared_ptr<Artifact> RaiseRule(const char* name, const char* description, int days,
                                    Number GameConst::* rule, Number amount) {
    // Makes the action for either sign: an amount of 2 gives +2 and -2. The manager is looked up
    // when the action runs, not when the table is built.
    const auto change = [rule](Number by) {
        return [rule, by] { GameManager::Instance()->gameConst.*rule += by; };
    };
    // A saved game already holds the changed number, so loading must not add it again.
    return std::make_shared<Artifact>(Artifact{
        name, description, days, CommanderEffectSaverType::DontNeedLoad, change(amount), change(-amount)});
}

// Does something at the beginning of each lesson.
std::shared_ptr<Artifact> EachLesson(const char* name, const char* description, int days, Action action) {
    // The name is also the key for removal, so two such policies must not share one.
    return std::make_shared<Artifact>(
        Artifact{name, description, days, CommanderEffectSaverType::NeedLoad,
                 [=] { CardGameManager::Instance()->BattleBegginEvents.AddSingleGameEvent(name, 1, action); },
                 [=] { CardGameManager::Instance()->BattleBegginEvents.RemoveSingleGameEvent(name); }});
}

void ImproveEveryCard() {
    for (const auto& card : CardGameManager::Instance()->MyCards)
        card->AddBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::PointAdd, 1));
}

} // namespace

ArtifactGenerator::ArtifactGenerator()
    : Artifacts{
          EachLesson("因材施教", "每天上课前，你的所有教学卡牌(分数+1)", 3, ImproveEveryCard),
          RaiseRule("追赶进度", "你的课程(出牌次数+1)", 4, &GameConst::AttackTimeAddition, 1),
          RaiseRule("多喝热水", "你的(弃牌次数+2)", 4, &GameConst::DropCardTimeAddition, 2),
          RaiseRule("搜肠刮肚", "你的[手牌上限+1]", 4, &GameConst::CardSlotsAddition, 1),
          RaiseRule("一日三省", "每10点[InspoImg]额外提供2点[InspoImg]", 4, &GameConst::lixiAddition, 2),
          RaiseRule("翻箱倒柜", "教学方针生效期间，你获得强化教学工具的概率翻倍。", 3,
                    &GameConst::BaseGenerateSpecialCommanderRateAddition, 0.07f),
      } {}
