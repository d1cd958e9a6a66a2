#include "exams/ShowEnddingPanel.h"

#include "engine/CanvasGroup.h"
#include "engine/Text.h"
#include "exams/EnddingSystem.h"
#include "exams/EndImgPanel.h"
#include "exams/Ending.h"
#include "exams/ReunionPhoto.h"
#include "exams/SchoolRecords.h"
#include "teacher/Earnings.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <utility>

COMPONENT(ShowStudentRankDisplay)
COMPONENT(ShowEnddingGradeBox)
COMPONENT(ShowEnddingPanel)

namespace {

constexpr float LineTime = 0.3f;

std::string Points(int points) {
    return "+" + std::to_string(points) + "分";
}

// Every school is one, so the rows leave it out.
std::string ShortName(School school) {
    const std::string_view middleSchool = "中学";
    std::string name = engine::NameOf(school);
    name.erase(name.rfind(middleSchool), middleSchool.size());
    return name;
}

} // namespace

void ShowStudentRankDisplay::SetThis(const std::string& first, const std::string& second) {
    Object().SetActive(true);
    FirstText->text = first;
    SecondText->text = second;
}

void ShowStudentRankDisplay::Pale() {
    Object().GetOrAdd<engine::CanvasGroup>().alpha = 0.45f;
}

void ShowEnddingGradeBox::ShowThis() {
    Prepare();
    Start(DoShow());
}

void ShowEnddingGradeBox::Prepare() {
    for (const Ref<UIAnimation>& heading : TextList) heading->Object().SetActive(false);
    for (const Ref<ShowStudentRankDisplay>& row : showStudentRankDisplays) row->Object().SetActive(false);
    ShowFame->Object().SetActive(false);
    ShowMoney->Object().SetActive(false);
    ShowTotalGrade->text.clear();
    NewGradeRecord->SetActive(false);
    ContinueBtn->Object().SetActive(false);
    Photo->Prepare();
}

Routine ShowEnddingGradeBox::DoShow() {
    const SchoolRecords& school = *SchoolRecords::Instance();
    const int fame = Earnings::Instance()->FourYearFame, money = Earnings::Instance()->FourYearMoney;
    const FinalScore score(school.studentMiddleExamResultList, fame, money);
    const Ref<SoundManager> sounds = SoundManager::Instance();

    co_await Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    for (const Ref<UIAnimation>& heading : TextList) co_await heading->FadeIn(0.5f);
    for (std::size_t i = 0; i < score.schools.size() && i < showStudentRankDisplays.size(); ++i) {
        const FinalScore::Row& row = score.schools[i];
        sounds->PlayTapSound();
        showStudentRankDisplays[i]->SetThis(
            ShortName(row.school) + ":" + std::to_string(row.graduates) + "名", Points(row.points));
        if (row.graduates == 0) showStudentRankDisplays[i]->Pale();
        Photo->Call(row.school);
        co_await Seconds(LineTime);
    }
    if (fame > 0) {
        sounds->PlayTapSound();
        ShowFame->SetThis("你累积了" + std::to_string(fame) + "名声", Points(score.famePoints));
        co_await Seconds(LineTime);
    }
    if (money > 0) {
        sounds->PlayTapSound();
        ShowMoney->SetThis("你累积了" + std::to_string(money) + "资金", Points(score.moneyPoints));
        co_await Seconds(LineTime);
    }
    sounds->PlaySound("盖章", 0.5f);
    ShowTotalGrade->text = "你获得的总分：" + std::to_string(score.total) + "分";
    co_await Seconds(LineTime);
    co_await Photo->Take();
    // The game goes on with a new class, which must not cost the present one its graduation.
    if (EnddingSystem::Instance()->IsEnddingAchive) co_await ContinueBtn->FadeIn(0.5f);
}

void ShowEnddingPanel::ShowThis(ShowEnddingType type) {
    showEnddingType = type;
    const bool isGraduation = type == ShowEnddingType::Normal;
    CloseBtn->SetActive(!isGraduation);
    Warning->SetActive(!isGraduation);
    const std::optional<Ending> ending = isGraduation ? Ending::OfTheseYears() : std::nullopt;
    if (ending) {
        imgPanel->ShowThis(*ending);
    } else {
        ShowScore();
    }
}

void ShowEnddingPanel::ShowThis(const std::string& endingName) {
    showEnddingType = ShowEnddingType::Demo;
    EndingName = endingName;
    if (const auto ending = Ending::Find(endingName)) {
        imgPanel->ShowThis(*ending);
    } else {
        ShowScore();
    }
}

void ShowEnddingPanel::ShowScore() {
    imgPanel->Object().SetActive(false);
    gradeBox->Object().SetActive(true);
    gradeBox->ShowThis();
}

void ShowEnddingPanel::Close() {
    const auto backToTheVillage = [screen = Ref<SceneObject>(&Object())] {
        if (screen) screen->DestroyNow();
    };
    UIPanelManager::Instantce->LongTimeActivity({}, backToTheVillage, {});
}

void ShowEnddingPanel::GameContinue() {
    if (!std::exchange(isContinuing, true)) Start(DoGameContinue());
}

Routine ShowEnddingPanel::DoGameContinue() {
    co_await BlackCover->FadeIn(0.5f);
    co_await Seconds(1);
    UIPanelManager::Instantce->NewYear(true);
}
