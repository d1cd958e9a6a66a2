#pragma once

#include "exams/TapToContinue.h"
#include "exams/TermExam.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;
struct ExamResult;

// A pupil in the summary of a term exam.
class ShowExamStudent : public Component {
public:
    Ref<engine::Image> Portrait;
    Ref<engine::Text> StudentName;
    Ref<engine::Text> Rank;
    // What the mark was given for
    Ref<engine::Text> Knowledge;
    Ref<engine::Text> Mood;
    Ref<engine::Text> Diligent;
    Ref<engine::Text> MoodEfficent;

    void SetStudent(const ExamResult& result);

    DESCRIBE(ShowExamStudent, void, Portrait, StudentName, Rank, Knowledge, Mood, Diligent, MoodEfficent)
};

// The whole class after a term exam. With the next tap the holidays begin.
class ShowExamOverPanel : public TapToContinue {
public:
    Ref<UIAnimation> Background;
    Ref<SceneObject> Title;
    std::vector<Ref<ShowExamStudent>> Students;
    Ref<SceneObject> RewardText;
    // What it means for the entrance exam
    Ref<engine::Text> Schools;

    // How difficult the paper was
    int paper = TermExam::Normal;

    void ShowThis();

    DESCRIBE(ShowExamOverPanel, TapToContinue, Background, Title, Students, RewardText, Schools)

private:
    Routine DoShow();
};
