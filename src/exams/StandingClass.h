#pragma once

#include "base/Names.h"
#include "pupils/StudentPictures.h"

#include <vector>

namespace engine {
class Image;
}

// The present class, from head to foot, as it stands in a picture.
class StandingClass : public Component {
public:
    std::vector<Ref<engine::Image>> Pupils;
    PupilFace Faces = PupilFace::AsToday;

    void Created() override { Show(Faces); }
    void Show(PupilFace faces);

    DESCRIBE(StandingClass, void, Pupils, Faces)
};
