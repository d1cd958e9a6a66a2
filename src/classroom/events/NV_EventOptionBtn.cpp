/*
 * Shows an answer's caption, its cost and, if it asks for luck, the odds as coloured fields and in
 * words. SetEventOptionBtn runs SetCaption first, because that hides the cost and the luck left
 * from the last use; ShowCost and ShowLuck then bring back what applies.
 */
#include "classroom/events/NV_EventOptionBtn.h"

#include "base/RandomTool.h"
#include "classroom/events/RoulettePanel.h"
#include "engine/Image.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/StudentEvent.h"
#include "ui/Explanation.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(NV_EventOptionBtn)

void NV_EventOptionBtn::SetEventOptionBtn(const StoryOption& option, const StudentInfoNew* pupil) {
    SetCaption(option.OptionName);
    ShowCost(option.ActionConsum);
    const std::vector<std::string> test = SplitParameter(option.propertyTest);
    // The second part is the number needed; without it the luck stays hidden.
    if (!option.HasPropertyTest || test.size() < 2) return;
    ShowLuck(test[1], pupil);
}

void NV_EventOptionBtn::ShowLuck(const std::string& needed, const StudentInfoNew* pupil) {
    std::vector<int> needs = RandomTool::PossibleIntValues(needed);
    // Whoever writes "4~6" means the 6 as well, and so does the wheel.
    if (needed.find('~') != std::string::npos) needs.push_back(needs.back() + 1);
    const auto [sure, possible] = RoulettePanel::WinningFields(needs, pupil);
    // The colours show counts, not the places of numbers on the wheel. For "4~6" without a bonus,
    // a need of 6 leaves one winning field and a need of 4 leaves three, so one field is sure, two
    // are possible and the rest are lost.
    for (int i = 0; i < static_cast<int>(WheelFields.size()); ++i) {
        WheelFields[static_cast<std::size_t>(i)]->color = i < sure       ? SureField
                                                          : i < possible ? PossibleField
                                                                         : LostField;
    }
    Luck->Object().SetActive(true);
    const bool isRange = needs.size() > 1;
    Luck->words = "转盘上有0到7，加上好感度加成，要大于" + std::to_string(needs.front()) +
                  (isRange ? "到" + std::to_string(needs.back()) + "里的一个数。" : "。");
    PropertyDetactRequire->SetText("Roll>" + needed + " " + RoulettePanel::ChanceInWords(needs, pupil));
}

void NV_EventOptionBtn::SetCaption(const std::string& caption) {
    OptionName->SetText(caption);
    ActionPointCosum->SetActive(false);
    Luck->Object().SetActive(false);
}

void NV_EventOptionBtn::ShowCost(int strength) {
    ActionPointCosum->SetActive(strength > 0);
    ActionPointCosum->GetBelow<PellText>(true)->SetText(std::to_string(strength));
}
