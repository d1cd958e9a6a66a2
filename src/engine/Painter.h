#pragma once

#include "engine/Clipper.h"
#include "engine/Geometry.h"
#include "engine/Sprite.h"

#include <SDL_render.h>

#include <optional>
#include <span>
#include <vector>

namespace engine {

struct Glyph;
struct TexturePart;
struct TextLayout;
class Textures;

// What graphics draw themselves into. They speak in the units of their object, with y upwards; place,
// opacity and clipping come from the objects around them. Collects everything in order, and joins what lies
// on the same texture into one draw call.
//
// Colours are multiplied by their opacity from the file to the screen, which keeps soft edges clean.
class Painter {
public:
    explicit Painter(Textures& textures) : textures(textures) {}

    // Corners: lower left, lower right, upper right, upper left.
    struct Quad {
        Vec2 corners[4];
        Color colors[4];
    };
    static Quad MakeQuad(const Rect& area, Color color);

    void Fill(const Rect& area, Color color) { Fill(MakeQuad(area, color)); }
    void Fill(const Quad& quad);
    // The part is given as shares of the picture, counted from its lower left corner.
    void Draw(const SpritePointer& sprite, const Rect& area, Color color,
              const Rect& part = {{0, 0}, {1, 1}}) {
        Draw(sprite, MakeQuad(area, color), part);
    }
    void Draw(const SpritePointer& sprite, const Quad& quad, const Rect& part = {{0, 0}, {1, 1}});
    // A text that rests is drawn on whole pixels, so that its letters are sharp.
    void Draw(const TextLayout& text, bool resting);

    // Where the object being painted lies, in pixels of the picture.
    const Matrix& Place() const { return place; }

private:
    friend class Canvas;

    struct Batch {
        SDL_Texture* texture;
        std::size_t firstCorner;
        std::size_t firstIndex;
    };

    // Begins a picture on which a unit of the canvas is so many pixels.
    // One of many pictures may lack for a moment what has still to be read.
    void Begin(float pixelsPerUnit, bool oneOfMany);
    // With a dye everything is drawn in that colour, as opaque as in its own.
    void Enter(const Matrix& objectPlace, float objectOpacity, std::optional<Color> objectDye = {}) {
        place = objectPlace;
        opacity = objectOpacity;
        dye = objectDye;
    }
    // Draws what was collected; returns the number of draw calls.
    int Finish(SDL_Renderer& renderer);

    void DrawLetter(const Glyph& glyph, bool resting);
    void Add(const TexturePart& picture, const Quad& quad, const Rect& part);
    void SoftenEdges(SDL_Texture* texture, Corner (&corners)[4], const Rect& part);
    void AddPixels(SDL_Texture* texture, const Corner (&corners)[4]);
    bool AddHalves(SDL_Texture* texture, const Corner (&corners)[4]);
    void AddPolygon(std::span<const Corner> corners);

    Textures& textures;
    Matrix place;
    float opacity = 1;
    std::optional<Color> dye;
    float pixelsPerUnit = 1;
    bool isMoving = false;
    Clipper clipper;
    std::vector<SDL_Vertex> vertices;
    std::vector<int> indices;
    std::vector<Batch> batches;
};

} // namespace engine
