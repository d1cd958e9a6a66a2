/*
 * Copies the teacher's fame, its description and the coin manager's money into text labels on each
 * step, so nothing has to announce a change. The labels follow within a step, and the buttons
 * merely pass a tap on to the panel manager.
 */
#include "day/PlayerDisplay.h"

#include "cards/CardGameManager.h"
#include "engine/Text.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"

COMPONENT(PlayerDisplay)
COMPONENT(BottomeRightDisplay)
COMPONENT(ShowFameText)

void PlayerDisplay::EachStep() {
    const Ref<Player> player = Player::Instance();
    FameText->text = "名声:" + std::to_string(player->Fame);
    FameDiscriptText->text = player->GetFameDiscript();
    InspoText->text = std::to_string(CardGameManager::Instance()->coinManager.money);
}

void PlayerDisplay::ShowPlayerInfo() {
    UIPanelManager::Instantce->ShowSkillPanel();
}

void BottomeRightDisplay::ShowMyInventory() {
    UIPanelManager::Instantce->ShowMyInventoryPanel();
}

void ShowFameText::EachStep() {
    const Ref<Player> player = Player::Instance();
    FameText->text = "名声：" + std::to_string(player->Fame);
    FameDiscriptText->text = player->GetFameDiscript();
}
