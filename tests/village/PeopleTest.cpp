// The people of the village: where they are, what becomes of a friendship, and what one can do with them.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "base/XmlElement.h"
#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "day/BlackCover.h"
#include "day/GameManager.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"
#include "speech/WorldOptionsBox.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/TextManager.h"
#include "ui/UIPanelManager.h"
#include "village/Activity.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/Obstacles.h"
#include "village/people/CharacterManager.h"
#include "village/people/CharacterStatInfo.h"
#include "village/ShowGameSceanImformation.h"
#include "village/TalkingIcon.h"

#include <gtest/gtest.h>

#include <array>
#include <set>

namespace {

// The villagers live in CharacterManager, which gives each a state for the day and keeps the
// requests and the notes on the board. Activity does the deeds, and DialogeManeger tells them line
// by line. The tests set a state or a request, run a deed by tapping or by calling it directly,
// and read the talk to its end before they look at money, goods and fame. All of this is shared,
// so bags, lists and flags are set anew wherever an exact count matters.
class People : public testing::Test {
protected:
    Character& Who(const std::string& name) { return *manager->GetCharacter(name); }
    // The state is chosen before the place is entered, so that the villager already belongs there
    // on arrival. An index beyond the list throws.
    void Place(const std::string& name, std::size_t state) {
        Character& villager = Who(name);
        villager.CurrentCharacterStat = villager.CharacterMainPlace.CharacterStatList.at(state);
        GameSceanManager::Instance()->MovePlaceImmidiatly(villager.CurrentCharacterStat->PlaceName);
    }
    // Until nobody speaks any more; choices are declined.
    void ReadAll() {
        // Both are needed: the talk can be silent while the black cover is still up.
        const auto isOver = [this] {
            return speech->IsFree() && !UIPanelManager::Instantce->BlackCover->Object().IsActive();
        };
        for (int times = 0; !isOver(); ++times) {
            // Ends a talk that never stops and prints what is on the screen. It leaves only this
            // function, and the test goes on.
            ASSERT_LT(times, 300) << play.Texts();
            play.Press({960, 300});
            for (const char* button : {"继续", "知道了", "了解", "算了"}) {
                if (play.CanTap(button)) play.Tap(button);
            }
            play.Wait(0.2f);
        }
        play.Wait(0.5f);
    }
    // Replaces all requests of the day with this one. The need is written as goods and amount,
    // such as 白菜：8, and the same between dollar signs is what gets spoken.
    void Ask(const std::string& villager, const std::string& need) {
        manager->TodayDelegate = {{villager, "委托", need, "$" + need + "$"}};
    }

    support::GamePlayer play;
    // These stand below the GamePlayer because members are built in their order: the game has to
    // be there before its managers are asked for.
    Ref<CharacterManager> manager = CharacterManager::Instance();
    Ref<DialogeManeger> speech = DialogeManeger::Instance();
    Ref<InventoryManager> goods = InventoryManager::Instance();
    Ref<Player> teacher = Player::Instance();
};

} // namespace

TEST_F(People, EveryFigureHasItsDay) {
    // Place, villager and state are joined into one key. The figures drawn in the places and the
    // states in the villagers' lists must give the same set, so a figure without a state fails
    // just like a state without a figure.
    std::set<std::string> figures, states, requests;
    for (const TemplatePointer& file : GameSceanManager::Instance()->SceanPrefabsList) {
        const auto place = file->MakeBlueprint();
        for (const CharacterStatInfo* figure : place->GetAllBelow<CharacterStatInfo>(true)) {
            figures.insert(place->Get<GameScean>()->PlaceName + figure->CharacterName +
                           figure->CharacterStatName);
            // Friends show how close one has become.
            const auto* closeness = figure->Object().GetBelow<ShowGameSceanImformation>(true);
            EXPECT_EQ(closeness ? closeness->CharacterName : "",
                      Who(figure->CharacterName).IsFavorite ? figure->CharacterName : "");
        }
    }
    for (const auto& villager : manager->CharacterList) {
        for (const CharacterStat& state : villager->CharacterMainPlace.CharacterStatList) {
            states.insert(state.PlaceName + villager->characterName + state.StatName);
            if (state.Key() == "Delegate") requests.insert(state.Value());
        }
    }
    EXPECT_EQ(figures, states);
    // Whatever can be asked for is asked for by somebody.
    std::set<std::string> errands;
    for (const XmlElement& row : XmlElement::LoadXml("ErrandSetting")->All("Errand"))
        errands.insert(row.Get("Name"));
    // Holds both ways: no request without its row in the table, and no row that nobody asks for.
    EXPECT_EQ(requests, errands);
}

