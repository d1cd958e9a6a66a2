#pragma once

#include "visits/HomeVisits.h"

namespace engine {
class Image;
}
class PellText;
class UIAnimation;
class VisitBox;
class WaitingBox;

// A day of visits: at each home the teacher waits at the door, talks with the parents, and goes on to the
// next.
class VisitHomePanel : public Component {
public:
    Ref<PellText> ShowActionConsumText;
    Ref<PellText> ShowFameText;
    Ref<PellText> ShowFameStat;
    HomeVisits::Pupils students;
    int CurrentVisitNo = 0;
    Ref<engine::Image> VisitHomeBg;
    // Whose home it is
    Ref<UIAnimation> Visiting;
    // What the homes of the valley look like. Each child has its own.
    std::vector<SpritePointer> Homes;
    Ref<VisitBox> visitBox;
    Ref<WaitingBox> waitingBox;

    void SetHomeVisit();
    void UpdateDisplay();
    void VisitBeggin(HomeVisits::Pupils pupils);
    void VisitBoxBeggin(int trust);
    void VisitContinue();
    void VisitStudent(std::shared_ptr<StudentInfo> pupil);
    void VisitEnd();

    DESCRIBE(VisitHomePanel, void, ShowActionConsumText, ShowFameText, ShowFameStat, VisitHomeBg, Visiting,
             Homes, visitBox, waitingBox)

private:
    SpritePointer HomeOf(const StudentInfo& pupil) const;
    void Arrive(std::shared_ptr<StudentInfo> pupil);
    void StartTalk(int trust);
};
