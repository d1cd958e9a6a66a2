#pragma once

#include <SDL_surface.h>

#include <memory>

namespace engine {

struct FreeSurface {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
// A picture in memory. Ours have four bytes a pixel: blue, green, red and opacity.
using SurfacePointer = std::unique_ptr<SDL_Surface, FreeSurface>;

// An empty one.
SurfacePointer MakeSurface(int width, int height);
// Multiplies the colours by their opacity.
void Premultiply(SDL_Surface& surface);

const Uint32* RowOf(const SDL_Surface& surface, int y);
Uint32* RowOf(SDL_Surface& surface, int y);

} // namespace engine
