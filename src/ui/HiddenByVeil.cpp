/*
 * Looks every six steps whether something visible is drawn over the middle of the object, and
 * keeps the answer until the next look. In between, each step moves the alpha of its canvas group
 * towards 0 or 1, a whole fade taking twelve steps.
 */
#include "ui/HiddenByVeil.h"

#include "engine/CanvasGroup.h"
#include "engine/Graphic.h"
#include "engine/Pointer.h"

#include <algorithm>

COMPONENT(HiddenByVeil)

namespace {

constexpr int StepsBetweenLooks = 6;
constexpr float FadedInAStep = 1 / 12.0f;

// Whether the one is drawn after the other, neither being a part of it.
bool IsOver(const SceneObject& one, const SceneObject& other) {
    // Climbs to the nearest parent of the one that the other lies below too; without such a parent
    // nothing can be compared.
    const SceneObject* common = one.Parent();
    while (common && !other.IsBelow(*common)) common = common->Parent();
    if (!common) return false;
    const auto branch = [common](const SceneObject& object) {
        const SceneObject* each = &object;
        while (each->Parent() != common) each = each->Parent();
        return each->SiblingIndex();
    };
    // The later of the two branches under the common parent is drawn on top. The first test keeps
    // branch from starting at common itself, which it would never meet on its way up.
    return &other != common && branch(one) > branch(other);
}

} // namespace

bool HiddenByVeil::IsVeiled(const SceneObject& object) {
    // Somebody may speak, and then nothing below answers; that alone hides nothing.
    return std::ranges::any_of(
        object.GetWorld().Get<engine::Pointer>().ObjectsAt(object.RectOnCanvas().Center()),
        [&](const SceneObject* each) {
            const auto* graphic = each->Get<engine::Graphic>();
            return graphic && graphic->color.a > 0 && !each->IsBelow(object) && IsOver(*each, object);
        });
}

void HiddenByVeil::EachStep() {
    if (GetWorld().Now() % StepsBetweenLooks == 0) isCovered = IsVeiled(Object());
    float& alpha = Object().GetOrAdd<engine::CanvasGroup>().alpha;
    const float goal = isCovered ? 0.0f : 1.0f;
    if (alpha != goal) alpha = engine::MoveTowards({alpha, 0}, {goal, 0}, FadedInAStep).x;
}
