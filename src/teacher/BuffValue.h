#pragma once

#include "engine/Describe.h"

#include <string>
#include <vector>

// All lasting bonuses of the teacher: what skills, repairs, achievements and treasures have granted so far.
struct BuffValue {
    float 上课体力消耗减少 = 0;
    // Things the teacher can do now, by name: "施肥", "高级鱼饵". A name may be here twice.
    std::vector<std::string> 开启功能记录;
    float 教学进度获取 = 0;
    float 教学知识获取 = 0;
    float 最大体力 = 0;
    float 浇水消耗 = 0;
    float 浇水效果 = 0;
    float 种子获取量 = 0;
    float 抛竿消耗 = 0;
    float 钓到稀有鱼概率 = 0;
    float 营养价值 = 0;
    float 地图移动消耗 = 0;
    float 额外收获值 = 0;
    float 作物自然生长量 = 0;
    int 同学每日心情增加 = 0;
    int 同学专注提高 = 0;
    float 钓鱼值 = 0;
    float 脚力提高 = 0;
    float 登山体力提高 = 0;

    bool operator==(const BuffValue&) const = default;

    DESCRIBE(BuffValue, void, 上课体力消耗减少, 开启功能记录, 教学进度获取, 教学知识获取, 最大体力, 浇水消耗,
             浇水效果, 种子获取量, 抛竿消耗, 钓到稀有鱼概率, 营养价值, 地图移动消耗, 额外收获值,
             作物自然生长量, 同学每日心情增加, 同学专注提高, 钓鱼值, 脚力提高, 登山体力提高)
};
