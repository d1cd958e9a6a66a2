#pragma once

#include "framework/Names.h"
#include "gameflow/OneSentenceEventStr.h"

#include <memory>

class PellText;
class StudentInfoNew;
class UIAnimation;

// A pupil's card on the cover: what a night or an afternoon did to that child.
class StudentBlackCoverEventResult : public Component {
public:
    Ref<PellText> StudentName;
    Ref<PellText> ContentText;
    Ref<UIAnimation> uianimator;

    Routine ShowOneDayEffectResult(std::shared_ptr<StudentInfoNew> student);
    Routine DoShowOneSentence(OneSentenceEventStr line);

    DESCRIBE(StudentBlackCoverEventResult, void, StudentName, ContentText, uianimator)

private:
    void InitThis(const std::string& name);
};
