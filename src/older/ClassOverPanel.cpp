/*
 * Closes a lesson, a revision or a test with cards for the pupils, and finishes a stage of a
 * subject when it is full. The four public routines of the panel share ShowTitle, which clears
 * what the last use left, then lay out cards and wait for a tap. Except after a test, the way on
 * leads through CheckCourse, which either runs the follow-up or hands it to CourseUpgrade to run
 * when that window closes. The order within SetCourseUpgrade matters, as the upgrade changes the
 * very stand it reports on.
 */
#include "older/ClassOverPanel.h"

#include "base/ResourceManager.h"
#include "classroom/table/Stars.h"
#include "engine/Image.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/StudentSit.h"
#include "pupils/LessonResults.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(ClassStatDisplay)
COMPONENT(CourseUpgrade)
COMPONENT(ClassOverPanel)

namespace {

constexpr float Beat = 0.4f;

// Nobody in the class is well.
void CheckEverybodysMood() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // A mood of exactly 40 still counts as unwell. For a class without pupils none_of is true as
    // well.
    if (std::ranges::none_of(pupils, [](const auto& each) { return each->GetCurrentHappiness() > 40; }))
        AchivementManager::Instance()->DoAchivement("痛苦面具");
}

} // namespace

void ClassStatDisplay::SetClassStatDisplay(const Course& stage, const std::string& effect) {
    ClassIcon->sprite =
        ResourceManager::Instance()->GetSpriteResourceByName(engine::NameOf(stage.courseType) + "ICON");
    ClassStatText->SetText("阶段：" + stage.CourseName);
    StarList->InitStars(stage.CourseLevel, Course::HighestLevel);
    EffectText->SetText(effect);
}

void CourseUpgrade::SetCourseUpgrade(Action then) {
    afterwards = std::move(then);
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    // CurrentCourse must hold a subject here. It is noted before the upgrade, so that the stand
    // looked up afterwards is that of the same subject.
    const CourseType subject = courses.CurrentCourse.front();
    // The finished stage and its reward are written now, because after CourseUpgrade the current
    // stage may be another.
    if (const Course* stage = courses.CurrentStage()) {
        Before->SetClassStatDisplay(*stage, "");
        FinishRewardText->SetText("获得阶段奖励：" + stage->GetCourseFinishRewardSTR());
    }
    courses.CourseUpgrade();
    const CourseStand& stand = courses.StandOf(subject);
    const Course* next = stand.isFinished ? nullptr : OlderCourses::StageOf(stand);
    // Either the next stage or the notice that there is none is visible, not both.
    TeachOver->SetActive(!next);
    After->Object().SetActive(next != nullptr);
    if (next) After->SetClassStatDisplay(*next, "");
    SoundManager::Instance()->PlaySound("同学收获知识", 0.5f);
    Object().SetActive(true);
    Start(BGAnimation->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
}

void CourseUpgrade::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().SetActive(false);
    // The member is emptied before the call, because the follow-up may call SetCourseUpgrade again
    // and store a new one, as the morning screen does. Clearing it afterwards would lose that one.
    // Hiding the window comes earlier for the same reason.
    std::exchange(afterwards, {})();
}

ClassOverAchivment ClassOverPanel::JudgeClassOverAchivment(double knowledge) {
    // One grade for each full 150, kept between E and A: 149 gives 0 + 1, an E; 320 gives 2 + 1, a
    // C; 600 and more gives an A.
    return static_cast<ClassOverAchivment>(std::clamp(static_cast<int>(knowledge / 150) + 1, 1, 5));
}

Routine ClassOverPanel::ShowTitle() {
    Object().SetActive(true);
    ClassOverAchivementText->SetText("");
    TeachExpGain->SetText("");
    ClickContinue->Object().SetActive(false);
    // Both sets of cards are hidden, since the last use may have shown either of them.
    for (const auto& card : singleStudentResultDisplaysList) card->Object().SetActive(false);
    for (const auto& card : reviewResultDisplaysList) card->Object().SetActive(false);
    Title->SetActive(false);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
    co_await Seconds(0.5f);
    Title->SetActive(true);
    co_await Seconds(0.3f);
}