TEST_F(People, ANewClassMeetsEverybodyAndLaterDaysBringRequests) {
    // Back to the very first day, on which everybody has a state of chance and nobody asks for
    // anything.
    Today::Instance()->Timer = {};
    manager->DetaimineTodayCharacterStat();
    for (const auto& villager : manager->CharacterList)
        EXPECT_EQ(villager->CurrentCharacterStat->Key(), "Random") << villager->characterName;
    EXPECT_TRUE(manager->TodayDelegate.empty());
    EXPECT_TRUE(GameSceanManager::Instance()->GetRandomLabelInfo("工人"));

    Today::Instance()->Timer.Day = 2;
    constexpr int days = 600;
    int withRequests[3] = {}, atHome = 0;
    for (int day = 0; day < days; ++day) {
        // Without this a label from the day before would still be there and would not match
        // today's requests.
        GameSceanManager::Instance()->ClearPlaceRandomInfo();
        manager->DetaimineTodayCharacterStat();
        ASSERT_LE(manager->TodayDelegate.size(), 2u);
        ASSERT_EQ(manager->TodayDelegate.size(), manager->TodayNoteList.size());
        // The number of requests is the index; the check for at most two above keeps it inside the
        // array.
        ++withRequests[manager->TodayDelegate.size()];
        for (const auto& villager : manager->CharacterList) atHome += !villager->CurrentCharacterStat;
        // The label counts as 0 or 1, so it must be there exactly when the factory's request is,
        // and that request may not come twice.
        EXPECT_EQ(
            GameSceanManager::Instance()->ContainRandomLabelInfo("工人"),
            std::ranges::count(manager->TodayDelegate, "何厂长要帮忙", &CharacterDelegate::DelegateName));
        for (const CharacterDelegate& request : manager->TodayDelegate) {
            EXPECT_EQ(Who(request.CharacterName).CurrentCharacterStat->Value(), request.DelegateName);
            // The spoken placeholder must turn into the wording of that very request.
            EXPECT_EQ(DialogeManeger::WrodConvert("[委托：" + request.CharacterName + "]"), request.NeedStr);
        }
    }
    // A fifth of 600 days is 120, and 50 more or fewer are allowed, so 70 to 170 days pass. The
    // days with two requests have the same range.
    EXPECT_NEAR(withRequests[0], days / 5, days / 12);
    EXPECT_NEAR(withRequests[2], days / 5, days / 12);
    // Both numbers are whole, so the quotient is cut to 1 or 2 to pass: between 600 and 1799
    // absences in all, or one to almost three villagers a day.
    EXPECT_NEAR(atHome / days, 1.5, 1);
}

TEST_F(People, OnlyTheLastStateOfChanceCounts) {
    Character& villager = Who("老张");
    // Gives the villager two states of chance and draws once. Everybody else is dropped from the
    // list, and what comes back is a copy of the state or nothing at all.
    const auto chance = [&](const char* first, const char* last) {
        villager.CharacterMainPlace.CharacterStatList = {{"早", "湖边", std::string("Random：") + first},
                                                         {"晚", "湖边", std::string("Random：") + last}};
        manager->CharacterList = {manager->GetCharacter("老张")};
        manager->DetaimineTodayCharacterStat();
        return villager.CurrentCharacterStat;
    };
    Today::Instance()->Timer.Day = 3;
    // Repeated because chance is involved. A sure first state with a last one of 0 leaves him at
    // home, while a last one above 1 always brings him out.
    for (int day = 0; day < 20; ++day) {
        EXPECT_FALSE(chance("1", "0"));
        EXPECT_EQ(chance("0", "1.1").value().StatName, "晚");
    }
}

