// A term exam from the choice of the paper to the holidays.

#include "base/ResourceManager.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "day/UIPanelManager.h"
#include "engine/Log.h"
#include "exams/ExamArrangement.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "goods/InventoryManager.h"
#include "goods/ShowGood.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"

#include <gtest/gtest.h>

namespace {

class TermExamDay : public testing::Test {
protected:
    void SitExam(const char* paper) {
        UIPanelManager::Instantce->ExamBeggin();
        play.ReadAndTap({paper});
        play.Tap("发卷子");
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

TEST_F(TermExamDay, WhoLearnsWhatIsMissingPasses) {
    const std::string missing = "离期考及格还差";
    StudentInfoNew& pupil = *Pupils().front();
    for (const int wits : {-3, 0, 2}) {
        pupil.Wisdon = wits;
        pupil.Bulb = 100;
        const std::string told = Standing::Of(pupil);
        ASSERT_TRUE(told.starts_with(missing)) << told;
        pupil.Bulb += std::stoi(told.substr(missing.size())) - 2;
        EXPECT_TRUE(Standing::Of(pupil).starts_with(missing)) << wits;
        pupil.Bulb += 2;
        EXPECT_FALSE(Standing::Of(pupil).starts_with(missing)) << wits;
    }
}

TEST_F(TermExamDay, ChangesThePupilsAndIsRemembered) {
    for (const auto& pupil : Pupils()) {
        pupil->Bulb = 5000;
        pupil->Happaniss = 50;
    }
    Pupils()[1]->Bulb = 0;
    const double diligence = Pupils()[0]->GetDiligent(), resilience = Pupils()[1]->GetMoodEfficent();
    SitExam("#Hard");
    EXPECT_EQ(Pupils()[0]->GetDiligent(), diligence + 3);
    EXPECT_GT(Pupils()[0]->Happaniss, 50);
    EXPECT_EQ(Pupils()[1]->GetMoodEfficent(), resilience - 2);
    EXPECT_LT(Pupils()[1]->Happaniss, 50);
    EXPECT_FALSE(AchivementManager::Instance()->CheckAchivementIsAchived("步入正轨"));
    EXPECT_EQ(GameManager::Instance()->CurrentGameStat, SaverPoint::FreeAcion);

    play.Restart();
    SchoolRecords& school = *SchoolRecords::Instance();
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

TEST_F(TermExamDay, EndsAtATouch) {
    UIPanelManager::Instantce->ExamBeggin();
    play.ReadAndTap({"#Easy"});
    play.Tap("发卷子");
    play.Until("安静，考试中");
    play.Wait(0.5f);
    const std::uint64_t touched = play.GetWorld().Now();
    play.Press({960, 300});
    play.WaitFor([&] { return !play.Sees("安静，考试中"); }, 60, "the exam does not end");
    EXPECT_LT(play.GetWorld().Now() - touched, engine::StepsOf(5));
}

TEST_F(TermExamDay, AClassOnTrackIsAnAchievement) {
    for (const auto& pupil : Pupils()) pupil->Bulb = 3000;
    SitExam("#Easy");
    EXPECT_TRUE(AchivementManager::Instance()->CheckAchivementIsAchived("步入正轨"));
}

TEST_F(TermExamDay, PapersAreUsedUpOneByOne) {
    auto& papers = ResourceManager::Instance()
                       ->GetTemplateByName("ExamArrangement")
                       ->Make<ExamArrangement>(UIPanelManager::Instantce->Object());
    papers.SetThisOriginal();
    play.Tap("就用它");
    play.Until("请选择试卷！");
    InventoryManager::Instance()->GainGood("作业本", 2);
    papers.showGood->SetShowGood(InventoryManager::Instance()->GetInventory("作业本"));
    play.Tap("就用它");
    EXPECT_EQ(papers.showGood->thisInventory->Amout, 1);
    play.Tap("就用它");
    EXPECT_TRUE(papers.showGood->isEmpty);
    EXPECT_FALSE(InventoryManager::Instance()->ContainInventory("作业本"));
}
