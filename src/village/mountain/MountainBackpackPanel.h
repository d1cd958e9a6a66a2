#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

class MyInventoryPanel;
class PellText;
class UIAnimation;

// The bag on the teacher's back: what is in it during a climb, and what was brought home.
class MountainBackpackPanel : public Component {
public:
    Ref<MyInventoryPanel> InventoryPanel;
    Ref<PellText> Title;
    Ref<UIAnimation> Bg;
    Ref<UIAnimation> CloseBtn;

    void ShowThis(const Inventory::List& stacks);
    void ShowRewardOnebyone(const Inventory::List& stacks);
    void CloseThis() { Object().Destroy(); }

    DESCRIBE(MountainBackpackPanel, void, InventoryPanel, Title, Bg, CloseBtn, CloseThis)

private:
    Routine DoShowRewardOnebyone(Inventory::List stacks);
};
