#include "classroom/events/TripleGameCommander.h"

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/TeachPanel.h"
#include "pupils/events/Condition.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

COMPONENT(TripleGameCommander)

void TripleGameCommander::Disabled() {
    if (Instance == this) Instance = nullptr;
}

std::vector<EventSeat> TripleGameCommander::AvalibleStudentSitDisplays() const {
    std::vector<EventSeat> seats;
    for (const auto& pupil : teachPanel->Pupils())
        seats.push_back(
            {pupil->thisStudent, pupil->CurrentStudyStat, static_cast<float>(pupil->NoticeValue)});
    return seats;
}

double TripleGameCommander::SingleStudentPropertyChange(const EventSeat& seat, ClassStudentProperty property,
                                                        double value) {
    for (const Ref<NewStudentSitDisplay>& each : teachPanel->AvalibleStudentSitDisplays) {
        if (each->thisStudent == seat.thisStudent)
            return teachPanel->SingleStudentPropertyChange(*each, property, value);
    }
    return 0;
}

std::vector<double> TripleGameCommander::AllStudentPropertyChange(StudentProperty property, double value) {
    return teachPanel->AllStudentPropertyChange(property, value);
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
    const auto basic = kind ? TripleElementValueBuff::GetBasicBuff(*kind) : std::nullopt;
    if (!basic) return {};
    OneClassBuff.push_back(*basic);
    return basic->BuffEffectDiscript;
}

void TripleGameCommander::AddAttackTimeRest(int count) {
    CardGameManager::Instance()->table.AttackTimeRest += count;
}

void TripleGameCommander::AddDropCardTimeRest(int count) {
    CardGameManager::Instance()->table.DropCardTimeRest += count;
}

void TripleGameCommander::SetTodayHomeWorkNum(int count) {
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = count;
}

std::shared_ptr<StudentInfoNew> TripleGameCommander::GetRandomStudent() const {
    return Expand::GetRandomOne(AvalibleStudentSitDisplays()).thisStudent;
}

bool TripleGameCommander::SelectStudent(const Condition& condition) {
    currentSelectStudent.reset();
    ReceiveEvents();
    return Condition::CheckCondition(condition) && currentSelectStudent.has_value();
}
