// What the title and the offers of the day do with the services that a player's file names.

#include "base/ManagerOfManagers.h"
#include "cards/CardGameManager.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "day/UpdatePanel.h"
#include "engine/Settings.h"
#include "goods/InventoryManager.h"
#include "services/ADManager.h"
#include "services/Services.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/FloatingNumber.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmManager.h"
#include "village/GameSceanManager.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishingPanel.h"
#include "village/lake/ShowFishPanel.h"

#include <gtest/gtest.h>

#include <fstream>

using support::GamePlayer;

namespace {

// A game that is started with such a file beside its saves.
class PlayedWith {
public:
    // The file has to be on disk before the game is made, since the game starts in this
    // constructor. The unnamed stream is destroyed at the end of its line, which writes the text
    // out and closes it.
    explicit PlayedWith(const std::string& settings) {
        std::filesystem::create_directories(folder);
        std::ofstream(folder / "services.json") << settings;
        play.emplace(GamePlayer::Options{.store = folder, .title = true});
    }
    // The game ends before its folder goes. Left to the members, it would end only after this
    // body, with the folder already removed.
    ~PlayedWith() {
        play.reset();
        std::filesystem::remove_all(folder);
    }
    GamePlayer* operator->() { return &*play; }
    engine::Settings& Options() { return play->GetWorld().Get<engine::Settings>(); }

private:
    std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("brookside-outside-" + std::to_string(getpid()));
    std::optional<GamePlayer> play;
};

void LookAtPicture(GamePlayer& play) {
    play.Tap("看完了");
    play.Wait(0.5f);
}

// In the village, on some day.
void BeginDay(PlayedWith& play, int day) {
    // A test may begin a second day in the same game. The title is gone by then, so it is awaited
    // only where the panel still exists.
    if (UIManager::Instance()->CheckExistPanel("LoadGamePanel")) play->Until("新的开始");
    UIManager::Instance()->DestroyPanel("LoadGamePanel");
    support::SetDate(day);
}

} // namespace

TEST(Adverts, AreOfferedByNobodyUnlessSet) {
    // An empty object, a file that is not JSON and one with a number in place of a name all mean
    // that there are no adverts.
    for (const char* settings : {"{}", "{ broken", R"({"playedAdvert": 77})"}) {
        engine::log::Capture capture;
        PlayedWith play(settings);
        BeginDay(play, 1);
        EXPECT_FALSE(ADManager::Instance()->HasVideos());
        UIPanelManager::Instantce->ShowTheRestNormalUI();
        EXPECT_FALSE(GameManager::Instance()->ActionPointAdsBtn->IsActive());
    }
}

TEST(Adverts, PayWhoWatchesThemToTheEnd) {
    PlayedWith play(R"({"playedAdvert": "Picture"})");
    BeginDay(play, 1);
    GameManager& game = *GameManager::Instance();
    const int before = Player::Instance()->ActionPoint;
    UIPanelManager::Instantce->ShowTheRestNormalUI();
    play->Tap("体力+50");
    play->Wait(1);
    // Whoever leaves early gets nothing but keeps the offer, so the same button can be tapped
    // again.
    play->Tap("#Early");
    play->Wait(1);
    EXPECT_EQ(Player::Instance()->ActionPoint, before);
    play->Tap("体力+50");
    LookAtPicture(*play.operator->());
    EXPECT_EQ(Player::Instance()->ActionPoint, before + 50);
    // Once, until another day offers it again.
    UIPanelManager::Instantce->ShowTheRestNormalUI();
    EXPECT_FALSE(game.ActionPointAdsBtn->IsActive());
    // The offer was used up on day 1. Day 2 is too early to bring it back, day 3 is not.
    game.Timer.Day = 2;
    game.ResetAdsInfo();
    EXPECT_FALSE(game.isActionPointAdsAppear);
    game.Timer.Day = 3;
    game.ResetAdsInfo();
    EXPECT_TRUE(game.isActionPointAdsAppear);
}

