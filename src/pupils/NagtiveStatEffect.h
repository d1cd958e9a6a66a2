#pragma once

#include "pupils/StudentClassNagtiveStat.h"

// For how long a pupil who has stopped listening does something else, in steps of the lesson.
struct NagtiveStatEffect {
    StudentClassNagtiveStat studentClassNagtiveStat{};
    // How fast attention comes back meanwhile
    int NoticeGainEveryStep = 0;
    // The upper end is never reached.
    int MinExistTime = 0;
    int MaxExistTime = 0;

    // Nothing for a pupil who listens.
    static const NagtiveStatEffect* GetNagtiveStatEffectbyName(StudentClassNagtiveStat stat);
};
