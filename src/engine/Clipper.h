#pragma once

#include "engine/Geometry.h"

#include <cstddef>
#include <span>
#include <vector>

namespace engine {

// A corner of something that is drawn: its place in the picture, on its texture, and its colour.
struct Corner {
    Vec2 position;
    Vec2 texture;
    Color color;
};

// Cuts what is drawn to the rectangles around it. That happens to the shapes themselves, so that clipped and
// unclipped things still share a draw call.
class Clipper {
public:
    void Clear();
    // Adds a rectangle of an object that lies at that place. Rounded corners are cut smoothly.
    void Add(const Rect& area, float radius, const Matrix& place);
    std::size_t Count() const { return shapes.size(); }
    // Forgets all but the first so many.
    void KeepFirst(std::size_t count);

    enum class Result { Whole, Nothing, Pieces };
    // Pieces: what is left lies in them.
    Result Cut(std::span<const Corner> quad);
    template<class Function>
    void ForEachPiece(Function function) const {
        std::size_t first = 0;
        for (std::size_t end : pieces.ends) {
            function(std::span(pieces.corners).subspan(first, end - first));
            first = end;
        }
    }

private:
    // A straight line. What lies on its inner side has a positive depth, in pixels.
    struct Line {
        Vec2 normal;
        float distance;

        float DepthOf(Vec2 point) const { return normal.x * point.x + normal.y * point.y - distance; }
        Line operator-(const Line& other) const { return {normal - other.normal, distance - other.distance}; }
    };
    // A convex shape by its lines, one after the other around it.
    struct Shape {
        std::size_t firstLine;
        std::size_t lineCount;
        bool smooth;
    };
    struct Pieces {
        std::vector<Corner> corners;
        std::vector<std::size_t> ends;

        void Clear();
        void Add(std::span<const Corner> piece);
    };

    void CutPiece(std::span<const Corner> piece, const Shape& shape);
    void CutRim(std::span<const Corner> piece, std::span<const Line> outline);
    void CutAlong(const Line& line);

    std::vector<Line> lines;
    std::vector<Shape> shapes;
    Pieces pieces;
    Pieces nextPieces;
    std::vector<Corner> piece;
    std::vector<Corner> nextPiece;
};

} // namespace engine
