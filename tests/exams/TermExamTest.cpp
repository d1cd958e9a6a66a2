// A term exam from the choice of the paper to the holidays.

#include "exams/TermExam.h"

#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "exams/EveOfExam.h"
#include "exams/ExamArrangement.h"
#include "exams/ExamPanel.h"
#include "exams/ExamProspect.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "goods/InventoryManager.h"
#include "goods/ShowGood.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

namespace {

// Plays an exam through its panels. The tests set what the pupils know, and compare the marks with
// what was foretold, what is stored and what the pupils gain or lose.
class TermExamDay : public testing::Test {
protected:
    // Goes from the choice of the paper to the end of the day, so afterwards the rewards have been
    // given and the game has moved on. The argument is the name of the button for the paper.
    void SitExam(const char* paper) {
        UIPanelManager::Instantce->ExamBeggin();
        play.ReadAndTap({paper});
        play.Tap("发卷子");
        play.Until("紧张");
        // The room exists only once the exam has begun, which is why the text is awaited before it
        // is looked up.
        const ExamPanel& room = *play.GetWorld().Find<ExamPanel>();
        play.WaitFor([&room] { return !room.IsExaming; }, 12, "the bell does not ring");
        // The papers are shown one for each pupil, and the list of marks comes only after the
        // last.
        for (std::size_t i = 0; i < Pupils().size(); ++i) play.ReadAndTap({"下一份"});
        play.Until("期末成绩单");
        play.ReadAndTap({"结束今天"});
    }
    static const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
        return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    }

    support::GamePlayer play;
};

} // namespace

// What is told of a paper beforehand comes true, for each child and for the class.
TEST_F(TermExamDay, BringsWhatWasToldBefore) {
    // Chosen so that each paper divides the class differently. On the easy one 700 fails, 1000
    // passes, 1500 is 良好 and the rest are 优秀; on the hardest the first three fail and 2300, 2900
    // and 3400 get 中等, 良好 and 优秀.
    const int knowledge[]{700, 1000, 1500, 2300, 2900, 3400};
    for (std::size_t i = 0; i < Pupils().size(); ++i) {
        Pupils()[i]->Bulb = knowledge[i];
        Pupils()[i]->Wisdon = 0;
    }
    const std::string clumsy = Pupils()[0]->StudentName, second = Pupils()[1]->StudentName;
    const struct {
        TermExam::Difficulty paper;
        const char* marks;
        std::string hurt;
    } papers[]{{TermExam::Easy, "三个优秀，一个良好，一个及格，一个不及格", clumsy + "会不及格，心态-2"},
               {TermExam::Normal, "两个优秀，一个良好，一个及格，两个不及格",
                clumsy + "、" + second + "会不及格，心态-2"},
               {TermExam::Hard, "一个优秀，一个良好，一个中等，三个不及格",
                clumsy + "、" + second + "、" + Pupils()[2]->StudentName + "会不及格，心态-2"}};
    for (const auto& [paper, marks, hurt] : papers) {
        EXPECT_EQ(ExamProspect(paper).Marks(), marks);
        EXPECT_EQ(ExamProspect(paper).WhomItHurts(), hurt);
    }
    const ExamProspect today(TermExam::Hard);
    // Averages over all six: 5 each for 优秀 and 良好, nothing for 中等, and three times -10 for those
    // who fail.
    EXPECT_DOUBLE_EQ(today.Mood(), (5 + 5 + 0 - 30) / 6.0);
    EXPECT_DOUBLE_EQ(today.Diligence(), (3 + 2 + 2) / 6.0);
    SitExam("#Hard");
    const std::vector<ExamResult>& marks = SchoolRecords::Instance()->examResults;
    // Only the marks are compared, in the order of the pupils, with a prospect that was made
    // before the exam.
    EXPECT_TRUE(std::ranges::equal(marks, today.Results(), {}, &ExamResult::examRank, &ExamResult::examRank));
}

