#pragma once

#include <string>
#include <string_view>

// Why the teacher cannot do something of the village today, in a few words: "今天吃过了". Empty when nothing
// is in the way. Whoever does it all the same is told more.
std::string ObstacleTo(std::string_view activity);
