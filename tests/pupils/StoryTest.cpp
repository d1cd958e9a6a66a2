// Stories are walked, and what they do reaches the lesson, without any screen.

#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/OutcomeLine.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

namespace {

using Diary = std::vector<std::string>;

// A lesson that only notes what is done to it.
class NotedLesson : public EventLesson {
public:
    // Open to the tests, which take pupils away or change their state in the middle of a story.
    PupilsInClass seats;
    Diary diary;

    PupilsInClass AvalibleStudentSitDisplays() const override { return seats; }
    // The value comes back unchanged, as if the pupil had taken the whole change. The note joins
    // name, property and value, as in "阿禾心情 -2".
    double SingleStudentPropertyChange(PupilInClass& pupil, ClassStudentProperty property,
                                       double value) override {
        Note(pupil.thisStudent->StudentName + engine::NameOf(property), value);
        return value;
    }
    // One value answers for the whole class, so an effect on everybody leaves a single note
    // without a name.
    std::vector<double> AllStudentPropertyChange(StudentProperty property, double value) override {
        Note(engine::NameOf(property), value);
        return {value};
    }
    // Shown and unshown changes leave the same note, so the diary cannot tell which of the two was
    // called.
    std::vector<double> AllStudentPropertyChangeButNoDisplay(StudentProperty property,
                                                             double value) override {
        return AllStudentPropertyChange(property, value);
    }
    double StudentPropertyChangeButNoDisplay(const std::string& studentName, StudentProperty property,
                                             double value) override {
        Note(studentName + engine::NameOf(property), value);
        return value;
    }
    void AddToToday(const TodaysAddition& addition) override { Note("plays today", addition.plays); }
    // Value and time are multiplied to fit into one note: a buff of 2 for 3 days is written as 6.
    void AllStudentGainBuff(const EventBuff& buff) override {
        Note(buff.BuffName, buff.BuffValue * buff.BuffTime);
    }
    double GetCurrentCourseKnowlegeReward() const override { return 60; }
    void GainTeachProcess(int value) override { Note("progress", value); }
    void DrawCards(int count) override { Note("cards", count); }
    // Nothing goes into the diary here. The added "！" shows up in the told line instead, which
    // proves that the lesson's answer is used there.
    std::string AddOneClassBuff(const std::string& buff) override { return buff + "！"; }
    void AddAttackTimeRest(int count) override { Note("plays", count); }
    void AddDropCardTimeRest(int count) override { Note("discards", count); }
    void SetTodayHomeWorkNum(int count) override { Note("homework", count); }

private:
    void Note(const std::string& what, double value) {
        diary.push_back(what + " " + engine::GeneralText(value));
    }
};

class StoryTest : public testing::Test {
protected:
    // The members exist before this body runs, so the lesson can be made to receive events first
    // and then be given its pupils.
    StoryTest() {
        lesson->ReceiveEvents();
        for (const auto& [name, notice] :
             {std::pair("小满", 30.f), std::pair("阿禾", 60.f), std::pair("石头", 90.f)}) {
            auto pupil = std::make_shared<StudentInfoNew>();
            pupil->StudentName = name;
            // The three values lie far apart so that a limit singles out one pupil: "less than 40"
            // finds 小满 with 30, and "more than 90" finds 石头 with 90.
            pupil->Happaniss = notice;
            lesson->seats.push_back(std::make_shared<PupilInClass>(pupil));
        }
    }

    // The name given to the graph is the one that complaints in the log begin with, as the test of
    // damaged stories shows.
    static std::shared_ptr<Story> Make(const std::string& nodes) {
        EvenLineGraph graph;
        graph.EventLineName = "故事";
        graph.nodes = engine::ParseJson(nodes);
        return graph.GetStory();
    }
    // Replaces the draws of the world's random source by fixed shares, where 0 means the very
    // beginning of the range. Call it before the step that draws.
    void Script(std::initializer_list<double> shares) {
        player.GetWorld().Get<engine::Random>().Script(shares);
    }
    // Empty as long as no condition or effect has picked a pupil.
    std::string Picked() const {
        return lesson->currentSelectStudent ? lesson->currentSelectStudent->thisStudent->StudentName : "";
    }

