/*
 * Makes the buffs that better a card and answers what a card counts as: its number, its colours
 * and how often it settles. Words on the card and gifts from tools lie in two lists, and the end
 * of a lesson clears both of what was given for one battle. Some words work through their effect
 * type and value, others only through their name, which the play looks up when the card settles. A
 * name changed here must therefore change there, too.
 */
#include "cards/GameCard.h"

#include "base/Expand.h"

#include <algorithm>

namespace {

// Source Card makes the buff count in HasNormalBuffNum, and AllTime lets it outlast
// ClearOneBattleBuff.
CardBuff::Pointer Word(const char* name, int value, CardTypeEffectType effect, const char* description) {
    return std::make_shared<CardBuff>(
        CardBuff{name, value, description, effect, CardBuffExistType::AllTime, CardBuffSource::Card});
}

} // namespace

CardBuff::Pointer CardBuff::Stengthen() {
    return Word("强化", 16, CardTypeEffectType::PointAdd, "分数<color=red>+16</color>");
}
CardBuff::Pointer CardBuff::Angry() {
    return Word("重点", 8, CardTypeEffectType::MutiplyAdd, "倍数<color=red>+8</color>");
}
CardBuff::Pointer CardBuff::Illusion() {
    return Word("复读", 1, CardTypeEffectType::AdditionAttack, "结算次数<color=red>+1</color>");
}
// The value 0 adds nothing to the card itself. DoCardBuffAction finds the word by name and gives
// the 10 points written there, so that number and this text must agree.
CardBuff::Pointer CardBuff::leadship() {
    return Word("伏笔", 0, CardTypeEffectType::PointAdd,
                "结算后，使其他未结算卡牌<color=red>分数+10</color>");
}
CardBuff::Pointer CardBuff::colorful() {
    return Word("变换", 0, CardTypeEffectType::PointAdd, "可以视为任何颜色。");
}
CardBuff::Pointer CardBuff::Thirsty() {
    return Word("灵感", 2, CardTypeEffectType::GainCoin, "结算后，获得<color=red>2[InspoImg]</color>。");
}
CardBuff::Pointer CardBuff::learn() {
    return Word("温故知新", 6, CardTypeEffectType::AddAttackForever,
                "结算后，分数<color=red>永久+6</color>。");
}
CardBuff::Pointer CardBuff::death() {
    return Word("通透", 8, CardTypeEffectType::AddAttackAndAttackMutyply,
                "分数<color=red>+8</color>，倍数<color=red>+8</color>，但是结算后销毁此卡。");
}

CardBuff::Pointer CardBuff::RandomOne() {
    return Expand::GetRandomOne(
        std::vector{Stengthen(), Angry(), Illusion(), leadship(), colorful(), Thirsty(), learn(), death()});
}

CardBuff::Pointer CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType effectType, int value) {
    return std::make_shared<CardBuff>(
        CardBuff{"无名", value, "", effectType, CardBuffExistType::AllTime, CardBuffSource::Commander});
}
CardBuff::Pointer CardBuff::QuickGeneratorTemBuff(CardTypeEffectType effectType, int value) {
    return std::make_shared<CardBuff>(
        CardBuff{"无名", value, "", effectType, CardBuffExistType::CurrentBattle, CardBuffSource::Item});
}

GameCard::GameCard(int cardNo, std::string cardName, int attack, ::CardColor cardColor,
                   CardFourColor cardFourColor, CardExitType exitType)
    : CardNo(cardNo), CardName(std::move(cardName)), Attack(attack), CardColor{cardColor},
      cardFourColor(cardFourColor), exitType(exitType) {}

// With sixIsNine a 9 answers to 6 and a 6 to 9; a 5 still answers only to 5.
bool GameCard::CheckCardNo(int cardNo, const HandRules& rules) const {
    const auto isSixOrNine = [](int number) { return number == 6 || number == 9; };
    return cardNo == CardNo || (rules.sixIsNine && isSixOrNine(cardNo) && isSixOrNine(CardNo));
}

bool GameCard::CheckCardColor(::CardColor color) const {
    return std::ranges::find(CardColor, color) != CardColor.end() || CheckHasBuff("变换");
}

bool GameCard::CheckHasBuff(const std::string& buffName) const {
    return std::ranges::any_of(cardBuffs, [&](const auto& buff) { return buff->BuffName == buffName; });
}

void GameCard::ClearOneBattleBuff() {
    // Goes through pointers, so that the card's own lists shrink and not copies of them. Buffs
    // shared with a copied card stay on that copy.
    for (auto* buffs : {&cardBuffs, &CommanderBuffs}) {
        std::erase_if(*buffs,
                      [](const auto& buff) { return buff->existType == CardBuffExistType::CurrentBattle; });
    }
}

int GameCard::HasNormalBuffNum() const {
    return static_cast<int>(std::ranges::count_if(
        cardBuffs, [](const auto& buff) { return buff->source == CardBuffSource::Card; }));
}

int GameCard::GetAttackTimes() const {
    // A card with AttackTimes 1 and one "复读" comes to 1 + 1 = 2.
    int times = AttackTimes;
    for (const auto* buffs : {&cardBuffs, &CommanderBuffs}) {
        for (const auto& buff : *buffs) {
            if (buff->effectType == CardTypeEffectType::AdditionAttack) times += buff->BuffValue;
        }
    }
    return times;
}
