#pragma once

#include "visits/HomeVisits.h"

namespace engine {
class Image;
}
class HomeInside;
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
    // What the homes of the valley look like from outside
    std::vector<SpritePointer> Homes;
    // What only this family has: its roof, a tree, its trade
    Ref<engine::Image> Yard;
    std::vector<SpritePointer> Yards;
    // Who of the family has come out
    Ref<engine::Image> AtDoor;
    Ref<engine::Image> ChildAtDoor;
    // Neighbours and animals, each under the name by which the words at the door speak of it
    std::vector<Ref<UIAnimation>> Others;
    // Seen once the door has opened
    Ref<HomeInside> Inside;
    Ref<VisitBox> visitBox;
    Ref<WaitingBox> waitingBox;

    void SetHomeVisit();
    void UpdateDisplay();
    void VisitBeggin(HomeVisits::Pupils pupils);
    // Whoever is told of while the teacher waits stands there.
    void ShowAtDoor(const std::string& words);
    void VisitBoxBeggin(int trust);
    void VisitContinue();
    void VisitStudent(std::shared_ptr<StudentInfo> pupil);
    void VisitEnd();

    DESCRIBE(VisitHomePanel, void, ShowActionConsumText, ShowFameText, ShowFameStat, VisitHomeBg, Visiting,
             Homes, Yard, Yards, AtDoor, ChildAtDoor, Others, Inside, visitBox, waitingBox)

private:
    void Arrive(std::shared_ptr<StudentInfo> pupil);
    void StartTalk(int trust);
    // Whom the teacher is seeing now
    std::shared_ptr<StudentInfoNew> Pupil() const;
};
