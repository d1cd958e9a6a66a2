#pragma once

#include "exams/School.h"

#include <string>

class StudentInfoNew;

// What is told of a graduate behind its name. Children who go to the same school have news of their own.
SchoolSentence NewsOf(School school);

// What a child tells its teacher when it leaves: as it is its nature, about what the two have been through,
// or about the way to that school. The classmates take turns with these, and in a game no child repeats
// another.
std::string FarewellOf(const StudentInfoNew& pupil, School school, std::size_t turn);
