/*
 * Works out which activity an icon stands for at the moment, and hides its bubble once the daily
 * limit is reached.
 */
#include "village/TalkingIcon.h"

#include "calendar/Today.h"
#include "teacher/Player.h"

COMPONENT(TalkingIcon)

bool TalkingIcon::IsDoneToday() const {
    // An icon without a daily limit is never done.
    return IsThisActivityHasOneDayTimeLimit && !Today::Instance()->CheckGlobalTime(globalString, LimitTime);
}

std::string TalkingIcon::GetCurrentStatActivityName() const {
    // The daily limit goes first: an icon that has one does not look at EventTriggetName.
    if (IsThisActivityHasOneDayTimeLimit) return IsDoneToday() ? OutOfLimitActivity : ActivityName;
    const bool isTriggered =
        talkingIconType == TalkingIconType::EventTrigger && Player::Instance()->HasUnlocked(EventTriggetName);
    return isTriggered ? OutOfEventTriggetActivity : ActivityName;
}

void TalkingIcon::EachStep() {
    SelectIcon::EachStep();
    // Only hides the bubble; nothing here shows it again.
    if (Bubble && IsDoneToday()) Bubble->SetActive(false);
}

void TalkingIcon::ClickThis() {
    DoTalkingIconActivity(*this);
}
