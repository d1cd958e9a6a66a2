// The school before the cards: who comes to it, what its children make of a day, and that somebody can live
// in it for a school year.

#include "older/world/OlderSchool.h"

#include "base/SaverManager.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "day/OtherSchool.h"
#include "engine/Random.h"
#include "exams/LifeRecords.h"
#include "goods/InventoryManager.h"
#include "older/ClassArrangment.h"
#include "older/lessons/ClassProcess.h"
#include "older/lessons/NewSelectCoursePanel.h"
#include "older/OlderLessons.h"
#include "older/pupils/OlderPupil.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

#include <numeric>
#include <set>

namespace {

// Reads the roster of the current generation. Tests call it anew after each GenerateStudent
// instead of holding on to pupils of an earlier class.
const std::vector<std::shared_ptr<StudentInfoNew>>& Class() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

} // namespace

TEST(OlderStudents, AreAsPromisingAsTheirRank) {
    support::GamePlayer play;
    for (int rank = 1; rank <= 6; ++rank) {
        std::set<std::size_t> counts;
        // Three hundred draws per rank, because the set below is compared exactly: each allowed
        // number of qualities has to turn up at least once.
        for (int i = 0; i < 300; ++i) {
            const auto levels =
                OlderStudentGenerator::GetRandomQualityLevelList(static_cast<StudentRank>(rank));
            counts.insert(levels.size());
            // The levels add up to the rank, and a bad quality is balanced by a better one: rank 1
            // may be a single 1, or 3 together with -2.
            EXPECT_EQ(std::accumulate(levels.begin(), levels.end(), 0), rank);
            for (const int level : levels) EXPECT_TRUE(level >= -2 && level <= 3) << level;
        }
        // Ranks 5 and 6 always get three qualities, though two of level 3 would already make 6.
        const std::set<std::size_t> expected = rank == 1   ? std::set<std::size_t>{1, 2}
                                               : rank <= 4 ? std::set<std::size_t>{2, 3}
                                                           : std::set<std::size_t>{3};
        EXPECT_EQ(counts, expected) << rank;
    }
}

TEST(OlderStudents, ComeWithSomebodySpecialInTheFirstYearAndInTheThird) {
    support::GamePlayer play;
    const OlderStudentGenerator& generator = OlderLessons::Instance()->studentGenerator;
    // Errors are counted from here, so that only what the generator itself logs makes the test
    // fail.
    const int errors = engine::log::ErrorCount();
    std::set<std::string> ordinary;
    int specialInOtherYears = 0;
    for (int i = 0; i < 200; ++i) {
        // Runs through years 1 to 4, fifty classes for each.
        const int year = i % 4 + 1;
        Today::Instance()->Timer.AbsuluteYear = year;
        generator.GenerateStudent();
        ASSERT_EQ(Class().size(), 6u);
        int special = 0;
        std::set<std::string> names;
        for (const auto& pupil : Class()) {
            names.insert(pupil->StudentName);
            // A special pupil is recognised by portrait number 0; ordinary ones must have another
            // number.
            special += pupil->PortraitNo == 0;
            EXPECT_TRUE(pupil->CheckHasQuality("三好学生")) << "everybody gets it";
            for (const StudentQuality& quality : pupil->oldstudentQualitise)
                ordinary.insert(quality.QualityName);
        }
        EXPECT_EQ(names.size(), 6u);
        EXPECT_LE(special, 1);
        if (year == 1 || year == 3) {
            // In years 1 and 3 the special pupil is certain and stands first in the list, a boy in
            // year 1 and a girl in year 3.
            EXPECT_EQ(Class().front()->PortraitNo, 0);
            EXPECT_EQ(Class().front()->sex, year == 1 ? Sex::男 : Sex::女);
        } else {
            specialInOtherYears += special;
        }
    }
    // Years 2 and 4 make up a hundred classes, in which a special pupil is a matter of luck. The
    // wide bounds, 11 to 59, allow for chance but notice when it becomes never or always.
    EXPECT_GT(specialInOtherYears, 10);
    EXPECT_LT(specialInOtherYears, 60);
    EXPECT_EQ(ordinary.size(), generator.QualityList.size()) << "there is a quality that nobody ever has";
    EXPECT_EQ(engine::log::ErrorCount(), errors);
    EXPECT_EQ(generator.LoadStudentInfo().size(), 4u);
}

