#pragma once

#include "engine/Component.h"
#include "engine/Pointer.h"

// Looks around with a finger, where the place is wider than the window.
class SwipedPlace : public engine::Component, public engine::PointerListener {
public:
    bool TakesDrags() const override { return true; }
    void PointerPressed(engine::Vec2 at) override;
    void PointerDragged(engine::Vec2 at) override;
};
