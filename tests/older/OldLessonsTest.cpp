// A lesson on the old blackboard: which steps it has, what its texts say, how the children come to it, and
// that somebody gets through a week of it.

#include "day/GameManager.h"
#include "engine/Image.h"
#include "goods/InventoryManager.h"
#include "older/lessons/ClassProcess.h"
#include "older/lessons/NewBeforeClass.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/StudentSit.h"
#include "pupils/LessonResults.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/letters/LetterBox.h"

#include <gtest/gtest.h>

#include <set>

namespace {

// Keeps the names in the order of the steps, so that a test can compare the whole course of a
// lesson with one list.
std::vector<std::string> NamesOf(const ClassProcess& lesson) {
    std::vector<std::string> names;
    for (const SingleProcess& step : lesson.AllProcess) names.push_back(step.Event.EventName);
    return names;
}

} // namespace

TEST(OldLesson, HasItsStepsInEverySubject) {
    support::GamePlayer play;
    for (const Course& course : OlderLessons::Instance()->CourseList) {
        // A course of level 0 need not be named after a category, and the optional two lines below
        // is dereferenced without a check.
        if (course.CourseLevel == 0) continue;
        SCOPED_TRACE(course.CourseName);
        const auto category = *engine::ValueOf<ClassCatogery>(course.CourseName);
        const auto lesson = ClassProcess::ArrangeTodayClass(category);
        ASSERT_TRUE(lesson);
        // Must stop the test when it fails, because AllProcess[0] is read next. Of the six steps
        // the first introduces the lesson, two are surprises at places not fixed here, and the
        // others belong to the subject.
        ASSERT_EQ(lesson->AllProcess.size(), 6u);
        EXPECT_EQ(lesson->AllProcess[0].Event.ClassEventType, ClassEventType::课堂介绍);
        int surprises = 0;
        for (const SingleProcess& step : lesson->AllProcess) {
            const bool isSurprise = step.Event.ClassEventType == ClassEventType::随机事件;
            surprises += isSurprise;
            // Surprises are shared by all subjects and therefore carry 通用; any other step must not
            // have strayed in from another subject.
            EXPECT_EQ(step.Event.classCatogery, isSurprise ? ClassCatogery::通用 : category);
            // Whatever the step is about, every word of it can be said.
            EXPECT_EQ(lesson->ClassSentenceConvert(step.Event.ClassDescript, step).find('['),
                      std::string::npos);
            // Results of options go through OptionSentenceConvert, which also gets the option
            // itself, because brackets such as [知识] are filled from its OptionEffect.
            for (const Options& option : step.Event.OptionsList)
                EXPECT_EQ(lesson->OptionSentenceConvert(option.result, option, step).find('['),
                          std::string::npos);
        }
        EXPECT_EQ(surprises, 2);
        EXPECT_EQ(NamesOf(*ClassProcess::ArrangeFirstDayClass(category)).front(), "开始自我介绍");
    }
    // An exam has a fixed course without surprises, so the names can be compared one by one; 做题中
    // comes twice in a row.
    const auto test = ClassProcess::ArrangeTodayExamEvent({"油印试卷", 2});
    EXPECT_EQ(NamesOf(*test), (std::vector<std::string>{"发卷", "做题中", "做题中", "测试结束", "测试成果"}));
    EXPECT_EQ(engine::log::ErrorCount(), 0);
    // Without a lesson to give, the arranging functions return an empty pointer, so callers have
    // to check before they use AllProcess.
    EXPECT_FALSE(ClassProcess::ArrangeTodayClass(ClassCatogery::生物)) << "nobody teaches that";
    EXPECT_FALSE(ClassProcess::DoArrangeTodayClass()) << "no subject is chosen";
}

TEST(OldLesson, HasTheRightAnswerOnEitherSide) {
    support::GamePlayer play;
    const SingleClassEvent event{.OptionsList = {{.OptionName = "对"}, {.OptionName = "错"}}};
    std::set<std::string> first;
    // Only the first option is noted, as with two options it settles the order. If both orders are
    // equally likely, thirty draws agree by accident with a chance of 2 in 2^30.
    for (int i = 0; i < 30; ++i) first.insert(ClassProcess::ChoicesInAnyOrder(event).front().OptionName);
    EXPECT_EQ(first.size(), 2u);
}

