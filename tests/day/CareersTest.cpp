// Teachers of all kinds live through their first classes. Fails when a number has drifted so far that one way
// of life makes the others pointless, or that there is nothing left to hope for, or to fear.

#include "engine/Record.h"
#include "support/Career.h"
#include "support/SideBySide.h"
#include "teacher/FameForVisits.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <numeric>
#include <ranges>

namespace {

using support::HomeworkToday;
using support::Memoirs;
using support::Teacher;

constexpr std::uint64_t Teachers = 3;
// The first class is short, and luck has a large part in it.
constexpr std::uint64_t FirstClasses = 8 * Teachers;
constexpr int Classes = 3;
constexpr int PupilsOfAClass = 6;
constexpr int DaysOfAYear = 8;

std::vector<Memoirs> Lives(std::size_t count, const std::function<Memoirs(std::uint64_t seed)>& live) {
    const auto answers = support::SideBySide(
        count, [&](std::size_t i) { return engine::WriteJson(engine::ToJson(live(i + 1))); });
    std::vector<Memoirs> lives;
    for (const support::Answer& each : answers) {
        if (each.status != 0) throw support::PlayFailure(each.text);
        lives.push_back(engine::FromJson<Memoirs>(engine::ParseJson(each.text)));
    }
    return lives;
}

// Averages of all teachers of a kind
struct Kind {
    double score = 0;
    double failures = 0;
    // Pupils of each class who went to a school of the county at least, and of the province
    double good[Classes]{}, splendid[Classes]{};
    double fame[Classes]{}, money[Classes]{};
    double friendship = 0;

    explicit Kind(Teacher teacher) {
        const auto lives = Lives(FirstClasses, [teacher](std::uint64_t seed) {
            // Each kind meets children of its own: the same ones would be the same luck for all.
            const std::uint64_t game = 100 * static_cast<std::uint64_t>(teacher) + seed;
            return support::Career(game, teacher).Live(seed <= Teachers ? Classes : 1);
        });
        for (const Memoirs& life : lives) {
            AddSchools(life, 0, 1.0 / FirstClasses);
            if (life.farewells.size() == Classes) Add(life);
        }
        std::printf("%-10s  score %6.0f, %.1f failures, friends %2.0f;", engine::NameOf(teacher).c_str(),
                    score, failures, friendship);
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
        const auto pupils =
            life.graduates | std::views::drop(PupilsOfAClass * ofClass) | std::views::take(PupilsOfAClass);
        const auto reached = [&](School school) {
            return static_cast<double>(
                std::ranges::count_if(pupils, [school](const auto& each) { return each.school >= school; }));
        };
        good[ofClass] += share * reached(School::县级普通中学);
        splendid[ofClass] += share * reached(School::省级普通中学);
    }
};

// The first classes of one kind of teacher
class Beginnings {
public:
    explicit Beginnings(Teacher teacher, const std::function<int()>& homework = {})
        : lives(Lives(FirstClasses, [&](std::uint64_t seed) {
              support::Career career(seed, teacher);
              if (homework) career.homework = homework;
              return career.Live(1);
          })) {}

    double Middle(auto value) const {
        std::vector<double> values;
        std::ranges::transform(lives, std::back_inserter(values), value);
        return support::Quantile(values, 0.5);
    }
    double Mean(auto value) const {
        const auto values = lives | std::views::transform(value);
        return std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(lives.size());
    }
    double Share(auto isTrue) const {
        return static_cast<double>(std::ranges::count_if(lives, isTrue)) / static_cast<double>(lives.size());
    }

private:
    std::vector<Memoirs> lives;
};

} // namespace

#if __has_feature(address_sanitizer)

// The other tests are about numbers from hundreds of lives, to which the sanitizers add nothing. They look at
// one life of each kind.
TEST(Careers, AreLivedThrough) {
    for (const auto& [teacher, name] : EnumerationValues(Teacher{}))
        EXPECT_EQ(support::Career(1, teacher).Live(1).graduates.size(), PupilsOfAClass) << name;
}

#else

TEST(Careers, EachWayOfLifeIsWorthLiving) {
    std::vector<Kind> kinds;
    for (const auto teacher : {Teacher::Expert, Teacher::Lecturer, Teacher::Countryman})
        kinds.emplace_back(teacher);
    const auto [worst, best] = std::ranges::minmax(kinds | std::views::transform(&Kind::score));
    // So few teachers differ by luck alone; hundreds of them come out even.
    EXPECT_GT(worst, best * 0.3);
    const auto average = [&](auto value) {
        const auto values = kinds | std::views::transform(value);
        return std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(kinds.size());
    };
    // The first class makes glad and sorry, the third one proud. Other children brought 1.9 to 2.3 and 0.9 to
    // 3.7 here.
    const double good = average([](const Kind& kind) { return kind.good[0]; });
    EXPECT_GT(good, 1.4);
    EXPECT_LT(good, 2.8);
    EXPECT_LT(average([](const Kind& kind) { return kind.splendid[0]; }), 0.6);
    EXPECT_GT(average([](const Kind& kind) { return kind.splendid[2]; }), 0.3);
    // One in a hundred lives has a bad year, so that three of them say little.
    EXPECT_LT(average([](const Kind& kind) { return kind.failures; }), 2);
    for (const Kind& kind : kinds) {
        // Parents open their doors, and old friends their hearts, before the second class leaves.
        EXPECT_GT(kind.fame[0], 80);
        EXPECT_GT(kind.fame[1], 250);
        EXPECT_GT(kind.friendship, 25);
        // There is always a roof that has to wait.
        EXPECT_LT(std::ranges::max(kind.money), 2000);
    }
}

