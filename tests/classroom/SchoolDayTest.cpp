// A day in the classroom, from the door to the free time.

#include "base/Expand.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/Tutoring.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/TeachPanel.h"
#include "day/GameManager.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "goods/InventoryManager.h"
#include "pupils/events/EventLesson.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

#include <set>

namespace {

class SchoolDay : public testing::Test {
protected:
    // The body runs after `play` has been built, so the game is there to be changed. Memory and
    // morning events are cleared so that the day starts without stories, 100 points make the
    // prices easy to follow, and the fourth day keeps clear of what the first two afternoons do
    // differently.
    SchoolDay() {
        GameManager::Instance()->globalMemery = {};
        StudentAndCourseManager::Instance()->MorningStudentEvents.clear();
        Player::Instance()->ActionPoint = 100;
        support::SetDate(4);
    }

    // `classroom` is empty until this has run, and it is fetched again on each call, because a
    // panel that was destroyed in between is not the one on the screen now. The type decides
    // whether the day starts at the door or in the afternoon.
    void Enter(TeachPanelOpenType type = TeachPanelOpenType::Normal) {
        UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<TeachPanelContext>(type));
        classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
    }
    const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() const {
        return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    }

    support::GamePlayer play;
    Ref<TeachPanel> classroom;
};

} // namespace

TEST_F(SchoolDay, LeadsFromTheDoorToTheFreeTime) {
    Enter();
    // The course, how much to teach today, and the homework
    play.ReadAndTap({"#Course"});
    play.Tap("就上这门课");
    play.ReadAndTap({"#Choice2"});
    // The second choice costs 45 of the 100 points the fixture gave.
    EXPECT_EQ(Player::Instance()->ActionPoint, 55);
    // A card a play, whatever happens in class, and the homework
    while (play.ReadAndTap({"我会了，跳过", "下课", "#Choice1", "确定", "出牌", "#Card"}) != "下课") {
    }
    play.ReadAndTap({"自由活动"});
    EXPECT_EQ(GameManager::Instance()->CurrentGameStat, SaverPoint::AfterClass);
    play.Wait(3);
    EXPECT_FALSE(UIManager::Instance()->CheckExistPanel("Teach_Panel"));
    // The lesson's pointer has to go with the panel. Left behind, it would lead events to a
    // classroom that is gone.
    EXPECT_EQ(EventLesson::Instance, nullptr);
}

TEST_F(SchoolDay, TheFirstAfternoonIsFree) {
    support::SetDate(1);
    for (const auto type : {TeachPanelOpenType::Normal, TeachPanelOpenType::LoadAfterClassSave}) {
        Enter(type);
        // Entered normally, the panel would start the lesson, so its routines are stopped and the
        // afternoon is called up directly. Entered from a save, it comes to the afternoon by
        // itself. Both ways have to hide the talks.
        if (type == TeachPanelOpenType::Normal) {
            classroom->StopRoutines();
            classroom->ShowAfterClass();
        }
        play.Wait(1);
        EXPECT_FALSE(play.Sees("谈话")) << "what cannot be had is not shown behind the teacher's words";
        play.ReadAndTap({"自由活动"});
        EXPECT_FALSE(play.Sees("谈话"));
        play.Wait(4);
        play.ReadAndTap({"#DayEnd"});
        play.Wait(1);
        // Clears the screen so that the second way in does not find panels left by the first.
        UIPanelManager::Instantce->DestroyAllPanel();
    }
}

TEST_F(SchoolDay, TheSecondAfternoonBringsGoodsOnce) {
    support::SetDate(2);
    Enter();
    classroom->StopRoutines();
    classroom->ShowAfterClass();
    play.ReadAndTap({"课外活动"});
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("作业本", 3));
    EXPECT_TRUE(InventoryManager::Instance()->ContainGood("活动器材", 4));

    // They are saved with the afternoon.
    play.Restart();
    GameManager::Instance()->ContinueGame();
    play.ReadAndTap({"课外活动"});
    // Three and not six: continuing from the save must not hand out the goods a second time.
    EXPECT_EQ(InventoryManager::Instance()->GetInventory("作业本")->Amout, 3);
}

