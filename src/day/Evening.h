#pragma once

#include <string>

class StudentInfoNew;

// One child of the class at night, in a sentence: each in its turn, and as its day was.
std::string SomebodyTonight();
bool HasHomework();
// What a child did with its homework tonight, or without any. Its name stands above.
std::string HomeworkTonight(const StudentInfoNew& pupil);
// What it learnt besides, in about so many characters
std::string SelfStudyTonight(const StudentInfoNew& pupil, int gained, int room);
// Where the class would go from here: on its first evening, and whenever a child has become good enough for
// another school. On all others before a term exam: how far it is on its way there.
std::string SchoolsTonight();
