#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
class PellButton;
class PellText;
class StudentSit;
class UIAnimation;

// News of the lesson with one button: that it is over, or that the class feels otherwise.
class ClassEvent : public Component {
public:
    Ref<PellText> ClassEventText;
    Ref<PellButton> EventBtn;

    void ClassOver(Action then);
    // The name of the mood, and what it adds to everything that is learnt
    void 氛围提升(const std::string& mood, int number, Action then);
    void 氛围降低(const std::string& mood, int number, Action then);
    void CloseThis();

    DESCRIBE(ClassEvent, void, ClassEventText, EventBtn)

private:
    void Show(const std::string& text, const std::string& button, Action then);
};

// Rings, and waits until the teacher has put the chalk away.
class ClassWindow : public Component {
public:
    Ref<PellButton> Btn;

    Routine WaitForBtn();

    DESCRIBE(ClassWindow, void, Btn)
};

// The room itself: in haze or in the sun, with what whoever gives the game out has hung up.
class ClassEnviroment : public Component {
public:
    Ref<engine::Image> room;
    SpritePointer NormalClassSprite;
    SpritePointer HazyClassSprite;
    Ref<SceneObject> ORVIKContent;
    Ref<SceneObject> NormalContent;

    void Enabled() override;
    void BecomeHazyScean();
    void BecomeNormalScean();

    DESCRIBE(ClassEnviroment, void, room, NormalClassSprite, HazyClassSprite, ORVIKContent, NormalContent,
             BecomeHazyScean, BecomeNormalScean)
};

// The teacher's desk and then the children come in, one after another.
class ClassItemAnimator : public Component {
public:
    Ref<UIAnimation> TeacherSit;

    Routine DoShowStudentSit(std::vector<Ref<StudentSit>> StudentSitList);

    DESCRIBE(ClassItemAnimator, void, TeacherSit)

    // For whoever builds on it
    void ShowStudentSit(std::vector<Ref<StudentSit>> StudentSitList) {
        Start(DoShowStudentSit(std::move(StudentSitList)));
    }
};

// For whoever builds on it: a row of seats that comes in whenever it is shown.
class NewStudentSits : public Component {
public:
    std::vector<Ref<UIAnimation>> StudentSitList;

    void Enabled() override { ShowStudentSit(); }
    void ShowStudentSit() { Start(DoShowStudentSit()); }

    DESCRIBE(NewStudentSits, void, StudentSitList)

private:
    Routine DoShowStudentSit();
};