// What is said to be missing is what an extra lesson has to bring: with it the paper is passed, without it
// not.
TEST_F(TermExamDay, OnTheEveOneHearsWhoNeedsALesson) {
    // On an ordinary day there is no news of an exam.
    EXPECT_EQ(NewsBeforeTheExam(), "");
    Today::Instance()->Timer.Day = 5;
    // No homework, no diligence and no gain from lessons: the evening adds nothing, so the gap
    // that is told can be checked to the point.
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 0;
    for (const auto& pupil : Pupils()) {
        pupil->Bulb = 5000;
        pupil->Wisdon = 0;
        pupil->diligent = 0;
        pupil->BultEfficent = 0;
    }
    EXPECT_EQ(NewsBeforeTheExam(), "明天期考。算上今晚的作业和自学，没有谁就差这一课。今晚让他们早点睡。");
    StudentInfoNew& pupil = *Pupils()[2];
    // The hardest paper of the first year is passed with 1601, which leaves 11.
    pupil.Bulb = 1590;
    InventoryManager::Instance()->GainGood("作业本", 1);
    EXPECT_TRUE(NewsBeforeTheExam().starts_with("明天期考。算上今晚的作业和自学，" + pupil.StudentName +
                                                "再学大约11知识，就过超难卷。；现在补一课，肯听的话，" +
                                                pupil.StudentName + "大约长"))
        << NewsBeforeTheExam();
    const TermExam paper(1, TermExam::Hard);
    // Ten more make 1600, which still fails; the one after that passes. So the 11 that were named
    // are neither too many nor too few.
    pupil.Bulb += 10;
    EXPECT_EQ(paper.Mark(nullptr, pupil.Get考试知识()).examRank, ExamRank::不及格);
    pupil.Bulb += 1;
    EXPECT_EQ(paper.Mark(nullptr, pupil.Get考试知识()).examRank, ExamRank::及格);

    // Whose knowledge counts for less hears why more is missing than the line says.
    EXPECT_EQ(Standing::WhoIsWorthLess(), "");
    // One point of wits below zero takes off a tenth: 1770 counts as 1593 and is not enough,
    // though the knowledge alone would be.
    pupil.Wisdon = -1;
    pupil.Bulb = 1770;
    EXPECT_TRUE(HopeBeforeTheExam(pupil).starts_with(pupil.StudentName + "（智商-1，只算90%）再学大约"))
        << HopeBeforeTheExam(pupil);
    EXPECT_EQ(Standing::WhoIsWorthLess(), "考试时智商也算数：" + pupil.StudentName + "的知识1770只算1593。");
}

TEST_F(TermExamDay, TheEveSpeaksUpAgainAfterContinuing) {
    for (const auto& pupil : Pupils()) pupil->Bulb = 5000;
    support::SetDate(5);
    Today::Instance()->CurrentGameStat = SaverPoint::AfterClass;
    // All that follows reads this save, so the test stops here if it was not written.
    ASSERT_TRUE(SaverManager::Instance()->SaverCurrentGameData());
    play.Restart();
    GameManager::Instance()->ContinueGame();
    play.Until("打了个盹");
    play.Wait(2);
    play.Press({960, 900});
    play.Until("明天期考。");
    play.ReadAndTap({"课外活动"});
}

