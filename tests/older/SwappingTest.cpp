// The board on which bulbs, rulers and letters change places: its rules without a screen, and whole lessons
// on the blackboard.

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/events/TripleGameCommander.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Pointer.h"
#include "engine/Random.h"
#include "older/swapping/SwappingBoard.h"
#include "older/swapping/TripleElementDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

#include <numeric>

namespace {

// A place has x from the left and y from the top, so y = Height - 1 is the bottom row. Rows
// -Height to -1 lie above the visible board and hold the pieces that will fall in; with 7 by 6
// visible fields there are 84 pieces.
constexpr int Wide = TripleGameBoard::OriginWide;
constexpr int Height = TripleGameBoard::OriginHeight;

// Bulb, letter A, ruler, clock, smile, water, question
const std::string Letters = "BARCSWQ";
// Must keep the order of Letters, as LetterOf uses the position in this array as an index into
// that text.
constexpr TripleGameElementType Kinds[]{TripleGameElementType::Bulb,    TripleGameElementType::LetterA,
                                        TripleGameElementType::Ruler,   TripleGameElementType::Clock,
                                        TripleGameElementType::Smile,   TripleGameElementType::WaterClass,
                                        TripleGameElementType::Qusetion};

// A kind that is not in Kinds gives index 7, the length of Letters, and there a std::string holds
// its null character. Such pieces look alike in a picture, but like none of the seven.
char LetterOf(const TripleGameElement& element) {
    return Letters[static_cast<std::size_t>(std::ranges::find(Kinds, element.TripleGameElementType) - Kinds)];
}

// Takes the visible rows only, from the top, so the field x, y is found at x + Wide * y.
std::string Picture(const TripleGameBoard& board) {
    std::string picture;
    for (int i = 0; i < Wide * Height; ++i) picture += LetterOf(*board.GetElement({i % Wide, i / Wide}));
    return picture;
}

struct Move {
    BoardPlace from, to;
};

// The move that eliminates most, seen without the chain that may follow; none when nothing forms a run.
std::optional<Move> BestMove(const TripleGameBoard& board) {
    const std::string picture = Picture(board);
    // Counts the run that contains the given field, once along the row and once along the column,
    // and returns the longer one. The field itself is the 1 that length starts with; from there it
    // walks both ways until the letter changes or the board ends.
    const auto runThrough = [&](const std::string& now, BoardPlace at) {
        int most = 0;
        for (const BoardPlace step : {BoardPlace{1, 0}, BoardPlace{0, 1}}) {
            int length = 1;
            for (const int sign : {-1, 1}) {
                for (BoardPlace next{at.x + sign * step.x, at.y + sign * step.y};
                     next.x >= 0 && next.x < Wide && next.y >= 0 && next.y < Height &&
                     now[next.x + Wide * next.y] == now[at.x + Wide * at.y];
                     next = {next.x + sign * step.x, next.y + sign * step.y})
                    ++length;
            }
            most = std::max(most, length);
        }
        return most;
    };
    std::optional<Move> best;
    // Starting at 2 lets only runs of three or more count, so best stays empty when no swap forms
    // one.
    int longest = 2;
    for (int i = 0; i < Wide * Height; ++i) {
        const BoardPlace from{i % Wide, i / Wide};
        // Only the neighbours to the right and below are tried; this meets each pair of neighbours
        // once.
        for (const BoardPlace to : {from + BoardPlace{1, 0}, from + BoardPlace{0, 1}}) {
            if (to.x >= Wide || to.y >= Height) continue;
            std::string after = picture;
            std::swap(after[i], after[to.x + Wide * to.y]);
            // The swap moves two pieces, and either of them may complete a run at its new place.
            const int length = std::max(runThrough(after, from), runThrough(after, to));
            if (length > longest) best = {from, to}, longest = length;
        }
    }
    return best;
}

class SwappingRules : public testing::Test {
protected:
    SwappingRules() {
        board.TripleGameBeggin();
        // The board gets its rules from today's constants by hand, since no classroom does it
        // here.
        board.worth.rules = Today::Instance()->gameConst;
    }

