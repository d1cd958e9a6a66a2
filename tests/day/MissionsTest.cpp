// The teacher's ideas for the day.

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "day/missions/MissionDisplay.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/people/CharacterManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

namespace {

// The game in play is declared first because members are built in order: it has to run before the
// manager and the player are fetched.
class Missions : public testing::Test {
protected:
    // Puts an idea in place without waiting for the daily draw. The tests count on it being the
    // only one, as they look at the first entry or expect the list to be empty afterwards.
    void Want(const std::string& name) { missions.AddMission(missions.GetMissionByName(name)); }

    support::GamePlayer play;
    ClassEventManager& missions = *ClassEventManager::Instance();
    const Ref<Player> player = Player::Instance();
};

} // namespace

TEST_F(Missions, AreDoneOnceWhateverElseIsSaid) {
    Want("听说有个集市");
    const int fame = player->Fame;
    // Somebody speaks while the teacher arrives, and twice.
    DialogeManeger::Instance()->ShowDialogue(WordType::NPCWord, "你好。", "刘大妈");
    Today::Instance()->BroadcastMissionEvent("到达:湖边");
    // A finished idea leaves the list, so further arrivals find nothing to pay for: the fame grows
    // by 15, not by 45.
    for (int i = 0; i < 3; ++i) Today::Instance()->BroadcastMissionEvent("到达:集市");
    EXPECT_EQ(player->Fame, fame + 15);
    EXPECT_TRUE(missions.CurrentMissions.empty());
    // The reward is there at once, but the words queue: first the greeting that was already open,
    // then the idea's own end word, then the notice. Each of the two spoken lines needs its own
    // tap.
    play.Until("你好。");
    play.Wait(1);
    play.Press({960, 700});
    play.Until("原来是卖豆腐的会唱歌。");
    play.Wait(1);
    play.Press({960, 700});
    play.Until("想法达成！");
}

TEST(Mission, StandsThereOnceAfterTheGameWasClosed) {
    support::GamePlayer play({.title = true});
    play.Tap("新的开始");
    play.Until("要打起精神来啊");
    play.Restart();
    play.Continue();
    play.ReadAndTap({"都认识了"});
    play.ReadTo({"去教室"});
    play.Wait(5);
    const auto& ideas = MissionDisplay::Instance->SingleMissionDisplays;
    // Places in the display may be empty, so only the filled ones are counted. One idea shown by
    // the new morning and again by loading would make two.
    ASSERT_EQ(std::ranges::count_if(ideas, [](const auto& each) { return bool(each); }), 1);
    EXPECT_EQ(ideas[0]->currentMission, ClassEventManager::Instance()->CurrentMissions.at(0));
}

TEST_F(Missions, DoNotCoverWhatIsShown) {
    // Without an end word only the notice is left to be shown. The result of the search is used
    // unchecked, so the table must hold at least one such idea.
    const auto quiet =
        *std::ranges::find(missions.AllMissions, "", [](const auto& each) { return each->EndWord; });
    missions.AddMission(quiet);
    UIPanelManager::Instantce->ShowSkillPanel();
    missions.MissionComplete(quiet);
    // The notice is held back while the panel is open, not dropped: it comes once all panels are
    // gone.
    play.Wait(2);
    EXPECT_FALSE(play.Sees("想法达成！"));
    UIPanelManager::Instantce->DestroyAllPanel();
    play.Until("想法达成！");
}

TEST_F(Missions, CountDifferentPlacesOnceEach) {
    Want("认认路");
    const int fame = player->Fame;
    for (const char* place : {"集市", "集市", "湖边", "集市"})
        Today::Instance()->BroadcastMissionEvent("到达:" + std::string(place));
    // Four arrivals, two places: a repeat doesn't count, even when another place came in between.
    EXPECT_EQ(missions.CurrentMissions.at(0)->count, 2);
    SaverManager::Instance()->SaverCurrentGameData();
    // Emptied first, so that what follows can only come from the save. The lake pays nothing when
    // visited again, which shows that the places themselves are saved and not just their number;
    // the field is the third and brings the 15.
    missions.CurrentMissions.clear();
    missions.LoadSaver();
    Today::Instance()->BroadcastMissionEvent("到达:湖边");
    EXPECT_EQ(player->Fame, fame);
    Today::Instance()->BroadcastMissionEvent("到达:田野");
    EXPECT_EQ(player->Fame, fame + 15);

    Want("两条鱼的晚饭");
    // Here the same text twice does count twice, unlike the places above.
    for (int i = 0; i < 2; ++i) Today::Instance()->BroadcastMissionEvent("钓上了鱼:鲫鱼：1.05");
    EXPECT_TRUE(missions.CurrentMissions.empty()) << "two fish may weigh the same";
}