TEST(OlderPupil, LearnsByTheOlderRulesWhereverItIsTaught) {
    support::GamePlayer play;
    StudentInfo child("石头", Sex::男, {{.QualityName = "快", .知识获得量增加 = 5}});
    child.studentValue.心情 = 75;
    child.studentValue.好感度 = 45;
    // The fields were written directly, so the state derived from the mood has to be worked out
    // before the pupil is built from this record.
    child.studentValue.DetermineHappinessStat();
    OlderPupil pupil(child, 3);
    // 1.5 by nature, 0.08 for the favour and 0.05 for the health; the mood is neither good nor bad.
    EXPECT_FLOAT_EQ(static_cast<float>(pupil.ChangeProperty(StudentProperty::Bulb, 10)), 16.3f);
    // GetBulb gives the whole number, while the record keeps 16.3. Small gains are thus not lost
    // between two lessons.
    EXPECT_EQ(pupil.GetBulb(), 16);
    EXPECT_FLOAT_EQ(pupil.Record().studentValue.知识, 16.3f);
    // The mood takes the plain 10, from 75 to 85; the learning factors do not apply to it. At 85
    // the pupil counts as happy and learns 10% better.
    pupil.ChangeProperty(StudentProperty::Happiness, 10);
    EXPECT_EQ(pupil.GetCurrentHappiness(), 85);
    EXPECT_EQ(pupil.GetStudentHappinessStatEffectStr(), "学习能力+10%");
    const double before = pupil.Bulb;
    pupil.StudentDayPass();
    // The happy mood adds 0.10 to the 1.63 from above, so the evening brings about 5 × 1.73 =
    // 8.65.
    EXPECT_NEAR(pupil.Bulb - before, 5 * 1.73, 0.2) << "five points for studying alone";
    EXPECT_NEAR(pupil.SelfStudyTonight, pupil.Bulb - before, 0.01);
    const int years = 3;
    pupil.Set批评影响日期剩余(years);
    // One passed day takes one off the counter, from 3 to 2.
    pupil.StudentDayPass();
    EXPECT_EQ(pupil.批评影响日期剩余Prite, years - 1);
}

TEST(OldLesson, HintsAtWhatAnAnswerBrings) {
    // The number of signs shows the size without giving the figure away: 3 is one plus, 10 two, 20
    // three. A mood of -2 already gets two minus signs, so the steps are not the same for all
    // properties. An effect without a number stays a riddle.
    const std::pair<const char*, const char*> hints[] = {{"知识：3", "知识+"},
                                                         {"知识：10，心情：-2", "知识++，心情--"},
                                                         {"教学进度：20", "教学进度+++"},
                                                         {"布置多作业", "???"}};
    for (const auto& [effect, hint] : hints)
        EXPECT_EQ(ClassProcess::GetOptionEffectStr({.OptionEffect = effect}), hint);
}

TEST(ReviewPlan, HasRoomForFourHoursAndGivesPapersBack) {
    support::GamePlayer play;
    auto& plan = OpenScreen<NewSelectCoursePanel>(UIPanelManager::Instantce->Object());
    const auto kinds = [&plan] {
        std::string text;
        // Writes the planned hours in their order, each followed by a space, so one comparison
        // covers both what is planned and where it stands.
        for (const TodaySelectCourse& hour : plan.TodaySelectCourseList)
            text += std::string(engine::NameOf(hour.selectCourseType)) + " ";
        return text;
    };
    plan.AddShuxue();
    plan.AddReview();
    EXPECT_EQ(kinds(), "数学课 复习 ");
    plan.AddCourse({SelectCourseType::小测验, "油印试卷"});
    // The second 数学课 goes beside the first and not to the end: the plan is kept in order of kind,
    // whatever the order of adding. With it the four hours are full.
    plan.AddShuxue();
    EXPECT_EQ(kinds(), "数学课 数学课 复习 小测验 ");
    // A fifth hour is refused through the return value, which a caller has to look at to know
    // whether the paper was used.
    EXPECT_FALSE(plan.AddCourse({SelectCourseType::小测验, "油印试卷"}));
    plan.DeletCourse({SelectCourseType::小测验, "油印试卷"});
    // Deleting hands one paper back. AddCourse itself takes none from the stock: between here and
    // the end only one more paper is planned and returned, and the count goes from 1 to 2.
    EXPECT_EQ(InventoryManager::Instance()->GetInventory("油印试卷")->Amout, 1);
    // The paper has already left the plan. Deleting it again must find nothing, or papers could be
    // made out of thin air.
    plan.DeletCourse({SelectCourseType::小测验, "油印试卷"});
    EXPECT_EQ(InventoryManager::Instance()->GetInventory("油印试卷")->Amout, 1);
    plan.DeletCourse({SelectCourseType::复习, ""});
    plan.AddCourse({SelectCourseType::小测验, "油印试卷"});
    // Choosing another way to review drops the whole plan, so the paper planned just before has to
    // come back without a DeleteCourse.
    plan.ChooseReviewWay(SelectCourseType::复习, "");
    EXPECT_EQ(InventoryManager::Instance()->GetInventory("油印试卷")->Amout, 2) << "the plan was given up";

    const float before = Class().front()->Get考试知识();
    // With Bulb at exactly 1000, a result above 1000 shows that the exam knowledge goes beyond the
    // plain Bulb after the exam.
    Class().front()->Bulb = 1000;
    std::vector<ClassOverInfo> results;
    // Fills the list it is given, one entry for each of the six pupils.
    NewSelectCoursePanel::DoStudentSmallExam(results, "油印试卷");
    ASSERT_EQ(results.size(), 6u);
    EXPECT_GT(results.front().ExamSkillGain, 0);
    EXPECT_GT(Class().front()->Get考试知识(), 1000) << before;
}

