#pragma once

// What a course asks for: its level raises the target that all courses of the time share.
inline int CourseTarget(int sharedTarget, int level) {
    const float factor = level == 3 ? 1.5f : level == 2 ? 1.3f : 1;
    return static_cast<int>(static_cast<float>(sharedTarget) * factor);
}
