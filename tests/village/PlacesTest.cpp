// The places of the village: their files keep the rules, what is found is found once, and ways have their
// price.

#include "base/SaverManager.h"
#include "base/XmlElement.h"
#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "day/GameManager.h"
#include "engine/Canvas.h"
#include "engine/Pointer.h"
#include "engine/Template.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "support/GamePlayer.h"
#include "support/Viewer.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/MapPanel.h"
#include "village/meetings/StudentMeetings.h"
#include "village/Passerby.h"
#include "village/PlaceIcon.h"
#include "village/RandomEventBtn.h"
#include "village/TalkingIcon.h"
#include "village/WorldActivities.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace {

// The filter is a plain function pointer, so a lambda passed here cannot capture anything. The
// names are read from the place files themselves, without moving to a place, and come back in list
// order. Each file must hold a GameScean, since the result is used at once.
std::vector<std::string> PlacesWhere(bool (*fits)(const GameScean&)) {
    std::vector<std::string> names;
    for (const TemplatePointer& file : GameSceanManager::Instance()->SceanPrefabsList) {
        const auto* place = file->Look<GameScean>();
        if (fits(*place)) names.push_back(place->PlaceName);
    }
    return names;
}

} // namespace

// The loop checks each file by itself and gathers names, spots and counts on the way. What
// concerns the places together, such as their finds and the map, can only be judged once the last
// file is read.
TEST(Places, KeepTheirRules) {
    support::GamePlayer play;
    const Ref<GameSceanManager> places = GameSceanManager::Instance();
    std::set<std::string> names, outside, spots, onMap;
    std::map<std::string, int> found;
    double strength = 0;
    for (const TemplatePointer& file : places->SceanPrefabsList) {
        const auto place = file->MakeBlueprint();
        const auto* look = place->Get<GameScean>();
        // The insertion fails for a name that is already in the set, so two places that share one
        // are reported by name. Spots are held to the same rule below, across all the places.
        EXPECT_TRUE(names.insert(look->PlaceName).second) << look->PlaceName;
        if (look->sceanType == GameSceanType::NormalScean) outside.insert(look->PlaceName);
        for (const TalkingIcon* icon : place->GetAllBelow<TalkingIcon>(true)) {
            if (!icon->TargetPlaceName.empty()) EXPECT_TRUE(places->GetPlace(icon->TargetPlaceName));
            if (icon->Name.empty()) continue;
            // An icon may leave either talk empty. One that is filled in must lead to an activity
            // for this icon's type and name.
            for (const std::string& talk : {icon->ActivityName, icon->OutOfLimitActivity}) {
                if (talk.empty()) continue;
                EXPECT_TRUE(
                    WorldActivities::Instance()->GetActivity(icon->talkingIconType, icon->Name, talk));
            }
        }
        for (const RandomEventBtn* spot : place->GetAllBelow<RandomEventBtn>(true)) {
            EXPECT_TRUE(spots.insert(spot->EventName).second) << spot->EventName;
            ASSERT_FALSE(spot->RandomEventContent.empty()) << spot->EventName;
            for (const std::string& name : spot->RandomEventContent) {
                const RandomFind* find = places->GetRandomFind(name);
                // This one stops the test, because the next lines read through the pointer.
                ASSERT_TRUE(find) << name;
                if (!find->Good.empty()) EXPECT_TRUE(InventoryManager::Instance()->GetGood(find->Good));
                ++found[name];
                // Adds what the spot costs on an average day, with each of its finds equally
                // likely. A spot with rate 0.5 and two finds costing 4 and 6 adds 1 + 1.5 = 2.5.
                strength += spot->AppearRate * find->ActionConsum / spot->RandomEventContent.size();
            }
        }
    }
    // Looking up a find that no spot offers creates a count of 0, so it fails the check instead of
    // going unnoticed.
    for (const RandomFind& find : places->RandomFindList) EXPECT_GE(found[find.Name], 1) << find.Name;
    // Each of these must be listed at least twice over all the spots, so that one spot without it
    // does not rule it out for the day.
    for (const char* needed : {"发现蚯蚓", "发现含羞草", "发现金银花"}) EXPECT_GE(found[needed], 2) << needed;
    // What a day's finds cost leaves strength for everything else.
    EXPECT_LE(strength, Player::Instance()->ActionPoint / 2);

    UIPanelManager::Instantce->ShowMapPanel();
    for (const PlaceIcon* icon : play.GetWorld().Root().GetAllBelow<PlaceIcon>())
        onMap.insert(icon->TargetPlaceName);
    // Equal sets check both directions: an outdoor place without an icon fails, and so does an
    // icon that leads to any other kind of place.
    EXPECT_EQ(onMap, outside);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST(Places, AFindIsTakenOnceADay) {
    support::GamePlayer play;
    const Ref<GameSceanManager> places = GameSceanManager::Instance();
    // The day's finds are set by hand, so the test does not depend on what the day would have
    // brought. Of the two entries exactly one may show at 湖边.
    places->randomEventBtnList = {{"柳树下", "发现紫苏", false, true}, {"湖岸", "发现蚯蚓", false, false}};
    const auto finds = [&] {
        return places->CurrentGameScean->Object().GetAllBelow<RandomEventBtn>().size();
    };
    places->MovePlaceImmidiatly("湖边");
    ASSERT_EQ(finds(), 1u);
    // The find costs 5, as the fall from 20 to 15 further down shows. With 4 the teacher is one
    // short: nothing is gained and the find must stay for a second try.
    Player::Instance()->ActionPoint = 4;
    play.Tap("#Find");
    play.ReadAndTap({"采摘"});
    EXPECT_FALSE(InventoryManager::Instance()->ContainGood("紫苏", 1));
    Player::Instance()->ActionPoint = 20;
    play.Wait(3);
    play.ReadAndTap({"#Find"});
    play.ReadAndTap({"采摘"});
    EXPECT_EQ(Player::Instance()->ActionPoint, 15);
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("紫苏", 1));
    places->MovePlaceImmidiatly("操场");
    // Coming back from another place must not bring the taken find out again.
    places->MovePlaceImmidiatly("湖边");
    EXPECT_EQ(finds(), 0u);
    SaverManager::Instance()->SaverCurrentGameData();
    // Clearing between saving and loading matters: without it the list in memory would still know
    // that the find was taken, and the save would prove nothing.
    places->ClearPlaceRandomInfo();
    places->LoadSaver();
    places->MoveToCurrentScean();
    EXPECT_EQ(finds(), 0u);
}

