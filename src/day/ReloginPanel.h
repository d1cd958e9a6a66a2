#pragma once

#include "ui/PellPanel.h"

// Asks to log in once more, where the publisher's platform has forgotten who is playing.
class ReloginPanel : public PellPanel {
public:
    void Relogin();
    void CloseThis();

    DESCRIBE(ReloginPanel, PellPanel, Relogin, CloseThis)
};
