#pragma once

#include <string>

// One child of the class at night, in a sentence: each in its turn, and as its day was.
std::string SomebodyTonight();
// Where the class would go from here: on its first evening, and whenever a child has become good enough for
// another school. On all others before a term exam: how far it is on its way there.
std::string SchoolsTonight();
