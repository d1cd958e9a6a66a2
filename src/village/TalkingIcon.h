#pragma once

#include "calendar/GlobalString.h"
#include "speech/WorldActivity.h"
#include "village/SelectIcon.h"

#include <string>

// An icon on a door, a thing or a person of the village.
class TalkingIcon : public SelectIcon {
public:
    TalkingIconType talkingIconType = TalkingIconType::GoPlace;
    // Where a door leads.
    std::string TargetPlaceName;
    // Whom or what it is about, and what one does there.
    std::string Name;
    std::string ActivityName;
    // So many times a day; then it is something else.
    bool IsThisActivityHasOneDayTimeLimit = false;
    GlobalString globalString{};
    int LimitTime = 0;
    std::string OutOfLimitActivity;
    // Once the teacher has learnt or got this, it is something else too.
    std::string EventTriggetName;
    std::string OutOfEventTriggetActivity;
    // Over somebody who has something to say; it goes once that was said.
    Ref<SceneObject> Bubble;

    TalkingIcon() { floattingSpeed = 0.003f; }

    // As often as it can be.
    bool IsDoneToday() const;
    std::string GetCurrentStatActivityName() const;
    void ClickThis();
    void EachStep() override;

    DESCRIBE(TalkingIcon, SelectIcon, talkingIconType, TargetPlaceName, Name, ActivityName,
             IsThisActivityHasOneDayTimeLimit, globalString, LimitTime, OutOfLimitActivity, EventTriggetName,
             OutOfEventTriggetActivity, Bubble, ClickThis)
};

void DoTalkingIconActivity(const TalkingIcon& icon);
