#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}

// The present class, from head to foot, as it stands in a picture.
class StandingClass : public Component {
public:
    std::vector<Ref<engine::Image>> Pupils;

    void Created() override;

    DESCRIBE(StandingClass, void, Pupils)
};
