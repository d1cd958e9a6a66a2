/*
 * Writes the cost as a number into a text below.
 */
#include "ui/ShowActionConsumDisplay.h"

#include "engine/Text.h"

COMPONENT(ShowActionConsumDisplay)

void ShowActionConsumDisplay::SetThis(int cost) {
    Object().GetBelow<engine::Text>(true)->text = std::to_string(cost);
}
