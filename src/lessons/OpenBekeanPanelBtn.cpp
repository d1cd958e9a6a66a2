/*
 * Writes the card game's money and crystal into two labels at each step, so they need no notice of
 * changes, and opens BeikePanel on request.
 */
#include "lessons/OpenBekeanPanelBtn.h"

#include "cardgame/CardGameManager.h"
#include "framework/text/PellText.h"
#include "framework/UIManager.h"

COMPONENT(OpenBekeanPanelBtn)

void OpenBekeanPanelBtn::EachStep() {
    const CoinManager& coins = CardGameManager::Instance()->coinManager;
    InspoNum->SetText(std::to_string(coins.money));
    CrystalNum->SetText(std::to_string(coins.crystal));
}

void OpenBekeanPanelBtn::OpenBekeanPanel() {
    UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
}
