/*
 * Keeps items as children of a content object and stretches that object to fit them. Changes go
 * through the shared base, which ends them with Ajust; the row and the column then measure with
 * LengthOfItems, while the grid counts its lines. AddItemDontChangeLength and DestroyItems leave
 * the length as it was.
 */
#include "ui/LayoutDisplay.h"

#include "base/ResourceManager.h"

COMPONENT(GridLayoutDisplay)
COMPONENT(HorizontalLayoutDisplay)
COMPONENT(VerticalLayoutDisplay)

void LayoutDisplay::AddItemDontChangeLength(SceneObject& item) {
    if (item.Parent() != &Content()) item.SetParent(Content());
    item.SetLocalScale(1);
    items.emplace_back(&item);
}

void LayoutDisplay::AddItem(SceneObject& item) {
    AddItemDontChangeLength(item);
    Ajust();
}

void LayoutDisplay::RemoveItem(SceneObject& item) {
    // Empty references go as well. Ajust comes last, so that it measures what is left.
    std::erase_if(items, [&](const Ref<SceneObject>& each) { return !each || each == &item; });
    item.DestroyNow();
    Ajust();
}

void LayoutDisplay::DestroyItems() {
    ResourceManager::DestroyAllChidren(Content());
    items.clear();
}

void LayoutDisplay::ClearItem() {
    if (Content().ChildCount() == 0) return;
    DestroyItems();
    Ajust();
}

float LayoutDisplay::LengthOfItems(bool sideways, float spacing) const {
    // Three items of 100 with a spacing of 10 make 2 * 10 + 300 = 320. The size is cast before 1
    // is taken off, as an unsigned 0 would wrap.
    float length = spacing * static_cast<float>(static_cast<int>(items.size()) - 1);
    for (const Ref<SceneObject>& item : items) {
        if (item) length += sideways ? item->SizeDelta().x : item->SizeDelta().y;
    }
    return length;
}

// Not virtual, so a call through the base type adds the item without scrolling up.
void GridLayoutDisplay::AddItem(SceneObject& item) {
    // Back to the top.
    const Vec2 position = Content().AnchoredPosition();
    Content().SetAnchoredPosition({position.x, 0});
    LayoutDisplay::AddItem(item);
}

void GridLayoutDisplay::AjustHeight() {
    const float width = Content().Size().x;
    if (items.empty()) {
        Content().SetSizeDelta({Content().SizeDelta().x, 0});
        return;
    }
    const int perLine = static_cast<int>(width / group->cellSize.x);
    // A content narrower than one cell gives perLine 0, which must not be a divisor; it counts as
    // one line.
    const int lines = perLine == 0 ? 1 : static_cast<int>(items.size()) / perLine + 1;
    const float height = group->cellSize.y * static_cast<float>(lines) + group->padding.top +
                         group->spacing.y * static_cast<float>(lines - 1);
    Content().SetSizeDelta({Content().SizeDelta().x, height});
}

void HorizontalLayoutDisplay::Created() {
    contentRectTra = &group->Object();
}

void HorizontalLayoutDisplay::AjustWidth() {
    Content().SetSizeDelta(
        {LengthOfItems(true, group->spacing.x) + group->padding.left, Content().SizeDelta().y});
}

void VerticalLayoutDisplay::AjustHeight() {
    Content().SetSizeDelta(
        {Content().SizeDelta().x, LengthOfItems(false, group->spacing.y) + group->padding.top});
}
