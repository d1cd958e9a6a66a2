/*
 * Carries out what lesson events ask for by passing it on to the open TeachPanel, the card table
 * or the course data. Most methods hold no state of their own; OneClassBuff and the selected pupil
 * are kept here. teachPanel is used without a check, so it must be set before events act. Events
 * reach the commander through EventLesson::Instance, which is given up when the component is
 * disabled.
 */
#include "classroom/events/TripleGameCommander.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/TeachPanel.h"
#include "pupils/events/Condition.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

COMPONENT(TripleGameCommander)

void TripleGameCommander::Disabled() {
    // Cleared only if it still points here, so a commander disabled late does not push out another
    // that has taken its place.
    if (Instance == this) Instance = nullptr;
}

PupilsInClass TripleGameCommander::AvalibleStudentSitDisplays() const {
    return teachPanel->Pupils();
}

double TripleGameCommander::SingleStudentPropertyChange(PupilInClass& pupil, ClassStudentProperty property,
                                                        double value) {
    // The panel wants the seat, not the pupil, so the seat is looked up by the identity of the
    // pupil object. A copy of the pupil would match none, and the change would be 0.
    for (const Ref<NewStudentSitDisplay>& seat : teachPanel->AvalibleStudentSitDisplays) {
        if (seat->inClass.get() == &pupil)
            return teachPanel->SingleStudentPropertyChange(*seat, property, value);
    }
    return 0;
}

std::vector<double> TripleGameCommander::AllStudentPropertyChange(StudentProperty property, double value) {
    return teachPanel->AllStudentPropertyChange(property, value);
}

std::vector<double> TripleGameCommander::AllStudentPropertyChangeButNoDisplay(StudentProperty property,
                                                                              double value) {
    return teachPanel->AllStudentPropertyChangeButNoDisplay(property, value);
}

double TripleGameCommander::StudentPropertyChangeButNoDisplay(const std::string& studentName,
                                                              StudentProperty property, double value) {
    return teachPanel->StudentPropertyChangeButNoDisplay(studentName, property, value);
}

void TripleGameCommander::AddToToday(const TodaysAddition& addition) {
    // These add to what today already has, so several events in one day build up.
    teachPanel->ClassStepChange += addition.steps;
    teachPanel->todayAttackTimeAddition += addition.plays;
    teachPanel->todayDropCardTimeAddition += addition.discards;
}

void TripleGameCommander::AllStudentGainBuff(const EventBuff& buff) {
    teachPanel->AllStudentGainBuff(buff.MakeBuff());
}

double TripleGameCommander::GetCurrentCourseKnowlegeReward() const {
    return StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward();
}

void TripleGameCommander::GainTeachProcess(int value) {
    teachPanel->GainTeachProcess(value);
}

void TripleGameCommander::DrawCards(int count) {
    CardGameManager::Instance()->DrawCards(count);
}

std::string TripleGameCommander::AddOneClassBuff(const std::string& buff) {
    const auto kind = engine::ValueOf<ClassBasicBuff>(buff);
    // A name that is no ClassBasicBuff yields no buff: the list stays as it is and the returned
    // text is empty.
    const auto basic = kind ? TripleElementValueBuff::GetBasicBuff(*kind) : std::nullopt;
    if (!basic) return {};
    // Each call appends an entry of its own. For FinalRewardValue, two entries of 0.3 add 0.6, the
    // same as one with two layers.
    OneClassBuff.push_back(*basic);
    return basic->BuffEffectDiscript;
}

// Acts on the plays left at the table right now, whereas AddToToday changes the day's addition
// that PlaysBesides counts.
void TripleGameCommander::AddAttackTimeRest(int count) {
    CardGameManager::Instance()->table.AttackTimeRest += count;
}

int TripleGameCommander::PlaysBesides() const {
    // An addition of 2 on top of a constant total of 3 gives 5.
    return teachPanel->todayAttackTimeAddition + Today::Instance()->gameConst.AttackTimeTotal();
}

void TripleGameCommander::AddDropCardTimeRest(int count) {
    CardGameManager::Instance()->table.DropCardTimeRest += count;
}

void TripleGameCommander::SetTodayHomeWorkNum(int count) {
    // Replaces the number instead of adding to it, so the last call counts.
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = count;
}

void TripleGameCommander::AllStudentPropertyChange(ClassStudentProperty property, double value) {
    teachPanel->AllStudentPropertyChange(property, value);
}

std::shared_ptr<StudentInfoNew>
TripleGameCommander::RandomStudentPropertyChange(ClassStudentProperty property, double value) {
    const auto pupil = Expand::GetRandomOne(AvalibleStudentSitDisplays());
    // An empty room gives no pupil, and nothing is changed.
    if (!pupil) return nullptr;
    // The type of the property chooses the overload: a ClassStudentProperty goes by the seat, a
    // StudentProperty by the pupil's name.
    SingleStudentPropertyChange(*pupil, property, value);
    return pupil->thisStudent;
}

double TripleGameCommander::SingleStudentPropertyChange(const PupilInClass& pupil, StudentProperty property,
                                                        double value) {
    return teachPanel->StudentPropertyChange(pupil.thisStudent->StudentName, property, value);
}

std::shared_ptr<StudentInfoNew> TripleGameCommander::GetRandomStudent() const {
    const auto pupil = Expand::GetRandomOne(AvalibleStudentSitDisplays());
    return pupil ? pupil->thisStudent : nullptr;
}

bool TripleGameCommander::SelectStudent(const Condition& condition) {
    // The earlier pick is dropped first, or a condition that selects nobody would seem to have
    // chosen that pupil.
    currentSelectStudent.reset();
    ReceiveEvents();
    // The order matters: the check may set currentSelectStudent, which is looked at only
    // afterwards. A condition that holds without picking anybody still gives false.
    return Condition::CheckCondition(condition) && currentSelectStudent;
}
