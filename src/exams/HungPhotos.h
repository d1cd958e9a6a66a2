#pragma once

#include "base/Names.h"

#include <vector>

// The wall of the office: the photographs of the classes that have left hang there.
class HungPhotos : public Component {
public:
    std::vector<Ref<SceneObject>> Frames;

    void Created() override;

    DESCRIBE(HungPhotos, void, Frames)
};
