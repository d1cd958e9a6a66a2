// How often a new player has to tap before the first card lies on the board.

#include "cards/CardGameManager.h"
#include "speech/DialougeBox.h"
#include "speech/InductionBox.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

namespace {

// Whatever the game waits for, the surest first. Nobody taps twice on a button that is leaving.
const std::vector<std::string> Ways{"收好这封信", "#Envelope", "信件",       "继续",     "关闭",  "去教室",
                                    "#Left",      "#Middle",   "就上这门课", "#Choice1", "#GoOn", "#Course"};

bool WaitsForThePage(const engine::World& world) {
    const auto* line = world.Find<DialougeBox>();
    const auto* guide = world.Find<InductionBox>();
    return (line && line->ClickerContinueIsReady) || (guide && guide->isReadyToClick);
}

} // namespace

TEST(FirstMorning, TakesNoMoreThan40Taps) {
    support::GamePlayer play({.title = true});
    play.Tap("新的开始");
    std::vector<std::string> taps;
    const DealtCards& hand = CardGameManager::Instance()->table.hand;
    while (hand.empty()) {
        play.Wait(3);
        if (WaitsForThePage(play.GetWorld())) {
            taps.push_back("page: " + play.Texts().substr(0, 60));
            play.Press({960, 300});
            continue;
        }
        const auto way = std::ranges::find_if(Ways, [&](const auto& each) { return play.CanTap(each); });
        if (way == Ways.end()) continue;
        taps.push_back(*way);
        play.Tap(*way);
        ASSERT_LT(taps.size(), 60u);
    }
    EXPECT_LE(taps.size(), 40u) << testing::PrintToString(taps);
}
