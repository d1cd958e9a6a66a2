#pragma once

#include "base/Names.h"

#include <memory>

class PellText;
class StoryOption;
class TeachingEventBox;
class UIAnimation;

// A choice below an event on the blackboard.
class ClassEventOption : public Component {
public:
    Ref<UIAnimation> uianimator;
    // The ring around the choice that the pointer is on.
    Ref<UIAnimation> SelectableCircle;
    Ref<PellText> OptionDescript;
    // The cost in strength, with its text below it.
    Ref<SceneObject> ActionPointConsum;
    Ref<TeachingEventBox> eventBox;
    std::shared_ptr<StoryOption> thisOption;

    void InitOption(std::shared_ptr<StoryOption> option);
    void SetInteractable(bool on);
    void MouseUpThis();
    void MouseExit();
    void DoOption();

    DESCRIBE(ClassEventOption, void, uianimator, SelectableCircle, OptionDescript, ActionPointConsum,
             eventBox, MouseUpThis, MouseExit, DoOption)
};
