#include "older/OldClassroom.h"

#include "classroom/NewStudentSitDisplay.h"
#include "day/UIPanelManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(OldClassroom)

void OldClassroom::SitStudentImmidiatly() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    NoEmptySit.clear();
    for (std::size_t i = 0; i < SitList.size(); ++i) {
        if (i >= pupils.size()) {
            SitList[i]->SetEmpty();
            continue;
        }
        SitList[i]->SetStudent(pupils[i]);
        SitList[i]->clickEvent = [](NewStudentSitDisplay* seat) {
            UIPanelManager::Instantce->ShowSingleStudentDetail(*seat->thisStudent);
        };
        NoEmptySit.push_back(SitList[i]);
    }
}

Routine OldClassroom::DoShowStudentSit() {
    SitStudentImmidiatly();
    for (const auto& seat : NoEmptySit) seat->Object().SetActive(false);
    for (const auto& seat : NoEmptySit) {
        SoundManager::Instance()->PlayAppearSound();
        Start(seat->Object().Get<UIAnimation>()->MoveInFixDistance(MoveInDerection::从下, 0.25f, 200));
        co_await Seconds(0.15f);
    }
    co_await Seconds(0.15f);
}

void OldClassroom::同学获得心情(int value, const std::string& name) {
    Give(StudentProperty::Happiness, value, [name](const std::string& each) { return each == name; });
}
void OldClassroom::其余同学获得心情(int value, const std::string& name) {
    Give(StudentProperty::Happiness, value, [name](const std::string& each) { return each != name; });
}
void OldClassroom::同学好感度(int value, const std::string& name) {
    Give(StudentProperty::Favorite, value, [name](const std::string& each) { return each == name; });
}

void OldClassroom::同学幸福感(int value) {
    for (const auto& seat : NoEmptySit) seat->GainValue(StudentProperty::Happiness, value);
}

void OldClassroom::Give(StudentProperty property, int value, Who who) {
    if (value != 0) Start(DoGive(property, value, std::move(who)));
}

Routine OldClassroom::DoGive(StudentProperty property, int value, Who who) {
    // A new lesson may seat the class anew meanwhile.
    const std::vector<Ref<NewStudentSitDisplay>> seats = NoEmptySit;
    for (const auto& seat : seats) {
        if (!seat || !seat->thisStudent || (who && !who(seat->thisStudent->StudentName))) continue;
        seat->GainValue(property, value);
        co_await Seconds(0.2f);
    }
    if (property == StudentProperty::Bulb) SoundManager::Instance()->PlaySound("同学收获知识", 0.15f);
}

double OldClassroom::KnowlegeGain() const {
    double total = 0;
    for (const auto& seat : NoEmptySit) total += seat->BultGain;
    return total;
}
