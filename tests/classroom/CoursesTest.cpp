// The courses of the card lessons: choosing one, the way to its end, and what it brings.

#include "cards/CardGameManager.h"
#include "classroom/afternoon/NV_ClassOverPanel.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/CourseReward.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/NV_SelectCoursePanel.h"
#include "classroom/NV_SingleCourse.h"
#include "classroom/table/CourseInfo.h"
#include "classroom/table/FuxiProcessDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/TeachPanel.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

using namespace std::string_literals;

namespace {

// Follows a course from its choice to the closing of the lesson through the real panels. One
// fixture opens the choice with chosen courses; the other puts up a classroom and feeds it points,
// which pass flags, pay inspiration and knowledge, and finally bring the reward and the next
// choice. Both change the saved course data of the roster directly, and the panels read it when
// they are shown, so it has to be set first. Animations need time, hence the waits between an
// action and its check.
class CourseChoice : public testing::Test {
protected:
    // The first course of each level, in that order
    void Offer(std::initializer_list<int> levels) {
        data.nextSelectCourses.clear();
        for (const int level : levels) {
            // The search goes by level and stops at the first match. A course of that level must
            // exist, since the result is used without a check.
            const auto course = std::ranges::find(roster.AllCourses, level, &NV_Course::CourseLevel);
            data.nextSelectCourses.push_back(course->CourseName);
        }
    }
    void Open(PellFramworkEvent<> chosen) {
        UIManager::Instance()->ShowPanel("SelectCoursePanel",
                                         std::make_shared<Nv_SelectCoursePanelContext>(std::move(chosen)));
        play.Wait(1.5f);
    }

    support::GamePlayer play;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    StudentAndCourseSaverData& data = roster.studentAndCourseData;
};

// The reward is carried in the text, and the type says that the text names an effect and not a
// plain number of coins.
NV_Course Promising(const std::string& words) {
    NV_Course course;
    course.CourseName = "数星星";
    course.rewardType = CourseRewardType::Effect;
    course.CourseReward = words;
    return course;
}

// A classroom in which a course is taught, without its cards
class CourseOnTheBoard : public testing::Test {
protected:
    // The members below already have their values when this body runs. The course data is filled
    // before the panel and the score are shown.
    CourseOnTheBoard() {
        data.CurrentCourseCount = 1;
        data.BaseCourseInspoGain = 7;
        roster.SelectCourse(Promising("教学灵感：5"));
        UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
        classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
        // Ends what the panel has started by itself, so that only the test moves the lesson on.
        classroom->StopRoutines();
        classroom->blackBorad->Object().SetActive(true);
        score = classroom->newTeachProcessDisplay;
        score->ShowCurrentTeachCourse();
        // This is a reference to the teacher's money, so the assignment empties the purse itself.
        // Coming last, it also removes anything the setup has brought.
        inspiration = 0;
    }

    // How many flags were passed, after they have given everything
    int GainPoints(double points) {
        const int before = classroom->todayGainFlag;
        score->GainTeachProcess(points);
        // Gaining points and paying for the flags are two steps. The payment runs as a routine, so
        // the wait must come before the flags are counted.
        score->Start(score->GainAllKnwolege());
        play.Wait(3);
        return classroom->todayGainFlag - before;
    }
    void Reward(const std::string& words) { CourseReward::Give(Promising(words), classroom->Pupils()); }

    support::GamePlayer play;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    StudentAndCourseSaverData& data = roster.studentAndCourseData;
    int& inspiration = CardGameManager::Instance()->coinManager.money;
    Ref<TeachPanel> classroom;
    Ref<NewTeachProcessDisplay> score;
};

} // namespace

