#pragma once

#include "base/Names.h"

class PellButton;
class PellText;
class StoryOption;
class StudentInfoNew;

// A choice below an event before class: what it says and costs, and how much luck it takes.
class NV_EventOptionBtn : public Component {
public:
    Ref<PellText> OptionName;
    Ref<PellButton> ThisBtn;
    // With the number below it
    Ref<SceneObject> ActionPointCosum;
    Ref<PellText> PropertyDetactRequire;

    // The pupil it is about has a say in the luck; may be nobody.
    void SetEventOptionBtn(const StoryOption& option, const StudentInfoNew* pupil);
    // A button that only leads on
    void SetCaption(const std::string& caption);
    void ShowCost(int strength);

    DESCRIBE(NV_EventOptionBtn, void, OptionName, ThisBtn, ActionPointCosum, PropertyDetactRequire)
};
