#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"
#include "goods/InventoryLabelType.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class ItemDislplay;
class PaleUntilChosen;
class VerticalLayoutDisplay;
struct Good;

// A tab above a list of goods.
class InventoryLabel : public Component {
public:
    Ref<engine::Text> LabelNameText;
    Ref<engine::Image> InventoryImg;
    SpritePointer ActiveImg;
    SpritePointer NoneActiveImg;
    Action OnclickAction;

    void SetInventoryLabel(const std::string& name, Action action, bool active);
    void LabelActive();
    void LabelNactive();
    void OnPointerClick() { OnclickAction(); }

    DESCRIBE(InventoryLabel, void, LabelNameText, InventoryImg, ActiveImg, NoneActiveImg, OnPointerClick)
};

// A list of goods with something to do to the chosen one: each shop is one, what the teacher sells, and what
// can go into the pot.
class InventoryDisplay : public Component {
public:
    Ref<engine::Text> InventoryDisplayName;
    Ref<VerticalLayoutDisplay> InventoryDisplayContent;
    std::vector<Ref<InventoryLabel>> LabelList;
    TemplatePointer ItemDisplayPrefabs;
    Ref<ItemDislplay> CurrentSelectItem;
    OperateInventoryAction OperateAction;
    Ref<engine::Text> SelectSingleOptionName;
    Ref<engine::Text> SelectMutiplyOptionName;
    int SelectMutiplyTimes = 0;
    // Trades several at once.
    Ref<SceneObject> ManyButton;
    // Trade the chosen good.
    std::vector<Ref<PaleUntilChosen>> TradeButtons;
    InventoryLabelType CurrentShowInventoryType{};
    Ref<engine::Text> MoneyText;
    // Says that there is nothing in the list.
    Ref<SceneObject> NothingHere;
    // What a shop pays, for who sells there
    Ref<engine::Text> Terms;

    // With a tab for each kind of list, with what a shop sells, and with what the teacher owns.
    void SetInventoryDisplay(const std::string& title, const std::vector<InventoryLabelType>& types,
                             OperateInventoryAction operate, const std::string& option);
    void SetInventoryDisplay(const std::string& title, const std::vector<std::shared_ptr<const Good>>& goods,
                             OperateInventoryAction operate, const std::string& option);
    void SetInventoryDisplay(const std::string& title, const Inventory::List& stacks,
                             OperateInventoryAction operate, const std::string& option);
    void SetMyInventoryDisplay(const std::string& title, const Inventory::List& stacks,
                               OperateInventoryAction operate, const std::string& option);

    void ShowInventoryDisplay(InventoryLabelType type);
    void SelectDisplayItem(ItemDislplay& item);
    void DoInventoryOperationSingleTime();
    void DoInventoryOperatioMutiplyTimes();
    void UpdateDisplay();
    // Of something that was used up, there is some again: it comes back to its place.
    void ShowAgain(const std::shared_ptr<Inventory>& stack);
    void NactiveAllLabel();
    void CloseAndDestroyInventory();
    void DestroyThis() { Object().Destroy(); }

    void EachStep() override;

    // For whoever builds on it
    void UpdateDisplayAll() { ShowInventoryDisplay(CurrentShowInventoryType); }

    DESCRIBE(InventoryDisplay, void, InventoryDisplayName, InventoryDisplayContent, LabelList,
             ItemDisplayPrefabs, SelectSingleOptionName, SelectMutiplyOptionName, SelectMutiplyTimes,
             ManyButton, TradeButtons, MoneyText, NothingHere, Terms, DoInventoryOperationSingleTime,
             DoInventoryOperatioMutiplyTimes, CloseAndDestroyInventory)

private:
    void ShowGoods(const std::vector<std::shared_ptr<const Good>>& goods);
    void Begin(const std::string& title, OperateInventoryAction operate, const std::string& option);
    // It says what the title says.
    void BeginWithOneTab(const std::string& title, OperateInventoryAction operate, const std::string& option);
    void ClearItems();
    void Choose(Ref<ItemDislplay> item);
    ItemDislplay& AddItem();
    std::vector<ItemDislplay*> Items() const;
};

// The window around such a list
class InventoryPanel : public Component {
public:
    Ref<InventoryDisplay> inventoryDisplay;

    // For whoever builds on it: puts the window away, and the list stays in it.
    void DestroyThis() { Object().SetActive(false); }

    DESCRIBE(InventoryPanel, void, inventoryDisplay)
};
