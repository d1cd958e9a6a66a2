// Events as the two screens of a lesson tell them, those with broken data above all: whatever an event leads
// to, the player can go on.

#include "calendar/Today.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/events/BeforecCassEventPanel.h"
#include "classroom/events/ClassEventOption.h"
#include "classroom/events/NV_EventOptionBtn.h"
#include "classroom/events/TeachingEventBox.h"
#include "classroom/TeachPanel.h"
#include "engine/JsonText.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "pupils/ChildInStory.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "support/Classroom.h"
#include "support/EventChecker.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/text/PellText.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

namespace {

// A scene with one choice that leads to "NEXT"; then whatever the case puts there.
std::shared_ptr<Story> Tell(const std::string& next,
                            const std::string& options = R"([{"OptionName": "好"}])") {
    // The text is joined by hand into one JSON array with SCENE as its first node. The comma goes
    // in only when `next` holds something, because an empty `next` would otherwise leave "}}, ]",
    // which is not JSON. `next` may hold several nodes parted by commas, as the wheel test does.
    // To be reached, one of them needs the NodeId "NEXT", the name that Output1 carries.
    EvenLineGraph graph;
    graph.nodes =
        engine::ParseJson(R"([{"type": "StudentEventNode", "NodeId": "SCENE", "ports": {"Output1": "NEXT"},
        "mainEvent": {"Content": "怪事", "storyOptions": )" +
                          options + "}}" + (next.empty() ? "" : ", ") + next + "]");
    return graph.GetStory();
}

// The first half of a pair names the case in a failure, the second is the node text for Tell. With
// the empty text, Output1 points at a NodeId that is not in the graph. In the circle, the single
// case has all the weight and its port leads back to the same node, so following it reaches no
// ending. The wheel's check lacks the ":9" that the working wheel further down has.
const std::pair<const char*, std::string> brokenStories[]{
    {"leads nowhere", ""},
    {"leads to another scene", R"({"type": "StudentEventNode", "NodeId": "NEXT"})"},
    {"leads in a circle", R"({"type": "ConditionSwichNode", "NodeId": "NEXT", "ports": {"Output1": "NEXT"},
                              "conditionSwich": {"randomCases": [{"Weight": 1}]}})"},
    {"spins a wheel without a number", R"({"type": "ConditionCheckerNode", "NodeId": "NEXT",
        "conditionChecker": {"checkerType": "RouletteSpinning", "RoulettePropertyCheck": "好感度"}})"},
    {"has an effect that makes no sense", R"({"type": "StudentEventResultNode", "NodeId": "NEXT",
        "eventResult": {"eventEffects": [{"effectType": "AllStudentPropertyChange", "EventEffectStr": "?"}]}})"},
};

class EventsOnScreen : public testing::Test {
protected:
    void ShowOnBoard(const std::shared_ptr<Story>& story) {
        // The board's object is switched on before the events are handed over. The callback does
        // nothing but set `isOver`, and nothing here sets it back, so a test that shows several
        // stories must clear it itself before each one.
        classroom->blackBorad->Object().SetActive(true);
        classroom->blackBorad->ShowInClassEvent(story->StudentEvents(), [this] { isOver = true; });
    }

    // Members are built in the order they are declared, so the game is running before
    // OpenClassroom asks for the classroom, and it is torn down after `classroom` has been let go.
    // Swapping the two lines would open a classroom without a game.
    support::GamePlayer play;
    Ref<TeachPanel> classroom = support::OpenClassroom();
    bool isOver = false;
};

} // namespace

TEST_F(EventsOnScreen, WhateverAnEventLeadsToTheBoardHasAButton) {
    for (const auto& [what, next] : brokenStories) {
        SCOPED_TRACE(what);
        const engine::log::Capture log;
        // All the stories run in one fixture. Without this, the `true` left by the first story
        // would let the check at the end pass for the later ones even if the board kept them.
        isOver = false;
        ShowOnBoard(Tell(next));
        play.Tap("好");
        play.WaitFor([&] { return play.CanTap("#GoOn"); }, 5, "a button");
        // A second scene of the same story waits for its turn.
        if (play.Sees("下一个事件")) play.Tap("下一个事件");
        play.Tap("确定");
        // Seeing a button is not enough. `isOver` turns true through the callback alone, so this
        // proves that the last tap gave control back to whoever opened the board.
        EXPECT_TRUE(isOver);
    }
}