    // Six rows, from the bottom up as far as they are given. What is not told can't form runs.
    void Lay(std::vector<std::string> rows) {
        // The two rows alternate. Neither has equal neighbours, and in a column each letter
        // differs from the one below, so the filling forms no run by itself.
        constexpr const char* plain[]{"ABRABRA", "RCARCAR"};
        std::vector<double> shares;
        for (int y = -Height; y < Height; ++y) {
            // Index into the given rows, negative above them. With two rows, y = 4 gives 0 and y =
            // 5 gives 1: the last text is the bottom row.
            const int told = y - (Height - static_cast<int>(rows.size()));
            const std::string row = told < 0 ? plain[(y + Height) % 2] : rows[told];
            for (const char letter : row) shares.push_back(ShareOf(letter));
        }
        // The board draws one number per piece, from the top row down and from left to right. The
        // shares have to be scripted in just this order, all before the pieces are generated.
        for (const double share : shares) world.Get<engine::Random>().Script({share});
        board.TripleGameGenerateElement();
        // Set directly, so the board takes a swap at once without going through ContinueGame.
        board.tripleGameStat = TripleGameStat::Running;
    }

    // In the bag lie two question marks, and ten each of bulbs, clocks, letters, rulers, smiles and drops.
    static double ShareOf(char letter) {
        const std::size_t kind = std::string("BCARSW").find(letter);
        // Aims at the middle of a kind's ten pieces among the 62: B is (2 + 5) / 62, W is (2 + 50
        // + 5) / 62. For Q, 0.01 × 62 = 0.62 falls among the first two. A change to the bag has to
        // be followed here.
        return letter == 'Q' ? 0.01 : (2 + 10 * static_cast<double>(kind) + 5) / 62;
    }

    bool Swap(BoardPlace from, BoardPlace to) {
        return board.SwichElement(board.GetElement(from), board.GetElement(to));
    }

    // What one reads in the log after the next turn
    std::string Turn() {
        // Joins the gains of one turn, each closed by a bar, so a comparison also shows how many
        // there were and in which order.
        std::string told;
        for (const ElementGain& gain : board.DoOneTurnEliminate()) told += gain.Tell() + "|";
        return told;
    }

    // Declared before the board, hence made first and destroyed last. The board draws its pieces
    // from the random numbers of this world.
    engine::World world;
    TripleGameBoard board;
};

} // namespace

TEST_F(SwappingRules, ASwapPaysForTheRunsItForms) {
    // In the first case the swap turns row 4 into ABBBARA. Three pieces count once, four one and a
    // half times (4 × 1.5 = 6.0), five twice (5 × 2 = 10.0). Water gives two cards for four pieces
    // as well as for five.
    const struct {
        std::vector<std::string> rows;
        Move move;
        const char* told;
    } cases[]{
        {{"ABRBARA", "RCBRCAR"}, {{2, 4}, {2, 5}}, "消除了3个[BulbImg]，学生们获得3.0[BulbImg]。|"},
        {{"ACRCARA", "RBCRCAR"}, {{2, 4}, {2, 5}}, "消除了3个[ClockImg]，获得3.0教学进度。|"},
        {{"RAARAAR", "ABSACBA"}, {{3, 4}, {3, 5}}, "消除了5个[LetterAImg]，学生们获得10.0[LetterAImg]。|"},
        {{"SSBSACB", "ACSBCAR"}, {{2, 4}, {2, 5}}, "消除了4个[SmileImg]，学生们获得6.0注意力|"},
        {{"WWBWBCA", "ACWBCAR"}, {{2, 4}, {2, 5}}, "消除了4个[WaterClassImg]，抽取2张卡。|"},
        // Over the corner: a row and a column
        {{"ABWACBR", "RAWCBAC", "WWAWACB"}, {{2, 5}, {3, 5}}, "消除了5个[WaterClassImg]，抽取2张卡。|"},
        {{"ABRBARA", "RCBRCAR"}, {{0, 4}, {1, 4}}, ""},
    };
    for (const auto& [rows, move, told] : cases) {
        Lay(rows);
        // The last case forms nothing and is still accepted: whether a swap is allowed does not
        // depend on what it brings.
        ASSERT_TRUE(Swap(move.from, move.to)) << told;
        EXPECT_EQ(Turn(), told);
    }
}

