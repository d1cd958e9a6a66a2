/*
 * Carries out what the player chooses in the village, mostly by opening a shop or panel or by
 * telling something. Find turns a name into a pointer to the operation, so a caller needs only the
 * text. Operations with a condition check it first and answer a refusal with SayMyself instead of
 * opening their panel.
 */
#include "village/Activity.h"

#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/UIPanelManager.h"
#include "village/ActivitySteps.h"
#include "village/kitchen/Meal.h"

using namespace ActivitySteps;

void Activity::算了() {
    DialogeManeger::Instance()->HideOptions();
}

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
    const Inventory::List goods = WhatCanBeSold();
    // With nothing to sell a thought is spoken and the selling window stays closed.
    if (goods.empty()) return SayMyself("翻遍了背包，没有一样是能卖的。");
    InventoryManager::Instance()->ShowSellStore(goods);
}

void Activity::温习() {
    SoundManager::Instance()->PlaySound("翻书", 0.8f);
    CountToday(GlobalString::看过备课案了);
    Tell("温习");
}

void Activity::撸撸() {
    SoundManager::Instance()->PlaySound("猫叫", 0.5f);
    CountToday(GlobalString::撸过猫了);
    Tell("撸撸");
}

void Activity::做饭() {
    // The second argument is the limit: one meal a day. A false answer leads to the refusal below.
    if (Today::Instance()->CheckGlobalTime(GlobalString::做过饭了, 1)) return 做饭自己吃();
    SayMyself("今天已经吃过了啊，肚子还饱饱的。");
}

// Opens the stove without asking whether there was a meal today; only 做饭 asks that.
void Activity::做饭自己吃() {
    UIPanelManager::Instantce->ShowCookingPanel(CookingMode::自己吃);
}

void Activity::做饭和孩子们一起吃() {
    // The conditions are tried in turn and only the first obstacle is named: already cooked today,
    // then holidays, then too little skill.
    if (!Today::Instance()->CheckGlobalTime(GlobalString::给同学们做过饭了, 1)) {
        SayMyself("今天已经给孩子们做过饭了，那么多菜，孩子们还得消化好一会呢。");
    } else if (AreChildrenAtHome()) {
        SayMyself("现在是假期了，孩子都回家了，怎么给他们做菜吃啊。");
    } else if (CanCookForMany()) {
        UIPanelManager::Instantce->ShowCookingPanel(CookingMode::和同学们一起吃);
    } else {
        const PlayerProperty* cooking = Player::Instance()->GetPlayerProperty(PlayerPropertyType::厨);
        SayMyself(
            "呃，现在的厨艺太差了，怕是不太好给孩子们做菜吃啊。；（需要厨艺等级达到3级以上才能给同学们做饭。"
            "）；（现在是" +
            std::to_string(cooking ? cooking->CurrentLevel : 0) + "级。给自己多做几顿，手就熟了。）");
    }
}

void Activity::做零食() {
    UIPanelManager::Instantce->ShowMakePornPanel();
}

void Activity::摸石螺() {
    // One time in six nothing, and one time in six the crab.
    std::string thought = "摸到石螺";
    if (OnceIn(6)) {
        thought = "什么也没摸到";
    } else if (OnceIn(5)) {
        // The second draw happens in five of six cases, so one in five of those is one in six
        // overall; the snails keep four in six.
        thought = "摸到螃蟹";
    }
    // The thought is captured by value, because the function's own variable may be gone when the
    // pause ends.
    Pause({}, [thought] { Tell(thought); });
}

void Activity::上山() {
    UIPanelManager::Instantce->ShowClimbMountainPanel();
}

Activity::Operation Activity::Find(std::string_view name) {
    Operation found = nullptr;
    // Goes through the names listed in DESCRIBE, so an operation left out there cannot be found.
    // The name must match exactly, and the caller has to check for null before calling.
    engine::VisitMembers<Activity>([&]<auto operation>(std::string_view each) {
        if (each == name) found = operation;
    });
    return found;
}
