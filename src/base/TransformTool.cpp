/*
 * Changes scene objects in place: removes or makes children, adds a picture, and sets the anchors,
 * pivot and edges of a rectangle. SetAnchor looks its values up in a table while SetPivot computes
 * them, but both go by the number of the preset, so they depend on the order of the enumerators in
 * the header. The four edge setters read both offsets and write them back with one coordinate
 * replaced, which leaves the other three edges as they were.
 */
#include "base/TransformTool.h"

#include "engine/Image.h"
#include "engine/Template.h"

void TransformTool::DestroyChildren(SceneObject& parent) {
    for (SceneObject* child : parent.Children()) child->Destroy();
}

void TransformTool::DestroyChildrenImidiatly(SceneObject& parent) {
    for (SceneObject* child : parent.Children()) child->DestroyNow();
}

SceneObject& TransformTool::AddChild(SceneObject& parent, const engine::Template& made,
                                     const std::string& name) {
    SceneObject& child = made.Make(parent);
    if (!name.empty()) child.name = name;
    return child;
}

engine::Image& SceneObjectExtensions::AddImage(SceneObject& object, SpritePointer sprite) {
    auto& image = object.Add<engine::Image>();
    image.sprite = std::move(sprite);
    return image;
}

// The position is set first and for each preset, even the one that returns before the anchors
// change.
void RectTransformTool::SetAnchor(SceneObject& rectangle, AnchorPresets preset, int x, int y) {
    rectangle.SetAnchoredPosition({static_cast<float>(x), static_cast<float>(y)});
    struct Anchors {
        Vec2 min;
        Vec2 max;
    };
    // Indexed by the preset's number, so the rows must stay in the order of AnchorPresets. y runs
    // upwards: TopLeft is {0, 1}. Where min and max are equal the rectangle hangs on a point;
    // where they differ it stretches along that axis.
    static const Anchors anchors[] = {
        {{0, 1}, {0, 1}},
        {{0.5f, 1}, {0.5f, 1}},
        {{1, 1}, {1, 1}},
        {{0, 0.5f}, {0, 0.5f}},
        {{0.5f, 0.5f}, {0.5f, 0.5f}},
        {{1, 0.5f}, {1, 0.5f}},
        {{0, 0}, {0, 0}},
        {{0.5f, 0}, {0.5f, 0}},
        {{1, 0}, {1, 0}},
        {{0, 0}, {1, 0}},
        {{0, 0}, {0, 1}},
        {{1, 0}, {1, 1}},
        {{0.5f, 0}, {0.5f, 1}},
        {{0, 1}, {1, 1}},
        {{0, 0.5f}, {1, 0.5f}},
        {{0, 0}, {1, 0}},
        {{0, 0}, {1, 1}},
    };
    // This one was never given anchors; the rectangle keeps its own.
    if (preset == AnchorPresets::BottomStretch) return;
    const Anchors& chosen = anchors[static_cast<int>(preset)];
    rectangle.SetAnchors(chosen.min, chosen.max);
}

void RectTransformTool::SetPivot(SceneObject& rectangle, PivotPresets preset) {
    const int index = static_cast<int>(preset);
    // The presets run in rows of three from the top left. MiddleRight is 5: the remainder 2 gives
    // x = 1, and the whole quotient 1 gives y = 1 - 0.5 = 0.5.
    rectangle.SetPivot({static_cast<float>(index % 3) / 2, 1 - static_cast<float>(index / 3) / 2});
}

void RectTransformTool::SetLeft(SceneObject& rectangle, float left) {
    rectangle.SetOffsets({left, rectangle.OffsetMin().y}, rectangle.OffsetMax());
}

void RectTransformTool::SetRight(SceneObject& rectangle, float right) {
    // Offsets grow to the right and upwards, so a distance of 10 inwards from the right is kept as
    // -10. SetTop does the same.
    rectangle.SetOffsets(rectangle.OffsetMin(), {-right, rectangle.OffsetMax().y});
}

void RectTransformTool::SetTop(SceneObject& rectangle, float top) {
    rectangle.SetOffsets(rectangle.OffsetMin(), {rectangle.OffsetMax().x, -top});
}

void RectTransformTool::SetBottom(SceneObject& rectangle, float bottom) {
    rectangle.SetOffsets({rectangle.OffsetMin().x, bottom}, rectangle.OffsetMax());
}
