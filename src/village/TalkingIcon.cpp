#include "village/TalkingIcon.h"

#include "calendar/Today.h"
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
    if (Bubble && IsThisActivityHasOneDayTimeLimit &&
        !Today::Instance()->CheckGlobalTime(globalString, LimitTime))
        Bubble->SetActive(false);
}

void TalkingIcon::ClickThis() {
    DoTalkingIconActivity(*this);
}
