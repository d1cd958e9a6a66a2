#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

class InductionBox;
class NewStudentInfoDetail;
class PellButton;
class PellText;
class UIAnimation;

// The first day: the new pupils come in one after another, and each is looked at for as long as one likes.
class ShowStudentAtBegginingPanel : public Component {
public:
    Ref<NewStudentInfoDetail> newStudentInfoDetail;
    Ref<UIAnimation> ShowStudentAnimator;
    Ref<InductionBox> inductionBox;
    // The parts of the card, in the order in which they appear.
    std::vector<Ref<UIAnimation>> ContentAnimator;
    Ref<PellText> ShowCurrentNoText;
    Ref<PellButton> button;
    bool IsContinue = false;

    void ShowAllInduction();
    void ShowInduction(const std::string& text);
    void ShowStudentAtBeggining() { Start(DoShowStudentAtBegginning()); }
    Routine DoShowStudentAtBegginning();
    void Continue();

    DESCRIBE(ShowStudentAtBegginingPanel, void, newStudentInfoDetail, ShowStudentAnimator, inductionBox,
             ContentAnimator, ShowCurrentNoText, button, Continue)
};
