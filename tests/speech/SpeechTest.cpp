// What the player sees and does while somebody speaks.

#include "engine/Pointer.h"
#include "goods/InventoryManager.h"
#include "speech/AsideStrip.h"
#include "speech/CernterOption.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"
#include "speech/WorldActivity.h"
#include "support/GamePlayer.h"
#include "support/Viewer.h"
#include "teacher/Player.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

namespace {

using Lines = std::vector<std::string>;

class SpeechTest : public testing::Test {
protected:
    // Both hooks are static and outlive the game of a test. Unless they are cleared, the next test
    // would still ask this one's.
    ~SpeechTest() override {
        DialogeManeger::FavouriteRelationship = nullptr;
        DialogeManeger::TodaysRequest = nullptr;
    }

    void TapAnywhere() { player.Press({960, 300}); }
    // A page stays until it is turned.
    void Read(const std::string& page) {
        // The page must still be there 0.6 s after it appeared, so one that turns by itself is
        // caught before the tap.
        player.Until(page);
        player.Wait(0.6f);
        EXPECT_TRUE(player.Sees(page)) << page;
        TapAnywhere();
    }
    Action Note(const std::string& what) {
        return [this, what] { diary.push_back(what); };
    }
    bool IsOver() const { return !manager->isWorking; }

    support::GamePlayer player;
    // Comes after player, because members are made in order and the manager belongs to the game
    // that player starts.
    Ref<DialogeManeger> manager = DialogeManeger::Instance();
    Lines diary;
};

} // namespace

TEST_F(SpeechTest, TextsAreFilledInAndCutIntoPages) {
    // Only one villager has a request; for anyone else the empty result becomes #找不到对象#. The
    // blanks inside the request are dropped.
    DialogeManeger::TodaysRequest = [](const std::string& villager) -> std::optional<std::string> {
        if (villager != "刘大妈") return std::nullopt;
        return "$白菜 3 份$";
    };
    // A lone closing bracket stays as it is and an unclosed opening one swallows the rest, so
    // 等]等[玩家名 ends as 等]等. In [[玩家名] the name begins right after the first bracket, which makes it
    // the unknown [玩家名.
    const std::pair<const char*, const char*> sentences[] = {
        {"你好，[玩家名]！", "你好，林老师！"},
        {"要[委托：刘大妈]。", "要$白菜3份$。"},
        {"要[委托：老张]。", "要#找不到对象#。"},
        {"[委托][天气]", "#找不到对象##找不到对象#"},
        {"等]等[玩家名", "等]等"},
        {"[[玩家名]", "#找不到对象#"},
    };
    for (const auto& [sentence, expected] : sentences) {
        EXPECT_EQ(DialogeManeger::WrodConvert(sentence), expected) << sentence;
    }
    // Each ； ends a page and even empty pages are kept: three of them make four pages, the last
    // one empty.
    EXPECT_EQ(Speech::Pages("一；；二；"), (Lines{"一", "", "二", ""}));
}

TEST_F(SpeechTest, OneSpeaksAtATime) {
    // The callback starts the next line, so the manager has to be free by the time it calls. The
    // line that butts in meanwhile is refused for good, and its note never reaches the diary.
    manager->ShowDialogue(WordType::Myword, "第一句", "我", [this] {
        diary.push_back("first");
        manager->ShowDialogue(WordType::NPCWord, "回答", "老板", Note("answer"));
    });
    manager->ShowDialogue(WordType::Myword, "插嘴", "我", Note("refused"));
    Read("第一句");
    player.Until("老板");
    Read("回答");
    player.WaitFor([&] { return IsOver(); }, 2, "the answer does not end");
    EXPECT_EQ(diary, (Lines{"first", "answer"}));
    EXPECT_FALSE(player.Sees("回答"));
}

TEST_F(SpeechTest, NoTapSlipsBetweenALineAndItsChoices) {
    manager->ShowDialogue(WordType::Myword, "它假装睡着了。", "我",
                          [this] { manager->cernterOption->SetCeterOption({{"摸摸它", 0, 0, {}}}); });
    const SceneObject& speech = *player.GetWorld().Find("Speech");
    Read("它假装睡着了。");
    // In each frame until the choice can be tapped, whatever lies on top at this point has to
    // belong to Speech. A gap of a single frame would let a tap through to what is behind.
    for (; !player.CanTap("摸摸它"); player.GetWorld().Step()) {
        const SceneObject* topmost = player.GetWorld().Get<engine::Pointer>().TopmostAt({0, 300});
        ASSERT_TRUE(topmost && topmost->IsBelow(speech));
    }
}