TEST(Places, TheMarketGreetsANewTeacherOnceAndTrades) {
    support::GamePlayer play;
    const Ref<InventoryManager> goods = InventoryManager::Instance();
    GameSceanManager::Instance()->MovePlaceImmidiatly("集市");
    // Whoever is busy is not greeted yet.
    DialogeManeger::Instance()->isWorking = true;
    // This tap must not use up the greeting. If it did, the wait for 哟，林老师！ after the second tap
    // would fail.
    play.Tap("菜摊");
    DialogeManeger::Instance()->isWorking = false;
    play.Tap("菜摊");
    play.Until("哟，林老师！");
    play.ReadAndTap({"买菜"});
    play.Tap("白菜");
    play.Tap("买");
    EXPECT_TRUE(goods->ContainGood("白菜", 1));
    EXPECT_EQ(Player::Instance()->Money, 282);
    play.Tap("#Close");

    play.Tap("菜摊");
    play.Wait(1);
    EXPECT_FALSE(play.Sees("哟，林老师！"));
    play.ReadAndTap({"卖些东西给她"});
    play.Tap("白菜");
    play.Tap("出售");
    EXPECT_FALSE(goods->ContainGood("白菜", 1));
    // Selling brings in 11, from 282 to 293. Both sums rest on the money a new game starts with,
    // so a change there moves them too.
    EXPECT_EQ(Player::Instance()->Money, 293);
}

TEST(Places, ABicycleShortensTheWay) {
    support::GamePlayer play;
    const struct {
        float bonus;
        int cost;
    } cases[] = {{-1, 14}, {0, 14}, {0.3f, 10}, {0.6f, 5}, {2, 5}};
    // The prices fit two strength for each unit of the way, rounded down after the bonus: 7.4
    // gives 14.8 and so 14, a bonus of 0.3 leaves 10.36 and so 10, and 0.6 leaves 5.92 and so 5. A
    // bonus below 0 counts as none, and one of 2 saves no more than 0.6.
    for (const auto& [bonus, cost] : cases) {
        Player::Instance()->buffValue.地图移动消耗 = bonus;
        EXPECT_EQ(MapPanel::CaculateDistanceAndConsum({0, 0}, {0, 7.4f}), cost) << bonus;
    }
}

