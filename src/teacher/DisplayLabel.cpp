/*
 * Writes ActionPoint or Money into its text at each step; displayType chooses which one.
 */
#include "teacher/DisplayLabel.h"

#include "engine/Text.h"
#include "teacher/Player.h"

COMPONENT(DisplayLabel)

void DisplayLabel::EachStep() {
    const Ref<Player> player = Player::Instance();
    DisplayText->text =
        std::to_string(displayType == DisplayType::ActionPoint ? player->ActionPoint : player->Money);
}
