#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "village/field/FarmManager.h"

namespace engine {
class Image;
}
class FarmPanel;
class UIAnimation;

// One plot of the field: its earth, dry or wet, and the plant on it.
class FarmVegetableDisplay : public Component, public engine::PointerListener {
public:
    Ref<SceneObject> Dry;
    Ref<SceneObject> Water;
    Ref<SceneObject> Fetilize;
    Ref<SceneObject> Weeds;
    Ref<SceneObject> Ripe;
    Ref<UIAnimation> SelectCircle;
    Ref<engine::Image> FarmProduceImg;
    Ref<SceneObject> AnimationPos;
    TemplatePointer SeedingAniPrefabs;
    TemplatePointer WateringAniPrefabs;
    TemplatePointer WipeOutAniPrefabs;
    TemplatePointer HavestAniPrefabs;
    TemplatePointer FertilizeAniPrefabs;
    Ref<FarmPanel> farmPanel;
    int PosNum = 0;
    // The tool in hand is of use here.
    bool IsActive = false;

    // As the field has it now
    void UpdateDisplay();
    void ActiveThis(FarmOperationType tool);
    void CancelThis();
    void SelectThis();
    void ShowOperationAni(FarmOperationType tool);
    void ShowHavest(const std::string& vegetable, int amount);

    void PointerClicked() override { SelectThis(); }

    DESCRIBE(FarmVegetableDisplay, void, Dry, Water, Fetilize, Weeds, Ripe, SelectCircle, FarmProduceImg,
             AnimationPos, SeedingAniPrefabs, WateringAniPrefabs, WipeOutAniPrefabs, HavestAniPrefabs,
             FertilizeAniPrefabs, farmPanel, PosNum)

private:
    void ShowVegetableStat() const;
};
