#pragma once

#include "classroom/table/IntroductionPanel.h"

// Shows a new teacher around the desk.
class BeikeIntroducionPanel : public IntroductionPanel {
public:
    // Whoever leaves in the middle of it meets it again.
    static bool WasSeen();

    void OnEnter(ContextPtr context) override;
    void Step1();

    DESCRIBE(BeikeIntroducionPanel, IntroductionPanel)

private:
    Routine Teach();
};
