/*
 * A click starts a countdown of three steps, any sound played meanwhile sets it back to 0, and
 * only a countdown that runs out plays the click sound.
 */
#include "ui/ButtonSound.h"

#include "engine/Audio.h"
#include "engine/Clicks.h"
#include "ui/SoundManager.h"

COMPONENT(ButtonSound)

namespace {

// Steps that a button has to be heard of.
constexpr int TimeToAnswer = 3;

} // namespace

void ButtonSound::FirstStep() {
    GetWorld().Get<engine::Clicks>().onClick.Add(this, [this] { clickIn = TimeToAnswer; });
    GetWorld().Get<engine::Audio>().onPlay.Add(this, [this](const std::string&, float) { clickIn = 0; });
}

void ButtonSound::EachStep() {
    if (clickIn > 0 && --clickIn == 0) SoundManager::Instance()->PlayGameClickSound();
}
