/*
 * Plays the underwater part: it steps the hook and the fish, then places their pictures by what
 * the two models say. SetGame must run first, and after the cast, since it reads the bait and the
 * catch from FishingManager. Play lets both move until a tap, then lowers the hook, tests for the
 * fish at the ground and raises the line; IsGetFish of the fish is then the outcome.
 */
#include "village/lake/GetFishPanel.h"

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Random.h"
#include "engine/Text.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/lake/FishingManager.h"

#include <algorithm>
#include <cmath>

COMPONENT(GetFishPanel)

namespace {

// Canvas units of a unit of the pond
constexpr float Scale = engine::SceneUnit / FishHook::PondUnits;
constexpr float TurnSpeed = 0.12f;
// Where the mouth of a hanging fish is, seen from its middle, and how fast it comes to the hook.
constexpr Vec2 Mouth{-38, 88};
constexpr float HangingSpeed = 0.15f;

// A big one is seen to be big.
float SizeOf(FishDifficulty fish) {
    return 0.8f + 0.13f * static_cast<float>(fish);
}

} // namespace

void GetFishPanel::SetGame() {
    const FishDifficulty fish = FishingManager::Instance()->GetCurrentFishDifficulty();
    fishHook.SetHook(fish);
    fishSwim.SetFish(fish, GetWorld().Get<engine::Random>());
    SpritePointer hook;
    if (ResourceManager::Instance()->TryGetSpriteResourceByName(
            FishingManager::Instance()->LastBait + "_Hook", hook))
        Hook->Get<engine::Image>()->sprite = hook;
    Show();
}

Routine GetFishPanel::Play() {
    // The clock only shows numbers. After 0 it ends by itself, while the loop below goes on
    // waiting for a tap.
    const Started clock = Start(CountDown());
    do {
        co_await NextStep();
        fishHook.Move();
        fishSwim.Swim(GetWorld().Get<engine::Random>());
        Show();
    } while (!GetWorld().Get<engine::Pointer>().WentDown());
    clock.Stop();

    TipText->SetActive(false);
    SoundManager::Instance()->PlaySound("浮漂", 0.4f);
    for (fishHook.BeggingToGetFish(); !fishHook.IsUp(); co_await NextStep()) {
        // Move is true once, at the ground. Pull comes before Swim, so a caught fish starts to
        // rise in this same step.
        if (fishHook.Move()) Pull();
        fishSwim.Swim(GetWorld().Get<engine::Random>());
        Show();
    }
}

Routine GetFishPanel::CountDown() {
    for (int left = TimeLeft; left >= 0; --left) {
        TimeLeftText->text = std::to_string(left);
        co_await Seconds(1);
    }
}

void GetFishPanel::Pull() {
    SoundManager::Instance()->PlaySound("收线", 0.4f);
    if (!fishSwim.TryHook(fishHook.place)) return SoundManager::Instance()->PlaySound("失败", 0.3f);
    SoundManager::Instance()->PlaySound("同学收获知识", 0.5f);
    ShowResultText->Object().SetActive(true);
    ShowResultText->Start(ShowResultText->ScaleToNormal(1.5f, 0.3f, 0.3f));
    Today::Instance()->BroadcastMissionEvent("钓上了鱼:" + FishingManager::Instance()->CurrentFish);
}

void GetFishPanel::Show() {
    const Vec2 hook = Vec2{fishHook.place, fishHook.height} * Scale;
    Hook->SetAnchoredPosition(hook);

    Vec2 fish = Vec2{fishSwim.place, FishHook::Ground + fishSwim.height} * Scale;
    const float size = SizeOf(FishingManager::Instance()->GetCurrentFishDifficulty());
    const float side = fishSwim.MoveLeft ? 1.0f : -1.0f;
    if (fishSwim.IsGetFish) {
        // It hangs by its mouth and struggles.
        tailBeat += 0.9f;
        turned = side;
        hanging += (1 - hanging) * HangingSpeed;
        // Brings the mouth, not the middle, to the hook: hanging goes 0.15, 0.2775 and on toward
        // 1, where the two meet. Mouth is measured for a fish facing left, and side mirrors it.
        fish = fish + (hook - Vec2{Mouth.x * side, Mouth.y} * size - fish) * hanging;
        Fish->SetLocalAngle(side * (-70 + 9 * std::sin(tailBeat / 2)));
    } else {
        tailBeat += 0.08f + 3 * fishSwim.currentSpeed;
        // Turning from 1 to -1 takes 17 steps of at most 0.12.
        turned += std::clamp(side - turned, -TurnSpeed, TurnSpeed);
        Fish->SetLocalAngle(1.5f * std::sin(tailBeat / 3));
    }
    Tail->SetLocalScale({0.75f + 0.25f * std::cos(tailBeat), 1, 1});
    Fish->SetLocalScale({size * turned, size, 1});
    Fish->SetAnchoredPosition(fish);
}
