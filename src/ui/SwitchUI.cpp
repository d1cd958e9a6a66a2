/*
 * Slides pages between three marks under BG. InitSwichAni has to come first: it gives the pages
 * their parent, centres one and parks the others hidden. SwichAni then moves both pages over the
 * same TurnTime.
 */
#include "ui/SwitchUI.h"

#include "engine/Tweens.h"

COMPONENT(SwitchUI)

namespace {

constexpr float TurnTime = 0.5f;

} // namespace

void SwitchUI::EachStep() {
    if (currentDisplay && !currentDisplay->IsActiveSelf()) currentDisplay->SetActive(true);
}

void SwitchUI::InitSwichAni(SceneObject& shown, const std::vector<Ref<SceneObject>>& others) {
    shown.SetParent(*BG);
    shown.SetLocalPosition(CenterPos->LocalPosition());
    shown.SetActive(true);
    currentDisplay = &shown;
    for (const Ref<SceneObject>& page : others) {
        page->SetParent(*BG);
        page->SetLocalPosition(RightPos->LocalPosition());
        page->SetActive(false);
    }
}

void SwitchUI::SwichAni(SceneObject& next, PellFramworkEvent<> atEnd) {
    engine::Tweens& tweens = GetWorld().Get<engine::Tweens>();
    // Turning to the page already shown only brings it in again; sliding it out as well would hide
    // it at the end.
    if (const Ref<SceneObject> last = currentDisplay; last && !(last == &next)) {
        tweens.MoveLocal(*last, LeftPos->LocalPosition(), TurnTime, [last] {
            if (last) last->SetActive(false);
        });
    }
    next.SetLocalPosition(RightPos->LocalPosition());
    next.SetActive(true);
    tweens.MoveLocal(next, CenterPos->LocalPosition(), TurnTime, std::move(atEnd));
    currentDisplay = &next;
}
