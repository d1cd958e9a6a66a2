/*
 * Cuts polygons to a stack of convex shapes, each stored as the lines around it. Add turns a
 * placed rectangle into such lines in pixels, and KeepFirst takes the latest shapes off again. Cut
 * first looks for the cheap answers, wholly inside or wholly outside, and otherwise cuts the quad
 * by one shape after another. What is left stays in pieces until the next Cut that has to divide
 * something. The working lists are members so that their memory is used again.
 */
#include "engine/Clipper.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace engine {

namespace {

// A rounded corner is made of so many straight pieces.
constexpr int PiecesPerCorner = 8;

// The outline of a rectangle, counter-clockwise from its lower left corner.
template<class Function>
void ForEachOutlinePoint(const Rect& area, float radius, Function function) {
    const Vec2 size = area.Size();
    // At most half the shorter side: a bar of 100 by 20 with radius 30 gets 10, and so round ends.
    radius = std::min({radius, size.x / 2, size.y / 2});
    const Vec2 inset{radius, radius};
    const Rect inner{area.min + inset, area.max - inset};
    const Vec2 centers[4] = {inner.min, {inner.max.x, inner.min.y}, inner.max, {inner.min.x, inner.max.y}};
    const int points = radius > 0 ? PiecesPerCorner : 0;
    for (int corner = 0; corner < 4; ++corner) {
        for (int i = 0; i <= points; ++i) {
            // In quarter turns: the lower left corner runs from 2 to 3, from its left end to its
            // bottom. Without a radius there is one point per corner, and the angle does not
            // matter.
            const float quarters = 2 + corner + (points > 0 ? static_cast<float>(i) / points : 0);
            const float angle = quarters * std::numbers::pi_v<float> / 2;
            function(centers[corner] + Vec2{std::cos(angle), std::sin(angle)} * radius);
        }
    }
}

} // namespace

void Clipper::Pieces::Clear() {
    corners.clear();
    ends.clear();
}

void Clipper::Pieces::Add(std::span<const Corner> added) {
    // Fewer than three corners enclose nothing, as when a cut has left none.
    if (added.size() < 3) return;
    corners.insert(corners.end(), added.begin(), added.end());
    // The index after the piece's last corner: two quads give 4 and 8.
    ends.push_back(corners.size());
}

void Clipper::Clear() {
    lines.clear();
    shapes.clear();
}

void Clipper::KeepFirst(std::size_t count) {
    if (count == shapes.size()) return;
    // The lines of later shapes lie behind those of earlier ones, so both lists can be cut short
    // at the end. The count must not exceed Count().
    lines.resize(shapes[count].firstLine);
    shapes.resize(count);
}

void Clipper::Add(const Rect& area, float radius, const Matrix& place) {
    const bool smooth = radius > 0;
    const Vec2 middle = place.Apply(area.Center());
    const std::size_t first = lines.size();
    std::array<Vec2, 2> ends; // the first point, and the one before
    bool begun = false;
    const auto addLine = [&](Vec2 from, Vec2 to) {
        const Vec2 side = to - from;
        const float length = side.Length();
        // Points that fall together give no direction to divide by.
        if (length == 0) return;
        // From (0, 0) to (10, 0) the normal is (0, 1), and (5, 3) has depth 3. Were the middle at
        // (5, -3), its depth of -3 would turn the line around.
        Line line{{-side.y / length, side.x / length}, 0};
        line.distance = line.DepthOf(from);
        // A mirrored object runs around the other way.
        if (line.DepthOf(middle) < 0) line = {-line.normal, -line.distance};
        // A smooth outline fades from half a pixel outside to half a pixel inside.
        if (smooth) line.distance -= 0.5f;
        lines.push_back(line);
    };
    ForEachOutlinePoint(area, radius, [&](Vec2 point) {
        point = place.Apply(point);
        if (begun) {
            addLine(ends[1], point);
        } else {
            ends[0] = point;
        }
        ends[1] = point;
        begun = true;
    });
    // Closes the outline.
    addLine(ends[1], ends[0]);
    shapes.push_back({first, lines.size() - first, smooth});
}

