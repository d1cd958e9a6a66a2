#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class Explanation;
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
    // A small wheel beside it, with the fields that win; whoever rests on it reads what has to come up.
    Ref<Explanation> Luck;
    std::vector<Ref<engine::Image>> WheelFields;
    Color SureField, PossibleField, LostField;

    // The pupil it is about has a say in the luck; may be nobody.
    void SetEventOptionBtn(const StoryOption& option, const StudentInfoNew* pupil);
    // A button that only leads on
    void SetCaption(const std::string& caption);
    void ShowCost(int strength);

    DESCRIBE(NV_EventOptionBtn, void, OptionName, ThisBtn, ActionPointCosum, PropertyDetactRequire, Luck,
             WheelFields, SureField, PossibleField, LostField)

private:
    void ShowLuck(const std::string& needed, const StudentInfoNew* pupil);
};
