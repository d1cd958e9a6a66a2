// People who know nothing of the game live in it.

#include "day/GameManager.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"
#include "support/LongGame.h"

#include <gtest/gtest.h>

#include <unistd.h>

TEST(AutoPlayer, LivesThroughDays) {
    for (const std::uint64_t seed : {1, 2, 3}) {
        support::GamePlayer play({.seed = seed, .title = true});
        support::AutoPlayer somebody(play, seed);
        somebody.avoided = {"Normal/Again"}; // deletes the game
        const Ref<GameManager> game = GameManager::Instance();
        somebody.PlayUntil([&] { return game->Timer.AbsoluteDay > 10; }, 7200, "ten days do not pass");
        play.Restart();
        // Asks for the manager anew, because `game` was taken before the restart. Passing day 12
        // shows that the continued game still moves on from where it was saved.
        somebody.PlayUntil([] { return GameManager::Instance()->Timer.AbsoluteDay > 12; }, 3600,
                           "a continued game stands still");
    }
}

// A few of the hundred that `hundred` plays.
class WholeGames : public testing::TestWithParam<int> {};

TEST_P(WholeGames, EndWithEighteenGraduates) {
    // The process id keeps test processes that run at the same time out of each other's saved
    // games.
    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("brookside-game-" + std::to_string(getpid()));
    support::LongGame game(static_cast<std::uint64_t>(GetParam()), folder);
    // Seed 2 is played by a beginner, who must also bring all eighteen pupils to the end. Under
    // the address sanitizer only seed 1 runs, so this teacher is left out there.
    if (GetParam() == 2) game.teacher = support::Teacher::Beginner;
    game.mostTapsToStroll = 20;
    EXPECT_EQ(game.Play(66).graduates.size(), 18u);
    std::filesystem::remove_all(folder);
}

#if __has_feature(address_sanitizer)
INSTANTIATE_TEST_SUITE_P(Seeds, WholeGames, testing::Values(1));
#else
INSTANTIATE_TEST_SUITE_P(Seeds, WholeGames, testing::Values(1, 2));
#endif
