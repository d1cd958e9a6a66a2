#pragma once

#include "base/Names.h"

class PellText;
class UIAnimation;

// A note beside the old blackboard: what each step of the lesson brings today.
class ClassRemainder : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<PellText> TeachprogressGain;
    Ref<PellText> StudentKnowlegeGain;
    Ref<PellText> Addition;

    // With what popcorn adds to the knowledge
    void SetClassRemainder(int knowledgeToday);
    // Of a quick day, and how likely a step counts twice
    void SetShortGameClassRemainder(int progress, int knowledge, float doubleRate);
    void Hide();

    DESCRIBE(ClassRemainder, void, animator, TeachprogressGain, StudentKnowlegeGain, Addition)

private:
    void Show(const std::string& progress, const std::string& knowledge, const std::string& addition);
};
