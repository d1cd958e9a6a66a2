/*
 * Leafs through the graduates of past classes, a page of slots at a time, with statistics over all
 * of them. ShowGraduateStudentPanel takes over the list, works out the number of pages and opens
 * the first. The page handlers then only choose a number, and ShowPage fills the same slots again.
 * The statistics do not depend on the page, so they are worked out once on opening.
 */
#include "exams/GraduateStudentPanel.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Text.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(ShowSingleGraduateStudent)
COMPONENT(GraduateStudentPanel)

void ShowSingleGraduateStudent::SetStudent(const StudentMiddleExamResult& graduate) {
    Portrait->sprite = ResourceManager::Instance()->GetSpriteResourceByName(graduate.StudentPortraitNo);
    StudentName->text = graduate.studentName;
    Knowlege->text = "知识：" + engine::FixedText(graduate.Knowlege, 0);
    Grade->text = "成绩：" + std::to_string(graduate.Grade);
    SchoolName->text = "学校：" + engine::NameOf(graduate.school);
}

void GraduateStudentPanel::ShowGraduateStudentPanel(std::vector<StudentMiddleExamResult> graduates) {
    studentMiddleExamResult = std::move(graduates);
    Start(uiAnimation->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
    const int count = static_cast<int>(studentMiddleExamResult.size());
    const int perPage = static_cast<int>(showSingleGraduateStudentList.size());
    NoStudent->SetActive(count == 0);
    Content->SetActive(count > 0);
    // Rounds up: 13 graduates on pages of 6 give (13 + 5) / 6 = 3. There must be at least one
    // slot, as perPage is the divisor.
    MaxPageNum = (count + perPage - 1) / perPage;
    ShowStatistic();
    ShowPage(1);
}

void GraduateStudentPanel::ShowStatistic() {
    struct Band {
        int grade;
        Ref<engine::Text> text;
        int count = 0;
    };
    // The highest band comes first, because the search below stops at the first one that the grade
    // reaches.
    Band bands[] = {{700, Statistic700}, {650, Statistic650}, {600, Statistic600}, {550, Statistic550},
                    {500, Statistic500}, {450, Statistic450}, {400, Statistic400}};
    int best = 0;
    for (const StudentMiddleExamResult& graduate : studentMiddleExamResult) {
        best = std::max(best, graduate.Grade);
        const auto band =
            std::ranges::find_if(bands, [&](const Band& each) { return graduate.Grade >= each.grade; });
        // A grade is counted once: 660 goes to the band of 650 alone. 399 goes to none, though it
        // can still be the best.
        if (band != std::end(bands)) ++band->count;
    }
    for (const Band& band : bands) {
        band.text->text = std::to_string(band.grade) + "分以上同学：" + std::to_string(band.count) + "名";
    }
    TopGrade->text = "目前最高分：" + std::to_string(best);
}

void GraduateStudentPanel::ShowPage(int page) {
    PageNum = page;
    // The page number serves as the number of the class, which holds as long as each class fills
    // exactly one page.
    Title->text = "第" + std::to_string(page) + "届学生";
    PageText->text = std::to_string(page) + "/" + std::to_string(MaxPageNum);
    LeftButton->SetActive(page > 1);
    RightButton->SetActive(page < MaxPageNum);
    // Pages count from 1, so with 6 slots page 3 starts at index 12.
    std::size_t index = (page - 1) * showSingleGraduateStudentList.size();
    for (const Ref<ShowSingleGraduateStudent>& slot : showSingleGraduateStudentList) {
        const bool isTaken = index < studentMiddleExamResult.size();
        slot->Object().SetActive(isTaken);
        // The index moves only for a slot that is taken, so it stops at the end of the list and
        // the slots left over on the last page stay hidden.
        if (isTaken) slot->SetStudent(studentMiddleExamResult[index++]);
    }
}

void GraduateStudentPanel::NextPage() {
    SoundManager::Instance()->PlaySound("翻书", 0.5f);
    // On the last page the same page is filled again, with the sound of leafing all the same.
    ShowPage(std::min(PageNum + 1, MaxPageNum));
}

void GraduateStudentPanel::LastPage() {
    SoundManager::Instance()->PlaySound("翻书", 0.5f);
    // Goes to the page before this one and stops at 1, which keeps the start index in ShowPage
    // from falling below 0.
    ShowPage(std::max(PageNum - 1, 1));
}

void GraduateStudentPanel::ShowEndding() {
    UIPanelManager::Instantce->ShowEnddingPanel();
}

void GraduateStudentPanel::Close() {
    Start(uiAnimation->FadeOutAndDestroy(0.3f));
}
