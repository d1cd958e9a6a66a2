// The builders take the school in hand.

#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/repairs/RepairSteps.h"

#include <gtest/gtest.h>

TEST(Repairs, WaitUntilTheLessonIsOver) {
    support::GamePlayer play;
    // With this part of the screen hidden, the game counts as still at work, and the sign gives
    // only the refusal.
    UIPanelManager::Instantce->BottemLeft->SetActive(false);
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    play.Tap("修葺");
    play.Until("现在先去上课，工作结束后再回来搞这些。");
    EXPECT_FALSE(play.CanTap("#RepairField"));
}

TEST(Repairs, AreNotBoughtByADoubleClickOnTheSign) {
    support::GamePlayer play;
    play.GoToPlace("操场");
    Player::Instance()->Money = 5000;
    const engine::Vec2 sign{520, 964};
    play.Press(sign);
    // The second press falls on the same point, where the opened panel may now lie. It must not
    // count as choosing a repair.
    play.Press(sign);
    play.Wait(2);
    EXPECT_TRUE(play.Sees("修葺学校"));
    EXPECT_EQ(Player::Instance()->Money, 5000);
}

TEST(Repairs, CostMoreEachTimeAndEndWithTheLastStar) {
    support::GamePlayer play;
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    Player& player = *Player::Instance();
    const RepairInfo& field = *SchoolRepairs::Instance()->Find(RepairType::菜地);
    const auto repair = [&] {
        UIPanelManager::Instantce->ShowRepairPanel();
        play.Wait(1);
        play.Tap("#RepairField");
        play.Wait(1);
    };
    const auto readNews = [&] {
        play.ReadAndTap({"#Next"});
        // The news may have several pages. Each turn waits a second for the next button and stops
        // once there is none to tap.
        for (play.Wait(1); play.CanTap("#Next"); play.Wait(1)) play.Tap("#Next");
    };
    // One short of the first price, which is 5000 - 3600 = 1400.
    player.Money = 1399;
    repair();
    play.Until("呃，好像没有那么多资金呢。");
    play.WaitFor(
        [&] {
            play.Press({960, 700});
            return DialogeManeger::Instance()->IsFree();
        },
        20, "the refusal's end");
    play.Wait(1);
    EXPECT_EQ(field.CurrentLevel, 1);

    player.Money = 5000;
    repair();
    readNews();
    EXPECT_EQ(player.Money, 3600);
    play.Wait(1);
    repair();
    readNews();
    play.Wait(1);
    // The second repair costs 3600 - 200 = 3400, more than the first.
    EXPECT_EQ(player.Money, 200);
    EXPECT_EQ(player.buffValue.开启功能记录, (std::vector<std::string>{"解锁第一排菜地", "解锁第二排菜地"}));
    // Enough for either earlier price, so if nothing is paid now, it is not for want of money.
    player.Money = 9000;
    repair();
    EXPECT_EQ(player.Money, 9000);
}

TEST(Repairs, OfTheYardAndTheClassroomAreFeltByEveryChild) {
    support::GamePlayer play;
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    Player::Instance()->Money = 9000;
    StudentInfoNew& pupil = *StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
    // Lets a whole day pass at each call and gives that evening's change, not the mood itself, so
    // readings before and after the repairs can be compared.
    const auto moodTonight = [&pupil] {
        pupil.DayPass();
        return pupil.todayEndHappinessChange;
    };
    // Mood comes before focus here and in the checks below, so each focus is read after a day has
    // passed.
    const double mood = moodTonight(), focus = pupil.GetPatiainEfficent();
    for (const char* part : {"#RepairPlayground", "#RepairClassroom"}) {
        UIPanelManager::Instantce->ShowRepairPanel();
        play.Wait(1);
        play.Tap(part);
        play.ReadAndTap({"#Next"});
        for (play.Wait(1); play.CanTap("#Next"); play.Wait(1)) play.Tap("#Next");
        play.Wait(1);
    }
    EXPECT_EQ(moodTonight(), mood + 1);
    EXPECT_EQ(pupil.GetPatiainEfficent(), focus + 1);
}

TEST(Repairs, ThePhotographShowsTheRoomAsItWas) {
    support::GamePlayer play;
    SceneObject& photo = play.GetWorld().Root().AddChild("Photo");
    // The photograph is put together while inactive, so the room's state is set by hand before
    // anything wakes up.
    photo.SetActive(false);
    auto& room = photo.AddChild("Room").Add<RepairSteps>();
    room.part = RepairType::教室;
    room.steps = {&photo.AddChild("Bookshelf")};
    room.Show(0);
    // The real classroom moves on after the picture was set to step 0. Had the room followed the
    // current level on waking, the bookshelf could appear.
    SchoolRepairs::Instance()->Find(RepairType::教室)->CurrentLevel = 2;
    photo.SetActive(true);
    EXPECT_FALSE(room.steps[0]->IsActive());
}
