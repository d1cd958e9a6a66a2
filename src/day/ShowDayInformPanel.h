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

    // Gone when it ends; the action follows the words.
    Routine ShowDayInform(std::string words, Action action);
    // Without a word. The log tells what kind of day it is.
    Routine ShowDayInform();

    DESCRIBE(ShowDayInformPanel, void, ShortDisplay, LongDisplay, qimokaoshi, jiaqi)

private:
    // With the cock, if it is morning.
    Routine ShowBanner();
    Routine ShowDate();
    Routine ShowCountdown();
};
