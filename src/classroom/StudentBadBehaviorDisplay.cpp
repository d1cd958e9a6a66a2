/*
 * Lets the badge of an inattentive pupil drift about its place and shows the kind of behaviour
 * with the steps it still lasts. Created stores the starting point, and EachStep moves towards a
 * random target near it, choosing a new one on arrival.
 */
#include "classroom/StudentBadBehaviorDisplay.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <cmath>
#include <numbers>

COMPONENT(StudentBadBehaviorDisplay)

void StudentBadBehaviorDisplay::Created() {
    // Taken once, so the targets stay around this point however far the badge has drifted.
    centerPoint = Object().LocalPosition();
    ChooseTarget();
}

void StudentBadBehaviorDisplay::ChooseTarget() {
    auto& chance = GetWorld().Get<engine::Decoration>();
    const float angle = chance.Range(0.0f, 2 * std::numbers::pi_v<float>);
    targetPosition = centerPoint + Vec2{std::cos(angle), std::sin(angle)} * (range * chance.Value());
}

void StudentBadBehaviorDisplay::EachStep() {
    const Vec2 place = Object().LocalPosition();
    // Less than one unit away counts as arrived.
    if ((targetPosition - place).Length() < 1) ChooseTarget();
    Object().SetLocalPosition(engine::MoveTowards(place, targetPosition, moveSpeed * engine::StepTime));
}

void StudentBadBehaviorDisplay::UpdateDisplay(StudentClassNagtiveStat stat, int remainingSteps) {
    BadBehavoirIcon->sprite = ResourceManager::Instance()->GetSpriteResourceByName("StudentBadBehavoirIcon_" +
                                                                                   engine::NameOf(stat));
    BadBehavoirRemainTime->SetText(std::to_string(remainingSteps));
}
