#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

class ClimbMountainPanel;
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

    // For whoever builds on it: home from the bag, once the teacher is down
    Ref<ClimbMountainPanel> mountainPanel;
    void ClimbMountainEnd();

    DESCRIBE(MountainBackpackPanel, void, InventoryPanel, Title, Bg, CloseBtn, CloseThis, ClimbMountainEnd)

private:
    Routine DoShowRewardOnebyone(Inventory::List stacks);
};
