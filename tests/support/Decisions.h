#pragma once

#include "exams/TermExam.h"
#include "pupils/NV_Course.h"
#include "support/Teacher.h"

#include <vector>

class StoryOption;
class StudentInfoNew;

// What a teacher answers when the game asks.
namespace support {

// Who is new takes the easiest course, or a new tool, the others that whose reward is worth its points to the
// class.
const NV_Course& CourseFor(Teacher teacher, const std::vector<NV_Course>& offers);

// Who compares gives the hardest paper that nobody of the class fails: it makes them diligent.
TermExam::Difficulty PaperFor(Teacher teacher);

// How much of the day's strength goes into the lesson, as cards that may be played.
int PlaysToday(Teacher teacher);

// Sheets. Who compares gives a second one before an exam, and to a class in high spirits.
int HomeworkToday(Teacher teacher);

// How many sheets this answer gives; none when it is no answer to the question of the homework.
std::optional<int> SheetsOf(const StoryOption& option);

// What the pupils feel and know, on average
double MeanOfClass(double (*value)(const StudentInfoNew&));
double MoodOfClass();
double KnowledgeOfClass();

} // namespace support
