#pragma once

#include "base/Names.h"

class PellText;
class UIAnimation;

// A note beside the old blackboard: what each step of today's lesson is worth.
class ClassRemainder : public Component {
public:
    Ref<PellText> TeachprogressGain;
    Ref<PellText> StudentKnowlegeGain;
    Ref<PellText> Addition;
    Ref<UIAnimation> animator;

    // Pinned up with the first figures, and written anew with later ones
    void SetClassRemainder(const std::string& progress, const std::string& knowledge,
                           const std::string& addition);

    DESCRIBE(ClassRemainder, void, TeachprogressGain, StudentKnowlegeGain, Addition, animator)
};
