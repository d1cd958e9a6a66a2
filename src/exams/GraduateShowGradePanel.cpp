/*
 * Builds up the board of the whole class piece by piece: the headings, a row for each graduate,
 * then the stamped totals. ShowGradePanel hides everything and starts the routine that brings it
 * back in order. The graduates come from the list of GraduatePanel, and the routine ends by fading
 * in that panel's button, the way on to the farewell.
 */
#include "exams/GraduateShowGradePanel.h"

#include "calendar/LastEvening.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "exams/GraduatePanel.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentInfo.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(GraduateShowAllStudentGrade)
COMPONENT(GraduateShowGradePanel)

namespace {

constexpr float LineTime = 0.3f;

// The Ref is taken by value, so the coroutine keeps its own through the wait.
Routine Appear(Ref<SceneObject> part) {
    SoundManager::Instance()->PlayTapSound();
    part->SetActive(true);
    co_await Seconds(LineTime);
}

} // namespace

void GraduateShowAllStudentGrade::SetThis(const GraduateInfo& graduate) {
    Portrait->Object().SetActive(true);
    Portrait->sprite =
        StudentPictures::GetStudentPortrait(*graduate.student, graduate.Face(), PictureDay::Another);
    StudentName->text = graduate.student->StudentName;
    Grade->text = std::to_string(graduate.Grade) + "分";
    SchoolName->text = engine::NameOf(graduate.SchoolName);
    Money->text = "+" + std::to_string(graduate.Money);
    Fame->text = "+" + std::to_string(graduate.Fame);
}

void GraduateShowGradePanel::ShowGradePanel() {
    Object().SetActive(true);
    // Whatever is still visible has to go, as the routine only switches parts on.
    for (const Ref<SceneObject>& part : {Title, Box, Heading, TotalTitle}) part->SetActive(false);
    for (const Ref<UIAnimation>& stamp : {TotalMoney, TotalFame}) stamp->Object().SetActive(false);
    for (const Ref<GraduateShowAllStudentGrade>& row : Rows) row->Object().SetActive(false);
    Start(DoShowGradePanel());
}

Routine GraduateShowGradePanel::DoShowGradePanel() {
    const Ref<SoundManager> sounds = SoundManager::Instance();
    // This refers to the panel's own list through all the waits below, so the list must not change
    // until the routine has finished.
    const std::vector<GraduateInfo>& graduates = graduatePanel->StudentGraduateInfoList;
    co_await Appear(Title);
    co_await Appear(Box);
    co_await Appear(Heading);
    int money = 0, fame = 0;
    // Stops at the end of the shorter list, so spare rows stay hidden.
    for (std::size_t i = 0; i < graduates.size() && i < Rows.size(); ++i) {
        // Filled while it is still hidden, so that the row appears with its own texts.
        Rows[i]->SetThis(graduates[i]);
        money += graduates[i].Money;
        fame += graduates[i].Fame;
        co_await Appear(&Rows[i]->Object());
    }
    SchoolRecords::Instance()->HonourClass(graduates.size());
    // The evening is saved before the totals are stamped and the button fades in, so the way on
    // opens only after the save has been asked for.
    UIPanelManager::Instantce->SaveLastEvening(LastEvening::Farewell);

    TotalTitle->SetActive(true);
    co_await Seconds(LineTime);
    TotalMoneyText->text = "资金+" + std::to_string(money);
    TotalFameText->text = "名声+" + std::to_string(fame);
    sounds->PlaySound("盖章", 0.5f);
    co_await TotalMoney->ScaleToNormal(1.6f, 0.3f, 0.3f);
    sounds->PlaySound("盖章", 0.5f);
    co_await TotalFame->ScaleToNormal(1.6f, 0.3f, 0.3f);
    co_await graduatePanel->Btn->FadeIn(0.4f);
}
