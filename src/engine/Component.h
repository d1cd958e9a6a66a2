#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

#include <memory>

namespace engine {

class SceneObject;
class World;

// A piece of behaviour on a scene object. Everything on screen, and every manager, is one.
//
// The engine calls, in this order: Created when the object has all its components and fields; Enabled
// whenever it becomes active, FirstStep in the first step it is active in, EachStep in every later one,
// Disabled when it stops being active, Destroyed at the end.
class Component : public Referable {
public:
    virtual void Created() {}
    virtual void Enabled() {}
    virtual void FirstStep() {}
    virtual void EachStep() {}
    virtual void Disabled() {}
    virtual void Destroyed() {}

    // A new component that looks the same, for copies of living objects; nothing for all that has logic.
    virtual std::unique_ptr<Component> CopyLook() const { return nullptr; }

    // The object that carries this component.
    SceneObject& Object() const { return *object; }
    World& GetWorld() const;

    // Runs the routine on behalf of this component: it ends when the component's object is deactivated or
    // destroyed. The first slice runs before this returns. On an inactive object nothing starts.
    Started Start(Routine routine);
    // Ends all routines that were started on this component; one that is running ends at its next wait.
    void StopRoutines();

private:
    friend class SceneObject;
    friend class World;

    // Calls one of the handlers above. What it throws ends there: one broken component does not take the
    // others along.
    void CallHandler(void (Component::*handler)());

    SceneObject* object = nullptr;
    bool stepping = false;
    bool hadFirstStep = false;
};

} // namespace engine
