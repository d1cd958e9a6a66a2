#include "support/GamePlayer.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

TEST(TestArea, IsOnlyThereForThoseWhoAskForIt) {
    support::GamePlayer usual;
    EXPECT_FALSE(usual.Sees("GM"));
}

TEST(TestArea, FoldsAndHelps) {
    support::GamePlayer play({.arguments = {"--debug"}});
    const int money = Player::Instance()->Money;
    EXPECT_FALSE(play.Sees("钱 +100"));
    play.Tap("展开所有GM");
    play.Tap("钱 +100");
    EXPECT_EQ(Player::Instance()->Money, money + 100);
    play.Tap("隐藏所有GM");
    EXPECT_FALSE(play.Sees("钱 +100"));
}
