// A hundred whole games, played at once on all processors: what they ended with, and where they came to
// grief.
//
//     hundred [GAMES] [FIRST_SEED] [PROCESSES]
//
// A game that fails, crashes or hangs leaves a folder with its last save and a script that plays on from
// there to the same moment; its first line is the command.

#include "engine/Record.h"
#include "support/LongGame.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <iomanip>
#include <iostream>
#include <numeric>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using support::LongGame;

namespace {

constexpr int Days = 66;
constexpr unsigned LongestGame = 1800;

std::filesystem::path FolderOf(int seed) {
    return std::filesystem::temp_directory_path() / ("brookside-game-" + std::to_string(seed));
}

// In a process of its own. What the game has to say goes to a file.
int PlayOne(int seed) {
    const std::filesystem::path folder = FolderOf(seed);
    std::filesystem::create_directories(folder);
    if (!std::freopen((folder / "log").c_str(), "w", stderr)) return 1;
    alarm(LongestGame);
    try {
        const LongGame::Ending ending = LongGame(static_cast<std::uint64_t>(seed), folder).Play(Days);
        std::ofstream(folder / "ending") << engine::WriteJson(engine::ToJson(ending));
        return 0;
    } catch (const std::exception& failure) {
        std::cout << "\nGame " << seed << ": " << failure.what() << std::endl;
        return 1;
    }
}

LongGame::Ending ReadEnding(int seed) {
    std::ifstream file(FolderOf(seed) / "ending");
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    return engine::FromJson<LongGame::Ending>(engine::ParseJson(text));
}

struct Column {
    const char* name;
    std::function<double(const LongGame::Ending&)> value;
};

double MeanGrade(const LongGame::Ending& ending) {
    double sum = 0;
    for (const StudentMiddleExamResult& each : ending.graduates) sum += each.Grade;
    return sum / static_cast<double>(ending.graduates.size());
}

void Print(const std::vector<LongGame::Ending>& endings) {
    const Column columns[] = {
        {"mean grade", MeanGrade},
        {"fame", [](const auto& ending) { return ending.fame; }},
        {"money", [](const auto& ending) { return ending.money; }},
        {"final score", [](const auto& ending) { return ending.score; }},
        {"achievements", [](const auto& ending) { return ending.achivements; }},
        {"times continued", [](const auto& ending) { return ending.sessions - 1; }},
        {"taps", [](const auto& ending) { return ending.taps; }},
        {"most taps at once", [](const auto& ending) { return ending.mostTaps; }},
        {"hours of play", [](const auto& ending) { return ending.hours; }},
    };
    std::cout << std::fixed << std::setprecision(1) << "\n"
              << std::setw(20) << "" << std::setw(10) << "average" << std::setw(10) << "lowest"
              << std::setw(10) << "highest" << "\n";
    for (const Column& column : columns) {
        std::vector<double> values;
        std::ranges::transform(endings, std::back_inserter(values), column.value);
        const auto [lowest, highest] = std::ranges::minmax(values);
        const double mean =
            std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(values.size());
        std::cout << std::setw(20) << column.name << std::setw(10) << mean << std::setw(10) << lowest
                  << std::setw(10) << highest << "\n";
    }
    std::cout << "\nWhere the children went:\n";
    for (const auto& [school, name] : EnumerationValues(School{})) {
        int count = 0;
        for (const LongGame::Ending& ending : endings)
            count += static_cast<int>(
                std::ranges::count(ending.graduates, school, &StudentMiddleExamResult::school));
        std::cout << std::setw(6) << count << " " << name << "\n";
    }
    std::cout << "\nButtons that nobody pressed by chance:\n";
    std::map<std::string, std::size_t> leftAlone;
    for (const LongGame::Ending& ending : endings) {
        for (const std::string& button : ending.neverPressed) ++leftAlone[button];
    }
    for (const auto& [button, count] : leftAlone) {
        // A screen that is itself a button is part of others.
        const bool isPart = button.find('/') == std::string::npos;
        if (count == endings.size() && !isPart && !button.starts_with("TestArea/"))
            std::cout << "  " << button << "\n";
    }
}

} // namespace

int main(int count, char** values) {
    const auto number = [&](int index, int otherwise) {
        return count > index ? std::atoi(values[index]) : otherwise;
    };
    const int games = number(1, 100), first = number(2, 1);
    const int processes = number(3, static_cast<int>(std::thread::hardware_concurrency()));
    const auto start = std::chrono::steady_clock::now();

    std::map<pid_t, int> running;
    std::vector<LongGame::Ending> endings;
    int failed = 0;
    for (int next = first; next < first + games || !running.empty();) {
        if (next < first + games && static_cast<int>(running.size()) < processes) {
            const pid_t process = fork();
            if (process == 0) std::exit(PlayOne(next));
            running[process] = next++;
            continue;
        }
        int status = 0;
        const auto ended = running.find(wait(&status));
        const int seed = ended->second;
        running.erase(ended);
        if (status == 0) {
            endings.push_back(ReadEnding(seed));
            std::filesystem::remove_all(FolderOf(seed));
            const LongGame::Ending& ending = endings.back();
            std::cout << "Game " << seed << ": mean grade " << std::lround(MeanGrade(ending)) << ", fame "
                      << ending.fame << ", money " << ending.money << ", score " << ending.score << std::endl;
        } else {
            ++failed;
            std::cout << "Game " << seed << " failed";
            if (WIFSIGNALED(status)) std::cout << " with signal " << WTERMSIG(status);
            std::cout << "; see " << FolderOf(seed).string() << std::endl;
        }
    }
    if (!endings.empty()) Print(endings);
    const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
    std::cout << "\n"
              << endings.size() << " games ended well, " << failed << " failed, in "
              << std::lround(time.count()) << " s.\n";
    return failed == 0 ? 0 : 1;
}
