// The day goes round, and nothing of it is ever lost.

#include "base/SaverManager.h"
#include "cards/CardGameManager.h"
#include "day/GameManager.h"
#include "day/GameSaverNew.h"
#include "engine/Settings.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/DialogeManeger.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/mountain/ClimbMountainManager.h"

#include <gtest/gtest.h>

using support::GamePlayer;

namespace {

const char* const Store = "CurrentGameSaver";

std::string StoredGame() {
    return World::Current().Get<engine::Settings>().GetText(Store);
}

// Letters come first: nothing goes on before they are read.
const std::vector<std::string> ThroughLetters{"收好这封信", "寄出去",    "写回信",
                                              "#Third",     "#Envelope", "信件"};
// All that leads through a day at school, from the office to the free time: lessons, exams and farewells.
const std::vector<std::string> ThroughSchool{
    "收下",     "#Easy",      "发卷子",  "下一份",   "跳过",  "送他们上车", "看看最终成绩", "迎接新一届学生",
    "自由活动", "知道了",     "了解",    "#Spin",    "#GoOn", "#Choice1",   "#Middle",      "#Left",
    "去教室",   "就上这门课", "#Course", "#Dismiss", "出牌",  "#Card",      "继续",         "关闭"};

std::vector<std::string> WaysTo(const std::vector<std::string>& targets) {
    std::vector<std::string> ways = ThroughLetters;
    ways.insert(ways.end(), targets.begin(), targets.end());
    ways.insert(ways.end(), ThroughSchool.begin(), ThroughSchool.end());
    return ways;
}

class Days : public testing::Test {
protected:
    void SetUp() override {
        play.emplace(GamePlayer::Options{.title = true});
        play->Tap("新的开始");
    }

    // Through the lesson if need be.
    void GoOnTo(const std::string& target) {
        const std::vector<std::string> ways = WaysTo({target});
        while (play->ReadAndTap(ways) != target) play->Wait(0.5f);
    }
    // The shortest way through a day: to school, and to bed.
    void EndDay() {
        const int today = GameManager::Instance()->Timer.AbsoluteDay;
        const std::vector<std::string> ways = WaysTo({"回家睡觉", "结束今天"});
        while (GameManager::Instance()->Timer.AbsoluteDay == today) {
            play->ReadAndTap(ways);
            play->Wait(0.5f);
        }
    }
    static engine::Settings& GetSettings() { return World::Current().Get<engine::Settings>(); }

    std::optional<GamePlayer> play;
};

} // namespace

TEST_F(Days, ThreeClassesGrowUp) {
    const Ref<GameManager> game = GameManager::Instance();
    int classes = 0;
    for (int day = 1; day <= 66; ++day) {
        ASSERT_EQ(game->Timer.AbsoluteDay, day);
        if (game->Timer.CheckIsNewStudentDay()) ++classes;
        EndDay();
    }
    EXPECT_EQ(classes, 3);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(Days, EachMorningTheExamIsADayNearer) {
    EndDay();
    play->ReadAndTap({"距离期考还有4天"});
}

TEST_F(Days, WhoContinuesHasDreamt) {
    for (const char* dream : {"好像梦到自己是手机里的人", "梦见黑板自己在写字"}) {
        EndDay();
        for (int time = 0; time < 2; ++time) {
            play->Restart();
            play->Continue();
            play->Until(dream);
        }
        GoOnTo("去教室");
    }
}

// Somebody who reads nothing taps once a second.
TEST_F(Days, TheFirstCardIsPlayedWithinTwoMinutes) {
    const std::uint64_t start = play->GetWorld().Now();
    std::vector<std::string> ways = WaysTo({"跳过", "#Leave"});
    while (play->ReadAndTap(ways) != "#Card") play->Wait(1);
    EXPECT_LT(play->GetWorld().Now() - start, engine::StepsOf(120));
}

TEST_F(Days, WhatIsDoneInFreeTimeIsKept) {
    GoOnTo("去操场");
    GoOnTo("医务室");
    GoOnTo("去操场");
    play->Wait(2);
    play->Restart();
    play->Continue();
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("金银花", 2));
}

