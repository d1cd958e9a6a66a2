// The card table as the player sees and touches it.

#include "cardgame/CardGameManager.h"
#include "engine/Settings.h"
#include "framework/UIManager.h"
#include "lessons/TeachPanel.h"
#include "students/StudentAndCourseManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

namespace {

// Drives the card table through the screen and compares what it shows with the state of
// CardGameManager. The constructor picks a course, opens the teaching panel, stops its running
// routines, starts the game there and taps through two choices, so a test begins only after cards
// are dealt. The test then taps by visible text or by a "#" name and waits for the screen before
// it reads texts again.
class TableOnScreen : public testing::Test {
protected:
    TableOnScreen() {
        play.GetWorld().Get<engine::Settings>().SetInteger("IsFirstTimeBeggingTeach1", 1);
        StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
        roster.SelectCourse(roster.AllCourses.front());
        UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
        classroom = UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel");
        classroom->StopRoutines();
        classroom->BeggingTeachGame();
        play.ReadAndTap({"#Choice2"});
        play.ReadAndTap({"确定"});
        play.WaitFor([this] { return !game.table.hand.empty(); }, 10, "no cards are dealt");
        play.Wait(2);
    }

    support::GamePlayer play;
    CardGameManager& game = *CardGameManager::Instance();
    Ref<TeachPanel> classroom;
};

} // namespace

TEST_F(TableOnScreen, ToolsAreReadMovedAndSold) {
    const auto chalk = game.GetCommanderCardByNameInAllCommander("红色粉笔");
    const auto machine = game.GetCommanderCardByNameInAllCommander("时间机器");
    // The note shows this text without its brackets and adds a sentence of its own for
    // countClearType: "每次结算前，倍数+6。计数每天清零。"
    machine->CommanderCardDescription = "{每次结算前}，倍数（+6）。";
    machine->countClearType = CommanderCountClearType::oneTurn;
    machine->SetCommanderEntry(CommanderCardEntry::Rainbow);
    game.AddCommander(chalk);
    game.AddCommander(machine);
    play.Wait(1);

    play.Tap("时间机器");
    play.Wait(0.5f);
    EXPECT_TRUE(play.Sees("独特") && play.Sees("每次结算前，倍数+6。计数每天清零。") &&
                play.Sees("彩虹：所有卡牌，结算前分数+8") && play.Sees("+3"))
        << play.Texts();
    play.Tap("#ToLeft");
    EXPECT_EQ(game.MyCommanders, (CommanderCards{machine, chalk}));
    play.Wait(0.5f);
    play.Tap("#ToLeft");
    EXPECT_EQ(game.MyCommanders, (CommanderCards{machine, chalk})) << "it is the first one already";
    play.Tap("回收");
    EXPECT_EQ(game.MyCommanders, CommanderCards{chalk});
    // Exactly the "+3" that the note showed before the sale.
    EXPECT_EQ(game.coinManager.money, 3);
    play.Wait(1);

    play.Tap("红色粉笔");
    EXPECT_TRUE(play.Sees("普通"));
    play.Press({960, 750});
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("普通")) << "a touch elsewhere closes the note";
}
