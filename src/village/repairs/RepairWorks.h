#pragma once

#include "base/Names.h"
#include "teacher/RepairInfo.h"

#include <vector>

namespace engine {
class Image;
}
class RepairSteps;
class UIAnimation;

// The builders at work. When the dust has settled, one sees what they have done by itself, with a photograph
// of how it was, and the children run in to look at it.
class RepairWorks : public Component {
public:
    // The parts of the school, and the same on the photograph, each as the last piece of a picture of its own
    std::vector<Ref<RepairSteps>> Views;
    std::vector<Ref<RepairSteps>> Photographs;
    Ref<UIAnimation> Photo;
    // Tools and dust
    Ref<SceneObject> Site;
    Ref<SceneObject> Hammer;
    Ref<UIAnimation> Dust;
    std::vector<Ref<engine::Image>> Children;
    Ref<SceneObject> Continue;
    Ref<UIAnimation> uiAnimator;

    // The last repair of that part.
    void Show(const RepairInfo& part, Action afterwards);

    DESCRIBE(RepairWorks, void, Views, Photographs, Photo, Site, Hammer, Dust, Children, Continue, uiAnimator)

private:
    Routine Work(RepairInfo part, Action afterwards);
    // Three nails; a tap is enough to see what comes next.
    Routine Strike();
    Routine RunIn(Ref<SceneObject> child, float from);
};
