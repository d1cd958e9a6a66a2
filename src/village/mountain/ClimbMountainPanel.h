#pragma once

#include "base/Names.h"
#include "village/mountain/Climb.h"

namespace engine {
class Image;
}
class DisplayBar;
class HorizontalLayoutDisplay;
class PellText;
class ShowActionConsumDisplay;
class TextManager;
class UIAnimation;

// Something the teacher can do on the way, with its price.
class ClimbMountainOptionDisplay : public Component {
public:
    Ref<ShowActionConsumDisplay> showActionConsumDisplay;
    Ref<PellText> OptionText;

    void SetThis(const std::string& label, Action action, int cost);

    DESCRIBE(ClimbMountainOptionDisplay, void, showActionConsumDisplay, OptionText)
};

// What the way down would cost from here.
class GoDownMountainPanel : public Component {
public:
    Ref<UIAnimation> Bg;
    Ref<PellText> Content;
    Ref<PellText> EffectText;

    void SetThis(const std::string& sentence, const std::string& risk);
    void CloseThis() { Object().SetActive(false); }

    DESCRIBE(GoDownMountainPanel, void, Bg, Content, EffectText, CloseThis)
};

// A climb on screen: where the teacher is, what happens there, and what is in the bag.
class ClimbMountainPanel : public Component {
public:
    Ref<PellText> AltitudeText;
    Ref<PellText> ClimbMountainActionText;
    Ref<PellText> GoDownMountainNeedActionPointText;
    Ref<DisplayBar> AltitudeBar;
    Ref<engine::Image> ClimbMountImg;
    Ref<TextManager> ClimbContentText;
    Ref<TextManager> AltitudeGainText;
    Ref<TextManager> EffectText;
    Ref<HorizontalLayoutDisplay> InventoryBox;
    TemplatePointer GoodDisplayPrefabs;
    // What is told and offered, and the mountain behind it
    Ref<UIAnimation> ClimbUIObject;
    Ref<UIAnimation> Bg;
    Ref<UIAnimation> LeftBtn;
    Ref<UIAnimation> RightBtn;
    Ref<UIAnimation> MiddleBtn;
    Ref<SceneObject> ClimbingMountainText;
    Ref<SceneObject> GoDownMountainText;
    Ref<GoDownMountainPanel> goDownMountainPanel;
    Ref<SceneObject> GoDownMountainBtn;
    // What one hears at the foot, on the slope, near the top and on the summit
    std::vector<Ref<SceneObject>> StageSounds;
    Climb climb;

    void BegginClimb(int food);
    void ChooseClimbMountainOption(const std::shared_ptr<const ClimbEventOption>& option);
    // The bag, and once the teacher is down, what has come home in it
    void ShowBackpack();
    void ShowThisTimeClimbMountainGain();
    void ShowGoDownMountain();
    void GoDownMountain();
    void ClimbMountainEnd();

    DESCRIBE(ClimbMountainPanel, void, AltitudeText, ClimbMountainActionText,
             GoDownMountainNeedActionPointText, AltitudeBar, ClimbMountImg, ClimbContentText,
             AltitudeGainText, EffectText, InventoryBox, GoodDisplayPrefabs, ClimbUIObject, Bg, LeftBtn,
             RightBtn, MiddleBtn, ClimbingMountainText, GoDownMountainText, goDownMountainPanel,
             GoDownMountainBtn, StageSounds, ShowBackpack, ShowThisTimeClimbMountainGain, ShowGoDownMountain,
             GoDownMountain)

private:
    Routine SetOff();
    Routine ClimbAnimation(Ref<SceneObject> sign);
    Routine DoEvent(std::string name);
    Routine ShowClimbEvent(ClimbMountainEvent event);
    Routine ShowGain(Climb::Gain gain);
    Routine FindMountainThing();
    Routine DoGoDownMountain(Climb::Descent descent);
    void Offer(const ClimbMountainEvent& event);
    void OfferMiddle();
    void ShowOption(UIAnimation& button, const std::shared_ptr<const ClimbEventOption>& option);
    void ShowImage(const std::string& name);
    void HearStage(ClimbMountainStat stage);
    void ClearAllClimbUI();
    void DisplayGood(const std::shared_ptr<Inventory>& stack);
    void updateDisplay();
    // Down at the foot there is no height to tell.
    void ClearDisplay();
    // What was going on is over: now the player decides.
    void Rest();
    void checkRestActionPoint();

    int AltitudeLastRecord = 0;
    // What the middle button offers once the teacher has looked around
    std::shared_ptr<const ClimbEventOption> onward;
    bool lakeForActionPointTipIsShown = false;
    // Between a choice and the next one
    bool isBusy = false;
    // Asked for the way down while something was still being told
    bool wantsDown = false;
    bool isDown = false;
};
