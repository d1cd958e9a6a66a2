// The teacher's points, skills and achievements.

#include "teacher/Player.h"

#include "base/ManagerOfManagers.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "engine/Settings.h"
#include "speech/DialogeManeger.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Earnings.h"

#include <gtest/gtest.h>

namespace {

// The game player stands first because members are built in the order of their declaration, and
// the references after it look up managers of the running game.
class PlayerTest : public testing::Test {
protected:
    // Gains silently and returns the level reached. A value of 0 is useful too: it lets experience
    // that is already saved up pay for the next level.
    int Experience(PlayerPropertyType type, int value) {
        player.GainPlayerPropertyExperience(type, value, false);
        return player.GetPlayerProperty(type)->CurrentLevel;
    }

    support::GamePlayer play;
    GameManager& game = *GameManager::Instance();
    AchivementManager& achivements = *AchivementManager::Instance();
    Player& player = *Player::Instance();
};

// Goes all the way through the written JSON text and not just the tree, so a value that is lost in
// writing or parsing shows up as a difference.
template<class Record>
Record SavedAndRead(const Record& record) {
    return engine::FromJson<Record>(engine::ParseJson(engine::WriteJson(engine::ToJson(record))));
}

} // namespace

TEST_F(PlayerTest, SpendsBothOrNothing) {
    player.ActionPoint = 5;
    player.Money = 1000;
    // The money would do, but 5 points do not cover 10, so the refusal speaks of strength.
    EXPECT_FALSE(player.TryConsumActionAndMoney(10, 50));
    play.Until("体力不足啦！");
    EXPECT_FALSE(player.TryConsumAction(6));
    player.ActionPoint = 50;
    player.Money = 20;
    EXPECT_FALSE(player.TryConsumActionAndMoney(10, 50));
    play.Until("资金不足啦！");
    // A price without any strength cost is still checked against the money.
    EXPECT_FALSE(player.TryConsumActionAndMoney(0, 50));
    EXPECT_FALSE(player.TryConsumMoney(21));
    play.Until("资金不足啦！");
    EXPECT_TRUE(player.TryConsumActionAndMoney(0, 0));
    // The refusals above took nothing, not even the half that could have been paid.
    EXPECT_EQ(player.ActionPoint, 50);
    EXPECT_EQ(player.Money, 20);

    EXPECT_TRUE(player.TryConsumActionAndMoney(10, 5));
    EXPECT_TRUE(player.TryConsumAction(30));
    EXPECT_TRUE(player.TryConsumMoney(15));
    // 50 - 10 - 30 = 10 points and 20 - 5 - 15 = 0 money; spending the very last coin is allowed.
    EXPECT_EQ(player.ActionPoint, 10);
    EXPECT_EQ(player.Money, 0);
    // Unlike the Try methods this one does not refuse: 30 from 10 stops at 0.
    player.ConsumAction(30);
    EXPECT_EQ(player.ActionPoint, 0);

    // An event may leave less than nothing; what asks for none is still open, and no price pays the teacher.
    player.ActionPoint = -3;
    player.Money = 10;
    EXPECT_TRUE(player.TryConsumActionAndMoney(0, 4));
    // Negative costs are granted but change nothing, so the money stays at the 10 - 4 = 6 that the
    // line before left.
    EXPECT_TRUE(player.TryConsumActionAndMoney(-5, -5));
    EXPECT_TRUE(player.TryConsumMoney(-5));
    EXPECT_FALSE(player.TryConsumAction(1));
    EXPECT_EQ(player.ActionPoint, -3);
    EXPECT_EQ(player.Money, 6);

    // The maximum is 100 plus the bonus, cut to a whole number: 120. A single recovery may go
    // beyond it, hence 125.
    player.buffValue.最大体力 = 20.7f;
    player.ActionPointRecoverAll();
    player.ActionPointRecover(5);
    EXPECT_EQ(player.ActionPoint, 125);
}

TEST_F(PlayerTest, FameHasTitlesAndNeverGoesBelowZero) {
    // The values lie on both sides of 200, 600 and 1500, where a new title begins; 1000 itself
    // already has the next one.
    const std::pair<int, const char*> titles[] = {
        {199, "（默默无闻）"},  {200, "（小有名气）"},  {599, "（小有名气）"},  {600, "（声名鹊起）"},
        {1000, "（赫赫有名）"}, {1499, "（赫赫有名）"}, {1500, "（家喻户晓）"},
    };
    for (const auto& [fame, title] : titles) {
        player.Fame = fame;
        EXPECT_EQ(player.GetFameDiscript(), title);
    }
    player.Fame = 100;
    player.GainFame(-300);
    EXPECT_EQ(player.Fame, 0);
    // The fame stops at 0, but the earnings book the full loss. Setting Fame directly, as above,
    // leaves them untouched.
    EXPECT_EQ(Earnings::Instance()->FourYearFame, -300);
}

