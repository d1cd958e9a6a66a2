/*
 * Turns what an operation returns into the text shown for it, and wraps functions that need no
 * stage into the form an operation runs. The overload is chosen at compile time from the
 * function's return type, and the function is called anew on each press.
 */
#pragma once

#include "base/expand/Geometry.h"
#include "base/expand/Times.h"
#include "engine/JsonText.h"
#include "engine/NumberText.h"
#include "gallery/Room.h"

#include <string>
#include <type_traits>

// What operations return, as the gallery shows it.
namespace gallery {

inline std::string Shown(const std::string& text) {
    return text;
}
inline std::string Shown(const engine::Json& json) {
    return engine::WriteJson(json);
}
inline std::string Shown(Vec3 vector) {
    return "(" + engine::FixedText(vector.x, 2) + ", " + engine::FixedText(vector.y, 2) + ", " +
           engine::FixedText(vector.z, 2) + ")";
}
inline std::string Shown(Vec2 vector) {
    return "(" + engine::FixedText(vector.x, 2) + ", " + engine::FixedText(vector.y, 2) + ")";
}
inline std::string Shown(Vec2Int vector) {
    return "(" + std::to_string(vector.x) + ", " + std::to_string(vector.y) + ")";
}
inline std::string Shown(const Color& color) {
    return Shown(Vec3{color.r, color.g, color.b}) + " " + engine::FixedText(color.a, 2);
}
// A null pointer becomes the word for none, so the result of a search can be passed on without a
// check.
inline std::string Shown(const SceneObject* object) {
    return object ? object->name : "没有";
}
std::string Shown(DateTime date);
template<class Value>
    requires std::is_arithmetic_v<Value>
std::string Shown(Value value) {
    // bool is an arithmetic type too, so it has to be told apart here or it would go the way of
    // the numbers.
    if constexpr (std::is_same_v<Value, bool>) {
        return value ? "是" : "不是";
    } else {
        return engine::GeneralText(value);
    }
}

// An operation that needs no stage.
template<class Function>
auto Of(Function function) {
    return [function](Stage&) { return Shown(function()); };
}

} // namespace gallery
