#pragma once

#include "base/Expand.h"

#include <span>

// Two streams of chance beside the game's own, each with a seed and a place of its own.
namespace Expand {

void SetRandomSeed(int seed);
void SetRandomSeed2TrueRandom(int seed);

int GetRandom(int min, int max, bool bySeedStatic);
float GetRandom(float min, float max, bool bySeedStatic);
template<class List>
typename List::value_type GetRandomArray(const List& list, bool bySeedStatic,
                                         typename List::value_type whenEmpty) {
    return list.empty() ? whenEmpty : list[GetRandom(0, Count(list), bySeedStatic)];
}
template<class List>
typename List::value_type GetRandom(const List& list, bool isStatic) {
    return GetRandomArray(list, isStatic, {});
}

// Per cent.
template<class Number>
bool GetProbability(Number value, bool bySeedStatic) {
    return GetRandom(Number{0}, Number{100}, bySeedStatic) < value;
}
inline bool Probability(int weight, bool bySeedStatic) {
    return GetProbability(weight, bySeedStatic);
}

// The index, or the element, that the heavier weights bring more often.
int GetRandomByWeight(std::span<const int> weights, bool bySeedStatic);
template<class List>
typename List::value_type GetRandomByWeight(const List& list, std::span<const int> weights,
                                            bool bySeedStatic) {
    return list[GetRandomByWeight(weights, bySeedStatic)];
}

// The element that lies so far through the list: 0 is the first, just below 1 the last.
int IndexByFloat(int count, float value);
template<class List>
typename List::value_type GetOneByFloat(const List& list, float value) {
    return list[IndexByFloat(Count(list), value)];
}

} // namespace Expand
