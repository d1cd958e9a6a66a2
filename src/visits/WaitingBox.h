#pragma once

#include "visits/HomeVisits.h"

class PellText;
class ShowActionConsumDisplay;
class TextManager;
class UIAnimation;
class VisitHomePanel;

// One of the things the teacher can do at the door, with its price.
class WaitingOptions : public Component {
public:
    Ref<PellText> Content;
    Ref<ShowActionConsumDisplay> showActionConsumDisplay;

    void SetThisWaitingOptions(const WaitingOption& option, Action action);
    void SetBegingOption(Action action);

    DESCRIBE(WaitingOptions, void, Content, showActionConsumDisplay)

private:
    void Show(const std::string& text, int cost, Action action);
};

// The teacher has knocked and waits for the parents. Meanwhile something happens.
class WaitingBox : public Component {
public:
    Ref<WaitingOptions> LeftOption;
    Ref<WaitingOptions> RightOption;
    Ref<WaitingOptions> CenterOption;
    Ref<TextManager> Content;
    Ref<VisitHomePanel> visitHomePanel;
    std::shared_ptr<StudentInfo> thisStudent;
    WaitingEvent thisWaitingEvent;
    Ref<UIAnimation> uiAnimator;
    // What the parents think of the teacher before they have said a word
    int TrustValue = 0;

    void SetWaitingBox(std::shared_ptr<StudentInfo> pupil);
    void ClickOption(const WaitingOption& option);
    void DoEffect(const std::string& effect);
    void StartVisitChat();

    DESCRIBE(WaitingBox, void, LeftOption, RightOption, CenterOption, Content, visitHomePanel, uiAnimator)

private:
    void HideOptions();
    void OfferTalk();
    Routine Wait();
    Routine Tell(std::string words);
    Routine DoClickOption(WaitingOption option);
    Routine DoStartChat();
};
