/*
 * Turns letters into widths, numbered shapes and white pictures by way of SDL_ttf. A weight's face
 * is opened at its first use and holds two fonts: one stays at the measuring size and supplies the
 * advances, the other is set to the pixel size a picture is wanted in. FindShape numbers a letter
 * at a size and takes its width from Advance, while Draw renders anew at each call and keeps
 * nothing.
 */
#include "engine/Fonts.h"

#include "engine/Log.h"
#include "engine/Resources.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <bit>
#include <stdexcept>

namespace engine {

namespace {

// Widths are read at this size, so that a text breaks its lines alike in a small and in a large window.
constexpr int MeasuringSize = 1000;

struct CloseFont {
    void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
};
using FontPointer = std::unique_ptr<TTF_Font, CloseFont>;

FontPointer Open(bool bold) {
    const auto file =
        Resources::Folder() / "Fonts" / (bold ? "LXGWWenKai-Bold.ttf" : "LXGWWenKai-Regular.ttf");
    FontPointer font(TTF_OpenFont(file.c_str(), MeasuringSize));
    if (!font) throw std::runtime_error("the font is missing: " + file.string());
    TTF_SetFontHinting(font.get(), TTF_HINTING_NONE);
    return font;
}

// The part of a letter's picture that has ink.
SDL_Rect InkOf(const SDL_Surface& surface) {
    int left = surface.w, right = 0, top = surface.h, bottom = 0;
    for (int y = 0; y < surface.h; ++y) {
        const Uint32* row = RowOf(surface, y);
        for (int x = 0; x < surface.w; ++x) {
            if (row[x] >> 24 == 0) continue;
            left = std::min(left, x);
            right = std::max(right, x + 1);
            top = std::min(top, y);
            bottom = y + 1;
        }
    }
    // Without ink, left is still the full width and right is 0, so the sizes are held at 0 instead
    // of going negative.
    return {left, top, std::max(0, right - left), std::max(0, bottom - top)};
}

} // namespace

struct Fonts::Face {
    explicit Face(bool bold) : measuring(Open(bold)), drawing(Open(bold)) {}

    FontPointer measuring;
    FontPointer drawing;
    // The size that the drawing font is set to now; Open leaves it at MeasuringSize.
    int drawingSize = MeasuringSize;
    std::unordered_map<char32_t, float> advances;
};

Fonts::Fonts(World&) {
    if (TTF_Init() != 0) throw std::runtime_error(std::string("no fonts: ") + TTF_GetError());
}

// Members are destroyed only after this body, so the faces go by hand: their fonts must be closed
// before TTF_Quit.
Fonts::~Fonts() {
    faces[0].reset();
    faces[1].reset();
    TTF_Quit();
}

Fonts::Face& Fonts::GetFace(bool bold) {
    std::unique_ptr<Face>& face = faces[bold];
    if (!face) face = std::make_unique<Face>(bold);
    return *face;
}

float Fonts::Advance(char32_t letter, bool bold) {
    Face& face = GetFace(bold);
    const auto [entry, isNew] = face.advances.try_emplace(letter, 0.0f);
    if (isNew) {
        // Remains if the metrics cannot be read, which makes the letter as wide as the font size:
        // 1000 / 1000 = 1.
        int advance = MeasuringSize;
        if (!TTF_GlyphIsProvided32(face.measuring.get(), letter)) {
            log::Warning("the font lacks the letter U+" + std::to_string(static_cast<unsigned>(letter)));
        }
        TTF_GlyphMetrics32(face.measuring.get(), letter, nullptr, nullptr, nullptr, nullptr, &advance);
        entry->second = static_cast<float>(advance) / MeasuringSize;
    }
    return entry->second;
}

int Fonts::FindShape(char32_t letter, bool bold, float size) {
    // The size's bits fill the upper half, the weight is bit 31 and the letter lies below it.
    // Unicode ends at 0x10FFFF, so the parts never overlap.
    const std::uint64_t key = static_cast<std::uint64_t>(std::bit_cast<std::uint32_t>(size)) << 32 |
                              static_cast<std::uint64_t>(bold) << 31 | letter;
    const auto [entry, isNew] = shapeNumbers.try_emplace(key, static_cast<int>(shapes.size()));
    // The number was taken before this line, so it is the new shape's index. The vector may move
    // as it grows: a number outlasts that, a reference from GetShape does not.
    if (isNew) shapes.push_back({letter, bold, size, Advance(letter, bold) * size});
    return entry->second;
}

Fonts::Letter Fonts::Draw(char32_t letter, bool bold, int pixels) {
    Face& face = GetFace(bold);
    TTF_Font* font = face.drawing.get();
    if (face.drawingSize != pixels) {
        TTF_SetFontSize(font, pixels);
        face.drawingSize = pixels;
    }
    const SurfacePointer whole(TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255}));
    if (!whole) return {};
    SDL_Rect ink = InkOf(*whole);
    if (ink.w == 0) return {};

    // The rendered surface begins at the pen, or at minX for a letter that reaches left of it, and
    // its baseline lies ascent rows down. Ink at column 3 and row 10 under an ascent of 40 gives
    // left 3 + 0 - 1 = 2 and top 40 - 10 + 1 = 31.
    int minX = 0, maxY = 0;
    TTF_GlyphMetrics32(font, letter, &minX, nullptr, nullptr, &maxY, nullptr);
    const int ascent = std::max(TTF_FontAscent(font), maxY);
    // With an empty border, so that a turned letter has smooth edges.
    Letter drawn{MakeSurface(ink.w + 2, ink.h + 2), ink.x + std::min(minX, 0) - 1, ascent - ink.y + 1};
    SDL_Rect inside{1, 1, ink.w, ink.h};
    // The blit has to copy the pixels unchanged. Blending would already multiply the colour by the
    // opacity, and Premultiply would do it a second time.
    SDL_SetSurfaceBlendMode(whole.get(), SDL_BLENDMODE_NONE);
    SDL_BlitSurface(whole.get(), &ink, drawn.picture.get(), &inside);
    Premultiply(*drawn.picture);
    return drawn;
}

} // namespace engine
