#pragma once

#include <string>
#include <vector>

// What the children call at the door: something else each day, until all of it has been called.
std::vector<std::string> TodaysGoodbyes();
