#pragma once

#include "engine/JsonText.h"
#include "engine/NumberText.h"
#include "engine/Random.h"

#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Small things that the whole game needs: numbers as the player reads them, and one pick out of many.
class Expand {
public:
    // 0.256 gives "26%", with one decimal "25.6%".
    template<class Number>
    static std::string ToPercentStr(Number value, int decimals = 0) {
        return engine::FixedText(value * 100, decimals) + "%";
    }
    // With its sign in front: "+3", "+0", "-2".
    template<class Number>
    static std::string valueToString(Number value) {
        return (value >= 0 ? "+" : "") + engine::GeneralText(value);
    }
    template<class Number>
    static std::string valueToString(Number value, int decimals) {
        return (value >= 0 ? "+" : "") + engine::FixedText(value, decimals);
    }
    // Every place of one text in another.
    static std::string Replace(std::string text, std::string_view what, std::string_view with);
    // The parts of a text that has marks between them.
    static std::vector<std::string> Split(std::string_view text, std::string_view mark);
    // Tables and saved texts join several values with "：". Empty ones after the second are left out.
    static std::string CombineStrInfo(const std::string& first, const std::string& second,
                                      const std::string& third = "", const std::string& fourth = "",
                                      const std::string& fifth = "");
    static std::vector<std::string> SplitStrInfo(const std::string& info) { return Split(info, "："); }
    // A real loses its fraction; what is no number is 0.
    static int ToInt(const engine::Json& value);

    // One of a list, or the type's default when there is none.
    template<class List>
    static typename List::value_type GetRandomOne(const List& list) {
        return list.empty() ? typename List::value_type{} : list[Chance().Range(0, Count(list))];
    }

    template<class T>
    static void Shuffle(std::vector<T>& list) {
        engine::Generator generator = Chance().Branch();
        for (int left = Count(list); left > 1;) {
            const int chosen = generator.Below(left--);
            std::swap(list[chosen], list[left]);
        }
    }

    // Draws that come out the same when a saved game is continued, whatever else was drawn meanwhile: each
    // makes a generator from the game's seed, takes one value, and moves the seed on by 1.
    template<class List>
    static typename List::value_type GetStaticRandomOne(const List& list) {
        engine::Generator generator = NextStaticGenerator();
        return list.empty() ? typename List::value_type{} : list[generator.Below(Count(list))];
    }
    static engine::Generator NextStaticGenerator();

    // The game's seed, 0 until the first draw. The class of pupils, which it is saved with, sets this.
    static int& (*thisGameSeed)();

    // Two streams of chance, each with a seed of its own.
    static void SetRandomSeed(int seed);
    static void SetRandomSeed2TrueRandom(int seed);
    static int GetRandom(int min, int max, bool bySeedStatic);
    static float GetRandom(float min, float max, bool bySeedStatic);
    template<class List>
    static typename List::value_type GetRandom(const List& list, bool isStatic) {
        return list[GetRandom(0, Count(list), isStatic)];
    }
    template<class List>
    static typename List::value_type GetRandomArray(const List& list, bool bySeedStatic,
                                                    typename List::value_type whenEmpty) {
        return list.empty() ? whenEmpty : GetRandom(list, bySeedStatic);
    }
    // Per cent.
    template<class Number>
    static bool GetProbability(Number value, bool bySeedStatic) {
        return GetRandom(Number{0}, Number{100}, bySeedStatic) < value;
    }
    static bool Probability(int weight, bool bySeedStatic) { return GetProbability(weight, bySeedStatic); }
    static int GetRandomByWeight(std::span<const int> weights, bool bySeedStatic);
    template<class List>
    static typename List::value_type GetRandomByWeight(const List& list, std::span<const int> weights,
                                                       bool bySeedStatic) {
        return list[GetRandomByWeight(weights, bySeedStatic)];
    }
    // The element that lies so far through the list: 0 is the first, just below 1 the last.
    template<class List>
    static typename List::value_type GetOneByFloat(const List& list, float value) {
        return list[IndexByFloat(Count(list), value)];
    }

private:
    static engine::Random& Chance() { return engine::World::Current().Get<engine::Random>(); }
    template<class List>
    static int Count(const List& list) {
        return static_cast<int>(list.size());
    }
    static int IndexByFloat(int count, float value);
};
