#include "day/TestArea.h"

#include "base/SaverManager.h"
#include "cards/CardGameManager.h"
#include "day/BlackCover.h"
#include "day/UIPanelManager.h"
#include "goods/InventoryManager.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"

#include <ranges>

COMPONENT(TestArea)

void TestArea::FirstStep() {
    for (SceneObject* child : Object().Children()) fDButtons.emplace_back(child);
    HideAllBtns();
}

void TestArea::ShowAllBtns() {
    Fold(false, "隐藏所有GM", &TestArea::HideAllBtns);
}
void TestArea::HideAllBtns() {
    Fold(true, "展开所有GM", &TestArea::ShowAllBtns);
}

void TestArea::Fold(bool folded, const std::string& caption, void (TestArea::*next)()) {
    for (const Ref<SceneObject>& button : fDButtons | std::views::drop(1)) button->SetActive(!folded);
    PellButton& first = *fDButtons.front()->Get<PellButton>();
    first.SetText(caption);
    first.RemoveAndAddOnClickEvent({this, next});
}

void TestArea::GainMoney() {
    Player::Instance()->GainMoneyAndSound(100);
}
void TestArea::loseMoney() {
    Player::Instance()->GainMoneyAndSound(-100);
}
void TestArea::GainInspo() {
    CardGameManager::Instance()->coinManager.ChangeMoney(50);
}
void TestArea::GainActionpoint() {
    Player::Instance()->ActionPointRecover(50);
}
void TestArea::GainFame() {
    Player::Instance()->GainFame(200);
}
void TestArea::GainAllExperience() {
    for (const PlayerPropertyType skill :
         {PlayerPropertyType::农, PlayerPropertyType::教, PlayerPropertyType::厨, PlayerPropertyType::渔,
          PlayerPropertyType::登})
        Player::Instance()->GainPlayerPropertyExperience(skill, 100, false);
}
void TestArea::FreeActivity() {
    // The strip lies above the cover, under which the game is on its way to somewhere else.
    if (UIPanelManager::Instantce->BlackCover->Object().IsActive()) return;
    UIPanelManager::Instantce->FreeActivity();
}
void TestArea::GainGoods() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    for (const auto& good : inventory->GoodList) {
        if (!good->IsUnique()) inventory->GainGood(good->GoodName, 10);
    }
}
void TestArea::OpenStore() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::杂货店);
}
void TestArea::OpenSellStore() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    inventory->ShowSellStore(inventory->GetOneTypeInventory(GoodType::农产品));
}
void TestArea::ClearAllItem() {
    InventoryManager::Instance()->MyInventoryList.clear();
}

void TestArea::AchiveAllAchivement() {
    const Ref<AchivementManager> achivements = AchivementManager::Instance();
    for (const Achivement& each : achivements->AchivementList) {
        achivements->GetAchivementRecord(each.AchivementName).AchivementAchived = true;
        achivements->AchivementAchived(each.AchivementName);
    }
}

void TestArea::DeleteAllSaver() {
    SaverManager::Instance()->CurrentGameSaveFile.ClearFile();
    SaverManager::Instance()->All_LifeSaverFile.ClearFile();
}
