/*
 * Declares the tile of one pupil and the panel that makes such tiles from a template. The panel
 * owns the choice of which pupil's card is open, while a tile knows its pupil and runs the action
 * it was given.
 */
#pragma once

#include "base/Names.h"

#include <memory>

namespace engine {
class Image;
}
class DisplayBar;
class NewStudentInfoDetail;
class PellButton;
class PellText;
class StudentInfoNew;
class UIAnimation;
class VerticalLayoutDisplay;

// A pupil in the class list.
class SingleStudentDisplay : public Component {
public:
    Ref<PellText> StudentNameDisplay;
    Ref<PellText> KnowlegeText;
    Ref<PellText> HappinessStat;
    Ref<PellText> StudentRankText;
    Ref<engine::Image> StudentPortrait;
    Ref<DisplayBar> happinessBar;
    Ref<PellButton> CheckStudentBtn;
    // Shared with the class list, and left out of DESCRIBE below, unlike the widgets.
    std::shared_ptr<StudentInfoNew> ThisStudent;

    void SetStudentDisplay(std::shared_ptr<StudentInfoNew> student, Action press);
    void SetStudentDisplayInHomeVisit(std::shared_ptr<StudentInfoNew> student);

    DESCRIBE(SingleStudentDisplay, void, StudentNameDisplay, KnowlegeText, HappinessStat, StudentRankText,
             StudentPortrait, happinessBar, CheckStudentBtn)
};

// The whole class, and beside it the card of the pupil who was pressed.
class StudentInfoPanel : public Component {
public:
    TemplatePointer SingleStudentDisplayPrefabs;
    Ref<VerticalLayoutDisplay> StudentListDisplay;
    // Holds the card's side of the panel: off after each filling of the list, on once a pupil is
    // pressed.
    Ref<SceneObject> Right;
    Ref<UIAnimation> Content;
    Ref<NewStudentInfoDetail> infoDetail;
    Ref<UIAnimation> CloseBtn;

    void SetStudentInfoPanel();
    Routine ShowUp();
    void ShowStudentDetial(const StudentInfoNew& student);
    // Destroys the whole object, not just its view, so nothing of the panel may be used
    // afterwards.
    void CloseThis() { Object().Destroy(); }

    DESCRIBE(StudentInfoPanel, void, SingleStudentDisplayPrefabs, StudentListDisplay, Right, Content,
             infoDetail, CloseBtn, CloseThis)
};