TEST_F(EventsOnScreen, WhateverAnEventLeadsToTheMorningHasAButton) {
    // Else the lesson that follows is explained, above the next story.
    play.GetWorld().Get<engine::Settings>().SetInteger("IsFirstTimeBeggingTeach1", 1);
    const auto pupil = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
    for (const auto& [what, next] : brokenStories) {
        SCOPED_TRACE(what);
        const engine::log::Capture log;
        const auto story = Tell(next);
        // The whole list is replaced, so nothing from the round before is left in it. The one
        // entry pairs the first event of the story with the pupil it happens to.
        StudentAndCourseManager::Instance()->MorningStudentEvents = {{story->StudentEvents().front(), pupil}};
        classroom->beforecCassEventPanel->ShowBeforePanel();
        play.Tap("好");
        play.Tap("关闭");
        play.Wait(1);
        // "怪事" is the content that Tell gives to SCENE, so the scene itself must have left the
        // screen and not just its buttons.
        EXPECT_FALSE(play.Sees("怪事"));
        // Once the panel is closed the classroom goes on with the day by itself. Its routines are
        // stopped here so that they do not run on into the next story of the loop.
        classroom->StopRoutines();
        // The condition does work of its own: it presses the screen and then asks whether the
        // teacher has finished. Waiting on it therefore taps the lines away one after another; a
        // condition that merely looked would leave them waiting for the player.
        const auto listen = [&] {
            play.Press({960, 200});
            return DialogeManeger::Instance()->IsFree();
        };
        play.WaitFor(listen, 10, "the end of the teacher's line");
        play.Wait(1);
    }
}

TEST_F(EventsOnScreen, TheChildIsSeenAsItsStoryTells) {
    struct Case {
        const char* title;
        bool comesWithGrandmother;
        bool isDressedUp;
    };
    // The first row expects the grandmother and the next five the clothes. The last expects
    // neither, so something left on by an earlier story would be noticed there.
    for (const auto& [title, comesWithGrandmother, isDressedUp] :
         {Case{"说了三遍快进去", true, false}, Case{"半张花脸", false, true},
          Case{"奶奶说捂一捂", false, true}, Case{"五顶帽子", false, true}, Case{"领子先进的门", false, true},
          Case{"抱来的挂钟", false, true}, Case{"三遍课文的路", false, false}}) {
        SCOPED_TRACE(title);
        support::ShowEvent(play, title);
        // The panel is asked for again after ShowEvent and not taken from `classroom`, so the
        // checks read the panel that UIManager holds at that moment.
        const auto panel =
            UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel")->beforecCassEventPanel;
        EXPECT_EQ(panel->Child->Grandmother->Object().IsActiveSelf(), comesWithGrandmother);
        EXPECT_EQ(panel->CurrentDisplay->Worn->Object().IsActiveSelf(), isDressedUp);
        // The child has several worn pieces, while the portrait above has one. Checking them one
        // by one catches a child that is only half dressed.
        for (const auto& worn : panel->Child->Worn) EXPECT_EQ(worn->Object().IsActiveSelf(), isDressedUp);
    }
}

TEST_F(EventsOnScreen, TheChildSitsWhereItsStorySeatsIt) {
    // In the last one it is somebody else.
    for (const auto& [title, face, sits] : {std::tuple{"月亮还没下班", PupilFace::Glad, true},
                                            {"数完两遍麻雀", PupilFace::Glad, true},
                                            {"写给对面看的", PupilFace::Sad, false}}) {
        support::ShowEvent(play, title);
        const auto panel =
            UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel")->beforecCassEventPanel;
        const StudentInfoNew& child = *panel->currentDisplayStudentEvent.MainRole;
        // The expected picture comes from the same lookup that serves the game, for this child,
        // face and pose, and sprites are compared for identity. Where `sits` is false the main
        // role's seated picture must not be the one shown, which says nothing about whose picture
        // it is instead.
        const auto seated = StudentPictures::GetStudentFigure(child, face, PupilPose::Sit);
        EXPECT_EQ(panel->Child->Standing->sprite == seated, sits) << title;
    }
}

// The suite is called EventOnScreen, without the "s", because GoogleTest does not allow TEST and
// TEST_F under one suite name. This case starts its own game and does without the fixture's
// classroom.
TEST(EventOnScreen, WhoFallsAsleepClosesItsEyes) {
    support::GamePlayer play;
    support::ShowEvent(play, "等弟弟睡着");
    const auto panel = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel")->beforecCassEventPanel;
    const StudentInfoNew& child = *panel->currentDisplayStudentEvent.MainRole;
    // The sleeping portrait is fetched once and compared twice, before the answer and after it.
    // The first comparison matters: a child shown asleep from the start would pass the second one
    // as well.
    const auto asleep = StudentPictures::GetStudentPortrait(child, PupilFace::Asleep);
    // Its brother does, in the child's first words.
    EXPECT_NE(panel->CurrentDisplay->StudentPic->sprite, asleep);
    play.ReadAndTap({"放学去帮着哄"});
    play.Until("心情+3");
    EXPECT_EQ(panel->CurrentDisplay->StudentPic->sprite, asleep);
    EXPECT_EQ(panel->Child->Sitting->sprite, StudentPictures::GetStudentFigure(child, PupilFace::Asleep));
}

