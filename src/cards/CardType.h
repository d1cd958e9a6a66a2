#pragma once

#include "cards/GameCard.h"

#include <optional>

// The hands that cards can form, the best first.
ENUMERATION(CardType, 同花顺 = 0, 四条 = 1, 葫芦 = 2, 同花 = 3, 顺子 = 4, 三条 = 5, 两对 = 6, 一对 = 7)
ENUMERATION(EffectType, Mutiply = 0, Add = 1)

// What a hand is worth, and how much more with each level.
struct CardTypeValue {
    CardType cardType = CardType::同花顺;
    int damageAddition = 0;
    int damageMutiply = 0;
    int attackTimeAdd = 0;
    int damageAdditionLevelUpValue = 0;
    int DamageMutiplyLevelUpValue = 0;
    int AttackTimeAddLevelUpValue = 0;
    int currentLevel = 1;
    int currentTurnDamageMutiplyAddition = 0;
    int currentTurnAttackTimeAddition = 0;

    CardTypeValue() = default;
    CardTypeValue(CardType cardType, int damageMutiply, int attackTimeAdd, int damageMutiplyLevelUpValue,
                  int attackTimeAddLevelUpValue)
        : cardType(cardType), damageMutiply(damageMutiply), attackTimeAdd(attackTimeAdd),
          DamageMutiplyLevelUpValue(damageMutiplyLevelUpValue),
          AttackTimeAddLevelUpValue(attackTimeAddLevelUpValue), currentLevel(0) {}

    // Without the buffs on the hand
    int GetDamageAddition() const { return damageAddition + damageAdditionLevelUpValue * (currentLevel - 1); }
    int GetDamageMutiply() const {
        return damageMutiply + currentTurnDamageMutiplyAddition +
               DamageMutiplyLevelUpValue * (currentLevel - 1);
    }
    int GetAttackTimeAdd() const {
        return attackTimeAdd + currentTurnAttackTimeAddition + AttackTimeAddLevelUpValue * (currentLevel - 1);
    }

    // A saved hand beyond it was damaged.
    bool IsPossible() const { return currentLevel >= 0 && currentLevel < 1'000'000; }

    DESCRIBE(CardTypeValue, void, cardType, damageAddition, damageMutiply, attackTimeAdd,
             damageAdditionLevelUpValue, DamageMutiplyLevelUpValue, AttackTimeAddLevelUpValue, currentLevel,
             currentTurnDamageMutiplyAddition, currentTurnAttackTimeAddition)
};

// A finished course has made one kind of hand better.
struct CardTypeBuff {
    std::string CardBuffName;
    CardType cardType = CardType::同花顺;
    EffectType effectType = EffectType::Mutiply;
    int value = 0;
    CardBuffExistType existType = CardBuffExistType::OneGeneration;

    bool IsPossible() const { return value > -1'000'000 && value < 1'000'000; }

    DESCRIBE(CardTypeBuff, void, CardBuffName, cardType, effectType, value, existType)
};

// What a hand adds to each card that belongs to it.
struct CardTypeEffect {
    std::string EffectName;
    int damageAddition = 0;
    int damageMutiply = 0;
    int attackTimeAdd = 0;
    // Among whatever acts on a card, the place of its hand
    int Order = 2;
};

// The best hand of the given cards, and which of them belong to it.
struct FoundHand {
    CardType type;
    std::vector<std::size_t> members;
};
std::optional<FoundHand> FindHand(const std::vector<const GameCard*>& cards, const HandRules& rules);

// Numbers that rise by one are counted over the whole sorted list; equal ones and gaps do not interrupt it.
bool IsStraight(const std::vector<int>& sortedNumbers, int requireNum);
// With the lens each 6 and each 9 counts as whichever of the two helps.
bool HasStraightWithLens(const std::vector<const GameCard*>& cards, bool hasLens, int requiredLength);

// For whoever builds on it: every way to take so many from the list, in its order.
template<class T>
std::vector<std::vector<T>> GetCombinations(const std::vector<T>& list, std::size_t count) {
    if (count == 0) return {{}};
    std::vector<std::vector<T>> all;
    for (auto first = list.begin(); first != list.end(); ++first) {
        for (std::vector<T>& choice : GetCombinations(std::vector<T>(first + 1, list.end()), count - 1)) {
            choice.insert(choice.begin(), *first);
            all.push_back(std::move(choice));
        }
    }
    return all;
}
