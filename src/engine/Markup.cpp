/*
 * Turns text with tags into a flat list of characters, each with its own size, weight and colour.
 * The Reader goes through the text once and keeps a stack of looks: an opening tag pushes a
 * changed copy of the top one, an end tag cuts the stack back, and a letter takes the look on top.
 * A tag that can't be used is read as plain letters. Colour names are sought among the templates
 * of the current World before the fixed table.
 */
#include "engine/Markup.h"

#include "engine/Characters.h"
#include "engine/FieldText.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "engine/World.h"

#include <algorithm>
#include <array>
#include <optional>

namespace engine {

namespace {

struct NamedColor {
    std::string_view name;
    std::string_view hex;
};

constexpr auto NamedColors = std::to_array<NamedColor>({
    {"aqua", "#00FFFF"},    {"black", "#000000"},    {"blue", "#0000FF"},    {"brown", "#A52A2A"},
    {"cyan", "#00FFFF"},    {"darkblue", "#0000A0"}, {"fuchsia", "#FF00FF"}, {"gray", "#808080"},
    {"green", "#008000"},   {"grey", "#808080"},     {"lime", "#00FF00"},    {"lightblue", "#ADD8E6"},
    {"magenta", "#FF00FF"}, {"maroon", "#800000"},   {"navy", "#000080"},    {"olive", "#808000"},
    {"orange", "#FFA500"},  {"pink", "#FFC0CB"},     {"purple", "#800080"},  {"red", "#FF0000"},
    {"silver", "#C0C0C0"},  {"teal", "#008080"},     {"white", "#FFFFFF"},   {"yellow", "#FFFF00"},
});

// The value of " name=value" in a tag.
std::optional<float> ReadSetting(std::string_view tag, std::string_view name) {
    // The name comes with its blank and equals sign, so that the ending of a longer word doesn't
    // match. In "quad size=20 width=2" the first value ends at the next blank, the second with the
    // tag.
    const std::size_t place = tag.find(name);
    if (place == std::string_view::npos) return std::nullopt;
    const std::string_view value = tag.substr(place + name.size());
    return ReadNumber<float>(value.substr(0, value.find(' ')));
}

// Whether a text that ends inside a tag could go on as one we know.
bool MayBecomeTag(std::string_view begun) {
    constexpr std::string_view forms[] = {"<color=", "<size=", "<b>",   "</color>",
                                          "</size>", "</b>",   "<quad "};
    // "<col" can grow into "<color=", and "<color=re" goes on from it. A form with its closing
    // bracket is complete, so "<bold" matches nothing.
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
                // Another '<' or a line end also stops the search: in "a < b <b>" the first
                // bracket is a letter and the second begins a tag.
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

    // False leaves the text where it was, and Read then takes the bracket as a letter. So nothing
    // is pushed before the value has proved good.
    bool TakeTag(std::string_view tag) {
        Look look = open.back();
        if (tag == "b") {
            look.bold = true;
        } else if (tag.starts_with("size=")) {
            const auto size = ReadNumber<float>(tag.substr(5));
            if (!size || *size <= 0) return false;
            look.size = *size;
        } else if (tag.starts_with("color=")) {
            // The alpha is multiplied with that of the whole text, not of the run outside: 0.5 in
            // a text of 0.5 gives 0.25, however deep it is nested.
            const auto wanted = ReadColor(tag.substr(6));
            if (!wanted) return false;
            // A faint text has faint colours.
            look.color = wanted->WithAlpha(wanted->a * color.a);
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
        // Stops above the base look at index 0, so that open is never empty. With b, size and
        // color open, "/size" ends color too, and a later "/color" stays as written.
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

std::optional<Color> ReadColor(std::string_view text) {
    if (text.starts_with('#')) return ReadHexColor(text);
    // The theme's colours come first, so that "red" is the red of this game.
    const Color* color = World::Exists() ? World::Current().Get<Templates>().FindColor(text) : nullptr;
    if (color) return *color;
    const auto named = std::find_if(NamedColors.begin(), NamedColors.end(),
                                    [&](const NamedColor& each) { return each.name == text; });
    return named == NamedColors.end() ? std::nullopt : ReadHexColor(named->hex);
}

std::vector<MarkedCharacter> ReadMarkup(std::string_view text, float fontSize, bool bold, Color color) {
    return Reader(fontSize, bold, color).Read(text);
}

} // namespace engine
