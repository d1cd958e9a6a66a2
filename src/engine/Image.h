#pragma once

#include "engine/Graphic.h"
#include "engine/Sprite.h"

namespace engine {

// A picture, stretched to its rectangle; with borders its corners keep their size. Without a sprite it is a
// plain rectangle of its colour.
class Image : public Graphic {
public:
    SpritePointer sprite;
    // Nine-part borders in canvas units.
    Sides borders;
    // Fits the sprite into the rectangle instead of stretching it.
    bool keepShape = false;

    void Paint(Painter& painter) override;
    std::unique_ptr<Component> CopyLook() const override { return CopyOfLook(*this); }

    DESCRIBE(Image, Graphic, sprite, borders, keepShape)
};

} // namespace engine
