/*
 * Collects fills, sprites and letters as triangles in pixels and hands them to SDL at the end.
 * Shapes are moved by place and faded by opacity, then go through AddPixels, which halves large
 * ones where drawing is done by hand, cuts them with the clipper and joins them into batches.
 * Begin comes before the shapes of a picture and Finish after them; Enter sets place, opacity and
 * dye for what follows. The order of drawing is kept, so a change of texture opens a new batch.
 */
#include "engine/Painter.h"

#include "engine/Fonts.h"
#include "engine/Text.h"
#include "engine/Textures.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

constexpr float HalfSeen = 0.5f;
// Larger letters are stretched.
constexpr int LargestLetter = 400;
// In pixels, where the processor draws.
constexpr float LargestPiece = 200;

Vec2 Round(Vec2 point) {
    return {std::round(point.x), std::round(point.y)};
}

// Multiplies the channels by the alpha, except when drawing by hand, where they go out plain. Full
// red at alpha 0.5 becomes 128 in the first case and 255 in the second; the alpha byte is 128 in
// both.
SDL_Color ColorFor(const Textures& textures, const Color& color) {
    const float alpha = std::clamp(color.a, 0.0f, 1.0f);
    const float share = textures.AreDrawnByHand() ? 1 : alpha;
    const auto byte = [](float value) { return static_cast<Uint8>(value * 255 + 0.5f); };
    const auto channel = [&](float value) { return byte(std::clamp(value, 0.0f, 1.0f) * share); };
    return {channel(color.r), channel(color.g), channel(color.b), byte(alpha)};
}

Corner Middle(const Corner& a, const Corner& b) {
    return {(a.position + b.position) * 0.5f, (a.texture + b.texture) * 0.5f, Lerp(a.color, b.color, 0.5f)};
}

} // namespace

Painter::Quad Painter::MakeQuad(const Rect& area, Color color) {
    return {{area.min, {area.max.x, area.min.y}, area.max, {area.min.x, area.max.y}},
            {color, color, color, color}};
}

void Painter::Begin(float newPixelsPerUnit, bool oneOfMany) {
    pixelsPerUnit = newPixelsPerUnit;
    isMoving = oneOfMany;
    clipper.Clear();
    vertices.clear();
    indices.clear();
    batches.clear();
}

void Painter::Fill(const Quad& quad) {
    // Passes on the texture of the last batch: if the white part lies on that one, the fill joins
    // the batch instead of opening another.
    const TexturePart white = textures.White(batches.empty() ? nullptr : batches.back().texture);
    Add(white, quad, {{0, 0}, {1, 1}});
}

void Painter::Draw(const SpritePointer& sprite, const Quad& quad, const Rect& part) {
    const auto lengthOf = [&](int from, int to) {
        return (place.Apply(quad.corners[to]) - place.Apply(quad.corners[from])).Length();
    };
    const Vec2 pixels = sprite->pixels * part.Size();
    // How many pixels of the picture fall on one of the screen, by the axis that shrinks less: 400
    // by 300 drawn as 100 by 100 gives 3, not 4.
    const float timesSmaller = std::min(pixels.x / lengthOf(0, 1), pixels.y / lengthOf(0, 3));
    // While a screen is still fading in, nobody misses what is on it.
    const TexturePart picture = textures.Find(sprite, timesSmaller, isMoving && opacity < HalfSeen);
    if (picture.texture) Add(picture, quad, part);
}

void Painter::Add(const TexturePart& picture, const Quad& quad, const Rect& part) {
    // A picture may cover only a region of its texture, so shares are scaled into that region:
    // with origin 0.5 and size 0.25, a share of 0.5 lands at 0.625.
    const Vec2 origin = picture.part.min;
    const Vec2 size = picture.part.Size();
    const Vec2 shares[4] = {part.min, {part.max.x, part.min.y}, part.max, {part.min.x, part.max.y}};
    Corner corners[4];
    for (int i = 0; i < 4; ++i) {
        corners[i] = {place.Apply(quad.corners[i]), origin + size * shares[i], quad.colors[i]};
        corners[i].color.a *= opacity;
    }
    const bool upright =
        corners[0].position.y == corners[1].position.y && corners[0].position.x == corners[3].position.x;
    // Must come before AddPixels, since it also pulls these corners inwards to make room for the
    // strip.
    if (!upright) SoftenEdges(picture.texture, corners, part);
    AddPixels(picture.texture, corners);
}

