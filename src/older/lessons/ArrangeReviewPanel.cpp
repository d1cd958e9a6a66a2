/*
 * Lets the player arrange a review or a test for the day and hands the finished lesson to the
 * panel's routine. The panel picks the kind and the papers, the box offers one option for each
 * number of papers, and DoArrangement takes the price and reports through Arranged. That callback
 * stores the lesson and clears isOpen, which ends the waiting in ShowArrangeReviewPanel. Closing
 * the panel clears isOpen too, but leaves the lesson empty.
 */
#include "older/lessons/ArrangeReviewPanel.h"

#include "exams/ExamArrangement.h"
#include "goods/InventoryManager.h"
#include "goods/ShowGood.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ReviewOption)
COMPONENT(ArrangmentBox)
COMPONENT(ArrangeReviewPanel)

namespace {

struct Amount {
    const char* name;
    int strength;
};

// The position is the number of papers less one, so the order matters, and a box may have no more
// options than there are entries here.
constexpr Amount Amounts[] = {{"测验一份试卷", 22}, {"测验两份试卷", 27}, {"测验三份试卷", 37}};

} // namespace

void ReviewOption::SetReviewOption(const std::string& name, int strength, bool hasPapers, Action press) {
    OptionNameText->SetText(hasPapers ? name : "<color=red>" + name + "</color>");
    ActionConsumDisplay->SetText("体力-" + std::to_string(strength));
    ActionConsumDisplay->Object().SetActive(hasPapers);
    NoPaperTips->SetActive(!hasPapers);
    PellButton& button = *Object().Get<PellButton>();
    button.interactable = hasPapers;
    // Relies on actions running in the order in which they were added. When an option is pressed
    // twice, SelectReviewOption first puts its circle out, and this lights it again.
    press.Add(this, [this] { ActiveThis(); });
    button.RemoveAndAddOnClickEvent(std::move(press));
    CancleThis();
}

void ReviewOption::ActiveThis() {
    SelectCicleImg->SetActive(true);
}
void ReviewOption::CancleThis() {
    SelectCicleImg->SetActive(false);
}

void ArrangmentBox::SelectCourse(SelectCourseType type, std::shared_ptr<Inventory> papers) {
    CurrentSelectCouseType = type;
    CurrentSelectPaper = std::move(papers);
    // A choice made for other papers must not stay, or DoArrangement would go on with its old
    // price and number.
    CurrentSelectReviewOption = {};
    CurrentReviewArrangementText->SetText(engine::NameOf(type));
    CurrentSelectTimeText->SetText("-");
    for (std::size_t i = 0; i < reviewOptions.size(); ++i) {
        const Ref<ReviewOption> option = reviewOptions[i];
        option->Object().SetActive(type == SelectCourseType::小测验);
        // For a review no papers are handed over, so the loop must go on before it reads
        // CurrentSelectPaper below.
        if (type != SelectCourseType::小测验) continue;
        const int papersNeeded = static_cast<int>(i) + 1;
        option->SetReviewOption(Amounts[i].name, Amounts[i].strength,
                                CurrentSelectPaper->Amout >= papersNeeded,
                                {this, [this, option, papersNeeded, i] {
                                     SelectReviewOption(*option);
                                     // Number and price are set together with the option, so
                                     // PayForTest can rely on both once an option is chosen. The
                                     // second option means 2 papers and 27 strength.
                                     ReviewCourseNo = papersNeeded;
                                     CurrentActionComsum = Amounts[i].strength;
                                     CurrentSelectTimeText->SetText(Amounts[i].name);
                                 }});
    }
}

void ArrangmentBox::SelectReviewOption(ReviewOption& option) {
    SoundManager::Instance()->PlayComfirmSound();
    if (CurrentSelectReviewOption) CurrentSelectReviewOption->CancleThis();
    CurrentSelectReviewOption = &option;
}

void ArrangmentBox::DoArrangement() {
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    SoundManager::Instance()->PlayComfirmSound();
    std::optional<ClassProcess> lesson;
    if (CurrentSelectCouseType == SelectCourseType::复习) {
        lesson = ClassProcess::ArrangeTodayReviewEvent();
    } else if (!CurrentSelectReviewOption) {
        return SayMyself("还没选择今天要测试多少份试卷呢。");
    } else if (const ReviewInfo info{CurrentSelectPaper->GetGoodName(), ReviewCourseNo}; PayForTest()) {
        lesson = ClassProcess::ArrangeTodayExamEvent(info);
    }
    // When the price could not be paid there is no lesson. Nothing is reported then, and the panel
    // stays open for another try.
    if (lesson) Arranged(std::move(*lesson));
}

bool ArrangmentBox::PayForTest() {
    // Strength is asked for first; if it does not suffice, the papers are not touched.
    return Player::Instance()->TryConsumAction(CurrentActionComsum) &&
           InventoryManager::Instance()->LoseGood(CurrentSelectPaper, ReviewCourseNo);
}

Routine ArrangeReviewPanel::ShowArrangeReviewPanel() {
    // An earlier result is cleared, so that a lesson found here after the routine ends was
    // arranged this time.
    lesson.reset();
    isOpen = true;
    Object().SetActive(true);
    arrangmentBox->Object().SetActive(false);
    Tips->SetActive(true);
    examArrangement->SetThisOriginal();
    arrangmentBox->Arranged = {this, [this](ClassProcess arranged) {
                                   lesson = std::move(arranged);
                                   isOpen = false;
                               }};
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    InventoryManager& goods = *InventoryManager::Instance();
    // Looked at once in an opening, after the panel has moved in. Three papers are enough for even
    // the largest test.
    if (goods.GetOneTypeInventory(ConsumableType::试卷).empty()) {
        goods.GainGood("油印试卷", 3);
        SayMyself("抽屉里一份试卷也没有。；校长抱来一摞刚油印好的，手指头还是蓝的。");
    }
    while (isOpen) co_await NextStep();
    co_await animator->FadeOutAndSetFalse(0.2f);
    Object().SetActive(false);
}

void ArrangeReviewPanel::Arrangexitijiangjie() {
    ShowBox(SelectCourseType::复习, nullptr);
}

void ArrangeReviewPanel::ArrangeXiaoceyan() {
    // Without papers the box would have nothing to count, so the panel stops here before
    // thisInventory is read.
    if (examArrangement->showGood->isEmpty) {
        SoundManager::Instance()->PlayComfirmSound();
        return SayMyself("还没选择试卷呢，要先选试卷，才能安排测验。");
    }
    ShowBox(SelectCourseType::小测验, examArrangement->showGood->thisInventory);
}

void ArrangeReviewPanel::ShowBox(SelectCourseType type, std::shared_ptr<Inventory> papers) {
    SoundManager::Instance()->PlayComfirmSound();
    Tips->SetActive(false);
    arrangmentBox->Object().SetActive(true);
    // SelectCourse sets the box up anew, so the player may switch between review and test while
    // the panel is open.
    arrangmentBox->SelectCourse(type, std::move(papers));
}

void ArrangeReviewPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    isOpen = false;
}
