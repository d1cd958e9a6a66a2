#include "ui/SoundManager.h"

#include "engine/Audio.h"
#include "engine/Settings.h"
#include "engine/Toggle.h"

#include <algorithm>

COMPONENT(SoundManager)

namespace {

const std::string SwitchKey = "音效";
// The one sound that is made as loud as it is asked for.
const std::string Stamp = "盖章";
constexpr float UsualMusicVolume = 0.8f;

std::string PathOf(const std::string& name) {
    return "Sounds/" + name;
}

} // namespace

void SoundManager::Created() {
    if (!_instance) _instance = this;
}

void SoundManager::PlaySound(const std::string& name, float volume) {
    PlaySoundAudioByName(name, name == Stamp ? volume : volume * 2);
}

void SoundManager::PlaySoundAudioByName(const std::string& name, float volume) {
    Sound_Source->SetVolume(volume);
    Sound_Source->PlayOnce(PathOf(name));
}

void SoundManager::StartMusicRoutine(const std::string& name, Routine routine) {
    musicRoutine.Stop();
    if (!name.empty()) {
        bg_music->clip = PathOf(name);
        bg_music->loop = true;
    }
    musicRoutine = Start(std::move(routine));
}

void SoundManager::MusicBeggin(const std::string& name, float volume) {
    StartMusicRoutine(name, MusicFadeIn(volume));
}

void SoundManager::MusicBegginAndFadeOutAndDestroy(const std::string& name, float volume, float time) {
    StartMusicRoutine(name, MusicFadeInAndOut(volume, time));
}

void SoundManager::PlayMusicByName(const std::string& name) {
    StartMusicRoutine("", ChangeMusic(name));
}

void SoundManager::ChangeMusicVolume(float volume) {
    bg_music->SetVolume(volume);
}

void SoundManager::StopMusic() {
    musicRoutine.Stop();
    bg_music->Stop();
}

void SoundManager::PlayFromTheBeginning() {
    bg_music->SetVolume(0);
    bg_music->Play();
}

Routine SoundManager::MusicFadeIn(float volume) {
    PlayFromTheBeginning();
    while (bg_music->Volume() < std::min(volume, 1.0f)) {
        bg_music->SetVolume(std::min(bg_music->Volume() + engine::StepTime, volume));
        co_await NextStep();
    }
}

Routine SoundManager::MusicFadeInAndOut(float volume, float time) {
    co_await MusicFadeIn(volume);
    co_await Seconds(time);
    bg_music->Stop();
}

Routine SoundManager::MusicFadeOutAndDestroy() {
    while (bg_music->Volume() > 0) {
        bg_music->SetVolume(bg_music->Volume() - engine::StepTime);
        co_await NextStep();
    }
    bg_music->Stop();
}

Routine SoundManager::MusicFadeIn() {
    bg_music->SetVolume(0);
    while (bg_music->Volume() < UsualMusicVolume) {
        bg_music->SetVolume(bg_music->Volume() + engine::StepTime);
        co_await NextStep();
    }
    bg_music->Play();
}

Routine SoundManager::ChangeMusic(std::string name) {
    co_await MusicFadeOutAndDestroy();
    bg_music->clip = PathOf(name);
    co_await MusicFadeIn();
}

int SoundManager::ReadSwitch() {
    auto& settings = GetWorld().Get<engine::Settings>();
    if (!settings.HasKey(SwitchKey)) settings.SetInteger(SwitchKey, 1);
    return settings.GetInteger(SwitchKey);
}

void SoundManager::SetMuted(bool muted) {
    bg_music->SetMuted(muted);
    Sound_Source->SetMuted(muted);
}

void SoundManager::SetSound() {
    const int value = ReadSwitch();
    if (value == 0 || value == 1) SetMuted(value == 0);
}

void SoundManager::SoundMute(bool on) {
    GetWorld().Get<engine::Settings>().SetInteger(SwitchKey, on ? 1 : 0);
    SetMuted(!on);
}

void SoundManager::SetUI() {
    const int value = ReadSwitch();
    if (sound_toggle && (value == 0 || value == 1)) sound_toggle->SetQuietly(value == 1);
}