TEST_F(People, FriendshipGrowsStepByStep) {
    Character& angler = Who("老张");
    // 28 and 5 would be 33, but the first step ends at 30. The second gain changes nothing and
    // only says that the limit is reached; of the two lines just one event is shown.
    angler.Relationship = 28;
    angler.GainRelationship(5);
    angler.GainRelationship(5);
    EXPECT_EQ(angler.Relationship, 30);
    EXPECT_EQ(speech->RewardStack, (std::vector<std::string>{"好感度增加+5", "好感度暂时达到上限"}));
    EXPECT_EQ(speech->EventDisplayList.size(), 1u);
    // What was collected by direct calls would otherwise be told in the talk that follows.
    speech->RewardStack.clear();
    speech->EventDisplayList.clear();

    Place("老张", 0);
    // One point below the limit: the step is refused and the level stays 0. With 100 it is
    // granted, and the rod comes with it.
    teacher->Fame = 99;
    play.Tap("#Villager");
    play.ReadAndTap({"增进感情"});
    play.Until("反正需要名声大于100");
    ReadAll();
    EXPECT_EQ(angler.CharacterFetters->CurrentLevel, 0);
    teacher->Fame = 100;
    play.Tap("#Villager");
    play.ReadAndTap({"增进感情"});
    play.Until("这根竿子给您");
    play.ReadAndTap({"了解"});
    EXPECT_EQ(angler.CharacterFetters->CurrentLevel, 1);
    EXPECT_TRUE(goods->ContainInventory("竹钓竿"));
    ReadAll();

    // The second step wants 60 and more fame, and brings a dish.
    angler.Relationship = 60;
    teacher->Fame = 300;
    play.Tap("#Villager");
    play.ReadAndTap({"增进感情"});
    play.Until("俺是跟湖过了半辈子");
    ReadAll();
    EXPECT_TRUE(goods->ContainInventory("紫苏焖鲫鱼"));
    EXPECT_TRUE(play.Sees("紫苏焖鲫鱼"));
    UIPanelManager::Instantce->DestroyAllPanel();

    for (const auto& villager : manager->CharacterList) villager->Relationship = 100;
    // Full friendship with everybody is not enough by itself. It is noticed when somebody next
    // gains friendship, which is why the gain of 1 below brings the achievement although the
    // number stays at 100.
    EXPECT_FALSE(AchivementManager::Instance()->CheckAchivementIsAchived("博爱"));
    // The last limit falls only with this level; at a lower one the gain would speak of a limit
    // for the time being.
    angler.CharacterFetters->CurrentLevel = 3;
    angler.GainRelationship(1);
    EXPECT_EQ(angler.Relationship, 100);
    EXPECT_EQ(speech->RewardStack.back(), "好感度已满");
    EXPECT_TRUE(AchivementManager::Instance()->CheckAchivementIsAchived("博爱"));
}

TEST_F(People, RequestsTakeWhatTheyAskFor) {
    const struct {
        const char* villager;
        const char* need;
        Activity::Operation activity;
        const char* reward;
        int amount, money, fame;
    } requests[] = {
        {"刘大妈", "鲈鱼：1", &Activity::刘大妈给鱼, "柿子", 3, 0, 5},
        {"老张", "蚯蚓：3", &Activity::老张给鱼饵, "", 0, 80, 5},
        {"陶老", "鸡肉：2", &Activity::陶老给肉, "", 0, 0, 15},
        {"肥波", "白菜：8", &Activity::卖给肥波, "", 0, 115, 5},
        {"老李", "紫苏：5", &Activity::老李委托, "石螺", 5, 0, 10},
    };
    std::vector<std::string> reports;
    // Has to listen before the first request is fulfilled, as reports are not repeated.
    Today::Instance()->MissonEvent.Add([&](const std::string& event) {
        if (event.starts_with("完成委托:")) reports.push_back(event);
    });
    for (const auto& [villager, need, activity, reward, amount, money, fame] : requests) {
        SCOPED_TRACE(villager);
        Ask(villager, need);
        // An empty bag for each villager, so that leftovers from the one before cannot fulfil the
        // request or blur the count.
        goods->MyInventoryList.clear();
        teacher->Money = teacher->Fame = 0;
        const std::vector<std::string> asked = Expand::SplitStrInfo(need);
        // The need is taken apart for its amount: 白菜：8 gives 8, so 7 are handed out first and
        // refused, and one more makes it work.
        const int count = std::stoi(asked[1]);
        // One too few in each of two stacks does not do.
        if (count > 1) goods->GainGood(asked[0], count - 1);
        (Activity().*activity)();
        play.Until(std::string("呃，好像身上没有") + villager);
        ReadAll();
        EXPECT_EQ(teacher->Fame, 0);
        if (std::string(villager) == "刘大妈") {
            // A fish is gained by its weight and not by number. One of 2.10 fulfils a request for
            // one.
            goods->GainFish("鲈鱼：2.10");
        } else {
            goods->GainGood(asked[0], 1);
        }
        (Activity().*activity)();
        ReadAll();
        // Exactly what was asked for is gone, with nothing left over from the 7 and the 1.
        EXPECT_FALSE(goods->ContainGood(asked[0], 1));
        EXPECT_EQ(*reward ? goods->GetInventory(reward)->Amout : 0, amount);
        EXPECT_EQ(teacher->Money, money);
        EXPECT_EQ(teacher->Fame, fame);
    }
    Ask("李二狗", "柿子：2");
    goods->GainGood("柿子", 2);
    Activity().李二狗给口粮();
    // Read before the talk goes on, since the loss has to be on the stack as soon as the deed is
    // done.
    EXPECT_EQ(speech->RewardStack.back(), "失去<color=red>柿子：2</color>") << "told first";
    ReadAll();
    // One report for each fulfilled request and none for the refusals, in the order of the deeds.
    // Three of them carry a name after the colon.
    EXPECT_EQ(reports, (std::vector<std::string>{"完成委托:刘大妈", "完成委托:老张", "完成委托:陶老",
                                                 "完成委托:", "完成委托:", "完成委托:"}));
}

