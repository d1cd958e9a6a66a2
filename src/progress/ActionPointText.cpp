/*
 * Copies the player's action points into the text at each step, so a change needs no notice.
 */
#include "progress/ActionPointText.h"

#include "engine/Text.h"
#include "progress/Player.h"

COMPONENT(ActionPointText)

void ActionPointText::EachStep() {
    Object().Get<engine::Text>()->text = std::to_string(Player::Instance()->ActionPoint);
}
