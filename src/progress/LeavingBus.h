#pragma once

#include "framework/Names.h"

#include <vector>

namespace engine {
class Image;
}
struct GraduateInfo;

// The bus that takes a class to its new schools, down the road and out of the valley.
class LeavingBus : public Component {
public:
    std::vector<Ref<engine::Image>> Faces;

    Routine DriveAway(const std::vector<GraduateInfo>& passengers);

    DESCRIBE(LeavingBus, void, Faces)
};
