#include "village/TalkingIcon.h"

#include "calendar/Today.h"
#include "engine/CanvasGroup.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"
#include "teacher/Player.h"

COMPONENT(TalkingIcon)

std::string TalkingIcon::GetCurrentStatActivityName() const {
    if (IsThisActivityHasOneDayTimeLimit) {
        const bool isOpen = Today::Instance()->CheckGlobalTime(globalString, LimitTime);
        return isOpen ? ActivityName : OutOfLimitActivity;
    }
    const bool isTriggered =
        talkingIconType == TalkingIconType::EventTrigger && Player::Instance()->HasUnlocked(EventTriggetName);
    return isTriggered ? OutOfEventTriggetActivity : ActivityName;
}

void TalkingIcon::EachStep() {
    SelectIcon::EachStep();
    if (!Bubble) return;
    if (IsThisActivityHasOneDayTimeLimit && !Today::Instance()->CheckGlobalTime(globalString, LimitTime))
        Bubble->SetActive(false);
    // Whoever has come to the edge of the speech box does not stand in the picture too.
    const bool isAway = DialogeManeger::Instance()->dialougeBox->Shows(Name);
    Object().GetOrAdd<engine::CanvasGroup>().alpha = isAway ? 0.0f : 1.0f;
}

void TalkingIcon::ClickThis() {
    DoTalkingIconActivity(*this);
}
