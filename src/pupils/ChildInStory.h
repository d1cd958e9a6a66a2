#pragma once

#include "base/Names.h"
#include "pupils/StudentPictures.h"

#include <string>

namespace engine {
class Image;
}

// The child in the picture of its story. It stands there, or sits behind the table that is drawn in front.
class ChildInStory : public Component {
public:
    Ref<engine::Image> Standing;
    Ref<engine::Image> Sitting;
    Ref<engine::Image> Table;
    // On the table, with a pencil
    Ref<engine::Image> Hands;

    void Enter(const std::string& occasion);
    void Show(const StudentInfo& student, PupilFace face, PupilPose pose = PupilPose::Stand);

    DESCRIBE(ChildInStory, void, Standing, Sitting, Table, Hands)
};
