#pragma once

#include <string>

// What came in last: the bag opens where it lies. Nothing once it has been looked at.
std::string& NewestGood();