TEST_F(PlayerTest, TellsWhatWasGained) {
    player.GainFameAndDisplay(30);
    player.GainFameAndDisplay(-20);
    player.GainMoneyAndDisplay(5);
    player.ActionPointRecoverAndDisplay(10);
    player.GainPlayerPropertyExperience(PlayerPropertyType::厨, 8, true);
    // The lines stay in the order of the gains, and a loss carries its own sign without a second
    // one.
    EXPECT_EQ(DialogeManeger::Instance()->RewardStack,
              (std::vector<std::string>{"名声+30", "名声-20", "获得资金：5", "体力恢复10点", "厨艺+8"}));
    EXPECT_EQ(player.Fame, 10);
    EXPECT_EQ(player.Money, 305);
    // The teacher starts with 100 points, so a recovery may exceed the maximum here as well.
    EXPECT_EQ(player.ActionPoint, 110);
}

TEST_F(PlayerTest, ANewGameBeginsWithTheSameTeacher) {
    player.GainMoneyAndSound(50);
    Experience(PlayerPropertyType::教, 60);
    // Makes sure that the lesson experience has really brought a bonus; otherwise the reset below
    // would prove nothing.
    EXPECT_EQ(player.buffValue.最大体力, 5);
    player.SetPlayer();
    EXPECT_EQ(player.playerProperties.size(), 5u);
    EXPECT_EQ(player.GetPlayerProperty(PlayerPropertyType::教)->CurrentLevel, 1);
    // Compared as a whole, so a bonus that a new game forgets to clear is found whichever field it
    // is in.
    EXPECT_EQ(player.buffValue, BuffValue());
    EXPECT_EQ(player.ActionPoint, 100);
    EXPECT_EQ(player.Money, 300);
    EXPECT_EQ(player.PlayerName, "林老师");
}

TEST_F(PlayerTest, WhoeverComesBackToTheTitleBeginsWithNothing) {
    player.GainMoneyAndSound(50);
    // The record is handed out by reference, so this marks the stored one.
    achivements.GetAchivementRecord("有车一族").AchivementAchived = true;
    DialogeManeger::Instance()->NpcThatHadMeet = {"吴老八"};
    DialogeManeger::Instance()->RewardStackAdd("获得资金：50");
    // One call has to clear the state of several managers: the player's statistic, the
    // achievements, the people met and the waiting rewards.
    ManagerOfManagers::Instance()->InitManagers();
    EXPECT_EQ(player.MoneyGainStatistic, 0);
    EXPECT_FALSE(achivements.CheckAchivementIsAchived("有车一族"));
    EXPECT_TRUE(DialogeManeger::Instance()->NpcThatHadMeet.empty());
    EXPECT_TRUE(DialogeManeger::Instance()->RewardStack.empty());
}

TEST_F(PlayerTest, TakesItsNameFromTheSettingsUnlessItWouldBreakTexts) {
    engine::Settings& settings = play.GetWorld().Get<engine::Settings>();
    // Some editors write signs that nobody sees.
    settings.SetText(Player::NameSetting, "\uFEFF\t王\u200B小\x1B\x7F\u202E溪\r\n");
    player.SetPlayer();
    EXPECT_EQ(player.PlayerName, "王小溪");

    engine::log::Capture capture;
    // Tags, brackets, the dollar sign, separators, a line break inside, nine signs and bytes that
    // are not valid UTF-8 are each refused.
    for (const char* name : {"<b>王", "[同学]", "王$", "王；李", "王：李", "王\n李", "一二三四五六七八九",
                             "\xCD\xF5\xC0\xCF\xCA\xA6"}) {
        EXPECT_FALSE(Player::CanBeName(name)) << name;
    }
    // A name that cannot be used is replaced by the default one and written to the log. After a
    // restart the player is told on screen too.
    settings.SetText(Player::NameSetting, "<color=red>");
    player.SetPlayer();
    EXPECT_EQ(player.PlayerName, "林老师");
    EXPECT_TRUE(capture.Contains("<color=red>"));
    play.Restart();
    play.Until("PlayerName.txt 里的名字用不上");
}

