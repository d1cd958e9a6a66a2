/*
 * Runs the cast: the marker swings with the strength bar until a tap, and the bar's frame at that
 * moment becomes the result. Its strength both picks the fish, through FishingManager, and sets
 * how far Fly carries the float, so the result is stored before either starts.
 */
#include "village/lake/BeforeFishing.h"

#include "engine/Pointer.h"
#include "engine/Text.h"
#include "ui/AnimationTools.h"
#include "ui/SoundManager.h"
#include "village/lake/FishingManager.h"

#include <cmath>
#include <numbers>

COMPONENT(BeforeFishing)

namespace {

// How far the strongest cast goes, and how high it flies, in canvas units.
constexpr float Reach = 600;
constexpr float Arc = 170;
constexpr float WaterBelowRod = 137;
constexpr float FlightTime = 0.6f;

} // namespace

Routine BeforeFishing::Throw() {
    StrengthBar bar;
    const float width = Marker->Parent()->Size().x;
    do {
        co_await NextStep();
        bar.Swing();
        Marker->SetAnchoredPosition({width * bar.Height(), Marker->AnchoredPosition().y});
    } while (!GetWorld().Get<engine::Pointer>().WentDown());

    SoundManager::Instance()->PlaySound("抛竿", 1);
    result = StrengthBar::Cast(bar.Frame());
    StandingAni->SetActive(false);
    CastingAni->SetActive(true);
    TipText->SetActive(false);
    FishingManager::Instance()->GenerateCurrentFish(result.strength);
    Start(Fly());
    ShowResultText->Object().GetBelow<engine::Text>(true)->text = result.word;
    ShowResultText->Object().SetActive(true);
    co_await ShowResultText->ScaleToNormal(1.5f, 0.3f, 0.3f);
    // Fly runs alongside and is not awaited; this wait alone is as long as the flight.
    co_await Seconds(FlightTime);
}

Routine BeforeFishing::Fly() {
    const Vec2 rod = Float->AnchoredPosition();
    Float->SetActive(true);
    Line->SetActive(true);
    for (Progress way(FlightTime); way.Next(); co_await NextStep()) {
        const float share = way.Share();
        // A parabola less a steady drop. At strength 0.5 the float is halfway at x 150 and height
        // 170 - 68.5 = 101.5, and comes down at x 300 and height -137, where the line is about 330
        // long and points 24.5 degrees down.
        const float height = 4 * Arc * share * (1 - share) - WaterBelowRod * share;
        const Vec2 flown{Reach * result.strength * share, height};
        Float->SetAnchoredPosition(rod + flown);
        Line->SetSizeDelta({std::hypot(flown.x, flown.y), Line->SizeDelta().y});
        Line->SetLocalAngle(std::atan2(flown.y, flown.x) * 180 / std::numbers::pi_v<float>);
    }
    Splash->SetAnchoredPosition(Float->AnchoredPosition());
    Splash->SetActive(true);
}
