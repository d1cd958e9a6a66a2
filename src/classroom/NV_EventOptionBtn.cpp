/*
 * Fills the button for one option of a story: its caption, what it costs and, if a property is
 * tested, the chance to succeed. The chance is worked out for the given pupil by the roulette's
 * own rule.
 */
#include "classroom/NV_EventOptionBtn.h"

#include "base/RandomTool.h"
#include "classroom/RoulettePanel.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/StudentEvent.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(NV_EventOptionBtn)

void NV_EventOptionBtn::SetEventOptionBtn(const StoryOption& option, const StudentInfoNew* pupil) {
    // Has to come first: it hides the cost and the test, and the steps below show again what this
    // option has.
    SetCaption(option.OptionName);
    ShowCost(option.ActionConsum);
    const std::vector<std::string> test = SplitParameter(option.propertyTest);
    // The second field holds the roll, so without it the line about the chance stays hidden.
    if (!option.HasPropertyTest || test.size() < 2) return;
    PropertyDetactRequire->Object().SetActive(true);
    const int chance = RoulettePanel::ChanceToSucceed(RandomTool::PossibleIntValues(test[1]), pupil);
    PropertyDetactRequire->SetText("机会" + std::to_string(chance) + "%  <size=20>Roll>" + test[1] +
                                   "</size>");
}

void NV_EventOptionBtn::SetCaption(const std::string& caption) {
    OptionName->SetText(caption);
    ActionPointCosum->SetActive(false);
    PropertyDetactRequire->Object().SetActive(false);
}

void NV_EventOptionBtn::ShowCost(int strength) {
    // An option that costs nothing shows no cost at all instead of a 0.
    ActionPointCosum->SetActive(strength > 0);
    ActionPointCosum->GetBelow<PellText>(true)->SetText(std::to_string(strength));
}
