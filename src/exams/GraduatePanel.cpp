/*
 * Leads a class from its return home to its departure. The opening text, played out or skipped,
 * ends in ShowGuide, whose callback grades the class and starts the display of single graduates;
 * the board of the whole class follows, and NewYear sends off the bus. StudentGraduateInfoList is
 * filled before the display begins and is shared by the steps after it. GoOnWithFarewell enters at
 * the last step, with a list rebuilt from the stored results.
 */
#include "exams/GraduatePanel.h"

#include "calendar/LastEvening.h"
#include "exams/ClassPhoto.h"
#include "exams/EnddingSystem.h"
#include "exams/Farewell.h"
#include "exams/GraduateShowGradePanel.h"
#include "exams/GraduateSingleStduentDisplay.h"
#include "exams/LeavingBus.h"
#include "exams/SchoolRecords.h"
#include "exams/ShowEnddingPanel.h"
#include "exams/StandingClass.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/Hurry.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <utility>

COMPONENT(GraduatePanel)

void GraduatePanel::GraduateBeggin() {
    Start(DoGraduateBeggin());
}

Routine GraduatePanel::DoGraduateBeggin() {
    skipBtn->SetActive(true);
    for (const Ref<UIAnimation>& line : BegginingTextList) {
        co_await line->FadeIn(0.5f);
        SoundManager::Instance()->PlayTapSound();
        co_await Seconds(0.5f);
    }
    co_await WaitForTap();
    SoundManager::Instance()->PlayComfirmSound();
    co_await Story->FadeOutAndSetFalse(0.5f);
    ShowGuide();
}

void GraduatePanel::Skip() {
    // Stopped first, or the opening would reach ShowGuide a second time after its tap.
    StopRoutines();
    ShowGuide();
}

void GraduatePanel::ShowGuide() {
    skipBtn->SetActive(false);
    // Skip arrives here without the fade, so the paper has to be switched off here as well.
    Story->Object().SetActive(false);
    Pupils->Object().SetActive(false);
    // Another one for each class.
    const std::vector<std::string> home = Sayings::For("考完回家");
    const std::size_t classes = SchoolRecords::Instance()->ClassesGone();
    // With 5 sentences and 7 classes gone, 7 % 5 = 2 picks the third. The test for an empty list
    // also keeps the remainder from dividing by zero.
    const std::string arrival = home.empty() ? "" : home[classes % home.size()];
    UIPanelManager::Instantce->ShowInductionPanel("你和同学们经过了几天紧张的考试终于回到家了。" + arrival +
                                                      "；那么现在来看一下孩子们最后的中考成绩吧。",
                                                  {this, &GraduatePanel::ShowStudents});
}

void GraduatePanel::ShowStudents() {
    GenerateGradeuateScore();
    graduateSingleStduentDisplay->BegginShowGraduateSingleStudent();
}

void GraduatePanel::GenerateGradeuateScore() {
    // Emptied first because the loop appends, and because the size of the list serves as the turn
    // of each farewell: the first pupil gets 0, the second 1.
    StudentGraduateInfoList.clear();
    SchoolRecords::Instance()->studentLastMiddleExamResultList.clear();
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        const StudentMiddleExamResult result = SchoolRecords::Instance()->Graduate(*pupil);
        // Money and fame are only worked out here. The player receives them when the graduate is
        // displayed.
        StudentGraduateInfoList.push_back(
            {pupil, result.Grade, result.school, MoneyFor(result.school), FameFor(result.school),
             FarewellOf(*pupil, result.school, StudentGraduateInfoList.size())});
    }
}

void GraduatePanel::GoOnWithFarewell() {
    const std::vector<StudentMiddleExamResult> results = SchoolRecords::Instance()->LastClass();
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // Pupils and stored results are paired by position, up to the end of the shorter list, so both
    // must keep the same order. Money and Fame stay 0 and Farewell stays empty, as this way goes
    // past the display that pays and shows them.
    for (std::size_t i = 0; i < std::min(pupils.size(), results.size()); ++i)
        StudentGraduateInfoList.push_back(
            {.student = pupils[i], .Grade = results[i].Grade, .SchoolName = results[i].school});
    Story->Object().SetActive(false);
    Pupils->Object().SetActive(false);
    NewYear();
}

void GraduatePanel::ShowTotalStudentGrade() {
    graduateSingleStduentDisplay->Object().SetActive(false);
    graduateshoGradePanel->ShowGradePanel();
}

std::vector<std::size_t> GraduatePanel::WhoLeavesTheVillage() const {
    std::vector<std::size_t> places;
    for (std::size_t i = 0; i < StudentGraduateInfoList.size(); ++i) {
        // These are places in StudentGraduateInfoList: if only the second of three pupils stays,
        // the result is 0 and 2.
        if (StudentGraduateInfoList[i].SchoolName != School::落榜) places.push_back(i);
    }
    return places;
}

void GraduatePanel::NewYear() {
    // The first call sets the flag, so another press while the class is leaving starts nothing.
    if (!std::exchange(isLeaving, true)) Start(DoNewYear());
}

Routine GraduatePanel::DoNewYear() {
    Btn->Object().SetActive(false);
    // The board need not be open, as GoOnWithFarewell comes here without showing it.
    if (graduateshoGradePanel->Object().IsActive())
        co_await graduateshoGradePanel->Object().GetOrAdd<UIAnimation>().FadeOutAndSetFalse(0.5f);
    leavingBus->Passengers->Show(PupilFace::Sad, true);
    co_await Pupils->FadeIn(0.5f);
    co_await classPhoto->Take(static_cast<int>(SchoolRecords::Instance()->ClassesGone()));
    const std::vector<std::size_t> travellers = WhoLeavesTheVillage();
    co_await leavingBus->TakeOn(travellers);
    // Started on the bus and not awaited, so that it drives on while this routine waits for the
    // bend and shows the goodbye.
    leavingBus->Start(leavingBus->DriveAway());
    co_await leavingBus->TurnTheBend();
    (travellers.empty() ? NobodyLeft : Goodbye)->FadeIn();
    // By then it is behind the hills.
    co_await WaitOrTouch(4);
    co_await BlackCover->FadeIn(1);
    // The evening on which the third class has left is the end of a story, before the next one begins.
    if (EnddingSystem::Instance()->IsCheckingEnddingAchive() &&
        SchoolRecords::Instance()->ClassesGone() == SchoolRecords::ClassesOfTheStory) {
        UIPanelManager::Instantce->SaveLastEvening(LastEvening::Ending);
        co_await EndingText->FadeInAndOut(0.5f, 3);
        UIPanelManager::Instantce->ShowEnddingGradePanel(ShowEnddingType::Normal);
        // The ending takes over from here. Without the return the new year would begin as well.
        co_return;
    }
    co_await NewYearText->FadeInAndOut(0.5f, 1);
    UIPanelManager::Instantce->NewYear(false);
}
