#pragma once

#include "base/Names.h"

class UIAnimation;

// All hands of cards, the plainest on top.
class CardTypePanel : public Component {
public:
    Ref<UIAnimation> uIAnimation;
    Ref<SceneObject> ReturnBtn;

    void InitCardTypePanel(bool hasReturnBtn);

    DESCRIBE(CardTypePanel, void, uIAnimation, ReturnBtn)
};