TEST(OldLesson, FillsInWhatStandsInBrackets) {
    support::GamePlayer play;
    ClassProcess lesson;
    // Three questions are laid out so that [问题：1] means QuestionList[0], while [问题：4] points
    // behind the last one and must give 无此词条！ instead of reading past the end.
    lesson.ClassTarget = {.ClassTargetName = "静夜思", .Writer = "李白", .QuestionList = {{}, {}, {}}};
    // The response contains its own bracket. Each expansion adds one ！ and brings the bracket
    // back; the expected ！！！！ therefore means four expansions, after which the bracket is dropped.
    lesson.ClassTarget.QuestionList[0] = {
        .Content = "How are you?", .TrueAnscer = "Fine", .TrueResponse = "[正确回复：1]！"};
    lesson.TodayReviewInfo = {"油印试卷", 2};
    const auto pupil = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()[0];
    const SingleProcess step{{}, pupil->StudentName};
    const Options option{.OptionEffect = "知识：2，同学心情：-3，心情：2，同学状态转变：听课"};
    // Knowledge in an effect is counted in single gains: 知识：2 is shown as twice Get单次知识获取. The
    // mood in the same effect is shown as it stands, 心情+2.
    const int worth = 2 * OlderLessons::Instance()->Courses.Get单次知识获取();
    // The table also covers careless writing: spaces inside a bracket are ignored, a bracket
    // inside other marks is replaced in place, and one that is never closed is cut off together
    // with its text.
    const std::pair<const char*, std::string> texts[] = {
        {"没有括号", "没有括号"},
        {"[同学]念《[诗名]》", pupil->StudentName + "念《静夜思》"},
        {"[ 同 学 ]", pupil->StudentName},
        {"[问题：1]", "How are you?"},
        {"[知识]，[心情]", "知识+" + std::to_string(worth) + "，心情+2"},
        {"[同学心情]", pupil->StudentName + "同学心情-3"},
        {"[同学状态转变]", pupil->StudentName + "上课状态变为了听课"},
        {"没有写完[同学", "没有写完"},
        // An answer that names itself comes to an end.
        {"[正确回复：1]", "！！！！"},
        {"[好感度]", "同学们好感度无此词条！"},
        {"[问题：4]", "无此词条！"}};
    for (const auto& [text, expected] : texts)
        EXPECT_EQ(lesson.OptionSentenceConvert(text, option, step), expected);
    // The same question keeps its spaces in OptionSentenceConvert above, so the removal belongs to
    // ClassSentenceConvert alone.
    EXPECT_EQ(lesson.ClassSentenceConvert("[问题：1]", step), "Howareyou?")
        << "the board has no plain spaces";
    // The random poet serves as a wrong answer beside the real one, so the Writer of the current
    // target must not be drawn. Twenty draws make an accidental pass unlikely.
    for (int i = 0; i < 20; ++i) EXPECT_NE(lesson.ClassSentenceConvert("[随机诗人]", step), "李白");
    // The fraction is cut off before the multiplication: 2.5 gives the same sum as 2.
    EXPECT_EQ(lesson.OptionSentenceConvert("[知识]", {.OptionEffect = "知识：2.5"}, step),
              "知识+" + std::to_string(worth));
    // Here a word stands where a number is expected. The gain then depends on the paper named in
    // TodayReviewInfo: twice the single gain, times the EffectValue of 油印试卷.
    const Options papers{.OptionEffect = "知识：小测验"};
    const int paper = InventoryManager::Instance()->GetGood<Consumable>("油印试卷")->EffectValue;
    EXPECT_EQ(lesson.OptionSentenceConvert("[知识]", papers, step), "知识+" + std::to_string(worth * paper));
}

TEST(OldLesson, ChangesWhatOneChildDoes) {
    support::GamePlayer play;
    auto& room = OpenScreen<OldClassroom>(UIPanelManager::Instantce->Object());
    // Seats the children at once, without their walk to the desks; NoEmptySit is read right
    // afterwards and has to be filled.
    room.SitStudentImmidiatly();
    const SingleProcess step{{}, room.NoEmptySit[2]->studentInfo->StudentName};
    // Applies the state to the child named in the step, then notes the portraits of the whole
    // class. A fresh ClassProcess is enough, as the effect gets the option, step and room as
    // arguments.
    const auto faces = [&](const char* state) {
        ClassProcess().DoEffect({.OptionEffect = std::string("同学状态转变：") + state}, step, room);
        std::vector<engine::SpritePointer> seen;
        for (const auto& seat : room.NoEmptySit) seen.push_back(seat->StudentPortrait->sprite);
        return seen;
    };
    const auto listening = faces("听课"), dreaming = faces("开小差");
    // Sprites are compared by pointer between the two states, not with the picture from before.
    // Only seat 2 may differ; a change at another index means that the effect reached a neighbour.
    for (std::size_t i = 0; i < listening.size(); ++i) EXPECT_EQ(listening[i] != dreaming[i], i == 2) << i;
}

