#pragma once

#include "ui/UIAnimation.h"

#include <string>

class TextAnimator;

// The school bell. Its banner rolls in, rings, says what begins or ends, and fades away.
class ClassAlarm : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<TextAnimator> textAnimator;

    // A new ring ends the one before.
    void ShowClassAlarm(const std::string& text);
    // Somewhere else than usual, and only until it would be in the way
    void RingOver(const std::string& text, const SceneObject& place);
    void Hush();
    Routine DoShowClassAlarm(std::string text);
    bool IsRinging() const { return ringing.IsRunning() || animator->Object().IsActive(); }

    DESCRIBE(ClassAlarm, void, animator, textAnimator, (ShowClassAlarm, const std::string&))

    void Created() override { home = animator->Object().AnchoredPosition(); }

private:
    void Ring(const std::string& text);

    Started ringing;
    Vec2 home;
};
