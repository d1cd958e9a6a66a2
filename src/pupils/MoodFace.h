#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class DisplayBar;
class StudentInfo;

// The face beside a mood bar. It looks as the pupil feels.
class MoodFace : public Component {
public:
    Ref<engine::Image> picture;
    // From the saddest to the happiest.
    std::vector<SpritePointer> faces;

    void ShowMood(double mood);
    // Moves a pupil's mood bar, "心情:78/100", and changes the face that belongs to it.
    static void ShowMood(DisplayBar& bar, const StudentInfo& pupil);

    DESCRIBE(MoodFace, void, picture, faces)
};
