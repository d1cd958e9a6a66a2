#pragma once

#include "base/CardBuffExistType.h"

#include <memory>
#include <string>
#include <vector>

ENUMERATION(CardColor, Blue = 0, Green = 1, Red = 2, White = 3)
ENUMERATION(CardFourColor, 黑桃 = 0, 红桃 = 1, 梅花 = 2, 方块 = 3)
// A card of a reward offer is marked ShortTime, and stays so when it is taken.
ENUMERATION(CardExitType, AllTime = 0, ShortTime = 1)
ENUMERATION(CardTypeEffectType, MutiplyAdd = 0, PointAdd = 1, GainCoin = 2, AdditionAttack = 3,
            AttackTimeMutiply = 4, AttackEuqal = 5, AddAttackForever = 6, AddAttackAndAttackTimes = 7,
            AddAttackAndAttackMutyply = 8)
ENUMERATION(CardBuffSource, Card = 0, Commander = 1, Item = 2)

// Something that makes a teaching card better: a word written on it, or what a tool has done to it.
struct CardBuff {
    std::string BuffName;
    int BuffValue = 0;
    std::string BuffDescription;
    CardTypeEffectType effectType = CardTypeEffectType::MutiplyAdd;
    CardBuffExistType existType = CardBuffExistType::AllTime;
    CardBuffSource source = CardBuffSource::Card;

    using Pointer = std::shared_ptr<CardBuff>;

    // The eight words
    static Pointer Stengthen();
    static Pointer Angry();
    static Pointer Illusion();
    static Pointer leadship();
    static Pointer colorful();
    static Pointer Thirsty();
    static Pointer learn();
    static Pointer death();
    static Pointer RandomOne();

    // What tools and policies give: for good, and until the card is drawn again.
    static Pointer QuickGeneratorCustomBuff(CardTypeEffectType effectType, int value);
    static Pointer QuickGeneratorTemBuff(CardTypeEffectType effectType, int value);

    DESCRIBE(CardBuff, void, BuffName, BuffValue, BuffDescription, effectType, existType, source)
};

// What the owned teaching tools bend in the rules.
struct HandRules {
    bool sixIsNine = false;
    bool fourMakeStraight = false;
    bool fourMakeFlush = false;
};

// One way to teach. It moves between the deck, the hand, the play and the pile as one and the same object, so
// what it gains on the way stays on it.
struct GameCard {
    int CardNo = 0;
    std::string CardName;
    int Attack = 0;
    std::vector<::CardColor> CardColor;
    CardFourColor cardFourColor = CardFourColor::黑桃;
    std::vector<CardBuff::Pointer> cardBuffs;
    std::vector<CardBuff::Pointer> CommanderBuffs;
    int AttackTimes = 1;
    CardExitType exitType = CardExitType::AllTime;
    int starLevel = 0;

    GameCard() = default;
    GameCard(int cardNo, std::string cardName, int attack, ::CardColor cardColor,
             CardFourColor cardFourColor = CardFourColor::黑桃,
             CardExitType exitType = CardExitType::AllTime);

    // The copy has lists of its own, but shares the buffs in them.
    std::shared_ptr<GameCard> DeepCopy() const { return std::make_shared<GameCard>(*this); }

    bool CheckCardNo(int cardNo, const HandRules& rules) const;
    bool CheckCardColor(::CardColor color) const;
    bool CheckHasBuff(const std::string& buffName) const;
    bool CheckHasBuff(const CardBuff& buff) const { return CheckHasBuff(buff.BuffName); }

    void AddBuff(CardBuff::Pointer buff) { cardBuffs.push_back(std::move(buff)); }
    void ClearOneBattleBuff();

    int HasNormalBuffNum() const;

    // A saved card that is nothing like this was damaged.
    bool IsPossible() const { return !CardColor.empty() && starLevel >= 0 && starLevel < 10; }

    // For whoever builds on it
    void AddCommanderBuff(CardBuff::Pointer buff) { CommanderBuffs.push_back(std::move(buff)); }
    int GetAttackTimes() const;
    bool BuffIsFull() const { return !cardBuffs.empty(); }

    DESCRIBE(GameCard, void, CardNo, CardName, Attack, CardColor, cardFourColor, cardBuffs, CommanderBuffs,
             AttackTimes, exitType, starLevel)
};

using GameCards = std::vector<std::shared_ptr<GameCard>>;
