#include "ui/WarningMessagePanel.h"

#include "ui/text/PellText.h"

COMPONENT(WarningMessagePanel)

void WarningMessagePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    const auto* warning = dynamic_cast<const WarningMessageContext*>(context.get());
    if (warning) Object().GetBelow<PellText>()->SetText(warning->message);
}
