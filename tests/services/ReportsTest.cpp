/*
 * Lets a child process abort to read the crash file it leaves behind, and starts the counter twice
 * in one world to see both starts counted in the settings.
 */
#include "services/Reports.h"

#include "engine/Settings.h"

#include <gtest/gtest.h>

#include <csignal>
#include <fstream>

TEST(Reports, TellHowTheGameBrokeDownAndLetItEnd) {
    // The process id keeps test runs at the same time out of each other's folder.
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("brookside-crash-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    const auto breakDown = [&] {
        CrashFile(folder).Start("0a1b");
        std::abort();
    };
    EXPECT_EXIT(breakDown(), testing::KilledBySignal(SIGABRT), "");
    std::string line;
    std::getline(std::ifstream(folder / "crash.txt"), line);
    EXPECT_TRUE(line.starts_with("game 0a1b, version ") && line.ends_with("signal 06")) << line;
    std::filesystem::remove_all(folder);
}

TEST(Reports, CountTheStarts) {
    engine::World world;
    for (int i = 0; i < 2; ++i) StartCounter().Start("key", "village");
    EXPECT_EQ(world.Get<engine::Settings>().GetInteger("Starts:village"), 2);
}
