#pragma once

#include "base/Names.h"

#include <optional>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;

// How far the class is in the subject it is taught on the old blackboard.
class TeachProcessDisplay : public Component {
public:
    Ref<engine::Image> CourseICon;
    Ref<PellText> CourseName;
    Ref<DisplayBar> displayBar;

    // What was gained since the last time rises from the bar.
    void UpdateDisplay();

    DESCRIBE(TeachProcessDisplay, void, CourseICon, CourseName, displayBar)

private:
    std::optional<int> LastTeachProcess;
};
