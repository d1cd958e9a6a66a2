#pragma once

#include "base/Names.h"

// A button that nothing else is heard of clicks.
class ButtonSound : public Component {
public:
    void FirstStep() override;
    void EachStep() override;

    DESCRIBE(ButtonSound, void)

private:
    // Steps until the click; 0 for none.
    int clickIn = 0;
};
