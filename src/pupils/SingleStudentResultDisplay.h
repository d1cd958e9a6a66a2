#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;
class SimpleStudentHealthIcon;
class StudentInfoNew;

// A pupil's card beside what is told about the child: in the morning, in a talk, at an exam and on the way to
// its home. Each of these asks for another value.
class SingleStudentResultDisplay : public Component {
public:
    Ref<engine::Image> StudentPic;
    Ref<PellText> StudentName;
    // Knowledge, and discipline or wits; a card may leave them out.
    Ref<PellText> bultDsiplay;
    Ref<PellText> rulerDisplay;
    Ref<PellText> FavoriteText;
    Ref<DisplayBar> displayBar;
    Ref<SimpleStudentHealthIcon> healthIcon;
    // Where a change of mood rises
    Ref<SceneObject> posHappiness;

    void SetThis(std::shared_ptr<StudentInfoNew> pupil);
    void SetThisAtExam(std::shared_ptr<StudentInfoNew> pupil);
    void SetThisAtHomeVisit(std::shared_ptr<StudentInfoNew> pupil);
    // Changes the mood of the child on the card.
    void Gainhappiness(int value);

    DESCRIBE(SingleStudentResultDisplay, void, StudentPic, StudentName, bultDsiplay, rulerDisplay,
             FavoriteText, displayBar, healthIcon, posHappiness)

private:
    void Show(std::shared_ptr<StudentInfoNew> pupil, const std::string& second);

    std::shared_ptr<StudentInfoNew> currentStudent;
};
