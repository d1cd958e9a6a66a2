#include "engine/Image.h"

#include "engine/Painter.h"
#include "engine/SceneObject.h"

#include <algorithm>
#include <array>

namespace engine {

namespace {

// A stretch of the rectangle, and the share of the picture that is shown there.
struct Part {
    float from, to;
    float shareFrom, shareTo;
};
using Parts = std::array<Part, 3>;

// The borders keep their size, unless there is not even room for them.
Parts Split(float from, float to, float first, float last, float own) {
    const float fit = first + last > 0 ? std::min(1.0f, (to - from) / (first + last)) : 1;
    const float innerFrom = from + first * fit, innerTo = to - last * fit;
    // A stretched middle begins in the middle of its first pixel, or the borders would run into it.
    const float inset =
        innerTo - innerFrom > own - first - last ? std::min(0.5f, (own - first - last) / 2) : 0;
    return {{{from, innerFrom, 0, first / own},
             {innerFrom, innerTo, (first + inset) / own, 1 - (last + inset) / own},
             {innerTo, to, 1 - last / own, 1}}};
}

} // namespace

void Image::Paint(Painter& painter) {
    if (color.a <= 0) return;
    Rect area = Object().LocalRect();
    if (!sprite) {
        painter.Fill(area, color);
        return;
    }
    const Vec2 own = sprite->size;
    Vec2 size = area.Size();
    if (keepShape && own.x > 0 && own.y > 0) {
        size = own * std::min(size.x / own.x, size.y / own.y);
        const Vec2 middle = area.Center();
        area = {middle - size * 0.5f, middle + size * 0.5f};
    }
    if (borders == Sides{}) {
        painter.Draw(sprite, area, color);
        return;
    }
    const Parts across = Split(area.min.x, area.max.x, borders.left, borders.right, own.x);
    const Parts down = Split(area.min.y, area.max.y, borders.bottom, borders.top, own.y);
    for (const Part& row : down) {
        for (const Part& column : across) {
            if (column.from >= column.to || row.from >= row.to) continue;
            painter.Draw(sprite, {{column.from, row.from}, {column.to, row.to}}, color,
                         {{column.shareFrom, row.shareFrom}, {column.shareTo, row.shareTo}});
        }
    }
}

} // namespace engine