TEST(Adverts, AreShownInTheYardEveryThirdDay) {
    PlayedWith play(R"({"playedAdvert": "Picture"})");
    for (const int day : {2, 3}) {
        BeginDay(play, day);
        GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
        play->Wait(1);
        EXPECT_EQ(play->CanTap("露天电影"), day == 3);
    }
    const int before = Player::Instance()->ActionPoint;
    play->Tap("露天电影");
    LookAtPicture(*play.operator->());
    EXPECT_EQ(Player::Instance()->ActionPoint, before + 50);
    // The other offer is still there.
    EXPECT_TRUE(GameManager::Instance()->isActionPointAdsAppear);
    GameSceanManager::Instance()->MovePlaceImmidiatly("办公室");
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    EXPECT_FALSE(play->Sees("露天电影"));
}

TEST(Adverts, PayInTheField) {
    PlayedWith play(R"({"playedAdvert": "Picture"})");
    BeginDay(play, 3);
    const auto plant =
        FarmManager::Instance()->SeedVegetable(*InventoryManager::Instance()->GetGood<Seed>("白菜种子"), 1);
    Today::Instance()->IsFirstTimeToFarm = false;
    UIPanelManager::Instantce->GoToFarm();
    play->Tap("菜长高");
    LookAtPicture(*play.operator->());
    EXPECT_EQ(plant->CurrentHealth, 15);
    EXPECT_FALSE(play->CanTap("菜长高"));
}

TEST(Adverts, PayAtTheDesk) {
    PlayedWith play(R"({"playedAdvert": "Picture"})");
    BeginDay(play, 4);
    CardGameManager& cards = *CardGameManager::Instance();
    play.Options().SetInteger("第一次打开备课案1", 1);
    const int before = cards.coinManager.money;
    // The sum is worked out before the panel opens because the button is found by it: a daily gain
    // of 7 would give 7 / 2 + 5 = 8 and the button +8.
    const int expected = cards.CaculateInspoDaliyGain() / 2 + 5;
    UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
    play->Tap("+" + std::to_string(expected));
    LookAtPicture(*play.operator->());
    EXPECT_EQ(cards.coinManager.money, before + expected);
    const FloatingNumber* earned = play->GetWorld().Find<FloatingNumber>();
    // The pointer is tested first, as there may be no number at all. One without width would exist
    // and still not be seen.
    EXPECT_TRUE(earned && earned->Object().RectOnCanvas().Size().x > 0) << "what it has paid is seen";
}

TEST(Adverts, BringBackAFishOnceADay) {
    PlayedWith play(R"({"playedAdvert": "Picture"})");
    BeginDay(play, 2);
    InventoryManager& goods = *InventoryManager::Instance();
    // Bait, fish and result page are set up by hand, so the test depends on no catch. The goods
    // are counted after the bait is set, so that the one more at the end is the fish taken along.
    FishingManager::Instance()->SetBaitValue("蚯蚓");
    FishingManager::Instance()->GenerateCurrentFish(1);
    const std::size_t before = goods.MyInventoryList.size();
    auto& lake = OpenScreen<FishingPanel>(UIPanelManager::Instantce->Object());
    lake.showFishPanel->Object().SetActive(true);
    lake.showFishPanel->Start(lake.showFishPanel->ShowResult(false));
    play->Tap("换条鱼");
    LookAtPicture(*play.operator->());
    play->Until("恭喜！");
    play->Tap("带走");
    EXPECT_EQ(goods.MyInventoryList.size(), before + 1);
    EXPECT_TRUE(CardGameManager::Instance()->HasOneTurnData("看广告得鱼！"));
}

