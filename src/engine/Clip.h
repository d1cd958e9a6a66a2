#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"

namespace engine {

// Cuts off whatever lies below its object and outside its rectangle: bar tracks, scrolling lists.
class Clip final : public Component {
public:
    // Of the rectangle's corners, for tracks with round ends.
    float radius = 0;

    std::unique_ptr<Component> CopyLook() const override { return CopyOf(*this); }

    DESCRIBE(Clip, void, radius)
};

} // namespace engine