TEST_F(SwappingRules, WhatMakesPiecesWorthMoreCounts) {
    // This buff raises the worth of a clock from 1 to 1.3. The factor for four in a run is
    // replaced on the next line, so 2 applies instead of the usual 1.5.
    board.worth.OneClassBuff.push_back(*TripleElementValueBuff::GetBasicBuff(ClassBasicBuff::课堂加速));
    board.worth.modifiers.FourMutiply = 2;
    Lay({"CCACBAR", "ABCBARA"});
    // Comes after Lay, which replaces the pieces and would take the buff away. A multiplyPercent
    // of 1 doubles the worth that is already raised: 1.3 × 2 = 2.6, and not 1 + 0.3 + 1.
    board.GetElement({0, 4})->AddBuff(TripleElementValueBuff::Builder().QuickCostomBuild(
        "新换的电池", tripleElementValueType::multiplyPercent, TripleGameElementType::All, 1));
    ASSERT_TRUE(Swap({2, 4}, {2, 5}));
    EXPECT_EQ(Turn(), "消除了4个[ClockImg]，获得13.0教学进度。|"); // (3 × 1.3 + 2.6) × 2
    EXPECT_EQ(board.worth.MultiplierOf(5), 2);
    // There is no factor for more than five pieces.
    EXPECT_EQ(board.worth.MultiplierOf(6), 0);
}

TEST_F(SwappingRules, EveryStraightRunIsFoundOnce) {
    Lay({});
    const auto runs = [&](const std::vector<BoardPlace>& smiles) {
        Lay({});
        // The plain rows hold no smiles, so only the places given here can form a run.
        for (const BoardPlace at : smiles)
            board.GetElement(at)->ChangeElement(TripleGameElementType::Smile, 1);
        std::string found;
        // Tells each run by its first piece and its lengths across and down. A column that hangs
        // from the middle of a row is an entry of its own. When both begin at the same piece, they
        // are one entry with 3/3.
        for (const EliminateData& run : board.eliminateAll(EliminateType::ByNature)) {
            const BoardPlace at = run.triggerElement->place;
            found += std::to_string(at.x) + "," + std::to_string(at.y) + ":" +
                     std::to_string(run.elimanateCountHorizontal()) + "/" +
                     std::to_string(run.elimanateCountVertical()) + " ";
        }
        return found;
    };
    EXPECT_EQ(runs({}), "");
    EXPECT_EQ(runs({{1, 2}, {2, 2}, {3, 2}, {4, 2}, {5, 2}}), "1,2:5/0 ");
    EXPECT_EQ(runs({{1, 0}, {2, 0}, {3, 0}, {2, 1}, {2, 2}}), "1,0:3/0 2,0:0/3 ");
    EXPECT_EQ(runs({{1, 0}, {2, 0}, {3, 0}, {1, 1}, {1, 2}}), "1,0:3/3 ");
    // Above the board nothing counts yet.
    EXPECT_EQ(runs({{1, -2}, {1, -1}, {1, 0}}), "");
}

