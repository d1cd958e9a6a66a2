#pragma once

#include <span>
#include <string>

// Numbers made whole, kept within a list, and shortened for the player.
namespace Expand {

int GetFloor(float value);
int GetCeil(float value);
// Halves go away from zero.
int Round(float value);
// As a player reads it: 12.34 becomes 12.3.
float WithOneDecimal(float value);
// Whether it is a whole number but for rounding.
bool IsInt(float value);
float GetAbs(float value);
float GetAbs(int value);
// The element at that index; before the list it is the first, and after it the last.
float GetValueInRange(std::span<const float> values, int index);
int GetValueInRange(std::span<const int> values, int index);
// "9500.0", and from there on in thousands: "12.3k".
std::string GetDamageContent(float value);

} // namespace Expand