// Also in the second game on a computer, where the guides of the first one are known
TEST_F(SchoolDay, TheSecondAfternoonWaitsForWhoeverLeftMeanwhile) {
    support::SetDate(2);
    Enter();
    classroom->StopRoutines();
    classroom->ShowAfterClass();
    // A function and not a value, because Restart brings a new inventory and each question has to
    // go to the present one. It gives null while there are no exercise books.
    const auto books = [] { return InventoryManager::Instance()->GetInventory("作业本"); };
    const std::string guide = "现在是课外活动时间", find = "讲台的抽屉里居然有好多好东西";
    // Turns the pages with one press a second until the words appear. After 40 presses it gives
    // up, so the check behind the loop is what reports words that did not come.
    const auto readUntil = [this](const std::string& words) {
        for (int pages = 0; pages < 40 && !play.Sees(words); ++pages) {
            play.Press({960, 6});
            play.Wait(1);
        }
        EXPECT_TRUE(play.Sees(words));
    };
    // The player leaves once at the first words and once at the discovery. In the first round the
    // second readUntil returns at once, since its words are already there. No books may be kept
    // either time, and the guide has to start over, which the next readUntil(guide) proves.
    for (const std::string& leftAt : {guide, find}) {
        readUntil(guide);
        readUntil(leftAt);
        play.Restart();
        GameManager::Instance()->ContinueGame();
        EXPECT_FALSE(books()) << leftAt;
    }
    readUntil(guide);
    readUntil(find);
    readUntil("获得作业本X3");
    play.ReadTo({"课外活动"});
    play.Wait(1);
    play.Restart();
    GameManager::Instance()->ContinueGame();
    play.ReadTo({"课外活动"});
    play.Wait(2);
    // Now the goods were received before leaving, so the guide counts as done: it stays away, and
    // the books are still three.
    EXPECT_FALSE(play.Sees(guide));
    EXPECT_EQ(books()->Amout, 3);
}

TEST_F(SchoolDay, ATapOnAPupilShowsItsCard) {
    Enter(TeachPanelOpenType::LoadAfterClassSave);
    const std::string pupil = Pupils()[4]->StudentName;
    play.ReadAndTap({pupil}); // in the same breath as the talk, and so for it
    play.Wait(1);
    EXPECT_FALSE(play.Sees("点击对应特性查看详细说明……"));
    play.Tap(pupil);
    play.Until("点击对应特性查看详细说明……");
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_FALSE(play.Sees("点击对应特性查看详细说明……"));
}

TEST_F(SchoolDay, WhoIsAtHomeHasAnEmptyStoolAndLearnsAllTheSame) {
    // Set before the classroom opens, so that the seats are laid out with the pupil already
    // missing.
    Pupils()[2]->GetMedicalRecourd().todayIsAbsence = true;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    roster.SelectCourse(roster.GetOfferedCourses().front());
    Enter();
    // The teacher's first words are what matters: "到齐" would say that everyone is there. Either a
    // running line or the start of class ends the wait, so the check does not come before anything
    // was said.
    play.WaitFor([&] { return !DialogeManeger::Instance()->IsFree() || play.Sees("上课"); }, 20, "words");
    EXPECT_FALSE(play.Sees("到齐"));
    const NewStudentSitDisplay& seat = *classroom->AvalibleStudentSitDisplays[2];
    EXPECT_FALSE(seat.figure->Object().IsActive());
    // The neighbour's figure has to be visible, or a classroom that shows nobody would pass the
    // check above.
    EXPECT_TRUE(classroom->AvalibleStudentSitDisplays[1]->figure->Object().IsActive());
    const double before = Pupils()[2]->Bulb;
    classroom->AllStudentPropertyChange(StudentProperty::Bulb, 20);
    EXPECT_GT(Pupils()[2]->Bulb, before);

    // Nobody talks with an empty stool.
    play.Wait(2);
    UIManager::Instance()->DestroyPanel("Teach_Panel");
    Enter(TeachPanelOpenType::LoadAfterClassSave);
    play.ReadAndTap({"谈话"});
    play.Wait(1);
    play.Tap(Pupils()[2]->StudentName);
    play.Until(Pupils()[2]->StudentName + "今天在家歇着。");
    play.Tap("就这样");
    // Tapping the absent pupil does not select anyone, so confirming gets the same answer as with
    // no choice at all.
    play.Until("请先选择一名学生！");
}

