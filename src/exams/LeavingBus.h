#pragma once

#include "base/Names.h"

#include <cstddef>
#include <vector>

namespace engine {
class Image;
}
class StandingClass;

// The bus that takes a class to its new schools, down the road and out of the valley.
class LeavingBus : public Component {
public:
    // Who waits for it, and where each will look out.
    Ref<StandingClass> Passengers;
    std::vector<Ref<engine::Image>> Faces;
    Ref<SceneObject> Door;

    // They get on, one after another, by their places in the class. The others stay behind.
    Routine TakeOn(std::vector<std::size_t> passengers);
    Routine DriveAway();
    // Until it has turned the bend. Whoever touches the screen makes it hurry.
    Routine TurnTheBend();

    DESCRIBE(LeavingBus, void, Passengers, Faces, Door)

private:
    void GetOn(std::size_t passenger);

    // Of its way, from 0 to 1, and how many times as fast it goes.
    float driven = 0;
    int pace = 1;
};
