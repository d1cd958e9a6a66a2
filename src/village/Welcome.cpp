/*
 * Greets whoever comes into the kitchen, the classroom or the medical room, through components
 * that override Greet. The first two speak only until a mark is set, but keep it in different
 * places: the kitchen in a flag of Today, the lesson plan under a key in the settings.
 */
#include "village/Welcome.h"

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "engine/Settings.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "ui/UIPanelManager.h"

#include <utility>

COMPONENT(FirstFood)
COMPONENT(FirstLessonPlan)
COMPONENT(WaitingPatients)

namespace {

// The key under which the settings remember the greeting. With another text here, everyone would
// hear it again.
const char* const KnowsClassroom = "第一次来教室";

void GiveFirstFood() {
    InventoryManager::Instance()->GainGoodAndDisplay("白菜", 6);
    InventoryManager::Instance()->GainGoodAndDisplay("鸡肉", 3);
    SayWithGains("哎哟，好像被什么砸了一下好疼啊……；呃，仔细一看好像是一些食材啊，到底从哪里掉下来的呢？");
}

} // namespace

void FirstFood::Greet() {
    // Read and cleared in one go, before the panel opens, so that coming in again does not hand
    // out the food a second time.
    if (!std::exchange(Today::Instance()->IsFirstTimeToCanteen, false)) return;
    UIPanelManager::Instantce->ShowInductionPanel(
        "这里是学校的厨房，从此就由你来使用啦！；你可以在这里做饭并且恢复体力！；那么话不多说，送你一些食物，"
        "自己尝试一下吧！",
        GiveFirstFood);
}

void FirstLessonPlan::Greet() {
    // Where nothing is kept, there is no tomorrow to prepare for.
    if (SaverManager::Instance()->isResting || GetWorld().Get<engine::Settings>().HasKey(KnowsClassroom))
        return;
    // Whoever leaves the game meanwhile hears it another time.
    UIPanelManager::Instantce->ShowInductionPanel(
        "同学们已经下课离开了。；现在你有时间来整理一下自己的备课案啦！；点击桌面上的备课案，可以强化自己的"
        "教学能力。",
        [] { World::Current().Get<engine::Settings>().SetReal(KnowsClassroom, 1); });
}

void WaitingPatients::Greet() {
    UIPanelManager::Instantce->ShowVisitStudentPanel();
}