TEST_F(People, WhoeverDoesAnythingIsFreeAgainAfterwards) {
    for (const auto& villager : manager->CharacterList) villager->Relationship = 10;
    // The deeds are called without tapping anybody, so the person spoken to has to be set by hand.
    manager->CurrentChattingCha = manager->GetCharacter("老农");
    // The later rounds meet what the first one left behind: flags of the day, goods already
    // bought, talks already held.
    for (int time = 0; time < 3; ++time) {
        // Runs through the members of Activity by itself, so a new deed is tested without being
        // listed here.
        engine::VisitMembers<Activity>([&]<auto operation>(std::string_view name) {
            SCOPED_TRACE(name);
            (Activity().*operation)();
            play.Wait(0.2f);
            ReadAll();
            UIPanelManager::Instantce->DestroyAllPanel();
            EXPECT_EQ(engine::log::ErrorCount(), 0);
        });
    }
}

TEST_F(People, NobodySpeaksOutOfThinAir) {
    for (const TemplatePointer& file : GameSceanManager::Instance()->SceanPrefabsList) {
        const auto place = file->MakeBlueprint();
        for (const TalkingIcon* icon : place->GetAllBelow<TalkingIcon>(true)) {
            const bool isSomebody = icon->talkingIconType == TalkingIconType::Npc ||
                                    icon->talkingIconType == TalkingIconType::Character;
            SpritePointer figure;
            if (isSomebody)
                ResourceManager::Instance()->TryGetSpriteResourceByName(icon->Name + "_Figure", figure);
            // The sprite is only looked up for people, so for other icons it stays null and the
            // comparison holds. A person without a picture fails.
            EXPECT_EQ(figure != nullptr, isSomebody) << icon->Name;
        }
    }
    // Nor is anybody gone before the answer.
    GameSceanManager::Instance()->MovePlaceImmidiatly("集市");
    play.Tap("杂货店");
    // Taps until the choice is on the screen, 30 times at most. The one who asked must still be
    // visible then.
    for (int taps = 0; taps < 30 && !play.CanTap("算了"); ++taps) {
        play.Press({960, 300});
        play.Wait(0.3f);
    }
    EXPECT_TRUE(speech->WorldOptionBox->Asker->Object().IsActive());
}

TEST_F(People, NobodyRepeatsHimselfBeforeAllIsSaid) {
    GameSceanManager::Instance()->MovePlaceImmidiatly("集市");
    play.Tap("肉铺");
    // The greeting is heard and finished first; only the six visits after it are compared.
    play.Until("您讲课的时候");
    ReadAll();
    std::set<std::string> heard;
    for (int visit = 0; visit < 6; ++visit) {
        play.Tap("肉铺");
        play.Wait(3);
        const std::string& line = speech->dialougeBox->textManager->Content->text;
        // The text is a reference to what the box shows now, so it is stored before the next tap
        // changes it.
        EXPECT_TRUE(heard.insert(line).second) << line;
        ReadAll();
    }
}