Routine ClassOverPanel::WaitUntilRead() {
    co_await ShowContinueText();
    co_await WaitForAnyTap();
    co_await HideContinueText();
}

Routine ClassOverPanel::SetClassOverPanel(Ref<OldClassroom> room, Action afterwards) {
    co_await ShowTitle();
    co_await ShowSeats(room->NoEmptySit);
    CheckEverybodysMood();
    // From 15 for an E (1 * 3 + 12) up to 27 for an A (5 * 3 + 12). ShowGrade also writes the
    // grade on the panel.
    const int experience = static_cast<int>(ShowGrade(room->KnowlegeGain())) * 3 + 12;
    co_await Seconds(Beat);
    Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::教, experience, false);
    TeachExpGain->SetText("教学经验+" + std::to_string(experience));
    co_await GoOnAfterTap(std::move(afterwards));
}

// Neither the mood nor the teacher's experience is touched, and TeachExpGain stays blank as
// ShowTitle left it.
Routine ClassOverPanel::SetShortGameClassOverPanel(Ref<OldClassroom> room, Action afterwards) {
    co_await ShowTitle();
    co_await ShowSeats(room->NoEmptySit);
    ShowGrade(room->KnowlegeGain());
    co_await Seconds(Beat);
    co_await GoOnAfterTap(std::move(afterwards));
}

Routine ClassOverPanel::ShowSeats(std::vector<Ref<StudentSit>> seats) {
    SoundManager::Instance()->PlaySound("盖章", 0.5f);
    // Seats beyond the number of cards get none.
    for (std::size_t i = 0; i < std::min(seats.size(), singleStudentResultDisplaysList.size()); ++i) {
        singleStudentResultDisplaysList[i]->Object().SetActive(true);
        singleStudentResultDisplaysList[i]->SetThis(*seats[i]);
        SoundManager::Instance()->PlaySound("同学收获知识", 0.2f);
        co_await Seconds(Beat);
    }
}

ClassOverAchivment ClassOverPanel::ShowGrade(double knowledge) {
    const ClassOverAchivment grade = JudgeClassOverAchivment(knowledge);
    ClassOverAchivementText->SetText("评价：" + std::string(engine::NameOf(grade)));
    return grade;
}

Routine ClassOverPanel::GoOnAfterTap(Action afterwards) {
    SoundManager::Instance()->PlaySound("同学收获知识", 0.2f);
    co_await Seconds(Beat);
    co_await WaitUntilRead();
    CheckCourse(std::move(afterwards));
}

Routine ClassOverPanel::SetReviewOverPanel(std::vector<ClassOverInfo> results, Action afterwards) {
    co_await ShowTitle();
    co_await ShowCards(std::move(results));
    CheckEverybodysMood();
    co_await WaitUntilRead();
    CheckCourse(std::move(afterwards));
}

Routine ClassOverPanel::SetTestClassOverPanel(std::vector<TestStudentValue> results, Action afterwards) {
    co_await ShowTitle();
    co_await ShowCards(std::move(results));
    co_await WaitUntilRead();
    // A test goes straight on, without looking for a finished stage.
    afterwards();
}

template<class Result>
Routine ClassOverPanel::ShowCards(std::vector<Result> results) {
    for (std::size_t i = 0; i < std::min(results.size(), reviewResultDisplaysList.size()); ++i) {
        SingleStudentResultDisplay& card = *reviewResultDisplaysList[i];
        card.Object().SetActive(true);
        // Chosen at compile time, so each kind of result needs just its own setter on the card.
        if constexpr (std::is_same_v<Result, ClassOverInfo>) {
            card.SetThisAfterReviewOver(results[i]);
        } else {
            card.SetThis(results[i]);
        }
        co_await Seconds(Beat);
    }
}

// The follow-up runs once on either path: at once, or when the upgrade window is closed.
void ClassOverPanel::CheckCourse(Action afterwards) {
    if (OlderLessons::Instance()->Courses.CheckUpgrade()) {
        courseUpgrade->SetCourseUpgrade(std::move(afterwards));
    } else {
        afterwards();
    }
}