TEST_F(PlayerTest, ASkillRisesOneLevelAGainAndBringsItsBonus) {
    PlayerProperty& farming = *player.GetPlayerProperty(PlayerPropertyType::农);
    EXPECT_EQ(Experience(PlayerPropertyType::农, 39), 1);
    // 39 + 251 = 290 would pay for two levels, but one gain raises one. Level 2 costs 40, which
    // leaves 250.
    EXPECT_EQ(Experience(PlayerPropertyType::农, 251), 2);
    play.Until("种植等级已升级，目前为等级2。\n分得清肥料了，可以给作物施肥");
    EXPECT_EQ(farming.CurrentExperience, 250);
    EXPECT_EQ(player.buffValue.开启功能记录, std::vector<std::string>{"施肥"});
    // Gaining nothing still takes the next step: 250 - 80 = 170.
    EXPECT_EQ(Experience(PlayerPropertyType::农, 0), 3);
    EXPECT_EQ(farming.CurrentExperience, 170);
    EXPECT_EQ(player.buffValue.浇水消耗, -1);

    const std::pair<PlayerPropertyType, int> caps[] = {{PlayerPropertyType::教, 7},
                                                       {PlayerPropertyType::农, 6},
                                                       {PlayerPropertyType::渔, 6},
                                                       {PlayerPropertyType::厨, 5},
                                                       {PlayerPropertyType::登, 6}};
    for (const auto& [type, cap] : caps) {
        // Ten gains of 500 are more than any skill needs, so the level shows where it stops and
        // not where the experience ran out.
        for (int i = 0; i < 10; ++i) Experience(type, 500);
        EXPECT_EQ(player.GetPlayerProperty(type)->CurrentLevel, cap);
    }
    EXPECT_FLOAT_EQ(player.buffValue.营养价值, 0.2f);
    EXPECT_EQ(game.gameConst.DropCardTimeAddition, 1);
    // Saved with the skills grown and the bonuses filled in, since records at their defaults could
    // hide a field that is not written.
    EXPECT_EQ(SavedAndRead(player.playerProperties), player.playerProperties);
    EXPECT_EQ(SavedAndRead(player.buffValue), player.buffValue);
}

TEST_F(PlayerTest, AnAchievementPaysOnce) {
    player.Money = 99998;
    // 99999 is one short of the goal. The next coin reaches it, and the one after must not pay the
    // reward again.
    player.GainMoneyAndSound(1);
    EXPECT_FALSE(achivements.CheckAchivementIsAchived("这很乡村"));
    player.GainMoneyAndSound(1);
    player.GainMoneyAndSound(1);
    EXPECT_TRUE(achivements.CheckAchivementIsAchived("这很乡村"));
    EXPECT_EQ(game.gameConst.OriginBaseInspoDailyGainAddition, 1);

    // This achievement needs three events. The fourth must leave the bonus at 5 and not add it
    // twice.
    for (int event = 1; event <= 4; ++event) {
        achivements.DoAchivement("众山小");
        EXPECT_EQ(achivements.CheckAchivementIsAchived("众山小"), event >= 3);
    }
    EXPECT_EQ(player.buffValue.最大体力, 5);
    achivements.DoAchivement("满汉全席");
    EXPECT_EQ(achivements.GetAchivementRecord("满汉全席").AchivementCount, 0) << "it is not counted";
    EXPECT_FLOAT_EQ(player.buffValue.营养价值, 0.1f);
    EXPECT_EQ(SavedAndRead(achivements.AchivementRecordList), achivements.AchivementRecordList);

    engine::log::Capture capture;
    // An unknown name is logged and otherwise ignored, and asking for it answers false.
    achivements.DoAchivement("没有的成就");
    EXPECT_TRUE(capture.Contains("没有的成就"));
    EXPECT_FALSE(achivements.CheckAchivementIsAchived("没有的成就"));
}

TEST_F(PlayerTest, AnAchievementForFameMayPayFame) {
    // The table is changed through a reference, so the manager itself works with the new reward.
    for (Achivement& each : achivements.AchivementList) {
        if (each.AchivementName == "载入史册") each.AchivementReward = "名声：10";
    }
    // The reward calls for fame while fame is being gained. It has to be paid once, 5000 + 10, and
    // must not set itself off again.
    player.GainFame(5000);
    EXPECT_EQ(player.Fame, 5010);
}
