#pragma once

#include "engine/Describe.h"

#include <string>

ENUMERATION(GoodType, 农产品, 物品, 消耗品, 可使用品, 收藏品, 食谱)
ENUMERATION(FarmProduceType, 肉类, 蔬菜, 鱼类)
ENUMERATION(ConsumableType, 试卷, 种子, 肥料, 鱼饵, 其它, 干粮, 药材)

// Something a teacher can own, as the catalogue describes it.
struct Good {
    GoodType goodType = GoodType::物品;
    std::string GoodName;
    int Price = 0;
    std::string Descript;
    // 一棵白菜, 两朵灵芝
    std::string Counted = "个";

    virtual ~Good() = default;

    // How many one buys at once: fertiliser comes in packs.
    virtual int PackSize() const { return 1; }
    // Treasures and recipes are had only once.
    bool IsUnique() const { return goodType == GoodType::收藏品 || goodType == GoodType::食谱; }

    DESCRIBE(Good, void, goodType, GoodName, Price, Descript, Counted)
};

// Meat and vegetables
struct FarmProduce : Good {
    FarmProduceType produceType = FarmProduceType::蔬菜;
    int NutritiveValue = 0;
    int CookingValue = 0;
};

struct Fish : FarmProduce {
    // It bites between these fishing values.
    int MinGetValue = 0;
    int MaxGetValue = 0;
    // Kilograms
    float MinWeight = 0;
    float MaxWeight = 0;
};

struct Consumable : Good {
    ConsumableType consumableType = ConsumableType::其它;
    // The potency of a herb, the growth a fertiliser gives, and so on.
    int EffectValue = 0;

    int PackSize() const override { return consumableType == ConsumableType::肥料 ? 20 : 1; }

    DESCRIBE(Consumable, Good, consumableType, EffectValue)
};

struct Seed : Consumable {
    std::string TargetVegetable;
    int HealthNeed = 0;
    int MaxHealthIncrease = 0;

    DESCRIBE(Seed, Consumable, TargetVegetable, HealthNeed, MaxHealthIncrease)
};

struct UsableProduct : Good {
    // "体力：20"
    std::string UseEffect;
};

// Does its work once, when it is gained.
struct Colection : Good {
    std::string ColectionEffect;
};

// For whoever builds on it: a thing that is only owned. The table of goods has none.
struct Item : Good {};
