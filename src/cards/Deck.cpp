// The teacher's cards: which there are, drawing and shuffling them, and joining two into one.

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "ui/UIManager.h"

#include <algorithm>

namespace {

struct Method {
    const char* name;
    int attack;
};

// Ordered by card number, beginning with 1, so moving an entry changes which card gets its name
// and attack.
constexpr Method Methods[]{{"预习", 4},    {"内容回顾", 5},  {"课文朗读", 6}, {"讲解", 6},     {"问答", 7},
                           {"举例", 7},    {"习题解析", 8},  {"要点解析", 8}, {"课堂练习", 9}, {"小测试", 9},
                           {"划重点", 10}, {"小组讨论", 10}, {"难题剖析", 11}};

std::shared_ptr<GameCard> MakeCard(int number, CardColor color) {
    // The number must be from 1 to 13: 1 gives 预习 with attack 4, and 13 gives 难题剖析 with 11.
    const Method& method = Methods[number - 1];
    return std::make_shared<GameCard>(number, method.name, method.attack, color);
}

template<class List>
void Append(List& list, const List& more) {
    list.insert(list.end(), more.begin(), more.end());
}

} // namespace

void CardGameManager::GenerataAllCards() {
    AllCards.clear();
    // Four colors of 13 numbers make 52 cards.
    for (const CardColor color : {CardColor::Blue, CardColor::Green, CardColor::White, CardColor::Red}) {
        for (int number = 1; number <= 13; ++number) AllCards.push_back(MakeCard(number, color));
    }
    using enum CardColor;
    // Written in a fixed order and not shuffled here.
    IntroductionCards = {MakeCard(1, Blue),  MakeCard(2, Green), MakeCard(3, Blue),  MakeCard(4, Red),
                         MakeCard(5, White), MakeCard(5, White), MakeCard(7, White), MakeCard(8, Blue),
                         MakeCard(9, Red),   MakeCard(10, Blue), MakeCard(6, Red)};
    caidanCards.clear();
    // Four rounds of four colors make 16 cards.
    for (int i = 0; i < 4; ++i) {
        for (const CardColor color : {Red, Blue, Green, White})
            caidanCards.push_back(std::make_shared<GameCard>(6, "666", 66, color));
    }
}

GameCards CardGameManager::CopiesOfAllCards() const {
    GameCards copies;
    // Clones, so that buffs gained by the teacher's cards do not reach the patterns in AllCards.
    for (const auto& card : AllCards) copies.push_back(CloneCard(*card));
    return copies;
}

void CardGameManager::InitMyCards() {
    // Both lists hold the same card objects, so a change to a card shows in both, while shuffling
    // or drawing from MyCards leaves MyBasicCards in order.
    MyCards = MyBasicCards = CopiesOfAllCards();
    Expand::Shuffle(MyCards);
}

std::shared_ptr<GameCard> CardGameManager::GetGameCard() {
    if (MyCards.empty()) ResetCards();
    // Still empty after the refill means that no dropped cards were left either. The caller then
    // gets null and has to check for it.
    if (MyCards.empty()) {
        UIManager::Instance()->ShowWarning("牌库已空！");
        return nullptr;
    }
    const std::shared_ptr<GameCard> card = MyCards.front();
    MyCards.erase(MyCards.begin());
    // Buffs meant for one battle end when the card is drawn again. From here on the card is in
    // neither MyCards nor DropCards until someone puts it there.
    card->ClearOneBattleBuff();
    return card;
}

void CardGameManager::ResetCards() {
    // Cards not yet drawn stay in, so this also works before the pile has run out.
    Append(MyCards, DropCards);
    DropCards.clear();
    Expand::Shuffle(MyCards);
}

void CardGameManager::GetCaidanCards() {
    // Added at the back without shuffling, and drawing takes from the front, so they come last
    // until the next shuffle.
    for (const auto& card : caidanCards) MyCards.push_back(CloneCard(*card));
}

std::shared_ptr<GameCard> CardGameManager::CloneCard(const GameCard& card) {
    const auto clone = card.DeepCopy();
    for (auto* buffs : {&clone->cardBuffs, &clone->CommanderBuffs}) {
        // Gives the clone buff objects of its own; with shared ones, changing a buff on one card
        // would change it on the other.
        for (auto& buff : *buffs) buff = std::make_shared<CardBuff>(*buff);
    }
    return clone;
}

std::shared_ptr<GameCard> CardGameManager::GetCardInAllCards() const {
    // AllCards must have been filled before, as one of its cards is picked here.
    const auto card = CloneCard(*Expand::GetRandomOne(AllCards));
    card->exitType = CardExitType::ShortTime;
    return card;
}

std::shared_ptr<GameCard> CardGameManager::GetCardInAllCards(int number, CardColor color) const {
    const auto card = std::ranges::find_if(
        AllCards, [=](const auto& each) { return each->CardNo == number && each->CheckCardColor(color); });
    // Hands out the card in AllCards itself, unlike the random choice above, so a change to it
    // would pass into later copies. Null if no card fits.
    return card == AllCards.end() ? nullptr : *card;
}

void CardGameManager::AddCardToMyCards(std::shared_ptr<GameCard> card) {
    MyCards.push_back(std::move(card));
    Expand::Shuffle(MyCards);
}

std::shared_ptr<GameCard> CardGameManager::FusionCard(std::shared_ptr<GameCard> first,
                                                      std::shared_ptr<GameCard> second) {
    // Compares pointers, so just these two cards go, not others of the same number and color.
    // MyBasicCards keeps them.
    for (const auto& part : {first, second}) std::erase(MyCards, part);

    // With equal numbers the second card gives the name.
    const GameCard& higher = first->CardNo > second->CardNo ? *first : *second;
    const auto fused = std::make_shared<GameCard>();
    fused->CardNo = higher.CardNo;
    fused->CardName = higher.CardName;
    fused->AttackTimes = std::max(first->AttackTimes, second->AttackTimes);
    fused->exitType = first->exitType;
    fused->starLevel = 1;
    for (const auto& part : {first, second}) {
        // Attacks add up, whereas AttackTimes above takes the larger of the two. Colors and buffs
        // of both are kept, duplicates included, and the buff objects are shared with the parts.
        fused->Attack += part->Attack;
        Append(fused->CardColor, part->CardColor);
        Append(fused->cardBuffs, part->cardBuffs);
        Append(fused->CommanderBuffs, part->CommanderBuffs);
    }
    // Puts the new card into the pile and shuffles it, so it can turn up anywhere.
    AddCardToMyCards(fused);
    return fused;
}
