// Marks, schools and the final score, without a screen.

#include "exams/School.h"
#include "exams/TermExam.h"
#include "pupils/StudentInfoNew.h"

#include <gtest/gtest.h>

TEST(Exams, EachYearAndEachPaperAskForMore) {
    struct Case {
        int year;
        int difficulty;
        float knowledge;
        ExamRank rank;
        int mood;
        int diligence;
        int resilience;
    };
    // The pass mark itself still fails: 800 is not enough and 800.5 is. The higher marks include
    // their limit, so exactly 1100 is already 中等. Diligence grows with the paper, 0, 1 or 2 for a
    // pass, and 优秀 adds one more; a failed paper brings none and costs 2 resilience.
    const Case cases[] = {
        {1, 1, 800, ExamRank::不及格, -10, 0, -2},  {1, 1, 800.5f, ExamRank::及格, -5, 0, 0},
        {1, 1, 1099.9f, ExamRank::及格, -5, 0, 0},  {1, 1, 1100, ExamRank::中等, 0, 0, 0},
        {1, 1, 1400, ExamRank::良好, 5, 0, 0},      {1, 1, 1700, ExamRank::优秀, 5, 1, 0},
        {1, 3, 1601, ExamRank::及格, -5, 2, 0},     {1, 3, 3399, ExamRank::良好, 5, 2, 0},
        {1, 3, 3400, ExamRank::优秀, 5, 3, 0},      {2, 2, 3750, ExamRank::不及格, -10, 0, -2},
        {2, 2, 5436, ExamRank::及格, -5, 1, 0},     {2, 2, 5437, ExamRank::中等, 0, 1, 0},
        {2, 3, 11750, ExamRank::优秀, 5, 3, 0},     {2, 3, 999999, ExamRank::优秀, 5, 3, 0},
        {3, 1, 2500, ExamRank::不及格, -10, 0, -2}, {3, 1, 2501, ExamRank::及格, -5, 0, 0},
    };
    for (const Case& each : cases) {
        const ExamResult result = TermExam(each.year, each.difficulty).Mark(nullptr, each.knowledge);
        SCOPED_TRACE(each.knowledge);
        EXPECT_EQ(result.examRank, each.rank);
        // The fields do not say what they hold: Reward is the change of mood, FameReward that of
        // diligence and moodChange that of resilience.
        EXPECT_EQ(result.Reward, each.mood);
        EXPECT_EQ(result.FameReward, each.diligence);
        EXPECT_EQ(result.moodChange, each.resilience);
    }
}

TEST(Exams, AbilityLeadsToAGradeAndASchool) {
    // 4690 and 4691 lie on both sides of the first school, which asks for a grade of 250. Nobody
    // gets less than 204, and 850 is the most, even for an ability close to the largest int.
    const std::tuple<int, int, School> cases[] = {
        {0, 204, School::落榜},
        {4690, 249, School::落榜},
        {4691, 250, School::乡镇级普通中学},
        {20000, 404, School::县级重点中学},
        {44747, 600, School::省级重点中学},
        {53447, 650, School::全国重点中学},
        {103129, 800, School::世界级知名中学},
        {2000000000, 850, School::世界级知名中学},
    };
    for (const auto& [ability, grade, school] : cases) {
        EXPECT_EQ(EntranceExamGrade(ability), grade) << ability;
        EXPECT_EQ(SchoolForGrade(grade), school) << ability;
    }
    EXPECT_EQ(SchoolForGrade(849), School::世界级知名中学);
}

TEST(Exams, SchoolsAreWorthMoneyFameAndPoints) {
    // Finding no school still brings money, but neither fame nor points.
    const std::tuple<School, int, int, int> cases[] = {
        {School::落榜, 35, 0, 0},
        {School::乡镇级普通中学, 41, 5, 278},
        {School::省级普通中学, 77, 35, 1862},
        {School::世界级知名中学, 107, 60, 3072},
    };
    for (const auto& [school, money, fame, points] : cases) {
        EXPECT_EQ(MoneyFor(school), money);
        EXPECT_EQ(FameFor(school), fame);
        EXPECT_EQ(PointsFor(school), points);
    }
}

TEST(Exams, TheFinalScoreCountsThreeClasses) {
    std::vector<StudentMiddleExamResult> graduates(18, {.school = School::落榜});
    for (int i : {0, 7, 17}) graduates[i].school = School::世界级知名中学;
    // A fourth class, all with the best school. It must not count, or there would be nine such
    // graduates instead of three.
    graduates.resize(24, {.school = School::世界级知名中学});
    const FinalScore score(graduates, 1200, 5010);
    ASSERT_EQ(score.schools.size(), 12u);
    EXPECT_EQ(score.schools.back().graduates, 3);
    // 3 * 3072 points.
    EXPECT_EQ(score.schools.back().points, 9216);
    // Fifteen of the 18 found no school, yet the first row is empty: the rows begin with the
    // lowest school and leave 落榜 out.
    EXPECT_EQ(score.schools.front().graduates, 0);
    // Fame counts in full, while the money of 5010 brings 200 points.
    EXPECT_EQ(score.total, 9216 + 1200 + 200);
    // Losses take nothing away.
    EXPECT_EQ(FinalScore(graduates, -50, -50).total, 9216);
}