    // The player must be declared before the lesson: members are built in this order and destroyed
    // in reverse, so the lesson never outlives the world it plays in.
    support::GamePlayer player;
    std::unique_ptr<NotedLesson> lesson = std::make_unique<NotedLesson>();
};

// The fork has three weights but no port for the second. DONE adds 7 to the progress and goes on
// to SCENE. ASK has a port for "false" alone, so a condition that holds ends the story. Of the
// three options of SCENE, the last leads nowhere.
constexpr const char* forked = R"([
    {"type": "StoryLineNode", "NodeId": "LINE", "NextStoryEventElement": "FORK"},
    {"type": "ConditionSwichNode", "NodeId": "FORK",
     "conditionSwich": {"randomCases": [{"Weight": 3}, {"Weight": 5}, {"Weight": 1}]},
     "ports": {"Output1": "DONE", "Output3": "ASK"}},
    {"type": "EventResultNode", "NodeId": "DONE", "ports": {"Output1": "SCENE"},
     "eventResult": {"eventEffects": [{"effectType": "TeachingProcessGain", "EventEffectStr": "7"}]}},
    {"type": "ConditionCheckerNode", "NodeId": "ASK", "ports": {"OutputFalse": "SCENE"},
     "conditionChecker": {"conditions": [{"conditionType": "存在和挑选学生注意力小于", "conditionDiscript": "40"}]}},
    {"type": "StudentEventNode", "NodeId": "SCENE", "ports": {"Output1": "DONE", "Output2": "ASK"},
     "mainEvent": {"storyOptions": [{"OptionName": "一"}, {"OptionName": "二"}, {"OptionName": "三"}]}}])";

} // namespace

TEST_F(StoryTest, ALineLeadsToItsNextSceneAndStaysThere) {
    const engine::log::Capture log;
    const std::shared_ptr<Story> story = Make(forked);
    const std::shared_ptr<StoryLine> line = story->StoryLines().at(0);

    Script({0}); // the first way, through a result that is passed by
    line->InitStoryLine();
    const std::shared_ptr<StudentEvent> scene = line->GetNextStudentMainEvent();
    ASSERT_TRUE(scene);
    EXPECT_EQ(scene->EventID, "SCENE");
    // Asking again does not move the line on; it stays at the scene it has found.
    EXPECT_EQ(line->GetNextStudentMainEvent(), scene);
    // The way led through DONE, yet its effect was not carried out: looking for the next scene
    // changes nothing in the lesson.
    EXPECT_EQ(lesson->diary, Diary{});
    // An option gives the very next element, here the result itself, and does not walk on to the
    // scene behind it.
    EXPECT_EQ(scene->storyOptions[0]->GetNextElement()->EventID, "DONE");
    EXPECT_EQ(scene->storyOptions[2]->GetNextElement(), nullptr);

    // The second way leads nowhere and has no weight; the third one asks, and the answer ends the story.
    Script({0.76});
    // The second way drops out, which leaves weights 3 and 1, a total of 4. A share of 0.76 gives
    // 3.04, just past the first way, so the third is taken. 小满 is below 40, the condition holds,
    // and there is no port for that.
    line->InitStoryLine();
    EXPECT_EQ(line->GetNextStudentMainEvent(), nullptr);
    EXPECT_TRUE(log.Contains("StoryEnd"));
    // Without 小满 nobody is below 40, so the same way now answers "false" and reaches the scene.
    // The fork is drawn again, which is why the share is scripted a second time.
    lesson->seats.erase(lesson->seats.begin());
    Script({0.76});
    EXPECT_EQ(line->GetNextStudentMainEvent(), scene);

    Script({0});
    // This walk starts at a given element and does carry out the results it passes, so DONE leaves
    // its note, once.
    EXPECT_EQ(story->GetNextStudentMainEventAndDoEffect(*story->GetElementById("FORK")), scene);
    EXPECT_EQ(lesson->diary, Diary{"progress 7"});
}

