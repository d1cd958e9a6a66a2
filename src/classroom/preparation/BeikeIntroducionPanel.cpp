/*
 * Plays a short first-visit tutorial: the opening message leads to Step1, which starts the Teach
 * coroutine, and a settings key records that its texts were shown to the end.
 */
#include "classroom/preparation/BeikeIntroducionPanel.h"

#include "engine/Settings.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(BeikeIntroducionPanel)

namespace {

constexpr const char* SeenKey = "第一次打开备课案1";

} // namespace

bool BeikeIntroducionPanel::WasSeen() {
    return World::Current().Get<engine::Settings>().HasKey(SeenKey);
}

void BeikeIntroducionPanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    cover->Object().SetActive(false);
    UIPanelManager::Instantce->ShowInductionPanel(
        "这是你的备课案，有点杂乱但是很重要的东西。；你可以在这里大幅提升自己的教学能力。；让我们简单走一个"
        "教程。",
        {this, &BeikeIntroducionPanel::Step1});
}

void BeikeIntroducionPanel::Step1() {
    Start(Teach());
}

Routine BeikeIntroducionPanel::Teach() {
    cover->FadeIn();
    co_await showContenOneByOne(step1Texts);
    // WasSeen asks just whether the key exists, so the value 1 is not read there.
    GetWorld().Get<engine::Settings>().SetInteger(SeenKey, 1);
    uiAnimator->FadeOutAndDestroy();
}
