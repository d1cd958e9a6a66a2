/*
 * Seats a class and hands what a lesson gives to its children. Seating fills the list of taken
 * seats, on which the other methods work. Gifts of knowledge, mood and affection run as routines
 * that pause between seats, so they are still under way when the call returns. The happiness gift
 * and the change of state act on the spot.
 */
#include "older/OldClassroom.h"

#include "older/ClassDressing.h"
#include "older/StudentSit.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(OldClassroom)

void OldClassroom::ClearSitStudent() {
    for (const auto& seat : SitList) seat->ClearStudent();
    NoEmptySit.clear();
}

void OldClassroom::SitStudentImmidiatly() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    SitStudentImmidiatly({pupils.begin(), pupils.end()});
}

void OldClassroom::SitStudentImmidiatly(const std::vector<std::shared_ptr<StudentInfo>>& pupils) {
    ClearSitStudent();
    // Seats and pupils are paired by index, and the shorter list sets the end: with 20 seats and
    // 25 pupils, the last five stay unseated.
    for (std::size_t i = 0; i < std::min(SitList.size(), pupils.size()); ++i) {
        SitList[i]->SitStudentImmidiatly(pupils[i]);
        SitList[i]->CancleSelectStudentMode();
        NoEmptySit.push_back(SitList[i]);
    }
}

Routine OldClassroom::DoShowStudentSit(bool isHeard) {
    // Seats the current class only if nobody sits yet, so a class seated by the caller is kept.
    if (NoEmptySit.empty()) SitStudentImmidiatly();
    const std::vector<Ref<StudentSit>> seats = NoEmptySit;
    // All are hidden before the first one enters; otherwise the later ones would be seen waiting
    // in place.
    for (const auto& seat : seats) seat->Object().SetActive(false);
    for (const auto& seat : seats) {
        if (isHeard) SoundManager::Instance()->PlaySound("出现声", 0.5f);
        // Started, not awaited: the next seat follows after 0.15 seconds even if this one is still
        // moving.
        Start(seat->Object().Get<UIAnimation>()->MoveInFixDistance(MoveInDerection::从下, 0.25f, 200));
        co_await Seconds(0.15f);
    }
    co_await Seconds(0.15f);
}

void OldClassroom::获得知识(int value, float volume) {
    // A gift of zero starts no routine, so there is neither a pause nor a sound.
    if (value != 0)
        Start(Give([value](StudentSit& seat) { seat.GainKownlege(static_cast<float>(value)); }, {}, volume));
}
void OldClassroom::获得心情(int value, Who who) {
    if (value != 0) Start(Give([value](StudentSit& seat) { seat.HappinessGain(value); }, std::move(who)));
}
void OldClassroom::获得好感度(int value, Who who) {
    if (value != 0)
        Start(Give([value](StudentSit& seat) { seat.FavoriteDegreeGain(value); }, std::move(who)));
}
void OldClassroom::同学获得心情(int value, const std::string& name) {
    获得心情(value, [name](const std::string& each) { return each == name; });
}
void OldClassroom::其余同学获得心情(int value, const std::string& name) {
    获得心情(value, [name](const std::string& each) { return each != name; });
}
void OldClassroom::同学好感度(int value, const std::string& name) {
    获得好感度(value, [name](const std::string& each) { return each == name; });
}

void OldClassroom::同学状态转变(StatName state, const std::string& name) {
    for (const auto& seat : NoEmptySit) {
        if (seat->studentInfo->StudentName != name) continue;
        if (seat->statCommander) seat->ChangeStudentStat(state);
        // Rests on the order of StatName: states up to 听课 get the glad face, those after it the
        // calm one.
        seat->ShowFace(state <= StatName::听课 ? PupilFace::Glad : PupilFace::Calm);
        seat->ShowText(engine::NameOf(state));
    }
}

void OldClassroom::同学幸福感(int value) {
    for (const auto& seat : NoEmptySit) seat->HappinessGain(value);
}

Routine OldClassroom::Give(std::function<void(StudentSit&)> gift, Who who, float volume) {
    const std::vector<Ref<StudentSit>> seats = NoEmptySit;
    for (const auto& seat : seats) {
        // Asked anew at each seat's turn, since a seat may have gone or been emptied during the
        // pauses. The name is read last because it needs a seated child. An empty filter lets
        // everyone through.
        if (!seat || !seat->CheckSitStudent() || (who && !who(seat->studentInfo->StudentName))) continue;
        gift(*seat);
        co_await Seconds(0.2f);
        // Sounds 0.2 seconds after the gift; mood and affection pass no volume and stay silent.
        if (volume > 0) SoundManager::Instance()->PlaySound("同学收获知识", volume);
    }
}

double OldClassroom::KnowlegeGain() const {
    double total = 0;
    for (const auto& seat : NoEmptySit) total += seat->studentSitValue.StudentKnowlegeGain;
    return total;
}
