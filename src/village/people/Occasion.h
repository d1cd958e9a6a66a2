#pragma once

#include <string_view>

// Days on which people talk of something else than the weather: "假期", "考前", "有名". The table of talks
// uses these names.
namespace Occasion {

bool Exists(std::string_view name);
bool IsToday(std::string_view name);

} // namespace Occasion
