#include "pupils/ShowStudentAtBegginingPanel.h"

#include "day/UIPanelManager.h"
#include "pupils/NewStudentInfoDetail.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentQualityPanel.h"
#include "speech/DialogeManeger.h"
#include "speech/InductionBox.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ShowStudentAtBegginingPanel)

void ShowStudentAtBegginingPanel::ShowAllInduction() {
    ShowInduction("今天是你成为老师的第一天，你的心情兴奋而忐忑。；首先，先来认识一下你接下来的学生吧。");
}

void ShowStudentAtBegginingPanel::ShowInduction(const std::string& text) {
    inductionBox->ShowInduction(text, {this, &ShowStudentAtBegginingPanel::ShowStudentAtBeggining});
}

Routine ShowStudentAtBegginingPanel::DoShowStudentAtBegginning() {
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    std::size_t number = 0;
    for (const auto& student : pupils) {
        // Whoever presses on while the card still appears sees the rest of it at once.
        IsContinue = false;
        newStudentInfoDetail->ShowDetail(*student);
        ShowCurrentNoText->SetText("第" + std::to_string(++number) + "/" + std::to_string(pupils.size()) +
                                   "名");
        if (number == pupils.size()) button->SetText("关闭");
        for (const Ref<UIAnimation>& part : ContentAnimator) part->Object().SetActive(false);
        if (!ShowStudentAnimator->Object().IsActive())
            co_await ShowStudentAnimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200);
        for (const Ref<UIAnimation>& part : ContentAnimator) co_await part->FadeIn(IsContinue ? 0 : 0.4f);
        newStudentInfoDetail->qualityPanel->ShowFirstQuality();
        IsContinue = false;
        while (!IsContinue) co_await NextStep();
    }
    co_await ShowStudentAnimator->FadeOutAndSetFalse(0.3f);
    SayMyself("感觉都是些好孩子呢。；那么准备一下就去课堂上课吧，我可等不及看到这些同学们了。",
              [] { UIPanelManager::Instantce->BegginingInductionEnd(); });
}

void ShowStudentAtBegginingPanel::Continue() {
    SoundManager::Instance()->PlayComfirmSound();
    IsContinue = true;
}
