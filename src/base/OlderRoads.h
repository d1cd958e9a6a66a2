#pragma once

#include <string>
#include <utility>
#include <vector>

// A way of the game from before today's. The strip of helpers lists them all by their names; whoever builds
// one puts it on the list:
//
//     const OlderRoad road("更老的学校", [] { … });
struct OlderRoad {
    std::string name;
    void (*Beggin)();

    OlderRoad(std::string name, void (*beggin)()) : name(std::move(name)), Beggin(beggin) {
        All().push_back(*this);
    }

    // By name
    static std::vector<OlderRoad>& All() {
        static std::vector<OlderRoad> roads;
        return roads;
    }
};
