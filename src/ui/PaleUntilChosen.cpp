/*
 * Keeps its object's button waiting until a choice is made.
 */
#include "ui/PaleUntilChosen.h"

#include "engine/Button.h"

COMPONENT(PaleUntilChosen)

void PaleUntilChosen::SetChosen(bool isChosen) {
    Object().Get<engine::Button>()->isWaiting = !isChosen;
}
