#pragma once

// How far a class has come with its course. Four flags stand on the way to the end, and share what the course
// gives.
struct CourseProgress {
    static constexpr int Flags = 4;

    double points = 0;
    int target = 1;
    // What all flags hold together: for each pupil, and for the teacher
    int knowledge = 0;
    int inspiration = 0;

    // The course that is taught now
    static CourseProgress OfClass();

    bool IsFinished() const { return points >= target; }
    double PointsMissing() const;
    // A flag is passed with the next point after its quarter, and the last one at the latest with the course.
    int FlagsPassed() const;
    double PointsToNextFlag() const;
    int KnowledgeOfAFlag() const { return knowledge / Flags; }
    // What cannot be shared evenly lies on the last flags. They are counted from 0.
    int InspirationOf(int flag) const { return (inspiration + flag) / Flags; }

    // Before an exam the class revises, stage after stage. Takes what the present one asks for from the
    // points, and goes on to the next; false when there are too few.
    static bool PassStage(double& points);
};
