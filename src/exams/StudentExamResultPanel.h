#pragma once

#include "base/Names.h"
#include "exams/TermExam.h"

#include <cstddef>
#include <string>
#include <vector>

namespace engine {
class Text;
}
class ShowExamOverPanel;
class SingleStudentResultDisplay;
class UIAnimation;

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
    TermExam::Difficulty paper = TermExam::Normal;

    void SetStudentEventPanel();
    void ShowNextStudent();

    DESCRIBE(StudentExamResultPanel, void, uIAnimation, StudentDisplays, Content1, Content2, Content3, Stamp,
             StampText, NextBtn, showExamOverPanel, ShowNextStudent)

private:
    static const std::vector<ExamResult>& Results();
    std::string HowItTakes(ExamRank rank) const;
    void Clear();
    void ShowFace(const ExamResult& result);
    Routine Open();
    Routine Reveal();
    Routine TurnToNext();
    Routine CloseAll();

    std::size_t count = 0;
};
