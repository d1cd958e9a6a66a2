#pragma once

#include "base/Names.h"

namespace engine {
class Text;
}

// The teacher's bar in the corner of the village: how well known one is, and the inspiration for the next
// lessons. A tap opens the skills.
class PlayerDisplay : public Component {
public:
    Ref<engine::Text> FameText;
    Ref<engine::Text> FameDiscriptText;
    Ref<engine::Text> InspoText;

    void FirstStep() override { EachStep(); }
    void EachStep() override;
    void ShowPlayerInfo();

    DESCRIBE(PlayerDisplay, void, FameText, FameDiscriptText, InspoText, ShowPlayerInfo)
};

// The button in the other corner, which opens the backpack
class BottomeRightDisplay : public Component {
public:
    void ShowMyInventory();

    DESCRIBE(BottomeRightDisplay, void, ShowMyInventory)
};

// The same as a plain label, for screens that are about fame.
class ShowFameText : public Component {
public:
    Ref<engine::Text> FameText;
    Ref<engine::Text> FameDiscriptText;

    void FirstStep() override { EachStep(); }
    void EachStep() override;

    DESCRIBE(ShowFameText, void, FameText, FameDiscriptText)
};
