#pragma once

#include <nlohmann/json.hpp>

#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

// A JSON value. Objects keep the order of their members, integers and reals stay apart.
using Json = nlohmann::ordered_json;

class JsonError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The text of a value: no blanks, and nothing in it but printable ASCII.
std::string WriteJson(const Json& value);

// Throws a JsonError that says where the text stops being JSON.
Json ParseJson(std::string_view text);

} // namespace engine
