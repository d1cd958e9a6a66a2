/*
 * Declares the talk as it is seen on screen: a box that types out the parents' words, and the
 * options by which the teacher answers. The box owns the state of the talk and reuses the same
 * options for the replies to a question and for the final advice.
 */
#pragma once

#include "visits/ParentsTalk.h"

class DisplayBar;
class PellButton;
class PellText;
class SingleStudentDisplay;
class TextManager;
class UIAnimation;
class VisitHomePanel;

// Something the teacher can answer.
class VisitBoxOption : public Component {
public:
    Ref<PellText> Content;
    Ref<UIAnimation> animator;
    Ref<PellButton> btn;

    void SetThisOption(const std::string& text, Action action, float fadeTime = 0.1f);

    DESCRIBE(VisitBoxOption, void, Content, animator, btn)

private:
    Routine ShowUp(Action action, float fadeTime);
};

// The talk with the parents, while the child sits beside them.
class VisitBox : public Component {
public:
    Ref<TextManager> ParentContent;
    Ref<TextManager> EffectContent;
    Ref<UIAnimation> uiAnimator;
    Ref<SingleStudentDisplay> display;
    Ref<DisplayBar> TrustBarDisplay;
    Ref<PellText> TrustStat;
    // The length limits how many replies a question can show, and the closing advice needs three.
    std::vector<Ref<VisitBoxOption>> visitBoxOptionList;
    Ref<UIAnimation> ClickContinue;
    Ref<VisitHomePanel> visitHomePanel;
    std::shared_ptr<StudentInfoNew> CurrentChattingStudentInfo;
    Ref<TextManager> ResultContent;
    Ref<PellText> StudentText;
    // What an answer brought, and what it cost
    Color GainColor;
    Color LossColor;
    // Seen while the parents think about what they heard
    Ref<UIAnimation> TalkingAni;
    // Replaced as a whole by SetVisitBox, so no trust or question is carried over from the last
    // home.
    ParentsTalk talk;

    void SetVisitBox(std::shared_ptr<StudentInfoNew> pupil, int trust);
    // change is the trust just gained, handed on to the child's display; 0 merely refreshes.
    void UpdateParentTrustStat(int change = 0);

    DESCRIBE(VisitBox, void, ParentContent, EffectContent, uiAnimator, display, TrustBarDisplay, TrustStat,
             visitBoxOptionList, ClickContinue, visitHomePanel, ResultContent, StudentText, TalkingAni,
             GainColor, LossColor)

private:
    void HideOptions();
    Routine ShowAnimation();
    Routine VisitLoop();
    Routine DoVisitContent(VisitEvent question);
    Routine CheckResponse(VisitEventResponse reply);
    Routine VisitEndEvent();
    Routine ChooseVisitEndEvent(ParentsAdvice advice);
    Routine WaitForTouch();
};
