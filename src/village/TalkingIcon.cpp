#include "village/TalkingIcon.h"

#include "calendar/Today.h"
#include "teacher/Player.h"

#include <algorithm>

COMPONENT(TalkingIcon)

std::string TalkingIcon::GetCurrentStatActivityName() const {
    if (IsThisActivityHasOneDayTimeLimit) {
        const bool isOpen = Today::Instance()->CheckGlobalTime(globalString, LimitTime);
        return isOpen ? ActivityName : OutOfLimitActivity;
    }
    const std::vector<std::string>& features = Player::Instance()->buffValue.开启功能记录;
    const bool isTriggered = talkingIconType == TalkingIconType::EventTrigger &&
                             std::ranges::find(features, EventTriggetName) != features.end();
    return isTriggered ? OutOfEventTriggetActivity : ActivityName;
}

void TalkingIcon::ClickThis() {
    DoTalkingIconActivity(*this);
}
