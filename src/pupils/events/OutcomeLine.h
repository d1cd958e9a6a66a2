#pragma once

#include <string>

// What is behind a line about gains and losses.
enum class Ground { Paper, Blackboard };

// "阿禾同学心情-2" as the player reads it: with a picture of what it is about, the number in the colour of a
// gain or of a loss.
std::string OutcomeLine(const std::string& line, Ground ground);
