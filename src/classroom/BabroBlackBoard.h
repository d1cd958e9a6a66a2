#pragma once

#include "base/Names.h"

#include <memory>
#include <vector>

namespace engine {
class CanvasGroup;
}
class NewTeachProcessDisplay;
class PlayCardsArea;
class StudentEvent;
class TeachPanel;
class TeachingEventBox;
class UIAnimation;

// The blackboard of the lesson. It has two windows, the lesson itself and the events that come between, and
// wipes from one to the other.
class BabroBlackBoard : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<TeachPanel> teachPanel;
    Ref<NewTeachProcessDisplay> processDisplay;
    Ref<PlayCardsArea> playCardsArea;
    // The same, to be moved out of the way
    Ref<UIAnimation> PlayCardArea;
    // All that is seen of it
    Ref<engine::CanvasGroup> playWindow;
    Ref<TeachingEventBox> In_classEventWindows;
    // Its animation begins anew whenever it is switched on.
    Ref<SceneObject> EraserAni;
    // How many events are still to come: a picture, and the number.
    Ref<SceneObject> InClassEventNumDisplayAreas;
    int InClassEventNum = 0;
    // What the lesson goes on with after a finished course
    PellFramworkEvent<> ShowRewardEnd;

    void Created() override;
    void SwichToTripleGameWindows(PellFramworkEvent<> whenComplete);
    void SwichToInClassEventWindows(PellFramworkEvent<> whenComplete);

    // How the teacher wants to teach today. The lesson follows.
    void ShowSelectCourseNumEvent();
    // An event that fits the lesson as it is now.
    void ShowInClassEvent(PellFramworkEvent<> endEvents);
    void ShowInClassEvent(std::vector<std::shared_ptr<StudentEvent>> events, PellFramworkEvent<> endEvents);
    // Back to the play that the event has interrupted
    void ContinueGame();
    // The homework. After it the class is over.
    void ShowGiveHomeWorkEvent();

    // A course is finished: its reward, and the way back to the lesson with the next course.
    void ShowGetReward();
    void ReturnToCardGame();

    // More events to come, whose mark flies here from where they were drawn.
    void AddInClassEventNum(int value, const SceneObject& from);
    void ReduceInClassEventNum();

    DESCRIBE(BabroBlackBoard, void, animator, teachPanel, processDisplay, playCardsArea, PlayCardArea,
             playWindow, In_classEventWindows, EraserAni, InClassEventNumDisplayAreas)

private:
    void ShowEvents(std::vector<std::shared_ptr<StudentEvent>> events, PellFramworkEvent<> end);
    Routine ClearForReward();
    // What slides off the board grows pale, or it would vanish from the middle; and it comes back so.
    Routine Dim(bool leaves);
    Routine Wipe(bool toEvents, PellFramworkEvent<> whenComplete);
    void UpdateInClassEventNum();
};