TEST_F(SchoolDay, AnExtraLessonHasItsPrice) {
    Enter(TeachPanelOpenType::LoadAfterClassSave);
    const Ref<Player> teacher = Player::Instance();
    const Ref<InventoryManager> goods = InventoryManager::Instance();
    play.ReadAndTap({"补课"});
    play.ReadAndTap({"补课"}); // without exercise books one only hears why not
    goods->GainGood("作业本", 2);
    play.ReadAndTap({"补课"});
    play.Wait(1);
    play.Tap("就这样");
    play.Until("请先选择一名学生！");

    // Of four pupils the last three stay; there are two books.
    for (const int pupil : {0, 1, 2, 3}) play.Tap(Pupils()[pupil]->StudentName);
    EXPECT_TRUE(play.Sees("-3"));
    EXPECT_FALSE(classroom->AvalibleStudentSitDisplays[0]->SelectTable->IsActive());
    // Three pupils cost 15 points, so 14 is one too few. With 15 this check passes and the missing
    // third book is what stops the lesson, which shows that points are looked at before goods.
    teacher->ActionPoint = 14;
    play.Tap("就这样");
    play.Until("体力不足！");
    teacher->ActionPoint = 15;
    play.Tap("就这样");
    play.Until("所需物品不足！");
    EXPECT_TRUE(goods->ContainGood("作业本", 2));

    play.Tap(Pupils()[2]->StudentName); // one fewer
    const int before = Pupils()[1]->GetBulb() + Pupils()[3]->GetBulb();
    play.Tap("就这样");
    // Two pupils cost 10, and 15 - 10 = 5. The sum works out only if the refused attempt before it
    // left all 15 points alone, just as it left both books.
    EXPECT_EQ(teacher->ActionPoint, 5);
    EXPECT_FALSE(goods->ContainGood("作业本", 1));
    // "At least" and not "more", because a pupil may take nothing from the lesson.
    EXPECT_GE(Pupils()[1]->GetBulb() + Pupils()[3]->GetBulb(), before);
    play.ReadAndTap({"#DayEnd"});
    EXPECT_FALSE(UIManager::Instance()->CheckExistPanel("Teach_Panel"));
}

// What the note says is what the plate shows afterwards, however attentive the child is.
TEST_F(SchoolDay, AnExtraLessonTellsWhatTheChildMadeOfIt) {
    StudentInfoNew& pupil = *Pupils()[0];
    const std::string usual =
        Tutoring::Of(pupil.StudentName, 0,
                     StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward())
            .line.Str;
    for (const double efficiency : {-2.0, 0.0, 4.0}) {
        // Chosen so that BultEfficent and a tenth of GetPatiainEfficent() add up to exactly -2, 0
        // or 4. If the second were 10, a target of 4 would give 3, and 3 + 1 = 4.
        pupil.BultEfficent = efficiency - 0.1f * pupil.GetPatiainEfficent();
        // Read before Give, which changes the pupil. The difference afterwards is what really
        // arrived, and the sentence has to name that number.
        const int before = pupil.GetBulb();
        const std::string told = Tutoring::Give(pupil, 0).line.Str;
        const std::string gained = "，学到" + std::to_string(pupil.GetBulb() - before);
        // At zero the sentence stays as it usually is. Otherwise the gain is put in front of
        // "。心情": a pupil that went from 20 to 26 gets "，学到6" there.
        EXPECT_EQ(told, efficiency == 0 ? usual : Expand::Replace(usual, "。心情", gained + "。心情"));
    }
}