TEST(Places, TheMapSaysWhatAWayIsForNothingWithout) {
    support::GamePlayer play;
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    const struct {
        const char *place, *lack, *missing, *good;
    } cases[] = {{"湖边", "没有鱼饵", "钓鱼要鱼饵", "蚯蚓"}, {"山脚", "没有干粮", "上山要干粮", "糍粑"}};
    for (const auto& [place, lack, missing, good] : cases) {
        // Going without has to come first, since the good is not taken away again. The bait from
        // the first place is still there at the second, so it also shows that bait does not pass
        // for provisions.
        for (const bool isEquipped : {false, true}) {
            if (isEquipped) InventoryManager::Instance()->GainGood(good, 1);
            UIPanelManager::Instantce->ShowMapPanel();
            play.Wait(0.5f);
            EXPECT_EQ(play.Sees(lack), !isEquipped) << "before one chooses " << place;
            play.Tap(place);
            play.Wait(0.5f);
            EXPECT_EQ(play.Sees(missing), !isEquipped) << play.Texts();
            // The line about the means of travel shows only when nothing is missing.
            EXPECT_EQ(play.Sees("当前交通工具"), isEquipped);
            play.Tap("#Close");
            play.Wait(1);
        }
    }
    // The printworks pay whoever lends a hand, on some days and once.
    for (const bool hasWork : {true, false}) {
        GameSceanManager::Instance()->randomLabelList = {{"工人", true}};
        if (!hasWork) Today::Instance()->AddGlobalTime(GlobalString::帮忙卸货, 1);
        // Just the 30 that the work asks for, so that any cost of the way leaves too little and
        // the warning must appear.
        Player::Instance()->ActionPoint = 30;
        UIPanelManager::Instantce->ShowMapPanel();
        play.Wait(0.5f);
        EXPECT_EQ(play.Sees("今天没活"), !hasWork);
        play.Tap("印刷厂");
        play.Wait(0.5f);
        EXPECT_EQ(play.Sees("干活要30体力，到了只剩"), hasWork) << "the way takes some of it";
        play.Tap("#Close");
        play.Wait(1);
    }
}

TEST(Places, InANarrowWindowOneLooksAroundWithAFinger) {
    support::GamePlayer play;
    GameSceanManager& places = *GameSceanManager::Instance();
    engine::Canvas& canvas = play.GetWorld().Get<engine::Canvas>();
    UIPanelManager::Instantce->ShowTheRestNormalUI();
    // Gives back how far the scenery stands from its origin after the drag, so 0 means that it did
    // not move.
    const auto swipe = [&](float to) {
        play.Drag({960, 420}, {to, 420}, 1);
        return places.GameSceanArea->WorldPosition().x - places.CurrentGameSceanOriginX;
    };
    const struct {
        const char* place;
        engine::Vec2 window;
        bool moves;
    } cases[] = {{"湖边", {1920, 1080}, false},
                 {"湖边", {1440, 1080}, true},
                 {"教室", {1440, 1080}, false},
                 {"湖边", {2400, 1080}, false}};
    // Only 湖边 in the window of 1440 can be moved. The same place in wider windows stays put, and
    // so does 教室 even in the narrow one.
    for (const auto& [place, window, moves] : cases) {
        canvas.Resize(window);
        places.MovePlaceImmidiatly(place);
        play.Wait(0.5f);
        EXPECT_EQ(play.Sees("滑动"), moves) << place;
        const float left = swipe(1700), right = swipe(100);
        EXPECT_EQ(left != 0, moves) << place;
        // The product is negative only if the two drags end on opposite sides of the origin. The
        // second starts where the first left off, so it has to cross the middle. Where nothing
        // moves, the product is 0.
        EXPECT_EQ(left * right < 0, moves) << place;
        EXPECT_LT(std::abs(right), places.moveDetal + 0.5f);
    }
    // Things are tapped where they are seen, and the buttons stand in the corners of the window.
    canvas.Resize({1440, 1080});
    play.Wait(1);
    // Heights count from the middle, so the button reaches below half of CanvasHeight: it follows
    // the window's edge and not the fixed height.
    EXPECT_LT(places.LeavePlaceBtn->Object().RectOnCanvas().min.y, -engine::CanvasHeight / 2);
    play.Tap("地图");
    play.Until("操场");
}

