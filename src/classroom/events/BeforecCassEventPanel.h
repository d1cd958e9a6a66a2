#pragma once

#include "base/Names.h"
#include "pupils/events/SingleStudentEvent.h"

#include <deque>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
}
class ChildInStory;
class EventResult;
class NV_EventOptionBtn;
class PellText;
class SingleStudentResultDisplay;
class StoryEventElement;
class StoryOption;
class StudentEventResult;
class SwitchUI;
class TeachPanel;
class UIAnimation;
struct StudentEventEffect;

// What the pupils bring with them in the morning: one event after another, each with the child it happened
// to. The lesson begins after the last one.
class BeforecCassEventPanel : public Component {
public:
    Ref<UIAnimation> EventPanel;
    Ref<SwitchUI> switchUI;
    // The pupil's card in the middle, and the one that comes next
    Ref<SingleStudentResultDisplay> CurrentDisplay;
    Ref<SingleStudentResultDisplay> NextDisplay;
    std::vector<Ref<PellText>> ResultContents;
    Ref<PellText> Content;
    Ref<PellText> Occasion;
    // What parents and the teacher's notes call it later
    Ref<PellText> Title;
    // The paper's picture goes with the occasion.
    Ref<engine::Image> Print;
    // It tells its story with the face that goes with it.
    Ref<ChildInStory> Child;
    Ref<NV_EventOptionBtn> middleBtn;
    Ref<NV_EventOptionBtn> LeftBtn;
    Ref<NV_EventOptionBtn> RightBtn;
    Ref<TeachPanel> teachPanel;

    std::shared_ptr<StoryEventElement> currentStoryEventElement;
    std::deque<SingleStudentEvent> singleStudentEvents;
    SingleStudentEvent currentDisplayStudentEvent;

    void ShowBeforePanel();
    void ShowStudentMainEvent(std::shared_ptr<StudentEvent> event) {
        Start(DoShowMainEvent(std::move(event)));
    }
    Routine DoShowMainEvent(std::shared_ptr<StudentEvent> event);
    void ShowStoryEventElement(std::shared_ptr<StoryEventElement> element);
    void CheckCondition(int needValue, std::shared_ptr<StudentInfoNew> studentInfo);
    void ConditioncCheckFinish(bool ispass);
    Routine DoShowEventResult(std::shared_ptr<EventResult> result);
    Routine DoShowEventResult(std::shared_ptr<StudentEventResult> result);
    // Does it, and says what the player reads of it.
    std::string DoEffect(const StudentEventEffect& effect);
    // Fills in who the event happened to.
    std::string strConvert(std::string text) const;
    void ShowNextEvent();
    void closeThis();
    void hideAllOptions();

    DESCRIBE(BeforecCassEventPanel, void, EventPanel, switchUI, CurrentDisplay, NextDisplay, ResultContents,
             Content, Occasion, Title, Print, Child, middleBtn, LeftBtn, RightBtn, teachPanel)

private:
    void TakeNextEvent(SingleStudentResultDisplay& card);
    void SetScene(const StudentEvent& event);
    void Offer(NV_EventOptionBtn& button, std::shared_ptr<StoryOption> option);
    void Choose(const std::shared_ptr<StoryOption>& option);
    void ClearTexts();
    template<class Result, class DoOne>
    Routine Tell(std::shared_ptr<Result> result, std::string words, DoOne doOne);
    // An event is over.
    void OfferToGoOn();
};
