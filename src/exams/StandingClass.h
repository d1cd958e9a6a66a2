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
    // On the desks before them, where they write
    std::vector<Ref<engine::Image>> Hands;
    PupilFace Faces = PupilFace::AsToday;
    bool Waves = false;
    // Whether it is a picture of today: then who is ill looks so.
    bool IsToday = false;
    // The light that falls on them
    Color Light{1, 1, 1, 1};

    void Created() override { Show(Faces, Waves); }
    void Show(PupilFace faces, bool waves);

    DESCRIBE(StandingClass, void, Pupils, Hands, Faces, Waves, IsToday, Light)
};
