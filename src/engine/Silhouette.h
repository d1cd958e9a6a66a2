#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Sprite.h"

#include <vector>

namespace engine {

// The picture of its object catches the pointer only where something of it is seen: whoever stands behind it
// answers beside it. For pictures that are stretched to their rectangle.
class Silhouette final : public Component {
public:
    // A place in the object's own units.
    bool Covers(Vec2 place);

    DESCRIBE(Silhouette, void)

private:
    void Trace(const Sprite& picture);

    SpritePointer traced;
    int columns = 0, rows = 0;
    // From the top left, row by row
    std::vector<bool> seen;
};

} // namespace engine
