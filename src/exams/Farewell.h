#pragma once

#include "exams/School.h"

#include <string>

class StudentInfoNew;

// What is told of a graduate behind its name. Children who go to the same school have news of their own.
SchoolSentence NewsOf(School school);

// What a child tells its teacher when it leaves: about its way to that school, or about the two of them, by
// its nature and by what they have been through. In a game no child repeats another one.
std::string FarewellOf(const StudentInfoNew& pupil, School school, bool speaksOfSchool);
