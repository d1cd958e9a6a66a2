#include "classroom/afternoon/NV_ClassOverPanel.h"

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "classroom/afternoon/Nv_AfterClass.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/table/FuxiProcessDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/ScoreDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/Image.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextAnimator.h"
#include "ui/UIAnimation.h"

#include <algorithm>
#include <cmath>

COMPONENT(SingleStudentClassResult)
COMPONENT(NV_ClassOverPanel)

using engine::FixedText;

void SingleStudentClassResult::SetStudentClassResult(const NewStudentSitDisplay& seat) {
    StudentPortrait->sprite = seat.StudentPortait->sprite;
    StudentName->SetText(seat.StudentName->GetText());
    const LessonGains& gains = seat.inClass->gains;
    // A little less than nothing is nothing, too.
    const auto change = [](double value) { return Expand::valueToString(std::round(value), 0); };
    StudentHappinessAndFavoriteGain->SetText("心情：" + change(gains.HappinessGain) + ",好感度" +
                                             change(gains.FavoriteGain));
    // Cut off like what a pupil knows, so that nobody gains more than there is.
    bulbGain->SetText("+" + std::to_string(static_cast<int>(gains.BultGain)));
    totalKnowlege->SetText(std::to_string(seat.thisStudent->GetBulb()));
}

void NV_ClassOverPanel::ShowClassOverPanel() {
    Object().SetActive(true);
    Start(DoShowClassOverPanel());
}

Routine NV_ClassOverPanel::DoShowClassOverPanel() {
    for (const Ref<::TextAnimator>& title : {LeftTitle, RightTitle}) title->GenerateText(0);
    for (const Ref<PellText>& text : {CourseProcessGain, ExperienceGain, BestHand, WayToTheExam})
        text->ClearText();
    for (const Ref<SingleStudentClassResult>& row : singleStudentClassResults) row->Object().SetActive(false);
    ContinueBtn->Object().SetActive(false);
    co_await BG->MoveInFixDistance(MoveInDerection::从下, 0.4f, 400);

    LeftTitle->TextOneByOneMoveInAndJerry("教学", 0.3f, 0.2f, MoveInDerection::从下, 150);
    co_await Seconds(0.4f);
    RightTitle->TextOneByOneMoveInAndJerry("成果", 0.3f, 0.2f, MoveInDerection::从下, 150);
    co_await Seconds(0.4f);

    const auto& seats = teachPanel->AvalibleStudentSitDisplays;
    for (std::size_t i = 0; i < std::min(seats.size(), singleStudentClassResults.size()); ++i) {
        SingleStudentClassResult& row = *singleStudentClassResults[i];
        row.Object().SetActive(true);
        row.SetStudentClassResult(*seats[i]);
        row.Start(row.Object().Get<UIAnimation>()->JellyEffect(0.3f, 0.2f));
        SoundManager::Instance()->PlayAppearSound();
        co_await Seconds(0.3f);
    }

    const bool nobodyIsGlad =
        std::ranges::none_of(StudentAndCourseManager::Instance()->GetCurretnGenerationStudent(),
                             [](const auto& pupil) { return pupil->GetCurrentHappiness() > 40; });
    if (nobodyIsGlad) AchivementManager::Instance()->DoAchivement("痛苦面具");
    ShowExperience();
    ShowBestHand();
    ShowWayToTheExam();
    ContinueBtn->interactable = true;
    ContinueBtn->uiAnimator->FadeIn();
}

int NV_ClassOverPanel::Experience() const {
    return teachPanel->todayGainFlag * 6 + StudentAndCourseManager::Instance()->GetCourseCount() * 2;
}

void NV_ClassOverPanel::ShowExperience() {
    CourseProcessGain->SetText("今日教学分数+" + FixedText(teachPanel->PointsToday(), 0));
    CardGame().lesson.experience = Experience();
    ExperienceGain->SetText("教学经验+" + std::to_string(CardGame().lesson.experience));
}

void NV_ClassOverPanel::ShowBestHand() {
    const PlayedHand& best = teachPanel->BestHand();
    if (best.points > 0)
        BestHand->SetText("今天最好的一手：" + best.name + "，" + FixedText(best.points, 0) + "分");
}

void NV_ClassOverPanel::ShowWayToTheExam() {
    const PupilsInClass pupils = teachPanel->Pupils();
    if (!AfterLesson || pupils.empty()) return;
    double gained = 0;
    for (const auto& pupil : pupils) gained += pupil->gains.BultGain;
    WayToTheExam->SetText(
        AfterLesson(static_cast<int>(std::lround(gained / static_cast<double>(pupils.size())))));
}

void NV_ClassOverPanel::Close() {
    ContinueBtn->interactable = false;
    Object().Get<UIAnimation>()->FadeOut();
    // Only now, because the news of a new level would lie on the children's results.
    Nv_AfterClass::GainExperience();
    teachPanel->ShowAfterClass();
}
