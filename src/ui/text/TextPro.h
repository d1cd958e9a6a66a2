#pragma once

#include "base/Names.h"
#include "engine/Image.h"
#include "engine/Text.h"

#include <vector>

// A text with pictures in its lines. Each picture is a child of the text's object and stands where the text
// keeps room for it.
class TextPro : public engine::Text {
public:
    struct SpriteInfo {
        SpritePointer sprite;
        Vec2 size;
        // Moves the picture to the middle of the text, a little enlarged.
        bool isCenter = false;
        Action OnClick;
    };
    static constexpr float SpriteCenterScale = 1.35f;

    // The picture whose click is being answered.
    Ref<engine::Image> CurrentClickImage;

    void AddImages(const std::vector<SpriteInfo>& images);
    void ClearImages();

    std::unique_ptr<Component> CopyLook() const override;

    DESCRIBE(TextPro, engine::Text)

protected:
    void ChangeGlyphs(engine::TextLayout& layout) override;

    std::vector<SpriteInfo> spriteInfoList;

private:
    void AddImage(const SpriteInfo& info);
};
