#pragma once

#include "base/Names.h"

namespace engine {
class CanvasGroup;
}
class PellText;

// What something costs in inspiration. Together with what it hangs on it pales while there is too little.
class PriceTag : public Component {
public:
    Ref<PellText> number;
    Ref<engine::CanvasGroup> goods;
    Color affordable, tooDear;

    void Show(int price);

    DESCRIBE(PriceTag, void, number, goods, affordable, tooDear)
};
