/*
 * Checks how texts are joined and split, and that tables and pictures are found by name. The
 * lookups get by with a bare World, the lesson pictures are tried in a running game.
 */
#include "day/GameManager.h"

#include "classroom/TripleGameElementType.h"
#include "engine/Log.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

TEST(Expand, JoinsAndSplitsTexts) {
    EXPECT_EQ(Expand::CombineStrInfo("a", "b"), "a：b");
    EXPECT_EQ(Expand::CombineStrInfo("a", "b", "", "d"), "a：b：d");
    // Splitting keeps the empty part that joining leaves out, so the two don't undo each other.
    EXPECT_EQ(Expand::SplitStrInfo("a：：b"), (std::vector<std::string>{"a", "", "b"}));
    EXPECT_EQ(Expand::SplitStrInfo(""), std::vector<std::string>{""});
}

TEST(GameManager, ReadsTablesBeforeItIsStarted) {
    World world;
    engine::log::Capture capture;
    EXPECT_TRUE(GameManager::LoadXml("AchivementSetting"));
    EXPECT_EQ(capture.Lines().size(), 0u);
    EXPECT_FALSE(GameManager::LoadXml("NoSuchTable"));
    EXPECT_TRUE(capture.Contains("NoSuchTable"));
    EXPECT_TRUE(GameManager::GetGoodImg("白菜"));
    EXPECT_FALSE(GameManager::GetGoodImg("NoSuchGood"));
}

TEST(GameManager, HasPicturesForWhatLessonsGive) {
    support::GamePlayer play;
    for (const auto& type : EnumerationValues(TripleGameElementType{})) {
        // The order of the enumeration counts: types before Tea must have a picture, Tea and those
        // after it must have none.
        EXPECT_EQ(GetTripleGameElementSprite(type.value) != nullptr, type.value < TripleGameElementType::Tea)
            << type.name;
    }
}
