/*
 * Leads through the day of the exam, from the choice of the paper to the marks. ExamPareare starts
 * a coroutine that offers the papers; SetDifficulty takes the choice, after which ThinkAgain goes
 * back or ExamBeggin starts the exam. DoExamBeggin marks and saves before it waits for the pupils
 * to write, and then CollectPapers, TellMarks and ShowResults follow as callbacks. GoOnWithMarks
 * joins that chain at its end. The member difficulty carries the chosen paper all the way.
 */
#include "exams/ExamPanel.h"

#include "calendar/Today.h"
#include "classroom/ClassAlarm.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "engine/Template.h"
#include "exams/ExamProspect.h"
#include "exams/PaperOffer.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "exams/StudentExamResultPanel.h"
#include "exams/TermExam.h"
#include "pupils/events/Sayings.h"
#include "speech/DialogeManeger.h"
#include "ui/Hurry.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>
#include <utility>
#include <vector>

COMPONENT(ExamPanel)

namespace {

// The diligence promised is written out in words here, so a change of the rewards has to be made
// in these texts as well.
std::string TextOf(int difficulty) {
    switch (difficulty) {
    case TermExam::Easy:
        return "你希望同学们过一个开心的假期，所以准备出一些简单的题。准备好试卷后，考试随时可以开始了。";
    case TermExam::Normal:
        return "你准备了一些难度适中的题目，有点挑战对学生才是最合适的。准备好试卷后，考试随时可以开始了。("
               "本次考试及格以上的同学将增加<color=red>1点</color>勤奋,"
               "优秀的同学将增加<color=red>2点</color>)";
    case TermExam::Hard:
        return "你打算刺激一下同学们的学习积极性，所以准备了一大堆难题。准备好试卷后，考试随时可以开始了。("
               "本次考试及格以上的同学将增加<color=red>2点</color>勤奋,"
               "优秀的同学将增加<color=red>3点</color>)";
    default:
        return "";
    }
}

} // namespace

void ExamPanel::ExamPareare() {
    for (const Ref<UIAnimation>& part : {ExamTItle, ComfimrBtn, blackBoard}) part->Object().SetActive(false);
    for (const Ref<PellButton>& option : Options) option->Object().SetActive(false);
    ExameScean->sprite = ExamingSprite;
    ExamDificutyText->ClearText();
    Start(ChooseDifficulty());
}

Routine ExamPanel::ChooseDifficulty() {
    co_await Seconds(1);
    co_await blackBoard->MoveInFixDistance(MoveInDerection::从上, 0.4f, 300);
    co_await OfferPapers();
}

// Runs at the start and again from ThinkAgain, so it brings back what SetDifficulty has hidden.
Routine ExamPanel::OfferPapers() {
    co_await ExamDificutyText->TapTextCoroutine(
        "期末考试即将开始，你可以选择此次出题难度，高难度的试卷需要的知识高，但是有可能激发同学的勤奋。"
        "难度低的试卷会让同学们考出一个相对好的成绩，能过一个更加轻松的假期。" +
            Standing::WhoIsWorthLess(),
        true);
    const std::pair<const char*, int> papers[] = {
        {"超难", TermExam::Hard}, {"有难度", TermExam::Normal}, {"简单", TermExam::Easy}};
    Explanation->Object().SetActive(true);
    OptionArea->interactable = false;
    // The shortest of the three lists sets the end, so no index runs past the buttons, the offers
    // or the papers.
    for (std::size_t i = 0; i < std::min(Options.size(), Offers.size()) && i < std::size(papers); ++i) {
        const auto& [name, level] = papers[i];
        const int passLine = TermExam(Today::Instance()->Timer.Year, level).PassLine();
        Options[i]->SetText(name + std::string("（知识") + std::to_string(passLine) + "为及格线）");
        Offers[i]->Show(ExamProspect(level));
        // Awaited one by one, so the buttons appear in turn; OptionArea takes no choice until the
        // last is there.
        co_await Options[i]->Object().GetOrAdd<UIAnimation>().FadeIn(0.1f);
    }
    OptionArea->interactable = true;
}

void ExamPanel::SetDifficulty(int n) {
    difficulty = n;
    SoundManager::Instance()->PlayComfirmSound();
    Explanation->Object().SetActive(false);
    // The buttons take a while to fade out, and no second choice may come through meanwhile.
    OptionArea->interactable = false;
    for (const Ref<PellButton>& option : Options) option->uiAnimator->FadeOutAndSetFalse();
    // The callback holds its own reference to the button, as it may run after this method has
    // returned.
    ExamDificutyText->TapText(TextOf(n), [button = ComfimrBtn] { button->FadeIn(); }, true);
}

