#pragma once

#include "base/Names.h"
#include "engine/Graphic.h"

// A way on the map, in dashes that bend a little, as one draws it with a pencil.
class FootPath : public engine::Graphic {
public:
    Color edge;
    float width = 10;

    // Both ends are places of the scene, in scene units. It bends to its upper side, or to the lower one.
    void Lead(Vec2 from, Vec2 to, bool above = true);
    // A share of the way, from 0 to 1, as a place of the scene
    Vec2 PlaceAt(float share) const;
    // Draws itself from its start to its end.
    Routine Grow(float duration);

    void Paint(engine::Painter& painter) override;

    DESCRIBE(FootPath, engine::Graphic, edge, width)

private:
    // In canvas units, from the object's own place
    Vec2 At(float share) const;
    Vec2 SideAt(float share) const;

    Vec2 end;
    Vec2 bend;
    // How much of it has been drawn.
    float drawn = 1;
};
