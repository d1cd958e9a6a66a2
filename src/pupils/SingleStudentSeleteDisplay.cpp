/*
 * Shows a pupil who can be chosen for a home visit, with knowledge, mood, the kind of way and what
 * the way costs. SetStudent builds on SetArrangeStudent and adds the visited mark and the press,
 * which OnPointerClick runs only while that mark is off.
 */
#include "pupils/SingleStudentSeleteDisplay.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

COMPONENT(SingleStudentSeleteDisplay)

int SingleStudentSeleteDisplay::CostOfWay(HomeDistance distance) {
    // Any distance not named here costs 15, the cheapest way.
    switch (distance) {
    case HomeDistance::路途遥远:
        return 20;
    case HomeDistance::山路坎坷:
        return 25;
    default:
        return 15;
    }
}

void SingleStudentSeleteDisplay::SetStudent(std::shared_ptr<StudentInfo> student, Action press) {
    // Must come first, because it sets thisStudent, which the visited mark is read from.
    SetArrangeStudent(std::move(student));
    SelectCicle->SetActive(false);
    HadVisit->SetActive(thisStudent->GetVisitSetting().HadVisitThis);
    action = std::move(press);
}

void SingleStudentSeleteDisplay::SetArrangeStudent(std::shared_ptr<StudentInfo> student) {
    thisStudent = std::move(student);
    Object().SetActive(true);
    StudentPortrait->sprite = StudentPictures::GetStudentPortrait(*thisStudent);
    StudentName->SetText(thisStudent->StudentName);
    StudentKnowlege->SetText("知识：" + engine::GeneralText(thisStudent->GetCurrentKnowlege()));
    MoodFace::ShowMood(*displayBar, *thisStudent);
    const HomeDistance distance = thisStudent->GetVisitSetting().homeDistance;
    StudentHomeType->SetText(engine::NameOf(distance));
    ActionConsum->SetText("-" + std::to_string(CostOfWay(distance)));
}

void SingleStudentSeleteDisplay::OnPointerClick() {
    // The visited mark doubles as the lock: while it is switched on, or if the card has none, a
    // click does nothing.
    if (HadVisit && !HadVisit->IsActiveSelf()) action();
}
