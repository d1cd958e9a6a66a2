#include "classroom/NV_EventOptionBtn.h"

#include "pupils/events/EventParameter.h"
#include "pupils/events/StudentEvent.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(NV_EventOptionBtn)

void NV_EventOptionBtn::SetEventOptionBtn(const StoryOption& option) {
    SetCaption(option.OptionName);
    if (option.ActionConsum > 0) {
        ActionPointCosum->SetActive(true);
        ActionPointCosum->GetBelow<PellText>(true)->SetText(std::to_string(option.ActionConsum));
    }
    const std::vector<std::string> test = SplitParameter(option.propertyTest);
    if (!option.HasPropertyTest || test.size() < 2) return;
    PropertyDetactRequire->Object().SetActive(true);
    PropertyDetactRequire->SetText("Roll>" + test[1]);
}

void NV_EventOptionBtn::SetCaption(const std::string& caption) {
    OptionName->SetText(caption);
    ActionPointCosum->SetActive(false);
    PropertyDetactRequire->Object().SetActive(false);
}