// Whoever taps once more than was needed does not begin the next talk, nor does a finger that stays.
TEST_F(SpeechTest, TheTapThatEndsATalkReachesNobodyBehind) {
    player.GoToPlace("集市");
    engine::Pointer& pointer = player.GetWorld().Get<engine::Pointer>();
    const engine::Vec2 door = player.GetWorld().Find("ToGreengrocer")->RectOnCanvas().Center();
    // In the first round the finger lifts and presses again once the box is gone; in the second it
    // stays down for another second and is let go over the door. Neither may begin a talk at the
    // greengrocer's.
    for (const bool stays : {false, true}) {
        manager->ShowWhenFree({.word = "喵。", .npcName = "猫"});
        player.WaitFor([&] { return manager->dialougeBox->ClickerContinueIsReady; }, 5, "it is said");
        pointer.Move(door);
        pointer.Press();
        player.Wait(0.1f);
        if (!stays) pointer.Release();
        player.WaitFor([&] { return !manager->dialougeBox->Object().IsActive(); }, 5, "it goes on");
        if (!stays) pointer.Press();
        player.Wait(stays ? 1 : 0.1f);
        pointer.Release();
        player.Wait(0.1f);
        EXPECT_TRUE(IsOver()) << stays;
        player.Wait(0.5f);
    }
    // Somebody taps on and on.
    manager->ShowWhenFree({.word = "喵。", .npcName = "猫"});
    player.WaitFor([&] { return manager->dialougeBox->ClickerContinueIsReady; }, 5, "it is said");
    for (int taps = 0; taps < 4; ++taps) {
        player.Press(support::ToTopLeft(door));
        player.Wait(0.35f);
    }
    EXPECT_TRUE(IsOver());
    player.Wait(0.5f);
    // After a rest the same place does answer, which shows that the earlier taps were held back
    // and did not just miss.
    player.Tap("菜摊");
    EXPECT_FALSE(IsOver());
}

TEST_F(SpeechTest, GainsAreAnAsideAndNewsFollowsOneByOne) {
    player.GoToPlace("操场");
    for (const char* gain : {"白菜+1", "名声+2", "农+5"}) manager->RewardStackAdd(gain);
    // The second entry is an ItemEvent: its text is not shown, yet it takes up a page and counts
    // in 1 / 3.
    manager->EventDisplayList = {{RewardAndEventBoxEventType::StringEvent, "校舍修好了"},
                                 {RewardAndEventBoxEventType::ItemEvent, "无字"},
                                 {RewardAndEventBoxEventType::StringEvent, "买到自行车"}};
    manager->ShowDialogue(WordType::Myword, "收工", "我", Note("done"));
    Read("收工");
    player.Until("1 / 3");
    // Lines for the next dialogue do not disturb this one.
    manager->EventDisplayList.push_back({RewardAndEventBoxEventType::StringEvent, "明天见"});
    player.Tap("继续"); // still typing: nothing happens
    player.Until("校舍修好了");
    player.Wait(0.3f);
    EXPECT_TRUE(player.Sees("1 / 3"));
    player.Tap("继续");
    player.Until("2 / 3");
    player.Wait(0.5f);
    EXPECT_FALSE(player.Sees("无字"));
    player.Tap("继续");
    player.Until("买到自行车");
    player.Wait(0.3f);
    // The callback waits for the last page of news, not just for the end of the spoken line.
    EXPECT_TRUE(diary.empty());
    player.Tap("了解");
    player.WaitFor([&] { return !diary.empty(); }, 2, "nothing follows the news");

    manager->ShowDialogueAndShowReward(WordType::Myword, "回家", "我");
    Read("回家");
    player.Until("明天见");
    player.Wait(0.6f);
    player.Tap("了解");
    player.WaitFor([&] { return IsOver(); }, 2, "the news does not end");
    // The gains are listed newest first, the reverse of the order they were added in.
    player.Until("(农+5,名声+2,白菜+1)");
    player.Wait(8);
    manager->ShowDialogueAndShowReward(WordType::Myword, "睡觉", "我");
    Read("睡觉");
    player.Wait(0.5f);
    EXPECT_FALSE(player.Sees("(")) << "there is an empty page of gains";
}

