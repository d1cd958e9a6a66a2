/*
 * Turns JSON values into numbers and vectors and back. The vector readers fetch each element
 * through a helper that gives null beyond the end, and the number readers make 0 of null, so a
 * short array or no array at all fills up with zeros.
 */
#include "base/expand/Json.h"

#include "engine/Bounded.h"
#include "engine/Log.h"
#include "engine/NumberText.h"

using engine::Json;

namespace {

// Nothing where an array has no such element.
Json At(const Json& array, std::size_t index) {
    return array.is_array() && index < array.size() ? array[index] : Json();
}

} // namespace

int Expand::ToInt(const Json& value) {
    return value.is_number() ? engine::Bounded(value.get<double>()) : 0;
}

std::int64_t Expand::TOLong(const Json& value) {
    // Whole numbers keep their 64 bits; a real goes through int first and so stays within its
    // range.
    return value.is_number_integer() ? value.get<std::int64_t>() : ToInt(value);
}

float Expand::ToFloat(const Json& value) {
    return value.is_number() ? value.get<float>() : 0;
}

double Expand::ToDouble(const Json& value) {
    // Null gives 0 quietly, without the log entry that other unreadable values leave.
    if (value.is_null()) return 0;
    const std::string text = value.is_string() ? value.get<std::string>() : engine::WriteJson(value);
    const std::optional<double> number = engine::ReadReal(text);
    if (!number) engine::log::Error("ToDouble ERROR" + text);
    return number.value_or(0);
}

Vec2 Expand::ToVector2(const Json& array) {
    return {ToFloat(At(array, 0)), ToFloat(At(array, 1))};
}
Vec2 Expand::ToVector(const Json& array) {
    return ToVector2(array);
}
Vec3 Expand::ToVector3(const Json& array) {
    return {ToFloat(At(array, 0)), ToFloat(At(array, 1)), ToFloat(At(array, 2))};
}
Vec2Int Expand::ToVector2Int(const Json& array) {
    return {ToInt(At(array, 0)), ToInt(At(array, 1))};
}

bool Expand::IsVector(const Json& value) {
    // The size is checked first, so the first element is touched only when there is one.
    return value.is_array() && value.size() >= 3 && value[0].is_number();
}

Json Expand::ToJsonData(Vec2Int vector) {
    return Json::array({vector.x, vector.y});
}
Json Expand::ToJson(Vec2 vector) {
    return Json::array({static_cast<double>(vector.x), static_cast<double>(vector.y)});
}
Json Expand::ToJson(Vec3 vector) {
    return ToJson(vector.XY());
}
