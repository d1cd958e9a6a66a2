/*
 * Declares the panel for choosing a class game and the display that stands for one game on it. The
 * two refer to each other: the panel holds its displays, and each display reports its click back
 * to the panel.
 */
#pragma once

#include "classroom/afternoon/OutsideActivity.h"
#include "ui/PellPanel.h"

#include <vector>

class OutsideActivityPanel;
class PaleUntilChosen;
class PellText;
class ShowGood;

// A game that can be chosen.
class SingelOutsideActivityDisplay : public Component {
public:
    OutsideActivityType activityType{};
    Ref<SceneObject> SelectCircle;
    // The leading :: is needed because the member bears the name of its type, which it hides
    // within this class.
    Ref<::OutsideActivityPanel> OutsideActivityPanel;
    Ref<PellText> ActivityName;
    Ref<PellText> ActionConsum;
    Ref<PellText> MaterialConsum;
    Ref<PellText> Mood;

    void ShowActivity(const OutsideActivity& activity);
    void SelectActive() { SelectCircle->SetActive(true); }
    void SelectCancel() { SelectCircle->SetActive(false); }
    void ClickThis();

    DESCRIBE(SingelOutsideActivityDisplay, void, activityType, SelectCircle, OutsideActivityPanel,
             ActivityName, ActionConsum, MaterialConsum, Mood, ClickThis)
};

// Asks what the whole class shall play after school.
class OutsideActivityPanel : public PellPanel {
public:
    // Null until a display is clicked, and again each time the panel is set up; Comfirm goes no
    // further while it is null.
    Ref<SingelOutsideActivityDisplay> CurrentSelect;
    std::vector<Ref<SingelOutsideActivityDisplay>> singelOutsideActivityDisplays;
    // The equipment there is
    Ref<ShowGood> showGood;
    Ref<PellText> ShowInventory;
    Ref<UIAnimation> BG;
    Ref<PaleUntilChosen> ConfirmButton;

    void OnEnter(ContextPtr context) override;
    void SetOutsideActivityPanel();
    void SelectBtn(SingelOutsideActivityDisplay& element);
    void Comfirm();
    void Cancle();

    DESCRIBE(OutsideActivityPanel, PellPanel, singelOutsideActivityDisplays, showGood, ShowInventory, BG,
             ConfirmButton, Comfirm, Cancle)
};
