#pragma once

#include "base/Names.h"

#include <memory>

namespace engine {
class Image;
}
class PellText;
class StudentInfoNew;
class UIAnimation;
class VistiHomeMapPanel;

// The home of a pupil on the map of the valley.
class SingleStudentLocation : public Component {
public:
    // The point that stands on the home, and where ways begin and end
    Ref<SceneObject> PosX;
    Ref<VistiHomeMapPanel> vistiHomeMapPanel;
    Ref<SceneObject> outline;
    Ref<PellText> NameText;
    // What this home takes on top of the way to it
    Ref<PellText> ActionPointConsum;
    Ref<engine::Image> StudentPortrait;
    Ref<UIAnimation> uianimator;
    std::shared_ptr<StudentInfoNew> thisStudent;

    void InitThis(std::shared_ptr<StudentInfoNew> pupil);
    // The one that was chosen last, one that was chosen before, and one that no longer is
    void CurrentSelect();
    void SelectThis();
    void CancelSelect();
    void ClickThis();

    DESCRIBE(SingleStudentLocation, void, PosX, outline, NameText, ActionPointConsum, StudentPortrait,
             uianimator, ClickThis)

private:
    void GrowTo(float size);
};