TEST_F(CourseChoice, TakesTheLastOneTappedAndTakesItOnce) {
    Offer({1, 3});
    // Two courses are behind the class, so the panel speaks of the third.
    data.CurrentCourseCount = 2;
    int times = 0;
    Open([&] { ++times; });
    for (const char* words : {"课程3", "目标分数：1000", "+140", "+5", "+50%分数要求"})
        EXPECT_TRUE(play.Sees(words)) << words;
    EXPECT_FALSE(play.Sees("+30%分数要求"));
    EXPECT_FALSE(play.CanTap("就上这门课"));

    // A copy, so that the names can still be compared whatever choosing does to the list.
    const std::vector<std::string> offer = data.nextSelectCourses;
    play.Tap(offer[0]);
    EXPECT_TRUE(play.Sees("目标分数：1000"));
    play.Tap(offer[1]);
    // The second course adds 50% to the target: 1000 becomes 1500. Going back and forth must not
    // add it up.
    EXPECT_TRUE(play.Sees("目标分数：1500")) << "it asks for half as much again";
    const auto panel = UIManager::Instance()->GetExistPanel<NV_SelectCoursePanel>("SelectCoursePanel");
    EXPECT_FALSE(panel->courses[0]->selectIcon->Object().IsActive());
    EXPECT_TRUE(panel->courses[1]->selectIcon->Object().IsActive());
    play.Tap("就上这门课");
    // A second click straight after the tap, as from a quick finger. The callback must still run
    // once and the course be noted once.
    panel->BeggingClassBtn->Click();
    play.Wait(1);
    EXPECT_EQ(times, 1);
    EXPECT_EQ(data.CurrentTeachingCourse->CourseName, offer[1]);
    EXPECT_EQ(data.CourseThatHadTaughtThisSeason.size(), 1u);
    EXPECT_FALSE(UIManager::Instance()->CheckExistPanel("SelectCoursePanel"));
}

TEST_F(CourseChoice, SaysWhatBecomesOfACourseOnTheLastDayBeforeARevision) {
    const std::tuple<int, int, const char*> days[] = {
        {1, 3, ""}, {2, 4, "明天全班复习，今天讲不完的，下学年接着讲。"}, {3, 4, "明天就是中考复习"}};
    for (const auto& [year, day, words] : days) {
        // The rows name the year first, but SetDate wants the day first.
        support::SetDate(day, year);
        Open({});
        // The first character tells whether the row expects any words at all, so on an ordinary
        // day the panel must not speak of tomorrow.
        EXPECT_EQ(play.Sees("明天"), *words != 0) << day;
        EXPECT_TRUE(play.Sees(words)) << words;
        UIManager::Instance()->DestroyPanel("SelectCoursePanel");
    }
}

TEST_F(CourseOnTheBoard, HasFourFlagsThatEachPayOnce) {
    const StudentInfoNew& pupil = *roster.GetCurretnGenerationStudent()[0];
    const int knowledge = pupil.GetBulb();
    // A flag has to be passed, not just reached: 125 gives nothing, and the next point brings the
    // first one.
    EXPECT_EQ(GainPoints(125), 0); // exactly a quarter of 500
    EXPECT_EQ(GainPoints(1), 1);
    EXPECT_GT(pupil.GetBulb(), knowledge);
    EXPECT_EQ(inspiration, 1); // of 7; the other flags have 2 each
    // The total is now 376, past 250 and 375, so two flags pay 2 each and the inspiration goes
    // from 1 to 5.
    EXPECT_EQ(GainPoints(250), 2);
    EXPECT_EQ(inspiration, 5);

    // Another day
    score->ShowCurrentTeachCourse();
    // The course goes on from 376 to 386. Flags passed on an earlier day must not pay again.
    EXPECT_EQ(GainPoints(10), 0);
    EXPECT_FALSE(score->CheckCourseFinish());
    // 386 and 114 make exactly 500. Unlike the earlier flags, the last one counts when it is just
    // reached; its 2 complete the 7.
    EXPECT_EQ(GainPoints(114), 1); // the end of the course, to the point
    EXPECT_TRUE(score->CheckCourseFinish());
    EXPECT_EQ(inspiration, 7);
    EXPECT_EQ(score->ValueGainThisTime, 500);
}

TEST_F(CourseOnTheBoard, EndsWithItsRewardAndTheNextOne) {
    GainPoints(500);
    classroom->blackBorad->ShowGetReward();
    play.Until("下一门课程");
    // The flags have paid 7 and the reward adds its 5.
    EXPECT_EQ(inspiration, 12);
    play.Tap("下一门课程");
    play.ReadAndTap({"#Course"});
    play.Tap("就上这门课");
    play.Wait(1);
    EXPECT_EQ(data.CurrentTeachingProcess, 0);
    EXPECT_TRUE(play.Sees(data.CurrentTeachingCourse->CourseName));
    EXPECT_TRUE(play.Sees("课程2"));
    EXPECT_FALSE(play.Sees("下一门课程"));
}

