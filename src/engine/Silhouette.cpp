/*
 * Answers whether a place lies on a visible part of a picture, from a coarse grid of cells instead
 * of single pixels. Covers has the grid traced when the sprite has changed, then turns the place
 * into a column and a row. Whatever has no picture or no readable file counts as covered
 * everywhere.
 */
#include "engine/Silhouette.h"

#include "engine/Image.h"
#include "engine/PictureReader.h"
#include "engine/SceneObject.h"

#include <algorithm>

namespace engine {

namespace {

// Pixels a cell is wide, and cells between two parts that a finger would not tell apart.
constexpr int Cell = 12;
constexpr int NarrowGap = 3;
// A shadow on the ground belongs to nobody.
constexpr Uint32 LeastOpacity = 128;

int CellsOf(int pixels) {
    return (pixels + Cell - 1) / Cell;
}

} // namespace

bool Silhouette::Covers(Vec2 place) {
    const auto* image = Object().Get<Image>();
    if (!image || !image->sprite) return true;
    // Holding the pointer keeps the old sprite alive, so a new one cannot turn up at the same
    // address and pass for it.
    if (traced != image->sprite) {
        traced = image->sprite;
        Trace(*traced);
    }
    const Rect area = Object().LocalRect();
    const auto at = [](float share, int cells) {
        return std::clamp(static_cast<int>(share * static_cast<float>(cells)), 0, cells - 1);
    };
    // A file that cannot be read has no shape.
    if (seen.empty()) return true;
    const int column = at((place.x - area.min.x) / area.Size().x, columns);
    // Rows count from the top while y points upwards, hence the distance from the upper edge.
    const int row = at((area.max.y - place.y) / area.Size().y, rows);
    return seen[static_cast<std::size_t>(row * columns + column)];
}

void Silhouette::Trace(const Sprite& picture) {
    seen.clear();
    const SurfacePointer pixels = ReadPicture(picture);
    if (!pixels) return;
    columns = CellsOf(pixels->w);
    rows = CellsOf(pixels->h);
    seen.resize(static_cast<std::size_t>(columns * rows));
    for (int y = 0; y < pixels->h; ++y) {
        const Uint32* line = RowOf(*pixels, y);
        for (int x = 0; x < pixels->w; ++x) {
            if (line[x] >> 24 >= LeastOpacity)
                seen[static_cast<std::size_t>(y / Cell * columns + x / Cell)] = true;
        }
    }
    for (int row = 0; row < rows; ++row) {
        const auto begin = seen.begin() + row * columns;
        for (int column = 0, last = columns; column < columns; ++column) {
            if (!begin[column]) continue;
            // Until a seen cell is met, last equals columns and nothing is filled. Seen cells 2
            // and 6 have three between them and are joined; 2 and 7 stay apart.
            if (column - last - 1 <= NarrowGap && last < column)
                std::fill(begin + last, begin + column, true);
            last = column;
        }
    }
}

} // namespace engine
