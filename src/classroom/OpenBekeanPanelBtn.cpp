/*
 * Copies the money and crystals from CardGameManager into the texts at each step, shows the
 * promise mark while promised rewards are waiting, and opens BeikePanel on request.
 */
#include "classroom/OpenBekeanPanelBtn.h"

#include "cards/CardGameManager.h"
#include "ui/text/PellText.h"
#include "ui/UIManager.h"

COMPONENT(OpenBekeanPanelBtn)

void OpenBekeanPanelBtn::EachStep() {
    const CoinManager& coins = CardGameManager::Instance()->coinManager;
    InspoNum->SetText(std::to_string(coins.money));
    CrystalNum->SetText(std::to_string(coins.crystal));
    promise->SetActive(!CardGameManager::Instance()->promisedRewards.empty());
}

void OpenBekeanPanelBtn::OpenBekeanPanel() {
    UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
}
