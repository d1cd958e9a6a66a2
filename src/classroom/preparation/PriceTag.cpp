#include "classroom/preparation/PriceTag.h"

#include "cards/CardGameManager.h"
#include "engine/CanvasGroup.h"
#include "ui/text/PellText.h"

COMPONENT(PriceTag)

void PriceTag::Show(int price) {
    const bool isPossible = CardGameManager::Instance()->coinManager.CanAfford(price);
    number->SetText("-" + std::to_string(price), isPossible ? affordable : tooDear);
    goods->alpha = isPossible ? 1 : 0.6f;
}
