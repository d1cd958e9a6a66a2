// The rules that keep the table of goods playable.

#include "base/Expand.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

namespace {

// Gives each rule a running game and fails it when an error was logged. capture must stay above
// play, so that it already listens while the game starts and loads its tables.
class GoodsTable : public testing::Test {
protected:
    // The body runs while the members still live, so it sees lines from the start of the game and
    // from the test. Lower levels than Error are let through.
    ~GoodsTable() override {
        for (const engine::LogLine& line : capture.Lines()) {
            if (line.level == engine::LogLevel::Error) ADD_FAILURE() << line.text;
        }
    }

    // Selects by class, not by the stored goodType. The cast also accepts derived classes, so
    // asking for a base kind returns its special kinds as well, in the order of GoodList.
    template<class Kind>
    std::vector<std::shared_ptr<const Kind>> All() const {
        std::vector<std::shared_ptr<const Kind>> found;
        for (const auto& good : goods.GoodList) {
            if (auto kind = std::dynamic_pointer_cast<const Kind>(good)) found.push_back(std::move(kind));
        }
        return found;
    }

    engine::log::Capture capture;
    support::GamePlayer play;
    InventoryManager& goods = *InventoryManager::Instance();
};

// What a good is, in the words of the table.
std::string KindOf(const Good& good) {
    // The finer kind goes first: produce and consumables answer with their own subdivision, and
    // what is left answers with its goodType.
    if (const auto* produce = dynamic_cast<const FarmProduce*>(&good))
        return engine::NameOf(produce->produceType);
    if (const auto* consumable = dynamic_cast<const Consumable*>(&good))
        return engine::NameOf(consumable->consumableType);
    return engine::NameOf(good.goodType);
}

} // namespace

// Guards names the game relies on, with the kind each must have. A renamed or moved row in the
// table shows up here.
TEST_F(GoodsTable, HasWhatTheGameCallsByName) {
    const std::map<std::string, std::vector<std::string>> wanted{
        {"肉类", {"鸡肉", "猪肉", "牛肉", "腊肉", "山猪肉", "田鸡", "泥鳅", "螃蟹", "石螺"}},
        {"蔬菜", {"白菜", "玉米", "土豆", "辣椒", "蘑菇", "木耳", "竹笋", "野生菌", "松茸", "紫苏"}},
        {"鱼类", {"禾花鱼", "鲫鱼", "鲈鱼", "桂花鱼", "石斑鱼"}},
        {"种子", {"白菜种子"}},
        {"肥料", {KnownGoods::FarmersGift, KnownGoods::StrongFertiliser}},
        {"鱼饵", {"蚯蚓", "高级鱼饵"}},
        {"干粮", {"军用干粮"}},
        {"药材", {"含羞草", "金银花", "灵芝", "曼陀罗", "枸杞"}},
        {"其它", {"作业本", "活动器材"}},
        {"可使用品", {"爆米花", "柿子", "野草莓", "枇杷", "野葡萄", "蜂蜜", "木材"}},
        {"收藏品", {KnownGoods::OldBicycle, KnownGoods::BetterBicycle}},
    };
    for (const auto& [kind, names] : wanted) {
        for (const std::string& name : names) {
            const auto good = goods.GetGood(name);
            // Stops the test here, since the next line dereferences the good.
            ASSERT_TRUE(good) << name;
            EXPECT_EQ(KindOf(*good), kind) << name;
        }
    }
    // Each fish has a line of its own when it is caught.
    EXPECT_EQ(All<Fish>().size(), wanted.at("鱼类").size());
}

TEST_F(GoodsTable, EachGoodIsItselfOnceAndHasItsPicture) {
    std::set<std::string> names;
    for (const auto& good : goods.GoodList) {
        const std::string& name = good->GoodName;
        // The set refuses a name it already holds, and second is then false.
        EXPECT_TRUE(names.insert(name).second) << name << " stands there twice";
        EXPECT_EQ(name.find_first_of(" \t\n"), std::string::npos) << name;
        // The wide colon parts a name from its number, as in "鲫鱼：1.25", so it cannot be part of a
        // name.
        EXPECT_EQ(name.find("："), std::string::npos) << name;
        EXPECT_TRUE(InventoryManager::GetGoodImg(name)) << name << " has no picture";
        EXPECT_FALSE(good->Descript.empty()) << name;
        EXPECT_GT(good->Price, 0) << name;
        // Derives the expected type from the class of the object, with recipes as what remains,
        // and compares it below with the type written in the good.
        const GoodType type = dynamic_cast<const FarmProduce*>(good.get())     ? GoodType::农产品
                              : dynamic_cast<const Consumable*>(good.get())    ? GoodType::消耗品
                              : dynamic_cast<const UsableProduct*>(good.get()) ? GoodType::可使用品
                              : dynamic_cast<const Colection*>(good.get())     ? GoodType::收藏品
                                                                               : GoodType::食谱;
        EXPECT_EQ(good->goodType, type) << name;
    }
    // A lower bound, so the table may grow but not load half empty.
    EXPECT_GE(names.size(), 90u);
}

