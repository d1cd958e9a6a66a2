// The last days of a class, as the player sees them.

#include "day/Evening.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "exams/Farewell.h"
#include "exams/Hopes.h"
#include "exams/LeavingBus.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/letters/LetterBox.h"

#include <gtest/gtest.h>

#include <cmath>
#include <set>

namespace {

// Plays the end of a class through the panels, as taps and presses. The helpers set what the
// pupils know, start the exam or the reports, and leave the test at the point where the stories
// begin to differ.
class Graduation : public testing::Test {
protected:
    // From the gate to the blackboard, with somebody who reads nothing.
    void GraduateWith(double knowledge) {
        // With no wits and no buffs the ability is the knowledge alone, so a test can choose the
        // school by one number: 20000 gives grade 404 and with it 县级重点中学.
        for (const auto& pupil : Pupils()) {
            pupil->Bulb = knowledge;
            pupil->Wisdon = 0;
            pupil->StudentBuffs.clear();
        }
        // Two scenes are skipped one after the other. The text between them has to be awaited, as
        // both have the same button and a second tap too early would hit the first scene again.
        UIPanelManager::Instantce->BegginFinalExamSendStudent();
        play.Tap("跳过");
        play.Until("紧张的几天后");
        play.Tap("跳过");
        play.ReadAndTap({"送他们上车"});
    }
    // What is told of the first child.
    void OpenFirstReport() {
        // Starts with the return of the children, without the exam and the bus, so the caller sets
        // the knowledge beforehand.
        UIPanelManager::Instantce->BegginFinalExamStudentReturn();
        play.Tap("跳过");
        // The number of pages before the report is left open. The limit of 50 keeps a report that
        // does not come from hanging the test; the next Until of the caller then fails.
        for (int page = 0; page < 50 && !play.Sees("知识："); ++page) {
            play.Press({960, 300});
            play.Wait(0.2f);
        }
    }
    // Asked anew each time, because a new class takes the place of the old one in the middle of a
    // test.
    static const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
        return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    }

    // Has to stand first: members are set up in this order, and the two references below need a
    // running game.
    support::GamePlayer play;
    Player& player = *Player::Instance();
    SchoolRecords& records = *SchoolRecords::Instance();
};

} // namespace

