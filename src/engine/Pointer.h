#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Ref.h"
#include "engine/World.h"

#include <deque>
#include <vector>

namespace engine {

// Hears the pointer on its object, and on what lies below it unless something there hears it first.
class PointerListener {
public:
    virtual ~PointerListener() = default;
    virtual void PointerEntered() {}
    virtual void PointerLeft() {}
    // Pressed and released here, without a drag in between.
    virtual void PointerClicked() {}
    // A press began here; until its release all moves come here, wherever they lead. Canvas units.
    virtual void PointerPressed(Vec2) {}
    virtual void PointerDragged(Vec2) {}
    virtual void PointerReleased(Vec2) {}
    // Whether it wants the drags that begin on anything it contains, as a scrolling list does.
    virtual bool TakesDrags() const { return false; }
    // Whether it took the turn of the wheel; otherwise whatever contains it is asked.
    virtual bool PointerScrolled(float) { return false; }
};

// The mouse, or the first finger: one and the same for the game.
class Pointer : public Service {
public:
    explicit Pointer(World& world);

    // What the window reports, in canvas units from the middle. A press and its release within one step are
    // spread over two.
    void Move(Vec2 to);
    void Press();
    void Release();
    void Scroll(float notches);

    Vec2 Position() const { return position; }
    bool IsHeld() const { return held; }
    // Only in the first step of a touch.
    bool WentDown() const { return wentDown; }
    // Whoever hears of a touch in onTouch may keep it: nobody else hears of it.
    void KeepTouch();

    // All objects whose graphics catch the pointer at that place, the topmost first.
    std::vector<SceneObject*> ObjectsAt(Vec2 at) const;
    SceneObject* TopmostAt(Vec2 at) const;

    // Raised in the step a touch begins, before anything on screen hears of it: the topmost object, if any.
    Callback<SceneObject*> onTouch;

private:
    struct Report {
        enum Kind { Moved, Pressed, Released, Scrolled } kind;
        Vec2 position = {};
        float notches = 0;
    };

    void RunStep();
    void Begin();
    void Drag();
    void End();
    void Turn(float notches);
    void UpdateHover(SceneObject* topmost);

    World& world;
    std::deque<Report> reports;
    Vec2 position;
    bool held = false;
    bool wentDown = false;
    bool dragged = false;
    Vec2 pressedAt;
    Ref<Component> pressedListener;
    Ref<Component> dragListener;
    Ref<Component> hovered;
};

// Whether buttons on this object work: no group around it is switched off.
bool IsInteractable(const SceneObject& object);

} // namespace engine
