#pragma once

#include <string_view>

namespace engine {

// Texts are UTF-8, and everybody counts them in characters.

// What bytes read as that are no character, such as those of a text in another encoding.
inline constexpr char32_t BrokenCharacter = 0xFFFD;

// The character at the beginning of a text, which is then shortened by it.
char32_t TakeCharacter(std::string_view& text);
// The same, as the piece of text that it is.
std::string_view TakeCharacterText(std::string_view& text);
int CountCharacters(std::string_view text);
// So many characters from the text's beginning, or fewer when it is shorter.
std::string_view FirstCharacters(std::string_view text, int count);
// The text without its last characters.
std::string_view WithoutLastCharacters(std::string_view text, int count);
// The text without the blanks around it.
std::string_view Trimmed(std::string_view text);

} // namespace engine
