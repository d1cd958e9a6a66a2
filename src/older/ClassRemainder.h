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

    // On the old blackboard, where popcorn may add something to every step of today
    void SetClassRemainder(int 知识临时Buff = 0);
    // On a quick day, where a step sometimes gives twice as much
    void SetShortGameClassRemainder(int 教学进度获取量, int 知识获取量, float 教学暴击率);

    DESCRIBE(ClassRemainder, void, TeachprogressGain, StudentKnowlegeGain, Addition, animator)

private:
    // Pinned up with the first figures, and written anew with later ones
    void Write(const std::string& progress, const std::string& knowledge, const std::string& addition);
};
