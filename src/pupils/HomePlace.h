#pragma once

struct StudentHomeVisitSetting;

// Where the pupils live on the map of the valley.
struct HomePlace {
    // How far it is from school follows from the place.
    static void MoveTo(int place, StudentHomeVisitSetting& home);
};
