/*
 * Plays a short scene at a shop counter. Mind starts a routine that fades the screen in, serves
 * the customers one after another and hands the caller's action to the closing fade-out. Serve
 * lets one customer walk in, shows a random good as the wish and sends the customer back.
 */
#include "village/people/ShopCounter.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "goods/InventoryManager.h"
#include "ui/AnimationTools.h"
#include "ui/Hurry.h"
#include "ui/SoundManager.h"

#include <cmath>
#include <numbers>

COMPONENT(ShopCounter)

namespace {

constexpr float OutsideTheStreet = 1300;
constexpr float WayTime = 0.6f;
constexpr float ThinkingTime = 0.5f;

} // namespace

void ShopCounter::Mind(Action afterwards) {
    Start(DoMind(std::move(afterwards)));
}

Routine ShopCounter::DoMind(Action afterwards) {
    co_await uiAnimator->FadeIn(0.4f);
    for (const Ref<SceneObject>& customer : Customers) co_await WatchOrTouch(this, Serve(customer));
    uiAnimator->FadeOutAndDestroy(afterwards);
}

Routine ShopCounter::Serve(Ref<SceneObject> customer) {
    customer->SetActive(true);
    // Runs whenever Serve ends, even if it is dropped halfway, so no customer or wish stays
    // behind. Either may be gone by then, hence the checks.
    const AtEnd home([this, customer] {
        if (customer) customer->SetActive(false);
        if (Wish) Wish->Object().SetActive(false);
    });
    // They come and go on the side where they cover nobody.
    co_await Walk(customer, -OutsideTheStreet, 0);
    Good->sprite = InventoryManager::GetGoodImg(Expand::GetRandomOne(InventoryManager::Instance()->杂货店));
    co_await Wish->ScaleIn(0.2f);
    co_await Seconds(ThinkingTime);
    Wish->Object().SetActive(false);
    SoundManager::Instance()->PlaySound("获得金钱", 0.3f);
    co_await Walk(customer, 0, -OutsideTheStreet);
}

Routine ShopCounter::Walk(Ref<SceneObject> customer, float from, float to) {
    for (Progress way(WayTime); way.Next(); co_await NextStep()) {
        // Four hops a way: at an eighth of it the customer is 14 up, at a quarter down again.
        const float hop = std::abs(std::sin(way.Share() * 4 * std::numbers::pi_v<float>));
        customer->SetDisplacement({engine::Lerp(from, to, way.Share()), 14 * hop});
    }
}
