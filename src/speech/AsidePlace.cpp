/*
 * Finds the place where a thought may appear and judges whether it can be seen there: no
 * CanvasGroup from it up to the root may be below full alpha, no veil may lie over it, and no news
 * place may exist anywhere below the root.
 */
#include "speech/AsidePlace.h"

#include "engine/CanvasGroup.h"
#include "ui/HiddenByVeil.h"

#include <algorithm>

COMPONENT(AsidePlace)

AsidePlace* AsidePlace::Topmost(const engine::World& world) {
    std::vector<AsidePlace*> places = world.Root().GetAllBelow<AsidePlace>();
    std::erase_if(places, [](const AsidePlace* each) { return each->IsNews(); });
    // The last one in the order of GetAllBelow counts as the topmost; null when there are none but
    // news places.
    return places.empty() ? nullptr : places.back();
}

SceneObject& AsidePlace::Subject() const {
    if (village && village->ChildCount() > 0) return village->Child(0);
    return screen ? *screen : Object();
}

bool AsidePlace::IsReady() const {
    for (const SceneObject* each = &Object(); each; each = each->Parent()) {
        const auto* group = each->Get<engine::CanvasGroup>();
        if (group && group->alpha < 1) return false;
    }
    return true;
}

bool AsidePlace::IsFree() const {
    return IsReady() && !HiddenByVeil::IsVeiled(Object()) &&
           std::ranges::none_of(GetWorld().Root().GetAllBelow<AsidePlace>(), &AsidePlace::IsNews);
}