TEST_F(CourseOnTheBoard, TellsTheBestHandOfTheYear) {
    const auto endWith = [&](double points) {
        // Remembers a hand of the day, shows the end of the course and looks for the words about
        // the best hand. The hands pile up from call to call, so the order of the checks matters.
        score->Remember({"顺子", points});
        score->ShowFinishCourseReward();
        play.Wait(2);
        return score->Beyond->GetText().find("今年最好的一手") != std::string::npos;
    };
    score->GainTeachProcess(2000);
    EXPECT_FALSE(endWith(500)) << "in the first lesson there is nothing to compare with";
    // From here on there is a best hand of the year to beat: 400 stays below 500, while 996 is
    // above it.
    CardGameManager::Instance()->RememberBest(500);
    EXPECT_FALSE(endWith(400));
    EXPECT_TRUE(endWith(996));
    EXPECT_FALSE(endWith(600)) << "an earlier hand of the day was better";
    // The record belongs to its year. Once the year has changed, even 1200 has nothing to be
    // compared with.
    ++GameManager::Instance()->Timer.AbsuluteYear;
    EXPECT_FALSE(endWith(1200)) << "a new year begins anew";
}

TEST_F(CourseOnTheBoard, LetsTheTeacherChooseBeforeItGoesOn) {
    // The promise is exchanged before the end of the course, when it is read. The next course may
    // be offered only after a tool has been taken.
    data.CurrentTeachingCourse->CourseReward = "教学工具2选1";
    GainPoints(500);
    classroom->blackBorad->ShowGetReward();
    play.Until("从2个教学工具中选择1个。");
    EXPECT_FALSE(play.Sees("下一门课程"));
    play.Tap("获取！");
    play.Until("下一门课程");
    EXPECT_EQ(CardGameManager::Instance()->MyCommanders.size(), 1u);
}

