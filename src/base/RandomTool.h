#pragma once

#include "base/Expand.h"

#include <algorithm>
#include <numeric>
#include <string>
#include <vector>

// Chances, ranges from tables, several picks out of one list, and lists in another order.
class RandomTool {
public:
    static bool CheckRandom(float rate);
    // Comes out the same when a saved game is continued.
    static bool CheckStaticRandom(float rate);

    // "2~5" gives 2, 3 or 4; "3" gives 3.
    static int GetRamdonIntValue(const std::string& text);
    // Everything it may give.
    static std::vector<int> PossibleIntValues(const std::string& text);
    // "0.5~1.5" gives anything between, both ends included.
    static float GetRamdonFloatValue(const std::string& text);

    // A division whose remainder is rounded by chance, so that many of them come out right together. Nothing
    // can be divided by 0: that gives 0.
    static int GetRandomMinusValue(int value, int divisor);

    template<class T>
    static T RandomOneFromList(const std::vector<T>& list) {
        return Expand::GetRandomOne(list);
    }

    // So many different elements, in the order in which they were drawn; a list that has fewer comes back
    // as it is.
    template<class T>
    static std::vector<T> RandomOutFromList(const std::vector<T>& list, int count) {
        return Pick(list, count, Expand::GetRandomOne<std::vector<int>>);
    }
    template<class T>
    static std::vector<T> RandomOutFromList(int count, const std::vector<T>& list) {
        return RandomOutFromList(list, count);
    }
    // Indices from 0 to n - 1.
    static std::vector<int> RandomOutFromList(int count, int n) {
        return RandomOutFromList(Indices(n), count);
    }
    template<class T>
    static std::vector<T> StaticRandomOutFromList(const std::vector<T>& list, int count) {
        return Pick(list, count, Expand::GetStaticRandomOne<std::vector<int>>);
    }

    template<class T>
    static std::vector<T> RandomSortList(std::vector<T> list) {
        Expand::Shuffle(list);
        return list;
    }

private:
    static std::vector<int> Indices(int n) {
        std::vector<int> indices(static_cast<std::size_t>(std::max(0, n)));
        std::iota(indices.begin(), indices.end(), 0);
        return indices;
    }

    template<class T>
    static std::vector<T> Pick(const std::vector<T>& list, int count,
                               int (*pickIndex)(const std::vector<int>&)) {
        const int size = static_cast<int>(list.size());
        if (size < count) return list;
        std::vector<int> left = Indices(size);
        std::vector<T> picked;
        for (int i = 0; i < count; ++i) {
            const int index = pickIndex(left);
            picked.push_back(list[index]);
            std::erase(left, index);
        }
        return picked;
    }
};