// The sides of a turned picture would be stairs. They are drawn half a pixel further in, with a strip around
// them that fades out within one pixel. Only those sides that are a border of the whole picture.
void Painter::SoftenEdges(SDL_Texture* texture, Corner (&corners)[4], const Rect& part) {
    // A step of half a pixel along a side: (30, 40) is 50 long and gives (0.3, 0.4). Sides of one
    // pixel or less give no step, as pulling in both ends would leave nothing between them.
    const auto halfPixel = [&](int from, int to) {
        const Vec2 way = corners[to].position - corners[from].position;
        const float length = way.Length();
        return length > 1 ? way * (0.5f / length) : Vec2{};
    };
    const Vec2 right = halfPixel(0, 1), up = halfPixel(0, 3);
    // A side inside the picture gets no step, so neighbouring parts of one picture still meet
    // there without a gap.
    const Vec2 toLeft = part.min.x <= 0 ? -right : Vec2{}, toRight = part.max.x >= 1 ? right : Vec2{};
    const Vec2 toBottom = part.min.y <= 0 ? -up : Vec2{}, toTop = part.max.y >= 1 ? up : Vec2{};
    const Vec2 outwards[4] = {toLeft + toBottom, toRight + toBottom, toRight + toTop, toLeft + toTop};
    Corner faded[4];
    for (int i = 0; i < 4; ++i) {
        // The copy keeps its texture position, so the strip carries on the colours of the
        // picture's border while it fades.
        faded[i] = corners[i];
        faded[i].position += outwards[i];
        faded[i].color.a = 0;
        corners[i].position -= outwards[i];
    }
    // In the order of the corners: side i runs from corner i to the next one.
    const Vec2 sides[4] = {toBottom, toRight, toTop, toLeft};
    for (int i = 0; i < 4; ++i) {
        const int next = (i + 1) % 4;
        if (sides[i] != Vec2{}) AddPixels(texture, {corners[i], corners[next], faded[next], faded[i]});
    }
}

void Painter::Draw(const TextLayout& text, bool resting) {
    for (const Glyph& glyph : text.glyphs) {
        if (glyph.shape >= 0) DrawLetter(glyph, resting);
    }
}

void Painter::DrawLetter(const Glyph& glyph, bool resting) {
    const Fonts::Shape& shape = textures.GetFonts().GetShape(glyph.shape);
    const Vec2 lowerLeft = place.Apply(glyph.corners[0]);
    const Vec2 up = place.Apply(glyph.corners[3]) - lowerLeft;
    const Vec2 across = place.Apply(glyph.corners[1]) - lowerLeft;
    // The width is a divisor below.
    if (shape.width <= 0 || up == Vec2{}) return;

    // A text that grows or shrinks is drawn from the letters of its usual size: else each picture would need
    // new ones. A turned text is drawn from letters twice as fine.
    const bool upright = up.x == 0 && across.y == 0;
    // A size of 20 at 1.5 pixels per unit asks for letters of 30 pixels, or 60 when turned. Only a
    // resting text goes by its height on the screen.
    const float height = (resting ? up.Length() : shape.size * pixelsPerUnit) * (upright ? 1.0f : 2.0f);
    const int size = std::clamp(static_cast<int>(std::lround(height)), 1, LargestLetter);
    const Textures::Letter& letter = textures.FindLetter(glyph.shape, size);
    if (!letter.picture.texture) return;

    // One pixel of the letter's picture to the right and upwards, as it lies on the screen.
    Vec2 pixelRight = across * (shape.size / (shape.width * static_cast<float>(size)));
    // up spans the full font size, but across only the width of this shape, so that one is scaled
    // to the font size first: 15 pixels for a width of 10 at font size 20 make 30, which is one
    // pixel each at size 30.
    Vec2 pixelUp = up / static_cast<float>(size);
    Vec2 pen = lowerLeft + up * Fonts::Baseline;
    // In pixels y points down, so a letter that stands upright has a negative up.y. With steps of
    // exactly one pixel and a rounded pen, the letter's pixels fall on those of the screen; a
    // width more than about 5% off is left stretched.
    if (resting && upright && up.y < 0 && std::abs(pixelRight.x - 1) < 0.05f) {
        pixelRight = {1, 0};
        pixelUp = {0, -1};
        pen = Round(pen);
    }
    const Vec2 upperLeft =
        pen + pixelRight * static_cast<float>(letter.left) + pixelUp * static_cast<float>(letter.top);
    const Vec2 right = pixelRight * static_cast<float>(letter.width);
    const Vec2 down = -pixelUp * static_cast<float>(letter.height);
    const Rect& part = letter.picture.part;
    Corner corners[4] = {{upperLeft + down, part.min, glyph.colors[0]},
                         {upperLeft + down + right, {part.max.x, part.min.y}, glyph.colors[1]},
                         {upperLeft + right, part.max, glyph.colors[2]},
                         {upperLeft, {part.min.x, part.max.y}, glyph.colors[3]}};
    // The corners are in pixels already. Add would apply place a second time, so the opacity is
    // applied here and Add is passed over.
    for (Corner& corner : corners) corner.color.a *= opacity;
    AddPixels(letter.picture.texture, corners);
}

