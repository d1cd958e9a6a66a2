/*
 * Puts the icon back to its plain state by hiding SelectIcon and CharacterIcon.
 */
#include "outings/PlaceIcon.h"

#include "framework/PellButton.h"

COMPONENT(PlaceIcon)

void PlaceIcon::ResetThis() {
    SelectIcon->SetActive(false);
    CharacterIcon->SetActive(false);
}
