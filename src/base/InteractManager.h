#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

// Tells everybody who listens what a new touch fell on.
class InteractManager : public MonoSingleton<InteractManager>, public ISaveAndLoad {
public:
    // Receives the topmost interface object under every touch that begins.
    static inline Callback<SceneObject*> TouchUIObjEvents;
    // Receives the collider under a new touch that no interface object lies under.
    static inline Callback<SceneObject*> TouchGameOjbEvents;

    int GetPriot() const override { return 98; }

    void Created() override;
    void WaitForSeconds(float seconds, Action callback);

    DESCRIBE(InteractManager, void)

private:
    Routine DoWait(float seconds, Action callback);
};

// Lets a touch fall on a thing of the scene that is no part of the interface: on the rectangle of its object.
class Collider : public Component {
public:
    DESCRIBE(Collider, void)
};

// Readies what lies below its object for touches, in a scene that has no managers.
class UISetting : public Component {
public:
    void FirstStep() override;

    DESCRIBE(UISetting, void)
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

    // The colliders, the topmost first, and the first of them.
    static std::vector<SceneObject*> CheckAllCollider();
    static SceneObject* CheckKickCollider();
    template<class T>
    static SceneObject* GetColliderWithComponent() {
        for (SceneObject* object : CheckAllCollider()) {
            if (object->Get<T>()) return object;
        }
        return nullptr;
    }
};
