#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "goods/Inventory.h"
#include "village/field/FieldWork.h"

#include <optional>
#include <vector>

namespace engine {
class Text;
}
class FarmOperatePanel;
class FarmVegetableDisplay;
class HarvestBasket;
class PellButton;
class UIAnimation;

// The vegetable field. A tap on a plot does what it needs; or the teacher takes up a tool and works with it
// on one plot after another. One long stroke does a row.
class FarmPanel : public Component, public engine::PointerListener {
public:
    Ref<UIAnimation> FarmToolBtns;
    std::vector<Ref<FarmVegetableDisplay>> FarmVegetableDisplayList;
    Ref<FarmOperatePanel> operatePanel;
    Ref<HarvestBasket> Basket;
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
    void BackToFields();

    void BegginToSeed() { TakeUp(FarmOperationType::播种); }
    void BegginToWatering() { TakeUp(FarmOperationType::浇水); }
    void BegginToFertilizer();
    void BegginToHavest() { TakeUp(FarmOperationType::收获); }
    void BegginToWipeOutVegetable() { TakeUp(FarmOperationType::铲除); }
    void SelectWipeOutOrHavest();
    bool HasToolInHand() const { return hasToolInHand; }
    // With the tool in hand, which is of use there.
    void WorkOn(FarmVegetableDisplay& plot);
    // Without taking up anything: what is ripe is harvested, what is dry watered, and an empty plot sown.
    // False where one can only wait.
    bool WorkByHand(FarmVegetableDisplay& plot);
    void ShowFarmAds();
    void CloseCurrentOperation();
    void CloseComfirmPanel();

    void EachStep() override;
    bool TakesDrags() const override { return true; }
    void PointerPressed(Vec2 at) override;
    void PointerDragged(Vec2 at) override;

    DESCRIBE(FarmPanel, void, FarmToolBtns, FarmVegetableDisplayList, operatePanel, Basket, ComfirmPanel,
             ComfirmButton, Line3, Line3Lock, Line4, Line4Lock, ThirstyPlots, RipePlots, FarmAdsBtn,
             ShowFarmAds, LeaveFarm, BackToFields, BegginToSeed, BegginToWatering, BegginToFertilizer,
             SelectWipeOutOrHavest, CloseComfirmPanel)

private:
    void FinishWork();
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
    void DoByHand(FarmVegetableDisplay& plot, FarmOperationType work);
    void PickSeedsFor(FarmVegetableDisplay& plot);
    void SaveSoon();
    Routine DoCloseCurrentOperation();

    bool hasToolInHand = false;
    std::shared_ptr<Inventory> supply;
    // What was sown last, without asking each time
    std::shared_ptr<Inventory> seeds;
    Vec2 strokeStart;
    Vec2 strokeEnd;
    // What the plot on which it began needs, when there is no tool in hand
    std::optional<FarmOperationType> strokeWork;
    // The teacher is too tired, or out of seeds.
    bool strokeIsOver = false;
    int stepsUntilSave = 0;
};
