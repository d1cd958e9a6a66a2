/*
 * Adds a line for a step, turns the lines to the Past colour when a new step begins, and drops the
 * oldest beyond five.
 */
#include "older/swapping/LessonLog.h"

#include "engine/Template.h"
#include "ui/text/PellText.h"

COMPONENT(LessonLog)

namespace {

constexpr std::size_t MostLines = 5;

} // namespace

void LessonLog::ShowEveryStepText(const std::string& text, int step) {
    if (text.empty()) return;
    if (step != currentStep) {
        for (const Ref<PellText>& line : lines) line->color = Past;
    }
    currentStep = step;
    PellText& line = EveryStepTextPrefabs->Make<PellText>(Object());
    line.SetTextWithImg(text);
    // The height can be taken only now, since it belongs to the text just set.
    line.Object().SetSizeDelta({line.Object().SizeDelta().x, line.GetTextHeight()});
    lines.emplace_back(&line);
    if (lines.size() <= MostLines) return;
    lines.front()->Object().DestroyNow();
    lines.erase(lines.begin());
}
