/*
 * Shows a message and lets older ones climb out of its way. A panel that enters sets its text,
 * then calls MakeRoomFor on the others of its kind; that only adds to a distance, which EachStep
 * covers bit by bit.
 */
#include "ui/WarningMessagePanel.h"

#include "base/Expand.h"
#include "ui/text/PellText.h"
#include "ui/UIManager.h"

COMPONENT(WarningMessagePanel)

namespace {

constexpr float RoomBetween = 12;
constexpr float ClimbInAStep = 0.25f;

} // namespace

void WarningMessagePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    const auto* warning = dynamic_cast<const WarningMessageContext*>(context.get());
    if (!warning) return;
    // The red of papers is too dark for this ground.
    message = Expand::Replace(warning->message, "<color=red>", "<color=redChalk>");
    // MakeRoomFor compares the messages, so this one has to be set before the loop.
    Object().GetBelow<PellText>()->SetText(message);
    for (const Ref<PellPanel>& each : UIManager::Instance()->ActivePanels) {
        auto* older = dynamic_cast<WarningMessagePanel*>(each.Get());
        if (older && older != this) older->MakeRoomFor(*this);
    }
}

void WarningMessagePanel::MakeRoomFor(const WarningMessagePanel& newer) {
    // Nobody needs to read the same twice.
    if (message == newer.message) return Object().Destroy();
    way += newer.Object().Size().y + RoomBetween;
}

void WarningMessagePanel::EachStep() {
    const float climbed = way * ClimbInAStep;
    // A quarter of the rest each step, so the climb slows down: of 40 units it takes 10, then 7.5.
    way -= climbed;
    Object().SetAnchoredPosition(Object().AnchoredPosition() + Vec2{0, climbed});
}
