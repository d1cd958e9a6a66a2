#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/SceneObject.h"

namespace engine {

// Where the children begin on each axis.
ENUMERATION(Justify, Begin, Middle, End)

// Gives the active children of its object their places. They keep their sizes unless a group says otherwise.
// Whoever reads a child's position finds it laid out already.
class LayoutGroup : public Component {
public:
    Sides padding;
    Vec2 spacing;
    Justify horizontal = Justify::Begin;
    Justify vertical = Justify::Begin;
    // Makes the object as large as its children need, on the axis they follow.
    bool fitSize = false;
    // Whether children that are switched off keep their places.
    bool countHidden = false;

    void Created() override;
    // After a setting was changed by code.
    void Refresh();

    DESCRIBE(LayoutGroup, void, padding, spacing, horizontal, vertical, fitSize, countHidden)

protected:
    virtual void Arrange(const std::vector<SceneObject*>& children) = 0;
    // One after the other.
    void ArrangeAlong(float Vec2::* axis, const std::vector<SceneObject*>& children);
    // Makes the object as large as its content, if it is to be.
    void FitTo(float Vec2::* axis, float content);
    // What the padding takes.
    Vec2 Frame() const { return {padding.left + padding.right, padding.top + padding.bottom}; }
    // Puts a child's rectangle at a distance from the object's upper left corner.
    void Put(SceneObject& child, Vec2 fromUpperLeft, Vec2 size) const;
    // How much is left before the first child when the content is smaller than the room.
    static float Lead(Justify start, float room, float content);
};

class HorizontalLayout : public LayoutGroup {
public:
    DESCRIBE(HorizontalLayout, LayoutGroup)

protected:
    void Arrange(const std::vector<SceneObject*>& children) override;
};

class VerticalLayout : public LayoutGroup {
public:
    DESCRIBE(VerticalLayout, LayoutGroup)

protected:
    void Arrange(const std::vector<SceneObject*>& children) override;
};

// Cells of one size, line by line.
class GridLayout : public LayoutGroup {
public:
    Vec2 cellSize{100, 100};
    // How many cells a line has; 0 for as many as fit.
    int columns = 0;

    int CellsPerLine() const;

    DESCRIBE(GridLayout, LayoutGroup, cellSize, columns)

protected:
    void Arrange(const std::vector<SceneObject*>& children) override;
};

} // namespace engine