TEST_F(People, TheShopIsMindedOnceADay) {
    GameSceanManager::Instance()->MovePlaceImmidiatly("集市");
    teacher->Money = teacher->Fame = 0;
    play.Tap("杂货店");
    play.ReadAndTap({"替吴老八看会儿店"});
    play.Until("太谢谢老师了");
    ReadAll();
    EXPECT_EQ(teacher->Money, 60);
    EXPECT_EQ(teacher->Fame, 10);
    play.Tap("杂货店");
    // The shop now offers its goods, and 替吴老八看会儿店 is not tried again. The name must be on the list
    // of those met once, even after two visits.
    play.ReadAndTap({"买东西"});
    play.Until("购买5份");
    EXPECT_EQ(std::ranges::count(speech->NpcThatHadMeet, "吴老八"), 1) << "who gave thanks";
}

TEST_F(People, BargainsAreFair) {
    teacher->Money = 1000;
    std::string first, second;
    // The first call finds nothing on offer and makes it, which is the false. The second finds it
    // and hands back the same text, so the offer does not change while one is thinking.
    EXPECT_FALSE(Activity::CheckThisTurnGenerateGood(first));
    EXPECT_TRUE(Activity::CheckThisTurnGenerateGood(second));
    EXPECT_EQ(first, second);
    Activity().李二狗问收获();
    play.ReadAndTap({"购买"});
    ReadAll();
    // The offer is written as name and price with a colon between, and the bag knows only the
    // name.
    const std::string good = first.substr(0, first.find(':'));
    EXPECT_TRUE(goods->ContainInventory(good));
    Activity().李二狗问收获();
    play.Until("我手上已经没货了");
    ReadAll();

    // Whoever has a bicycle, or has just had tea, gets the money back, and has earned nothing.
    teacher->Money = 0;
    // Set to 0 so that money given back can be told from money earned.
    teacher->MoneyGainStatistic = 0;
    Activity().购买二手车();
    EXPECT_TRUE(goods->ContainInventory("老旧自行车"));
    // The first call gives the bicycle and adds no money. The second finds one in the bag and
    // returns 400, and the tea below returns 8, which makes 408.
    Activity().购买二手车();
    EXPECT_EQ(teacher->Money, 400);
    Today::Instance()->AddGlobalTime(GlobalString::喝茶, 1);
    Activity().喝茶();
    EXPECT_EQ(teacher->Money, 408);
    EXPECT_EQ(teacher->MoneyGainStatistic, 0);
    ReadAll();
}

// The choice says so exactly when the deed would be refused.
TEST_F(People, WhatCannotBeHadSaysWhy) {
    // Each row is a deed, the reason shown with the choice, and the words of the refusal. The deed
    // is then really called, so the reason and the refusal cannot drift apart.
    const auto expectRefusals = [this](const std::vector<std::array<const char*, 3>>& cases) {
        for (const auto& [deed, why, refusal] : cases) {
            SCOPED_TRACE(deed);
            EXPECT_EQ(ObstacleTo(deed), why);
            (Activity().*Activity::Find(deed))();
            play.Until(refusal);
            UIPanelManager::Instantce->DestroyAllPanel();
            ReadAll();
        }
    };
    Today::Instance()->Timer.Day = 2;
    manager->TodayDelegate = {{"老张", "委托", "蚯蚓：3", "$蚯蚓3条$"}};
    goods->MyInventoryList.clear();
    // Two worms where three are wanted, so there is something in the bag and still not enough.
    goods->GainGood("蚯蚓", 2);
    expectRefusals({{"做饭和孩子们一起吃", "厨艺要到3级", "现在的厨艺太差了"},
                    {"做零食", "玉米不够", "家里一根玉米也没有"},
                    {"上山", "没有干粮", "口袋里一点干粮也没有"},
                    {"出售蔬菜", "没有可卖的", "没有一样是能卖的"},
                    {"老张给鱼饵", "身上没有蚯蚓3条", "好像身上没有老张想要的东西"}});

    // Level 3 itself is enough, and with the goods below no deed has a reason against it any more.
    teacher->GetPlayerProperty(PlayerPropertyType::厨)->CurrentLevel = 3;
    for (const char* good : {"玉米", "糍粑", "蚯蚓"}) goods->GainGood(good, 3);
    for (const char* deed : {"做饭", "做饭和孩子们一起吃", "做零食", "上山", "出售蔬菜", "老张给鱼饵", "喝茶",
                             "李二狗问路", "李二狗问收获", "何厂长抱怨", "购买二手车"})
        EXPECT_EQ(ObstacleTo(deed), "") << deed;

    for (const GlobalString done : {GlobalString::做过饭了, GlobalString::给同学们做过饭了,
                                    GlobalString::爬过山了, GlobalString::喝茶, GlobalString::获得李二狗BUFF})
        Today::Instance()->AddGlobalTime(done, 1);
    // The bicycle has no flag of the day. It has to be bought for the last refusal to apply.
    Activity().购买二手车();
    ReadAll();
    expectRefusals({{"做饭", "今天吃过了", "今天已经吃过了"},
                    {"做饭和孩子们一起吃", "今天做过了", "今天已经给孩子们做过饭了"},
                    {"上山", "今天爬过了", "今天已经爬过山了"},
                    {"喝茶", "今天喝过了", "刚刚才喝过茶"},
                    {"李二狗问路", "BUFF还在", "BUFF可不能叠加"},
                    {"购买二手车", "已经有车了", "你不是有辆山地自行车了吗"}});
}