TEST(StudentInfoBorad, SaysWhenTheClassIsLopsided) {
    // An empty list and averages of zero are no imbalance and must get through the calculation
    // unharmed. One subject at 16 beside two at 10 is already enough to be lopsided.
    const std::pair<std::vector<float>, bool> classes[] = {
        {{}, false}, {{0, 0, 0}, false}, {{10, 10, 10}, false}, {{10, 10, 16}, true}, {{60, 0, 0}, true}};
    for (const auto& [averages, isLopsided] : classes)
        EXPECT_EQ(StudentInfoBorad::judgeValue(averages), isLopsided);
    // The mean is 12 and the squared distances 4, 4 and 16 add up to 24. The usual variance would
    // be 8, so the expected 2 follows a scale of its own, which the limit in judgeValue has to
    // match.
    EXPECT_FLOAT_EQ(StudentInfoBorad::CaculateVariance({10, 10, 16}), 2);
}

// Whoever deletes the older school's game still finds on the title what today's games have come to.
TEST(OlderSchool, LeavesTheRecordsOfTodaysGamesAlone) {
    support::GamePlayer play({.title = true});
    // Puts one game into the records before the older school opens; this is the entry that has to
    // survive.
    LifeRecords::Instance()->Remember();
    OlderSchool::NewGame();
    // The school opens some time after NewGame. Deleting earlier would hit the saved game of
    // today's school instead.
    play.WaitFor([] { return GameManager::Instance()->School() != nullptr; }, 10,
                 "the older school does not open");
    SaverManager::Instance()->DeleteAllAndStop();
    // Starts again from what is stored, so the count below does not come from records still in
    // memory.
    play.Restart();
    EXPECT_EQ(LifeRecords::Instance()->Games.size(), 1u);
}

// A whole school year: five days of lessons, the exam and the holidays. The game is closed in the middle of
// it.
TEST(OlderSchool, IsAPlaceToLiveInForAYear) {
    support::GamePlayer play({.seed = 7, .title = true});
    support::AutoPlayer somebody(play, 7);
    somebody.avoided = {"Normal/Again"};
    somebody.waysOn = {"收下",     "收好这封信", "信件",     "知道了",   "了解",     "开始上课",
                       "开始复习", "就这样上课", "开始考试", "结束今天", "自由活动", "回家睡觉"};
    const int errors = engine::log::ErrorCount();
    const auto today = [] { return GameManager::Instance()->Timer.AbsoluteDay; };
    const auto isMorning = [&] { return UIPanelManager::CanGoElsewhere() && play.CanTap("去教室"); };
    somebody.PlayUntil(isMorning, 1800, "the game does not begin");
    OlderSchool::NewGame();
    // School() is asked first, because the morning of today's game was reached just before and
    // could otherwise pass for the new one.
    somebody.PlayUntil([&] { return GameManager::Instance()->School() && isMorning(); }, 1800,
                       "the older school does not open");
    EXPECT_EQ(Player::Instance()->Money >= 500, true) << "to settle down";
    for (int day = 1; day <= 8; ++day) {
        SCOPED_TRACE(day);
        somebody.PlayUntil([&] { return today() > day; }, 5400, "the day does not end");
        // The cut comes after day 3 has ended, so the game is left on day 4, as checked below.
        if (day != 3) continue;
        // A power cut: the title offers today's game as it was, and the older school goes on where it was
        // left.
        const std::string left = SaverManager::SaveObject(Player::Instance()->playerProperties);
        play.Restart();
        play.Wait(5);
        // After the restart the title stands on today's game again: no older school is open, yet
        // its own saved game is there. The two must not overwrite each other.
        EXPECT_FALSE(GameManager::Instance()->School());
        EXPECT_TRUE(GameManager::Instance()->HasSavedGame());
        UIManager::Instance()->GetExistPanel<LoadGamePanel>("LoadGamePanel")->Continue();
        play.Wait(3);
        ASSERT_TRUE(GameManager::Instance()->School());
        EXPECT_EQ(GameManager::Instance()->Timer.AbsoluteDay, 4);
        // Compared as saved text, which covers all the saved properties of the teacher at once.
        EXPECT_EQ(SaverManager::SaveObject(Player::Instance()->playerProperties), left);
    }
    float knowledge = 0;
    for (const auto& pupil : Class()) {
        // Loading must bring the children back as OlderPupil. Plain StudentInfoNew objects would
        // go on learning by today's rules without any error.
        ASSERT_TRUE(std::dynamic_pointer_cast<OlderPupil>(pupil));
        knowledge += pupil->GetCurrentKnowlege();
    }
    EXPECT_GT(knowledge, 600);
    EXPECT_EQ(engine::log::ErrorCount(), errors);
}