TEST_F(SwappingRules, AQuestionMarkGoesOffBesideWhatThePlayerEliminates) {
    Lay({"ACRCQRA", "RBCRCAR", "ACQBACB"}); // clocks in a row, a question mark above and below
    // Row 3 becomes ACCCQRA. The question mark at 4, 3 touches a clock and is due in the next
    // turn; the one at 2, 5 lies two rows below the clocks and stays.
    ASSERT_TRUE(Swap({2, 3}, {2, 4}));
    EXPECT_EQ(Turn(), "消除了3个[ClockImg]，获得3.0教学进度。|");
    ASSERT_TRUE(board.HasTurn());
    EXPECT_EQ(Turn(), "课堂上发生了一件小插曲。|");
    EXPECT_FALSE(board.HasTurn());

    Lay({"ACRCQBA", "BACRRAB"}); // clocks beside it, rulers below
    // Row 4 becomes ACCCQBA and row 5 BARRRAB. The question mark at 4, 4 touches the clock on its
    // left and the ruler beneath it, which belong to two runs.
    ASSERT_TRUE(Swap({2, 4}, {2, 5}));
    Turn();
    EXPECT_EQ(Turn(), "课堂上发生了一件小插曲。|课堂上发生了一件小插曲。|") << "once for each run";

    Lay({"ACRCARA", "RBCRCAR", "ACQBACB"});
    for (const EliminateData& run : board.eliminateAll(EliminateType::ByNature))
        board.AddNextEliminateEle(run);
    // These two clocks complete a run through 2, 4, right above the question mark. It is queued by
    // the test and not by a swap, so the question mark must not go off.
    board.GetElement({1, 4})->ChangeElement(TripleGameElementType::Clock, 1);
    board.GetElement({3, 4})->ChangeElement(TripleGameElementType::Clock, 1);
    board.AddNextEliminateEle(*board.CheckEliminate(board.GetElement({2, 4}), EliminateType::ByNature));
    Turn();
    EXPECT_FALSE(board.HasTurn()) << "nobody has touched anything beside it";
}

TEST_F(SwappingRules, WhoeverWaitsForAnEliminationHearsOfIt) {
    Lay({"ACRCARA", "RBCRCAR"});
    std::string heard;
    const auto hear = [&](char who) { return [&heard, who](const EliminateData&) { heard += who; }; };
    // The listeners are added against the order in which they must be heard: first those of the
    // whole board, the lower number before the higher, then the eliminated piece itself, then
    // pieces elsewhere. An empty function is passed over.
    board.GetElement({0, 0})->EliminateListener.AddEvent("far away", 0, hear('3'));
    board.GetElement({1, 4})->EliminateThisEvents.AddEvent("itself", 0, hear('2'));
    board.EliminateEvents.AddEvent("later", 1, hear('1'));
    board.EliminateEvents.AddEvent("says nothing", 1, {});
    board.EliminateEvents.AddEvent("first", 0, hear('0'));
    ASSERT_TRUE(Swap({2, 4}, {2, 5}));
    Turn();
    EXPECT_EQ(heard, "0123");
}

TEST_F(SwappingRules, WhatLostItsGroundFallsAndNewPiecesWaitAbove) {
    Lay({"ABBCRBA", "RCCBCAR"});
    // The pointers are taken before the swap, because afterwards they show where these same pieces
    // have gone.
    const ElementPointer above = board.GetElement({3, 3}), highest = board.GetElement({3, -Height});
    const ElementPointer elsewhere = board.GetElement({6, 3});
    ASSERT_TRUE(Swap({3, 4}, {3, 5})); // bulbs above, clocks below
    Turn();
    const auto falls = board.DoMoveTripleElement();
    // Columns 1 to 3 lose a bulb and a clock each, which leaves 10 of 12 pieces to fall. Column 4
    // loses only the clock at the bottom, so 11 fall there.
    EXPECT_EQ(falls.size(), 3 * 10u + 11u); // over two gaps, and over one
    EXPECT_EQ(above->place, (BoardPlace{3, 5}));
    EXPECT_EQ(highest->place, (BoardPlace{3, 2 - Height}));
    EXPECT_EQ(elsewhere->place, (BoardPlace{6, 3}));
    for (int y = -Height; y < Height; ++y) {
        for (int x = 0; x < Wide; ++x) {
            // The gaps at the top must be filled at once, and each piece must know the place it is
            // stored at; a swap checks that two places are near.
            ASSERT_TRUE(board.GetElement({x, y}));
            EXPECT_EQ(board.GetElement({x, y})->place, (BoardPlace{x, y}));
        }
    }
}

