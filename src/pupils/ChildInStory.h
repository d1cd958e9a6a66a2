#pragma once

#include "base/Names.h"
#include "pupils/StudentPictures.h"

#include <string>
#include <vector>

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
    // Over the child, standing and sitting: borrowed hats, paint on its face, what it has in its arms
    std::vector<Ref<engine::Image>> Worn;
    // Over its shoes
    Ref<engine::Image> Feet;
    Ref<engine::Image> Grandmother;

    void Enter(const std::string& occasion);
    // What its story draws on it, and shows from then on: nothing, for most stories.
    engine::SpritePointer PutOn(const std::string& story);
    void Show(const StudentInfo& student, PupilFace face, PupilPose pose = PupilPose::Stand);
    // Its own one holds its hand.
    void BringGrandmother(const StudentInfo& student, bool isThere);

    DESCRIBE(ChildInStory, void, Standing, Sitting, Table, Hands, Worn, Feet, Grandmother)

private:
    WornOn wornOn = WornOn::Body;
    bool carries = false;
    bool isBarefoot = false;
};
