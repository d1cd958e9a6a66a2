#include "village/Welcome.h"

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "engine/Pointer.h"
#include "engine/Settings.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "speech/InductionBox.h"
#include "ui/OpenScreen.h"
#include "ui/PellButton.h"
#include "ui/UIPanelManager.h"

#include <utility>

COMPONENT(FirstFood)
COMPONENT(FirstLessonPlan)
COMPONENT(WaitingPatients)

namespace {

const char* const KnowsClassroom = "第一次来教室";

void GiveFirstFood() {
    InventoryManager::Instance()->GainGoodAndDisplay("白菜", 6);
    InventoryManager::Instance()->GainGoodAndDisplay("鸡肉", 3);
    SayWhatIGained("哎哟，好像被什么砸了一下好疼啊……；呃，仔细一看好像是一些食材啊，到底从哪里掉下来的呢？");
}

} // namespace

void FirstFood::Greet() {
    if (!std::exchange(Today::Instance()->IsFirstTimeToCanteen, false)) return;
    UIPanelManager::Instantce->ShowInductionPanel(
        "这里是学校的厨房，从此就由你来使用啦！；你可以在这里做饭并且恢复体力！；那么话不多说，送你一些食物，"
        "自己尝试一下吧！",
        GiveFirstFood);
}

void FirstLessonPlan::Greet() {
    engine::Settings& settings = GetWorld().Get<engine::Settings>();
    // Where nothing is kept, there is no tomorrow to prepare for, and nobody has been shown anything.
    if (SaverManager::Instance()->isResting || settings.HasKey(KnowsClassroom)) return;
    // Who has prepared a lesson already knows what it is for.
    if (!settings.HasKey("第一次打开备课案1")) return (void)Start(ShowTheDesk());
    settings.SetReal(KnowsClassroom, 1);
}

// It shines through the veil, and a touch on it is as good as one on the page.
Routine FirstLessonPlan::ShowTheDesk() {
    // Its label is written in the first step.
    co_await NextStep();
    auto& guide = OpenScreen<InductionPanel>(UIPanelManager::Instantce->Object());
    Desk->Copy(guide.Object()).SetCanvasPosition(Desk->CanvasPosition());
    guide.ShowInduction("同学们已经下课离开了。现在你有时间来整理一下自己的备课案啦！点击桌面上的备课案，可以"
                        "强化自己的教学能力。",
                        {this, [this] {
                             GetWorld().Get<engine::Settings>().SetReal(KnowsClassroom, 1);
                             if (Desk->RectOnCanvas().Contains(GetWorld().Get<engine::Pointer>().Position()))
                                 Desk->Get<PellButton>()->Click();
                         }});
}

void WaitingPatients::Greet() {
    UIPanelManager::Instantce->ShowVisitStudentPanel();
}
