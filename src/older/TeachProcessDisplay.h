#pragma once

#include "base/Names.h"
#include "older/Course.h"

#include <vector>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;

// What the class is taught on the old blackboard, how far it is, and what the end of the stage will bring. A
// small one, in the corner of a blackboard, has less of it.
class TeachProcessDisplay : public Component {
public:
    Ref<PellText> CourseProcessText;
    Ref<engine::Image> CourseICon;
    Ref<engine::Image> CourseName;
    std::vector<Ref<engine::Image>> Stars;
    // The empty star, then one for each time that all places are filled
    std::vector<SpritePointer> StarsElement;
    Ref<DisplayBar> displayBar;
    Ref<PellText> ClassStatRewardText;
    int LastTeachProcess = 0;

    // Nothing is shown while no subject is chosen.
    void SetTeachProcessDisplay();
    // A revision or a test: there is no stage to finish.
    void SetTeachProcessDisplay(SelectCourseType kind);
    void ShowStars(int number);
    // What was gained since the last time rises from the bar.
    void UpdateDisplay();

    DESCRIBE(TeachProcessDisplay, void, CourseProcessText, CourseICon, CourseName, Stars, StarsElement,
             displayBar, ClassStatRewardText)

private:
    void ShowUp();
    void ShowPictures(const std::string& name);
};
