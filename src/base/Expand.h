#pragma once

#include "engine/NumberText.h"
#include "engine/Random.h"

#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Small things that the whole game needs: numbers as the player reads them, and one pick out of many. What
// fewer need lies in expand/, a header for each subject.
namespace Expand {

// 0.256 gives "26%", with one decimal "25.6%".
template<class Number>
std::string ToPercentStr(Number value, int decimals = 0) {
    return engine::FixedText(value * 100, decimals) + "%";
}
// With its sign in front: "+3", "+0", "-2".
template<class Number>
std::string valueToString(Number value) {
    return (value >= 0 ? "+" : "") + engine::GeneralText(value);
}
template<class Number>
std::string valueToString(Number value, int decimals) {
    return (value >= 0 ? "+" : "") + engine::FixedText(value, decimals);
}

// Every place of one text in another.
std::string Replace(std::string text, std::string_view what, std::string_view with);
// The parts of a text that has marks between them.
std::vector<std::string> Split(std::string_view text, std::string_view mark);
// Tables and saved texts join several values with "：". Empty ones after the second are left out.
std::string CombineStrInfo(const std::string& first, const std::string& second, const std::string& third = "",
                           const std::string& fourth = "", const std::string& fifth = "");
inline std::vector<std::string> SplitStrInfo(const std::string& info) {
    return Split(info, "：");
}

// The game's seed, 0 until the first draw. The class of pupils, which it is saved with, sets this.
extern int& (*thisGameSeed)();
// Draws that come out the same when a saved game is continued, whatever else was drawn meanwhile: each makes
// a generator from the game's seed, takes one value, and moves the seed on by 1.
engine::Generator NextStaticGenerator();

inline engine::Random& Chance() {
    return engine::World::Current().Get<engine::Random>();
}
template<class List>
int Count(const List& list) {
    return static_cast<int>(list.size());
}

// One of a list, or the type's default when there is none.
template<class List>
typename List::value_type GetRandomOne(const List& list) {
    return list.empty() ? typename List::value_type{} : list[Chance().Range(0, Count(list))];
}
template<class List>
typename List::value_type GetStaticRandomOne(const List& list) {
    engine::Generator generator = NextStaticGenerator();
    return list.empty() ? typename List::value_type{} : list[generator.Below(Count(list))];
}

template<class T>
void Shuffle(std::vector<T>& list) {
    engine::Generator generator = Chance().Branch();
    for (int left = Count(list); left > 1;) {
        const int chosen = generator.Below(left--);
        std::swap(list[chosen], list[left]);
    }
}

} // namespace Expand
