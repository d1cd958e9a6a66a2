#include "village/PlaceIcon.h"

#include "goods/InventoryManager.h"
#include "ui/PellButton.h"

COMPONENT(PlaceIcon)

void PlaceIcon::ResetThis() {
    SelectIcon->SetActive(false);
    CharacterIcon->SetActive(false);
}

std::string PlaceIcon::WhatIsMissing() const {
    return missing.empty() || !InventoryManager::Instance()->GetOneTypeInventory(takes).empty() ? ""
                                                                                                : missing;
}