Clipper::Result Clipper::Cut(std::span<const Corner> quad) {
    bool whole = true;
    for (const Shape& shape : shapes) {
        // A smooth shape has faded in fully only at depth 1, so less than that is not whole.
        const float enough = shape.smooth ? 1 : 0;
        for (const Line& line : std::span(lines).subspan(shape.firstLine, shape.lineCount)) {
            bool anyInside = false;
            for (const Corner& corner : quad) {
                const float depth = line.DepthOf(corner.position);
                anyInside = anyInside || depth > 0;
                whole = whole && depth >= enough;
            }
            // One line with all corners on its outer side is enough, as the shape is convex. A
            // quad just past a corner may slip through this test and end up as Pieces with none in
            // them.
            if (!anyInside) return Result::Nothing;
        }
    }
    if (whole) return Result::Whole;

    pieces.Clear();
    pieces.Add(quad);
    // Each shape cuts what the one before has left; without any shape, Whole was returned above.
    for (const Shape& shape : shapes) {
        nextPieces.Clear();
        ForEachPiece([&](std::span<const Corner> each) { CutPiece(each, shape); });
        std::swap(pieces, nextPieces);
    }
    return Result::Pieces;
}

void Clipper::CutPiece(std::span<const Corner> whole, const Shape& shape) {
    const std::span<const Line> outline = std::span(lines).subspan(shape.firstLine, shape.lineCount);
    piece.assign(whole.begin(), whole.end());
    for (Line line : outline) {
        // Moves a copy of the line one pixel inwards, leaving the part that keeps its full colour.
        // CutRim adds the rest.
        if (shape.smooth) line.distance += 1;
        CutAlong(line);
    }
    nextPieces.Add(piece);
    if (shape.smooth) CutRim(whole, outline);
}

// The outermost pixel of the shape, one stretch for each line: there everything fades out.
void Clipper::CutRim(std::span<const Corner> whole, std::span<const Line> outline) {
    for (std::size_t i = 0; i < outline.size(); ++i) {
        const Line& line = outline[i];
        const bool near = std::any_of(whole.begin(), whole.end(), [&](const Corner& corner) {
            return line.DepthOf(corner.position) < 1;
        });
        if (!near) continue;
        piece.assign(whole.begin(), whole.end());
        CutAlong(line);
        // The same line seen from the other side and shifted, with depth 1 - d for a depth of d:
        // it keeps what is at most one pixel deep.
        CutAlong({-line.normal, -line.distance - 1});
        // The difference of two lines is positive where this one is the nearer. So neighbouring
        // stretches meet without overlapping, and no pixel there is blended twice.
        CutAlong(outline[(i + 1) % outline.size()] - line);
        CutAlong(outline[(i + outline.size() - 1) % outline.size()] - line);
        // At depth 0.25 a quarter of the opacity is left.
        for (Corner& corner : piece) corner.color.a *= std::clamp(line.DepthOf(corner.position), 0.0f, 1.0f);
        nextPieces.Add(piece);
    }
}

// Keeps the part of the piece on the line's inner side, going around its edges. A piece wholly
// outside becomes empty.
void Clipper::CutAlong(const Line& line) {
    nextPiece.clear();
    for (std::size_t i = 0; i < piece.size(); ++i) {
        const Corner& from = piece[i];
        const Corner& to = piece[(i + 1) % piece.size()];
        const float fromDepth = line.DepthOf(from.position);
        const float toDepth = line.DepthOf(to.position);
        if (fromDepth >= 0) nextPiece.push_back(from);
        if ((fromDepth < 0) == (toDepth < 0)) continue;
        // From depth 3 to -1 the edge crosses at 3 / 4 of its way. The signs differ here, so the
        // divisor is not 0. Texture and colour are taken at the same share, so that the image does
        // not shift.
        const float share = fromDepth / (fromDepth - toDepth);
        nextPiece.push_back({Lerp(from.position, to.position, share), Lerp(from.texture, to.texture, share),
                             Lerp(from.color, to.color, share)});
    }
    std::swap(piece, nextPiece);
}

} // namespace engine
