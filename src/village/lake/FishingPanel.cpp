#include "village/lake/FishingPanel.h"

#include "day/UIPanelManager.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/lake/BeforeFishing.h"
#include "village/lake/GetFishPanel.h"
#include "village/lake/ShowFishPanel.h"

COMPONENT(FishingPanel)

namespace {

constexpr float SceneTime = 0.3f;

} // namespace

void FishingPanel::StarFishing1() {
    SayMyself("要开始钓鱼了是吗，那现在准备抛竿吧。", {this, [this] { Start(Cast()); }});
}

Routine FishingPanel::ShowScene() {
    PanelBg->Object().SetActive(true);
    co_await PanelBg->MoveInFixDistance(MoveInDerection::从下, SceneTime, 300);
}

Routine FishingPanel::Cast() {
    beforeFishing->Object().SetActive(true);
    co_await ShowScene();
    co_await beforeFishing->Throw();
    co_await PanelBg->FadeOutAndSetFalse(SceneTime);
    SayMyself(beforeFishing->Result().line, {this, &FishingPanel::WaitForBite});
}

void FishingPanel::WaitForBite() {
    UIPanelManager::Instantce->VeryLongTimeActivity({}, {this, [this] { Bite->SetActive(true); }},
                                                    {this, &FishingPanel::FeelBite});
}

void FishingPanel::FeelBite() {
    SoundManager::Instance()->PlaySound("浮漂", 0.5f);
    SayMyself("好像有鱼儿上钩啦！", {this, [this] { Start(Pull()); }});
}

Routine FishingPanel::Pull() {
    Bite->SetActive(false);
    beforeFishing->Object().SetActive(false);
    getFishPanel->Object().SetActive(true);
    getFishPanel->SetGame();
    co_await ShowScene();
    co_await getFishPanel->Play();
    PanelBg->Object().SetActive(false);

    showFishPanel->Object().SetActive(true);
    co_await showFishPanel->ShowResult(getFishPanel->IsFishCaught());
    Object().Destroy();
}
