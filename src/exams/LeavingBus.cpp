#include "exams/LeavingBus.h"

#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Tweens.h"
#include "exams/StandingClass.h"
#include "ui/Hurry.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(LeavingBus)

namespace {

// Along the road of the picture, from the school to the horizon: canvas units from its upper left corner, and
// how large the bus is there.
struct Waypoint {
    float x;
    float y;
    float size;
};
constexpr Waypoint Way[] = {{800, 892, 1},     {680, 874, 0.86f}, {560, 816, 0.66f},
                            {502, 748, 0.46f}, {524, 696, 0.34f}, {590, 668, 0.26f},
                            {600, 646, 0.18f}, {530, 622, 0.11f}, {486, 608, 0.04f}};
constexpr int Stretches = static_cast<int>(std::size(Way)) - 1;
constexpr float Bend = 3.0f / Stretches;
constexpr float DrivingTime = 7;
constexpr int HurriedPace = 4;
constexpr float WalkingTime = 1.2f;

// A smooth way through four points, from the second to the third.
float Curve(float before, float from, float to, float after, float share) {
    const float square = share * share;
    return 0.5f * (2 * from + (to - before) * share + (2 * before - 5 * from + 4 * to - after) * square +
                   (3 * from - before - 3 * to + after) * square * share);
}

Waypoint PlaceAt(float share) {
    const float along = share * Stretches;
    const int stretch = std::min(static_cast<int>(along), Stretches - 1);
    const auto point = [&](int offset) { return Way[std::clamp(stretch + offset, 0, Stretches)]; };
    const auto curve = [&](float Waypoint::* value) {
        return Curve(point(-1).*value, point(0).*value, point(1).*value, point(2).*value,
                     along - static_cast<float>(stretch));
    };
    return {curve(&Waypoint::x), curve(&Waypoint::y), curve(&Waypoint::size)};
}

} // namespace

Routine LeavingBus::TakeOn(std::vector<std::size_t> passengers) {
    for (const std::size_t passenger : passengers) {
        GetOn(passenger);
        co_await Seconds(WalkingTime / 2);
    }
    co_await Seconds(WalkingTime);
}

void LeavingBus::GetOn(std::size_t passenger) {
    SceneObject& child = Passengers->Pupils[passenger]->Object();
    UIAnimation& gait = child.GetOrAdd<UIAnimation>();
    auto& tweens = GetWorld().Get<engine::Tweens>();
    gait.Start(gait.WalkAnimation(6));
    tweens.Scale(child, 0.7f, WalkingTime);
    tweens.MoveOnCanvas(child, Door->CanvasPosition(), WalkingTime, [&child, face = Faces[passenger]] {
        face->sprite = child.Get<engine::Image>()->sprite;
        face->Object().SetActive(true);
        child.SetActive(false);
        SoundManager::Instance()->PlayTapSound();
    });
}

Routine LeavingBus::DriveAway() {
    co_await WaitOrTouch(1);
    const auto steps = static_cast<int>(engine::StepsOf(DrivingTime));
    for (int step = 1; step <= steps; step += pace) {
        const float share = static_cast<float>(step) / static_cast<float>(steps);
        // It starts slowly.
        driven = share * share * (1.6f - 0.6f * share);
        const Waypoint now = PlaceAt(driven);
        const bool turnsBack = PlaceAt(std::min(1.0f, share + 0.01f)).x > PlaceAt(share).x;
        Object().SetAnchoredPosition({now.x, -now.y});
        Object().SetLocalScale({turnsBack ? -now.size : now.size, now.size, 1});
        co_await NextStep();
    }
    driven = 1;
    Object().SetActive(false);
}

Routine LeavingBus::TurnTheBend() {
    while (driven < Bend) {
        if (GetWorld().Get<engine::Pointer>().WentDown()) pace = HurriedPace;
        co_await NextStep();
    }
}
