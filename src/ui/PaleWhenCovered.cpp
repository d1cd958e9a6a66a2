#include "ui/PaleWhenCovered.h"

#include "engine/CanvasGroup.h"
#include "engine/Pointer.h"

COMPONENT(PaleWhenCovered)

namespace {

// It looks after itself ten times a second, and then goes so much of the way.
constexpr int StepsBetweenLooks = 6;
constexpr float Haste = 0.6f;

} // namespace

void PaleWhenCovered::EachStep() {
    if (GetWorld().Now() % StepsBetweenLooks != 0) return;
    const SceneObject* topmost =
        GetWorld().Get<engine::Pointer>().TopmostAt(Object().RectOnCanvas().Center());
    const bool answers = topmost && topmost->IsBelow(Object());
    float& alpha = Object().GetOrAdd<engine::CanvasGroup>().alpha;
    alpha = engine::Lerp(alpha, answers ? 1 : 0, Haste);
}
