// Buying, selling, and what is more than a thing in the cupboard: treasures, recipes and snacks.

#include "base/Expand.h"
#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "engine/NumberText.h"
#include "goods/CaughtFish.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "teacher/BonusKeys.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

namespace {

// The limit that UseUsableProduct checks before a snack is eaten.
constexpr int SnacksADay = 2;

void Refuse(const std::string& message) {
    UIManager::Instance()->ShowWarning(message);
}

void TellGain(const std::string& message) {
    UIManager::Instance()->ShowNews(message);
}

// What treasures can do.
const BonusKeys& TreasureEffects() {
    // Ties the effect names in the goods data to the numbers they raise. Some lie in BuffValue and
    // some in GameConst, which is why DoColectionEffect passes both to Grant.
    static const BonusKeys effects{
        {"钓鱼值", &BuffValue::钓鱼值},
        {"登山体力", &BuffValue::登山体力提高},
        {"登山脚力", &BuffValue::脚力提高},
        {"知识获取", &BuffValue::教学知识获取},
        {"教学进度获取", &BuffValue::教学进度获取},
        {"最大体力", &BuffValue::最大体力},
        {"额外收获值", &BuffValue::额外收获值},
        {"作物自然增长量", &BuffValue::作物自然生长量},
        {"浇水效果", &BuffValue::浇水效果},
        {"浇水消耗", &BuffValue::浇水消耗},
        {"地图移动消耗", &BuffValue::地图移动消耗},
        {"课程选择", &GameConst::SelectCourseNumAddition},
        {"刷新备课案", &GameConst::RefleshStroeCostAddition},
    };
    return effects;
}

} // namespace

void InventoryManager::DoColectionEffect(const std::string& effect) {
    TreasureEffects().Grant(effect, Player::Instance()->buffValue, Today::Instance()->gameConst);
}

// Refuses a treasure that is already there, so its effect is not granted twice. A name that is not
// a treasure adds nothing.
void InventoryManager::GainColection(const std::string& name) {
    if (ContainInventory(name)) {
        Refuse("已经拥有此收藏品！");
    } else if (const auto treasure = GetGood<Colection>(name)) {
        DoColectionEffect(treasure->ColectionEffect);
        GainGood(name, 1);
    }
    // Stands outside the branches above, so a bicycle that is already owned also reaches the
    // achievement.
    if (name == KnownGoods::OldBicycle || name == KnownGoods::BetterBicycle)
        AchivementManager::Instance()->DoAchivement("有车一族");
}

// Adds the recipe without looking for an earlier copy; BuyUnique makes that check before it calls
// this.
void InventoryManager::LeardRecipe(const std::string& name) {
    const auto recipe = GetGood(name);
    if (!recipe || recipe->goodType != GoodType::食谱) return engine::log::Error("没有这个食谱");
    MyInventoryList.push_back(std::make_shared<Inventory>(Inventory{.GoodName = name, .Amout = 1}));
    // The recipe panel is passed along as the follow-up to the spoken line; the name is captured
    // by value, as the reference may be gone by then.
    SayMyself("又学到一手做菜的方法呢，看起来很好吃的样子，下次试试。",
              [name] { UIPanelManager::Instantce->ShowLeardRecipePanel(name); });
}

void InventoryManager::ShowStore(InventoryLabelType shop) {
    const std::string title = engine::NameOf(shop);
    // The butcher and the vegetable stall pass their label and BuyGood as the buying action. The
    // other three shops pass a ready list of goods. Any other label opens nothing.
    switch (shop) {
    case InventoryLabelType::肉铺:
    case InventoryLabelType::菜摊:
        return UIPanelManager::Instantce->ShowInventoryDisplay(title, {shop},
                                                               {this, &InventoryManager::BuyGood}, "买");
    case InventoryLabelType::杂货店:
    case InventoryLabelType::印刷厂:
    case InventoryLabelType::茶馆:
        return UIPanelManager::Instantce->ShowInventoryDisplay(title, GetStroeGood(shop));
    default:
        return;
    }
}

std::vector<std::shared_ptr<const Good>> InventoryManager::GetStroeGood(InventoryLabelType shop) const {
    // The table holds pointers to members, not lists, so it can be static and still read the
    // shelves of this manager as they are now.
    static const std::map<InventoryLabelType, std::vector<std::string> InventoryManager::*> shelves{
        {InventoryLabelType::肉铺, &InventoryManager::MeatStore},
        {InventoryLabelType::菜摊, &InventoryManager::VegetableStore},
        {InventoryLabelType::杂货店, &InventoryManager::杂货店},
        {InventoryLabelType::印刷厂, &InventoryManager::印刷厂},
        {InventoryLabelType::茶馆, &InventoryManager::茶馆},
    };
    std::vector<std::shared_ptr<const Good>> goods;
    const auto shelf = shelves.find(shop);
    // A label without a shelf gives an empty list.
    if (shelf == shelves.end()) return goods;
    for (const std::string& name : this->*shelf->second) {
        // Names that GetGood does not know are left out, so the result holds no null entries.
        if (auto good = GetGood(name)) goods.push_back(std::move(good));
    }
    return goods;
}

