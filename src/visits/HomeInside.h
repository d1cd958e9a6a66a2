#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class PellText;
class StudentInfoNew;

// The room in which the teacher talks with the parents. The child sits there too, and so hangs its last
// report.
class HomeInside : public Component {
public:
    // In the order of the places on the map
    std::vector<SpritePointer> Rooms;
    Ref<engine::Image> Room;
    std::vector<Ref<engine::Image>> Family;
    Ref<engine::Image> Child;
    Ref<engine::Image> Hands;
    Ref<SceneObject> Report;
    Ref<PellText> Grade;

    void Enter(const StudentInfoNew& pupil);
    // The child hears every word.
    void ShowChild(const StudentInfoNew& pupil, int change = 0);

    DESCRIBE(HomeInside, void, Rooms, Room, Family, Child, Hands, Report, Grade)
};
