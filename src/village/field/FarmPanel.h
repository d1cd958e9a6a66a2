#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "goods/Inventory.h"
#include "village/field/FieldWork.h"

#include <vector>

namespace engine {
class Text;
}
class FarmOperatePanel;
class FarmVegetableDisplay;
class PellButton;
class UIAnimation;

// The vegetable field. The teacher takes up a tool and works with it on one plot after another, with taps or
// with one long stroke.
class FarmPanel : public Component, public engine::PointerListener {
public:
    Ref<UIAnimation> FarmToolBtns;
    std::vector<Ref<FarmVegetableDisplay>> FarmVegetableDisplayList;
    Ref<FarmOperatePanel> operatePanel;
    Ref<SceneObject> ComfirmPanel;
    Ref<PellButton> ComfirmButton;
    // Rows that the builders lay out, and the wilderness in their place until then.
    Ref<SceneObject> Line3;
    Ref<SceneObject> Line3Lock;
    Ref<SceneObject> Line4;
    Ref<SceneObject> Line4Lock;
    // How many plots wait for water, and how many are ripe.
    Ref<engine::Text> ThirstyPlots;
    Ref<engine::Text> RipePlots;

    // Offers growth for a short video.
    Ref<SceneObject> FarmAdsBtn;

    void SetFarmPanel();
    void LeaveFarm();

    void BegginToSeed() { TakeUp(FarmOperationType::播种); }
    void BegginToWatering() { TakeUp(FarmOperationType::浇水); }
    void BegginToFertilizer();
    void SelectWipeOutOrHavest();
    bool HasToolInHand() const { return hasToolInHand; }
    // With the tool in hand, which is of use there.
    void WorkOn(FarmVegetableDisplay& plot);
    void ShowFarmAds();
    void CloseCurrentOperation();
    void CloseComfirmPanel();

    void EachStep() override;
    bool TakesDrags() const override { return hasToolInHand; }
    void PointerPressed(Vec2 at) override;
    void PointerDragged(Vec2 at) override;

    DESCRIBE(FarmPanel, void, FarmToolBtns, FarmVegetableDisplayList, operatePanel, ComfirmPanel,
             ComfirmButton, Line3, Line3Lock, Line4, Line4Lock, ThirstyPlots, RipePlots, FarmAdsBtn,
             ShowFarmAds, LeaveFarm, BegginToSeed, BegginToWatering, BegginToFertilizer,
             SelectWipeOutOrHavest, CloseComfirmPanel)

private:
    void TakeUp(FarmOperationType tool);
    void Beggin(FarmOperationType tool);
    void SelectSupply(FarmOperationType tool, Action close);
    void ShowBar(FarmOperationType tool, std::shared_ptr<Inventory> supply = nullptr);
    void OfferPlots(FarmOperationType tool);
    void StopOffering();
    void AskToWipeOut(FarmVegetableDisplay& plot);
    void WipeOut(FarmVegetableDisplay& plot);
    void ShowWork(FarmVegetableDisplay& plot, FarmOperationType tool);
    void UpdateField();
    void GrowByAds();
    void SaveSoon();
    Routine DoCloseCurrentOperation();

    bool hasToolInHand = false;
    std::shared_ptr<Inventory> supply;
    Vec2 strokeEnd;
    // The teacher is too tired, or out of seeds.
    bool strokeIsOver = false;
    int stepsUntilSave = 0;
};
