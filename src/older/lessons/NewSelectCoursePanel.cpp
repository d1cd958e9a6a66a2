/*
 * Plans the hours of a day and then lets that day pass behind a cover. TodaySelectCourseList is
 * the shared state: adding and removing change it, and the displays are redrawn from it. An hour
 * with a test holds a paper, which returns to the inventory if the hour is dropped and is used up
 * if the day goes ahead. A prepared plan and a direct choice of revision both end in PassDay,
 * which gathers the results and shows them at the end.
 */
#include "older/lessons/NewSelectCoursePanel.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "exams/ExamArrangement.h"
#include "goods/InventoryManager.h"
#include "goods/ShowGood.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

#include <algorithm>

COMPONENT(NewSingleSelectCourseDisplay)
COMPONENT(CourseArrangement)
COMPONENT(NewSelectCoursePanel)

void NewSingleSelectCourseDisplay::SetThis(const TodaySelectCourse& hour) {
    ThisTodaySelectCourse = hour;
    // The enum's name serves as label and as the key of the picture, so renaming a value changes
    // both.
    const std::string name(engine::NameOf(hour.selectCourseType));
    SelectCourseName->SetText(name);
    SelectCourseSubName->SetText(hour.selectCourseType == SelectCourseType::小测验 ? hour.GoodName
                                 : hour.selectCourseType == SelectCourseType::复习 ? "多练考试技巧"
                                                                                   : "多学些知识");
    CourseImg->sprite = ResourceManager::Instance()->GetSpriteResourceByName(name + "ICON");
}

void NewSingleSelectCourseDisplay::CancleThis() {
    SoundManager::Instance()->PlayComfirmSound();
    newSelectCoursePanel->DeletCourse(ThisTodaySelectCourse);
}

void CourseArrangement::SetCourseArrangement(SelectCourseType type) {
    ThisSelectCourseType = type;
    // Other types are merely remembered; the texts below belong to revision.
    if (type != SelectCourseType::复习) return;
    CourseNameText->SetText("习题讲解");
    CourseSubNameText->SetText("");
    CourseDescriptText->SetText("获取少量知识，少量考试技巧。");
    if (COurseProcess) COurseProcess->SetActive(false);
}

void CourseArrangement::DoArrange() {
    SoundManager::Instance()->PlayComfirmSound();
    // Skips the plan: this choice lets the day pass at once.
    newSelectCoursePanel->ChooseReviewWay(SelectCourseType::复习, "");
}

