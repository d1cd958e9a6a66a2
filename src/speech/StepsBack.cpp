#include "speech/StepsBack.h"

#include "engine/CanvasGroup.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"

COMPONENT(StepsBack)

namespace {

constexpr float ChangeInAStep = 1 / 12.0f;

} // namespace

void StepsBack::EachStep() {
    const float goal = DialogeManeger::Instance()->dialougeBox->Object().IsActive() ? 0.0f : 1.0f;
    if (presence == goal) return;
    presence = engine::MoveTowards({presence, 0}, {goal, 0}, ChangeInAStep).x;
    Object().GetOrAdd<engine::CanvasGroup>().alpha = presence;
}
