#pragma once

// Goods that the rules of the game call by name. The catalogue has each of them.
struct KnownGoods {
    // The farmer gives some to whoever asks him about the field.
    static constexpr const char* FarmersGift = "大力气肥料";
    // Only this one counts for the achievement 农业发达.
    static constexpr const char* StrongFertiliser = "顶两袋肥料";
    static constexpr const char* OldBicycle = "老旧自行车";
    static constexpr const char* BetterBicycle = "山地自行车";
};