TEST(OldMorning, TellsTheParentsOnlyWhatWasBad) {
    support::GamePlayer play;
    StudentMorningEvents& mornings = OlderLessons::Instance()->Mornings;
    TimeSystem& calendar = Today::Instance()->Timer;
    for (const auto& morning : mornings.Today())
        EXPECT_TRUE(!morning.IsLate() && !morning.IsLazy()) << "on the very first day";
    // The first day is free of faults, so the calendar has to move on before anybody can be late.
    calendar.Day = calendar.AbsoluteDay = 3;
    // Wipes what the visit settings have noted so far, so that the names gathered in told can only
    // come from the days of the loop.
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->GetVisitSetting() = {};
    std::set<std::string> late, told;
    // Twenty mornings, from day 4 to day 23. Only AbsoluteDay advances, which is enough for a new
    // set of mornings.
    for (int day = 4; day < 24; ++day) {
        calendar.AbsoluteDay = day;
        const auto& today = mornings.Today();
        // Asking twice on one day must give the same list. Drawing again would change who is late
        // after the lateness has been noted.
        EXPECT_EQ(&mornings.Today(), &today);
        for (const auto& morning : today) {
            // A pupil who is both late and lazy has two faults, one who is neither has none.
            EXPECT_EQ(morning.Faults().size(), static_cast<std::size_t>(morning.IsLate() + morning.IsLazy()));
            if (morning.IsLate()) late.insert(morning.Student->StudentName);
        }
    }
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        if (pupil->GetVisitSetting().GetHomeVisitBool("问是否迟到过")) told.insert(pupil->StudentName);
    }
    // Equality works both ways: nobody's lateness is forgotten, and nobody is blamed who was on
    // time on all these days.
    EXPECT_EQ(late, told);

    // Whom a caller has left out spends no evening.
    mornings.ArrangeTodayStudentMorningEvent();
    // The sentences have to follow the list as it now stands. Arranging the morning again inside
    // GetStudentMorningOneSentenceEventStr would bring the removed pupils back.
    mornings.StudentEventAndStudentList.resize(2);
    EXPECT_EQ(mornings.GetStudentMorningOneSentenceEventStr().size(), 2u);
}

TEST(OlderCourses, BeginAnewWithAnotherClass) {
    support::GamePlayer play;
    OlderCourses courses;
    // The name decides whether the courses go on: the same name again keeps the stands, a
    // different one resets them.
    courses.NewGameYearBeggin("somebody");
    courses.SetCurrenCourse(CourseType::数学课);
    // 130 points go to the subject chosen just before. The upgrade to level 2 uses up 100 of them
    // and leaves 30 in RestProcess.
    courses.GainTeachProcess(130);
    ASSERT_TRUE(courses.CheckUpgrade());
    courses.CourseUpgrade();
    courses.NewGameYearBeggin("somebody");
    EXPECT_EQ(courses.StandOf(CourseType::数学课).CourseLevel, 2);
    EXPECT_EQ(courses.RestProcess, 30);
    courses.NewGameYearBeggin("somebody else");
    // Compared with the stands of a newly made OlderCourses, so the check follows when the initial
    // values change.
    EXPECT_EQ(courses.stands, OlderCourses{}.stands);
    EXPECT_EQ(courses.RestProcess, 30) << "helps the first subject of the next class";
}

TEST(OlderCourses, OpenOneAfterTheOther) {
    support::GamePlayer play;
    OlderLessons& lessons = *OlderLessons::Instance();
    lessons.Courses.LockSubjects();
    // Unlocks before it counts, so each call shows the effect of the knowledge gathered up to
    // then. Right after LockSubjects this already opens one subject.
    const auto countOpen = [&] {
        lessons.Courses.UnlockSubjects();
        return std::ranges::count_if(lessons.Courses.stands,
                                     [](const auto& each) { return !each.IsLocked(); });
    };
    EXPECT_EQ(countOpen(), 1);
    // The condition uses <= because knowledge equal to KnowledgeToUnlock is not yet enough. The
    // loop ends only because each reward adds to Knowlege; the six results are checked in passing.
    while (lessons.Courses.StandOf(CourseType::语文课).Knowlege <= OlderCourses::KnowledgeToUnlock)
        ASSERT_EQ(OlderLessons::DoCourseReward(*lessons.GetCourse(4, CourseType::语文课)).size(), 6u);
    EXPECT_EQ(countOpen(), 2);
    // One point above the limit is the smallest value that opens the next subject. It is set
    // directly to spare a second round of rewards.
    lessons.Courses.StandOf(CourseType::数学课).Knowlege = OlderCourses::KnowledgeToUnlock + 1;
    EXPECT_EQ(countOpen(), 3);
}

