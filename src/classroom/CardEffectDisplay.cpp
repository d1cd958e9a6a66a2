/*
 * Writes a gain as a signed whole number; one that rounds to nothing, like 0.4, hides the label.
 */
#include "classroom/CardEffectDisplay.h"

#include "engine/NumberText.h"
#include "ui/text/PellText.h"

#include <cmath>

COMPONENT(CardEffectDisplay)

void CardEffectDisplay::SetCardEffectDisplay(float gain) {
    Object().SetActive(std::round(gain) != 0);
    words->SetText((gain > 0 ? "+ " : "") + engine::FixedText(gain, 0));
}