TEST_F(StoryTest, DamagedStoriesEnd) {
    const engine::log::Capture log;
    const auto story = Make(R"([
        {"type": "StoryLineNode", "NextStoryEventElement": "A"}, {"type": "StoryLineNode", "NextStoryEventElement": "X"},
        {"type": "EventResultNode", "NodeId": "A", "ports": {"Output1": "B"}},
        {"type": "EventResultNode", "NodeId": "B", "ports": {"Output1": "A"}},
        {"type": "DragonNode", "NodeId": "X"}])");
    // Rows are counted from one. The unknown node is reported while the story is being built, and
    // the rest of the story is still usable.
    EXPECT_TRUE(log.Contains("故事, row 5: there is no node \"DragonNode\""));
    // The first line runs from A to B and back to A, the second points to the node that could not
    // be made. Both must end with null instead of walking for ever or failing.
    for (const auto& line : story->StoryLines()) EXPECT_EQ(line->GetNextStudentMainEvent(), nullptr);
    EXPECT_TRUE(log.Contains("leads in a circle"));
}

TEST_F(StoryTest, ALineWaitsForItsTurn) {
    const auto line = Make(forked)->StoryLines().at(0);
    line->InitStoryLine();
    // Each question counts as one turn, so asking has an effect: with 2 to wait, two questions are
    // refused and the third is granted.
    line->WaitTime = 2;
    EXPECT_FALSE(line->IsReadyToDisplayThisTurn());
    EXPECT_FALSE(line->IsReadyToDisplayThisTurn());
    EXPECT_TRUE(line->IsReadyToDisplayThisTurn());
}

TEST_F(StoryTest, AStoryRemembersOnlyWhatItKnows) {
    const engine::log::Capture log;
    StoryTurningPoint bridge{"木桥", {"断了", "修好了"}, "断了", "断了"};
    bridge.ChangeStat("修好了");
    // A state that is not among the two listed is ignored, and the one set before it stays.
    bridge.ChangeStat("飞走了");
    EXPECT_EQ(bridge.TurningPointCurrentStat, "修好了");
    bridge.Init();
    EXPECT_EQ(bridge.TurningPointCurrentStat, "断了");
}

TEST_F(StoryTest, ConditionsLookAtTheLessonAndPickAPupil) {
    using enum ConditionType;
    const auto holds = [](ConditionType type, const char* parameter) {
        return Condition::CheckCondition({type, parameter});
    };
    // The limits are tried on both sides: step 4 still belongs to the beginning, 5 and 10 to the
    // middle, and 11 to the end.
    const std::tuple<int, const char*, bool> steps[] = {{4, "课堂开始", true}, {5, "课堂开始", false},
                                                        {5, "课堂中", true},   {10, "课堂中", true},
                                                        {11, "课堂中", false}, {11, "课堂临近结束", true}};
    for (const auto& [step, phase, expected] : steps) {
        lesson->currentStep = step;
        EXPECT_EQ(holds(课堂进程, phase), expected) << step << phase;
    }
    // The upper comparison takes in its limit, since 石头 was given exactly 90. The lower one does
    // not: 小满 with 30 is not below 30.
    EXPECT_TRUE(holds(存在和挑选学生注意力大于, "90"));
    EXPECT_EQ(Picked(), "石头");
    EXPECT_FALSE(holds(存在和挑选学生注意力小于, "30"));
    // A limit that is not a number makes the condition fail; it is not read as zero.
    EXPECT_FALSE(holds(存在和挑选学生注意力小于, "很多"));
    EXPECT_FALSE(holds(存在和挑选负面状态学生, "无"));
    // Three conditions have failed since 石头 was picked, and none of them has taken the pick away.
    EXPECT_EQ(Picked(), "石头");
    // What stands behind a condition that fails is not asked any more, and picks nobody.
    EXPECT_FALSE(Condition::CheckConditions({{存在和挑选负面状态学生}, {存在和挑选学生注意力小于, "40"}}));
    // 小满 would have met the second condition, so a change of the pick would show that it had been
    // asked after all.
    EXPECT_EQ(Picked(), "石头");
    lesson->seats[1]->CurrentStudyStat = StudentClassNagtiveStat::传纸条;
    EXPECT_TRUE(Condition::CheckConditions(
        {{存在和挑选学生注意力小于, "40"}, {存在和挑选某种负面状态的学生, "传纸条"}}));
    // Both conditions hold and both pick. The first takes 小满, the second 阿禾, and the later pick
    // stands.
    EXPECT_EQ(Picked(), "阿禾");

    EXPECT_FALSE(holds(buffvalue拥有词条_八节课, "无"));
    // The parameter is the same before and after; what decides is the entry in the player's
    // record.
    Player::Instance()->buffValue.开启功能记录 = {"施肥", "八节课"};
    EXPECT_TRUE(holds(buffvalue拥有词条_八节课, "无"));
    // With the lesson gone, a condition on its pupils fails even with a limit of 0, instead of
    // reaching for a lesson that does not exist.
    lesson.reset();
    EXPECT_FALSE(holds(存在和挑选学生注意力大于, "0"));
}

