// What the notes on the board ask for: goods that somebody needs today, or a hand with the work.

#include "base/Expand.h"
#include "calendar/Today.h"
#include "day/UIPanelManager.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "village/Activity.h"
#include "village/ActivitySteps.h"
#include "village/people/CharacterManager.h"
#include "village/people/ShopCounter.h"

#include <algorithm>
#include <functional>

using namespace ActivitySteps;

namespace {

struct Goods {
    std::string name;
    int amount = 0;

    explicit Goods(const std::string& need) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(need);
        name = parts[0];
        if (parts.size() > 1) amount = engine::ReadNumber<int>(parts[1]).value_or(0);
    }
};

void Report(const std::string& villager) {
    Today::Instance()->BroadcastMissionEvent("完成委托:" + villager);
}

// What is gained last is told first.
enum class Told { RewardFirst, GiftFirst };

// Hands over what the villager has asked for. The reward depends on what that was.
void Fulfil(const std::string& villager, GlobalString counter, const std::string& thanks,
            const std::function<void(const Goods&)>& reward, const std::string& reportedAs = "",
            Told order = Told::RewardFirst) {
    const std::vector<CharacterDelegate> requests = CharacterManager::Instance()->TodayDelegate;
    for (const CharacterDelegate& request : requests) {
        if (request.CharacterName != villager) continue;
        if (!Activity::CheckDelegateInventory(request.Need)) {
            SayMyself("呃，好像身上没有" + villager + "想要的东西啊。");
            continue;
        }
        if (order == Told::GiftFirst) reward(Goods(request.Need));
        DialogeManeger::Instance()->RewardStackAdd("失去" + request.NeedStr);
        if (order == Told::RewardFirst) reward(Goods(request.Need));
        CountToday(counter);
        Tell(thanks, [reportedAs] { Report(reportedAs); });
    }
}

// Works for a while, and is thanked.
void Help(GlobalString counter, const std::string& sound, const std::string& thanks, Action reward) {
    CountToday(counter);
    Pause(
        [sound] {
            if (!sound.empty()) SoundManager::Instance()->PlaySound(sound, 0.5f);
        },
        [thanks, reward] {
            reward();
            Tell(thanks, [] { Report(""); });
        });
}

} // namespace

bool Activity::CheckDelegateInventory(const std::string& need) {
    const Goods asked(need);
    const Ref<InventoryManager> goods = InventoryManager::Instance();
    const auto stack = std::ranges::find_if(goods->MyInventoryList, [&](const auto& each) {
        return each->GetGoodName() == asked.name && each->Amout >= asked.amount;
    });
    return stack != goods->MyInventoryList.end() && goods->LoseGood(*stack, asked.amount);
}

void Activity::刘大妈给鱼() {
    Fulfil(
        "刘大妈", GlobalString::和刘大妈聊天, "刘大妈给鱼",
        [](const Goods& fish) {
            const int fruit = fish.name == "禾花鱼" ? 1
                              : fish.name == "鲫鱼" ? 2
                              : fish.name == "鲈鱼" ? 3
                                                    : 0;
            if (fruit > 0) GainGood("柿子", fruit);
            GainFame(5);
        },
        "刘大妈");
}

void Activity::老张给鱼饵() {
    Fulfil(
        "老张", GlobalString::和老张探讨钓鱼, "老张给鱼饵",
        [](const Goods&) {
            GainMoney(80);
            GainFame(5);
            Befriend("老张", 8);
        },
        "老张");
}

void Activity::陶老给肉() {
    Fulfil(
        "陶老", GlobalString::和隐士探讨学问, "陶老给肉",
        [](const Goods&) {
            GainFame(15);
            Befriend("陶老", 8);
        },
        "陶老");
}

void Activity::卖给肥波() {
    Fulfil("肥波", GlobalString::已经帮过肥波了, "卖给肥波", [](const Goods& fodder) {
        const int worth = InventoryManager::Instance()->GetGood(fodder.name)->Price * fodder.amount;
        GainMoney(static_cast<int>(static_cast<float>(worth) * 0.8f));
        GainFame(5);
    });
}

void Activity::李二狗给口粮() {
    Fulfil(
        "李二狗", GlobalString::和李二狗聊天, "李二狗给口粮",
        [](const Goods& food) {
            using Finds = std::vector<std::string>;
            const Finds finds =
                food.name == "柿子" ? Finds{"野生菌", "竹笋", "山猪肉"} : Finds{"蘑菇", "木耳"};
            GainGood(Expand::GetRandomOne(finds), 2);
            GainFame(5);
        },
        "", Told::GiftFirst);
}

void Activity::老李委托() {
    Fulfil("老李", GlobalString::和老李请教登山, "老李委托", [](const Goods&) {
        GainGood("石螺", 5);
        GainFame(10);
        Befriend("老李", 8);
    });
}

void Activity::何厂长帮忙() {
    Help(GlobalString::听厂长抱怨, "工厂", "何厂长帮忙", [] {
        GainFame(5);
        GainMoney(140);
    });
}

void Activity::陈奶奶帮忙() {
    Help(GlobalString::和陈奶奶聊天, "小男孩笑", "陈奶奶帮忙", [] {
        GainFame(5);
        GainGood("腊肉", 1);
    });
}

void Activity::老农帮忙() {
    Help(GlobalString::农伯伯请教种植, "铲除", "老农帮忙", [] {
        GainFame(5);
        GainGood("白菜", 4);
        Befriend("老农", 8);
    });
}

void Activity::吴老八帮忙() {
    CountToday(GlobalString::和吴老八学厨艺);
    OpenScreen<ShopCounter>(UIPanelManager::Instantce->Object()).Mind([] {
        GainFame(10);
        GainMoney(60);
        Befriend("吴老八", 8);
        Tell("吴老八帮忙", [] { Report(""); });
    });
}

void Activity::帮忙卸货() {
    CountToday(GlobalString::帮忙卸货);
    Pause({}, [] {
        GainMoney(90);
        Tell("帮忙卸货");
    });
}