TEST_F(GoodsTable, EverySeedGrowsIntoAVegetable) {
    for (const auto& seed : All<Seed>()) {
        const auto vegetable = goods.GetGood<FarmProduce>(seed->TargetVegetable);
        // The seed's target must exist as produce; without it the comparisons below would have
        // nothing to read.
        ASSERT_TRUE(vegetable) << seed->GoodName;
        EXPECT_EQ(vegetable->produceType, FarmProduceType::蔬菜);
        EXPECT_EQ(seed->GoodName, seed->TargetVegetable + "种子");
        // Keeps growing worthwhile: a cabbage of 18 sells for 11 at fame 0, while its seed must
        // cost less than 9.
        EXPECT_LT(seed->Price, vegetable->Price / 2) << seed->GoodName;
        // A plant has three stages to grow through.
        EXPECT_EQ(seed->HealthNeed % 3, 0) << seed->GoodName;
        // Together with the division by three, this gives each stage a need of 10 to 30.
        EXPECT_GE(seed->HealthNeed, 30) << seed->GoodName;
        EXPECT_LE(seed->HealthNeed, 90) << seed->GoodName;
        EXPECT_GT(seed->MaxHealthIncrease, 0) << seed->GoodName;
    }
}

TEST_F(GoodsTable, SomeFishBitesAtEveryCast) {
    // Starting from the opposite extremes, the first bait replaces both values.
    int weakest = std::numeric_limits<int>::max(), strongest = 0;
    for (const auto& good : All<Consumable>()) {
        if (good->consumableType != ConsumableType::鱼饵) continue;
        weakest = std::min(weakest, good->EffectValue);
        strongest = std::max(strongest, good->EffectValue);
    }
    constexpr int MostSkill = 50;
    // Walks through each whole number from the weakest bait plus 40 to the strongest plus 110 and
    // the greatest skill. Baits of 10 and 30 would mean 50 to 190, both ends included.
    for (int value = weakest + 40; value <= strongest + 110 + MostSkill; ++value) {
        EXPECT_TRUE(std::ranges::any_of(All<Fish>(), [&](const auto& fish) {
            // Both bounds are strict, so the ranges of neighbouring fish must overlap: 100 to 150
            // beside 150 to 200 would leave 150 without a bite.
            return fish->MinGetValue < value && value < fish->MaxGetValue;
        })) << value;
    }
    for (const auto& fish : All<Fish>()) EXPECT_LT(fish->MinWeight, fish->MaxWeight) << fish->GoodName;
}

TEST_F(GoodsTable, EveryEffectWorks) {
    for (const auto& snack : All<UsableProduct>()) {
        const auto effect = Expand::SplitStrInfo(snack->UseEffect);
        // An effect is a name and a number; the test stops here if a part is missing, before
        // either is read.
        ASSERT_EQ(effect.size(), 2u) << snack->GoodName;
        EXPECT_EQ(effect[0], "体力") << snack->GoodName;
        const int strength = std::stoi(effect[1]);
        EXPECT_TRUE(strength >= 5 && strength <= 20) << snack->GoodName;
    }
    // Writes out both sets of values a treasure may change, so a change in any saved field is
    // noticed without naming it.
    const auto bonuses = [] {
        return engine::WriteJson(engine::ToJson(Player::Instance()->buffValue)) +
               engine::WriteJson(engine::ToJson(GameManager::Instance()->gameConst));
    };
    for (const auto& treasure : All<Colection>()) {
        // Taken anew for each treasure, because the bonuses of the earlier ones remain.
        const std::string before = bonuses();
        goods.GainColection(treasure->GoodName);
        EXPECT_NE(bonuses(), before) << treasure->GoodName;
    }
    for (const auto& good : All<Consumable>()) {
        const bool works =
            good->consumableType != ConsumableType::种子 && good->consumableType != ConsumableType::其它;
        // Checks both directions: seeds and the 其它 kind must have no positive effect, and the
        // remaining consumables must have one.
        EXPECT_EQ(good->EffectValue > 0, works) << good->GoodName;
    }
}

TEST_F(GoodsTable, TheShopsSellWhatThereIs) {
    for (const InventoryLabelType shop :
         {InventoryLabelType::肉铺, InventoryLabelType::菜摊, InventoryLabelType::杂货店,
          InventoryLabelType::印刷厂, InventoryLabelType::茶馆}) {
        const auto stock = goods.GetStroeGood(shop);
        EXPECT_FALSE(stock.empty()) << engine::NameOf(shop);
        for (const auto& good : stock) {
            // Compares two truths, so the tea house must sell nothing but recipes and the other
            // shops none.
            EXPECT_EQ(good->goodType == GoodType::食谱, shop == InventoryLabelType::茶馆) << good->GoodName;
        }
    }
}