TEST_F(StoryTest, APupilIsComparedWithTheLimit) {
    // The check accepts any type that has the members it asks for, so a small local struct will do
    // in place of a whole pupil.
    struct {
        double Happaniss = 70, Favorite = 49.9;
        bool CheckHasQuality(const std::string& name) const { return name == "话匣子"; }
        bool IsWell() const { return false; }
    } pupil;
    using enum StudentConditionType;
    // Again "higher" takes in its limit and "lower" does not: 70 is higher than "70". The 49.9 is
    // compared unrounded, or it would no longer be lower than "50".
    const std::tuple<StudentConditionType, const char*, bool> cases[] = {
        {拥有某个特性, "话匣子", true}, {拥有某个特性, "赖床", false}, {心情高于, "70", true},
        {心情低于, "70", false},        {好感度低于, "50", true},      {好感度高于, "50", false},
        {好感度低于, "五十", false},    {身体健康, "", false},         {没有某个特性, "话匣子", false},
        {没有某个特性, "赖床", true},
    };
    for (const auto& [type, parameter, expected] : cases)
        EXPECT_EQ(StudentCondition::CheckStudentCondition(pupil, {type, parameter}), expected) << parameter;
}

TEST_F(StoryTest, EffectsChangeTheLessonAndSayWhatTheyDid) {
    struct {
        EventEffectType type;
        // A null note means that the diary must stay empty. An empty line means that there is
        // nothing to tell the player.
        const char *parameter, *line, *note;
    } lessonEffects[] = {
        {EventEffectType::RandomStudentPropertyChange, "心情:-2", "<color=red>阿禾</color>同学心情-2",
         "阿禾心情 -2"},
        {EventEffectType::CurrentSelectStudentPropertyChange, "心情:-2", "", nullptr},
        {EventEffectType::TeachingProcessGain, "12", "教学进度+12", "progress 12"},
        {EventEffectType::DrawCard, "2", "抽取2张卡", "cards 2"},
        {EventEffectType::FootstepChange, "-20", "课堂步数-20", nullptr},
        {EventEffectType::GainClassBuff, "课堂加速", "本次教学：课堂加速！", nullptr},
    };
    // Half of three pupils is 1.5, which falls on the second, 阿禾. Just the first row draws, so one
    // share is enough. Nobody is selected by that, and the second row therefore does nothing.
    Script({0.5});
    for (const auto& [type, parameter, line, note] : lessonEffects) {
        lesson->diary.clear();
        EXPECT_EQ(EventResult::DoEffect({type, parameter}), line);
        EXPECT_EQ(lesson->diary, note ? Diary{note} : Diary{}) << parameter;
    }
    // The step stops at 1 however much is taken away, although the line tells of the full -20.
    EXPECT_EQ(lesson->currentStep, 1);
    lesson->diary.clear();
    EXPECT_EQ(EventResult::DoEffect({EventEffectType::AllStudentPropertyChange, "心情:+5"}),
              "所有同学心情+5");
    // This effect reaches the pupils one by one, hence three notes. The effect of the same name in
    // the next table leaves a single one.
    EXPECT_EQ(lesson->diary, (Diary{"小满心情 5", "阿禾心情 5", "石头心情 5"}));

    using enum StudentEventEffectType;
    // A buff is written in six parts, and the last is the text that is told; with parts missing,
    // nothing happens. Some rows are noted without being told, and the last is neither told nor
    // noted.
    struct {
        StudentEventEffectType type;
        const char *parameter, *line, *note;
    } pupilEffects[] = {
        {AllStudentPropertyChange, "Bulb:2", "所有同学知识+30", "Bulb 30"},
        {AllStudentPropertyChange, "Ruler:-1", "所有同学-1", "Ruler -1"},
        {AllStudentGainStudentBuff, "听雨:PatiainEfficent:Add:2:3:专注+2，3天", "专注+2，3天", "听雨 6"},
        {AllStudentGainStudentBuff, "听雨:PatiainEfficent", "", nullptr},
        {SetPlayCardTimes, "4", "今天你将有4次出牌机会。", "plays 4"},
        {SetDropCardTimes, "3", "", "discards 3"},
        {AddDropCardTimes, "1", "你今天弃牌次数+1", "discards 1"},
        {SetHomeworkNum, "0", "", "homework 0"},
        {MainRolePropertyChange, "Happiness:5", "", nullptr},
    };
    for (const auto& [type, parameter, line, note] : pupilEffects) {
        lesson->diary.clear();
        EXPECT_EQ(StudentEventResult::DoEffect({type, parameter}), line);
        EXPECT_EQ(lesson->diary, note ? Diary{note} : Diary{}) << parameter;
    }
    EXPECT_EQ(StudentEventResult::DoEffect({GainItem, "野草莓:3"}), "你获得野草莓X3");
    // Three berries of one kind take up one entry in the list, not three.
    EXPECT_EQ(InventoryManager::Instance()->MyInventoryList.size(), 1u);
}