TEST_F(Days, HolidaysAreSavedToo) {
    while (!GameManager::Instance()->Timer.CheckIsVacationDay()) EndDay();
    // Who has not left the office yet wakes to the holidays again, also after a look into the bag.
    play->ReadTo({"结束今天"});
    play->Wait(4);
    play->Tap("背包");
    play->Wait(1);
    play->Tap("#Close");
    play->Wait(2);
    play->Restart();
    play->Continue();
    play->Until("好像梦到自己是手机里的人");
    // The first visit to the medical room has its guide.
    for (const char* place : {"去操场", "医务室", "去操场", "医务室"}) GoOnTo(place);
    play->Wait(2);
    Player::Instance()->Money += 7;
    // Whoever chooses something above the village may have paid for it already.
    UIPanelManager::Instantce->ShowSelectOneTypeGoodPanel({}, {}, "选择鱼饵");
    play->Wait(2);
    const auto savedMoney = [] {
        return SaverManager::Instance()->GetCurrentGameSaver<GameSaverNew>("GameManager")->Money;
    };
    EXPECT_EQ(savedMoney(), Player::Instance()->Money - 7);
    play->Tap("#Close");
    play->Wait(2);
    EXPECT_EQ(savedMoney(), Player::Instance()->Money);
    play->Restart();
    play->Continue();
    play->Until("来看病的同学");
}

TEST_F(Days, OldGamesGetTheDailyInspirationTheyHaveEarned) {
    GoOnTo("去教室");
    const auto daily = [] { return GameManager::Instance()->gameConst.OriginBaseInspoDailyGainAddition; };
    AchivementManager::Instance()->AchivementRecordList = {
        {"桃李满园", 1, true}, {"痛苦面具", 1, false}, {"没有的成就", 1, true}};
    PlayerProperty& teaching = *Player::Instance()->GetPlayerProperty(PlayerPropertyType::教);
    teaching.CurrentLevel = 3;
    teaching.playerPropertyLevelInfoList = {
        {1, "", "每日灵感：1", 9}, {2, "", "最大体力：5", 9}, {3, "", "每日灵感：4", 9}};
    StudentAndCourseManager::Instance()->studentAndCourseData.GiftStrList.clear();
    SaverManager::Instance()->SaverCurrentGameData();
    const int before = daily();
    for (int start = 0; start < 2; ++start) {
        play->Restart();
        play->Tap("继续");
        play->Wait(1);
        EXPECT_EQ(daily(), before + 3);
        SaverManager::Instance()->SaverCurrentGameData();
    }
}

TEST_F(Days, TheDayEndsInItsOrder) {
    const Ref<GameManager> game = GameManager::Instance();
    const Ref<Player> player = Player::Instance();
    GoOnTo("结束今天");
    Today::Instance()->AddGlobalTime(GlobalString::做过饭了, 1);
    GameSceanManager::Instance()->randomEventBtnList = {{"湖岸", "发现蚯蚓", true, true}};
    ClimbMountainManager::Instance()->TodayExtraAction = 7;
    player->buffValue.最大体力 = 20;
    player->ActionPoint = 3;
    CardGameManager::Instance()->coinManager.money = 47;

    // Nothing happens before a letter that came today is read.
    std::vector<Letter>& letters = LetterBox::Instance()->TodayLettersStack;
    letters.push_back({.Writer = "永远滴基金会", .Reward = "无"});
    play->Tap("回家睡觉");
    play->Until("窗台上还有一封未读的信件");
    play->Wait(1);
    EXPECT_FALSE(play->Sees("回家睡觉"));
    EXPECT_EQ(game->Timer.AbsoluteDay, 1);
    play->ReadAndTap({"#Envelope"});
    play->ReadAndTap({"收好这封信"});
    play->Wait(3);

    play->ReadAndTap({"结束今天"});
    play->Tap("回家睡觉");
    // The first save: the new day, a rested teacher, and the night still to come.
    play->Wait(0.1f);
    const GameSaverNew first = *SaverManager::Instance()->GetCurrentGameSaver<GameSaverNew>("GameManager");
    EXPECT_EQ(first.saverPoint, SaverPoint::Morning);
    EXPECT_EQ(first.timeSystem.AbsoluteDay, 2);
    EXPECT_EQ(first.ActionPoint, 120);
    EXPECT_TRUE(first.globalMemerySaver.SingleGlobalMenmerys.empty());
    EXPECT_TRUE(first.IsNightPending);
    EXPECT_EQ(ClimbMountainManager::Instance()->TodayExtraAction, 0);
    EXPECT_TRUE(GameSceanManager::Instance()->randomEventBtnList.empty()) << "what was found grows again";
    EXPECT_EQ(CardGameManager::Instance()->coinManager.money, 47);
    // The second: the night's income, four for what there was and one for every day.
    play->Until("今日归纳总结，获得5");
    EXPECT_EQ(CardGameManager::Instance()->coinManager.money, 52);
    EXPECT_FALSE(SaverManager::Instance()->GetCurrentGameSaver<GameSaverNew>("GameManager")->IsNightPending);
    // The morning waits for the player.
    play->Wait(5);
    EXPECT_FALSE(play->CanTap("去教室"));
    GoOnTo("去教室");
}

