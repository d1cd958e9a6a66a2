#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "pupils/StudentProperty.h"

#include <memory>
#include <string>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;
class PupilInClass;
class SimpleStudentHealthIcon;
class StudentBadBehaviorDisplay;
class StudentInfoNew;
class Tooltip;
class UIAnimation;

// A seat of the classroom, which shows the pupil on it, and what the lesson does to that child.
class NewStudentSitDisplay : public Component, public engine::PointerListener {
public:
    Ref<engine::Image> StudentPortait;
    Ref<PellText> StudentName;
    // The child behind its desk, between lessons
    Ref<UIAnimation> atDesk;
    Ref<engine::Image> figure;
    // The plate with the name, and what it tells only during a lesson
    Ref<SceneObject> StudentDisplay;
    Ref<UIAnimation> closer;
    Ref<PellText> GainLettarADisplay; // knowledge
    Ref<PellText> GainRulerDisplay;   // concentration
    Ref<PellText> favoriteText;
    // How well the child learns, on a label that shows while the pointer is here
    Ref<PellText> NoticeValueEffectDisplay;
    Ref<Tooltip> NoticeValueEffectLabel;
    Ref<DisplayBar> HappinessValueDisplayBar;
    Ref<SimpleStudentHealthIcon> healthIcon;
    Ref<SceneObject> SelectTable;
    Ref<StudentBadBehaviorDisplay> StudentBadBehavoirDisplay;
    TemplatePointer GainPropertyTextPrefabs;

    std::shared_ptr<StudentInfoNew> thisStudent;
    std::shared_ptr<PupilInClass> inClass;
    PellFramworkEvent<NewStudentSitDisplay*> clickEvent;

    void SetStudent(std::shared_ptr<StudentInfoNew> student);
    void SetEmpty();
    void UpdateDisplayAtClass();
    // The plate is small at the desk and grows into a card beside the blackboard.
    void SitAtDesk(bool on);
    // Who is in the mood for it raises a hand for a moment.
    Routine Greet();

    // What PupilInClass does, and what one sees of it: a number tells of mood, favour and knowledge. All
    // return what the child made of it.
    double GainValue(StudentProperty property, double value);
    void ShowGain(StudentProperty property, double change);
    double GainValueButNoDisplay(StudentProperty property, double value);
    // The same the way the child's character takes it, told by a short text.
    double GainHappiness(double value);
    double GainFavorite(double value);
    void NextStep();

    // The class has done it.
    void Cheer();

    void SelectThis();
    void CancelThis();
    void PointerClicked() override;
    void PointerEntered() override;
    void PointerLeft() override;
    void Disabled() override { PointerLeft(); }

    void EachStep() override;

    DESCRIBE(NewStudentSitDisplay, void, StudentPortait, StudentName, atDesk, figure, StudentDisplay, closer,
             GainLettarADisplay, GainRulerDisplay, favoriteText, NoticeValueEffectDisplay,
             NoticeValueEffectLabel, HappinessValueDisplayBar, healthIcon, SelectTable,
             StudentBadBehavoirDisplay, GainPropertyTextPrefabs)

    // For whoever builds on it
    // The same child again, in the middle of a lesson
    void SetStudentAtClass(std::shared_ptr<StudentInfoNew> student);
    void ChangeClickEvent(PellFramworkEvent<NewStudentSitDisplay*> handler) {
        clickEvent = std::move(handler);
    }
    // The mood bar gives way to the lesson, and comes back.
    void ChangeToTeachingMode();
    void ChangeToNomalMode();

    // Where numbers rise during a lesson, so high above the middle of the seat
    Vec2 BesideBoard(float height) const;

private:
    // Then the stool is empty. The classmates bring the notes of the lesson.
    bool IsAtHome() const;
    void UpdateBadge();
    void ShowStandingText(const std::string& label, double change);
    void Say(const std::string& words, float seconds);
    void UpdateAttributes();

    // In a lesson that goes in steps, the hint tells how the child pays attention.
    std::string attentionLine;
};
