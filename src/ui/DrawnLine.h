#pragma once

#include "base/Names.h"
#include "engine/Graphic.h"

// A straight line between the game's pictures, such as the one from a tool to the card it helps. Its two ends
// are places of the scene, in scene units.
class DrawnLine : public engine::Graphic {
public:
    // Canvas units.
    float width = 8;
    // A stroke from left to right, in white; plain without one.
    SpritePointer stroke;

    static DrawnLine& Draw(const engine::TemplatePointer& look, Vec2 start, Vec2 end, Color color,
                           SceneObject& parent);
    // A line whose head belongs to it, and goes with it.
    static DrawnLine& DrawArrow(const engine::TemplatePointer& look, Vec2 start, Vec2 end, Color color,
                                SceneObject& parent);

    // Draws itself from its start to its end, and its head last.
    Routine Grow(float duration);
    // Pales evenly and is destroyed.
    Routine FadeAndDestroyLine(float duration);

    void Paint(engine::Painter& painter) override;

    // For whoever builds on it
    Vec2 StartPoint() const { return Object().WorldPosition(); }
    Vec2 EndPoint() const;

    DESCRIBE(DrawnLine, engine::Graphic, width, stroke)

private:
    // From the object's own place, in its own units.
    Vec2 way;
    // How much of it has been drawn.
    float drawn = 1;
};
