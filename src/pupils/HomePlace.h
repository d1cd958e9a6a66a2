#pragma once

struct StudentHomeVisitSetting;

// Where the pupils live on the map of the valley.
struct HomePlace {
    // How far it is from school follows from the place.
    static void MoveTo(int place, StudentHomeVisitSetting& home);
    // The strength a visit takes on top of the way: 5 next door, 15 far out.
    static int ExtraStrength(const StudentHomeVisitSetting& home);
};
