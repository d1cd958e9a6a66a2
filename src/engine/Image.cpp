#include "engine/Image.h"

#include "engine/Painter.h"
#include "engine/SceneObject.h"

#include <algorithm>

namespace engine {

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
    if (borders == Borders{}) {
        painter.Draw(sprite, area, color);
        return;
    }
    // Corners keep their size, unless the rectangle is too small even for them.
    const float across = borders.left + borders.right, down = borders.top + borders.bottom;
    const float fit = std::min({1.0f, across > 0 ? size.x / across : 1.0f, down > 0 ? size.y / down : 1.0f});
    const float x[4] = {area.min.x, area.min.x + borders.left * fit, area.max.x - borders.right * fit,
                        area.max.x};
    const float y[4] = {area.min.y, area.min.y + borders.bottom * fit, area.max.y - borders.top * fit,
                        area.max.y};
    const float u[4] = {0, borders.left / own.x, 1 - borders.right / own.x, 1};
    const float v[4] = {0, borders.bottom / own.y, 1 - borders.top / own.y, 1};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            if (x[column] >= x[column + 1] || y[row] >= y[row + 1]) continue;
            painter.Draw(sprite, {{x[column], y[row]}, {x[column + 1], y[row + 1]}}, color,
                         {{u[column], v[row]}, {u[column + 1], v[row + 1]}});
        }
    }
}

std::unique_ptr<Component> Image::CopyLook() const {
    auto copy = std::make_unique<Image>();
    copy->color = color;
    copy->sprite = sprite;
    copy->borders = borders;
    copy->keepShape = keepShape;
    return copy;
}

void Image::SetNativeSize() {
    if (sprite) Object().SetSizeDelta(sprite->size);
}

} // namespace engine
