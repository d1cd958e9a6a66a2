/*
 * Lets harvested vegetables hop into the basket and adds them up. Gather places a picture at the
 * plot and starts Roll, which moves it step by step. The total and the pictures on the rim change
 * when it lands, so several can be under way at once.
 */
#include "village/field/HarvestBasket.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "ui/AnimationTools.h"

COMPONENT(HarvestBasket)

namespace {

constexpr float RollTime = 0.6f;
constexpr float HopHeight = 170;
constexpr float Turns = 1.5f;

} // namespace

void HarvestBasket::Gather(const SpritePointer& vegetable, Vec2 from, int amount) {
    SceneObject& rolling = Object().Parent()->AddChild("Vegetable");
    rolling.Add<engine::Image>().sprite = vegetable;
    rolling.SetCanvasPosition(from);
    Start(Roll(&rolling, vegetable, amount));
}

Routine HarvestBasket::Roll(Ref<SceneObject> rolling, SpritePointer vegetable, int amount) {
    const Vec2 from = rolling->CanvasPosition();
    for (Progress way(RollTime); way.Next(); co_await NextStep()) {
        const float share = way.Share();
        const Vec2 place = from + (Object().CanvasPosition() - from) * share;
        // The factor 4 * share * (1 - share) is 0 at both ends and 1 half way, so the hop peaks at
        // 170 above the straight line.
        rolling->SetCanvasPosition(place + Vec2{0, HopHeight * 4 * share * (1 - share)});
        rolling->SetLocalAngle(-360 * Turns * share);
        rolling->SetLocalScale(engine::Lerp(1, 0.6f, share));
    }
    rolling->Destroy();
    gathered += amount;
    Amount->text = std::to_string(gathered);
    // Goes round the places on the rim, so the newest picture replaces the oldest.
    engine::Image& lying = *Vegetables[next++ % Vegetables.size()];
    lying.sprite = vegetable;
    lying.Object().SetActive(true);
    auto& basket = Object().GetOrAdd<UIAnimation>();
    Start(basket.JellyEffect(0.3f, 0.15f));
}
