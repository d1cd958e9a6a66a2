#pragma once

#include "framework/Names.h"

#include <string>

class TextAnimator;
class UIAnimation;

// The school bell. Its banner rolls in, rings, says what begins or ends, and fades away.
class ClassAlarm : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<TextAnimator> textAnimator;

    // A new ring ends the one before.
    void ShowClassAlarm(const std::string& text);
    Routine DoShowClassAlarm(std::string text);

    DESCRIBE(ClassAlarm, void, animator, textAnimator, (ShowClassAlarm, const std::string&))

private:
    Started ringing;
};