TEST(Adverts, SayWhenThereIsNone) {
    for (const auto& [kind, said] :
         {std::pair("Missing", "无法加载广告！"), std::pair("Broken", "Developer")}) {
        PlayedWith play(std::string(R"({"playedAdvert": ")") + kind + "\"}");
        BeginDay(play, 1);
        // It starts false and only takes over what the callback is told, so the check holds
        // whether the callback reports false or is not called.
        bool isEarned = false;
        ADManager::Instance()->PlayVideoAd("获得体力", [&](bool earned) { isEarned = earned; });
        play->Until(said);
        EXPECT_FALSE(isEarned);
    }
}

TEST(Adverts, AskFirstAndShowStripsAndPages) {
    PlayedWith play(R"({"playedAdvert": "Picture", "playedInTheEU": true})");
    play->Tap("不用了");
    play->Wait(1);
    ADManager& adverts = *ADManager::Instance();
    // The location is reported after the question was declined, and must not raise it again.
    GetLocationListener().didGetUserLocation(LocationListener::InTheEU);
    play->Wait(1);
    EXPECT_FALSE(play->Sees("放映队想")) << "it was answered";

    adverts.loadBannerAd();
    EXPECT_FALSE(play->Sees("露天电影"));
    adverts.ShowBanner();
    EXPECT_TRUE(play->Sees("露天电影"));
    adverts.HideBanner();
    EXPECT_FALSE(play->Sees("露天电影"));

    adverts.ShowInterstitialAd();
    EXPECT_FALSE(play->Sees("再看")) << "it only gets one ready";
    adverts.ShowInterstitialAd();
    play->Tap("#Early");

    adverts.GetPremission();
    // Each permission has to be granted before the loop looks for the next. Once all four are
    // given, asking again brings up no question.
    for (const char* name : {"READ_EXTERNAL", "WRITE_EXTERNAL", "COARSE_LOCATION", "READ_PHONE"}) {
        play->Until(name);
        play->Tap("可以");
    }
    adverts.GetPremission();
    EXPECT_FALSE(play->Sees("放映队想"));

    // A text rather than a flag tells three cases apart: empty means not called, left means called
    // without a reward, earned means paid.
    std::string heard;
    adverts.PlayVideoAdNew("获得体力", [&](bool earned) { heard = earned ? "earned" : "left"; });
    play->Tap("看完了");
    play->Wait(0.1f);
    EXPECT_EQ(heard, "earned");
}

TEST(PublisherLogin, LeadsToTheTitleWhateverThePlatformSays) {
    // In the first row nothing goes wrong, so the login has to stay in front of the title. In the
    // other two the platform fails or is silent, and the title must open all the same.
    const struct {
        const char* platform;
        // What one reads on the way, in its order
        std::vector<std::string> seen;
        bool opens;
    } cases[] = {
        {"{}", {"登录"}, false},
        {R"({"start": {"code": 5, "message": "平台在维修"}})", {"平台在维修", "新的开始", "登录"}, true},
        {R"({"start": {"silent": true}})", {"平台没有回音", "新的开始"}, true},
    };
    for (const auto& each : cases) {
        PlayedWith play(std::string(R"({"channel": "ORVIK", "playedPlatform": )") + each.platform + "}");
        play->Tap("同意");
        for (const std::string& text : each.seen) play->Until(text);
        play->Wait(1);
        EXPECT_EQ(play->CanTap("新的开始"), each.opens) << each.platform;
    }
}

TEST(PublisherLogin, AsksForTheTickAndIsRemembered) {
    PlayedWith play(R"({"channel": "ORVIK", "playedPlatform": {}})");
    play->Tap("同意");
    // Without the tick this tap only brings a request to read the agreement. The same button works
    // once the tick is set.
    play->Tap("登录");
    play->Until("请认真阅读下方协议");
    play->Tap("#Tick");
    play->Wait(2);
    play->Tap("登录");
    play->Until("登录成功！");
    play->Until("新的开始");
    // The login is kept in the settings. After the restart it goes through with nobody tapping 同意
    // or 登录.
    EXPECT_EQ(play.Options().GetInteger("ORVIKLOGIN"), 1);
    play->Restart();
    play->Until("登录成功！");
    play->Tap("新的开始");
    play->WaitFor([] { return GameManager::Instance()->HasSavedGame(); }, 10, "no game begins");
}

