#pragma once

#include "engine/Describe.h"
#include "engine/OrderedMap.h"

#include <vector>

enum class GlobalString; // in GlobalString.h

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
