#pragma once

#include "base/Names.h"
#include "village/meetings/StudentMeetEvent.h"

#include <memory>
#include <string>

namespace engine {
class Image;
}
class DisplayBar;
class PellButton;
class PellText;
class StudentInfo;
class StudentInfoNew;
class TextManager;
class UIAnimation;

// The card of the child that is met.
class MeetStudentDisplay : public Component {
public:
    Ref<engine::Image> StudentPortrait;
    Ref<PellText> StudentNameText;
    Ref<PellText> StudentKnowlegeDisplay;
    Ref<DisplayBar> HappinessBar;
    Ref<PellText> FavoriteText;

    void SetThis(const StudentInfo& student);

    DESCRIBE(MeetStudentDisplay, void, StudentPortrait, StudentNameText, StudentKnowlegeDisplay, HappinessBar,
             FavoriteText)
};

// One of the two things the teacher can do, with its price.
class MeetPanelBtn : public Component {
public:
    Ref<PellButton> OptionContent;
    Ref<PellText> ActionConsumDisplay;
    Ref<PellText> MoneyConsumDisplay;
    // The badges around the prices
    Ref<SceneObject> ActionDisplay;
    Ref<SceneObject> MoneyConsum;

    void SetThis(const StudentMeetOption& option, Action action, const StudentInfo& student);
    // There is nothing left to do but to go on.
    void SetThisComfirn(Action action);

    DESCRIBE(MeetPanelBtn, void, OptionContent, ActionConsumDisplay, MoneyConsumDisplay, ActionDisplay,
             MoneyConsum)

private:
    void Show(const std::string& text, int action, int money, Action onClick);
};

// The teacher meets a child in the village: what it is doing there, and what becomes of it.
class StudentMeetPanel : public Component {
public:
    Ref<UIAnimation> Bg;
    Ref<MeetStudentDisplay> meetStudentDisplay;
    Ref<engine::Image> Img;
    // Stands in the picture
    Ref<engine::Image> Child;
    // Over its shoes, where it has lost them
    Ref<engine::Image> Feet;
    Ref<TextManager> Content;
    Ref<TextManager> RewardContent;
    Ref<MeetPanelBtn> LeftBtn;
    Ref<MeetPanelBtn> RightBtn;
    std::shared_ptr<StudentInfoNew> CurrentStudent;

    void ShowStudentMeetPanel(std::shared_ptr<StudentInfoNew> student, const StudentMeetEvent& event);
    // Its picture
    SpritePointer GetStudentMeetEvent(const std::string& name) const;
    void SelectOption(const StudentMeetOption& option);
    void SelectMeetEventOption(const StudentMeetOption& option);
    void CloseThis();

    DESCRIBE(StudentMeetPanel, void, Bg, meetStudentDisplay, Img, Child, Feet, Content, RewardContent,
             LeftBtn, RightBtn)

private:
    void HideButtons();
    Routine DoMeetEventOption(StudentMeetOption option);
    // The words before it tell whether it has fallen asleep.
    Routine DoEffect(std::string effects, std::string told);
    Routine DoCloseThis();
};
