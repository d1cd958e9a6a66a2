#pragma once

#include <string>

// On the first morning of a new class: what the last one came to, which school nobody from here has reached
// yet, and who of the new six could be the first. Nothing for the very first class.
std::string HopesForTheClass();
