#include "village/PlaceIcon.h"

#include "ui/PellButton.h"

COMPONENT(PlaceIcon)

void PlaceIcon::ResetThis() {
    SelectIcon->SetActive(false);
    CharacterIcon->SetActive(false);
}