TEST_F(Days, LettersKeepTheirOrder) {
    LetterBox::Instance()->TodayLettersStack = {{.Writer = "丙"}, {.Writer = "乙"}, {.Writer = "甲"}};
    SaverManager::Instance()->SaverCurrentGameData();
    play->Restart();
    play->Tap("继续");
    const std::vector<Letter>& letters = LetterBox::Instance()->TodayLettersStack;
    ASSERT_EQ(letters.size(), 3u);
    EXPECT_EQ(letters.back().Writer, "甲");
    EXPECT_EQ(letters.front().Writer, "丙");
}

TEST_F(Days, AGameThatCannotBeReadIsKept) {
    GoOnTo("去教室");
    std::string saved = StoredGame();
    const std::string money = R"(Money\\\":)" + std::to_string(Player::Instance()->Money);
    ASSERT_NE(saved.find(money), std::string::npos);
    saved.replace(saved.find(money), money.size(), R"(Money\\\":[])");
    // As somebody did who also knew how to reckon the sum, or before there was one.
    saved = saved.substr(0, saved.find(",\"Checksum")) + "}";
    for (const std::string& store : {std::string(Store), Store + std::string(".before")})
        GetSettings().SetText(store, saved);
    play->Restart();
    EXPECT_FALSE(play->CanTap("新的开始"));
    play->Tap("继续");
    play->Until("这份存档读不出来了");
    EXPECT_EQ(GetSettings().TakeSetAside().size(), 1u);
    EXPECT_EQ(Player::Instance()->Money, 300);
    // A new game does not overwrite it either.
    play->Tap("新的开始");
    GoOnTo("去教室");
    EXPECT_EQ(GetSettings().TakeSetAside().size(), 1u) << "the save before it";
    EXPECT_NE(StoredGame(), saved);
}

TEST_F(Days, TheFirstMorningBeginsWithTheChildren) {
    while (!play->Sees("第1/6名")) {
        ASSERT_FALSE(play->CanTap("去教室"));
        if (play->GetWorld().Now() % 15 == 0) play->Press({960, 300});
        play->GetWorld().Step();
    }
}

TEST_F(Days, ADeletedGameDoesNotComeBack) {
    GoOnTo("去教室");
    GoOnTo("设置");
    play->Tap("重新开始");
    play->Until("第一学年无法重开游戏");
    GameManager::Instance()->Timer.AbsuluteYear = 2;
    play->Tap("重新开始");
    play->Tap("算了吧");
    play->Tap("重新开始");
    play->Tap("确定");
    // A save that was already on its way.
    UIManager::Instance()->Wait(0.1f, [] { SaverManager::Instance()->SaverCurrentGameData(); });
    play->Tap("真的");
    play->Wait(1);
    for (const char* name : {Store, "CurrentGameSaver.before"}) EXPECT_FALSE(GetSettings().HasKey(name));
    play->Restart();
    play->Tap("新的开始");
}
