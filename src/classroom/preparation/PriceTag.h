#pragma once

#include "base/Names.h"

class PaleUntilChosen;
class PellText;

// What something costs in inspiration, or brings. Together with what it hangs on it pales while there is too
// little to pay with.
class PriceTag : public Component {
public:
    Ref<PellText> number;
    Ref<PaleUntilChosen> goods;
    Color affordable, tooDear;

    void Show(int price);
    void ShowGain(int inspiration, bool isPossible);

    DESCRIBE(PriceTag, void, number, goods, affordable, tooDear)

private:
    void Show(const std::string& words, bool isPossible);
};
