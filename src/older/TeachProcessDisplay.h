#pragma once

#include "base/Names.h"

class DisplayBar;
class PellText;

// How far the class is in the subject it is taught on the old blackboard.
class TeachProcessDisplay : public Component {
public:
    Ref<PellText> CourseName;
    Ref<DisplayBar> displayBar;

    void UpdateDisplay();

    DESCRIBE(TeachProcessDisplay, void, CourseName, displayBar)
};
