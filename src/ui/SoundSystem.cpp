/*
 * Registers the first living player, and passes a mute on, remembering it in IsMute.
 */
#include "ui/SoundSystem.h"

#include "engine/Audio.h"
#include "engine/Toggle.h"

COMPONENT(SoundSystem)

void SoundSystem::Created() {
    if (!_instance) _instance = this;
}

void SoundSystem::ChangeAllMute(bool mute) {
    SetMuted(mute);
    IsMute = mute;
}
