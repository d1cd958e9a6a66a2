#pragma once

#include "base/Names.h"

namespace engine {
class Image;
}
class PellText;
class SimpleStudentHealthIcon;
class StudentInfo;
class VerticalLayoutDisplay;

// A pupil who waits in the medical room.
class StudentMedicalBtn : public Component {
public:
    Ref<SimpleStudentHealthIcon> healthIcon;
    Ref<engine::Image> Img;
    Ref<PellText> text;

    void SetStudent(const StudentInfo& student);

    DESCRIBE(StudentMedicalBtn, void, healthIcon, Img, text)
};

// Everybody who is ill and has not been treated yet.
class VisitSutdentPanel : public Component {
public:
    Ref<VerticalLayoutDisplay> layoutDisplay;
    TemplatePointer studentMediccalBtnPrefabs;
    // Says that nobody waits.
    Ref<PellText> nobody;

    void ShowVisitStudentPanel();

    DESCRIBE(VisitSutdentPanel, void, layoutDisplay, studentMediccalBtnPrefabs, nobody)
};
