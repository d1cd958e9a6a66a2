#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Geometry.h"

namespace engine {

class Painter;

// Something that can be seen, in the rectangle of its object.
class Graphic : public Component {
public:
    Color color;
    // Whether a press on the rectangle ends here, also when nothing is to be seen. Off for all that floats
    // by.
    bool catchesPointer = false;

    // Draws itself in the object's own units, around its pivot.
    virtual void Paint(Painter& painter) = 0;

    DESCRIBE(Graphic, void, color, catchesPointer)
};

// A copy is there to be seen: whatever lies under it takes the pointer.
template<std::derived_from<Graphic> T>
std::unique_ptr<T> CopyOfLook(const T& original) {
    std::unique_ptr<T> copy = CopyOf(original);
    copy->catchesPointer = false;
    return copy;
}

} // namespace engine