TEST(Places, PupilsAreMetAtDifferentPlaces) {
    support::GamePlayer play;
    StudentMeetings* const meetings = StudentMeetings::Instance();
    const auto rows = XmlElement::LoadXml("StudentMeetEventSetting")->All("StudentMeetEvent");
    EXPECT_EQ(meetings->MeetEventList.size(), rows.size());
    // One day could be free of clashes by luck, so many are drawn. A day without meetings passes
    // too.
    for (int day = 0; day < 50; ++day) {
        meetings->GenerateTodayMeetEvent();
        std::set<std::string> met;
        for (const StudentMeetEventAndStudent& meeting : meetings->TodayMeetEvent) {
            EXPECT_EQ(meeting.meetEvent->TargetPlaceName, meeting.TargetPlace);
            EXPECT_TRUE(met.insert(meeting.TargetPlace).second);
        }
    }
}

TEST(Places, WhoeverIsAliveAnswersATap) {
    support::GamePlayer play;
    int met = 0;
    for (const std::string& place : PlacesWhere([](const GameScean&) { return true; })) {
        GameSceanManager::Instance()->MovePlaceImmidiatly(place);
        for (Passerby* somebody :
             GameSceanManager::Instance()->CurrentGameScean->Object().GetAllBelow<Passerby>()) {
            somebody->Greet();
            EXPECT_TRUE(DialogeManeger::Instance()->isWorking) << somebody->Name;
            play.Wait(2);
            // Ends the talk before the next person is greeted. Otherwise isWorking could still be
            // true from the last one, and the check would say nothing about this one.
            play.Press({960, 700});
            play.Wait(1);
            ++met;
        }
    }
    // Keeps the test from passing when the loop finds nobody.
    EXPECT_GT(met, 3);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// Whoever stands in front leaves the others their own picture and their own name.
TEST(Places, EverybodyAnswersForThemselves) {
    support::GamePlayer play;
    const engine::Pointer& pointer = play.GetWorld().Get<engine::Pointer>();
    // True if the topmost thing at that point belongs to the person. If nothing is there, the
    // answer is no.
    const auto answers = [&](const SceneObject& person, engine::Vec2 place) {
        const SceneObject* topmost = pointer.TopmostAt(place);
        return topmost && topmost->IsBelow(person);
    };
    for (const std::string& place :
         PlacesWhere([](const GameScean& each) { return each.sceanType == GameSceanType::NormalScean; })) {
        GameSceanManager::Instance()->MovePlaceImmidiatly(place);
        const SceneObject& scene = GameSceanManager::Instance()->CurrentGameScean->Object();
        std::set<std::string> here;
        std::vector<const SceneObject*> people;
        for (TalkingIcon* icon : scene.GetAllBelow<TalkingIcon>(true)) {
            // Each of them once, whatever they do today.
            const bool comes = here.insert(icon->Name + icon->TargetPlaceName).second;
            // A second icon with the same name and target is switched off, so that it cannot cover
            // anyone.
            icon->Object().SetActive(comes);
            if (!comes || !icon->Bubble) continue;
            people.push_back(&icon->Object());
            // An icon shows only if everything above it is active too, so the whole chain up to
            // the scene is switched on.
            for (SceneObject* each = icon->Object().Parent(); each != &scene; each = each->Parent())
                each->SetActive(true);
        }
        play.Wait(0.1f);
        for (const SceneObject* person : people) {
            const std::vector<SceneObject*> parts = person->Children();
            const auto name = std::ranges::find(parts, "Label", &SceneObject::name);
            EXPECT_TRUE(answers(*person, (*name)->RectOnCanvas().Center())) << place << person->Path();
        }
        if (place != std::string("集市")) continue;
        // Her basket hangs below the ladle of 吴老八.
        EXPECT_TRUE(answers(*people.front(), support::FromTopLeft({868, 790})));
    }
}