TEST(PublisherLogin, TellsOfRefusalsThePlatformHasNotTold) {
    // Both codes refuse the login and leave the player at it. With 2005 the game shows the message
    // itself; with 2003 it must not, as the platform counts as having told it.
    for (const int code : {2003, 2005}) {
        PlayedWith play(
            R"({"channel": "Forvale", "playedPlatform": {"login": {"message": "密码不对", "code": )" +
            std::to_string(code) + "}}}");
        play->Tap("同意");
        play->Tap("登录");
        play->Wait(0.7f);
        EXPECT_EQ(play->Sees("密码不对"), code == 2005);
        EXPECT_TRUE(play->Sees("登录"));
        EXPECT_FALSE(play->Sees("新的开始"));
    }
}

TEST(PublisherLogin, ShowsItsNoticesAndTheirPages) {
    PlayedWith play(
        R"({"channel": "Gimbal", "playedPlatform": {}, "userAgreement": "https://school.example/a",
                        "privacyPolicy": "file:///etc/passwd", "chatGroup": "https://school.example/group"})");
    std::vector<std::string> opened;
    play->GetWorld().Get<Services>().browser = [&](const std::string& address) { opened.push_back(address); };
    play->Until("《用户协议》");
    // Its address is a file and not a web page, so no link to it is shown.
    EXPECT_FALSE(play->Sees("《隐私政策》"));
    play->Tap("《用户协议》");
    play->Tap("同意");
    play->Tap("登录");
    // The order matters: both notices are opened and closed before 接受. 游戏主页 sends nothing to the
    // browser, since the list below holds only the agreement and the group.
    for (const char* button : {"隐私说明", "读完了", "服务约定", "读完了", "接受", "适龄提示", "知道了",
                               "也可以玩玩", "这就去", "游戏主页"})
        play->Tap(button);
    BeginDay(play, 1);
    UIPanelManager::Instantce->ShowSettingPanel();
    play->Tap("老师们的群");
    play->Tap("#Close");
    EXPECT_EQ(opened, (std::vector<std::string>{"https://school.example/a", "https://school.example/group"}));

    // With the channel changed in the running game, the settings panel offers the agreement too,
    // and the third address opened has to equal the first.
    ManagerOfManagers::Instance()->packageChannel = PackageChannel::ORVIK;
    UIPanelManager::Instantce->ShowSettingPanel();
    play->Tap("《用户协议》");
    ASSERT_EQ(opened.size(), 3u);
    EXPECT_EQ(opened.back(), opened.front());
    EXPECT_FALSE(play->Sees("《隐私政策》"));
}

TEST(UpdatePanel, LetsNobodyWaitForAVersionThatIsNotToBeHad) {
    // A forced update takes the later button away. With no address, as in the third row, the
    // player would then be stuck, so later is offered and now is not.
    const struct {
        UpdateType type;
        const char* address;
        bool later, now;
    } cases[] = {{UpdateType::强更, "https://school.example", false, true},
                 {UpdateType::弱更, "https://school.example", true, true},
                 {UpdateType::强更, "", true, false}};
    PlayedWith play("{}");
    play->Until("新的开始");
    UpdatePanel& panel = *play->GetWorld().Find<LoadGamePanel>()->updatePanel;
    // One panel serves every row, so a button that an earlier row hid has to come back.
    for (const auto& each : cases) {
        panel.SetUpdatePanel(each.type, "教室刷了新漆", each.address);
        play->Until("教室刷了新漆");
        play->Wait(1);
        EXPECT_EQ(play->CanTap("以后再说"), each.later);
        EXPECT_EQ(play->CanTap("去看看新版"), each.now);
    }
    // The last row left only this button, and it must lead back to a title that works.
    play->Tap("以后再说");
    play->Wait(1);
    EXPECT_TRUE(play->CanTap("新的开始"));
}
