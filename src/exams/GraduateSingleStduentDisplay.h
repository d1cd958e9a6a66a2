#pragma once

#include "exams/TapToContinue.h"

#include <cstddef>

namespace engine {
class Image;
class Text;
} // namespace engine
class GraduatePanel;
class TextManager;
class UIAnimation;
struct GraduateInfo;

// One graduate after the other: the photograph, the grade, and the school that the child will go to.
class GraduateSingleStduentDisplay : public TapToContinue {
public:
    Ref<GraduatePanel> graduatePanel;
    Ref<UIAnimation> uIAnimation;
    Ref<engine::Image> Portrait;
    Ref<engine::Text> StudentName;
    Ref<engine::Text> Knowlege;
    Ref<TextManager> Sentence;
    Ref<UIAnimation> Farewell;
    Ref<engine::Text> FarewellText;
    // Each is pressed onto the paper like a stamp.
    Ref<UIAnimation> GradeStamp;
    Ref<engine::Text> GradeText;
    Ref<UIAnimation> MoneyStamp;
    Ref<engine::Text> MoneyText;
    Ref<UIAnimation> FameStamp;
    Ref<engine::Text> FameText;

    void BegginShowGraduateSingleStudent();
    void ContinueShowGraduateSingleStudent();

    DESCRIBE(GraduateSingleStduentDisplay, TapToContinue, graduatePanel, uIAnimation, Portrait, StudentName,
             Knowlege, Sentence, Farewell, FarewellText, GradeStamp, GradeText, MoneyStamp, MoneyText,
             FameStamp, FameText)

private:
    void Reset();
    Routine ShowStudent(GraduateInfo graduate);

    std::size_t shownStudents = 0;
};