TEST_F(SwappingRules, AMoveIsPossibleWhenTheBoardRestsAndItsPlaceIsNear) {
    Lay({});
    EXPECT_FALSE(Swap({0, 0}, {0, 0}));
    EXPECT_FALSE(Swap({0, 0}, {1, 1}));
    EXPECT_TRUE(Swap({0, 0}, {0, 1}));
    EXPECT_FALSE(Swap({4, 0}, {4, 1})) << "the last move is not over";
    // An accepted swap takes the board out of Running, and nothing can be moved until
    // ContinueGame.
    board.ContinueGame();
    // With Cicle the diagonal neighbours count as near too, so the swap refused above is now
    // possible.
    board.swichMethod = SwichElementMethod::Cicle;
    EXPECT_TRUE(Swap({0, 0}, {1, 1}));
    board.InClassEventNum = 1;
    board.ContinueGame();
    EXPECT_FALSE(Swap({4, 0}, {4, 1})) << "something happens in class first";
    board.InClassEventNum = 0;
    // The last step is used up here, and from then on ContinueGame must leave the board at rest.
    board.currentStep = 1;
    board.NextStep();
    board.ContinueGame();
    EXPECT_FALSE(Swap({4, 0}, {4, 1})) << "the lesson is over";
}

// Two hundred lessons of somebody who always sees the longest run.
TEST_F(SwappingRules, ThereIsAlwaysSomethingToDo) {
    int turns = 0, questions = 0;
    std::map<TripleGameElementType, double> gains;
    for (int lesson = 0; lesson < 200; ++lesson) {
        board.TripleGameBeggin();
        board.TripleGameGenerateElement();
        for (board.ContinueGame(); !board.IsOver(); board.ContinueGame()) {
            // Needed before each move: a board on which no swap forms a run would otherwise end
            // the lesson early. The check below relies on it.
            board.ChangeUntilThereIsAMove();
            const std::optional<Move> best = BestMove(board);
            ASSERT_TRUE(best && Swap(best->from, best->to));
            board.NextStep();
            for (; board.HasTurn(); ++turns) {
                for (const ElementGain& gain : board.DoOneTurnEliminate()) {
                    gains[gain.data.elementType] += gain.total;
                    questions += gain.data.elementType == TripleGameElementType::Qusetion;
                }
                // Pieces fall only when nothing is left to eliminate. The fall may form new runs,
                // which makes HasTurn true again and continues the chain.
                if (!board.HasTurn()) board.DoMoveTripleElement();
            }
        }
    }
    std::cout << "a lesson brings";
    for (const auto& [type, total] : gains) std::cout << " " << engine::NameOf(type) << " " << total / 200;
    // The 3000 stands for 200 lessons of 15 moves and has to change together with either number.
    std::cout << ", " << questions / 200.0 << " events; " << turns / 3000.0 << " turns a move\n";
    EXPECT_GT(gains[TripleGameElementType::Clock], 0);
}

namespace {

class SwappingLessonTest : public testing::TestWithParam<int> {
protected:
    // A course is chosen before the lesson opens. The member play is declared last but is ready
    // here, as members are built before this body runs.
    SwappingLessonTest() {
        StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
        roster.SelectCourse(roster.AllCourses.front());
        Begin();
    }

    // Opens the lesson through the GM buttons. Tests call it again in the middle of a lesson to
    // begin another one.
    void Begin() {
        for (const char* button : {"展开所有GM", "换位课", "隐藏所有GM"}) play.Tap(button);
        play.Wait(1);
        play.WaitFor([this] { return Board() && IsRunning(); }, 10, "the board does not come");
    }

    // Null once the panel is gone, so loops ask for Board() before they use it; IsRunning does not
    // check this itself.
    SwappingBoard* Board() { return play.GetWorld().Find<SwappingBoard>(); }
    bool IsRunning() { return Board()->board.tripleGameStat == TripleGameStat::Running; }
    Ref<TeachPanel> Classroom() { return UIManager::Instance()->GetExistPanel<TeachPanel>("Teach_Panel"); }

