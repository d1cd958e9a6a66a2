/*
 * Replaces picture names in brackets by quad tags that keep room in the line, and hands the
 * pictures themselves to the text. SetTextProText collects output and pictures in one pass, so the
 * tags and the entries have the same order, on which TextPro relies. InitThis must have found the
 * text before.
 */
#include "ui/text/TextProQuad.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "engine/Characters.h"
#include "ui/text/SpriteExtensions.h"

#include <array>
#include <cstdio>
#include <limits>

COMPONENT(TextProQuad)

namespace {

// A picture has its size times this, however large the letters are.
constexpr float PictureScale = 2.5f;
constexpr float HighestPicture = 500;

std::string RoomFor(Vec2 size) {
    std::array<char, 80> tag{};
    // The width is a ratio to the height: 250 by 100 gives "size=0100 width=2.500".
    std::snprintf(tag.data(), tag.size(), "<quad material=1 size=%04.0f width=%.3f />", size.y,
                  size.x / size.y);
    return tag.data();
}

} // namespace

void TextProQuad::InitThis() {
    TextPro = Object().Get<::TextPro>();
}

void TextProQuad::SetTextProText(const std::string& text) {
    std::vector<TextPro::SpriteInfo> pictures;
    std::string output;
    // A text without a width of its own has room for any picture.
    const float own = TextPro->Object().Size().x, width = own > 0 ? own : std::numeric_limits<float>::max();
    std::size_t taken = 0;
    std::size_t tagStart = std::string::npos;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // A later opening bracket replaces an earlier one, so in "[a [b]" the name is "b".
        if (text[i] == tagStartChar) tagStart = i;
        if (text[i] != tagEndChar || tagStart == std::string::npos) continue;
        const std::vector<std::string> words =
            Expand::Split(std::string_view(text).substr(tagStart + 1, i - tagStart - 1), {&tagSplitChar, 1});
        const std::string_view name = engine::Trimmed(words[0]);
        // "[手牌上限+1]" is a gain.
        if (name.find('+') != std::string_view::npos) continue;
        const SpritePointer sprite = ResourceManager::Instance()->GetSpriteResourceByName(name);
        // What names no sprite stays in the text as written, because taken has not moved past it.
        if (!sprite) continue;

        const Vec2 size = SpriteExtensions::GetRatioSizeByMax(*sprite, width, HighestPicture, PictureScale);
        const Action click = words.size() > 1 ? FindClick(name, words[1]) : nullptr;
        pictures.push_back({sprite, size, false, click});
        // Copies what stands between the last tag and this one; "a [InspoImg] b" becomes "a ", the
        // room and " b".
        output.append(text, taken, tagStart - taken);
        output += RoomFor(size);
        taken = i + 1;
    }
    output.append(text, taken);

    OriginalText = text;
    // Clearing comes first, since AddImage chooses a child by the length of the list.
    TextPro->ClearImages();
    TextPro->AddImages(pictures);
    TextPro->text = output;
}

Action TextProQuad::FindClick(std::string_view picture, std::string_view event) const {
    // The word after the comma still has its blank: " Wait" is looked up as "Wait". An unknown one
    // is logged, and the picture then takes no clicks.
    const auto found = eventDict.find(std::string(engine::Trimmed(event)));
    if (found != eventDict.end()) return found->second;
    engine::log::Error("TextProQuad(" + Object().name + ") cannot found the Sprite(" + std::string(picture) +
                       ") event = " + std::string(event) + ".");
    return nullptr;
}
