#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

class InductionBox;
class NewStudentInfoDetail;
class PellButton;
class PellText;
class StudentInfoNew;
class UIAnimation;

namespace engine {
class Image;
class Text;
} // namespace engine

// A photograph of a new pupil; a tap brings the card of that child.
class NewPupilPhoto : public Component {
public:
    Ref<engine::Image> Portrait;
    Ref<engine::Text> Name;
    Ref<SceneObject> Chosen;

    void Show(const StudentInfoNew& pupil);

    DESCRIBE(NewPupilPhoto, void, Portrait, Name, Chosen)
};

// The first day: the new pupils stand around the card that tells about one of them, and each is looked at for
// as long as one likes.
class ShowStudentAtBegginingPanel : public Component {
public:
    Ref<NewStudentInfoDetail> newStudentInfoDetail;
    Ref<UIAnimation> ShowStudentAnimator;
    Ref<InductionBox> inductionBox;
    // The parts of the card, in the order in which they appear.
    std::vector<Ref<UIAnimation>> ContentAnimator;
    // Behind what is told before and after; in between each has a photograph.
    Ref<SceneObject> standing;
    std::vector<Ref<NewPupilPhoto>> photos;
    Ref<PellText> ShowCurrentNoText;
    Ref<PellButton> button;
    bool IsContinue = false;

    void ShowAllInduction();
    void ShowInduction(const std::string& text);
    void ShowStudentAtBeggining() { Start(DoShowStudentAtBegginning()); }
    Routine DoShowStudentAtBegginning();
    void Continue();
    // One of them, counted from 0, or nobody any more.
    void LookAt(int pupil);
    void Leave();

    DESCRIBE(ShowStudentAtBegginingPanel, void, newStudentInfoDetail, ShowStudentAnimator, inductionBox,
             ContentAnimator, standing, photos, ShowCurrentNoText, button, Continue, LookAt, Leave)

private:
    Routine WalkIn();
    Routine ShowPhotos();
    Routine ShowCard(std::shared_ptr<StudentInfoNew> pupil);

    std::size_t next = 0;
};
