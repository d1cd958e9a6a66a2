/*
 * Steps through UTF-8 text one character at a time. All counting and cutting rests on Decode,
 * which uses up at least one byte even of broken text, so the loops come to an end. The pieces
 * returned are views into the caller's text and own nothing.
 */
#include "engine/Characters.h"

#include <algorithm>

namespace engine {

namespace {

struct Decoded {
    char32_t character;
    std::size_t bytes;
};

// The text must not be empty. The bytes C3 A9 give length 2: the mask 1F leaves 3, and 3 << 6 | 29
// (hexadecimal) is E9, an é.
Decoded Decode(std::string_view text) {
    const auto byteAt = [&](std::size_t index) { return static_cast<unsigned char>(text[index]); };
    const unsigned char first = byteAt(0);
    if (first < 0x80) return {first, 1};
    const std::size_t length = first >= 0xF0 ? 4 : first >= 0xE0 ? 3 : 2;
    // These bytes cannot begin a character: continuation bytes, C0 and C1, and whatever would lie
    // beyond 10FFFF.
    if (first < 0xC2 || first > 0xF4) return {BrokenCharacter, 1};
    char32_t character = first & (0x7F >> length);
    for (std::size_t i = 1; i < length; ++i) {
        // The byte that does not fit is left for the next character.
        if (i >= text.size() || (byteAt(i) & 0xC0) != 0x80) return {BrokenCharacter, i};
        character = character << 6 | (byteAt(i) & 0x3F);
    }
    return {character, length};
}

} // namespace

char32_t TakeCharacter(std::string_view& text) {
    const Decoded first = Decode(text);
    text.remove_prefix(first.bytes);
    return first.character;
}

std::string_view TakeCharacterText(std::string_view& text) {
    const std::string_view first = text.substr(0, Decode(text).bytes);
    text.remove_prefix(first.size());
    return first;
}

int CountCharacters(std::string_view text) {
    int count = 0;
    for (; !text.empty(); ++count) TakeCharacter(text);
    return count;
}

std::string_view FirstCharacters(std::string_view text, int count) {
    std::string_view rest = text;
    for (; count > 0 && !rest.empty(); --count) TakeCharacter(rest);
    return text.substr(0, text.size() - rest.size());
}

// Taking away more than there is leaves an empty text.
std::string_view WithoutLastCharacters(std::string_view text, int count) {
    return FirstCharacters(text, std::max(0, CountCharacters(text) - count));
}

std::string_view Trimmed(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const std::size_t first = text.find_first_not_of(blanks);
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(blanks) + 1 - first);
}

} // namespace engine
