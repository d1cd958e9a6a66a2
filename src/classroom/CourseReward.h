#pragma once

#include "cards/Reward.h"
#include "pupils/PupilInClass.h"

#include <optional>

struct NV_Course;

// What a finished course brings the class.
class CourseReward {
public:
    // Whether the course promises nothing, or something that can be given.
    static bool CanKeepPromise(const NV_Course& course);
    // Gives what is still to be chosen, which the card game has promised by then.
    static std::optional<PromisedReward> Give(const NV_Course& course, const PupilsInClass& pupils);
};