void InventoryManager::BuyGood(Stack stack, int amount) {
    const auto good = GetGood(stack->GoodName);
    if (!good) return;
    // Treasures and recipes are bought one at a time, whatever amount was asked for.
    if (good->IsUnique()) return BuyUnique(*good);
    // Goods in packs are sold by one pack, and the amount asked for is replaced. With a pack of 10
    // at a price of 3 each, asking for 1 gives 10 and costs 30.
    if (good->PackSize() > 1) amount = good->PackSize();
    // Payment comes before the goods, so a failed payment leaves the inventory as it was.
    if (!Player::Instance()->TryConsumMoney(amount * good->Price)) return;
    Inventory::GetGoodsToInventory(good->GoodName, amount, MyInventoryList);
    TellGain("获得" + good->GoodName + "X" + std::to_string(amount));
}

void InventoryManager::BuyUnique(const Good& good) {
    const bool isRecipe = good.goodType == GoodType::食谱;
    // Checked before paying, so a second copy costs no money.
    if (ContainInventory(good.GoodName)) return Refuse(isRecipe ? "已经学会此食谱！" : "已经拥有此收藏品！");
    if (!Player::Instance()->TryConsumMoney(good.Price)) return;
    if (isRecipe) {
        LeardRecipe(good.GoodName);
    } else {
        GainColection(good.GoodName);
    }
    TellGain("获得收藏品：" + good.GoodName);
}

void InventoryManager::ShowSellStore(const Inventory::List& stacks, SellGoodType type) {
    // Set before the panel opens, so that the kind of sale is already known while it does.
    CurrentSellGoodType = type;
    UIPanelManager::Instantce->ShowSellGoodPanel("库存", stacks);
}

void InventoryManager::SellGood(Stack stack, int amount) {
    if (!GetGood(stack->GetGoodName())) return;
    // Worked out before LoseGood changes the stack.
    const int price = GetSellPrice(*stack);
    // Money is paid only if the whole amount could be taken.
    if (!LoseGood(stack, amount)) return Refuse("没有这么多可以卖啦！");
    Player::Instance()->GainMoneyAndSound(amount * price);
}

// The share of the full price that a sale brings. It starts at 0.65 and grows by 0.00025 for each
// point of fame: 400 fame give 0.75, and from 1200 on it stays at 0.95.
float InventoryManager::GetCurrentOff() const {
    const float share = 0.65f + static_cast<float>(Player::Instance()->Fame) * 0.00025f;
    return std::clamp(share, 0.0f, 0.95f);
}

// Cuts off the fraction for each piece, before SellGood multiplies. A good worth 10 brings 6 at no
// fame, so three of them bring 18, not 19.
int InventoryManager::GetSellPrice(float price) const {
    return static_cast<int>(GetCurrentOff() * price);
}

int InventoryManager::GetSellPrice(const Inventory& stack) const {
    // Fish take their price from CaughtFish instead of the goods list, but the same share applies.
    // Any other name that is unknown is worth 0.
    if (stack.inventoryType == InventoryType::鱼)
        return GetSellPrice(CaughtFish::GetFishPrice(stack.GoodName));
    const auto good = GetGood(stack.GoodName);
    return good ? GetSellPrice(static_cast<float>(good->Price)) : 0;
}

// Eats one snack. The order matters: the effect is read and the limit checked before the snack is
// taken, and strength is given only after it was.
void InventoryManager::UseUsableProduct(const Stack& stack) {
    const auto snack = GetGood<UsableProduct>(stack->GetGoodName());
    if (!snack) return;
    const std::vector<std::string> effect = Expand::SplitStrInfo(snack->UseEffect);
    // The effect needs a name and a whole number after it; if the number is missing or unreadable,
    // nothing is eaten.
    const auto strength = effect.size() > 1 ? engine::ReadInteger(effect[1]) : std::nullopt;
    if (effect[0] != "体力" || !strength) return;
    Today* const today = Today::Instance();
    if (!today->CheckGlobalTime(GlobalString::吃过零食了, SnacksADay)) {
        DialogeManeger::Instance()->ShowDialogue(WordType::Myword, "今天吃太多这些了，真的吃不下啦。", "我");
        return;
    }
    if (!LoseGood(stack, 1)) return;
    Player::Instance()->ActionPointRecover(static_cast<int>(*strength));
    TellGain("体力恢复" + effect[1]);
    // Counted last, so that a refused or failed attempt does not use up one of the day's snacks.
    today->AddGlobalTime(GlobalString::吃过零食了, 1);
}
