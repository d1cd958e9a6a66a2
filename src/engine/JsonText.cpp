/*
 * Writes JSON as compact ASCII and reads it with a limit on its depth. Write goes down through
 * objects and arrays itself, so that strings pass through Quoted and reals through ExactText; the
 * other kinds are left to the library's dump.
 */
#include "engine/JsonText.h"

#include "engine/NumberText.h"

#include <cctype>

namespace engine {

namespace {

// Whoever walks through a value goes down into each of its members.
constexpr int DeepestNesting = 200;

// Stored texts spell their escapes with capital letters: \u4F60.
std::string Quoted(const Json& string) {
    // The true escapes all that is not ASCII, and broken UTF-8 is replaced instead of throwing.
    std::string text = string.dump(-1, ' ', true, Json::error_handler_t::replace);
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '\\') continue;
        // Steps onto the character after the backslash, so an escaped backslash is passed as a
        // pair and a plain u behind it is left alone.
        if (text[++i] != 'u') continue;
        for (int digit = 0; digit < 4; ++digit) {
            ++i;
            text[i] = static_cast<char>(std::toupper(static_cast<unsigned char>(text[i])));
        }
    }
    return text;
}

void Write(const Json& value, std::string& text) {
    const char* separator = "";
    switch (value.type()) {
    case Json::value_t::object:
        text += '{';
        for (const auto& [name, member] : value.items()) {
            text += separator + Quoted(name) + ':';
            Write(member, text);
            separator = ",";
        }
        text += '}';
        break;
    case Json::value_t::array:
        text += '[';
        for (const Json& element : value) {
            text += separator;
            Write(element, text);
            separator = ",";
        }
        text += ']';
        break;
    case Json::value_t::string:
        text += Quoted(value);
        break;
    case Json::value_t::number_float:
        text += ExactText(value.get<double>());
        break;
    default:
        text += value.dump();
    }
}

} // namespace

std::string WriteJson(const Json& value) {
    std::string text;
    Write(value, text);
    return text;
}

Json ParseJson(std::string_view text) {
    const auto limitDepth = [](int depth, Json::parse_event_t, Json&) {
        // A JsonError is no Json::exception, so it passes the catch below unchanged.
        if (depth > DeepestNesting) throw JsonError("it is nested too deeply");
        return true;
    };
    try {
        return Json::parse(text, limitDepth);
    } catch (const Json::exception& error) {
        // Without the library's error number in front.
        const std::string_view reason = error.what();
        // The library's messages begin like "[json.exception.parse_error.101] parse error"; the 2
        // skips the bracket and the blank.
        const std::size_t number = reason.find("] ");
        throw JsonError(std::string(number == std::string_view::npos ? reason : reason.substr(number + 2)));
    }
}

} // namespace engine