TEST_F(Graduation, EachChildIsRememberedAndANewClassComes) {
    // A copy of the name, since the pupil is no longer in the class when it is compared at the
    // end.
    const std::string first = Pupils().front()->StudentName;
    const int money = player.Money, fame = player.Fame, day = GameManager::Instance()->Timer.AbsoluteDay;
    // Six empty entries stand for the class before. They have to be replaced, not added to, so the
    // list is still six long afterwards.
    records.studentLastMiddleExamResultList.resize(6);
    GraduateWith(20000);
    EXPECT_TRUE(play.Sees("县级重点中学"));
    // Each of the six brings 59 money and 20 fame for a 县级重点中学.
    EXPECT_EQ(player.Money, money + 6 * 59);
    EXPECT_EQ(player.Fame, fame + 6 * 20);
    ASSERT_EQ(records.studentMiddleExamResultList.size(), 6u);
    EXPECT_EQ(records.studentMiddleExamResultList.front().studentName, first);
    ASSERT_EQ(records.studentLastMiddleExamResultList.size(), 6u);
    EXPECT_EQ(records.studentLastMiddleExamResultList.front().studentName, first);
    EXPECT_EQ(records.studentMiddleExamResultList.front().Grade, 404);
    // An impatient player must not skip a class.
    play.Press({960, 1012});
    play.Until("溪边小学第1届毕业合影");
    play.ReadAndTap({"收下"});
    // The change of class takes one day, and the press on the way has neither added a day nor
    // recorded anybody twice.
    EXPECT_EQ(GameManager::Instance()->Timer.AbsoluteDay, day + 1);
    EXPECT_EQ(records.studentMiddleExamResultList.size(), 6u);
    EXPECT_NE(Pupils().front()->StudentName, first);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(Graduation, TheThirdClassLeavesWithAnEndingAndTheGameGoesOn) {
    // Twelve graduates are two classes of six, which makes the present one the third.
    records.studentMiddleExamResultList.assign(12, {"李响", "Boy1", 20000, 404, School::县级重点中学});
    const int day = GameManager::Instance()->Timer.AbsoluteDay;
    GraduateWith(20000);
    play.Until("溪边小学第3届毕业合影");
    play.Wait(3);
    play.Press({960, 540});
    play.Until("三届孩子，都从这扇门里毕业了。");
    play.Until("人民老师");
    EXPECT_TRUE(play.Sees("你做到了"));
    play.Until("你拍拍手上的灰，推开教室的门。");
    play.Tap("看看最终成绩");
    play.Until("你获得的总分：");
    play.Until("第3届");
    // There is no day to go back to.
    EXPECT_FALSE(play.CanTap("#Close"));
    play.Tap("迎接新一届学生");
    play.ReadAndTap({"收下"});
    play.Until("你的结局已经达成了");
    EXPECT_EQ(GameManager::Instance()->Timer.AbsoluteDay, day + 1);
    // The 12 from before and the six of this class; the new pupils are not graduates yet.
    EXPECT_EQ(records.studentMiddleExamResultList.size(), 18u);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(Graduation, NobodyWavesFromAnEmptyBus) {
    // No knowledge gives a grade of 204, below the 250 of the lowest school, so all six stay in
    // the village.
    GraduateWith(0);
    play.Until("溪边小学第1届毕业合影");
    play.Wait(3);
    play.Press({960, 540});
    play.Until("班车按了两声喇叭，空着开走了。");
    EXPECT_FALSE(play.Sees("老师，明天见！"));
}

TEST_F(Graduation, WhoHurriesStillSeesTheBusTurnTheBend) {
    GraduateWith(60000);
    // Presses ten times a second for up to 30 seconds, far faster than anyone reads.
    for (int touch = 0; touch < 300 && !play.Sees("车拐过弯了"); ++touch) {
        play.Press({960, 540});
        play.Wait(0.1f);
    }
    ASSERT_TRUE(play.Sees("车拐过弯了"));
    const auto* bus = play.GetWorld().Find<LeavingBus>();
    // The text may not run ahead of the picture: by now the bus is either gone, and Find returns
    // null, or has shrunk in the distance. The sign of the scale only mirrors it, hence abs.
    EXPECT_TRUE(!bus || std::abs(bus->Object().LocalScale().x) < 0.55f) << "still at the gate";
}

TEST_F(Graduation, AClassOfPrizeWinnersIsAnAchievement) {
    GraduateWith(60000);
    const AchivementManager& achivements = *AchivementManager::Instance();
    EXPECT_TRUE(achivements.CheckAchivementIsAchived("桃李满园"));
    // One class, however good, does not finish the game.
    EXPECT_FALSE(achivements.CheckAchivementIsAchived("游戏通关"));
}

TEST_F(Graduation, WhoFoundNoSchoolHearsOfNone) {
    for (const auto& pupil : Pupils()) pupil->Bulb = 0;
    OpenFirstReport();
    play.Until("于是辍学回家了。");
    play.Until("名声+0");
    // The name of the enum value for having no school must not turn up as if it were a school.
    EXPECT_FALSE(play.Sees("落榜"));
}

TEST_F(Graduation, TheVillageIsProudOfHer) {
    // Set here, so that the test does not depend on who happens to be in the class; the line it
    // waits for says 她.
    Pupils().front()->sex = Sex::女;
    Pupils().front()->Wisdon = 0;
    Pupils().front()->Bulb = 20000;
    OpenFirstReport();
    play.Until("大家为她骄傲！");
}

TEST_F(Graduation, TheChildrenHaveGrown) {
    const auto look = [] { return StudentPictures::GetStudentFigure(*Pupils().front(), PupilFace::Glad); };
    const auto small = look();
    // The third year alone changes the figure; the pupil and the face stay the same.
    Today::Instance()->Timer.Year = 3;
    EXPECT_NE(look(), small);
    EXPECT_GT(StudentPictures::Height(), 1);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// Through all three classes of a game, even when every child goes to the same school.
// Whoever learns as much as the last year's mornings say has the better school, and not a day earlier.
TEST_F(Graduation, OneHearsWhatTheNearestSchoolStillAsksFor) {
    GameManager::Instance()->Timer.Year = 3;
    for (const auto& pupil : Pupils()) {
        pupil->Bulb = 4000;
        pupil->Wisdon = 0;
        pupil->StudentBuffs.clear();
    }
    StudentInfoNew& first = *Pupils().front();
    // The first child already has a school and must not hide the others. For them the lowest
    // school is 4691 - 4000 = 691 away.
    first.Bulb = 20000;
    EXPECT_TRUE(Standing::OfTheClass().ends_with("再学691知识，就够乡镇级普通中学了。"))
        << Standing::OfTheClass();
    // Now the first is the nearest, one short of 4691, and is called by name.
    first.Bulb = 4690;
    EXPECT_TRUE(Standing::OfTheClass().ends_with(first.StudentName + "再学1知识，就够乡镇级普通中学了。"));
    // With 4691 the grade is 250, and the line changes from what is missing to the school that is
    // reached.
    first.Bulb = 4691;
    EXPECT_EQ(Standing::Of(first), "中考能上乡镇级普通中学");
}

TEST_F(Graduation, TheEveningsTellOfTheSchoolsWhenThereIsNews) {
    TimeSystem& tomorrow = GameManager::Instance()->Timer;
    for (const auto& pupil : Pupils()) pupil->Bulb = 0;
    tomorrow.DayGone();
    const std::string first = SchoolsTonight();
    EXPECT_TRUE(
        first.starts_with("三年以后，他们要去考中学。\n要是今天就中考，六个都还没有学校收。幸好不是今天。\n"))
        << first;
    tomorrow.DayGone();
    // The easy paper is passed with 801, and the class has nothing yet.
    EXPECT_EQ(SchoolsTonight(), "算上智商，全班离简单卷及格还差801");
    StudentInfoNew& pupil = *Pupils()[2];
    pupil.Wisdon = 0;
    // One child lifts the average to 4691 / 6, about 782, which leaves 19 to 801. The same child
    // is also the first whom a school would take, and that news comes before the average.
    pupil.Bulb = 4691;
    EXPECT_TRUE(SchoolsTonight().starts_with(pupil.StudentName + "今天够上乡镇级普通中学了。\n"));
    EXPECT_TRUE(SchoolsTonight().starts_with("算上智商，全班离简单卷及格还差19\n"));
    // The average does not hide whom one has to be afraid for.
    const auto isToldOf = [&](int others, int last) {
        // Sets the whole class anew on each call, so the calls do not depend on each other. What
        // the last one sets stays for the checks that follow.
        for (const auto& each : Pupils()) {
            each->Wisdon = 0;
            each->Bulb = others;
        }
        pupil.Bulb = last;
        return SchoolsTonight().ends_with("\n" + pupil.StudentName + "走在最后，离简单卷及格还差" +
                                          std::to_string(801 - last));
    };
    // The average of 933 is enough for the paper, but the last child is 201 short and has to be
    // named.
    EXPECT_TRUE(isToldOf(1000, 600));
    EXPECT_TRUE(isToldOf(500, 300));
    // Where all are still below 801, being 200 behind the others is worth a word, and being 100
    // behind is not.
    EXPECT_FALSE(isToldOf(500, 400)) << "nobody is there yet";
    // Three now pass. The last, with 400, lacks 401, and the two left at 500 are the others who do
    // not have enough.
    for (const std::size_t quick : {0, 1, 3}) Pupils()[quick]->Bulb = 1500;
    EXPECT_TRUE(SchoolsTonight().ends_with("还差401，还有两个也不够"));
    while (!tomorrow.CheckIsVacationDay()) tomorrow.DayGone();
    EXPECT_EQ(SchoolsTonight(), "");
}

TEST_F(Graduation, ANewClassHearsWhatNobodyHasReached) {
    // Without a class before this one there is nothing to compare with.
    EXPECT_EQ(HopesForTheClass(), "");
    for (const auto& pupil : Pupils()) pupil->Wisdon = 0;
    // The cleverest is named as the hope, so one pupil gets more wits than the others.
    Pupils()[4]->Wisdon = 9;
    const std::string hope = Pupils()[4]->StudentName;
    records.studentMiddleExamResultList.assign(6, {"李响", "Boy1", 20000, 404, School::县级重点中学});
    EXPECT_EQ(HopesForTheClass(),
              "上一届走得最远的是李响，去了县级重点中学。市级普通中学，溪边还没有人去过。这六个里，" + hope +
                  "也许会是头一个。");
    // A poor class does not make the way shorter.
    records.studentMiddleExamResultList.resize(12, {"王小", "Boy2", 0, 0, School::落榜});
    EXPECT_TRUE(HopesForTheClass().starts_with("上一届六个都留在了村里。市级普通中学，"));
}

TEST_F(Graduation, WhoWasNeverTalkedToKnowsIt) {
    const std::vector<std::string> lonely = Sayings::For("告别·没说上话");
    // A goodbye counts as lonely when it is one of the lines kept for that case.
    const auto isLonely = [&](int pupil) {
        return std::ranges::count(lonely, FarewellOf(*Pupils()[pupil], School::县级普通中学, 0)) > 0;
    };
    // What was done for a child in the first year counts in the last.
    Pupils()[0]->GetVisitSetting().HadVisitThis = true;
    Pupils()[1]->GetVisitSetting().AddContent("问有没有补课过");
    TimeSystem& calendar = GameManager::Instance()->Timer;
    // Ends two years by their last days, 8 and 16, which brings the calendar to the third year.
    for (const int lastDay : {8, 16}) {
        calendar.Day = 8;
        calendar.AbsoluteDay = lastDay;
        GameManager::Instance()->DayEnd();
        LetterBox::Instance()->TodayLettersStack.clear();
    }
    EXPECT_EQ(calendar.Year, 3);
    Pupils()[2]->GetVisitSetting().AddContent("问有没有交谈过");
    // Each of the first three has one different sign of having been talked to, two of them from
    // the first year. Only the fourth has none.
    for (int pupil = 0; pupil < 4; ++pupil) EXPECT_EQ(isLonely(pupil), pupil == 3) << pupil;
}

TEST_F(Graduation, NoTwoChildrenSayTheSameGoodbye) {
    for (const School school : {School::落榜, School::县级普通中学, School::世界级中学}) {
        // Told stories are forgotten for each school, so each begins with its full choice of
        // lines.
        StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents = {};
        std::set<std::string> goodbyes;
        for (int classes = 0; classes < 3; ++classes) {
            std::set<std::string> news;
            for (std::size_t i = 0; i < Pupils().size(); ++i) {
                goodbyes.insert(FarewellOf(*Pupils()[i], school, i));
                news.insert(NewsOf(school).before + NewsOf(school).after);
            }
            EXPECT_GT(news.size(), 2u);
            // The next round needs other pupils: three classes of six have to give 18 different
            // goodbyes, so lines may not repeat between classes either.
            StudentAndCourseManager::Instance()->generateNewGenerationStudent();
        }
        EXPECT_EQ(goodbyes.size(), 18u) << engine::NameOf(school);
        EXPECT_FALSE(goodbyes.contains(""));
    }
}
