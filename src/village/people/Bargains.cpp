// What costs money with the people of the village: mountain goods, an order in town, an old bicycle, a cup of
// tea.

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "goods/Gift.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "goods/MeasureWord.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "village/Activity.h"
#include "village/ActivitySteps.h"

#include <algorithm>

using namespace ActivitySteps;

namespace {

// What the day remembers of the mountain goods.
const std::string Offered = "李二狗收获";
// This text contains the one in Offered, so the search for today's offer would match it too. It
// works because the offer is always noted before the sale, and the first match is taken.
const std::string Sold = "已经购买李二狗收获";

std::vector<std::string>& Memory() {
    return CardGameManager::Instance()->OneTurnDataPool;
}

void SellMountainGoods(const std::string& good, int amount) {
    Memory().push_back(Sold);
    InventoryManager::Instance()->GainGood(good, amount);
    Tell("李二狗卖掉山货");
}

} // namespace

// Fills offer either way; true means it was already known, false that it was drawn just now. The
// note 李二狗收获：松茸:2 gives back 松茸:2, so asking again in the same turn does not change the goods.
bool Activity::CheckThisTurnGenerateGood(std::string& offer) {
    const auto known = std::ranges::find_if(
        Memory(), [](const std::string& each) { return each.find(Offered) != std::string::npos; });
    if (known != Memory().end()) {
        offer = Expand::SplitStrInfo(*known).back();
        return true;
    }
    offer =
        Expand::GetRandomOne(std::vector<std::string>{"松茸:2", "松茸:1", "灵芝:1", "灵芝:2", "金银花:4"});
    Memory().push_back(Offered + "：" + offer);
    return false;
}

bool ActivitySteps::HasBoughtMountainGoods() {
    return std::ranges::find(Memory(), Sold) != Memory().end();
}

void Activity::李二狗问收获() {
    if (HasBoughtMountainGoods()) return Tell("李二狗没货了");
    std::string offer;
    CheckThisTurnGenerateGood(offer);
    const auto [good, amount] = Gift::Read(offer).value();
    // The price is 1.4 times the goods' worth, with the fraction cut off: two at 16 are worth 32
    // and cost 44, not 44.8.
    const int worth = InventoryManager::Instance()->GetGood(good)->Price * amount;
    TellAndOffer("李二狗问收获", std::to_string(amount) + MeasureWord(good) + good,
                 {{"购买", 0, static_cast<int>(static_cast<float>(worth) * 1.4f),
                   [good, amount] { SellMountainGoods(good, amount); }},
                  {"算了"}});
}

void Activity::何厂长抱怨() {
    if (CardGameManager::Instance()->CheckAllCommanderIsUnlock()) return Tell("何厂长没什么可买");
    const int orders = StudentAndCourseManager::Instance()->studentAndCourseData.OrderCommanderCardTimes;
    TellAndOffer("何厂长抱怨", "",
                 {{"确定订购", 0, 50 * orders + 50,
                   [] {
                       Tell("何厂长答应采购", [] {
                           StudentAndCourseManager::Instance()->studentAndCourseData.isOrderTeachItem = true;
                           CountToday(GlobalString::听厂长抱怨, 3);
                       });
                   }},
                  {"算了"}});
}

void Activity::购买二手车() {
    constexpr int price = 400;
    if (Player::Instance()->HasBicycle()) {
        // The money has been taken before this runs, so a teacher who already has a bicycle gets
        // it back. The constant has to match the price charged where the bicycle is offered.
        GiveBack(price);
        return Tell("已经有车了");
    }
    InventoryManager& goods = *InventoryManager::Instance();
    goods.GainColection(KnownGoods::OldBicycle);
    Player::Instance()->buffValue.开启功能记录.push_back("拥有二手车了");
    DialogeManeger::Instance()->EventDisplayList.push_back(
        {RewardAndEventBoxEventType::StringEvent,
         "获得了收藏品：\n老旧自行车：" + goods.GetGoodDescript(KnownGoods::OldBicycle)});
    Tell("购买二手车");
}

void Activity::喝茶() {
    constexpr int price = 8;
    if (!IsAllowedToday(GlobalString::喝茶)) {
        // The tea is paid for in advance as well, so a refusal returns the 8.
        GiveBack(price);
        return Tell("刚喝过茶");
    }
    // Counted before the talk starts, while the 15 action points come only after the pause with
    // the sound of drinking.
    CountToday(GlobalString::喝茶);
    Tell("喝茶", [] {
        Pause([] { SoundManager::Instance()->PlaySound("喝茶", 0.5f); },
              [] {
                  Player::Instance()->ActionPointRecoverAndDisplay(15);
                  Tell("喝完茶");
              });
    });
}
