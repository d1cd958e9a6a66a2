/*
 * Sets up one answer below an event and reacts to the pointer. InitOption has to run first: it
 * keeps the option that DoOption later hands to the event box, and it leaves the choice clickable
 * with its ring off.
 */
#include "classroom/events/ClassEventOption.h"

#include "classroom/events/TeachingEventBox.h"
#include "pupils/events/AnswerHint.h"
#include "pupils/events/StudentEvent.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassEventOption)

void ClassEventOption::InitOption(std::shared_ptr<StoryOption> option) {
    thisOption = std::move(option);
    const std::string hint = AnswerHint(*thisOption);
    // The hint goes on a second, smaller line; without a hint no line break is added.
    OptionDescript->SetText(AnswerWords(*thisOption) +
                            (hint.empty() ? "" : "\n<size=22><color=ink>" + hint + "</color></size>"));
    const int cost = thisOption->ActionConsum;
    // An answer that costs nothing hides the cost; the number below it is set either way.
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
