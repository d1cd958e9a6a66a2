#pragma once

#include "base/Names.h"

// Shows the strength the teacher has left today, on the text of its object.
class ActionPointText : public Component {
public:
    void FirstStep() override { EachStep(); }
    void EachStep() override;

    DESCRIBE(ActionPointText, void)
};
