#include "engine/Markup.h"

#include "engine/Characters.h"
#include "engine/Template.h"
#include "engine/World.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <optional>
#include <string>

namespace engine {

namespace {

struct NamedColor {
    std::string_view name;
    std::uint32_t rgb;
};

constexpr auto NamedColors = std::to_array<NamedColor>({
    {"aqua", 0x00FFFF},    {"black", 0x000000},    {"blue", 0x0000FF},    {"brown", 0xA52A2A},
    {"cyan", 0x00FFFF},    {"darkblue", 0x0000A0}, {"fuchsia", 0xFF00FF}, {"gray", 0x808080},
    {"green", 0x008000},   {"grey", 0x808080},     {"lime", 0x00FF00},    {"lightblue", 0xADD8E6},
    {"magenta", 0xFF00FF}, {"maroon", 0x800000},   {"navy", 0x000080},    {"olive", 0x808000},
    {"orange", 0xFFA500},  {"pink", 0xFFC0CB},     {"purple", 0x800080},  {"red", 0xFF0000},
    {"silver", 0xC0C0C0},  {"teal", 0x008080},     {"white", 0xFFFFFF},   {"yellow", 0xFFFF00},
});

std::optional<Color> ReadColor(std::string_view text, float alpha) {
    const auto channel = [](std::uint32_t value) { return static_cast<float>(value & 0xFF) / 255; };
    const auto fromNumber = [&](std::uint32_t rgb) {
        return Color{channel(rgb >> 16), channel(rgb >> 8), channel(rgb), alpha};
    };
    if (text.starts_with('#')) {
        std::uint32_t number = 0;
        const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), number, 16);
        if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
        if (text.size() == 7) return fromNumber(number);
        if (text.size() == 9) return fromNumber(number >> 8).WithAlpha(alpha * channel(number));
        return std::nullopt;
    }
    // The theme's colours come first, so that "red" is the red of this game.
    if (World::Exists()) {
        const Color* color = World::Current().Get<Templates>().FindColor(text);
        if (color) return color->WithAlpha(color->a * alpha);
    }
    for (const NamedColor& each : NamedColors) {
        if (each.name == text) return fromNumber(each.rgb);
    }
    return std::nullopt;
}

std::optional<float> ReadNumber(std::string_view text) {
    float number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}

// The value of " name=value" in a tag.
std::optional<float> ReadSetting(std::string_view tag, std::string_view name) {
    const std::size_t place = tag.find(name);
    if (place == std::string_view::npos) return std::nullopt;
    const std::string_view value = tag.substr(place + name.size());
    return ReadNumber(value.substr(0, value.find(' ')));
}

// Whether a text that ends inside a tag could go on as one we know.
bool MayBecomeTag(std::string_view begun) {
    constexpr std::string_view forms[] = {"<color=", "<size=", "<b>",   "</color>",
                                          "</size>", "</b>",   "<quad "};
    return std::any_of(std::begin(forms), std::end(forms), [&](std::string_view form) {
        if (begun.size() <= form.size()) return form.starts_with(begun);
        return !form.ends_with('>') && begun.starts_with(form);
    });
}

class Reader {
public:
    Reader(float fontSize, bool bold, Color color) : color(color) {
        open.push_back({"", fontSize, bold, color});
    }

    std::vector<MarkedCharacter> Read(std::string_view text) {
        characters.reserve(text.size() / 2);
        while (!text.empty()) {
            if (text.front() == '<') {
                const std::size_t end = text.find_first_of(">\n<", 1);
                if (end == std::string_view::npos && MayBecomeTag(text)) break;
                if (end != std::string_view::npos && text[end] == '>' && TakeTag(text.substr(1, end - 1))) {
                    text.remove_prefix(end + 1);
                    continue;
                }
            }
            const char32_t letter = TakeCharacter(text);
            if (letter != '\r')
                characters.push_back({letter, open.back().size, open.back().bold, open.back().color});
        }
        return std::move(characters);
    }

private:
    struct Look {
        std::string_view tag;
        float size;
        bool bold;
        Color color;
    };

    bool TakeTag(std::string_view tag) {
        Look look = open.back();
        if (tag == "b") {
            look.bold = true;
        } else if (tag.starts_with("size=")) {
            const auto size = ReadNumber(tag.substr(5));
            if (!size || *size <= 0) return false;
            look.size = *size;
        } else if (tag.starts_with("color=")) {
            const auto wanted = ReadColor(tag.substr(6), color.a);
            if (!wanted) return false;
            look.color = *wanted;
        } else if (tag.starts_with("quad ")) {
            const auto size = ReadSetting(tag, " size=");
            const auto width = ReadSetting(tag, " width=");
            if (!size || !width || *size <= 0 || *width <= 0) return false;
            characters.push_back({0xFFFC, *size, false, look.color, *width});
            return true;
        } else {
            return tag.starts_with('/') && Close(tag.substr(1));
        }
        look.tag = tag.substr(0, tag.find('='));
        open.push_back(look);
        return true;
    }

    // Ends the innermost run of that kind. What was opened inside it and not closed ends with it.
    bool Close(std::string_view tag) {
        for (std::size_t i = open.size(); i-- > 1;) {
            if (open[i].tag != tag) continue;
            open.resize(i);
            return true;
        }
        return false;
    }

    Color color;
    std::vector<Look> open;
    std::vector<MarkedCharacter> characters;
};

} // namespace

std::vector<MarkedCharacter> ReadMarkup(std::string_view text, float fontSize, bool bold, Color color) {
    return Reader(fontSize, bold, color).Read(text);
}

} // namespace engine