TEST_F(SchoolDay, TheWholeClassPlays) {
    // Every game on the panel is in the table, and every result is a sentence with what it does.
    for (const auto& [type, name] : EnumerationValues(OutsideActivityType{})) {
        // The table is searched by the name of the enumeration value, so the two have to be
        // spelled alike. The ASSERT that follows guards the lists read through this pointer.
        const OutsideActivity* game = AfterSchool::Instance()->GetOutsideActivity(std::string(name));
        ASSERT_TRUE(game) << name;
        for (const auto& results :
             {game->NormalResults, game->GoodResults, game->BadResults, game->VeryBadResults}) {
            for (const std::string& line : results)
                EXPECT_NE(line.find("；心情："), std::string::npos) << line;
        }
    }

    Enter(TeachPanelOpenType::LoadAfterClassSave);
    play.ReadAndTap({"课外活动"});
    play.Tap("出发");
    play.Until("请先选择一个活动选项！");
    play.Tap("拔河");
    play.Tap("出发");
    play.Until("所需物品不足！");
    EXPECT_EQ(Player::Instance()->ActionPoint, 100); // given back
    InventoryManager::Instance()->GainGood("活动器材", 2);
    play.Tap("出发");
    // The game costs 16, taken once from 100. The two refused starts before it have left no trace
    // in the points.
    EXPECT_EQ(Player::Instance()->ActionPoint, 84);
    play.ReadAndTap({"#DayEnd"});
    EXPECT_EQ(GameManager::Instance()->CurrentGameStat, SaverPoint::FreeAcion);
}

TEST_F(SchoolDay, WhoIsIllLooksOnAndNoTwoTellTheSame) {
    const OutsideActivity& game = *AfterSchool::Instance()->GetOutsideActivity("跳大绳");
    const auto& pupils = Pupils();
    for (const auto& each : pupils) {
        // These values take the chance out of the result: the four who are well all have to come
        // out with a good one, and their mood has to rise from 40 to at least 52.
        each->discipline = 30; // as well behaved as can be
        each->Happaniss = 40;
        each->happinessGainEfficien = 0;
    }
    for (const int ill : {0, 2}) pupils[ill]->medicalRecord.healthStat = StudentHealthStat::不舒服;
    std::set<std::string> told;
    // At an end of the rope
    EXPECT_NE(game.DoThisActivity(*pupils[0]).Str.find("摇"), std::string::npos);
    EXPECT_EQ(game.DoThisActivity(*pupils[2]).Str.find("摇"), std::string::npos);
    EXPECT_GE(pupils[2]->Happaniss, 52) << "as glad as who plays";
    for (const int well : {1, 3, 4, 5}) {
        const OneSentenceEventStr line = game.DoThisActivity(*pupils[well]);
        EXPECT_EQ(line.eventType, EventType::好);
        EXPECT_GE(pupils[well]->Happaniss, 52);
        EXPECT_EQ(line.Str.find("摇") != std::string::npos, well == 5) << line.Str;
        // The names are cut out first, since they alone would make all the sentences different.
        // The set drops equal ones, so a size of 4 means that the four told four different things.
        told.insert(Expand::Replace(line.Str, pupils[well]->StudentName, ""));
    }
    EXPECT_EQ(told.size(), 4u);
}

TEST_F(SchoolDay, EventsReachThePupils) {
    Enter(TeachPanelOpenType::LoadAfterClassSave);
    EventLesson& lesson = *EventLesson::Instance;
    NewStudentSitDisplay& seat = *classroom->AvalibleStudentSitDisplays[2];
    // Sets the mood and keeps the same number for the comparison below, where 50 - 8 = 42 is
    // expected.
    const double mood = seat.thisStudent->Happaniss = 50;

    lesson.SingleStudentPropertyChange(*lesson.AvalibleStudentSitDisplays()[2], ClassStudentProperty::心情,
                                       -8);
    EXPECT_EQ(seat.thisStudent->Happaniss, mood - 8);
    // A change has to arrive twice: in the pupil, who keeps it, and in the gains counted for this
    // lesson.
    EXPECT_EQ(seat.inClass->gains.HappinessGain, -8);
    lesson.AllStudentPropertyChange(StudentProperty::Bulb, 20);
    const double knowledge = seat.inClass->gains.BultGain;
    EXPECT_GT(knowledge, 0);
    // The lesson counts fractions and the pupil's sum for today drops them, so 12.7 in class is 12
    // here.
    EXPECT_EQ(seat.thisStudent->todayGainClassKnowlege, static_cast<int>(knowledge));
    lesson.AllStudentGainBuff(
        {"听雨", StudentProperty::PatiainEfficent, StudentBuffValueType::Add, 1, 2, "专注+1"});
    for (const auto& pupil : Pupils()) EXPECT_EQ(pupil->StudentBuffs.back().BuffTime, 2);
    lesson.SetTodayHomeWorkNum(2);
    EXPECT_EQ(StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum, 2);
}

