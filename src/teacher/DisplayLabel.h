#pragma once

#include "base/Names.h"

namespace engine {
class Text;
}

ENUMERATION(DisplayType, ActionPoint, Money)

// A number of the teacher's, always as it is now.
class DisplayLabel : public Component {
public:
    DisplayType displayType = DisplayType::ActionPoint;
    Ref<engine::Text> DisplayText;

    void EachStep() override;

    DESCRIBE(DisplayLabel, void, displayType, DisplayText)
};
