#pragma once

#include "visits/HomeVisits.h"

class PellText;
class SingleStudentSeleteDisplay;
class UIAnimation;

// The plan of a day of visits as a list: the class, and beside it those whom the teacher will see. From the
// time before the map of the valley, which has taken its place.
class VisitHomeTablePanel : public Component {
public:
    std::vector<Ref<SingleStudentSeleteDisplay>> singleStudentSeleteDisplays;
    std::vector<Ref<SingleStudentSeleteDisplay>> SelectStudents;
    Ref<PellText> TotalConsum;
    Ref<UIAnimation> Animator;
    int Consum = 0;
    HomeVisits::Pupils CurrentSelect;

    void SetVisitHomeTablePanel();
    void SelectSingleStudent(SingleStudentSeleteDisplay& row);
    void UpdateDisplay();
    void GoToVisit();
    void CancleThis() { Object().Destroy(); }

    DESCRIBE(VisitHomeTablePanel, void, singleStudentSeleteDisplays, SelectStudents, TotalConsum, Animator,
             GoToVisit, CancleThis)
};
