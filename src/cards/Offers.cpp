// What the card game offers to whoever writes a tool, a story or a trial of it.

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "engine/Tweens.h"
#include "ui/UIManager.h"

#include <algorithm>

namespace {

// In units of the scene; a share of 0 is left or below.
Vec2 ScreenCorner(Vec2 share) {
    const Rect screen = UIManager::Instance()->getGameSceneCanvas()->RectOnCanvas();
    return (screen.min + screen.Size() * share) / engine::SceneUnit;
}

void FlyAway(SceneObject& view, Vec2 corner) {
    constexpr float Time = 0.3f;
    view.SetParent(*UIManager::Instance()->getGameSceneCanvas(), true);
    auto& tweens = view.GetWorld().Get<engine::Tweens>();
    tweens.Scale(view, 0.2f, Time);
    tweens.MoveOnCanvas(view, corner * engine::SceneUnit, Time, {&view, [&view] { view.Destroy(); }});
}

} // namespace

void CardGameManager::ClearTemGameEvent() {
    for (GameEvents* moment : {&DropCardsEvents, &BegginAttacEvents, &AttackAllEndEvents, &BattleBegginEvents,
                               &BattleEndEvents, &UseItemEvets})
        moment->ClearTemEvents();
}

void CardGameManager::ClearCurrentTurnCardTypeValueAddition() {
    for (CardTypeValue& value : cardTypeValues)
        value.currentTurnDamageMutiplyAddition = value.currentTurnAttackTimeAddition = 0;
}

void CardGameManager::DoAllCommanderEffect() {
    for (const auto& tool : CommanderCards(MyCommanders)) tool->OnGainEvent();
}

GameCards CardGameManager::GetGameCards(int num) {
    GameCards cards;
    for (; num > 0; --num) cards.push_back(GetGameCard());
    return cards;
}

std::shared_ptr<GameCard> CardGameManager::CloneNewGameCard(const std::string& name, CardColor color) const {
    const auto card = std::ranges::find_if(
        AllCards, [&](const auto& each) { return each->CardName == name && each->CheckCardColor(color); });
    if (card != AllCards.end()) return CloneCard(**card);
    engine::log::Error("找不到卡牌！" + name + engine::NameOf(color));
    return nullptr;
}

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
    for (const auto& card : std::exchange(table.hand, {})) {
        if (!table.isIntroductionMode) DropCards.push_back(card->OriginCard());
    }
    ResetCards();
    UIManager::Instance()->Wait(0.1f, {this, [this] { DrawCards(); }});
}

void CardGameManager::ReSortAllCardPos() {
    table.Sort();
    ReCheckCardType();
}

SceneObject& CardGameManager::CopyOneCardDisplay(const SceneObject& card) {
    SceneObject& copy = card.Copy(*UIManager::Instance()->getGameSceneCanvas());
    copy.SetLocalScale(1);
    copy.SetWorldPosition(card.WorldPosition() + Vec2{2, 0});
    return copy;
}

Vec2 CardGameManager::GetMyCardPos() {
    return ScreenCorner({1, 0});
}

Vec2 CardGameManager::GetOtherCardDropPos() {
    return ScreenCorner({0, 0});
}

Vec2 CardGameManager::GetOtherCardGenerationPos() {
    return ScreenCorner({1, 1});
}

void CardGameManager::GainOneCardToMyCards(std::shared_ptr<GameCard> card, SceneObject& view) {
    AddCardToMyCards(std::move(card));
    ReturToMyDest(view);
}

void CardGameManager::RemoveOneCardFromMyCards(const std::shared_ptr<GameCard>& card, SceneObject& view) {
    std::erase(MyCards, card);
    Expand::Shuffle(MyCards);
    FlyAway(view, GetOtherCardDropPos());
}

void CardGameManager::ReturToMyDest(SceneObject& view) {
    FlyAway(view, GetMyCardPos());
}
