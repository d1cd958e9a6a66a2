#include "classroom/events/NV_EventOptionBtn.h"

#include "base/RandomTool.h"
#include "classroom/events/RoulettePanel.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/StudentEvent.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(NV_EventOptionBtn)

void NV_EventOptionBtn::SetEventOptionBtn(const StoryOption& option, const StudentInfoNew* pupil) {
    SetCaption(option.OptionName);
    ShowCost(option.ActionConsum);
    const std::vector<std::string> test = SplitParameter(option.propertyTest);
    if (!option.HasPropertyTest || test.size() < 2) return;
    PropertyDetactRequire->Object().SetActive(true);
    std::vector<int> needs = RandomTool::PossibleIntValues(test[1]);
    // Whoever writes "4~6" means the 6 as well, and so does the wheel.
    if (test[1].find('~') != std::string::npos) needs.push_back(needs.back() + 1);
    PropertyDetactRequire->SetText("转盘" + RoulettePanel::ChanceInWords(needs, pupil) + "  <size=20>要大于" +
                                   test[1] + "</size>");
}

void NV_EventOptionBtn::SetCaption(const std::string& caption) {
    OptionName->SetText(caption);
    ActionPointCosum->SetActive(false);
    PropertyDetactRequire->Object().SetActive(false);
}

void NV_EventOptionBtn::ShowCost(int strength) {
    ActionPointCosum->SetActive(strength > 0);
    ActionPointCosum->GetBelow<PellText>(true)->SetText(std::to_string(strength));
}