// Each line that is named as the next one leads to the mark it is named after, also for a clever child, whose
// knowledge counts for more.
TEST_F(TermExamDay, TheNextMarkIsNamedUntilNothingIsLeft) {
    // The next goal is the first one not reached yet, from the pass of each paper in turn to the
    // better marks of the hardest. Wits change the knowledge by a tenth for each point: 2105 with
    // 2 counts as 2526 and is 274 short of 2800, and 3000 with -1 counts as 2700, 1051 short of
    // 3751.
    const struct {
        int year, knowledge, wits;
        const char* told;
    } cases[]{{1, 763, 0, "离简单卷及格还差38"},    {1, 800, 0, "离简单卷及格还差1"},
              {1, 801, 0, "离有难度卷及格还差400"}, {1, 1700, 0, "离超难卷中等还差500"},
              {1, 2105, 2, "离超难卷良好还差274"},  {1, 3399, 0, "离超难卷优秀还差1"},
              {1, 5000, 0, "连超难卷优秀也够了"},   {2, 3000, -1, "离有难度卷及格还差1051"},
              {2, 5001, 0, "离超难卷中等还差2249"}, {2, 11000, 0, "离超难卷优秀还差750"}};
    for (const auto& [year, knowledge, wits, told] : cases) {
        Today::Instance()->Timer.Year = year;
        for (const auto& pupil : Pupils()) {
            pupil->Bulb = knowledge;
            pupil->Wisdon = wits;
        }
        EXPECT_EQ(Standing::Of(*Pupils().front()), told);
        // All six are alike, so the average of the class has to give the same words as a single
        // child.
        EXPECT_EQ(Standing::ToTheExam().Words(), told);
    }
}

