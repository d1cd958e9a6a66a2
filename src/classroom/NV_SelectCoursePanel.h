#pragma once

#include "ui/PellPanel.h"

#include <vector>

class NV_SingleCourse;
class PellButton;
class PellText;

struct Nv_SelectCoursePanelContext : BaseContext {
    explicit Nv_SelectCoursePanelContext(PellFramworkEvent<> comfirmEvent)
        : ComfirmEvent(std::move(comfirmEvent)) {}

    // Follows the choice.
    PellFramworkEvent<> ComfirmEvent;
};

// The choice of the next course. It ends when one has been chosen, and not before.
class NV_SelectCoursePanel : public PellPanel {
public:
    Ref<PellText> title;
    Ref<PellText> needPoint;
    Ref<PellText> KnowlegeGain;
    Ref<PellText> InspoGain;
    // On the last day before a revision: what becomes of a course that is not finished today
    Ref<PellText> Reminder;
    // Each lies in a holder of its own, which keeps its place while the card comes in.
    std::vector<Ref<NV_SingleCourse>> courses;
    Ref<PellButton> BeggingClassBtn;

    PellFramworkEvent<> EndEvent;
    Ref<NV_SingleCourse> CurrentSelect;
    Ref<NV_SingleCourse> CurrentPrepareToSelect;

    void OnEnter(ContextPtr context) override;
    void ShowSelectCoursePanel();
    void ShowTarget(int level);
    Routine ShowCourse();
    void SelectCourse(NV_SingleCourse& course);
    void PrepareToSelect(NV_SingleCourse& course);
    void ComfirmCourse();

    DESCRIBE(NV_SelectCoursePanel, PellPanel, title, needPoint, KnowlegeGain, InspoGain, Reminder, courses,
             BeggingClassBtn, ComfirmCourse)
};
