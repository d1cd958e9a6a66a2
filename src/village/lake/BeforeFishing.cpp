#include "village/lake/BeforeFishing.h"

#include "engine/Pointer.h"
#include "engine/Text.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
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
    co_await Seconds(FlightTime);
}

Routine BeforeFishing::Fly() {
    const Vec2 rod = Float->AnchoredPosition();
    Float->SetActive(true);
    Line->SetActive(true);
    for (float share = 0; share < 1; share += engine::StepTime / FlightTime) {
        const float height = 4 * Arc * share * (1 - share) - WaterBelowRod * share;
        const Vec2 way{Reach * result.strength * share, height};
        Float->SetAnchoredPosition(rod + way);
        Line->SetSizeDelta({std::hypot(way.x, way.y), Line->SizeDelta().y});
        Line->SetLocalAngle(std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>);
        co_await NextStep();
    }
    Splash->SetAnchoredPosition(Float->AnchoredPosition());
    Splash->SetActive(true);
}
