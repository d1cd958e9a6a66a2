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
