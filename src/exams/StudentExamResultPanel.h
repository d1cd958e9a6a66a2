#pragma once

#include "base/Names.h"

#include <cstddef>
#include <vector>

namespace engine {
class Text;
}
class ShowExamOverPanel;
class SingleStudentResultDisplay;
class UIAnimation;
struct ExamResult;

// The papers come back: pupil by pupil the grade, how the child takes it, and what it will do about it.
class StudentExamResultPanel : public Component {
public:
    Ref<UIAnimation> uIAnimation;
    // Two cards that take turns.
    std::vector<Ref<SingleStudentResultDisplay>> StudentDisplays;
    Ref<UIAnimation> Content1;
    Ref<UIAnimation> Content2;
    Ref<UIAnimation> Content3;
    Ref<UIAnimation> Stamp;
    Ref<engine::Text> StampText;
    Ref<UIAnimation> NextBtn;
    Ref<ShowExamOverPanel> showExamOverPanel;

    void SetStudentEventPanel();
    void ShowNextStudent();

    DESCRIBE(StudentExamResultPanel, void, uIAnimation, StudentDisplays, Content1, Content2, Content3, Stamp,
             StampText, NextBtn, showExamOverPanel, ShowNextStudent)

private:
    static const std::vector<ExamResult>& Results();
    void Clear();
    void ShowFace(const ExamResult& result);
    Routine Open();
    Routine Reveal();
    Routine TurnToNext();
    Routine CloseAll();

    std::size_t count = 0;
};
