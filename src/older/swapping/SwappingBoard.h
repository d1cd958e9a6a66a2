#pragma once

#include "engine/Pointer.h"
#include "older/swapping/TripleGameBoard.h"

#include <vector>

namespace engine {
class GridLayout;
}
class CardDisplay;
class DisplayBar;
class LessonLog;
class NewStudentSitDisplay;
class PellText;
class TeachPanel;
class TripleElementDisplay;
class TripleGameCommander;
class TripleGameElementSlot;
class UIAnimation;

// A lesson on the board of bulbs, rulers and letters. It stands on today's blackboard, and what is eliminated
// flies to the children on today's seats.
class SwappingBoard : public Component, public engine::PointerListener {
public:
    // The fields, and the pieces over them
    Ref<engine::GridLayout> tipleGameSlotArea;
    TemplatePointer elementSlotPrefabs;
    Ref<SceneObject> tripleElementArea;
    TemplatePointer TripleElementDisplayPrefabs;
    // What a piece pays rises from it.
    TemplatePointer ShowRewardTextPrefabs;
    // What is said of a chain
    TemplatePointer ChainWordPrefabs;
    Ref<PellText> stepDisplayText;
    Ref<LessonLog> lessonLog;
    // How many events are still to come
    Ref<SceneObject> InClassEventNumDisplayAreas;
    // All of it, to be moved out of the way when a course is finished
    Ref<UIAnimation> TripleGameWindows;
    // On each seat, how much attention the child pays
    TemplatePointer AttentionPrefabs;
    // Seconds for a swap, and for one field of a fall
    float SwichDuraction = 0.2f;
    float MoveSpeed = 0.1f;

    TripleGameBoard board;

    void TripleGameBeggin(TeachPanel& classroom);

    // Two pieces change places. It takes one step, whatever comes of it.
    Routine DoSwichElement(ElementPointer selected, ElementPointer other);
    // Whatever lies in a row already goes before the first move.
    Routine CheckAllElimationCoroutine(EliminateType type);
    // A card that water has brought is played alone, for what it says: to the class or, when the teacher
    // stands beside a child, to that one.
    void UseCard(CardDisplay* card);
    void StandBeside(NewStudentSitDisplay* seat);

    void EachStep() override;
    // A piece is carried to its neighbour's place, or tapped, and then where it shall go.
    void PointerPressed(Vec2 at) override;
    void PointerDragged(Vec2 at) override;
    void PointerReleased(Vec2 at) override;

    DESCRIBE(SwappingBoard, void, tipleGameSlotArea, elementSlotPrefabs, tripleElementArea,
             TripleElementDisplayPrefabs, ShowRewardTextPrefabs, ChainWordPrefabs, stepDisplayText, lessonLog,
             InClassEventNumDisplayAreas, TripleGameWindows, AttentionPrefabs, SwichDuraction, MoveSpeed)

private:
    // What an earlier game has left on it
    void Clear();
    void GenerateSlot();

    // Pieces
    float FieldSize() const;
    Vec2 HomeOf(BoardPlace place) const;
    // The one that is touched there
    TripleElementDisplay* CheckSelectElement(Vec2 onCanvas) const;
    // The one over a field, and the same with those that wait above; nothing while none is shown there.
    TripleElementDisplay* GetAvaliableTripleElementDisplayByIndex(BoardPlace place) const;
    TripleElementDisplay* GetAllTripleElementDisplayByIndex(BoardPlace place) const;
    TripleElementDisplay& Find(const TripleGameElement& element) const;
    // Each stands over its field, and new ones come.
    void ShowNewElements();
    Routine DropIn();
    void UpdateWorth();
    void LetGo();
    void Choose(TripleElementDisplay* element);

    // A move and what follows
    Routine CheckSwichElimation();
    Routine DoCheckAllElimation(EliminateType type);
    Routine DoEliminate();
    void ShowTurn(int chain);
    // It bursts, and falls to another field.
    void DoElimateAni(const TripleGameElement& element);
    void MoveElementDisplay(const ElementMoveData& fall);
    float ShowFalls();
    void NextStep();
    // As fast as the player wants it
    static float Paced(float seconds);
    Routine GoOnWithLesson();
    Routine ShowInClassEvents();
    // Pieces for a board on which nothing can be found any more
    Routine DrawAnew();
    Routine FinishCourse();

    void DoUseDirectionEffect(double points, NewStudentSitDisplay& seat);

    // What an elimination brings, and what rises from each of its pieces
    void Give(const ElementGain& gain);
    void ShowReward(Vec2 place, double value, TripleGameElementType kind);
    void GainTeachProcess(double value);
    void AddInClassEventNum(const SceneObject& from);
    void ShowInClassEventNum();

    Ref<TeachPanel> teachPanel;
    Ref<TripleGameCommander> relay;
    std::vector<Ref<TripleGameElementSlot>> tripleGameElementSlots;
    std::vector<Ref<TripleElementDisplay>> tripleElementDisplays;
    std::vector<Ref<DisplayBar>> attention;
    Ref<NewStudentSitDisplay> besideWhom;

    // In the hand, with its neighbour that makes room, and chosen by a tap
    Ref<TripleElementDisplay> Select;
    Ref<TripleElementDisplay> neighbour;
    Ref<TripleElementDisplay> chosen;
    Vec2 pressedAt;
    bool isAway = false; // while an event or a reward is on the board
};
