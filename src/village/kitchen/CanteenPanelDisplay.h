#pragma once

#include "ui/UIPanelManager.h"
#include "village/kitchen/FoodBox.h"

// The school's kitchen: the pot, and beside it what the teacher has to cook.
class CanteenPanelDisplay : public Component, public IUIPanelOperater {
public:
    Ref<::FoodBox> Box;
    Ref<UIAnimation> FoodBox;
    Ref<UIAnimation> Inventory;

    void ShowCanteenDisplay(CookingMode mode);
    void CloseAndDestroy() override;

    DESCRIBE(CanteenPanelDisplay, void, Box, FoodBox, Inventory, CloseAndDestroy)
};
