#pragma once

#include "exams/School.h"

#include <string>
#include <vector>

// What the pupils of a class tell their teacher when they leave, each on the way to its school. No two of
// them say the same.
std::vector<std::string> FarewellWords(const std::vector<School>& schools);
