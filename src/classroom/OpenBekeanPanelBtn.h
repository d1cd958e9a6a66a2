#pragma once

#include "base/Names.h"

class PellText;

// Shows the inspiration and the crystals there are, and opens the preparation of lessons that they pay for.
class OpenBekeanPanelBtn : public Component {
public:
    Ref<PellText> InspoNum;
    Ref<PellText> CrystalNum;
    // Something that was paid for is still to be chosen.
    Ref<SceneObject> promise;

    void EachStep() override;
    void OpenBekeanPanel();

    DESCRIBE(OpenBekeanPanelBtn, void, InspoNum, CrystalNum, promise, OpenBekeanPanel)
};
