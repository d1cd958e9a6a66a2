/*
 * Drives a GamePlayer through buttons built on the spot and through the game's own screens, and
 * checks that a tap reaches only what a person could press. The buttons count their taps in
 * lambdas that refer to locals of the test, and PlayFailure is the sign that something could not
 * be done. AutoPlayer presses by itself on top of such a player, while Obey takes lines of text
 * and writes its answers to a stream.
 */
#include "support/GamePlayer.h"

#include "engine/Button.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "support/AutoPlayer.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace engine;
using support::GamePlayer;
using support::PlayFailure;

namespace {

// The object is named Button, which is what "#Button" finds. The scene tree owns it, so the
// returned reference is good only until the object is destroyed.
Button& AddButton(SceneObject& parent, const std::string& caption, Vec2 place) {
    SceneObject& object = parent.AddChild("Button");
    object.SetSizeDelta({200, 80});
    object.SetLocalPosition(place);
    object.Add<Image>().catchesPointer = true;
    object.AddChild("Caption").Add<Text>().text = caption;
    return object.Add<Button>();
}

} // namespace

TEST(GamePlayer, TapsWhatAPersonCouldTap) {
    GamePlayer player;
    SceneObject& page = player.GetWorld().Root().AddChild("Page");
    int taps = 0;
    Button& start = AddButton(page, "<color=red>开始</color>上课", {0, 0});
    start.onClickAtRunTime.Add([&] { ++taps; });
    player.Tap("开始");
    player.Tap("#Button");
    EXPECT_EQ(taps, 2);

    // A cover keeps the tap until it goes away.
    SceneObject& cover = page.AddChild("Veil");
    // Added after the button and larger than its 200 by 80, the veil lies over the whole of it.
    cover.SetSizeDelta({500, 500});
    cover.Add<Image>().catchesPointer = true;
    try {
        player.Tap("开始");
        FAIL() << "the tap went through the cover";
    } catch (const PlayFailure& failure) {
        EXPECT_NE(std::string(failure.what()).find("is covered by Page/Veil"), std::string::npos)
            << failure.what();
    }
    cover.Destroy();
    player.Tap("开始");
    EXPECT_EQ(taps, 3);
    start.interactable = false;
    EXPECT_THROW(player.Tap("开始"), PlayFailure);
    EXPECT_THROW(player.Until("下课"), PlayFailure);
}

TEST(AutoPlayer, PressesEverythingAndNoticesWhenNothingGoesOn) {
    GamePlayer player;
    SceneObject& root = player.GetWorld().Root();
    int taps[3] = {};
    for (int i = 0; i < 3; ++i) {
        Button& button = AddButton(root, "0", {-300.0f + 300 * static_cast<float>(i), 0});
        button.Object().name = "Button" + std::to_string(i);
        // Each press changes the caption, so something visibly goes on. i is copied because the
        // loop moves on, while button refers to the object made in this turn.
        button.onClickAtRunTime.Add([&taps, &button, i] {
            button.Object().Find("Caption")->Get<Text>()->text = std::to_string(++taps[i]);
        });
    }
    support::AutoPlayer lively(player, 3);
    lively.avoided = {"Button2"};
    lively.PlayUntil([&] { return taps[0] > 2 && taps[1] > 2; }, 120, "it does not press everything");
    EXPECT_EQ(taps[2], 0);

    root.Find("Button0")->Destroy();
    root.Find("Button1")->Destroy();
    // Only the avoided Button2 is left, so nothing changes any more. The failure has to come
    // before the 3600 seconds have passed, or the check of Now below fails.
    EXPECT_THROW(lively.PlayUntil([] { return false; }, 3600, "it never stops"), PlayFailure);
    EXPECT_LT(player.GetWorld().Now(), StepsOf(3600));
    EXPECT_FALSE(support::AutoPlayer::NeverPressed(player.GetWorld(), {"World/Button0"}).empty());
}

TEST(GamePlayer, TellsTheEventAWriterWantsToSee) {
    std::ostringstream out;
    for (const auto& [title, words] :
         {std::pair("铅笔盒里的合唱团", "瞿——瞿——"), std::pair("有点蔫", "我能上课。")}) {
        GamePlayer player({.title = true});
        player.Obey("event " + std::string(title), out);
        player.Until(words);
        EXPECT_THROW(player.Obey("event 没有这回事", out), PlayFailure);
    }
}

TEST(GamePlayer, ShowsAWriterTheVillageAndTheNight) {
    std::ostringstream out;
    GamePlayer player({.title = true});
    EXPECT_THROW(player.Obey("errand 没有这回事", out), PlayFailure);
    player.Obey("errand 陈奶奶要鸡蛋", out);
    player.Tap("陈奶奶");
    player.ReadAndTap({"把鸡蛋给她"});
    player.Obey("night 1", out);
    player.Until("知识+");
}

TEST(GamePlayer, ObeysLines) {
    GamePlayer player;
    // Counted from the upper left corner of a 1920 by 1080 canvas, the button's middle is at 100
    // 40: -860 + 960 = 100 and 540 - 500 = 40. So press, hold and tap all hit it, which makes
    // three.
    Button& button = AddButton(player.GetWorld().Root(), "走", {-860, 500});
    int taps = 0;
    button.onClickAtRunTime.Add([&] { ++taps; });
    std::ostringstream out;
    for (const char* line : {"press 100 40", "hold 0.5 100 40", "tap 走", "wait 1", "until 走", "texts"}) {
        player.Obey(line, out);
    }
    EXPECT_EQ(taps, 3);
    EXPECT_EQ(out.str(), "走\n");
    EXPECT_THROW(player.Obey("fly 3", out), PlayFailure);
    EXPECT_THROW(player.Obey("press here", out), PlayFailure);
    // A file, but no screen's name
    for (const char* piece : {"Beike_Panel", "Card", "Theme"})
        EXPECT_THROW(player.Obey("open " + std::string(piece), out), PlayFailure) << piece;
    player.Obey("open BeikePanel", out);
    player.Until("送走旧牌");
}
