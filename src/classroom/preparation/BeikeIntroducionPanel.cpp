#include "classroom/preparation/BeikeIntroducionPanel.h"

#include "day/UIPanelManager.h"
#include "engine/Settings.h"
#include "speech/InductionBox.h"
#include "ui/OpenScreen.h"
#include "ui/UIAnimation.h"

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
    OpenScreen<InductionPanel>(UIPanelManager::Instantce->Object())
        .ShowInduction(
            "这是你的备课案，有点杂乱但是很重要的东西。你可以在这里大幅提升自己的教学能力。让我们简单"
            "走一个教程。",
            {this, &BeikeIntroducionPanel::Step1}, Pace::Passing);
}

void BeikeIntroducionPanel::Step1() {
    Start(Teach());
}

Routine BeikeIntroducionPanel::Teach() {
    cover->FadeIn();
    co_await showContenOneByOne(step1Texts);
    GetWorld().Get<engine::Settings>().SetInteger(SeenKey, 1);
    uiAnimator->FadeOutAndDestroy();
}
