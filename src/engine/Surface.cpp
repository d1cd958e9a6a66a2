/*
 * Makes 32-bit surfaces, multiplies their colours in place and finds the start of a pixel row.
 */
#include "engine/Surface.h"

#include <cstddef>
#include <new>
#include <utility>

namespace engine {

SurfacePointer MakeSurface(int width, int height) {
    SurfacePointer surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
    // Callers get a surface or an exception, so they need no check for null.
    if (!surface) throw std::bad_alloc();
    return surface;
}

void Premultiply(SDL_Surface& surface) {
    SDL_PremultiplyAlpha(surface.w, surface.h, SDL_PIXELFORMAT_ARGB8888, surface.pixels, surface.pitch,
                         SDL_PIXELFORMAT_ARGB8888, surface.pixels, surface.pitch);
}

const Uint32* RowOf(const SDL_Surface& surface, int y) {
    // The pitch counts bytes and may exceed four times the width, so the step is taken in chars.
    return reinterpret_cast<const Uint32*>(static_cast<const char*>(surface.pixels) +
                                           static_cast<std::ptrdiff_t>(y) * surface.pitch);
}
Uint32* RowOf(SDL_Surface& surface, int y) {
    return const_cast<Uint32*>(RowOf(std::as_const(surface), y));
}

} // namespace engine