    // Counts from the centre of the grid, which is column 3 and lies between rows 2 and 3. The
    // field 0, 0 is three fields to the left and 2.5 above, as y points up on the canvas and down
    // on the board.
    Vec2 PlaceOf(BoardPlace place) {
        const Rect grid = Board()->tripleElementArea->RectOnCanvas();
        const float field = grid.Size().x / Wide;
        return grid.Center() +
               Vec2{static_cast<float>(place.x) - 3, 2.5f - static_cast<float>(place.y)} * field;
    }
    // From canvas to the points of a person
    static Vec2 OnScreen(Vec2 canvas) { return {960 + canvas.x, 540 - canvas.y}; }

    // Drags from one field to the other, quickly enough that the pieces have no time to change
    // beneath the finger.
    void Carry(const Move& move) {
        play.Drag(OnScreen(PlaceOf(move.from)), OnScreen(PlaceOf(move.to)), 0.1f);
    }
    void Tap(BoardPlace place) { play.Press(OnScreen(PlaceOf(place))); }

    // Whatever happens in class is read and answered.
    void GoOn() {
        // The bell counts only when no moves are left and the button can be tapped; until then
        // events may still lie over the board.
        const auto isBell = [this] { return Board()->board.IsOver() && play.CanTap("下课"); };
        for (int tries = 0; Board() && !IsRunning() && !isBell(); ++tries) {
            // Gives up after about 200 rounds of half a second and shows what can be read on the
            // screen. Throwing ends the calling test as well, which a failed ASSERT in a helper
            // would not.
            if (tries > 200) throw support::PlayFailure("the lesson stands still:\n" + play.Texts());
            for (const char* way : {"#Choice1", "下一个事件", "确定", "#GoOn"}) {
                if (play.CanTap(way)) play.Tap(way);
            }
            play.Wait(0.5f);
        }
    }

    support::GamePlayer play{{.seed = static_cast<std::uint64_t>(GetParam()), .arguments = {"--debug"}}};
};

} // namespace