TEST_F(SchoolDay, WhoPaysNoAttentionFindsSomethingElseToDo) {
    Enter(TeachPanelOpenType::LoadAfterClassSave);
    NewStudentSitDisplay& seat = *classroom->AvalibleStudentSitDisplays[0];
    PupilInClass& pupil = *seat.inClass;
    constexpr auto listening = StudentClassNagtiveStat::正常;
    pupil.NoticeValue = 45; // just enough
    for (int i = 0; i < 50; ++i) seat.NextStep();
    EXPECT_EQ(pupil.CurrentStudyStat, listening);
    // From 45 down to 30, which is 15 short of enough. Six steps gather about 90 and the pupil
    // still listens; the seventh brings about 105 and the attention goes. The limit therefore lies
    // between the two.
    pupil.ChangeNoticeValue(-15);
    for (int i = 0; i < 6; ++i) seat.NextStep();
    EXPECT_EQ(pupil.CurrentStudyStat, listening);
    seat.NextStep(); // 7 times about 15
    EXPECT_NE(pupil.CurrentStudyStat, listening);
    pupil.ChangeNoticeValue(50);
    // While the pupil is busy with something else, calling for attention has no effect: the 50 are
    // not added and the value stays at 30.
    EXPECT_EQ(pupil.NoticeValue, 30);
    // Copied before the loop, so that the number of steps stays fixed even if NextStep counts the
    // field down.
    const int steps = pupil.ExistStep;
    EXPECT_GE(steps, 4);
    for (int i = 0; i < steps; ++i) seat.NextStep();
    EXPECT_EQ(pupil.CurrentStudyStat, listening);
    EXPECT_GE(pupil.NoticeValue, 50);
}

TEST_F(SchoolDay, ATalkHasFourTopics) {
    Enter(TeachPanelOpenType::LoadAfterClassSave);
    const std::shared_ptr<StudentInfoNew> pupil = Pupils()[4];
    play.ReadAndTap({"谈话"});
    play.Wait(1);
    play.Tap(Pupils()[1]->StudentName); // only the latest choice counts
    play.Tap(pupil->StudentName);
    play.Tap("就这样");
    play.Wait(3);
    EXPECT_EQ(Player::Instance()->ActionPoint, 90);
    play.ReadAndTap({"开始交谈"});
    // Runs for 3, 2, 1 and 0, which makes four topics. After the last one the button ends the talk
    // and does not offer another.
    for (int left = 3; left >= 0; --left) {
        play.ReadAndTap({"#First"});
        // Now and then one learns what the pupil likes to talk about.
        const std::string next = left > 0 ? "继续交谈" : "交谈结束";
        // ReadAndTap returns the label it has tapped. If the note about the pupil came first, the
        // button to go on has not been touched yet and needs a second call.
        if (play.ReadAndTap({"记下来了", next}) != next) play.ReadAndTap({next});
    }
    play.ReadAndTap({"#DayEnd"});
    int talks = 0;
    // Summed over all topics, because which one "#First" stands for may differ from round to
    // round. The sum has to be four however they fall.
    for (const auto& [topic, count] : pupil->ChattingTopicCount) talks += count;
    EXPECT_EQ(talks, 4);
    EXPECT_TRUE(pupil->GetVisitSetting().GetHomeVisitBool("问有没有交谈过"));
}
