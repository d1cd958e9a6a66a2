#pragma once

#include "engine/Geometry.h"

#include <memory>
#include <string>

namespace engine {

// A picture of the game's resources. Its pixels are loaded when it is first drawn.
struct Sprite {
    // Short name: the file's name without its ending.
    std::string name;
    std::string path;
    // The size it takes on the canvas when nobody says otherwise, and the size of its file in pixels.
    Vec2 size;
    Vec2 pixels;
};

using SpritePointer = std::shared_ptr<const Sprite>;

} // namespace engine
