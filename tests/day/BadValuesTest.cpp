// What no game ever saves: each member of the saved game gets values that only damage or a curious hand
// leaves there. The game says no, or a child lives on with them into the next day; it never crashes, hangs or
// fills the memory.
//
// A run tries some of the members. All of them, after adding one: BAD_VALUES=all tests
// --gtest_filter='BadValues*'

#include "base/SaverManager.h"
#include "day/GameManager.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"
#include "support/SideBySide.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <sys/resource.h>
#include <unistd.h>

using engine::Json;

namespace {

constexpr unsigned LongestTry = 180;
constexpr rlim_t MostMemory = 4'000'000'000;
// One in so many, as a rule.
constexpr std::size_t UsualStep = 12;

using Place = Json::json_pointer;
// Where a member stands in a record, by the names that lead there: once in each element of a list.
using Places = std::map<std::string, std::vector<Place>>;

void Gather(const Json& value, const Place& place, const std::string& name, Places& places) {
    if (!name.empty()) places[name].push_back(place);
    if (value.is_object()) {
        for (const auto& [key, member] : value.items()) Gather(member, place / key, name + "." + key, places);
    } else if (value.is_array()) {
        for (std::size_t i = 0; i < value.size(); ++i) Gather(value[i], place / i, name + "[]", places);
    }
}

// Of the same kind: to others the game simply says no.
std::vector<Json> BadValuesFor(const Json& value) {
    if (value.is_number_float()) return {-1e9, 1e300};
    if (value.is_number()) return {-1, 1'000'000, 2'000'000'000};
    if (value.is_array()) return {Json::array(), Json::array({nullptr})};
    if (value.is_string()) return {""};
    return {nullptr};
}

struct Case {
    std::string name;
    std::string store;
};

std::vector<Case> CasesFor(const std::vector<SaverKeyValuePairs>& records) {
    std::vector<Case> cases;
    for (const SaverKeyValuePairs& record : records) {
        const Json whole = engine::ParseJson(record.data);
        Places places;
        Gather(whole, Place(), "", places);
        for (const auto& [name, where] : places) {
            for (const Json& value : BadValuesFor(whole.at(where.front()))) {
                Json damaged = whole;
                for (const Place& place : where) damaged[place] = value;
                Json store = Json::object();
                for (const auto& [key, data] : records)
                    store[key] = engine::WriteJson(key == record.key ? engine::WriteJson(damaged) : data);
                cases.push_back(
                    {record.key + name + " = " + engine::WriteJson(value), engine::WriteJson(store)});
            }
        }
    }
    return cases;
}

void LiveUntilDay(support::GamePlayer& play, int day) {
    support::AutoPlayer child(play, 3);
    child.avoided = {"Normal/Again"}; // deletes the game
    child.waysOn = {"收下",     "回家睡觉", "知道了", "了解",         "结束今天",
                    "自由活动", "继续",     "去教室", "我会了，跳过", "出牌"};
    child.PlayUntil([&] { return GameManager::Instance()->Timer.AbsoluteDay >= day; }, 3600,
                    "the day does not end");
}

std::vector<SaverKeyValuePairs> SomeGame() {
    support::GamePlayer play({.title = true});
    play.Tap("新的开始");
    LiveUntilDay(play, 4);
    SaverManager::Instance()->SaverCurrentGameData();
    return SaverManager::Instance()->CurrentGameSaveFile.valuePairs;
}

// In a process of its own.
void Try(const std::string& store, const std::filesystem::path& folder) {
    const rlimit memory{MostMemory, MostMemory};
    setrlimit(RLIMIT_AS, &memory);
    alarm(LongestTry);
    if (!std::freopen("/dev/null", "w", stderr)) throw std::runtime_error("errors cannot be hidden");
    std::filesystem::create_directories(folder);
    std::ofstream(folder / "CurrentGameSaver.txt") << store;
    try {
        support::GamePlayer play({.store = folder, .title = true});
        play.Tap("继续");
        play.Wait(1);
        if (!play.CanTap("新的开始")) LiveUntilDay(play, GameManager::Instance()->Timer.AbsoluteDay + 1);
    } catch (const support::PlayFailure&) {
        // Odd values may well make an odd game.
    }
}

} // namespace

TEST(BadValues, AreRefusedOrLivedWith) {
#if __has_feature(address_sanitizer)
    GTEST_SKIP() << "each try may only take little memory, and numbers beyond all bounds are cut off";
#endif
    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("brookside-values-" + std::to_string(getpid()));
    const std::vector<Case> cases = CasesFor(SomeGame());
    const std::size_t step = std::getenv("BAD_VALUES") ? 1 : UsualStep;
    const auto answers = support::SideBySide((cases.size() + step - 1) / step, [&](std::size_t piece) {
        Try(cases[piece * step].store, folder / std::to_string(piece));
        return "";
    });
    for (std::size_t i = 0; i < answers.size(); ++i)
        EXPECT_EQ(answers[i].status, 0) << cases[i * step].name << "\n" << answers[i].text;
    std::filesystem::remove_all(folder);
}