TEST_F(SpeechTest, WhatIsSaidAsideNeedsNoTap) {
    player.GoToPlace("操场");
    SayMyself("下课了。；走吧。", Note("said"));
    // Has to wait for both pages before it, which do need taps. Then it runs its action without
    // one.
    SayAside("又是一天。", Note("went on"));
    Read("下课了。");
    player.Wait(8);
    EXPECT_FALSE(player.Sees("又是一天。")) << "two speak at a time";
    Read("走吧。");
    player.WaitFor([&] { return diary.size() == 2; }, 3, "a line waits for a tap");
    EXPECT_EQ(diary, (Lines{"said", "went on"}));

    // Nothing is lost when much comes at once, and whoever moves on has read it.
    player.Until("又是一天。");
    InventoryManager::Instance()->GainGoodAndDisplay("柿子", 2);
    SayWhatIGained("真甜。；真的。", Note("gained"));
    player.Wait(0.1f);
    EXPECT_EQ(diary.back(), "gained");
    player.Wait(1.1f);
    TapAnywhere();
    player.Until("真甜。");
    player.Until("真的。");
    EXPECT_TRUE(player.Sees("(获得柿子X2)"));
    // An aside does not occupy the manager, so a dialogue can begin while it is still on view.
    EXPECT_TRUE(manager->IsFree());
    // It stays for a line that comes meanwhile.
    manager->ShowDialogue(WordType::Myword, "谁在敲门？", "我");
    player.Until("谁在敲门？");
    player.Wait(0.3f);
    EXPECT_TRUE(player.Sees("真的。"));
}

TEST_F(SpeechTest, ThoughtsHaveAPlaceOfTheirOwnAndLeaveWithIt) {
    player.GoToPlace("操场");
    const auto isSeen = [&](const char* words) { return player.Sees(words); };
    // Behind a window they wait, until nobody knows what they were about. What was gained is true also then.
    player.Tap("背包");
    InventoryManager::Instance()->GainGoodAndDisplay("柿子", 2);
    SayWhatIGained("它刚才还在这儿。");
    // Eleven seconds behind the bag are too long for a remark, which is dropped, but not for a
    // gain. The aside that is said just before the bag closes still comes.
    player.Wait(11);
    SayAside("真甜。");
    player.Wait(1);
    EXPECT_FALSE(isSeen("(获得柿子X2)"));
    player.Tap("#Close");
    player.Until("(获得柿子X2)");
    EXPECT_FALSE(isSeen("它刚才还在这儿。"));
    player.Until("真甜。");

    // A look into the bag does not cost the rest of it; another place does.
    player.Tap("背包");
    player.Wait(0.5f);
    EXPECT_FALSE(isSeen("真甜。"));
    player.Tap("#Close");
    player.Until("真甜。");
    player.GoToPlace("湖边");
    EXPECT_FALSE(isSeen("真甜。"));
}

// The player hammers on the screen while flows that must go on speak at the same time.
TEST_F(SpeechTest, WaitingLinesAreAllShownOnceAndInOrder) {
    manager->ShowDialogueAndCenterOption(WordType::Myword, "有蘑菇", "我", {{"采摘", 0, 0, Note("picked")}});
    for (const char* line : {"甲一；甲二", "乙", "丙"}) {
        // The note carries the whole line, so 甲一；甲二 goes into the diary once although it has two
        // pages.
        manager->ShowWhenFree({WordType::NPCWord, line, "路人", Note(line)});
    }
    Lines seen;
    for (int step = 0; diary.size() < 4; ++step) {
        ASSERT_LT(step, 60 * 30) << "a flow hangs after " << diary.size();
        // Taps at every seventh step, switching between two heights: step 0 at 300, step 7 at 540,
        // step 14 at 300 again.
        if (step % 7 == 0) player.Press({960, step % 2 ? 540.0f : 300.0f});
        player.GetWorld().Step();
        for (const char* page : {"有蘑菇", "采摘", "甲一", "甲二", "乙", "丙"}) {
            // Only a change is written down. A page that came back later would be listed twice and
            // break the comparison.
            if (player.Sees(page) && (seen.empty() || seen.back() != page)) seen.emplace_back(page);
        }
    }
    EXPECT_EQ(seen, (Lines{"有蘑菇", "采摘", "甲一", "甲二", "乙", "丙"}));
    EXPECT_EQ(diary, (Lines{"picked", "甲一；甲二", "乙", "丙"}));
}

