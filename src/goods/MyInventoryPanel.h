#pragma once

#include "engine/Pointer.h"
#include "framework/Names.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
}
class GridLayoutDisplay;
class PellText;
struct Inventory;

// What a screen does with a stack that is pressed.
using OperateInventoryAction = PellFramworkEvent<std::shared_ptr<Inventory>, int>;

// A cell of the backpack.
class MyInventoryGoodDisplay : public Component, public engine::PointerListener {
public:
    Ref<engine::Image> GoodImg;
    Ref<PellText> GoodName;
    Ref<PellText> Amout;
    Ref<SceneObject> SelectCircle;
    Action action;
    std::shared_ptr<Inventory> ThisInventory;

    void ShowInventory(std::shared_ptr<Inventory> stack, Action press);
    // Shows how many are left, and whether any are.
    bool UpdateThis();

    void PointerClicked() override { action(); }

    DESCRIBE(MyInventoryGoodDisplay, void, GoodImg, GoodName, Amout, SelectCircle)
};

// The teacher's goods in cells, of which one can be selected.
class MyInventoryPanel : public Component {
public:
    Ref<GridLayoutDisplay> GridDisplay;
    TemplatePointer goodDisplayPrefabs;
    Ref<MyInventoryGoodDisplay> CurrentSelectGood;

    void ShowInventory(const std::vector<std::shared_ptr<Inventory>>& stacks, OperateInventoryAction operate);
    // False when nothing is selected, or the last one of it is gone.
    bool UpdateCurrentInventory() { return CurrentSelectGood && CurrentSelectGood->UpdateThis(); }

    DESCRIBE(MyInventoryPanel, void, GridDisplay, goodDisplayPrefabs)

private:
    void Select(MyInventoryGoodDisplay& cell);
};

// A good in words.
class SimpleGoodDetail : public Component {
public:
    Ref<PellText> GoodName;
    Ref<PellText> GoodDetail;
    Ref<PellText> GoodAmount;

    void ShowSimpleGoodDetail(const Inventory& stack);
    void SetEmpty();

    DESCRIBE(SimpleGoodDetail, void, GoodName, GoodDetail, GoodAmount)
};
