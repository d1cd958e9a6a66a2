#pragma once

#include "ui/SoundManager.h"

// The sound player of the time before SoundManager. It does the same, types more quietly, and heeds the
// player's switch only when it is told to.
class SoundSystem : public SoundManager {
public:
    bool IsMute = false;

    // The first one that lives.
    static Ref<SoundSystem> Instance() { return _instance; }

    void Created() override;
    void FirstStep() override {}

    void PlayTapSound() { PlayTouch("打字", 0.08f); }

    // For whoever builds on it: until the program ends; the player's switch stays as it is.
    void ChangeAllMute(bool mute);

    DESCRIBE(SoundSystem, SoundManager, IsMute, ChangeAllMute)

private:
    static inline Ref<SoundSystem> _instance;
};
