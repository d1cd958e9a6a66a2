/*
 * Fills an offer sheet from a tool: its display is set first, and the sheet then takes the
 * rarity's words and colour from there.
 */
#include "classroom/preparation/ToolOffer.h"

#include "classroom/table/CommanderDisplay.h"
#include "engine/Image.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(ToolOffer)

void ToolOffer::SetOffer(std::shared_ptr<CommanderCard> tool, PellFramworkEvent<ToolOffer*> event) {
    display->SetOnlyDisplay(tool);
    display->ChangeInShop();
    display->MeetThis();
    // Rarities count from 1, frames from 0.
    frame->sprite = frames[static_cast<std::size_t>(tool->CommanderRarity) - 1];
    rarity->SetText(display->RarityText->GetText(), display->RarityText->color);
    words->SetTextWithImg(CommanderDisplay::WordsOf(*tool));
    entry->SetText(CommanderCard::GetCommanderEntryStr(*tool));
    TakeEvent = std::move(event);
    // Take calls the event, so without one its button is hidden.
    take->Object().SetActive(static_cast<bool>(TakeEvent));
}
