#pragma once

#include "ui/PellPanel.h"

// Asks once whether the player agrees, where the game is given out by a publisher. Who doesn't, leaves.
class FanchengmiPanel : public PellPanel {
public:
    Ref<UIAnimation> UIAnimator;

    void OnEnter(ContextPtr context) override;
    void Aggree();
    void Disaggree();

    DESCRIBE(FanchengmiPanel, PellPanel, UIAnimator, Aggree, Disaggree)
};
