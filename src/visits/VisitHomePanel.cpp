/*
 * Leads the teacher through a day of visits and swaps what is seen at each home. VisitBeggin takes
 * the pupils and sets up the first door, and Arrive hands the pupil to waitingBox. VisitBoxBeggin
 * then opens the home and starts the talk, and VisitContinue goes on to the next pupil or ends the
 * day. The place in the day is kept twice, as CurrentVisitNo here and as the tour in HomeVisits,
 * and both have to move together.
 */
#include "visits/VisitHomePanel.h"

#include "engine/Image.h"
#include "engine/Settings.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "visits/Home.h"
#include "visits/HomeInside.h"
#include "visits/VisitBox.h"
#include "visits/WaitingBox.h"

COMPONENT(VisitHomePanel)

namespace {

// 1 until the first talk has been explained.
constexpr const char* GuideKey = "家访过了";
constexpr int Explained = 2;

} // namespace

void VisitHomePanel::SetHomeVisit() {
    // The pictures follow the front of the tour and not CurrentVisitNo, so the tour must already
    // stand at the new home. With an empty tour the former pictures stay.
    const HomeVisits::Pupils tour = HomeVisits::Instance()->Tour();
    if (!tour.empty()) {
        VisitHomeBg->sprite = Homes.at(Home::Of(*tour.front()));
        Yard->sprite = Yards.at(Home::RoomOf(*tour.front()));
    }
    AtDoor->Object().SetActive(false);
    ChildAtDoor->Object().SetActive(false);
    for (const Ref<UIAnimation>& other : Others) other->Object().SetActive(false);
    Inside->Object().SetActive(false);
    Visiting->Object().SetActive(false);
    visitBox->Object().SetActive(false);
    waitingBox->Object().SetActive(false);
    UpdateDisplay();
}

void VisitHomePanel::UpdateDisplay() {
    const Player& player = *Player::Instance();
    ShowActionConsumText->SetText("体力：" + std::to_string(player.ActionPoint));
    ShowFameText->SetText("名声：" + std::to_string(player.Fame));
    ShowFameStat->SetText(player.GetFameDiscript());
}

void VisitHomePanel::VisitBeggin(HomeVisits::Pupils pupils) {
    students = std::move(pupils);
    CurrentVisitNo = 0;
    // Has to come before Arrive, because it hides waitingBox, which Arrive then sets up.
    SetHomeVisit();
    Arrive(students.at(0));
}

void VisitHomePanel::Arrive(std::shared_ptr<StudentInfo> pupil) {
    Visiting->Object().GetBelow<PellText>(true)->SetText(pupil->StudentName + "的家");
    waitingBox->SetWaitingBox(std::move(pupil));
}

// Can be called again with further words: whoever is already out is not faded in a second time,
// though a relative's picture is still exchanged.
void VisitHomePanel::ShowAtDoor(const std::string& words) {
    const auto comeOut = [](engine::Image& who, SpritePointer picture) {
        who.sprite = std::move(picture);
        if (!who.Object().IsActiveSelf()) who.Object().Get<UIAnimation>()->FadeIn();
    };
    if (const std::optional<Relative> relative = Home::FirstNamed(words, *Pupil()))
        comeOut(*AtDoor, Home::PictureOf(*relative, *Pupil()));
    for (const Ref<UIAnimation>& other : Others)
        if (words.find(other->Object().name) != std::string::npos && !other->Object().IsActiveSelf())
            other->FadeIn();
    if (Home::IsThere(*Pupil(), words)) comeOut(*ChildAtDoor, StudentPictures::GetStudentFigure(*Pupil()));
}

void VisitHomePanel::VisitBoxBeggin(int trust) {
    Inside->Enter(*Pupil());
    Start(Visiting->FadeIn(0.5f));
    // A missing setting reads as 1, so the guide is shown. Its callback stores 2, and later talks
    // start at once.
    if (GetWorld().Get<engine::Settings>().GetInteger(GuideKey, 1) != 1) return StartTalk(trust);
    UIPanelManager::Instantce->ShowInductionPanel("家访玩法需要根据你平时对学生的了解，回答家长的一系列问题。"
                                                  "；回答正确，可以提高家长的信任值。然后家访才会"
                                                  "取得好的效果！；那么，开始愉快的交谈吧！",
                                                  {this, [this, trust] {
                                                       GetWorld().Get<engine::Settings>().SetInteger(
                                                           GuideKey, Explained);
                                                       StartTalk(trust);
                                                   }});
}

void VisitHomePanel::StartTalk(int trust) {
    visitBox->SetVisitBox(Pupil(), trust);
}

// Gives null for a pupil that isn't a StudentInfoNew, and the callers here use the result
// unchecked. at() throws once CurrentVisitNo has passed the last pupil.
std::shared_ptr<StudentInfoNew> VisitHomePanel::Pupil() const {
    return std::dynamic_pointer_cast<StudentInfoNew>(students.at(static_cast<std::size_t>(CurrentVisitNo)));
}

void VisitHomePanel::VisitContinue() {
    // The tour moves on before the game is saved, so that a saved game doesn't lead back to a home
    // already visited.
    HomeVisits::Instance()->LeaveHome();
    UIPanelManager::Instantce->SaveFreeTime();
    ++CurrentVisitNo;
    // With three pupils the number becomes 3 after the third visit, which is no longer a valid
    // index, so the day ends here.
    if (CurrentVisitNo == static_cast<int>(students.size()))
        return SayMyself("这就是今天家访的最后一个学生了，口都干了，该打道回府啦。",
                         {this, &VisitHomePanel::VisitEnd});
    SayMyself(Sayings::SayFor("家访·下一家"),
              {this, [this] { VisitStudent(students.at(static_cast<std::size_t>(CurrentVisitNo))); }});
}

void VisitHomePanel::VisitStudent(std::shared_ptr<StudentInfo> pupil) {
    UIPanelManager::Instantce->Travel([] { GameSceanManager::PlayWay(0.5f); },
                                      {this, &VisitHomePanel::SetHomeVisit},
                                      {this, [this, pupil] { Arrive(pupil); }});
}

void VisitHomePanel::VisitEnd() {
    // The panel is destroyed in this callback, so the one after it is left empty and can't touch
    // it any more.
    UIPanelManager::Instantce->Travel([] { GameSceanManager::PlayWay(0.5f); },
                                      {this, [this] { Object().Destroy(); }}, {});
}
