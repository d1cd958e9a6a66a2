#pragma once

#include <string>

// One child of the class at night, in a sentence: each in its turn, and as its day was.
std::string SomebodyTonight();
