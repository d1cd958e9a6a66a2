#include "base/InteractManager.h"

#include "engine/Pointer.h"

COMPONENT(InteractManager)

void InteractManager::Created() {
    MonoSingleton::Created();
    // A touch that begins over nothing concerns nobody.
    GetWorld().Get<engine::Pointer>().onTouch.Add(this, [](SceneObject* touched) {
        if (touched) TouchUIObjEvents(touched);
    });
}

void InteractManager::WaitForSeconds(float seconds, Action callback) {
    Start(DoWait(seconds, std::move(callback)));
}

Routine InteractManager::DoWait(float seconds, Action callback) {
    co_await Seconds(seconds);
    callback();
}

std::vector<SceneObject*> RayCaster::GetAllUIs() {
    const engine::Pointer& pointer = World::Current().Get<engine::Pointer>();
    return pointer.IsHeld() ? pointer.ObjectsAt(pointer.Position()) : std::vector<SceneObject*>{};
}
