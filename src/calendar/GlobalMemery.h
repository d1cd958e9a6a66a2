#pragma once

#include "engine/Describe.h"
#include "engine/OrderedMap.h"

#include <vector>

// What can be done only once, or a few times, a day.
ENUMERATION(GlobalString, 做过饭了, 看过备课案了, 撸过猫了, 吃过零食了, 和刘大妈聊天, 和老张探讨钓鱼,
            和李二狗聊天, 获得李二狗BUFF, 和隐士探讨学问, 听厂长抱怨, 和小芳玩, 帮忙卸货, 和陈奶奶聊天, 喝茶,
            农伯伯请教种植, 和路人农民交谈, 已经帮过肥波了, 做过爆米花了, 家访过了, 给同学们做过饭了,
            和老李请教登山, 和小芳聊会天, 爬过山了, 和吴老八学厨艺, 精进卡牌)

struct SingleGlobalMenmery {
    GlobalString str{};
    int times = 0;

    bool operator==(const SingleGlobalMenmery&) const = default;

    DESCRIBE(SingleGlobalMenmery, void, str, times)
};

// The memory of a day as it is saved.
struct GlobalMemerySaver {
    std::vector<SingleGlobalMenmery> SingleGlobalMenmerys;

    bool operator==(const GlobalMemerySaver&) const = default;

    DESCRIBE(GlobalMemerySaver, void, SingleGlobalMenmerys)
};

// Counts how often each thing was done today. The night forgets it all.
class GlobalMemery {
public:
    engine::OrderedMap<GlobalString, int> OneDayCount;

    void OneDayCountAdd(GlobalString str, int times) { OneDayCount[str] += times; }
    // Whether it was done fewer times than that.
    bool CheckOneDayCount(GlobalString globalString, int Count) const {
        const int* done = OneDayCount.Find(globalString);
        return !done || *done < Count;
    }
    void ClearOnedayData() { OneDayCount.Clear(); }

    GlobalMemerySaver getGlbalMemerySaver() const {
        GlobalMemerySaver saver;
        for (const auto& [str, times] : OneDayCount) saver.SingleGlobalMenmerys.push_back({str, times});
        return saver;
    }
    void LoadGlobalMemerySaver(const GlobalMemerySaver& globalMemerySaver) {
        ClearOnedayData();
        for (const auto& [str, times] : globalMemerySaver.SingleGlobalMenmerys) OneDayCountAdd(str, times);
    }
};
