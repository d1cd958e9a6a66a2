/*
 * Shows the message its context carries; a context of another type leaves the text as it is.
 */
#include "framework/WarningMessagePanel.h"

#include "framework/text/PellText.h"

COMPONENT(WarningMessagePanel)

void WarningMessagePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    const auto* warning = dynamic_cast<const WarningMessageContext*>(context.get());
    if (warning) Object().GetBelow<PellText>()->SetText(warning->message);
}
