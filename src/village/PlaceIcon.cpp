#include "village/PlaceIcon.h"

#include "goods/InventoryManager.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(PlaceIcon)

void PlaceIcon::ResetThis() {
    SelectIcon->SetActive(false);
    CharacterIcon->SetActive(false);
    Lack->SetActive(!WhatIsMissing().empty());
    Lack->GetBelow<PellText>(true)->SetText("没有" + engine::NameOf(takes));
}

std::string PlaceIcon::WhatIsMissing() const {
    return missing.empty() || !InventoryManager::Instance()->GetOneTypeInventory(takes).empty() ? ""
                                                                                                : missing;
}
