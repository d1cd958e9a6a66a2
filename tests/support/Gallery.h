#pragma once

#include "engine/World.h"

namespace support {

// Shows every animation, text effect, bar, list and sound of the game on a few pages, over whatever there is,
// and a page for each room with what it can do besides (gallery/Room.h). It is how we see that motion feels
// right.
void OpenGallery(engine::World& world);

} // namespace support
