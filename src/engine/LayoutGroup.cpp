/*
 * Places an object's children in a row, a column or a grid. Created gives the object a function
 * that picks the children taking part and hands them to Arrange. The content's size is worked out
 * first, FitTo may then resize the object, and only after that is its size read to justify the
 * content. Places count from the upper left with y downwards until Put turns them over.
 */
#include "engine/LayoutGroup.h"

#include <algorithm>
#include <cmath>

namespace engine {

void LayoutGroup::Created() {
    Object().SetLayOut([](SceneObject& object) {
        // Looked up at each call instead of captured, so nothing happens once the group is gone.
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
    // The position is the pivot's, with y up: a child of 100 by 40 at (10, 20) with its pivot in
    // the middle stands at (60, -40).
    placement.position = {fromUpperLeft.x + size.x * pivot.x, -fromUpperLeft.y - size.y * (1 - pivot.y)};
    child.SetPlacement(placement);
}

float LayoutGroup::Lead(Justify start, float room, float content) {
    // With room 300 and content 200 this gives 0, 50 or 100. Content larger than the room gives a
    // negative lead, except at Begin.
    return start == Justify::Begin ? 0 : start == Justify::Middle ? (room - content) / 2 : room - content;
}

void LayoutGroup::FitTo(float Vec2::* axis, float content) {
    if (!fitSize) return;
    Vec2 size = Object().SizeDelta();
    size.*axis = content + Frame().*axis;
    Object().SetSizeDelta(size);
}

void LayoutGroup::ArrangeAlong(float Vec2::* axis, const std::vector<SceneObject*>& children) {
    // One gap fewer than children; the 1 keeps the unsigned subtraction from wrapping when there
    // are none.
    float length = spacing.*axis * static_cast<float>(std::max<std::size_t>(children.size(), 1) - 1);
    for (const SceneObject* child : children) length += child->SizeDelta().*axis;
    FitTo(axis, length);
    const Vec2 room = Object().Size() - Frame();
    float passed = 0;
    for (SceneObject* child : children) {
        const Vec2 size = child->SizeDelta();
        Vec2 content = size;
        // Along the axis the whole row is justified as one, across it each child by its own size.
        content.*axis = length;
        Vec2 place{padding.left + Lead(horizontal, room.x, content.x),
                   padding.top + Lead(vertical, room.y, content.y)};
        place.*axis += passed;
        Put(*child, place, size);
        passed += size.*axis + spacing.*axis;
    }
}

void HorizontalLayout::Arrange(const std::vector<SceneObject*>& children) {
    ArrangeAlong(&Vec2::x, children);
}
void VerticalLayout::Arrange(const std::vector<SceneObject*>& children) {
    ArrangeAlong(&Vec2::y, children);
}

int GridLayout::CellsPerLine() const {
    if (columns > 0) return columns;
    // The last cell needs no gap after it, so one is added to the room: 320 wide with cells of 100
    // and gaps of 10 makes 330 / 110 = 3.
    const float room = Object().Size().x - padding.left - padding.right + spacing.x;
    return std::max(1, static_cast<int>(std::floor((room + 0.01f) / std::max(1.0f, cellSize.x + spacing.x))));
}

void GridLayout::Arrange(const std::vector<SceneObject*>& children) {
    const int perLine = CellsPerLine();
    const int count = static_cast<int>(children.size());
    // Rounded up: 7 children at 3 per line take 3 lines.
    const int lines = (count + perLine - 1) / perLine;
    const float height = static_cast<float>(lines) * (cellSize.y + spacing.y) - (lines > 0 ? spacing.y : 0);
    FitTo(&Vec2::y, height);
    const Vec2 room = Object().Size() - Frame();
    const float top = padding.top + Lead(vertical, room.y, height);
    for (int i = 0; i < count; ++i) {
        const int line = i / perLine;
        // The last line may be shorter, and is justified by its own width.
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
