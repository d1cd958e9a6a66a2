// What the card game offers to whoever writes a tool, a story or a trial of it.

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "ui/UIManager.h"

#include <algorithm>

void CardGameManager::ClearTemGameEvent() {
    for (GameEvents* moment : MomentsOfALesson()) moment->ClearTemEvents();
}

void CardGameManager::ClearCurrentTurnCardTypeValueAddition() {
    for (CardTypeValue& value : cardTypeValues)
        value.currentTurnDamageMutiplyAddition = value.currentTurnAttackTimeAddition = 0;
}

void CardGameManager::DoAllCommanderEffect() {
    // A copy of the list is walked through, since gaining a tool's effect may change the tools
    // owned.
    for (const auto& tool : CommanderCards(MyCommanders)) tool->OnGainEvent();
}

GameCards CardGameManager::GetGameCards(int num) {
    GameCards cards;
    for (; num > 0; --num) cards.push_back(GetGameCard());
    return cards;
}

// Gives a clone, so that changes to it leave the card in AllCards as it was. Null when no card has
// both name and colour; a card with "变换" passes for each colour.
std::shared_ptr<GameCard> CardGameManager::CloneNewGameCard(const std::string& name, CardColor color) const {
    const auto card = std::ranges::find_if(
        AllCards, [&](const auto& each) { return each->CardName == name && each->CheckCardColor(color); });
    if (card != AllCards.end()) return CloneCard(**card);
    engine::log::Error("找不到卡牌！" + name + engine::NameOf(color));
    return nullptr;
}

// The old cards are let go before InitMyCards, and drawing comes last, when deck, pools and coins
// are new.
void CardGameManager::GameBegging() {
    table.hand.clear();
    table.laid.clear();
    DropCards.clear();
    CurrentCardType.reset();
    InitMyCards();
    for (auto* pool : {&OneRoundDataPool, &OneTurnDataPool, &OneGameDataPool}) pool->clear();
    coinManager = {};
    gameStat = GameStat::SelectCard;
    DrawCards();
}

void CardGameManager::DropMyCardAndReset() {
    // The hand is emptied before its cards go on the pile. Laid cards stay where they are.
    for (const auto& card : std::exchange(table.hand, {})) {
        if (!table.isIntroductionMode) DropCards.push_back(card->OriginCard());
    }
    ResetCards();
    // The new hand comes only after the wait, so callers find the hand still empty on return.
    UIManager::Instance()->Wait(0.1f, {this, [this] { DrawCards(); }});
}

void CardGameManager::ReSortAllCardPos() {
    table.Sort();
    ReCheckCardType();
}
