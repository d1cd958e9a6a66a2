#include "engine/LayoutGroup.h"

#include <algorithm>
#include <cmath>

namespace engine {

void LayoutGroup::Created() {
    Object().SetLayOut([](SceneObject& object) {
        auto* group = object.Get<LayoutGroup>();
        if (!group) return;
        std::vector<SceneObject*> children = object.Children();
        std::erase_if(children, [&](const SceneObject* child) {
            return !child->arranged || (!child->IsActiveSelf() && !group->countHidden);
        });
        group->Arrange(children);
    });
}

void LayoutGroup::Refresh() {
    Created();
}

void LayoutGroup::Put(SceneObject& child, Vec2 fromUpperLeft, Vec2 size) const {
    const Vec2 pivot = child.GetPlacement().pivot;
    Placement placement;
    placement.anchorMin = placement.anchorMax = {0, 1};
    placement.pivot = pivot;
    placement.size = size;
    placement.position = {fromUpperLeft.x + size.x * pivot.x, -fromUpperLeft.y - size.y * (1 - pivot.y)};
    child.SetPlacement(placement);
}

float LayoutGroup::Lead(Justify start, float room, float content) {
    return start == Justify::Begin ? 0 : start == Justify::Middle ? (room - content) / 2 : room - content;
}

void HorizontalLayout::Arrange(const std::vector<SceneObject*>& children) {
    float width = 0;
    for (const SceneObject* child : children) width += child->SizeDelta().x;
    width += spacing.x * static_cast<float>(std::max<std::size_t>(children.size(), 1) - 1);
    if (fitSize) Object().SetSizeDelta({width + padding.left + padding.right, Object().SizeDelta().y});
    const Vec2 room = Object().Size() - Vec2{padding.left + padding.right, padding.top + padding.bottom};
    float x = padding.left + Lead(horizontal, room.x, width);
    for (SceneObject* child : children) {
        const Vec2 size = child->SizeDelta();
        Put(*child, {x, padding.top + Lead(vertical, room.y, size.y)}, size);
        x += size.x + spacing.x;
    }
}

void VerticalLayout::Arrange(const std::vector<SceneObject*>& children) {
    float height = 0;
    for (const SceneObject* child : children) height += child->SizeDelta().y;
    height += spacing.y * static_cast<float>(std::max<std::size_t>(children.size(), 1) - 1);
    if (fitSize) Object().SetSizeDelta({Object().SizeDelta().x, height + padding.top + padding.bottom});
    const Vec2 room = Object().Size() - Vec2{padding.left + padding.right, padding.top + padding.bottom};
    float y = padding.top + Lead(vertical, room.y, height);
    for (SceneObject* child : children) {
        const Vec2 size = child->SizeDelta();
        Put(*child, {padding.left + Lead(horizontal, room.x, size.x), y}, size);
        y += size.y + spacing.y;
    }
}

int GridLayout::CellsPerLine() const {
    if (columns > 0) return columns;
    const float room = Object().Size().x - padding.left - padding.right + spacing.x;
    return std::max(1, static_cast<int>(std::floor((room + 0.01f) / std::max(1.0f, cellSize.x + spacing.x))));
}

void GridLayout::Arrange(const std::vector<SceneObject*>& children) {
    const int perLine = CellsPerLine();
    const int count = static_cast<int>(children.size());
    const int lines = (count + perLine - 1) / perLine;
    const float height = static_cast<float>(lines) * (cellSize.y + spacing.y) - (lines > 0 ? spacing.y : 0);
    if (fitSize) Object().SetSizeDelta({Object().SizeDelta().x, height + padding.top + padding.bottom});
    const Vec2 room = Object().Size() - Vec2{padding.left + padding.right, padding.top + padding.bottom};
    const float top = padding.top + Lead(vertical, room.y, height);
    for (int i = 0; i < count; ++i) {
        const int line = i / perLine;
        const int inLine = std::min(perLine, count - line * perLine);
        const float width = static_cast<float>(inLine) * (cellSize.x + spacing.x) - spacing.x;
        const float left = padding.left + Lead(horizontal, room.x, width);
        Put(*children[static_cast<std::size_t>(i)],
            {left + static_cast<float>(i % perLine) * (cellSize.x + spacing.x),
             top + static_cast<float>(line) * (cellSize.y + spacing.y)},
            cellSize);
    }
}

} // namespace engine
