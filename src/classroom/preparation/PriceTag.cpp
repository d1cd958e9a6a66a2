/*
 * Writes a signed amount and picks its colour; a price asks the purse whether it can be paid,
 * while a gain is told by its caller whether it is possible.
 */
#include "classroom/preparation/PriceTag.h"

#include "cards/CardGameManager.h"
#include "ui/PaleUntilChosen.h"
#include "ui/text/PellText.h"

COMPONENT(PriceTag)

void PriceTag::Show(int price) {
    Show("-" + std::to_string(price), CardGameManager::Instance()->coinManager.CanAfford(price));
}

void PriceTag::ShowGain(int inspiration, bool isPossible) {
    Show("+" + std::to_string(inspiration), isPossible);
}

void PriceTag::Show(const std::string& words, bool isPossible) {
    number->SetText(words, isPossible ? affordable : tooDear);
    goods->SetChosen(isPossible);
}
