#pragma once

#include "base/Names.h"

// Names the room that a screen leaves for what the teacher thinks and gains: neither words nor anything to
// tap lies there. AsideStrip looks for it. News that wants all eyes leaves none: its place has no size.
class AsidePlace : public Component {
public:
    // Of a screen that has several places: the screen
    Ref<SceneObject> screen;
    // Where the village shows one place after another
    Ref<SceneObject> village;

    // What the thoughts are about that come here. They go with it.
    SceneObject& Subject() const;
    // Its screen has appeared, and does not go yet.
    bool IsReady() const;
    // Nor does news, a window or a cover lie over it.
    bool IsFree() const;

    // That of the screen on top.
    static AsidePlace* Topmost(const engine::World& world);

    DESCRIBE(AsidePlace, void, screen, village)

private:
    bool IsNews() const { return Object().SizeDelta() == Vec2(); }
};
