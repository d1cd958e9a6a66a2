// Courses: which ones a class is offered, what they ask, and what they say they bring.

#include "classroom/CourseReward.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "older/OlderLessons.h"
#include "pupils/CourseProgress.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <set>

namespace {

// Checks how the roster offers courses, which targets and rewards it works out, and what a
// course's promise does to pupils. The roster is reached through Instance(), and data refers to
// its saved state, so a field set there steers what the roster returns next. Courses with a reward
// of the test's choosing come from Rewarding; they are put into words by GetEffectStr, given to
// the pupils of a lesson by CourseReward::Give, or applied without a list of pupils by DoEffect.
class CoursesTest : public testing::Test {
protected:
    support::GamePlayer play;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    StudentAndCourseSaverData& data = roster.studentAndCourseData;
};

// Tests that only need a level or a category pass an empty reward; what is not set here keeps its
// default.
NV_Course Rewarding(const std::string& reward, int level = 1) {
    NV_Course course;
    course.CourseLevel = level;
    course.rewardType = CourseRewardType::Effect;
    course.CourseReward = reward;
    return course;
}

} // namespace

TEST_F(CoursesTest, AreOfferedOnceAsLongAsThereAreAny) {
    std::set<std::string> taught;
    // Only courses whose promise can be kept count as offerable, so the loop below stops with
    // exactly one of them untaught.
    const auto offered = std::ranges::count_if(roster.AllCourses, CourseReward::CanKeepPromise);
    for (int i = 0; i < offered - 1; ++i) {
        ASSERT_EQ(data.nextSelectCourses.size(), 2u) << i;
        EXPECT_NE(data.nextSelectCourses[0], data.nextSelectCourses[1]);
        // A copy, because SelectCourse replaces the offers. Taking i % 2 chooses the first and the
        // second offer in turn, so neither place can hide a repeated course.
        const NV_Course chosen = roster.GetOfferedCourses().at(i % 2);
        EXPECT_TRUE(taught.insert(chosen.CourseName).second) << chosen.CourseName;
        roster.SelectCourse(chosen);
    }
    // One is left, and a class that has learnt everything still gets a choice.
    EXPECT_EQ(data.nextSelectCourses.size(), 2u);
    // With one untaught course left, the second offer has to be one already taught, but still not
    // the same course twice.
    EXPECT_NE(data.nextSelectCourses[0], data.nextSelectCourses[1]);

    roster.generateNewGenerationStudent();
    EXPECT_TRUE(roster.NeedToSelectNewCourse());
    EXPECT_TRUE(data.CourseThatHadTaughtThisSeason.empty());
    EXPECT_EQ(data.nextSelectCourses.size(), 2u);

    // A saved offer may name a course that is no longer in the tables; the class must still get
    // two to choose from.
    data.nextSelectCourses = {"一门早就不教的课"};
    EXPECT_EQ(roster.GetOfferedCourses().size(), 2u);
}

TEST_F(CoursesTest, AskForMoreFromOneToTheNext) {
    const int targets[] = {400, 500, 700, 1000, 2000, 2000, 4000, 6000, 9000, 20000, 20000, 40000, 50000};
    for (int i = 0; i < 13; ++i) {
        data.CurrentCourseCount = i;
        EXPECT_EQ(roster.GetCurrentCourseBasicMaxPoint(), targets[i]) << i;
    }
    // The count picks the basic target and the level raises it: 700 at count 2 becomes 910 at
    // level 2 (1.3 times), and 500 at count 1 becomes 750 at level 3 (1.5 times).
    data.CurrentCourseCount = 2;
    data.CurrentTeachingCourse = Rewarding("", 2);
    EXPECT_EQ(roster.GetCurrentCourseFinalMaxPoint(), 910);
    data.CurrentCourseCount = 1;
    data.CurrentTeachingCourse->CourseLevel = 3;
    EXPECT_EQ(roster.GetCurrentCourseFinalMaxPoint(), 750);
    data.CurrentCourseCount = 3;
    EXPECT_EQ(roster.GetCurrentCourseKnowlegeReward(), 140);

    // Revision has to be begun before its gain and the targets of its stages are asked for; each
    // step of CurrentFuxiStat then moves on to the next target.
    roster.BeggingThisSeasonFuxi();
    EXPECT_EQ(data.FuxiSuccessGain, 14);
    for (const int target : {138, 190, 263, 363, 501}) {
        EXPECT_EQ(roster.GetCurrentFuxiStatMaxPoint(), target);
        ++data.CurrentFuxiStat;
    }
}

