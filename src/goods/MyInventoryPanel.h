#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "goods/Good.h"
#include "goods/Inventory.h"

#include <memory>

namespace engine {
class Image;
}
class GridLayoutDisplay;
class MyCurrentSelectInventory;
class PellText;

// A cell of the backpack.
class MyInventoryGoodDisplay : public Component, public engine::PointerListener {
public:
    Ref<engine::Image> GoodImg;
    Ref<PellText> GoodName;
    Ref<PellText> Amout;
    Ref<SceneObject> SelectCircle;
    Action action;
    std::shared_ptr<Inventory> ThisInventory;

    void ShowInventory(std::shared_ptr<Inventory> stack, Action press = {});
    // Shows how many are left, and whether any are.
    bool UpdateThis();
    // For whoever builds on it: a cell that keeps its place
    void ShowEmpty();

    void PointerClicked() override { action(); }

    DESCRIBE(MyInventoryGoodDisplay, void, GoodImg, GoodName, Amout, SelectCircle)
};

// The teacher's goods in cells, of which one can be selected. The backpack has tabs and tells all about the
// selected one; other screens show a list of their own.
class MyInventoryPanel : public Component {
public:
    Ref<engine::Image> FarmProduceButton;
    Ref<engine::Image> OtherGoodButton;
    Ref<engine::Image> ShowColectionButton;
    SpritePointer BtnIsActive;
    SpritePointer BtnIsUnActive;
    Ref<GridLayoutDisplay> GridDisplay;
    TemplatePointer goodDisplayPrefabs;
    Ref<MyInventoryGoodDisplay> CurrentSelectGood;
    Ref<MyCurrentSelectInventory> myCurrentSelectInventory;
    // Says that a page is empty.
    Ref<SceneObject> NothingHere;

    // The tabs
    void ShowFarmProduce();
    void ShowTheOthers();
    void ShowTheColection();
    void SelectInventory(MyInventoryGoodDisplay& cell);
    // After some of the selected good was used.
    void UpdateCurrentSelect();

    void ShowInventory(const Inventory::List& stacks, OperateInventoryAction operate);
    // False when nothing is selected, or the last one of it is gone.
    bool UpdateCurrentInventory() { return CurrentSelectGood && CurrentSelectGood->UpdateThis(); }

    // On the mountain nothing can be used.
    void ShowInventory(const Inventory::List& stacks);
    void SelectInventoryAtMountainBackpack(MyInventoryGoodDisplay& cell);
    Routine ShowInventoryOnebyone(Inventory::List stacks, float interval);

    void SetEmpty();
    void SetNoMyCurrentSelectEmpty();

    DESCRIBE(MyInventoryPanel, void, FarmProduceButton, OtherGoodButton, ShowColectionButton, BtnIsActive,
             BtnIsUnActive, GridDisplay, goodDisplayPrefabs, myCurrentSelectInventory, NothingHere,
             ShowFarmProduce, ShowTheOthers, ShowTheColection)

private:
    MyInventoryGoodDisplay& AddCell(const std::shared_ptr<Inventory>& stack);
    void ShowPage(const Ref<engine::Image>& tab, std::initializer_list<GoodType> types);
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
