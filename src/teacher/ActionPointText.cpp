/*
 * Reads ActionPoint anew at each step, so no change needs reporting.
 */
#include "teacher/ActionPointText.h"

#include "engine/Text.h"
#include "teacher/Player.h"

COMPONENT(ActionPointText)

void ActionPointText::EachStep() {
    Object().Get<engine::Text>()->text = std::to_string(Player::Instance()->ActionPoint);
}