TEST_F(Missions, AreGoneAtNightAndFitTheNextDay) {
    // Nobody wants to harvest an empty field, nor to sow without a seed.
    InventoryManager::Instance()->GainGood("白菜种子", 1);
    FarmManager::Instance()->SeedVegetable(Seed{}, 1)->growStat = GrowStat::成熟期;
    std::set<std::string> met;
    for (int day = 0; day < 1000; ++day) {
        CharacterManager::Instance()->DetaimineTodayCharacterStat();
        missions.DayGone();
        const TimeSystem& calendar = Today::Instance()->Timer;
        const bool isEntranceExam = calendar.GetCurrentDayTimeProcess() == TimeProcess::中考日;
        // One idea, not two: yesterday's must go even though nobody finished it. The day of the
        // entrance exam has none, so the new mission is looked at only on other days.
        ASSERT_EQ(missions.CurrentMissions.size(), isEntranceExam ? 0u : 1u);
        if (!isEntranceExam) {
            const Mission& mission = *missions.NewMissionThisTurn;
            // This holds both ways: day 1 gets an idea of its own kind, and no later day does. The
            // two checks below only forbid the wrong days, since other kinds may come on either.
            EXPECT_EQ(mission.missonHappenType == MissonHappenType::FirstDay, calendar.AbsoluteDay == 1);
            EXPECT_FALSE(mission.missonHappenType == MissonHappenType::OnVacation &&
                         !calendar.CheckIsVacationDay());
            EXPECT_FALSE(mission.missonHappenType == MissonHappenType::OnSchoolDay &&
                         calendar.CheckIsVacationDay());
            met.insert(mission.MissonName);
        }
        // After the entrance exam of the third year the calendar goes on with NewGameYear instead
        // of DayGone, so the thousand days pass through class after class.
        if (calendar.Year == 3 && isEntranceExam) {
            Today::Instance()->Timer.NewGameYear();
        } else {
            Today::Instance()->Timer.DayGone();
        }
    }
    // Day 1 comes once and shows a single idea, so two more of its kind may stay unmet. Everything
    // else has to turn up within the thousand draws.
    EXPECT_GE(met.size(), missions.AllMissions.size() - 2) << "the others are for the very first day";
}

// What nobody ever tells about can't be done, and a reward with an unknown name pays nothing.
TEST_F(Missions, CanAllBeDone) {
    std::set<std::string> names;
    for (const auto& mission : missions.AllMissions) {
        SCOPED_TRACE(mission->MissonName);
        // Ideas are looked up by name, so no two may share one.
        EXPECT_TRUE(names.insert(mission->MissonName).second);
        using enum MissionCatogery;
        const MissionCatogery category = mission->missionCatogery;
        EXPECT_TRUE(category != 去上课 && category != 自由活动 && category != 补课);
        const bool lineFollows =
            category != 到达 && category != 交谈 && category != 户外活动 && category != 完成委托;
        // Only ideas finished by an arrival, a talk, an outdoor activity or an errand may have an
        // end word; for the rest it must be empty.
        EXPECT_TRUE(mission->EndWord.empty() || !lineFollows) << "somebody else speaks then";
        if (category == 到达 && !mission->Condition.empty()) {
            // Going there proves that the condition is the exact name of a place. An empty
            // condition names none and is passed over.
            GameSceanManager::Instance()->MovePlaceImmidiatly(mission->Condition);
            EXPECT_EQ(GameSceanManager::Instance()->CurrentGameScean->PlaceName, mission->Condition);
        }
        // Taken anew for each idea, as the rewards pile up, and after the move, so that only the
        // effect is measured. Fame, action points and coins share one sum; a reward in skills
        // wouldn't show there, so those are compared with a copy.
        const int before =
            player->Fame + player->ActionPoint + CardGameManager::Instance()->coinManager.money;
        const auto skills = player->playerProperties;
        mission->DoEffect();
        EXPECT_TRUE(player->Fame + player->ActionPoint + CardGameManager::Instance()->coinManager.money >
                        before ||
                    !(player->playerProperties == skills));
    }
}
