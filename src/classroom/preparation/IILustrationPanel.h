#pragma once

#include "ui/PellPanel.h"

class GridLayoutDisplay;
class PellText;

// The handbook of all teaching tools. What nobody has seen yet is only a shape in it.
class IILustrationPanel : public PellPanel {
public:
    // A place in the grid with a tool in it
    TemplatePointer CommanderDisplayPrefasb;
    Ref<GridLayoutDisplay> gridLayoutDisplay;
    Ref<PellText> LockNumText;

    void OnEnter(ContextPtr context) override;
    void Close();

    DESCRIBE(IILustrationPanel, PellPanel, CommanderDisplayPrefasb, gridLayoutDisplay, LockNumText, Close)
};
