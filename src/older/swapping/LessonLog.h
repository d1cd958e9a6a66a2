#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

class PellText;

// What has happened in the lesson, a line for each elimination. Those of the last step are in colour.
class LessonLog : public Component {
public:
    TemplatePointer EveryStepTextPrefabs;
    Color Past;

    void ShowEveryStepText(const std::string& text, int step);

    DESCRIBE(LessonLog, void, EveryStepTextPrefabs, Past)

private:
    std::vector<Ref<PellText>> lines;
    int currentStep = 0;
};
