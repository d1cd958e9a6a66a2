#pragma once

#include "exams/TermExam.h"
#include "pupils/NV_Course.h"
#include "support/SpareTime.h"

#include <vector>

// What a good teacher answers when the game asks.
namespace support {

// The course whose reward is worth its points to the class.
const NV_Course& MostRewarding(const std::vector<NV_Course>& offers);

// What a beginner takes
const NV_Course& Easiest(const std::vector<NV_Course>& offers);

// The hardest paper that nobody of the class fails: it makes them diligent.
TermExam::Difficulty HardestPaper();

// How much of the day's strength goes into the lesson, as cards that may be played.
int PlaysToday(Passion passion);

} // namespace support