void ExamPanel::ThinkAgain() {
    if (hasBegun) return;
    SoundManager::Instance()->PlayComfirmSound();
    ComfimrBtn->FadeOutAndSetFalse();
    Start(OfferPapers());
}

void ExamPanel::ExamBeggin() {
    // The exchange sets the flag and gives back its old value, so a second tap cannot start a
    // second exam.
    if (std::exchange(hasBegun, true)) return;
    SoundManager::Instance()->PlayComfirmSound();
    Start(DoExamBeggin());
}

Routine ExamPanel::DoExamBeggin() {
    co_await blackBoard->MoveOutFixDistance(MoveInDerection::从上, 0.3f, 300);
    co_await classAlarm->DoShowClassAlarm("考试开始！");
    ExamTItle->FadeIn();
    Content->SetActive(true);
    IsExaming = true;
    // Comes before SaveExam, so that the results are there when the game is saved.
    DoExam();
    UIPanelManager::Instantce->SaveExam(difficulty);
    co_await WaitOrTouch(6);
    co_await classAlarm->DoShowClassAlarm("考试结束！");
    IsExaming = false;
    ExamTItle->FadeOut();
    SayMyself(Sayings::SayFor("收卷子"), {this, &ExamPanel::CollectPapers});
}

void ExamPanel::EachStep() {
    if (!IsExaming) return;
    // The time grows by 1/60 s a step; with a timer of 0.3 that makes about three words a second.
    if (time < timer) {
        time += engine::StepTime;
    } else {
        time = 0;
        ThrowWord();
    }
}

void ExamPanel::ThrowWord() {
    static constexpr const char* colors[] = {"blue", "brook", "leaf", "white", "lamp"};
    auto& chance = GetWorld().Get<engine::Decoration>();
    auto& word = MovingWordPrefabs->Make<PellText>(*Content);
    const int halfHeight = static_cast<int>(engine::CanvasHeight) / 2;
    // The word starts 150 units further left than half the canvas width, at a random height.
    word.Object().SetAnchoredPosition(
        {-150 - engine::CanvasWidth / 2, static_cast<float>(chance.Range(-halfHeight, halfHeight))});
    word.fontSize = static_cast<float>(chance.Range(50, 100));
    word.text = "<color=" + std::string(colors[chance.Range(0, static_cast<int>(std::size(colors)))]) + ">";
    for (int times = chance.Range(1, 4); times > 0; --times) word.text += "紧张";
    word.text += "</color>";
}

void ExamPanel::DoExam() {
    // The offers are shown from an ExamProspect too, so the forecast and the marks come from the
    // same source.
    SchoolRecords::Instance()->examResults = ExamProspect(difficulty).Results();
}

void ExamPanel::CollectPapers() {
    UIPanelManager::Instantce->LongTimeActivity([] { SoundManager::Instance()->PlaySound("上课铃", 1); },
                                                {this, &ExamPanel::EmptyRoom}, {this, &ExamPanel::TellMarks});
}

void ExamPanel::EmptyRoom() {
    Class->SetActive(false);
    ExameScean->sprite = AfterExamSprite;
}

void ExamPanel::TellMarks() {
    const bool hasSomebodyFailed = std::ranges::count(SchoolRecords::Instance()->examResults,
                                                      ExamRank::不及格, &ExamResult::examRank) > 0;
    // When nobody has failed the list stays empty, and Say is left with "改完卷子".
    const std::vector<std::string> sorry =
        hasSomebodyFailed ? Sayings::For("改完卷子·有人不及格") : std::vector<std::string>();
    SayMyself(Sayings::Say(sorry, "改完卷子"), {this, &ExamPanel::ShowResults});
}

void ExamPanel::GoOnWithMarks(int paper) {
    // Set before anything else, since ShowResults reads it. EmptyRoom makes up for the scene that
    // is skipped here.
    difficulty = paper;
    EmptyRoom();
    SayAside("呃，好像打了个盹。试卷倒是都改完了，看看同学们考得怎么样吧。", {this, &ExamPanel::ShowResults});
}

void ExamPanel::ShowResults() {
    // The result panel has to know the paper before it is filled.
    resultPanel->paper = static_cast<TermExam::Difficulty>(difficulty);
    resultPanel->SetStudentEventPanel();
}
