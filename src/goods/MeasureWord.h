#pragma once

#include <string>

// How the village counts this good: 一棵白菜, 两朵灵芝.
std::string MeasureWord(const std::string& good);
