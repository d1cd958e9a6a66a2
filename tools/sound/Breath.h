#pragma once

#include <string>

// The same tune as somebody sings it: each phrase of so many bars swells from its second bar on, and gets a
// little quieter and slower in its last one.
std::string Breathe(std::string abc, int phrase);