void Painter::AddPixels(SDL_Texture* texture, const Corner (&corners)[4]) {
    // AddHalves calls back into this method with each half, until the pieces are small enough to
    // go on below.
    if (textures.AreDrawnByHand() && AddHalves(texture, corners)) return;
    const Clipper::Result left = clipper.Cut(corners);
    if (left == Clipper::Result::Nothing) return;
    // Comes after the cut, so that a shape clipped away entirely opens no batch.
    if (batches.empty() || batches.back().texture != texture) {
        batches.push_back({texture, vertices.size(), indices.size()});
    }
    if (left == Clipper::Result::Whole) {
        AddPolygon(corners);
    } else {
        clipper.ForEachPiece([&](std::span<const Corner> piece) { AddPolygon(piece); });
    }
}

// False for what is small enough.
bool Painter::AddHalves(SDL_Texture* texture, const Corner (&corners)[4]) {
    const auto& [lowerLeft, lowerRight, upperRight, upperLeft] = corners;
    const float width = (lowerRight.position - lowerLeft.position).Length();
    const float height = (upperLeft.position - lowerLeft.position).Length();
    if (std::max(width, height) <= LargestPiece) return false;
    // Halves the longer side: 600 by 100 becomes two of 300, then four of 150. Both halves share
    // the same middle corners, so they meet exactly.
    if (width > height) {
        const Corner below = Middle(lowerLeft, lowerRight), above = Middle(upperLeft, upperRight);
        AddPixels(texture, {lowerLeft, below, above, upperLeft});
        AddPixels(texture, {below, lowerRight, upperRight, above});
    } else {
        const Corner left = Middle(lowerLeft, upperLeft), right = Middle(lowerRight, upperRight);
        AddPixels(texture, {lowerLeft, lowerRight, right, left});
        AddPixels(texture, {left, right, upperRight, upperLeft});
    }
    return true;
}

// Lays a fan of triangles around the first corner: five corners give 0 1 2, 0 2 3 and 0 3 4. Needs
// at least three corners and an open batch.
void Painter::AddPolygon(std::span<const Corner> corners) {
    const std::size_t firstVertex = vertices.size();
    vertices.resize(firstVertex + corners.size());
    SDL_Color color{};
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Corner& corner = corners[i];
        // Neighbouring corners of one colour share the conversion. A dye replaces the colour but
        // keeps the corner's alpha, which already holds the opacity.
        if (i == 0 || corner.color != corners[i - 1].color)
            color = ColorFor(textures, dye ? dye->WithAlpha(corner.color.a) : corner.color);
        vertices[firstVertex + i] = {
            {corner.position.x, corner.position.y}, color, {corner.texture.x, corner.texture.y}};
    }
    // Indices count from the start of the batch, because Finish moves the vertex pointer there:
    // vertex 104 in a batch that begins at 100 is 4.
    const int first = static_cast<int>(firstVertex - batches.back().firstCorner);
    std::size_t next = indices.size();
    indices.resize(next + 3 * (corners.size() - 2));
    for (int i = 1; i + 1 < static_cast<int>(corners.size()); ++i) {
        indices[next++] = first;
        indices[next++] = first + i;
        indices[next++] = first + i + 1;
    }
}

int Painter::Finish(SDL_Renderer& renderer) {
    for (std::size_t i = 0; i < batches.size(); ++i) {
        const Batch& batch = batches[i];
        // A batch stores only where it begins; it ends where the next one begins, or with the
        // vectors.
        const bool last = i + 1 == batches.size();
        const std::size_t endCorner = last ? vertices.size() : batches[i + 1].firstCorner;
        const std::size_t endIndex = last ? indices.size() : batches[i + 1].firstIndex;
        SDL_RenderGeometry(&renderer, batch.texture, vertices.data() + batch.firstCorner,
                           static_cast<int>(endCorner - batch.firstCorner), indices.data() + batch.firstIndex,
                           static_cast<int>(endIndex - batch.firstIndex));
    }
    return static_cast<int>(batches.size());
}

} // namespace engine
