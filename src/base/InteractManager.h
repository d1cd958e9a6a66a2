#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

// Tells everybody who listens what a new touch fell on.
class InteractManager : public MonoSingleton<InteractManager>, public ISaveAndLoad {
public:
    // Receives the topmost interface object under every touch that begins.
    static inline Callback<SceneObject*> TouchUIObjEvents;

    int GetPriot() const override { return 98; }

    void Created() override;
    void WaitForSeconds(float seconds, Action callback);

    DESCRIBE(InteractManager, void)

private:
    Routine DoWait(float seconds, Action callback);
};

// What lies under the pointer.
class RayCaster {
public:
    // Every interface object under the touch, the topmost first; empty without a touch.
    static std::vector<SceneObject*> GetAllUIs();

    template<class T>
    static SceneObject* GetUIWithComponent() {
        for (SceneObject* object : GetAllUIs()) {
            if (object->Get<T>()) return object;
        }
        return nullptr;
    }
};
