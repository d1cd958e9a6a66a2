#pragma once

#include "ui/PellPanel.h"

class PellButton;
class PellText;

struct TipsWindowContext : BaseContext {
    std::string Content;
    PellFramworkEvent<> OnShowComplete;
};

// A window with something to read and a button to confirm it.
class TipsWindow : public PellPanel {
public:
    Ref<PellText> content;
    Ref<PellButton> btn;
    Ref<UIAnimation> ani;
    PellFramworkEvent<> OnShowContentComplete;

    void OnEnter(ContextPtr context) override;
    void DoContent();
    void ComfirmThis();

    DESCRIBE(TipsWindow, PellPanel, content, btn, ani, ComfirmThis)

private:
    std::string text;
};
