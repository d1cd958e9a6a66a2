#pragma once

struct NV_Course;
class TeachPanel;

// What a finished course brings the class.
class CourseReward {
public:
    // Whether the course promises nothing, or something that can be given.
    static bool CanKeepPromise(const NV_Course& course);
    // Nothing, with a line in the log, when the course has no such reward.
    static void Give(const NV_Course& course, TeachPanel& classroom);
};