TEST_F(CoursesTest, HaveFourFlagsOnTheWay) {
    // With a target of 500 the flags stand a quarter apart. Exactly 125 or 250 points do not pass
    // a flag yet, while exactly 500 pass the last one.
    const struct {
        double points;
        int passed;
        double next;
    } ways[] = {{-1000, 0, 1126}, {0, 0, 126}, {125, 0, 1},   {125.5, 1, 125},
                {250, 1, 1},      {376, 3, 0}, {499.5, 3, 0}, {500, 4, 0}};
    for (const auto& [points, passed, next] : ways) {
        CourseProgress course{.points = points, .target = 500};
        EXPECT_EQ(course.FlagsPassed(), passed) << points;
        // A 0 in the table marks rows where only the number of passed flags is checked.
        if (next == 0) continue;
        EXPECT_EQ(course.PointsToNextFlag(), next) << points;
        // Shows that next is the smallest whole number that will do: from 125.5 with 125 to go,
        // 249.5 still counts one flag and 250.5 counts two.
        course.points += next - 1;
        EXPECT_EQ(course.FlagsPassed(), passed) << "one point less is too few";
        ++course.points;
        EXPECT_EQ(course.FlagsPassed(), passed + 1);
    }
    const auto shares = [](int inspiration) {
        const CourseProgress course{.inspiration = inspiration};
        return std::array{course.InspirationOf(0), course.InspirationOf(1), course.InspirationOf(2),
                          course.InspirationOf(3)};
    };
    // What does not divide by four goes to the later flags, and nothing is lost: 7 is 1+2+2+2, and
    // 3 leaves the first flag empty.
    EXPECT_EQ(shares(7), (std::array{1, 2, 2, 2}));
    EXPECT_EQ(shares(3), (std::array{0, 1, 1, 1}));
}

TEST_F(CoursesTest, AreRevisedStageByStage) {
    roster.BeggingThisSeasonFuxi();
    // PassStage takes the price of a stage out of points: 348 - 138 = 210, then 210 - 190 = 20.
    // The third stage asks 263, so it fails and leaves both the 20 points and the stage as they
    // are.
    double points = 138 + 190 + 20;
    EXPECT_TRUE(CourseProgress::PassStage(points));
    EXPECT_TRUE(CourseProgress::PassStage(points));
    EXPECT_FALSE(CourseProgress::PassStage(points));
    EXPECT_EQ(points, 20);
    EXPECT_EQ(data.CurrentFuxiStat, 3);
}

TEST_F(CoursesTest, SayWhatTheyBring) {
    // The knowledge share is squared before it is shown, 0.4 giving 16%, while the basic bulb
    // reward is rounded to one decimal, 0.25 giving 0.3.
    const std::pair<const char*, const char*> rewards[] = {
        {"同学心态：5", "学生心态+5"},
        {"课程知识提高：0.2", "接下来课程的总知识提高+20%"},
        {"牌型分数：同花：20", "同花牌型分数+20"},
        {"牌型等级：全部", "全部牌型等级+1"},
        {"所有学生知识：0.4", "所有同学的知识提高16%"},
        {"灯泡基础：0.25", "[BulbImg]基础奖励+0.3"},
        {"5选1升级教学牌", "5选1升级教学牌"},
    };
    for (const auto& [reward, sentence] : rewards) EXPECT_EQ(Rewarding(reward).GetEffectStr(), sentence);
    for (const NV_Course& course : roster.AllCourses) {
        if (course.rewardType != CourseRewardType::Effect) continue;
        // A sentence equal to the raw reward means that nothing was made of it, so a new kind of
        // reward in the tables fails here until it has words.
        EXPECT_NE(course.GetEffectStr(), course.CourseReward) << course.CourseName;
    }
    NV_Course sums = Rewarding("", 2);
    sums.courseCatogery = CourseCatogery::数学课;
    // The category is saved as its number, under the key spelt as in the code.
    EXPECT_EQ(engine::ParseJson(sums.GetCourseTemData())["courseCatogery"], 1);
}

