#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"

namespace engine {

// Cuts off whatever lies below its object and outside its rectangle: bar tracks, scrolling lists.
class Clip : public Component {
public:
    std::unique_ptr<Component> CopyLook() const override { return std::make_unique<Clip>(); }

    DESCRIBE(Clip, void)
};

} // namespace engine
