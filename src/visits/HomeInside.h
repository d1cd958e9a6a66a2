#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class PellText;
class StudentInfoNew;

// The room in which the teacher talks with the parents. The child is there too, and so is its last report.
class HomeInside : public Component {
public:
    std::vector<SpritePointer> Rooms;
    Ref<engine::Image> Room;
    Ref<engine::Image> Child;
    Ref<SceneObject> Report;
    Ref<PellText> Grade;

    void Enter(std::size_t room, const StudentInfoNew& pupil);
    // The child hears every word.
    void ShowChild(const StudentInfoNew& pupil, int change = 0);

    DESCRIBE(HomeInside, void, Rooms, Room, Child, Report, Grade)
};