TEST(OldLesson, LetsTheClassGoWhenThereIsNothingToTeach) {
    support::GamePlayer play;
    OlderLessons::Instance()->Courses.SetCurrenCourse(CourseType::语文课);
    // With no targets left, a lesson in 语文课 finds nothing to teach. The list is emptied before the
    // morning is set up, so the lesson is arranged without it.
    OlderLessons::Instance()->AllClassTargetList.clear();
    OlderSchoolDay::SetClassMorningUI();
    while (play.ReadAndTap({"继续", "开始上课"}) == "继续") play.Wait(0.5f);
    // The panel has to appear even so; a lesson that gives up without handing over would leave the
    // player in front of an empty board.
    play.WaitFor([] { return UIManager::Instance()->CheckExistPanel("Teach_Panel"); }, 10,
                 "the class waits for ever");
}

TEST(OldLesson, FillsTheDeskAfterEachOneOfTheFirstDay) {
    support::GamePlayer play;
    // The expected number is a running total: each CLassOver adds three 作业本, and the second must
    // not be held back because the first has already filled the desk.
    for (const int books : {3, 6}) {
        OlderLessons::Instance()->CLassOver();
        play.Wait(2);
        play.ReadTo({"补课"});
        EXPECT_EQ(InventoryManager::Instance()->GetInventory("作业本")->Amout, books);
    }
}

// Five school days, two of them with a power cut in the middle of the lesson
TEST(OldLesson, IsHeldForAWeek) {
    support::GamePlayer play({.seed = 5, .title = true});
    support::AutoPlayer somebody(play, 5);
    somebody.avoided = {"Normal/Again"}; // deletes the game
    somebody.waysOn = {"收下",     "知道了",   "了解",     "收好这封信", "信件",    "就上这门课",
                       "开始上课", "开始复习", "结束今天", "自由活动",   "回家睡觉"};
    // Asks for the instance at each call instead of keeping a reference, since the game is
    // restarted within the loop.
    const auto today = [] { return GameManager::Instance()->Timer.AbsoluteDay; };
    // Both conditions are needed: the way to the classroom must be visible, and no open panel may
    // hold the player back.
    const auto isMorning = [&] { return UIPanelManager::CanGoElsewhere() && play.CanTap("去教室"); };
    for (int day = 1; day <= 5; ++day) {
        SCOPED_TRACE(day);
        somebody.PlayUntil(isMorning, 1800, "the morning does not come");
        ASSERT_EQ(today(), day);
        // Whoever enters by the strip hasn't been to the windowsill, and the day would never end.
        LetterBox::Instance()->TodayLettersStack.clear();
        play.GetWorld().Find<OlderSchoolDay>()->Beggin();
        // On days 2 and 4 the game is cut off after a wait of 40. It resumes in the morning of the
        // same day, so the letters and the start of the lesson have to be dealt with once more.
        if (day % 2 == 0) {
            play.Wait(40);
            play.Restart();
            play.Continue();
            somebody.PlayUntil(isMorning, 1800, "the day does not begin anew");
            LetterBox::Instance()->TodayLettersStack.clear();
            play.GetWorld().Find<OlderSchoolDay>()->Beggin();
        }
        // The day is waited for in two parts, so that a failure tells whether the lesson or the
        // afternoon got stuck.
        somebody.PlayUntil([&] { return GameManager::Instance()->CurrentGameStat != SaverPoint::Morning; },
                           1800, "the lesson does not end");
        somebody.PlayUntil([&] { return today() > day; }, 5400, "the afternoon does not end");
    }
    const auto& stands = OlderLessons::Instance()->Courses.stands;
    // Getting through the days is not enough: at least one subject must have gained a level, which
    // shows that the lessons counted, restarts included.
    EXPECT_TRUE(std::ranges::any_of(stands, [](const CourseStand& stand) { return stand.CourseLevel > 1; }));
}