TEST_F(CourseOnTheBoard, KeepsEveryPromise) {
    CardGameManager& cards = *CardGameManager::Instance();
    GameConst& rules = GameManager::Instance()->gameConst;
    StudentInfoNew& pupil = *roster.GetCurretnGenerationStudent()[5];
    // Returns by how much a promise moved a value. The value is passed as a function because it
    // must be read twice, before and after the reward.
    const auto change = [&](const std::string& words, auto value) {
        const double before = value();
        Reward(words);
        return value() - before;
    };
    inspiration = 80;
    // Doubling is capped: 80 would bring 80 more, but only 50 are given.
    EXPECT_EQ(change("教学灵感翻倍", [&] { return inspiration; }), 50);
    EXPECT_EQ(change("每日教学灵感：2", [&] { return cards.CaculateInspoDaliyGain(); }), 2);
    // There are no crystals to take away, and the number must not fall below zero.
    EXPECT_EQ(change("灵感水晶：-3", [&] { return cards.coinManager.crystal; }), 0);
    EXPECT_EQ(change("出牌次数：1", [&] { return rules.AttackTimeTotal(); }), 1);
    EXPECT_EQ(change("弃牌次数：2", [&] { return rules.DropCardTimeTotal(); }), 2);
    EXPECT_EQ(change("手牌上限：1", [&] { return rules.CardSlotsTotal(); }), 1);
    EXPECT_EQ(change("课程知识提高：0.5", [&] { return roster.GetCurrentCourseKnowlegeReward(); }), 30);
    EXPECT_EQ(change("可选课程数量：1", [&] { return rules.SelectCourseNumTotal(); }), 1);
    EXPECT_EQ(change("同学勤奋：2", [&] { return pupil.diligent; }), 2);
    EXPECT_EQ(change("同学纪律：1", [&] { return pupil.GetDiscipline(); }), 1);
    const auto worth = [&](CardType hand) { return cards.GetCardTypeEffectValue(hand); };
    EXPECT_EQ(change("牌型分数：所有：3", [&] { return worth(CardType::四条).damageAddition; }), 3);
    EXPECT_EQ(change("牌型倍数：一对：2", [&] { return worth(CardType::一对).damageMutiply; }), 2);
    // A promise for one pair must not spill over to two pairs.
    EXPECT_EQ(change("牌型倍数：一对：2", [&] { return worth(CardType::两对).damageMutiply; }), 0);
    const auto level = [&] { return cards.GetOriginCardTypeEffectValue(CardType::顺子)->currentLevel; };
    EXPECT_EQ(change("牌型等级：全部", level), 1);
    EXPECT_TRUE(play.Sees("全部牌型已升级！"));
    EXPECT_EQ(change("牌型等级：一对", level), 0);
    EXPECT_TRUE(play.Sees("一对牌型已升级！")) << "not all of them";

    NV_Course coins = Promising("8");
    coins.rewardType = CourseRewardType::GainCoin;
    const int before = inspiration;
    CourseReward::Give(coins, classroom->Pupils());
    EXPECT_EQ(inspiration, before + 8);

    // What makes no sense changes nothing, and is not offered.
    for (const char* words :
         {"牌型分数：五条：3", "牌型分数：3", "同学勤奋", "同学勤奋：很多", "", "3选100教学牌"}) {
        EXPECT_FALSE(CourseReward::CanKeepPromise(Promising(words)));
        // Given all the same, although it cannot be kept. A malformed promise has to be passed
        // over without an error in the log.
        Reward(words);
    }
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(CourseOnTheBoard, IsRevisedInStages) {
    classroom->teachMode = TeachMode::Fuxi;
    const Ref<FuxiProcessDisplay> revision = classroom->fuxiProcessDisplay;
    revision->Object().SetActive(true);
    revision->InitFuxiProcessDisplay();
    EXPECT_TRUE(play.Sees("目标分数：138"));
    // The course on the board is not forgotten.
    EXPECT_TRUE(play.Sees("下学年接着讲"));
    // The first stage asks for 138 and the second for 190. The 20 points beyond them are carried
    // into the third, which shows 20 of 263.
    revision->AddScore(138 + 190 + 20);
    // The points are counted up over time, so right after the call the revision is still busy.
    EXPECT_FALSE(revision->CheckGainScoreOver());
    play.Wait(5);
    EXPECT_TRUE(revision->CheckGainScoreOver());
    EXPECT_EQ(classroom->todayGainFlag, 2);
    EXPECT_TRUE(play.Sees("阶段：3"));
    EXPECT_FALSE(play.Sees("下学年接着讲"));
    EXPECT_TRUE(play.Sees("教学分数:20/263"));
    classroom->classOverPanel->ShowClassOverPanel();
    // The closing panel names the sum of the whole day, 138 + 190 + 20 = 348, not only the 20 of
    // the current stage.
    play.Until("今日教学分数+348");
}

// The best tools bring more points than the stages of a revision can ask for in a whole number.
TEST_F(CourseOnTheBoard, IsRevisedToTheEndHoweverGoodTheLessonWas) {
    GameManager::Instance()->Timer.Year = 3;
    classroom->teachMode = TeachMode::Fuxi;
    const Ref<FuxiProcessDisplay> revision = classroom->fuxiProcessDisplay;
    revision->Object().SetActive(true);
    revision->InitFuxiProcessDisplay();
    // More than twenty times what a 32-bit int can hold. Counting through the stages must still
    // come to an end.
    revision->AddScore(5e10f);
    play.WaitFor([&] { return revision->CheckGainScoreOver(); }, 60, "the revision never ends");
}

TEST_F(CourseOnTheBoard, LeavesEverybodyWithWhatTheyHaveGained) {
    const Ref<NewStudentSitDisplay> seat = classroom->AvalibleStudentSitDisplays[0];
    for (const auto& pupil : roster.GetCurretnGenerationStudent()) pupil->Happaniss = 40;
    // One pupil is a little less happy than the rest, at 38 instead of 40, so the closing panel
    // has a loss to show.
    seat->GainValue(StudentProperty::Happiness, -2);
    GainPoints(126);
    // Read before the panel is shown, because closing the lesson is what adds the experience.
    const int experience = Player::Instance()->GetPlayerProperty(PlayerPropertyType::教)->CurrentExperience;
    classroom->classOverPanel->ShowClassOverPanel();
    EXPECT_FALSE(play.CanTap("下课"));
    play.WaitFor([&] { return play.CanTap("下课"); }, 60, "the lesson never ends");
    // The suffix makes these strings, since a list that also holds a computed string must have one
    // type throughout.
    for (const std::string& words : {"今日教学分数+126"s, "教学经验+8"s, "心情：-2,好感度+0"s,
                                     "+" + std::to_string(static_cast<int>(seat->inClass->gains.BultGain))})
        EXPECT_TRUE(play.Sees(words)) << words;
    EXPECT_TRUE(play.Sees("痛苦面具"));
    play.Tap("下课");
    EXPECT_EQ(Player::Instance()->GetPlayerProperty(PlayerPropertyType::教)->CurrentExperience,
              experience + 8);
}

TEST_F(CourseOnTheBoard, SettlesAsFastAsTheTeacherLikes) {
    classroom->courseInfo->ShowInClassInfo();
    for (const auto& [button, time] : {std::pair("#VeryFast", 1), {"#Slow", 3}, {"#Fast", 2}}) {
        play.Tap(button);
        EXPECT_EQ(data.WaitTime, time);
        // The button of the speed in force cannot be pressed. Fast stands for 2, so it is free
        // after the first two taps and locked after the last.
        EXPECT_EQ(classroom->courseInfo->Fast->interactable, time != 2);
    }
}
