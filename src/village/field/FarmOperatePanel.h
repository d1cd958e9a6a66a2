#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

#include <string>

namespace engine {
class Text;
}
class FarmPanel;
class PellButton;
class ShowGood;
class UIAnimation;

// The bar that is there while the teacher has a tool in hand: what to do, with what, and the way back.
class FarmOperatePanel : public Component {
public:
    Ref<engine::Text> Content;
    Ref<FarmPanel> farmPanel;
    Ref<ShowGood> showGood;
    Ref<UIAnimation> Animator;
    Ref<SceneObject> ChangeSeedText;
    Ref<PellButton> CloseBtn;

    // Without a stack the slot for it is not there. With a way to change the stack, a tap on it does that.
    void SetFarmOperatePanel(const std::string& text, std::shared_ptr<Inventory> supply = nullptr,
                             Action change = {});
    void UpdateSupply();
    // It has slid in, and nobody has closed it.
    bool IsReady() const;
    void CloseThis();

    DESCRIBE(FarmOperatePanel, void, Content, farmPanel, showGood, Animator, ChangeSeedText, CloseBtn,
             CloseThis)

private:
    Routine SlideIn();
};
