/*
 * Keeps pictures in the lines of a text by matching three orders: entry n of spriteInfoList
 * belongs to child n of the object and to the n-th glyph with a negative shape. AddImages fills
 * the list and the children, and ChangeGlyphs moves the children to their rooms at each layout.
 * ClearImages empties the list but leaves the children, which the next AddImage takes up again.
 */
#include "ui/text/TextPro.h"

#include "base/TransformTool.h"
#include "engine/Button.h"

using engine::Button;
using engine::Glyph;
using engine::Image;

COMPONENT(TextPro)

void TextPro::AddImages(const std::vector<SpriteInfo>& images) {
    for (const SpriteInfo& info : images) AddImage(info);
    // The pictures have places before anybody asks for them, also when nothing is drawn.
    Object().SetLayOut([](SceneObject& object) {
        if (auto* text = object.Get<TextPro>()) text->Layout();
    });
    Refresh();
}

void TextPro::AddImage(const SpriteInfo& info) {
    // The length before the entry is added is the number of its child.
    const int index = static_cast<int>(spriteInfoList.size());
    spriteInfoList.push_back(info);
    Image& image = index < Object().ChildCount() ? Object().Child(index).GetOrAdd<Image>()
                                                 : SceneObjectExtensions::AddChild<Image>(Object());
    SceneObject& picture = image.Object();
    picture.SetActive(true);
    picture.SetSizeDelta(info.size);
    picture.SetLocalScale(1);
    image.sprite = info.sprite;
    image.catchesPointer = static_cast<bool>(info.OnClick);

    if (!info.OnClick) {
        // A child used before may still have the button of its former picture.
        if (auto* button = picture.Get<Button>()) picture.Remove(*button);
        return;
    }
    // The button holds its own copy of the action, so the click may clear the list. It may also
    // destroy the text, hence the check afterwards.
    picture.GetOrAdd<Button>().onClickAtRunTime = [text = Ref(this), image = Ref(&image),
                                                   click = info.OnClick] {
        text->CurrentClickImage = image;
        click();
        if (text) text->CurrentClickImage = nullptr;
    };
}

void TextPro::ClearImages() {
    spriteInfoList.clear();
    for (SceneObject* child : Object().Children()) child->SetActive(false);
}

void TextPro::ChangeGlyphs(engine::TextLayout& layout) {
    std::size_t next = 0;
    const auto showAt = [&](const Glyph& room) {
        const SpriteInfo& info = spriteInfoList[next];
        SceneObject& picture = Object().Child(static_cast<int>(next++));
        // Corners 0 and 2 lie opposite each other, so half their sum is the middle.
        Vec2 middle = (room.corners[0] + room.corners[2]) * 0.5f;
        if (info.isCenter) middle.x = Object().LocalRect().Center().x;
        picture.SetLocalScale(info.isCenter ? SpriteCenterScale : 1);
        picture.SetLocalPosition(middle);
        picture.SetActive(true);
    };
    for (const Glyph& glyph : layout.glyphs) {
        // Rooms beyond the last picture are passed over.
        if (glyph.shape < 0 && next < spriteInfoList.size()) showAt(glyph);
    }
    // The text has changed since, and has no room for them any more.
    for (; next < spriteInfoList.size(); ++next) Object().Child(static_cast<int>(next)).SetActive(false);
}

std::unique_ptr<Component> TextPro::CopyLook() const {
    auto copy = engine::CopyOfLook(*this);
    copy->spriteInfoList = spriteInfoList;
    return copy;
}
