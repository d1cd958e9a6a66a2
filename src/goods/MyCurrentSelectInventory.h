#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

namespace engine {
class Image;
}
class MyInventoryPanel;
class PellText;
struct Inventory;

// The selected good of the backpack, large, with all there is to know about it. Snacks can be eaten here.
class MyCurrentSelectInventory : public Component {
public:
    Ref<engine::Image> CurrentGoodDisplay;
    Ref<PellText> GoodName;
    Ref<PellText> CurrentAmout;
    Ref<PellText> CurrentDescritp;
    Ref<SceneObject> UseThisBtn;
    // All about the selected good, and what fills the place while none is.
    Ref<SceneObject> Details;
    Ref<SceneObject> Invitation;
    Ref<MyInventoryPanel> myInventoryPanel;
    std::shared_ptr<Inventory> thisInventory;

    void SetInventory(std::shared_ptr<Inventory> stack);
    void SetInventoryAtMountain(std::shared_ptr<Inventory> stack);
    void SetEmpty();
    void UseCurrentSelect();

    DESCRIBE(MyCurrentSelectInventory, void, CurrentGoodDisplay, GoodName, CurrentAmout, CurrentDescritp,
             UseThisBtn, Details, Invitation, myInventoryPanel, UseCurrentSelect)

private:
    void Show(std::shared_ptr<Inventory> stack, const std::string& amountLabel);
    bool IsUsable() const;
};
