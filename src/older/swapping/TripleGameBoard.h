#pragma once

#include "older/swapping/EliminateData.h"
#include "older/swapping/LessonWorth.h"

#include <array>
#include <optional>

// What a piece may be swapped with: its four neighbours, also those at its corners, or any.
ENUMERATION(SwichElementMethod, Around, Cicle, Anywhere)
ENUMERATION(TripleGameDeraction, Left, Right, Up, Down)
ENUMERATION(TripleGameStat, Running, Pause, Stop, SelectStudent, SelectElement)

// What an elimination has brought: points and knowledge, or cards for water.
struct ElementGain {
    struct Part {
        ElementPointer element;
        double value = 0;
    };

    EliminateData data;
    double total = 0;
    std::vector<Part> parts;

    // For the lesson's log; nothing for kinds that bring nothing.
    std::string Tell() const;
};

// How far an element falls
struct ElementMoveData {
    ElementPointer element;
    int slots = 0;
};

// The board of a lesson on which two pieces change places until three of a kind lie in a row. It decides what
// a move does; whoever shows it takes one turn after the other.
class TripleGameBoard {
public:
    static constexpr int OriginWide = 7;
    static constexpr int OriginHeight = 6;
    static constexpr int StepsOfLesson = 15;

    TripleGameBoard() = default;
    TripleGameBoard(const TripleGameBoard&) = delete;
    TripleGameBoard& operator=(const TripleGameBoard&) = delete;

    LessonWorth worth;
    SwichElementMethod swichMethod = SwichElementMethod::Around;
    // A move is possible while it runs.
    TripleGameStat tripleGameStat = TripleGameStat::Pause;
    int currentStep = 0;
    // Events that question marks have set off and that are still to come
    int InClassEventNum = 0;
    // For every elimination
    TripleElementElimateEvents EliminateEvents;

    // A new lesson, and pieces for it
    void TripleGameBeggin();
    void TripleGameGenerateElement();

    // Nothing outside the board. Only what lies in sight can be touched and form runs.
    ElementPointer GetElement(BoardPlace place) const;
    ElementPointer GetElementInSight(BoardPlace place) const;
    // The places in sight, row by row
    static std::vector<BoardPlace> ActiveTripleGameElementSlots();
    ElementPointer GetTripleGameElementAround(const TripleGameElement& element,
                                              TripleGameDeraction deraction) const;
    // Those in sight whose row and column differ by no more than that
    Elements GetAroundCircleElement(const TripleGameElement& element, int radius) const;
    // Any of those in sight, some perhaps more than once
    Elements GetTripleElementByRandom(int count) const;

    // Runs of one kind: in one direction, in both, everywhere, and through one piece
    Elements getOneDeractionElement(const TripleGameElement& element, TripleGameDeraction deraction) const;
    Elements GetSameElement(const TripleGameElement& element, bool isRow) const;
    std::vector<EliminateData> eliminateAll(EliminateType type) const;
    std::optional<EliminateData> CheckEliminate(const ElementPointer& element, EliminateType type) const;

    // A move. False, and nothing has changed, when it is not possible now.
    bool CheckOtherElementIsInRange(const TripleGameElement& selected, const TripleGameElement& other) const;
    bool SwichElement(const ElementPointer& selected, const ElementPointer& other);
    // It is paid with a step, also when it has formed nothing. The last step ends the lesson.
    void NextStep();
    bool IsOver() const { return currentStep <= 0; }

    // Whether anything waits to be eliminated
    bool HasTurn() const { return !nextEliminateDatas.empty(); }
    void AddNextEliminateEle(EliminateData data) { nextEliminateDatas.push_back(std::move(data)); }
    std::vector<ElementGain> DoOneTurnEliminate();
    // All that lost its ground falls, and new pieces wait above. Runs that form this way are the next turn.
    std::vector<ElementMoveData> DoMoveTripleElement();
    // What lies above a place, from the top, and how far each of those has to fall now
    Elements getNagtiveTripleElementAtRow(BoardPlace place) const;
    std::vector<ElementMoveData> getMoveElements() const;

    // Whether any swap of neighbours would form a run. When none does, some pieces are drawn anew, so that
    // there is something to find again.
    bool HasMove();
    Elements ChangeUntilThereIsAMove();

    void GamePause() { tripleGameStat = TripleGameStat::Pause; }
    // Not before all events have happened, and never after the last step
    void ContinueGame();

    // For whoever builds on it: only for a moment, between what burst and what falls
    bool CheckHasEmptySlot() const;

private:
    ElementPointer generateGameElment();
    void GenerateGameElementAtSlot(BoardPlace place) { RejestSlot(generateGameElment(), place); }
    // Where the element of a place is kept
    ElementPointer& GetSlotByIndex(BoardPlace place);
    void RejestSlot(ElementPointer element, BoardPlace place);
    // All above an empty place falls one slot further.
    void AddStep(std::vector<ElementMoveData>& falls, BoardPlace empty) const;
    void Exchange(const ElementPointer& one, const ElementPointer& other);
    void ChangeElementNotSameToAround(TripleGameElement& element);
    void ListenToNeighbours(const ElementPointer& question);
    ElementGain Elimate(const EliminateData& data);
    // Whatever lies in sight hears of it.
    void OnElimate(const EliminateData& data) const;
    void GainReward(ElementGain& gain, const Elements& elements, int runLength, double multiplier) const;

    // Row by row, beginning with the highest one out of sight
    std::array<ElementPointer, 2 * OriginWide * OriginHeight> elements;
    std::vector<EliminateData> nextEliminateDatas;
    std::vector<EliminateData> currentEliminateDatas;
};
