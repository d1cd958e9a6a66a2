#pragma once

#include "base/Names.h"

#include <string>

class UIAnimation;

// The banner that a day begins with: the date, and how long it is until the exam or the first day of school.
// The teacher's thoughts follow.
class ShowDayInformPanel : public Component {
public:
    // The date alone, or with what is special about it.
    Ref<UIAnimation> ShortDisplay;
    Ref<UIAnimation> LongDisplay;
    // How many days are left until the exam, or of the holidays.
    Ref<UIAnimation> qimokaoshi;
    Ref<UIAnimation> jiaqi;

    // The words come when the date has gone, and the action when they have been read.
    Routine ShowDayInform(std::string words, Action action = {});

    // For whoever builds on it: the banner alone
    Routine ShowDayInform();
    void DestroyThisLater() { Object().Destroy(); }

    DESCRIBE(ShowDayInformPanel, void, ShortDisplay, LongDisplay, qimokaoshi, jiaqi)

private:
    Routine ShowBanner();
    Routine ShowDate();
    Routine ShowCountdown();
};
