/*
 * Keeps what a dealt card is worth while buffs, hands and tools change it. The constructor starts
 * from the card's own numbers and applies its buffs; later changes adjust the running values in
 * place instead of computing them anew. Score and number of settlements are two values of the same
 * kind, each with a base, a multiplier and a final value. Buffs are also written to the underlying
 * card, whereas hand effects are listed here so that they can be taken back.
 */
#include "cards/DealtCard.h"

#include "engine/Bounded.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <utility>

namespace {

// Tools add values that have grown without bounds, and a whole number is added whatever the value is.
void Apply(AttackValueStruct& side, float value, CaculateSymbols symbol) {
    switch (symbol) {
    case CaculateSymbols::MutipleyAddition:
        return side.ChangeBaseValueMutiply(engine::Bounded(value));
    case CaculateSymbols::MutipleyMutiply:
        return side.BaseValueMutiplyMutiply(value);
    case CaculateSymbols::Addition:
        return side.ChangeBaseValue(engine::Bounded(value));
    case CaculateSymbols::Equal:
        // Sets the final value alone, so it no longer equals base times multiplier. Later
        // additions build on it: set to 50 with a multiplier of 1, adding 5 to the base gives 55.
        return side.SetFinalValue(value);
    case CaculateSymbols::FinalMutiply:
        return side.FinalValueMutiply(value);
    }
}

// Whatever multiplies again and again, a score stays a number.
void Change(AttackValueStruct& side, float value, CaculateSymbols symbol) {
    // A float overflows to infinity at about 3.4e38, and subtracting infinities gives no number.
    // Cutting off at 1e30 after each change leaves room for the next one.
    constexpr float limit = 1e30f;
    Apply(side, value, symbol);
    for (float* number : {&side.finalBaseValue, &side.finalBaseValueMutiply, &side.finalValue})
        *number = std::clamp(*number, -limit, limit);
}

} // namespace

AttackValueStruct::AttackValueStruct(int value)
    : baseValue(static_cast<float>(value)), finalBaseValue(baseValue), finalValue(baseValue) {}

void AttackValueStruct::ChangeBaseValue(int value) {
    finalBaseValue += static_cast<float>(value);
    // Keeps the final value equal to base times multiplier without recomputing it. From 10 with
    // multiplier 1, adding 5 to the base gives 15; adding 2 to the multiplier then adds 15 * 2,
    // which makes 45, or 15 * 3.
    finalValue += finalBaseValueMutiply * static_cast<float>(value);
}
void AttackValueStruct::ChangeBaseValueMutiply(int value) {
    finalBaseValueMutiply += static_cast<float>(value);
    finalValue += finalBaseValue * static_cast<float>(value);
}
void AttackValueStruct::BaseValueMutiplyMutiply(float factor) {
    finalBaseValueMutiply *= factor;
    finalValue *= factor;
}
void AttackValueStruct::FinalValueMutiply(float factor) {
    // Scales the base and not the multiplier, so the product still matches the final value.
    finalBaseValue *= factor;
    finalValue *= factor;
}

DealtCard::DealtCard(std::shared_ptr<GameCard> card)
    : Card(std::move(card)), attack(Card->Attack), attackTimes(Card->AttackTimes) {
    for (const auto* buffs : {&Card->cardBuffs, &Card->CommanderBuffs}) {
        for (const auto& buff : *buffs) {
            // This kind takes effect when AddBuff puts it on a dealt card, but not when a card
            // that bears it is dealt.
            if (buff->effectType != CardTypeEffectType::AddAttackAndAttackTimes) Apply(*buff);
        }
    }
}

int DealtCard::Score() const {
    // The base without the multiplier, unlike finalAttack.
    return engine::Bounded(attack.finalBaseValue);
}

bool DealtCard::AddBuff(const CardBuff::Pointer& buff) {
    // Only buffs whose source is Card are refused as duplicates; others may pile up.
    if (buff->source == CardBuffSource::Card && Card->CheckHasBuff(*buff)) {
        UIManager::Instance()->ShowWarning("已经拥有重复的词条！");
        return false;
    }
    Card->AddBuff(buff);
    // The constructor has already run, so the new buff must be counted here as well as stored on
    // the card.
    Apply(*buff);
    return true;
}

