// Good teachers with different loves live through three classes. Fails when a number has drifted so far that
// one way of life makes the others pointless, or that there is nothing left to hope for, or to fear.

#include "support/Career.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <numeric>
#include <ranges>

namespace {

using support::Memoirs;
using support::Passion;

#if __has_feature(address_sanitizer)
constexpr std::uint64_t Teachers = 2;
#else
constexpr std::uint64_t Teachers = 3;
#endif
// The first class is short, and luck has a large part in it.
constexpr std::uint64_t FirstClasses = 4 * Teachers;
constexpr int Classes = 3;
constexpr std::size_t PupilsOfAClass = 6;

// Averages of all teachers of a kind
struct Kind {
    double score = 0;
    double failures = 0;
    // Pupils of each class who went to a school of the county at least, and of the province
    double good[Classes]{}, splendid[Classes]{};
    double fame[Classes]{}, money[Classes]{};
    double friendship = 0;

    explicit Kind(Passion passion) {
        for (std::uint64_t seed = 1; seed <= FirstClasses; ++seed) {
            const bool staysOn = seed <= Teachers;
            const Memoirs life = support::Career(seed, passion).Live(staysOn ? Classes : 1);
            AddSchools(life, 0, 1.0 / FirstClasses);
            if (staysOn) Add(life);
        }
        std::printf("%-10s  score %6.0f, friends %2.0f;", engine::NameOf(passion).c_str(), score, friendship);
        for (int i = 0; i < Classes; ++i)
            std::printf("  class %d: %.1f good, %.1f splendid, fame %4.0f, money %4.0f", i + 1, good[i],
                        splendid[i], fame[i], money[i]);
        std::printf("\n");
    }

private:
    void Add(const Memoirs& life) {
        constexpr double Share = 1.0 / Teachers;
        score += Share * life.score;
        failures += Share * static_cast<double>(std::ranges::count(life.ranks, ExamRank::不及格));
        friendship += Share * life.farewells.back().bonds;
        for (int i = 0; i < Classes; ++i) {
            if (i > 0) AddSchools(life, i, Share);
            fame[i] += Share * life.farewells[static_cast<std::size_t>(i)].fame;
            money[i] += Share * life.farewells[static_cast<std::size_t>(i)].money;
        }
    }

    void AddSchools(const Memoirs& life, int ofClass, double share) {
        const auto pupils = life.graduates |
                            std::views::drop(PupilsOfAClass * static_cast<std::size_t>(ofClass)) |
                            std::views::take(PupilsOfAClass);
        const auto reached = [&](School school) {
            return static_cast<double>(
                std::ranges::count_if(pupils, [school](const auto& each) { return each.school >= school; }));
        };
        good[ofClass] += share * reached(School::县级普通中学);
        splendid[ofClass] += share * reached(School::省级普通中学);
    }
};

} // namespace

TEST(Careers, EachWayOfLifeIsWorthLiving) {
    std::vector<Kind> kinds;
    for (const auto& passion : EnumerationValues(Passion{})) kinds.emplace_back(passion.value);
    const auto [worst, best] = std::ranges::minmax(kinds | std::views::transform(&Kind::score));
    // So few teachers differ by luck alone; hundreds of them come out even.
    EXPECT_GT(worst, best * 0.5);
    const auto average = [&](auto value) {
        const auto values = kinds | std::views::transform(value);
        return std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(kinds.size());
    };
    // The first class makes glad and sorry, the third one proud.
    const double good = average([](const Kind& kind) { return kind.good[0]; });
    EXPECT_GT(good, 1.5);
    EXPECT_LT(good, 5.8);
    EXPECT_LT(average([](const Kind& kind) { return kind.splendid[0]; }), 2);
    EXPECT_GT(average([](const Kind& kind) { return kind.splendid[2]; }), 0.3);
    for (const Kind& kind : kinds) {
        EXPECT_LT(kind.failures, 2);
        // Parents open their doors, and old friends their hearts, before the second class leaves.
        EXPECT_GT(kind.fame[0], 80);
        EXPECT_GT(kind.fame[1], 250);
        EXPECT_GT(kind.friendship, 25);
        // There is always a roof that has to wait.
        EXPECT_LT(std::ranges::max(kind.money), 2000);
    }
}

// Who knows nothing of the teacher's desk can hope for the easy paper of the first year, and for no other.
TEST(Careers, BeginnersHaveSomethingToFear) {
    constexpr std::uint64_t Beginners = 48;
    double ready[2][3]{};
    for (std::uint64_t seed = 1; seed <= Beginners; ++seed) {
        support::Career career(seed, Passion::Everything);
        career.isBeginner = true;
        const Memoirs life = career.Live(1);
        for (int year = 0; year < 2; ++year)
            for (int paper = 0; paper < 3; ++paper)
                ready[year][paper] += static_cast<double>(life.ready.at(year).at(paper)) / Beginners;
    }
    for (const auto& year : ready) {
        std::printf("of six, %.1f, %.1f and %.1f are ready for the three papers\n", year[0], year[1],
                    year[2]);
    }
    EXPECT_GT(ready[0][0], 4);
    EXPECT_LT(ready[0][1], 2);
    EXPECT_LT(ready[1][0], 3);
}
