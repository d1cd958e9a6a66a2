// The turning points of the school year, which the director leads from screen to screen: exams, graduation, a
// new class, and what all classes together were worth.

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "day/BlackCover.h"
#include "day/GameManager.h"
#include "exams/EnddingPanel.h"
#include "exams/ExamPanel.h"
#include "exams/GoForExam.h"
#include "exams/GraduatePanel.h"
#include "exams/GraduateStudentPanel.h"
#include "exams/LifeRecords.h"
#include "exams/SchoolRecords.h"
#include "exams/ShowEnddingPanel.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

#include <algorithm>

namespace {

UIPanelManager& Director() {
    return *UIPanelManager::Instantce;
}

// Puts a screen in place of all others.
template<class Screen>
Screen& Stage() {
    // A second call for the same screen opens a new one, so a reference from an earlier call must
    // not be kept.
    Director().DestroyAllPanel();
    return OpenScreen<Screen>(Director().Object());
}

// One failed pupil is enough. Without any results it is false, as if all had passed.
bool HasSomebodyFailed() {
    return std::ranges::count(SchoolRecords::Instance()->examResults, ExamRank::不及格,
                              &ExamResult::examRank) > 0;
}

} // namespace

void UIPanelManager::ExamBeggin() {
    VeryLongTimeActivity(
        {}, [] { Stage<ExamPanel>().ExamPareare(); }, {}, 1, BlackCoverType::文字, "一段时间后");
}

// The difficulty and the state of the day are set before saving, so that the save is made with
// them. SetExamLoad takes the difficulty up again from ExamToTell, and ExamOver puts it back to 0.
void UIPanelManager::SaveExam(int difficulty) {
    GameManager::Instance()->ExamToTell = difficulty;
    Today::Instance()->CurrentGameStat = SaverPoint::InClass;
    SaverManager::Instance()->SaverCurrentGameData();
}

void UIPanelManager::SetExamLoad() {
    GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
    HideAllUI();
    Stage<ExamPanel>().GoOnWithMarks(GameManager::Instance()->ExamToTell);
}

void UIPanelManager::ExamOver() {
    LongTimeActivity(
        {},
        [] {
            // Cleared before SaveFreeTime below, or that save would be made with an exam still
            // waiting to be told.
            GameManager::Instance()->ExamToTell = 0;
            Director().DestroyAllPanel();
            GameSceanManager::Instance()->MovePlaceImmidiatly("教室");
            Director().SaveFreeTime();
        },
        [] {
            SayMyself(Sayings::SayFor("放假"), [] {
                // There may be nobody ill, so the result is tested before it is asked. An illness
                // that does not keep the pupil lying down does not spoil the mood.
                const auto ill = StudentAndCourseManager::Instance()->SomebodyIll();
                const bool areAllGlad = !HasSomebodyFailed() && !(ill && ill->LiesIll());
                // With everybody glad the sentence reads 同学们开开心心地回家去; after one 不及格 it is simply
                // 同学们回家去.
                const std::string mood = areAllGlad ? "开开心心地" : "";
                Director().ShowInductionPanel("考试结束了，假期开始了，同学们" + mood +
                                                  "回家去。；接下来两天你可以不用上课，随心所欲做自己想做的"
                                                  "事情。享受假期吧！",
                                              [] { Director().ShowTheRestNormalUI(); });
            });
        });
}

// Only puts the screen up, without starting it. BegginFinalExamSendStudent stages it afresh and
// sets it going.
void UIPanelManager::SetFinalExamSendStudent() {
    Stage<GoForExam>();
}

void UIPanelManager::BegginFinalExamSendStudent() {
    Stage<GoForExam>().ShowGoForExamPanel();
}

void UIPanelManager::FinalExamSendStudentEnd() {
    // The second step puts up the screen of the return and the third starts it. As both go through
    // Stage, the one that starts is a new GraduatePanel and not the one put up before.
    VeryLongTimeActivity(
        {}, [] { Director().SetFinalExamStudentReturn(); }, [] { Director().BegginFinalExamStudentReturn(); },
        1, BlackCoverType::文字, "紧张的几天后");
}

void UIPanelManager::SetFinalExamStudentReturn() {
    Stage<GraduatePanel>();
}

void UIPanelManager::BegginFinalExamStudentReturn() {
    Stage<GraduatePanel>().GraduateBeggin();
}

// The point reached is noted before the save, since SetLastEveningLoad chooses its screen by it.
// The life records are kept by a call of their own, after the save.
void UIPanelManager::SaveLastEvening(LastEvening reached) {
    GameManager::Instance()->EveningToFinish = reached;
    SaverManager::Instance()->SaverCurrentGameData();
    LifeRecords::Instance()->Remember();
}

void UIPanelManager::SetLastEveningLoad() {
    // Only Ending leads to the ending screen; whatever else is noted goes on with the farewell.
    if (GameManager::Instance()->EveningToFinish == LastEvening::Ending) {
        // The leading colons are needed: inside UIPanelManager the bare name means the method
        // ShowEnddingPanel, not the screen's class.
        Stage<::ShowEnddingPanel>().ShowThis(ShowEnddingType::Normal);
    } else {
        Stage<GraduatePanel>().GoOnWithFarewell();
    }
}

// Returns before the new year has begun, because the routine still has to wait and fade. What
// depends on the new class belongs in NewGameYearBeggin, not after this call.
void UIPanelManager::NewYear(bool IsEnd) {
    Start(DoNewYear(IsEnd));
}

Routine UIPanelManager::DoNewYear(bool IsEnd) {
    // The black comes first, so that neither the vanishing panels nor the change of year can be
    // seen. The year is set in the dark, and it begins only when the cover has faded.
    BlackCover->ShowBlackImmedialy();
    DestroyAllPanel();
    GameManager::Instance()->NewGameYearSet();
    co_await Seconds(1);
    co_await BlackCover->uIAnimation->FadeOut(1);
    GameManager::Instance()->NewGameYearBeggin(IsEnd);
}

void UIPanelManager::ShowAllGraduateStudent() {
    SoundManager::Instance()->PlayComfirmSound();
    // Opened without Stage, so the screens already there stay.
    OpenScreen<GraduateStudentPanel>(Object()).ShowGraduateStudentPanel(
        SchoolRecords::Instance()->studentMiddleExamResultList);
}

void UIPanelManager::ShowEnddingPanel() {
    OpenScreen<EnddingPanel>(Object()).SetEndingPanel();
}

void UIPanelManager::ShowEnddingGradePanel(ShowEnddingType showEnddingType) {
    LongTimeActivity(
        {}, [] { Stage<::ShowEnddingPanel>(); },
        [showEnddingType] { Stage<::ShowEnddingPanel>().ShowThis(showEnddingType); });
}

void UIPanelManager::ShowEnddingDemo(const std::string& EndingName) {
    // The name is copied into the step, because the caller's string may be gone by the time it
    // runs.
    LongTimeActivity(
        {}, [] { Stage<::ShowEnddingPanel>(); },
        [EndingName] { Stage<::ShowEnddingPanel>().ShowThis(EndingName); });
}
