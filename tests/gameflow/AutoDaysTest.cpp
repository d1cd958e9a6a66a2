// Somebody who knows nothing of the game taps through days of it.

#include "gameflow/GameManager.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

TEST(AutoPlayer, LivesThroughDays) {
    for (const std::uint64_t seed : {1, 2, 3}) {
        support::GamePlayer play({.seed = seed, .title = true});
        support::AutoPlayer somebody(play, seed);
        somebody.avoided = {"Normal/Again"}; // deletes the game
        const Ref<GameManager> game = GameManager::Instance();
        somebody.PlayUntil([&] { return game->Timer.AbsoluteDay > 10; }, 3600, "ten days do not pass");
        play.Restart();
        somebody.PlayUntil([] { return GameManager::Instance()->Timer.AbsoluteDay > 12; }, 3600,
                           "a continued game stands still");
    }
}
