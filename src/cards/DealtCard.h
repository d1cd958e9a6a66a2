#pragma once

#include "cards/CardType.h"
#include "engine/Callback.h"

#include <algorithm>

ENUMERATION(CaculateSymbols, MutipleyAddition = 0, MutipleyMutiply = 1, Addition = 2, Equal = 3,
            FinalMutiply = 4)

// A number that is put together from a base and a multiplier, in single precision.
struct AttackValueStruct {
    float baseValue = 0;
    float finalBaseValue = 0;
    float finalBaseValueMutiply = 1;
    float finalValue = 0;

    AttackValueStruct() = default;
    explicit AttackValueStruct(int value);

    void ChangeBaseValue(int value);
    void ChangeBaseValueMutiply(int value);
    void BaseValueMutiplyMutiply(float factor);
    void FinalValueMutiply(float factor);
    void SetFinalValue(float value) { finalValue = value; }

    DESCRIBE(AttackValueStruct, void, baseValue, finalBaseValue, finalBaseValueMutiply, finalValue)
};

// Something on a dealt card has changed before the player's eyes.
struct CardChange {
    enum class Side { Score, Times };

    Side side = Side::Score;
    CaculateSymbols symbol = CaculateSymbols::Addition;
    float value = 0;
    // Instead of the usual words about the change.
    std::string title;
    bool showTitle = true;
};

// A card on the lesson's table, in the hand or laid down, with what it is worth right now. Dealt again, it
// begins from the card and its buffs.
class DealtCard {
public:
    explicit DealtCard(std::shared_ptr<GameCard> card);

    std::shared_ptr<GameCard> Card;
    // What one settlement brings, and how often the card settles.
    AttackValueStruct attack;
    AttackValueStruct attackTimes;
    std::vector<CardTypeEffect> cardTypeEffects;
    // Something happens in class when this card is played.
    bool IsAttachToClassEvent = false;
    // Whoever shows the card hears of changes that the player should see.
    engine::Callback<const CardChange&> Changed;

    float finalAttack() const { return std::max(0.0f, attack.finalValue); }
    // What a whole number holds of its score
    int Score() const;
    float finalAttackTimes() const { return std::max(0.0f, attackTimes.finalValue); }

    // A word that the card already bears is refused.
    bool AddBuff(const CardBuff::Pointer& buff);
    bool CheckHasCardBuff() const { return Card->HasNormalBuffNum() > 0; }

    void AddEffect(const CardTypeEffect& effect);
    void ClearAllEffects();
    bool CheckHasCardTypeEffect(CardType type) const;

    // For as long as the card lies on the table.
    void ChangeAttackTempory(float value, CaculateSymbols symbol);
    void ChangeAttackTimesTempory(float value, CaculateSymbols symbol);
    void ChangeAttackTemporyAndAni(float value, CaculateSymbols symbol, const std::string& title = {},
                                   bool showTitle = true);
    void ChangeAttackTimesTemporyAndAni(float value, CaculateSymbols symbol);

    // For whoever builds on it

    // Another card lies over this one from now on, and is played in its place; it may take over the words
    // that are written below it. The teacher's own is the lowest.
    void AddDisplayCard(std::shared_ptr<GameCard> card);
    void AddDisplayCardAndCopyCardBuff(std::shared_ptr<GameCard> card);
    const std::shared_ptr<GameCard>& OriginCard() const { return covered.empty() ? Card : covered.front(); }

private:
    void Apply(const CardTypeEffect& effect, int sign);
    void Apply(const CardBuff& buff);

    // The lowest first
    GameCards covered;
};

using DealtCards = std::vector<std::shared_ptr<DealtCard>>;
