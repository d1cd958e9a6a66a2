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

} // namespace engine