// What the care of three years comes to, and that neither luck nor diligence alone decides it.
TEST(Careers, TheExamsPress) {
    // The easy papers ask for 800 and 2500, the hard ones for twice as much; a school of the town takes
    // whoever knows 4700, one of the county 14500. So few classes differ by luck, and the bounds leave room
    // for it.
    const struct {
        Teacher teacher;
        std::pair<double, double> exams[3];
    } cases[]{{Teacher::Careless, {{450, 900}, {1100, 2500}, {1500, 5000}}},
              {Teacher::Beginner, {{1000, 1800}, {2800, 6000}, {5500, 13000}}},
              {Teacher::Expert, {{1100, 2000}, {4200, 7500}, {9500, 22000}}}};
    for (const auto& each : cases) {
        const Beginnings lives(each.teacher);
        for (std::size_t exam = 0; exam < 3; ++exam) {
            const auto [least, most] = each.exams[exam];
            const double middle =
                lives.Middle([exam](const Memoirs& life) { return life.knowledge.at(exam); });
            std::printf("%s knows %.0f at exam %zu\n", engine::NameOf(each.teacher).c_str(), middle,
                        exam + 1);
            EXPECT_TRUE(middle > least && middle < most);
        }
        if (each.teacher == Teacher::Careless) continue;
        // Something is finished on most days, also in the second year.
        for (const int year : {1, 2})
            EXPECT_GE(lives.Middle([year](const Memoirs& life) { return life.DaysWithCourse(year); }), 2);
    }
}

// Who cares for the children and reads what there is to choose from still learns from the cards, not from
// sleep, and has a child to be afraid for.
TEST(Careers, LessonsMatterAndTestsCanBeFailed) {
    const Beginnings lives(Teacher::Caring);
    // Knowledge grows at night, and faster the more there is, so the third year is the hardest to hold.
    const double fewestLessonsAboveSleep[]{0.95, 0.85, 0.5};
    for (const int year : {1, 2, 3}) {
        const double lessons =
            lives.Mean([year](const Memoirs& life) { return life.LessonsAboveSleep(year); });
        std::printf("year %d: %.0f %% of the lessons above their night\n", year, 100 * lessons);
        EXPECT_GT(lessons, fewestLessonsAboveSleep[year - 1]);
    }
    const struct {
        double classesInDanger, mostKnowledge;
    } exams[]{{0.4, 2500}, {0.3, 8300}};
    for (std::size_t exam = 0; exam < std::size(exams); ++exam) {
        const double danger =
            lives.Share([exam](const Memoirs& life) { return life.ready.at(exam).at(2) < PupilsOfAClass; });
        const double knowledge =
            lives.Middle([exam](const Memoirs& life) { return life.knowledge.at(exam); });
        std::printf(
            "exam %zu: somebody fails the hardest paper in %.0f %% of the classes, the middle knows %.0f\n",
            exam + 1, 100 * danger, knowledge);
        EXPECT_GT(danger, exams[exam].classesInDanger);
        EXPECT_LT(knowledge, exams[exam].mostKnowledge);
    }
}

TEST(Careers, TwoSheetsEveryEveningAreTooMuch) {
    const Beginnings always(Teacher::Beginner, [] { return 2; });
    const Beginnings nowAndThen(Teacher::Beginner, [] { return HomeworkToday(Teacher::Expert); });
    const auto mood = [](const Memoirs& life) { return life.Mood(3); };
    const auto knowledge = [](const Memoirs& life) { return life.knowledge.at(2); };
    std::printf("mood %.0f and %.0f, knowledge %.0f and %.0f\n", always.Middle(mood), nowAndThen.Middle(mood),
                always.Middle(knowledge), nowAndThen.Middle(knowledge));
    EXPECT_LT(always.Middle(mood), 35);
    EXPECT_GT(nowAndThen.Middle(mood), 45);
    // With luck a little more, never half as much again.
    EXPECT_LT(always.Middle(knowledge), nowAndThen.Middle(knowledge) * 1.3);
}

// Who helps in the village can pay the first repair within a year, and see the parents in the second.
TEST(Careers, HelpIsRemembered) {
    constexpr int FirstRepair = 500, FirstHolidayOfYear2 = 14;
    const Beginnings lives(Teacher::Helper);
    EXPECT_GT(lives.Share([](const Memoirs& life) {
        return std::ranges::any_of(life.afternoons | std::views::take(DaysOfAYear + 1),
                                   [](const auto& day) { return day.money >= FirstRepair; });
    }),
              0.6);
    EXPECT_GT(lives.Share([](const Memoirs& life) {
        return life.afternoons.at(FirstHolidayOfYear2).fame > FameForVisits;
    }),
              0.8);
}

#endif
