#pragma once

#include "base/Names.h"
#include "pupils/StudentPictures.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
}
class StudentInfoNew;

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

    // Otherwise nobody is there until ShowOnly says who.
    bool IsWhole = true;

    void Created() override {
        if (IsWhole) Show(Faces, Waves);
    }
    void Show(PupilFace faces, bool waves);
    // Nobody else is there.
    void ShowOnly(const std::vector<std::shared_ptr<StudentInfoNew>>& pupils, PupilFace faces,
                  bool waves = false);

    DESCRIBE(StandingClass, void, Pupils, Hands, Faces, Waves, IsToday, Light, IsWhole)
};
