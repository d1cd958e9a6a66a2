/*
 * Leads through one round of fishing as a chain: FishWith opens the panel, Cast throws,
 * WaitForBite hands the waiting to the panel manager, and Pull plays the underwater game, shows
 * the result and destroys the panel. Speech sits between the links and starts the next one through
 * an action. Both scenes slide in on the same PanelBg, so one is switched off before the other
 * comes on.
 */
#include "village/lake/FishingPanel.h"

#include "base/expand/Values.h"
#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/Hurry.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/lake/BeforeFishing.h"
#include "village/lake/FishingManager.h"
#include "village/lake/GetFishPanel.h"
#include "village/lake/ShowFishPanel.h"

COMPONENT(FishingPanel)

namespace {

constexpr float SceneTime = 0.3f;
constexpr float BiteTime = 1;
const std::string SpecialBait = "高级鱼饵";

} // namespace

void FishingPanel::GiveCastBack() {
    Player::Instance()->ActionPointRecover(FishingManager::CastCost);
}

void FishingPanel::FishWith(const std::shared_ptr<Inventory>& bait) {
    const std::string name = bait->GoodName;
    // Checked before the bait is taken, so a refusal costs none.
    if (name == SpecialBait && !Player::Instance()->HasUnlocked(SpecialBait)) {
        GiveCastBack();
        return SayMyself("呃，好像钓鱼技巧还不够熟练，不会用这个啊……");
    }
    FishingManager::Instance()->SetBaitValue(name);
    InventoryManager::Instance()->LoseGood(bait, 1);
    OpenScreen<FishingPanel>(UIPanelManager::Instantce->Object()).StarFishing1();
}

void FishingPanel::StarFishing1() {
    SayOnce("要开始钓鱼了是吗，那现在准备抛竿吧。湖面等得都起皱了。", {this, [this] { Start(Cast()); }});
}

void FishingPanel::SayOnce(const std::string& words, Action next) {
    // The text itself is the key, so a reworded line counts as new. isKnown is set before next
    // runs, because Pull reads it.
    isKnown = !Expand::AddNew(Today::Instance()->HasTalkList, words);
    isKnown ? next() : SayMyself(words, std::move(next));
}

Routine FishingPanel::ShowScene() {
    PanelBg->Object().SetActive(true);
    co_await PanelBg->MoveInFixDistance(MoveInDerection::从下, SceneTime, 300);
}

Routine FishingPanel::Cast() {
    beforeFishing->Object().SetActive(true);
    // Awaited, so that a tap while the scene slides in does not cast.
    co_await ShowScene();
    co_await beforeFishing->Throw();
    co_await PanelBg->FadeOutAndSetFalse(SceneTime);
    SayOnce(beforeFishing->Result().line, {this, &FishingPanel::WaitForBite});
}

void FishingPanel::WaitForBite() {
    UIPanelManager::Instantce->VeryLongTimeActivity({}, {this, [this] { Bite->SetActive(true); }},
                                                    {this, &FishingPanel::FeelBite});
}

void FishingPanel::FeelBite() {
    SoundManager::Instance()->PlaySound("浮漂", 0.5f);
    SayOnce("好像有鱼儿上钩啦！", {this, [this] { Start(Pull()); }});
}

Routine FishingPanel::Pull() {
    // After a skipped line no speech has held the picture of the bite, so it stays for up to a
    // second.
    if (isKnown) co_await WaitOrTouch(BiteTime);
    Bite->SetActive(false);
    beforeFishing->Object().SetActive(false);
    getFishPanel->Object().SetActive(true);
    // Set before the scene slides in, so that it already shows the right hook and fish.
    getFishPanel->SetGame();
    co_await ShowScene();
    co_await getFishPanel->Play();
    PanelBg->Object().SetActive(false);

    showFishPanel->Object().SetActive(true);
    co_await showFishPanel->ShowResult(getFishPanel->GetFishSuccess());
    Object().Destroy();
}
