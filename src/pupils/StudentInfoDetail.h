#pragma once

#include "base/Names.h"

class DisplayBar;
class PellText;
class StudentInfoNew;
class StudentQualityPanel;

// The pupil's card of the old boards: three kinds of knowledge, the mood, and what makes the child special.
class StudentInfoDetail : public Component {
public:
    Ref<PellText> StudentNameText;
    Ref<PellText> UnderstandingText;
    Ref<PellText> CaculatioonText;
    Ref<PellText> MemeryText;
    Ref<DisplayBar> HappinessBar;
    Ref<StudentQualityPanel> qualityPanel;

    void ShowDetail(const StudentInfoNew& student);

    DESCRIBE(StudentInfoDetail, void, StudentNameText, UnderstandingText, CaculatioonText, MemeryText,
             HappinessBar, qualityPanel)
};
