#include "quickday/ShortGameSelectCoursePanel.h"

#include "day/GameManager.h"
#include "older/OlderLessons.h"
#include "older/SingleSelectCourseDisplay.h"
#include "quickday/QuickDay.h"
#include "speech/DialogeManeger.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassTimeOption)
COMPONENT(ShortGameSelectCoursePanel)

void ShortGameSelectCoursePanel::ShowThis() {
    for (const auto& display : singleSelectCourseDisplayList)
        display->SetCourse({this, [this, display] { SelectCourseDisplay(*display); }});
    for (const auto& option : classTimeSelection) {
        option->Circle->SetActive(false);
        option->Object().Get<PellButton>()->RemoveAndAddOnClickEvent(
            {this, [this, option] { SelectTime(*option); }});
    }
    const int rest = OlderLessons::Instance()->Courses.RestProcess;
    Tips->Object().SetActive(rest > 0);
    Tips->SetText("教学进度溢出：" + std::to_string(rest));
    Times->Object().SetActive(false);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void ShortGameSelectCoursePanel::SelectCourseDisplay(SingleSelectCourseDisplay& display) {
    SoundManager::Instance()->PlayComfirmSound();
    if (CurrentSelection) CurrentSelection->Circle->SetActive(false);
    CurrentSelection = &display;
    display.Circle->SetActive(true);
    if (!Times->Object().IsActive()) Times->FadeIn();
}

void ShortGameSelectCoursePanel::SelectTime(ClassTimeOption& option) {
    SoundManager::Instance()->PlayComfirmSound();
    if (CurrentSelectionOption) CurrentSelectionOption->Circle->SetActive(false);
    CurrentSelectionOption = &option;
    option.Circle->SetActive(true);
}

void ShortGameSelectCoursePanel::Comfirm() {
    if (!CurrentSelection) return SayMyself("先选择一个课程先吧。");
    if (!CurrentSelectionOption) return SayMyself("还没选择要上多少节课呢。");
    SoundManager::Instance()->PlayComfirmSound();
    const auto subject = engine::ValueOf<ShortGameClassCatogery>(engine::NameOf(CurrentSelection->subject));
    QuickDay::Instance()->InitShortGameClassPanel(*subject, CurrentSelectionOption->CourseNo);
}

void ShortGameSelectCoursePanel::Leave() {
    SoundManager::Instance()->PlayComfirmSound();
    GameManager::Instance()->ReturnToMain();
}