TEST_F(EventsOnScreen, AnswersSayWhatTheyCostTheClass) {
    support::ShowEvent(play, "今天怎么上");
    play.Until("出牌 5 次\n全班心情-9");
    EXPECT_TRUE(play.Sees("出牌 3 次\n心情不变")) << play.Texts();
    support::ShowEvent(play, "铅笔盒里的合唱团");
    play.Until("装作没听见\n也许耽误功课");
    // The line break is part of the search. The answer may well be on the screen, but no line with
    // a price may follow its name.
    EXPECT_FALSE(play.Sees("没收铅笔盒\n")) << play.Texts();
    support::ShowEvent(play, "母鸡旁听");
    play.Until("给它留个座位\n耽误功课");
    support::ShowEvent(play, "今晚停电");
    play.Until("不留了，早点睡\n没有作业，心情+5，专注-1，2天");
}

TEST_F(EventsOnScreen, AnswersKnowOfAPlayThatTheDayHasBesides) {
    // The extra play is given before the event opens, so that it is already there when the answers
    // are put into words.
    Today::Instance()->gameConst.AttackTimeAddition = 1;
    support::ShowEvent(play, "今天怎么上");
    play.Until("照着课表：出牌 5 次\n全班心情-2");
}

TEST_F(EventsOnScreen, ASceneWithoutChoicesGoesOnByItself) {
    // The empty list takes the place of Tell's default answer "好". No tap comes between showing
    // the scene and waiting for "没事", so the board has to take the way out through Output1
    // unasked.
    ShowOnBoard(Tell(
        R"({"type": "StudentEventResultNode", "NodeId": "NEXT", "eventResult": {"Content": "没事"}})", "[]"));
    play.Until("没事");
    play.Tap("确定");
    EXPECT_TRUE(isOver);
}

TEST_F(EventsOnScreen, AnEmptyBoardDoesNotHoldUpTheLesson) {
    classroom->blackBorad->Object().SetActive(true);
    classroom->blackBorad->ShowInClassEvent({}, [this] { isOver = true; });
    // Nothing waits between the call and this check, so with no events the callback has to run
    // before ShowInClassEvent returns. A callback put off to a later frame would fail here.
    EXPECT_TRUE(isOver);
}

TEST_F(EventsOnScreen, HaveTheRoomThatWritersAreTold) {
    // Counts characters, not bytes: "字" takes three bytes in UTF-8, so characters(2) is six bytes
    // long but two signs wide. `count` is a copy and may run past zero when the loop ends.
    const auto characters = [](std::size_t count) {
        std::string text;
        while (count-- > 0) text += "字";
        return text;
    };
    const auto fits = [&](PellText& words, PellText& choice, const support::EventRoom& room) {
        words.smallestSize = choice.smallestSize = 0;
        // The fullest text a writer may hand in. With 4 lines of 20 signs, for example, it would
        // be 80 signs, and their height must stay within the box.
        words.SetText(characters(room.lines * room.lineLength));
        EXPECT_LE(words.PreferredHeight(), words.Object().Size().y);
        // With wrapping on, a choice that is too long would break into a second line, and its
        // width would tell nothing. On one line the width shows whether it really fits.
        choice.wrap = false;
        choice.SetText(characters(room.choice));
        EXPECT_LE(choice.PreferredWidth(), choice.Object().Size().x);
    };
    const BeforecCassEventPanel& morning = *classroom->beforecCassEventPanel;
    fits(*morning.Content, *morning.LeftBtn->OptionName, support::MorningRoom);
    const TeachingEventBox& board = *classroom->blackBorad->In_classEventWindows;
    fits(*board.Content, *board.eventOptions.front()->OptionDescript, support::BoardRoom);
}

TEST_F(EventsOnScreen, TheWheelAnswersOnTheBoard) {
    // Three nodes go into one `next`, so both ways out of the wheel have an ending. The check asks
    // for 9 and the wheel ends at 7, so OutputFalse is taken wherever it stops and the test does
    // not hang on chance.
    const auto story = Tell(R"({"type": "ConditionCheckerNode", "NodeId": "NEXT",
            "ports": {"OutputTrue": "YES", "OutputFalse": "NO"},
            "conditionChecker": {"checkerType": "RouletteSpinning", "RoulettePropertyCheck": "好感度:9"}},
        {"type": "StudentEventResultNode", "NodeId": "YES", "eventResult": {"Content": "成了"}},
        {"type": "StudentEventResultNode", "NodeId": "NO", "eventResult": {"Content": "没成"}})",
                            R"([{"OptionName": "试试", "ActionConsum": 7}])");
    Player::Instance()->ActionPoint = 5;
    ShowOnBoard(story);
    play.Tap("试试");
    // The answer costs 7 and the teacher has 5, which leaves 5 - 7 = -2. A price above what is
    // left is still paid and does not block the answer.
    EXPECT_EQ(Player::Instance()->ActionPoint, -2);
    play.Wait(1); // the wheel comes in
    play.Tap("#Spin");
    play.Tap("知道了");
    play.Until("没成"); // nobody helps the wheel beyond its 7
    play.Tap("确定");
    EXPECT_TRUE(isOver);
}
