/*
 * Fills an answer on a board with its caption, its cost and its action, for both kinds of lesson.
 */
#include "quickday/OptionDisplay.h"

#include "older/lessons/ClassProcess.h"
#include "quickday/ShortGameClassEvent.h"
#include "ui/text/PellText.h"

COMPONENT(OptionDisplay)

namespace {

std::string CostOf(const Options& option) {
    // A cost of 3 reads "-3"; zero or less shows nothing.
    return option.AtionConsum > 0 ? "-" + std::to_string(option.AtionConsum) : "";
}

} // namespace

// The lesson must have a current step, since CurrentProcess is dereferenced here.
void OptionDisplay::SetOption(const Options& option, Action action, const ClassProcess& lesson) {
    SetThis(
        {lesson.OptionSentenceConvert(option.OptionName, option, *lesson.CurrentProcess()), CostOf(option)},
        std::move(action));
}

void OptionDisplay::SetOption(const Options& option, Action action, const ContentElement& contentElement) {
    SetThis({contentElement.NameOf(option), CostOf(option)}, std::move(action));
}
