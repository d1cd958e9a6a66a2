#include "classroom/events/ClassEventOption.h"

#include "classroom/events/TeachingEventBox.h"
#include "engine/NumberText.h"
#include "pupils/events/AnswerHint.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/StudentEvent.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(ClassEventOption)

namespace {

// "出牌 4 次" is "出牌 5 次" on a day that has one more.
std::string WithPlaysOfToday(const std::string& answer) {
    const std::string before = "出牌 ";
    const auto at = answer.find(before);
    const int besides = EventLesson::Instance ? EventLesson::Instance->PlaysBesides() : 0;
    if (at == std::string::npos || besides == 0) return answer;
    const auto number = at + before.size(), after = answer.find(' ', number);
    const auto plays = engine::ReadNumber<int>(answer.substr(number, after - number));
    if (!plays || after == std::string::npos) return answer;
    return answer.substr(0, number) + std::to_string(std::max(1, *plays + besides)) + answer.substr(after);
}

} // namespace

void ClassEventOption::InitOption(std::shared_ptr<StoryOption> option) {
    thisOption = std::move(option);
    const std::string hint = AnswerHint(*thisOption);
    OptionDescript->SetText(WithPlaysOfToday(thisOption->OptionName) +
                            (hint.empty() ? "" : "\n<size=22><color=ink>" + hint + "</color></size>"));
    const int cost = thisOption->ActionConsum;
    ActionPointConsum->SetActive(cost > 0);
    ActionPointConsum->GetBelow<PellText>(true)->SetText("-" + std::to_string(cost));
    MouseExit();
    SetInteractable(true);
}

void ClassEventOption::SetInteractable(bool on) {
    Object().Get<SelectableObject>()->IsInteractable = on;
}

void ClassEventOption::MouseUpThis() {
    SelectableCircle->Object().SetActive(true);
    SelectableCircle->BegginContinuousAni(UpdateAnimationType::呼吸灯);
}

void ClassEventOption::MouseExit() {
    SelectableCircle->Object().SetActive(false);
}

void ClassEventOption::DoOption() {
    SoundManager::Instance()->PlayComfirmSound();
    eventBox->ShowOptionResult(thisOption);
}
