#include "village/Activity.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "day/UIPanelManager.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "village/kitchen/Meal.h"

namespace {

using Lines = std::vector<std::string>;

void SayOneOf(const Lines& lines) {
    SayWhatIGained(Expand::GetRandomOne(lines));
}

} // namespace

void Activity::买肉() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::肉铺);
}
void Activity::买菜() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::菜摊);
}
void Activity::买东西() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::杂货店);
}
void Activity::印刷厂买东西() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::印刷厂);
}
void Activity::买食谱() {
    InventoryManager::Instance()->ShowStore(InventoryLabelType::茶馆);
}

void Activity::出售蔬菜() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    Inventory::List stacks;
    const auto add = [&](auto kind) {
        for (const auto& stack : inventory->GetOneTypeInventory(kind)) stacks.push_back(stack);
    };
    add(FarmProduceType::蔬菜);
    add(FarmProduceType::鱼类);
    add(FarmProduceType::肉类);
    add(GoodType::可使用品);
    add(ConsumableType::药材);
    inventory->ShowSellStore(stacks);
}

void Activity::温习() {
    SoundManager::Instance()->PlaySound("翻书", 0.8f);
    Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::教, 6, true);
    Today::Instance()->AddGlobalTime(GlobalString::看过备课案了, 1);
    SayOneOf({"明天要讲的都过了一遍，连哪里会有人走神都标好了。",
              "自己写的字，自己认了半天。幸好今天看了，不是明天上课才看。",
              "备课案边上画了一只小猫。不是我画的，但画得比我好。"});
}

void Activity::撸撸() {
    SoundManager::Instance()->PlaySound("猫叫", 0.5f);
    Player::Instance()->ActionPointRecoverAndDisplay(10);
    Today::Instance()->AddGlobalTime(GlobalString::撸过猫了, 1);
    SayOneOf({"它打起了呼噜，整张窗台都跟着响。人也跟着松快了。",
              "它翻了个身，把肚皮借给我一会儿。一天的累都不见了。"});
}

void Activity::做饭() {
    if (Today::Instance()->CheckGlobalTime(GlobalString::做过饭了, 1)) return 做饭自己吃();
    SayMyself("今天已经吃过了啊，肚子还饱饱的。");
}

void Activity::做饭自己吃() {
    UIPanelManager::Instantce->ShowCookingPanel(CookingMode::自己吃);
}

void Activity::做饭和孩子们一起吃() {
    const TimeProcess day = Today::Instance()->Timer.GetCurrentDayTimeProcess();
    const PlayerProperty* cooking = Player::Instance()->GetPlayerProperty(PlayerPropertyType::厨);
    if (!Today::Instance()->CheckGlobalTime(GlobalString::给同学们做过饭了, 1)) {
        SayMyself("今天已经给孩子们做过饭了，那么多菜，孩子们还得消化好一会呢。");
    } else if (day == TimeProcess::假期最后一天 || day == TimeProcess::假期第一天 ||
               day == TimeProcess::考试日) {
        SayMyself("现在是假期了，孩子都回家了，怎么给他们做菜吃啊。");
    } else if (cooking && cooking->CurrentLevel > 2) {
        UIPanelManager::Instantce->ShowCookingPanel(CookingMode::和同学们一起吃);
    } else {
        SayMyself(
            "额，现在的厨艺太差了，怕是不太好给孩子们做菜吃啊。；（需要厨艺等级达到3级以上才能给同学们做饭。"
            "）");
    }
}

void Activity::做零食() {
    UIPanelManager::Instantce->ShowMakePornPanel();
}

void Activity::摸石螺() {
    // One time in six nothing, and one time in six the crab.
    const int luck = Expand::GetRandomOne(std::vector{0, 1, 1, 1, 1, 2});
    if (luck > 0) InventoryManager::Instance()->GainGoodAndDisplay(luck == 1 ? "石螺" : "螃蟹", 1);
    static const Lines thoughts[] = {
        {"额，运气好差，啥也没摸着。", "好奇怪，今天怎么一个石螺都没见着，都躲在了石头底下么。"},
        {"哈哈，摸到了很多大石螺，今天有口福咯。", "还行，今天没白来，找到了不少石螺。"},
        {"哎哟，好疼啊，似乎是被螃蟹夹到手了，这螃蟹真是自投罗网啊。", "呜呼，抓到一只螃蟹，这运气！"}};
    UIPanelManager::Instantce->VeryLongTimeActivity(
        {}, {}, [luck] { SayOneOf(thoughts[luck]); }, 0.3f, BlackCoverType::普通);
}

Activity::Operation Activity::Find(std::string_view name) {
    Operation found = nullptr;
    engine::VisitMembers<Activity>([&]<auto operation>(std::string_view each) {
        if (each == name) found = operation;
    });
    return found;
}
