// The teacher's screens, as the player uses them.

#include "cards/CardGameManager.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

TEST(TeacherScreens, SkillsShowLevelsAndWhatTheNextOneBrings) {
    support::GamePlayer play;
    const Ref<Player> player = Player::Instance();
    player->Fame = 100;
    player->GainPlayerPropertyExperience(PlayerPropertyType::渔, 15, false);
    // Set directly to the highest level of cooking, so that the screen has to show a skill without
    // a next step.
    player->GetPlayerProperty(PlayerPropertyType::厨)->CurrentLevel = 5;
    CardGameManager::Instance()->coinManager.money = 347;
    UIPanelManager::Instantce->ShowTheRestNormalUI();
    // The coins serve as a sign that the screen is up: once 347 can be read, there is something to
    // tap.
    play.Until("347");
    play.Tap("名声:100");
    play.Wait(1);
    for (const char* text : {"名声：100  出售物品的价格提高2.5%", "15/40",
                             "坐得住了，大鱼更肯咬钩（钓鱼值+5）", "等级5", "Max", "属性已经满级"}) {
        EXPECT_TRUE(play.Sees(text)) << text << "\n" << play.Texts();
    }
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_FALSE(play.Sees("属性已经满级"));

    player->Fame = 2000;
    // Opened again after the fame has changed, so the percentage has to be worked out anew.
    UIPanelManager::Instantce->ShowSkillPanel();
    play.Until("出售物品的价格提高30%");
}

TEST(TeacherScreens, TheBookOfAchievementsKeepsItsSecrets) {
    support::GamePlayer play;
    AchivementManager::Instance()->DoAchivement("满汉全席");
    UIPanelManager::Instantce->ShowTheRestNormalUI();
    play.Tap("成就");
    play.Wait(5);
    // Reached, open, hidden.
    EXPECT_TRUE(play.Sees("做菜的营养多一成"));
    // An open achievement shows its name but not its reward; a hidden one does not even show its
    // name.
    EXPECT_TRUE(play.Sees("年年有鱼"));
    EXPECT_FALSE(play.Sees("钓鱼值+5"));
    EXPECT_FALSE(play.Sees("为了减肥"));
    for (const Achivement& each : AchivementManager::Instance()->AchivementList) {
        if (each.achivementCatory == AchivementCatory::普通) EXPECT_TRUE(play.Sees(each.AchivementName));
    }
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_FALSE(play.Sees("年年有鱼"));
}

TEST(TeacherScreens, AchievementsAreToldOneAfterAnother) {
    support::GamePlayer play;
    // Both are granted at the same moment and must queue: the first is seen after 1 second, the
    // second after 5, and neither after 9.
    AchivementManager::Instance()->DoAchivement("桃李满园");
    AchivementManager::Instance()->DoAchivement("游戏通关");
    play.Wait(1);
    EXPECT_TRUE(play.Sees("桃李满园"));
    EXPECT_FALSE(play.Sees("游戏通关"));
    play.Wait(4);
    EXPECT_FALSE(play.Sees("桃李满园"));
    EXPECT_TRUE(play.Sees("游戏通关"));
    play.Wait(4);
    EXPECT_FALSE(play.Sees("游戏通关"));
    // The queue has run empty by now, and a later achievement must still start it again.
    AchivementManager::Instance()->DoAchivement("博爱");
    play.Until("博爱");
}