TEST_P(SwappingLessonTest, GoesFromTheFirstMoveToTheAfternoon) {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // Adds up one property over the class; the member is passed as a pointer so that letters and
    // rulers share the code.
    const auto sum = [&](auto member) {
        return std::accumulate(pupils.begin(), pupils.end(), 0.0,
                               [&](double all, const auto& pupil) { return all + (*pupil).*member; });
    };
    const double letters = sum(&StudentInfoNew::LetterA), rulers = sum(&StudentInfoNew::Ruler);
    const std::size_t cards = CardGameManager::Instance()->MyCards.size();
    for (int moves = 0; Board() && !Board()->board.IsOver(); ++moves) {
        ASSERT_LT(moves, 40);
        // value() throws when no run can be formed, so this also checks that a resting board
        // always offers a move.
        const Move best = BestMove(Board()->board).value();
        // Every third move is made with two taps, the others by dragging, since both ways have to
        // work.
        if (moves % 3 == 0) {
            Tap(best.from);
            Tap(best.to);
        } else {
            Carry(best);
        }
        // Taps during the fall change nothing.
        const int steps = Board()->board.currentStep;
        play.Wait(0.25f);
        for (int x = 0; x < 4 && !IsRunning(); ++x) Tap({x, x % Height});
        // The count is read right after the move, which may or may not have been subtracted yet.
        // One step less is therefore fine; two would mean that a tap was taken for a move.
        EXPECT_GE(Board()->board.currentStep, steps - 1);
        GoOn();
    }
    play.ReadAndTap({"下课"});
    play.WaitFor([] { return Today::Instance()->CurrentGameStat == SaverPoint::AfterClass; }, 20,
                 "the afternoon does not come");
    EXPECT_GT(sum(&StudentInfoNew::LetterA) + sum(&StudentInfoNew::Ruler), letters + rulers);
    // The hand is not counted, so equality means that it is empty after the lesson and that no
    // card was lost or doubled.
    EXPECT_EQ(CardGameManager::Instance()->MyCards.size() + CardGameManager::Instance()->DropCards.size(),
              cards);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_P(SwappingLessonTest, TheLastMoveStillBringsItsEvent) {
    // One move is left and one event is waiting. The end of the lesson must not swallow the event,
    // which has to be answered before the bell.
    Board()->board.currentStep = 1;
    Board()->board.InClassEventNum = 1;
    Carry(BestMove(Board()->board).value());
    play.WaitFor([this] { return play.CanTap("#Choice1"); }, 20, "nothing happens");
    GoOn();
    play.ReadAndTap({"下课"});
}

TEST_P(SwappingLessonTest, AnEventBeforeTheFirstMoveWaitsForIt) {
    Board()->board.GamePause();
    Board()->board.InClassEventNum = 1;
    // In the rules above a waiting event keeps ContinueGame from starting the board. This check,
    // started without a move by the player, has to bring it back to Running all the same.
    Board()->Start(Board()->CheckAllElimationCoroutine(EliminateType::ByOthers));
    play.WaitFor([this] { return IsRunning(); }, 5, "nobody can make a move");
}

// Also while pieces are still falling
TEST_P(SwappingLessonTest, BeginsAnewOnTheSameBoard) {
    Carry(BestMove(Board()->board).value());
    // Long enough for the move to be under way and too short for it to be over, so the new start
    // meets a board in motion.
    play.Wait(0.4f);
    Board()->TripleGameBeggin(*Classroom());
    play.WaitFor([this] { return IsRunning(); }, 10, "the new pieces do not come");
    // Two boards' height of displays, 84 in all: nothing may be left over from the first lesson,
    // and nothing may be missing.
    EXPECT_EQ(Board()->Object().GetAllBelow<TripleElementDisplay>(true).size(), 2u * Wide * Height);
    Carry(BestMove(Board()->board).value());
    play.Wait(0.4f);
    // Exactly one step is gone, so the interrupted move of the first lesson no longer takes any
    // from the new one.
    EXPECT_EQ(Board()->board.currentStep, TripleGameBoard::StepsOfLesson - 1);
    GoOn();
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// Water brings a card. Played, it may bring the class to the end of its course, and the board waits
// meanwhile.
TEST_P(SwappingLessonTest, ACardIsPlayedAloneAndTheNextCourseGoesOnHere) {
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    StudentAndCourseSaverData& course = roster.studentAndCourseData;
    // One point short of the end of the course, so that playing a card can finish it.
    course.CurrentTeachingProcess = roster.GetCurrentCourseFinalMaxPoint() - 1;
    CardGameManager& cards = *CardGameManager::Instance();
    Classroom()->Object().Get<TripleGameCommander>()->DrawCards(2);
    play.Wait(1);
    const auto card = cards.table.hand.front();
    play.Press(OnScreen(play.GetWorld().Find<CardDisplay>()->Object().CanvasPosition()));
    // Two cards were drawn and one was pressed, so one stays in the hand and one is dropped. A
    // press that played both would show here.
    EXPECT_EQ(cards.table.hand.size(), 1u);
    EXPECT_EQ(cards.DropCards.size(), 1u);
    EXPECT_FALSE(IsRunning());
    play.ReadAndTap({"下一门课程"});
    play.Wait(1);
    play.ReadAndTap({"#Course"});
    play.ReadAndTap({"就上这门课"});
    play.WaitFor([this] { return IsRunning(); }, 5, "the lesson does not go on");
    EXPECT_EQ(course.CurrentTeachingProcess, 0);
    // A card is no move: after the change of course the lesson still has all its steps.
    EXPECT_EQ(Board()->board.currentStep, TripleGameBoard::StepsOfLesson);
}

TEST_P(SwappingLessonTest, APieceTellsWhatItIsWorthAndGlowsWhenThatIsMuch) {
    TripleElementDisplay& piece = *play.GetWorld().Find<TripleElementDisplay>();
    // Changes the piece and shows it again, then returns its text, with a mark when the light
    // behind it is on. The light begins at 1.5. A question mark shows even a worth of 0, water
    // shows no number.
    const auto tells = [&](TripleGameElementType type, double worth) {
        piece.ThisElement->ChangeElement(type, worth);
        piece.InitTripleGameElementDisplay(piece.ThisElement, worth);
        return piece.RewardText->GetText() + (piece.radioLigth->Object().IsActiveSelf() ? " glows" : "");
    };
    EXPECT_EQ(tells(TripleGameElementType::Clock, 1.4), "+1.4");
    EXPECT_EQ(tells(TripleGameElementType::Bulb, 1.5), "+1.5 glows");
    EXPECT_EQ(tells(TripleGameElementType::Qusetion, 0), "+0.0");
    EXPECT_EQ(tells(TripleGameElementType::WaterClass, 0), "");
    tells(TripleGameElementType::Tea, 0);
    EXPECT_TRUE(piece.img->sprite) << "it has none of its own";
}

// On the blackboard and the hand, faster than anything falls
TEST_P(SwappingLessonTest, EndsHoweverWildlySomebodyTapsAndDrags) {
    // The taps have a generator of their own, so they do not use up the random numbers of the
    // game; the same seed repeats the same run.
    engine::Generator chance{static_cast<std::uint64_t>(GetParam())};
    const auto somewhere = [&] { return Vec2{chance.Below(1200) - 600.0f, chance.Below(900) - 440.0f}; };
    engine::Pointer& pointer = play.GetWorld().Get<engine::Pointer>();
    const CardGameManager& cards = *CardGameManager::Instance();
    // Cards may wander between the deck, the dropped ones and the hand, but their sum is checked
    // after each touch and has to stay the same.
    const auto countCards = [&] {
        return cards.MyCards.size() + cards.DropCards.size() + cards.table.hand.size();
    };
    const std::size_t all = countCards();
    for (int touches = 0; Today::Instance()->CurrentGameStat != SaverPoint::AfterClass; ++touches) {
        if (touches > 20000) FAIL() << "the lesson does not end; one reads:\n" << play.Texts();
        // One touch: down at a random place, up to three moves with the finger down, then up
        // elsewhere. It may begin on a card and end on the board.
        pointer.Move(somewhere());
        pointer.Press();
        for (int moves = chance.Below(4); moves > 0; --moves) {
            play.Wait(static_cast<float>(chance.Below(6)) / 60);
            pointer.Move(somewhere());
        }
        pointer.Release();
        play.Wait(static_cast<float>(chance.Below(20)) / 60);
        ASSERT_EQ(countCards(), all);
    }
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_P(SwappingLessonTest, CanBeLeftAtAnyMomentAndBegunAgain) {
    engine::Generator chance{static_cast<std::uint64_t>(GetParam())};
    for (int times = 0; times < 8; ++times) {
        // Below(4) gives 0 to 3 and the loop includes 0, so one to four moves are made unless the
        // lesson ends before.
        for (int moves = chance.Below(4); moves >= 0 && !Board()->board.IsOver(); --moves) {
            GoOn();
            // One move from the end, the bell rings while the pieces fall.
            if (moves == 0 && times % 2 == 0) Board()->board.currentStep = 1;
            Carry(BestMove(Board()->board).value());
        }
        // Waits up to two seconds, so the lesson is left at a different moment each time, also
        // while pieces fall or an event opens.
        play.Wait(static_cast<float>(chance.Fraction()) * 2);
        // In rounds 0, 3 and 6 the panel is destroyed first; in the others the new lesson begins
        // over the one still open.
        if (times % 3 == 0) UIManager::Instance()->DestroyPanel("Teach_Panel");
        Begin();
    }
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// Range leaves out its end, so each of these tests runs with the seeds 1 to 4.
INSTANTIATE_TEST_SUITE_P(Seeds, SwappingLessonTest, testing::Range(1, 5));
