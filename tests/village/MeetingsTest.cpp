// Children met in the village: where they are, what comes of it, and that it happens once.

#include "base/SaverManager.h"
#include "day/BlackCover.h"
#include "day/GameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/meetings/MeetEffect.h"
#include "village/meetings/StudentMeetings.h"

#include <gtest/gtest.h>

#include <set>

namespace {

// A meeting is put into StudentMeetings, the place is entered, and the tests tap it and compare
// strength, money and fame with what was promised. StudentMeetings also remembers what has
// happened, which is what keeps a meeting from coming twice. Tests that need a second one on the
// same day, or want to see only what the save brings back, call Forget first.
class Meetings : public testing::Test {
protected:
    // The first girl of the class is there.
    void Meet(const std::string& eventName) {
        // The event knows its own place, so it is loaded first and the place read from it.
        // Entering comes last, when the child is already expected there.
        StudentMeetings::Instance()->Load({{Pupil().StudentName, eventName}});
        const std::string place = StudentMeetings::Instance()->TodayMeetEvent[0].TargetPlace;
        GameSceanManager::Instance()->MovePlaceImmidiatly(place);
    }
    static StudentInfoNew& Pupil() {
        const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
        // The class needs at least one girl, as the result is used without asking whether one was
        // found.
        return **std::ranges::find(pupils, Sex::女, [](const auto& pupil) { return pupil->sex; });
    }

    support::GamePlayer play;
};

} // namespace

TEST_F(Meetings, ADeedIsPaidAndTold) {
    Meet("溪边大事");
    const double favour = Pupil().Favorite;
    // 5 is too little for a deed that takes 10, and the refusal must leave the 300 coins alone.
    // With 15 it goes through: 5 strength stay, and 40 coins are spent.
    Player::Instance()->ActionPoint = 5;
    play.Tap("#Meeting");
    play.Until(Pupil().StudentName + "办了一份小报");
    play.Tap("付钱印上二十份");
    play.Until("体力不足啦！");
    EXPECT_EQ(Player::Instance()->Money, 300);

    Player::Instance()->ActionPoint = 15;
    play.Tap("付钱印上二十份");
    play.Until(Pupil().StudentName + "好感度提高6，" + Pupil().StudentName + "心情+6，名声+12");
    EXPECT_EQ(Player::Instance()->ActionPoint, 5);
    EXPECT_EQ(Player::Instance()->Money, 260);
    EXPECT_EQ(Player::Instance()->Fame, 12);
    EXPECT_GT(Pupil().Favorite, favour);
    play.Tap("知道了");
    play.Wait(1);
    EXPECT_TRUE(UIPanelManager::Instantce->Object().Children().empty());
}

TEST_F(Meetings, WhatIsFreeHasItsEndingAtOnce) {
    const struct {
        const char *event, *choice, *ending, *gain;
    } meetings[] = {{"六十一分的飞机", "让它再飞一会儿", "说现在有七十了。", "心情+2"},
                    {"红伞白点", "先没收，上课再讲", "慢慢举起两只手", ""}};
    for (const auto& [event, choice, ending, gain] : meetings) {
        StudentMeetings::Instance()->Forget();
        Meet(event);
        const int strength = Player::Instance()->ActionPoint;
        play.Tap("#Meeting");
        play.Tap(choice);
        // Checked right after the tap: a free choice goes to its ending without the black cover.
        EXPECT_FALSE(UIPanelManager::Instantce->BlackCover->Object().IsActive());
        play.Until(ending);
        play.Until(gain);
        EXPECT_EQ(Player::Instance()->ActionPoint, strength);
        play.Tap("知道了");
        play.Wait(1);
    }
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(Meetings, NothingComesAgainBeforeAllTheRest) {
    auto& meetings = *StudentMeetings::Instance();
    std::set<std::string> met;
    for (int day = 0; day < 6; ++day) {
        // Six draws at one place must give six events. Remember has to follow each draw, since it
        // tells the next one what is used up.
        const auto event = meetings.GetStudentMeetEvent("湖边");
        EXPECT_TRUE(met.insert(event->MeetEventName).second) << event->MeetEventName;
        meetings.Remember({nullptr, "湖边", event});
    }
}

TEST_F(Meetings, SomebodyIsMetOnceADayAlsoAfterABreak) {
    Meet("第七只纸船");
    SaverManager::Instance()->SaverCurrentGameData();
    // Wipes the memory, so the meeting that is tapped below can only come from the save. The
    // second round does the same after the talk, and then nobody may be there.
    StudentMeetings::Instance()->Forget();
    GameManager::Instance()->LoadSaver();
    GameSceanManager::Instance()->MoveToCurrentScean();
    play.Tap("#Meeting");
    play.Tap("留着等没风的日子");
    play.Until("知道了");
    SaverManager::Instance()->SaverCurrentGameData();
    StudentMeetings::Instance()->Forget();
    GameManager::Instance()->LoadSaver();
    GameSceanManager::Instance()->MoveToCurrentScean();
    EXPECT_FALSE(play.CanTap("#Meeting"));
}

TEST_F(Meetings, WhoIsIllAtHomeIsNotOutside) {
    // The absence has to be set before the place is entered.
    Pupil().GetMedicalRecourd().todayIsAbsence = true;
    Meet("第七只纸船");
    EXPECT_FALSE(play.CanTap("#Meeting"));
}

TEST_F(Meetings, EffectsAreReadAsTheTableWritesThem) {
    const std::pair<const char*, const char*> effects[] = {
        {"名声：2", "名声2"}, {"物品：木材X3", "获得木材X3"}, {"鱼：鲫鱼X1.5", "获得鲫鱼重1.5公斤"}};
    for (const auto& [text, words] : effects) EXPECT_EQ(MeetEffect::Read(text)->Words(Pupil()), words);
    // The weight of a fish may be a fraction, and 1.5 kilos still count as one fish.
    MeetEffect::Read("鱼：鲫鱼X1.5")->Apply(Pupil());
    MeetEffect::Read("物品：木材X3")->Apply(Pupil());
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("鲫鱼", 1));
    EXPECT_EQ(support::Owned("木材"), 3);
    // Each text breaks one rule: nothing at all, no value, no number, goods without an amount, an
    // unknown effect, a fraction where whole points are due.
    for (const char* text : {"", "好感度", "好感度：多", "物品：木材", "天气：5", "心情：1.5"})
        EXPECT_FALSE(MeetEffect::Read(text)) << text;
}