TEST_F(CoursesTest, RewardWhoeverSitsInTheLesson) {
    const auto child = std::make_shared<PupilInClass>(roster.GetCurretnGenerationStudent()[2]);
    StudentInfoNew& pupil = *child->thisStudent;
    // A fixed knowledge makes the gain predictable: 0.5 squared is a quarter, and a quarter of 400
    // is 100, which the pupil's own efficiency then raises. The gain must appear both in gains and
    // in Bulb.
    pupil.Bulb = 400;
    const double diligent = pupil.diligent;
    CourseReward::Give(Rewarding("自学能力：2"), {child});
    CourseReward::Give(Rewarding("所有学生知识：0.5"), {child});
    EXPECT_EQ(pupil.diligent, diligent + 2);
    EXPECT_NEAR(child->gains.BultGain, 100 * (1 + pupil.GetBultEfficent()), 0.01);
    EXPECT_NEAR(pupil.Bulb, 400 + child->gains.BultGain, 0.01);
}

TEST_F(CoursesTest, ReachThePupilsAndTheOldBoard) {
    StudentInfoNew& pupil = *roster.GetCurretnGenerationStudent()[5];
    const double diligent = pupil.diligent;
    Rewarding("同学勤奋：2").DoEffect();
    EXPECT_EQ(pupil.diligent, diligent + 2);
    Rewarding("所有学习效率：0.1").DoEffect();
    // The night lies between giving and counting, so only buffs that outlast it are found.
    pupil.DayPass();
    EXPECT_EQ(pupil.StudentBuffs.size(), 3u) << "what a course has taught is not gone overnight";

    // Reads the saved buffs afresh on each call, so the same lambda can be asked again after more
    // rewards.
    const auto worth = [&](TripleGameElementType type, double basic) {
        return TripleElementValueBuff::FinalRewardValue(
            basic, type, {&OlderLessons::Instance()->TemporyData.tripleElementValueBuffs});
    };
    Rewarding("灯泡基础：0.2").DoEffect();
    // Simply added up, 0.2 and eleven times 0.9 would make 1 into 11.1; the worth has to stop at
    // 3, and the clock must not gain from bulb rewards.
    for (int i = 0; i < 11; ++i) Rewarding("灯泡基础：0.9").DoEffect();
    EXPECT_DOUBLE_EQ(worth(TripleGameElementType::Bulb, 1), 3);
    EXPECT_DOUBLE_EQ(worth(TripleGameElementType::Clock, 1), 1);
}

TEST(TripleElementValueBuff, AddsThenRaisesThenMultiplies) {
    const auto of = [](tripleElementValueType type, TripleGameElementType element, double value, int layers) {
        auto buff = TripleElementValueBuff::Builder().QuickCostomBuild("", type, element, value);
        buff.Layer = layers;
        return buff;
    };
    // The multiplying buff comes first on purpose of the check: the kind decides the order, not
    // the place in a list. Two layers of 0.3 give 1.6, raised by half 2.4, times 1.2 makes 2.88.
    const std::vector own{of(tripleElementValueType::multiplyPercent, TripleGameElementType::All, 0.2, 1),
                          of(tripleElementValueType::addPercent, TripleGameElementType::Ruler, 0.5, 1)};
    const std::vector saved{of(tripleElementValueType::addBasic, TripleGameElementType::Ruler, 0.3, 2)};
    EXPECT_DOUBLE_EQ(
        TripleElementValueBuff::FinalRewardValue(1, TripleGameElementType::Ruler, {&own, &saved}), 2.88);
}
