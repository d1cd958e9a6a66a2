#pragma once

#include "base/expand/Geometry.h"
#include "engine/JsonText.h"

#include <cstdint>

// JSON values as numbers and vectors, and back. What is no number is 0.
namespace Expand {

// A real loses its fraction.
int ToInt(const engine::Json& value);
std::int64_t TOLong(const engine::Json& value);
float ToFloat(const engine::Json& value);
// Also from a text; one that is no number is logged.
double ToDouble(const engine::Json& value);

Vec2 ToVector2(const engine::Json& array);
Vec2 ToVector(const engine::Json& array);
// Of two numbers as well.
Vec3 ToVector3(const engine::Json& array);
Vec2Int ToVector2Int(const engine::Json& array);
// Whether it has three numbers or more.
bool IsVector(const engine::Json& value);

engine::Json ToJsonData(Vec2Int vector);
engine::Json ToJson(Vec2 vector);
// Only x and y.
engine::Json ToJson(Vec3 vector);

} // namespace Expand
