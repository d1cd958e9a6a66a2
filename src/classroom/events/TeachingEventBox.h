#pragma once

#include "base/Names.h"

#include <deque>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
}
class BabroBlackBoard;
class ClassEventOption;
class PellButton;
class PellText;
class StoryEventElement;
class StoryOption;
class StudentEvent;
class StudentEventResult;

// Tells events on the blackboard, one after another: the scene, its choices, and what comes of the one that
// was made. Whatever an event leads to, a button leads on.
class TeachingEventBox : public Component {
public:
    Ref<PellText> Content;
    // What the teacher has drawn beside it
    Ref<engine::Image> Sketch;
    TemplatePointer ResultContentPrefabs;
    Ref<SceneObject> ResultContent;
    // No event shows more choices than there are here.
    std::vector<Ref<ClassEventOption>> eventOptions;
    // What the choices are good for
    Ref<PellText> Tip;
    Ref<PellButton> NextEventBtn;
    Ref<BabroBlackBoard> blackBoard;

    std::deque<std::shared_ptr<StudentEvent>> mainEvents;
    std::shared_ptr<StoryEventElement> currentStoryEventElement;
    // Follows the last event.
    PellFramworkEvent<> EndEvent;

    void InitEventBox();
    void ShowEvents(const std::vector<std::shared_ptr<StudentEvent>>& events, PellFramworkEvent<> end);
    // How much is taught today. Yesterday's answer is marked.
    void AskForPlays(const std::shared_ptr<StudentEvent>& question, PellFramworkEvent<> end);
    void ShowNextEvent();
    void ShowMainEvent(std::shared_ptr<StudentEvent> event);
    void ShowOptionResult(std::shared_ptr<StoryOption> option);
    void ShowStoryEventElement(std::shared_ptr<StoryEventElement> element);
    // Spins the wheel for a question, and takes its answer.
    void CheckCondition(int needValue);
    void ConditioncCheckFinish(bool pass);

    DESCRIBE(TeachingEventBox, void, Content, Sketch, ResultContentPrefabs, ResultContent, eventOptions, Tip,
             NextEventBtn, blackBoard)

private:
    Routine DoShowMainEvent(std::shared_ptr<StudentEvent> event);
    Routine DoShowResult(std::shared_ptr<StudentEventResult> result);
    Routine AddResultLine(std::string line);
    void HideOptions();
    void ClearResults();
    void DrawSketchOf(const StudentEvent& event);
    // An event is over: on to the next one, or to what follows the last.
    void OfferToGoOn();
    void Finish();

    bool isAboutPlays = false;
};
