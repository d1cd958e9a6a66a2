#pragma once

#include <vector>

struct StudentHomeVisitSetting;

// Where the pupils live on the map of the valley.
struct HomePlace {
    // A place for each of so many children, no two the same.
    static std::vector<int> DrawFor(int pupils);
    // How far it is from school follows from the place.
    static void MoveTo(int place, StudentHomeVisitSetting& home);
};
