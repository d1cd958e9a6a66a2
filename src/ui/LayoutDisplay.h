#pragma once

#include "base/Names.h"
#include "engine/LayoutGroup.h"

#include <vector>

// A list that owns its items and makes its content as large as they need, so that it can be scrolled.
class LayoutDisplay : public Component {
public:
    std::vector<Ref<SceneObject>> items;

    void AddItem(SceneObject& item);
    void AddItemDontChangeLength(SceneObject& item);
    void RemoveItem(SceneObject& item);
    void ClearItem();

    DESCRIBE(LayoutDisplay, void, ClearItem)

protected:
    virtual SceneObject& Content() const = 0;
    virtual void Ajust() = 0;
    void DestroyItems();
    // The items' sizes added up, with the room between them.
    float LengthOfItems(bool sideways, float spacing) const;
};

// Cells in lines, from the top.
class GridLayoutDisplay : public LayoutDisplay {
public:
    Ref<engine::GridLayout> group;

    void AddItem(SceneObject& item);
    void AjustHeight();

    DESCRIBE(GridLayoutDisplay, LayoutDisplay, group)

protected:
    SceneObject& Content() const override { return group->Object(); }
    void Ajust() override { AjustHeight(); }
};

class HorizontalLayoutDisplay : public LayoutDisplay {
public:
    Ref<SceneObject> contentRectTra;
    Ref<engine::HorizontalLayout> group;

    void Created() override;
    void AjustWidth();

    // For whoever builds on it
    void ClearItemAndDontChangeHeight() { DestroyItems(); }
    Ref<engine::HorizontalLayout> GetHorizontalLayoutGroup() const { return group; }

    DESCRIBE(HorizontalLayoutDisplay, LayoutDisplay, group)

protected:
    SceneObject& Content() const override { return group->Object(); }
    void Ajust() override { AjustWidth(); }
};

class VerticalLayoutDisplay : public LayoutDisplay {
public:
    Ref<SceneObject> contentRectTra;
    Ref<engine::VerticalLayout> group;

    void AjustHeight();

    DESCRIBE(VerticalLayoutDisplay, LayoutDisplay, contentRectTra, group)

protected:
    SceneObject& Content() const override { return *contentRectTra; }
    void Ajust() override { AjustHeight(); }
};
