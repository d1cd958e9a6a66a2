/*
 * Sorts each new touch into one on the interface or one on a collider, and tells the listeners of
 * that kind. The pointer reports the touched interface object; only when there is none are the
 * colliders searched by geometry. Waiting for a number of seconds runs as a routine on the
 * manager.
 */
#include "base/InteractManager.h"

#include "engine/CanvasGroup.h"
#include "engine/Pointer.h"

#include <algorithm>

COMPONENT(InteractManager)
COMPONENT(Collider)
COMPONENT(UISetting)

void InteractManager::Created() {
    MonoSingleton::Created();
    GetWorld().Get<engine::Pointer>().onTouch.Add(this, [](SceneObject* touched) {
        if (touched) return TouchUIObjEvents(touched);
        // A touch that begins over nothing concerns nobody.
        if (SceneObject* collider = RayCaster::CheckKickCollider()) TouchGameOjbEvents(collider);
    });
}

void InteractManager::WaitForSeconds(float seconds, Action callback) {
    Start(DoWait(seconds, std::move(callback)));
}

// The callback is taken by value, because the routine still needs it after the caller has
// returned.
Routine InteractManager::DoWait(float seconds, Action callback) {
    co_await Seconds(seconds);
    callback();
}

std::vector<SceneObject*> RayCaster::GetAllUIs() {
    const engine::Pointer& pointer = World::Current().Get<engine::Pointer>();
    return pointer.IsHeld() ? pointer.ObjectsAt(pointer.Position()) : std::vector<SceneObject*>{};
}

std::vector<SceneObject*> RayCaster::CheckAllCollider() {
    const Vec2 place = World::Current().Get<engine::Pointer>().Position();
    std::vector<SceneObject*> hit;
    for (const Collider* each : World::Current().Root().GetAllBelow<Collider>()) {
        const engine::Matrix shape = each->Object().ToCanvas();
        // The pointer's place is carried back into the object's own coordinates, so turned and
        // scaled objects are hit correctly. One that is scaled to nothing has no inverse and is
        // passed over.
        if (shape.Determinant() != 0 && each->Object().LocalRect().Contains(shape.Inverse().Apply(place)))
            hit.push_back(&each->Object());
    }
    std::ranges::reverse(hit);
    return hit;
}

SceneObject* RayCaster::CheckKickCollider() {
    const std::vector<SceneObject*> hit = CheckAllCollider();
    return hit.empty() ? nullptr : hit.front();
}

void UISetting::FirstStep() {
    GetWorld().Get<engine::Pointer>();
    Object().GetOrAdd<engine::CanvasGroup>().interactable = true;
}
