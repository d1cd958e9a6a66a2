/*
 * Sells repairs of the school's parts. A row reads its part from SchoolRepairs and shows stars,
 * price and whether the button is open. RepairThis takes the money, grants the lasting bonus,
 * raises the level, queues the news and closes all panels before RepairWorks plays the building
 * scene; the teacher's own words are handed to that scene as its last action.
 */
#include "village/repairs/RepairSchoolPanel.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/PaleUntilChosen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/repairs/RepairWorks.h"

COMPONENT(RepairDisplay)
COMPONENT(RepairSchoolPanel)

namespace {

struct Repair {
    std::string news;
    std::string words;
};

// What it brings for good.
Repair Grant(const RepairInfo& part) {
    BuffValue& bonus = Player::Instance()->buffValue;
    switch (part.repairType) {
    case RepairType::教室:
        ++bonus.同学专注提高;
        return {"你升级了教室，获得奖励：\n同学专注+1",
                "请了一些老师傅来翻修学校教室，终于看起来没那么破破烂烂了。；应该以后上课的效果会更加好吧。"};
    case RepairType::菜地:
        bonus.开启功能记录.push_back(part.CurrentLevel == 1 ? "解锁第一排菜地" : "解锁第二排菜地");
        return {"你升级了菜地，获得奖励：\n解锁一排菜地空位",
                "找人帮忙扩建了一下菜地，现在地方更加宽敞啦，以后能种的东西更多了。"};
    case RepairType::操场:
        ++bonus.同学每日心情增加;
        return {"你升级了操场，获得奖励：\n同学每日心情+1",
                "请了一些老师傅来翻修学校操场，感觉整个操场都焕然一新啊。；希望以后孩子们在操场玩得更开心。"};
    }
    return {};
}

} // namespace

void RepairDisplay::SetRepairDisplay() {
    if (const RepairInfo* info = SchoolRepairs::Instance()->Find(CurrentRepairType)) SetThis(*info);
}

void RepairDisplay::SetThis(const RepairInfo& info) {
    // Stars are only lit here, never put out, and a level above the number of stars lights them
    // all.
    for (int i = 0; i < info.CurrentLevel && i < std::ssize(Stars); ++i)
        Stars[static_cast<std::size_t>(i)]->sprite = ActiveStar;
    SetCurrentLevelMoneyConsum(info);
}

void RepairDisplay::SetCurrentLevelMoneyConsum(const RepairInfo& info) {
    const std::string price = "-" + std::to_string(info.Price());
    const bool isPossible = Player::Instance()->Money >= info.Price();
    // A finished part shows no price, however much money there is; red means that the money
    // doesn't reach.
    MoneyConsumText->text = info.IsFinished() ? "已修好"
                            : isPossible      ? price
                                              : "<color=red>" + price + "</color>";
    Coin->SetActive(!info.IsFinished());
    RepairButton->SetChosen(isPossible && !info.IsFinished());
}

void RepairDisplay::RepairThis() {
    SoundManager::Instance()->PlayComfirmSound();
    RepairInfo* part = SchoolRepairs::Instance()->Find(CurrentRepairType);
    if (!part) return;
    // Asked before the payment, so that a finished part costs nothing.
    if (part->IsFinished()) return SayMyself("这个地方已经基本修葺完成了，看看其它地方有没有需要修葺的吧。");
    if (!Player::Instance()->TryConsumMoney(part->Price()))
        return SayMyself("呃，好像没有那么多资金呢。；（印刷厂搬一回书九十，杂货店帮一回忙六十。）");
    // Grant reads the old level, so it must come before the increment: 1 opens the garden's first
    // row, anything else the second.
    const Repair repair = Grant(*part);
    ++part->CurrentLevel;
    DialogeManeger::Instance()->EventDisplayList.push_back(
        {RewardAndEventBoxEventType::StringEvent, repair.news});
    UIPanelManager& director = *UIPanelManager::Instantce;
    // The screen with this row closes with the others.
    const RepairInfo done = *part;
    // This row may be gone from here on, so what follows uses only locals and the managers.
    director.DestroyAllPanel();
    // The place shows what has changed.
    GameSceanManager::Instance()->MoveToCurrentScean();
    // The words are captured by value, since they are needed after this method has returned.
    OpenScreen<RepairWorks>(director.Object()).Show(done, [repair] { SayMyself(repair.words); });
}

void RepairSchoolPanel::ShowRepairPanel() {
    for (const Ref<RepairDisplay>& row : repairDisplayList) row->SetRepairDisplay();
    Start(Object().GetOrAdd<UIAnimation>().MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

void RepairSchoolPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
