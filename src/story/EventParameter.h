#pragma once

#include "engine/Log.h"
#include "engine/NumberText.h"

#include <optional>
#include <string>
#include <utility>
#include <vector>

// The fields of "Happiness:+3", the parameter of an effect.
inline std::vector<std::string> SplitParameter(const std::string& parameter) {
    std::vector<std::string> fields(1);
    for (const char each : parameter) {
        if (each == ':') {
            fields.emplace_back();
        } else {
            fields.back() += each;
        }
    }
    return fields;
}

// An effect whose parameter makes no sense does nothing, and tells the player nothing.
inline std::string WrongEffect(const std::string& parameter) {
    engine::log::Error("EffectStrWrong" + parameter);
    return {};
}

inline std::optional<int> ReadCount(const std::string& text) {
    const auto number = engine::ReadInteger(text);
    return number && std::in_range<int>(*number) ? std::optional(static_cast<int>(*number)) : std::nullopt;
}
