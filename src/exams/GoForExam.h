#pragma once

#include "exams/TapToContinue.h"

#include <vector>

class UIAnimation;

// The morning of the entrance exam: the teacher sees the class off.
class GoForExam : public TapToContinue {
public:
    // Waits until the day's banner is gone.
    Ref<UIAnimation> Story;
    std::vector<Ref<UIAnimation>> TextList;
    Ref<SceneObject> SkipBtn;
    Ref<UIAnimation> ShowMiddleExamLabel;

    void ShowGoForExamPanel();
    void Skip();

    DESCRIBE(GoForExam, TapToContinue, Story, TextList, SkipBtn, ShowMiddleExamLabel, Skip)

private:
    Routine DoShowGoForExam();
};
