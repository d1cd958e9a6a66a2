/*
 * Fills the panel of one kind of hand with its name, level, gains and rule, and with small cards
 * that show an example of it. InitSingeCardType takes the gains from CardGameManager and the
 * example from the fixed samples here. Each number and colour of a sample is looked up as a real
 * card, which SetCardDisplay then draws.
 */
#include "classroom/preparation/SingeCardType.h"

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "engine/Image.h"
#include "ui/text/PellText.h"

COMPONENT(SampleCard)
COMPONENT(SingeCardType)

namespace {

struct Sample {
    int number;
    CardColor color;
};

// Two to five cards, as many as the hand needs: a pair gives two. The plain flush 2, 5, 9, 10, 13
// is no run, and the plain run mixes colours, so neither looks like a straight flush. A value
// without a case gives an empty sample.
std::vector<Sample> SampleOf(CardType hand) {
    using enum CardColor;
    switch (hand) {
    case CardType::同花顺:
        return {{4, Red}, {5, Red}, {6, Red}, {7, Red}, {8, Red}};
    case CardType::四条:
        return {{10, Red}, {10, White}, {10, Blue}, {10, Green}};
    case CardType::葫芦:
        return {{7, Red}, {7, Blue}, {7, Green}, {2, White}, {2, Green}};
    case CardType::同花:
        return {{2, Red}, {5, Red}, {9, Red}, {10, Red}, {13, Red}};
    case CardType::顺子:
        return {{4, Red}, {5, Blue}, {6, Blue}, {7, White}, {8, Green}};
    case CardType::三条:
        return {{10, Red}, {10, White}, {10, Blue}};
    case CardType::两对:
        return {{4, Red}, {4, Green}, {10, Blue}, {10, Green}};
    case CardType::一对:
        return {{4, Red}, {4, Green}};
    }
    return {};
}

const char* RuleOf(CardType hand) {
    // Read by the number of the hand, so the order must be that of CardType.
    static constexpr const char* Rules[]{"同花又是顺子", "四张点数相同", "三条加上一对", "五张颜色相同",
                                         "五张点数相连", "三张点数相同", "有两个一对",   "两张点数相同"};
    return Rules[static_cast<std::size_t>(hand)];
}

const char* GroundOf(CardColor color) {
    static constexpr const char* Grounds[]{"blue_CardBg", "Green_CardBg", "Red_CardBg", "White_CardBg"};
    return Grounds[static_cast<std::size_t>(color)];
}

} // namespace

void SingeCardType::InitSingeCardType(const CardTypeValue& value) {
    CardTypeName->SetText(engine::NameOf(value.cardType));
    LevelText->SetText("等级" + std::to_string(value.currentLevel));
    const CardTypeEffect effect = CardGameManager::Instance()->GetCardTypeEffectValue(value.cardType);
    PointAddition->SetText("分数+" + std::to_string(effect.damageAddition));
    PointMutiply->SetText("倍数+" + std::to_string(effect.damageMutiply));
    if (Rule) Rule->SetText(RuleOf(value.cardType));

    const std::vector<Sample> sample = SampleOf(value.cardType);
    // Slots beyond the sample are switched off: with five slots, a pair leaves three hidden.
    for (std::size_t i = 0; i < cards.size(); ++i) {
        cards[i]->Object().SetActive(i < sample.size());
        if (i >= sample.size()) continue;
        // The result is dereferenced, so every number and colour in the samples must exist as a
        // card.
        const auto card = CardGameManager::Instance()->GetCardInAllCards(sample[i].number, sample[i].color);
        SetCardDisplay(*card, *cards[i]);
    }
}

void SingeCardType::SetCardDisplay(const GameCard& card, SampleCard& display) {
    display.ground->sprite =
        ResourceManager::Instance()->GetSpriteResourceByName(GroundOf(card.CardColor.front()));
    display.No->SetText(std::to_string(card.CardNo));
    display.CardName->SetText(card.CardName);
}