TEST_F(StoryTest, WhatMakesNoSenseChangesNothing) {
    const engine::log::Capture log;
    EXPECT_EQ(EventResult::DoEffect({EventEffectType::AllStudentPropertyChange, "心情"}), "");
    EXPECT_EQ(EventResult::DoEffect({EventEffectType::DrawCard, "两张"}), "");
    EXPECT_EQ(StudentEventResult::DoEffect({StudentEventEffectType::AllStudentPropertyChange, "快乐:3"}), "");
    EXPECT_EQ(StudentEventResult::DoEffect({StudentEventEffectType::GainItem, "野草莓"}), "");
    // Each of the four parameters is wrong in its own way: no amount, an amount in words, an
    // unknown property, and an item without a number. Each must cost exactly one error and leave
    // the diary empty.
    EXPECT_EQ(log.Count(engine::LogLevel::Error), 4);
    EXPECT_TRUE(log.Contains("EffectStrWrong心情"));
    EXPECT_EQ(lesson->diary, Diary{});
    // From here on the parameters are right and the lesson is missing; an effect then gives an
    // empty line.
    lesson.reset();
    EXPECT_EQ(EventResult::DoEffect({EventEffectType::DrawCard, "2"}), "");
    EXPECT_EQ(StudentEventResult::DoEffect({StudentEventEffectType::SetHomeworkNum, "2"}), "");
}

TEST(OutcomeLine, ShowsALossInItsOwnColour) {
    // The sign decides between gain and loss, and the ground decides which colour that is. The
    // picture depends on the property as well.
    EXPECT_EQ(OutcomeLine("阿禾同学心情-2", Ground::Paper), "[SadImg]阿禾同学心情<color=red>-2</color>");
    EXPECT_EQ(OutcomeLine("所有同学知识+30", Ground::Blackboard),
              "[BulbImg]所有同学知识<color=lamp>+30</color>");
    // The colour runs from the sign to the end of the line, days included. A line without a sign
    // is left as it is.
    EXPECT_EQ(OutcomeLine("专注-1，3天", Ground::Blackboard), "专注<color=redChalk>-1，3天</color>");
    EXPECT_EQ(OutcomeLine("抽取2张卡", Ground::Paper), "抽取2张卡");
    // The mean is 15.04 / 3, about 5.01, and is told as 5. "平均" appears because the pupils differ;
    // equal values are told without it.
    EXPECT_EQ(ToldChange({4, 6.04, 5}), "平均+5");
    EXPECT_EQ(ToldChange({-2, -2}), "-2");
    EXPECT_EQ(ToldChange({0}), "+0");
    // Nobody is glad by tenths.
    EXPECT_EQ(ToldChange({0.7}), "+1");
    // This property is counted in tenths, so it is not rounded to whole numbers like the others.
    EXPECT_EQ(ToldChange({0.1}, StudentProperty::BultEfficent), "+0.1");
    // The mean of 5.05 rounds to the written +5, so nothing is added. In the next case it is 4,
    // and the difference is told.
    EXPECT_EQ(WrittenChange("+5", {5.2, 4.9}), "+5");
    EXPECT_EQ(WrittenChange("+5", {2, 4, 6}), "+5，实际平均+4");
}
