#include "ui/PaleUntilChosen.h"

#include "engine/CanvasGroup.h"

COMPONENT(PaleUntilChosen)

void PaleUntilChosen::SetChosen(bool isChosen) {
    Object().GetOrAdd<engine::CanvasGroup>().alpha = isChosen ? 1 : 0.5f;
}