void NewSelectCoursePanel::ShowReviewOption() {
    examArrangement->SetThisOriginal();
    // Called with the paper that was picked. If the plan has no room for it, it goes back to the
    // inventory instead of being lost.
    examArrangement->Arranged = {this, [this](const std::string& paper) {
                                     const TodaySelectCourse hour{SelectCourseType::小测验, paper};
                                     if (!AddCourse(hour)) InventoryManager::Instance()->GainGood(paper, 1);
                                 }};
    courseArrangement->SetCourseArrangement(SelectCourseType::复习);
    UpdateTodaySelectCourseDisplay();
    Object().SetActive(true);
    Start(animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

void NewSelectCoursePanel::HideReviewOption() {
    ClearPlan();
    Object().SetActive(false);
}

void NewSelectCoursePanel::ClearPlan() {
    while (!TodaySelectCourseList.empty()) {
        // A copy, since DeletCourse erases from the very list that a reference to back() would
        // point into. It removes the first equal hour, perhaps not the last one, but the list
        // still shrinks by one each time.
        const TodaySelectCourse hour = TodaySelectCourseList.back();
        DeletCourse(hour);
    }
}

bool NewSelectCoursePanel::AddCourse(const TodaySelectCourse& hour) {
    SoundManager::Instance()->PlayComfirmSound();
    // The result tells the caller that nothing was added, so it can give back what the hour would
    // have used.
    if (TodaySelectCourseList.size() == MostHours) {
        UIManager::Instance()->ShowWarning("今日课程已满！");
        return false;
    }
    TodaySelectCourseList.push_back(hour);
    // Two hours can't be out of order; from the third on, equal types may need bringing together.
    if (TodaySelectCourseList.size() > 2) ArrangeCourse();
    UpdateTodaySelectCourseDisplay();
    return true;
}

void NewSelectCoursePanel::DeletCourse(const TodaySelectCourse& hour) {
    // Equal hours are interchangeable, so the first match will do. Without a match nothing is
    // returned, which keeps a paper from being given back twice.
    const auto found = std::ranges::find(TodaySelectCourseList, hour);
    if (found == TodaySelectCourseList.end()) return;
    if (hour.selectCourseType == SelectCourseType::小测验) {
        InventoryManager::Instance()->GainGood(hour.GoodName, 1);
        if (!examArrangement->showGood->isEmpty) examArrangement->showGood->UpdateDisplay();
    }
    TodaySelectCourseList.erase(found);
    // Comes last because hour may be the display's own field, which the redraw overwrites.
    UpdateTodaySelectCourseDisplay();
}

// Brings hours of a type together in the order in which the first two types appear: 小测验, 复习, 小测验
// becomes 小测验, 小测验, 复习. Further types share the last group.
void NewSelectCoursePanel::ArrangeCourse() {
    const SelectCourseType first = TodaySelectCourseList.front().selectCourseType;
    const auto second = std::ranges::find_if(TodaySelectCourseList, [first](const TodaySelectCourse& hour) {
        return hour.selectCourseType != first;
    });
    if (second == TodaySelectCourseList.end()) return;
    const auto group = [first, next = second->selectCourseType](const TodaySelectCourse& hour) {
        return hour.selectCourseType == first ? 0 : hour.selectCourseType == next ? 1 : 2;
    };
    std::vector<TodaySelectCourse> arranged;
    // One pass for each group, so hours within a group keep their order.
    for (int each = 0; each <= 2; ++each) {
        std::ranges::copy_if(TodaySelectCourseList, std::back_inserter(arranged),
                             [&](const TodaySelectCourse& hour) { return group(hour) == each; });
    }
    TodaySelectCourseList = std::move(arranged);
}

void NewSelectCoursePanel::UpdateTodaySelectCourseDisplay() {
    for (std::size_t i = 0; i < newSingleSelectCourseDisplayList.size(); ++i) {
        // Slots past the end of the plan are hidden and keep their old content until they are
        // needed again.
        const bool isPlanned = i < TodaySelectCourseList.size();
        newSingleSelectCourseDisplayList[i]->Object().SetActive(isPlanned);
        if (isPlanned) newSingleSelectCourseDisplayList[i]->SetThis(TodaySelectCourseList[i]);
    }
}

void NewSelectCoursePanel::ChooseReviewWay(SelectCourseType way, const std::string& PaperName) {
    if (way != SelectCourseType::复习 && way != SelectCourseType::小测验) return;
    // The plan is given up first, so its papers return before the chosen hour takes their place.
    ClearPlan();
    PassDay({{way, PaperName}});
}

void NewSelectCoursePanel::BegginPlan() {
    SoundManager::Instance()->PlayComfirmSound();
    if (TodaySelectCourseList.empty()) return SayMyself("还没想好今天上什么呢。");
    // Emptied without DeletCourse: these papers are being used and must not return to the
    // inventory.
    PassDay(std::exchange(TodaySelectCourseList, {}));
}

// Needs at least one hour, because the last is read below. BegginPlan turns an empty plan away and
// ChooseReviewWay passes exactly one.
void NewSelectCoursePanel::PassDay(const std::vector<TodaySelectCourse>& hours) {
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 1;
    std::vector<ClassOverInfo> results;
    for (const TodaySelectCourse& hour : hours) {
        if (hour.selectCourseType == SelectCourseType::小测验) {
            DoStudentSmallExam(results, hour.GoodName);
        } else if (hour.selectCourseType == SelectCourseType::复习) {
            DoStudent讲解(results);
        } else {
            // Passes from one enum to the other by name, so a subject must be spelt the same in
            // both; the result is used without a test.
            DoStudentSubject(results, *engine::ValueOf<CourseType>(engine::NameOf(hour.selectCourseType)));
        }
    }
    // The last hour chooses the cover: a test followed by revision is shown as 讲解.
    const bool isTest = hours.back().selectCourseType == SelectCourseType::小测验;
    // The results are captured by copy, since the local list is gone when a later callback runs.
    UIPanelManager::Instantce->VeryLongTimeActivity(
        {},
        [] {
            UIPanelManager::Instantce->DestroyAllPanel();
            GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
            UIPanelManager::Instantce->HideAllUI();
        },
        [results] { OlderLessons::ShowReviewOverPanel(results); }, 1.5f,
        isTest ? BlackCoverType::小测验 : BlackCoverType::讲解);
}
