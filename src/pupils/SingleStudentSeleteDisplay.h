#pragma once

#include "base/Names.h"

#include <memory>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;
class StudentInfo;
enum class HomeDistance;

// A pupil whose home can be visited, with how far it is.
class SingleStudentSeleteDisplay : public Component {
public:
    Ref<PellText> StudentName;
    Ref<PellText> StudentKnowlege;
    Ref<PellText> StudentHomeType;
    // The strength the way costs.
    Ref<PellText> ActionConsum;
    Ref<DisplayBar> displayBar;
    Ref<engine::Image> StudentPortrait;
    Ref<SceneObject> SelectCicle;
    Ref<SceneObject> HadVisit;
    std::shared_ptr<StudentInfo> thisStudent;
    Action action;

    static int CostOfWay(HomeDistance distance);

    void SetStudent(std::shared_ptr<StudentInfo> student, Action press);
    void SetArrangeStudent(std::shared_ptr<StudentInfo> student);
    // A home that was visited is not visited again.
    void OnPointerClick();

    DESCRIBE(SingleStudentSeleteDisplay, void, StudentName, StudentKnowlege, StudentHomeType, ActionConsum,
             displayBar, StudentPortrait, SelectCicle, HadVisit, OnPointerClick)
};
