#pragma once

// What a course asks for: its level raises the target that all courses of the time share.
inline int CourseTarget(int sharedTarget, int level) {
    const double factor = level == 3 ? 1.5 : level == 2 ? 1.3 : 1;
    return static_cast<int>(sharedTarget * factor);
}