TEST_F(TermExamDay, ChangesThePupilsAndIsRemembered) {
    for (const auto& pupil : Pupils()) {
        pupil->Bulb = 5000;
        pupil->Happaniss = 50;
    }
    // One child fails while the others get 优秀, so both directions of every reward show in one
    // exam.
    Pupils()[1]->Bulb = 0;
    const double diligence = Pupils()[0]->GetDiligent(), resilience = Pupils()[1]->GetMoodEfficent();
    SitExam("#Hard");
    EXPECT_EQ(Pupils()[0]->GetDiligent(), diligence + 3);
    EXPECT_GT(Pupils()[0]->Happaniss, 50);
    EXPECT_EQ(Pupils()[1]->GetMoodEfficent(), resilience - 2);
    EXPECT_LT(Pupils()[1]->Happaniss, 50);
    // A single failed paper is enough to miss this achievement.
    EXPECT_FALSE(AchivementManager::Instance()->CheckAchivementIsAchived("步入正轨"));
    EXPECT_EQ(GameManager::Instance()->CurrentGameStat, SaverPoint::FreeAcion);

    play.Restart();
    SchoolRecords& school = *SchoolRecords::Instance();
    // The pupils have to be loaded before the marks, which are tied to them by their ID.
    StudentAndCourseManager::Instance()->LoadSaver();
    // In a later class somebody else may have that name.
    Pupils()[2]->StudentID = "Student:0123456789";
    ClassEventManager::Instance()->LoadSaver();
    ASSERT_EQ(school.examResults.size(), 6u);
    EXPECT_EQ(school.examResults[0].examRank, ExamRank::优秀);
    EXPECT_EQ(school.examResults[1].examRank, ExamRank::不及格);
    // They speak of the children who are there, not of copies.
    EXPECT_EQ(school.examResults[1].student, Pupils()[1]);
    EXPECT_NE(school.examResults[2].student, Pupils()[2]);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// The letter of the next morning tells of it, whatever the marks bring the children.
TEST_F(TermExamDay, IsAFeatWhenAllPassTheHardestPaper) {
    std::vector<ExamResult>& results = SchoolRecords::Instance()->examResults;
    const struct {
        TermExam::Difficulty paper;
        float weakest;
        bool isFeat;
    } cases[]{{TermExam::Hard, 1601, true}, {TermExam::Hard, 1600, false}, {TermExam::Normal, 5000, false}};
    for (const auto& [paper, weakest, isFeat] : cases) {
        results.clear();
        // The size of the growing list picks the pupil, so the three results belong to three
        // different children. The last one decides: 1601 passes the hardest paper and 1600 does
        // not.
        for (const float knowledge : {5000.0f, 2300.0f, weakest})
            results.push_back(TermExam(1, paper).Mark(Pupils()[results.size()], knowledge));
        std::vector<ExamResult> balanced = results;
        // With equal rewards the paper cannot be told from them, so its stored difficulty has to
        // decide.
        for (ExamResult& each : balanced) each.FameReward = 1;
        EXPECT_EQ(TermExam::IsFeat(balanced), isFeat);

        // Older saves do not name the paper.
        for (ExamResult& each : results) each.difficulty = 0;
        // Goes through a real save and load, after which the answer has to be the same although
        // the difficulty was 0 when it was written.
        ASSERT_TRUE(SaverManager::Instance()->SaverCurrentGameData());
        ClassEventManager::Instance()->LoadSaver();
        EXPECT_EQ(TermExam::IsFeat(results), isFeat);
    }
}

TEST_F(TermExamDay, EndsAtATouch) {
    // Enough for the easy paper, which asks for 801, but not for the hardest, which asks for 1601.
    // The mark at the end thereby shows which of the two was really handed out.
    for (const auto& pupil : Pupils()) pupil->Bulb = 1000;
    UIPanelManager::Instantce->ExamBeggin();
    play.ReadAndTap({"#Hard"});
    play.Tap("再想想");
    play.Tap("#Easy");
    play.Tap("发卷子");
    play.Until("安静，考试中");
    play.Wait(0.5f);
    // Counted in steps of the world, so the limit of five seconds does not depend on how fast the
    // test runs.
    const std::uint64_t touched = play.GetWorld().Now();
    play.Press({960, 300});
    play.WaitFor([&] { return !play.Sees("安静，考试中"); }, 60, "the exam does not end");
    EXPECT_LT(play.GetWorld().Now() - touched, engine::StepsOf(5));
    EXPECT_NE(SchoolRecords::Instance()->examResults.front().examRank, ExamRank::不及格)
        << "the paper of the first thought";
}

TEST_F(TermExamDay, AClassOnTrackIsAnAchievement) {
    for (const auto& pupil : Pupils()) pupil->Bulb = 3000;
    // The last day of the term, on which the exam is due.
    Today::Instance()->Timer.Day = Today::Instance()->Timer.GetASemesterDay();
    // Kept from before the exam, to make sure afterwards that this line is gone.
    const std::string way = Standing::ToTheExam().Words();
    EXPECT_EQ(Standing::AfterLesson(62), "全班平均长了62知识。算上智商，" + way);
    // Without a gain the sentence changes, so no negative number is told; what is missing to the
    // exam follows all the same.
    EXPECT_EQ(Standing::AfterLesson(-1), "今天全班没有长知识。算上智商，" + way);
    SitExam("#Easy");
    // With it behind them nobody counts what is missing.
    EXPECT_TRUE(play.Sees("考完了"));
    EXPECT_FALSE(play.Sees(way));
    EXPECT_TRUE(AchivementManager::Instance()->CheckAchivementIsAchived("步入正轨"));
}

TEST_F(TermExamDay, PapersAreUsedUpOneByOne) {
    // Built from its template alone, without an exam around it, so that only the use of the paper
    // is tested.
    auto& papers = ResourceManager::Instance()
                       ->GetTemplateByName("ExamArrangement")
                       ->Make<ExamArrangement>(UIPanelManager::Instantce->Object());
    papers.SetThisOriginal();
    // Nothing has been chosen yet, so the button asks for a paper instead of using one.
    play.Tap("就用它");
    play.Until("请选择试卷！");
    InventoryManager::Instance()->GainGood("作业本", 2);
    papers.showGood->SetShowGood(InventoryManager::Instance()->GetInventory("作业本"));
    play.Tap("就用它");
    // One of the two is used up and the other stays chosen, so the button can be tapped again at
    // once.
    EXPECT_EQ(papers.showGood->thisInventory->Amout, 1);
    play.Tap("就用它");
    // The last one empties both the place on the panel and the inventory; an entry with an amount
    // of 0 may not stay behind.
    EXPECT_TRUE(papers.showGood->isEmpty);
    EXPECT_FALSE(InventoryManager::Instance()->ContainInventory("作业本"));
}