TEST_F(SpeechTest, AChoiceIsPaidAndADeadOneSaysWhy) {
    const Ref<Player> teacher = Player::Instance();
    teacher->ActionPoint = 10;
    teacher->Money = 100;
    // With 10 points and 100 money, the first asks for 15 points and the second for 101 money, so
    // both are dead. The third costs exactly 100 and may take the last coin.
    const std::vector<CenterOptionInform> choices = {{"钓鱼", 15, 0, Note("fish"), "两条鱼"},
                                                     {"购买", 0, 101, Note("buy")},
                                                     {"挖蚯蚓", 5, 100, Note("dig")},
                                                     {"算了"}};
    const auto choose = [&](const char* what) {
        manager->ShowDialogueAndCenterOption(WordType::Myword, "选一个", "我", choices);
        Read("选一个");
        player.Until("算了");
        EXPECT_TRUE(player.Sees("体力不足（两条鱼）"));
        EXPECT_TRUE(player.Sees("资金不足"));
        player.Tap(what);
        // Tapping a dead choice closes the menu as well, but costs nothing and runs nothing.
        player.WaitFor([&] { return !player.Sees("算了"); }, 1, "the menu stays open");
    };
    for (const char* what : {"钓鱼", "购买", "算了"}) choose(what);
    EXPECT_TRUE(diary.empty());
    EXPECT_EQ(teacher->Money, 100);
    choose("挖蚯蚓");
    EXPECT_EQ(diary, Lines{"dig"});
    EXPECT_EQ(teacher->ActionPoint, 5);
    EXPECT_EQ(teacher->Money, 0);

    // In the village one may choose again.
    manager->ShowOption({{"买车", "无", 0, 1}, {"算了", "无"}});
    player.Wait(0.5f);
    player.Tap("买车");
    player.Wait(1);
    player.Tap("算了");
    EXPECT_EQ(teacher->Money, 0);
}

TEST_F(SpeechTest, WhoeverTapsOnInOnePlaceHasNotYetChosen) {
    const Ref<Player> teacher = Player::Instance();
    teacher->ActionPoint = 10;
    const Vec2 firstRow = {960, 735};
    player.Press(firstRow);
    manager->ShowOption({{"温习一遍", "无", 5, 0}, {"算了", "无"}});
    // Six taps 0.4 s apart in one place choose nothing. After a rest of 0.8 s the next one counts.
    for (int taps = 0; taps < 6; ++taps) {
        player.Wait(0.4f);
        player.Press(firstRow);
    }
    EXPECT_EQ(teacher->ActionPoint, 10);
    player.Wait(0.8f);
    player.Press(firstRow);
    EXPECT_EQ(teacher->ActionPoint, 5);

    // Whoever never stops is heard all the same.
    player.Wait(1);
    manager->ShowOption({{"再温习一遍", "无", 5, 0}, {"算了", "无"}});
    // This time there is no rest, yet within nine taps, 3.6 s in all, one is accepted and takes
    // the last 5 points.
    for (int taps = 0; taps < 9; ++taps) {
        player.Wait(0.4f);
        player.Press(firstRow);
    }
    EXPECT_EQ(teacher->ActionPoint, 0);
}

TEST_F(SpeechTest, TooManyChoicesShowTheFirst) {
    engine::log::Capture capture;
    manager->cernterOption->SetCeterOption(std::vector<CenterOptionInform>(9, {"走"}));
    player.Until("7");
    EXPECT_FALSE(player.Sees("8"));
    EXPECT_TRUE(capture.Contains("no room for 9 choices"));
}

TEST_F(SpeechTest, AVillagerShowsHowCloseOneIs) {
    // Only one villager has a value, so the other speaks without 好感度 being shown.
    DialogeManeger::FavouriteRelationship = [](const std::string& villager) {
        return villager == "刘大妈" ? std::optional(37) : std::nullopt;
    };
    manager->TalkedToVillager.Add([this](const std::string& villager) { diary.push_back(villager); });
    manager->ShowDialogue(WordType::Character, "吃了吗", "刘大妈", Note("then"));
    player.Until("好感度:37");
    Read("吃了吗");
    player.WaitFor([&] { return IsOver(); }, 2, "she does not stop");
    // The line's own callback comes before TalkedToVillager, and the order in the diary holds that
    // fast.
    EXPECT_EQ(diary, (Lines{"then", "刘大妈"}));
    manager->ShowDialogue(WordType::Character, "走好", "老张");
    Read("走好");
    EXPECT_FALSE(player.Sees("好感度"));
}