void DealtCard::AddEffect(const CardTypeEffect& effect) {
    cardTypeEffects.push_back(effect);
    Apply(effect, 1);
}

void DealtCard::ClearAllEffects() {
    // Adds the same amounts with the sign turned. An effect of 5 and 2 on a base of 10 made 45;
    // taking off 5 * 3 leaves 30, and then 10 * 2 leaves 10.
    for (const CardTypeEffect& effect : cardTypeEffects) Apply(effect, -1);
    cardTypeEffects.clear();
}

bool DealtCard::CheckHasCardTypeEffect(CardType type) const {
    // Found by name, so an effect counts only if its EffectName is the name of the type.
    return std::ranges::find(cardTypeEffects, engine::NameOf(type), &CardTypeEffect::EffectName) !=
           cardTypeEffects.end();
}

void DealtCard::ChangeAttackTempory(float value, CaculateSymbols symbol) {
    Change(attack, value, symbol);
}

void DealtCard::ChangeAttackTimesTempory(float value, CaculateSymbols symbol) {
    // Multiplying the multiplier has no effect on the number of settlements.
    if (symbol != CaculateSymbols::MutipleyMutiply) Change(attackTimes, value, symbol);
}

void DealtCard::ChangeAttackTemporyAndAni(float value, CaculateSymbols symbol, const std::string& title,
                                          bool showTitle) {
    ChangeAttackTempory(value, symbol);
    // Told after the change, so a listener that reads the card sees the new value.
    Changed({CardChange::Side::Score, symbol, value, title, showTitle});
}

void DealtCard::ChangeAttackTimesTemporyAndAni(float value, CaculateSymbols symbol) {
    ChangeAttackTimesTempory(value, symbol);
    Changed({CardChange::Side::Times, symbol, value, {}, true});
}

void DealtCard::AddDisplayCard(std::shared_ptr<GameCard> card) {
    // The card that was on top goes to the end, which keeps the teacher's own at the front for
    // OriginCard.
    covered.push_back(std::exchange(Card, std::move(card)));
}

void DealtCard::AddDisplayCardAndCopyCardBuff(std::shared_ptr<GameCard> card) {
    // Has to come first, because AddDisplayCard replaces Card and the words below would no longer
    // be at hand.
    for (const auto& buff : Card->cardBuffs) card->AddBuff(buff);
    AddDisplayCard(std::move(card));
}

void DealtCard::Apply(const CardTypeEffect& effect, int sign) {
    attack.ChangeBaseValue(sign * effect.damageAddition);
    attack.ChangeBaseValueMutiply(sign * effect.damageMutiply);
    attackTimes.ChangeBaseValue(sign * effect.attackTimeAdd);
}

void DealtCard::Apply(const CardBuff& buff) {
    switch (buff.effectType) {
    case CardTypeEffectType::MutiplyAdd:
        return attack.ChangeBaseValueMutiply(buff.BuffValue);
    case CardTypeEffectType::PointAdd:
        return attack.ChangeBaseValue(buff.BuffValue);
    case CardTypeEffectType::AdditionAttack:
        return attackTimes.ChangeBaseValue(buff.BuffValue);
    case CardTypeEffectType::AttackTimeMutiply:
        return attackTimes.ChangeBaseValueMutiply(buff.BuffValue);
    case CardTypeEffectType::AddAttackAndAttackTimes:
        attack.ChangeBaseValueMutiply(buff.BuffValue);
        return attackTimes.ChangeBaseValueMutiply(buff.BuffValue);
    case CardTypeEffectType::AddAttackAndAttackMutyply:
        attack.ChangeBaseValue(buff.BuffValue);
        return attack.ChangeBaseValueMutiply(buff.BuffValue);
    // These kinds leave the numbers of the dealt card as they are.
    case CardTypeEffectType::GainCoin:
    case CardTypeEffectType::AttackEuqal:
    case CardTypeEffectType::AddAttackForever:
        return;
    }
}
