// How whatever shows a card leaves the table, for whoever writes a tool or a reward: a copy, the corners of
// the screen, and the way there.

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "engine/Tweens.h"
#include "ui/UIManager.h"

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