TEST_F(People, TheBoardShowsNotesOneByOne) {
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    play.Tap("公告板");
    play.Wait(1);
    EXPECT_FALSE(play.Sees("委托："));
    EXPECT_FALSE(DialogeManeger::Instance()->IsFree()) << "the teacher says that it is empty";
    EXPECT_TRUE(play.Sees("公告板")) << "the board stays where it stands";
    ReadAll();
    // The requests are made directly and their order is that of the pages: the angler's note
    // first.
    manager->老张要鱼饵();
    manager->肥波委托();
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    play.Tap("公告板");
    play.Until("(委托：1/2)");
    play.Until("俺今天准备去湖边");
    // The first page has no way back and the last one no way on.
    EXPECT_FALSE(play.Sees("上一张"));
    play.Tap("下一张");
    play.Until("(委托：2/2)");
    play.Until("江湖救急");
    EXPECT_FALSE(play.Sees("下一张"));
    play.Tap("上一张");
    play.Until("(委托：1/2)");
    play.Tap("#Close");
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("委托："));

    // What is done hangs there no longer.
    goods->GainGood("蚯蚓", 3);
    // Three worms fulfil the request, and its note goes with it: one page is left of two.
    Activity().老张给鱼饵();
    ReadAll();
    play.Tap("公告板");
    play.Until("(委托：1/1)");
    EXPECT_TRUE(play.Sees("江湖救急"));
    play.Tap("#Close");
    // Here only the flag of the day is set and nothing is handed over, yet the note must disappear
    // as well.
    Today::Instance()->AddGlobalTime(GlobalString::已经帮过肥波了, 1);
    play.Tap("公告板");
    play.Until("纸条");
    EXPECT_FALSE(play.Sees("委托："));
}

TEST_F(People, AFriendshipOverTeaSpeaksOfItself) {
    play.GoToPlace("山脚");
    // The next draw is fixed, so that the deed tells the variant whose lines are awaited below.
    play.GetWorld().Get<engine::Random>().Script({0});
    Activity().陶老探讨学问();
    for (const char* line : {"岂不乐哉", "真是有点小满足呢"}) {
        play.Until(line);
        play.Wait(1);
        play.Press({960, 300});
    }
    // The hint comes after the story and names the limit of the first step, 30.
    play.Until("好感度到30，就能和陶老增进感情了。");
}

TEST_F(People, AFriendIsAFriendAfterContinuing) {
    Today::Instance()->Timer.Day = 2;
    manager->老李委托();
    Place("老张", 1);
    Who("老张").Relationship = 42;
    Who("老张").CharacterFetters->CurrentLevel = 1;
    // Being nowhere is a state to be kept too: he must not be given a place by loading.
    Who("陶老").CurrentCharacterStat.reset();
    SaverManager::Instance()->SaverCurrentGameData();
    // Puts the villagers back to their beginning and empties both lists, so whatever is found
    // afterwards was brought by the save.
    manager->LoadCharacter();
    manager->TodayDelegate.clear();
    manager->TodayNoteList.clear();
    GameManager::Instance()->LoadSaver();
    EXPECT_EQ(Who("老张").Relationship, 42);
    EXPECT_EQ(Who("老张").CharacterFetters->CurrentLevel, 1);
    EXPECT_EQ(Who("老张").CurrentCharacterStat->StatName, "没有鱼饵");
    EXPECT_FALSE(Who("陶老").CurrentCharacterStat);
    EXPECT_EQ(manager->TodayDelegate.at(0).Need, "紫苏：5");
    EXPECT_EQ(manager->TodayNoteList.at(0).Sender, "老李");
}
