/*
 * Picks a piece when its object appears and signs on with the SoundManager, which it leaves when
 * the object goes.
 */
#include "ui/ScreenMusic.h"

#include "engine/Random.h"
#include "ui/SoundManager.h"

#include <algorithm>

COMPONENT(ScreenMusic)

void ScreenMusic::Enabled() {
    const Ref<SoundManager> sounds = SoundManager::Instance();
    if (!sounds) return;
    // Whoever comes from a place with the same music hears it go on.
    if (std::ranges::find(pieces, sounds->Piece()) != pieces.end()) {
        piece = sounds->Piece();
    } else if (!pieces.empty()) {
        const int chosen = GetWorld().Get<engine::Decoration>().Range(0, static_cast<int>(pieces.size()));
        piece = pieces[static_cast<std::size_t>(chosen)];
    }
    // Comes after the choice, because the manager asks the newest screen for its Piece().
    sounds->Follow(*this);
}

void ScreenMusic::Disabled() {
    if (const Ref<SoundManager> sounds = SoundManager::Instance()) sounds->Leave(*this);
}
