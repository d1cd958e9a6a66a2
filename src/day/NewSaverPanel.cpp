/*
 * Opens the panel for naming a new game: a free slot shows the field with a suggested name and the
 * button, otherwise a notice.
 */
#include "day/NewSaverPanel.h"

#include "day/LoadGamePanel.h"
#include "engine/InputField.h"
#include "engine/Text.h"
#include "ui/PellButton.h"

COMPONENT(NewSaverPanel)

void NewSaverPanel::ShowNewSaverPanel(bool hasEmptySlot, const std::string& defaultName) {
    Object().SetActive(true);
    inputField->Object().SetActive(hasEmptySlot);
    ComfirmStartBtn->Object().SetActive(hasEmptySlot);
    if (hasEmptySlot) inputField->text = defaultName;
    SaverText->text = hasEmptySlot ? "" : "存档位置已满，请先删除旧存档。";
}
