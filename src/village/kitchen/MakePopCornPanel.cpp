/*
 * Shows the maize in stock and trades cobs and strength for popcorn. MakePop takes both costs
 * first and then leaves the sound, the reward and the closing remark to LongTimeActivity as
 * callbacks.
 */
#include "village/kitchen/MakePopCornPanel.h"

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

COMPONENT(MakePopCornPanel)

namespace {

constexpr int StrengthNeeded = 20;

} // namespace

void MakePopCornPanel::ShowThis() {
    // The result is tested because it is null when there is no maize to report.
    const auto maize = InventoryManager::Instance()->GetInventory("玉米");
    Stock->SetText(maize ? "家里有" + std::to_string(maize->Amout) +
                               "根玉米。爆好了，揣一把在兜里，一路都是香的。"
                         : "家里一根玉米也没有。杂货店有种子，种上一畦就够了。");
    Start(animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150));
}

void MakePopCornPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Start(animator->FadeOutAndDestroy(0.3f));
}

void MakePopCornPanel::MakePop() {
    SoundManager::Instance()->PlayComfirmSound();
    const Ref<InventoryManager> goods = InventoryManager::Instance();
    if (!goods->LoseGood("玉米", CobsNeeded)) return UIManager::Instance()->ShowWarning("玉米库存不足！");
    // The cobs are already gone here, so they are returned if strength is lacking: either both
    // costs are paid or neither.
    if (!Player::Instance()->TryConsumAction(StrengthNeeded)) return goods->GainGood("玉米", CobsNeeded);
    // The callbacks capture nothing, so they do not depend on this panel, which may be gone once
    // DestroyAllPanel has run.
    UIPanelManager::Instantce->LongTimeActivity(
        [] { SoundManager::Instance()->MusicBegginAndFadeOutAndDestroy("炒菜", 0.7f, 1); },
        [] {
            SoundManager::Instance()->PlaySound("爆米花声", 0.4f);
            Today::Instance()->AddGlobalTime(GlobalString::做过爆米花了, 1);
            InventoryManager::Instance()->GainGoodAndDisplay("爆米花", PopcornMade);
            UIPanelManager::Instantce->DestroyAllPanel();
        },
        [] { SayWhatIGained("哇，这些爆米花好香啊，累的时候抓一把。"); });
}
