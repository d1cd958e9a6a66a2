/*
 * Plays single sounds through one source and music through another. Screens sign on with Follow
 * and off with Leave; each step compares the newest one's piece with the piece last started and
 * changes the music once they have differed long enough. Every fade or change runs as the one
 * musicRoutine, since they share the volume and clip of bg_music. Where a clip was stopped is kept
 * in leftAt, so that it can go on from there. The switch in the settings mutes both sources.
 */
#include "ui/SoundManager.h"

#include "engine/Audio.h"
#include "engine/Settings.h"
#include "engine/Toggle.h"
#include "ui/ScreenMusic.h"

#include <algorithm>
#include <cmath>

COMPONENT(SoundManager)

namespace {

const std::string SwitchKey = "音效";
// The one sound that is made as loud as it is asked for.
const std::string Stamp = "盖章";
constexpr float UsualMusicVolume = 0.8f;
// Steps for which one screen may be gone before the next is there.
constexpr int Patience = 20;
// How fast the music makes room for what somebody does meanwhile.
constexpr float InterruptingSpeed = 4;
// Semitones above the first time.
constexpr float Ladder[] = {0, 2, 4, 7, 9, 12, 14, 16, 19};
// Ways to touch the same thing, and the semitones from one to the next.
constexpr int Touches = 5;
constexpr float TouchStep = 0.3f;

std::string PathOf(const std::string& name) {
    return "Sounds/" + name;
}

} // namespace

void SoundManager::Created() {
    // The first one created stays the instance.
    if (!_instance) _instance = this;
}

void SoundManager::PlaySound(const std::string& name, float volume) {
    // Asked for at 0.4, a sound is played at 0.8. PlaySoundAudioByName takes the volume as it is.
    PlaySoundAudioByName(name, name == Stamp ? volume : volume * 2);
}

void SoundManager::PlaySoundAudioByName(const std::string& name, float volume) {
    Sound_Source->SetVolume(volume);
    Sound_Source->PlayOnce(PathOf(name));
}

void SoundManager::PlayTouch(const std::string& name, float volume) {
    // What begins several times in a step is one touch.
    const auto touch = static_cast<float>(GetWorld().Now() % Touches);
    Sound_Source->SetVolume(volume);
    // Twelve semitones double the pitch. The highest touch, 4, lies 4 * 0.3 = 1.2 semitones up, a
    // factor of about 1.07.
    Sound_Source->PlayOnce(PathOf(name), std::exp2(touch * TouchStep / 12));
}

void SoundManager::PlayHigher(const std::string& name, float volume, int timesBefore) {
    // Beyond the ladder's end the pitch stays at the top. After three times before, it is 7
    // semitones up, a factor of about 1.5.
    const int step = std::clamp(timesBefore, 0, static_cast<int>(std::size(Ladder)) - 1);
    Sound_Source->SetVolume(volume);
    Sound_Source->PlayOnce(PathOf(name), std::exp2(Ladder[step] / 12));
}

void SoundManager::Follow(ScreenMusic& music) {
    screens.emplace_back(&music);
}

void SoundManager::Leave(ScreenMusic& music) {
    // A screen may leave from the middle of the list; what is heard changes just when the last one
    // goes.
    std::erase(screens, Ref<ScreenMusic>(&music));
}

std::string SoundManager::Wanted() const {
    return screens.empty() ? "" : screens.back()->Piece();
}

void SoundManager::EachStep() {
    const std::string wanted = Wanted();
    // Counts the steps in a row with a difference. If the old piece is wanted again in time, the
    // count starts over and the music never stops.
    stepsWanted = wanted == piece ? 0 : stepsWanted + 1;
    if (stepsWanted < Patience || musicRoutine.IsRunning()) return;
    piece = wanted;
    // A piece that is not empty came from the newest screen, so back() exists here.
    StartMusicRoutine(piece.empty() ? MusicFadeOutAndDestroy() : ChangeMusic(piece, screens.back()->volume));
}

void SoundManager::StartMusicRoutine(Routine routine) {
    // The old routine must end first, or two would pull at the same volume.
    musicRoutine.Stop();
    musicRoutine = Start(std::move(routine));
}

void SoundManager::MusicBeggin(const std::string& name, float volume) {
    // Leaves piece alone: as long as the screens want what they wanted, EachStep sees no
    // difference and lets this music play.
    StartMusicRoutine(ChangeMusic(name, volume));
}

void SoundManager::MusicBegginAndFadeOutAndDestroy(const std::string& name, float volume, float time) {
    StartMusicRoutine(Interrupt(name, volume, time));
}

void SoundManager::PlayMusicByName(const std::string& name) {
    StartMusicRoutine(ChangeMusic(name));
}

void SoundManager::ChangeMusicVolume(float volume) {
    bg_music->SetVolume(volume);
}

void SoundManager::StopMusic() {
    musicRoutine.Stop();
    StopWhereItIs();
}

void SoundManager::FadeOutMusic() {
    // Counts the wanted piece as started already, so that EachStep does not bring it back until
    // the screens want another.
    piece = Wanted();
    StartMusicRoutine(MusicFadeOutAndDestroy());
}

void SoundManager::StopWhereItIs() {
    // Noted before the stop and under the current clip, so the clip must not be changed until this
    // is done.
    if (bg_music->IsPlaying()) leftAt[bg_music->clip] = bg_music->Position();
    bg_music->Stop();
}

Routine SoundManager::MusicFadeIn(float volume) {
    bg_music->SetVolume(0);
    bg_music->Play(leftAt[bg_music->clip]);
    // The goal is capped at 1, so that a higher volume asked for cannot keep the loop waiting for
    // it. The volume rises by 1 a second.
    while (bg_music->Volume() < std::min(volume, 1.0f)) {
        bg_music->SetVolume(std::min(bg_music->Volume() + engine::StepTime, volume));
        co_await NextStep();
    }
}

Routine SoundManager::MusicFadeIn() {
    bg_music->SetVolume(0);
    while (bg_music->Volume() < UsualMusicVolume) {
        bg_music->SetVolume(bg_music->Volume() + engine::StepTime);
        co_await NextStep();
    }
    bg_music->Play(leftAt[bg_music->clip]);
}

Routine SoundManager::MusicFadeInAndOut(float volume, float time) {
    co_await MusicFadeIn(volume);
    co_await Seconds(time);
    co_await MusicFadeOutAndDestroy(InterruptingSpeed);
}

Routine SoundManager::Interrupt(std::string name, float volume, float time) {
    // At speed 4 a volume of 0.8 is gone in 0.2 seconds.
    co_await MusicFadeOutAndDestroy(InterruptingSpeed);
    bg_music->clip = PathOf(name);
    bg_music->loop = true;
    co_await MusicFadeInAndOut(volume, time);
    // What the screens were hearing comes back.
    piece.clear();
}

Routine SoundManager::MusicFadeOutAndDestroy(float speed) {
    while (bg_music->IsPlaying() && bg_music->Volume() > 0) {
        bg_music->SetVolume(bg_music->Volume() - speed * engine::StepTime);
        co_await NextStep();
    }
    StopWhereItIs();
}

// The name is taken by value because the routine outlives the call, and a reference could be dead
// after the first wait.
Routine SoundManager::ChangeMusic(std::string name, float volume) {
    co_await MusicFadeOutAndDestroy();
    bg_music->clip = PathOf(name);
    bg_music->loop = true;
    co_await MusicFadeIn(volume);
}

Routine SoundManager::ChangeMusic(std::string name) {
    co_await MusicFadeOutAndDestroy();
    bg_music->clip = PathOf(name);
    co_await MusicFadeIn();
}

int SoundManager::ReadSwitch() {
    auto& settings = GetWorld().Get<engine::Settings>();
    // Without a stored choice the sound is on, and that is written down at once.
    if (!settings.HasKey(SwitchKey)) settings.SetInteger(SwitchKey, 1);
    return settings.GetInteger(SwitchKey);
}

void SoundManager::SetMuted(bool muted) {
    bg_music->SetMuted(muted);
    Sound_Source->SetMuted(muted);
}

void SoundManager::SetSound() {
    const int value = ReadSwitch();
    // Other values leave the sources as they are.
    if (value == 0 || value == 1) SetMuted(value == 0);
}

// Here on means that sound is heard: false mutes, and is stored as 0.
void SoundManager::SoundMute(bool on) {
    GetWorld().Get<engine::Settings>().SetInteger(SwitchKey, on ? 1 : 0);
    SetMuted(!on);
}

void SoundManager::SetUI() {
    const int value = ReadSwitch();
    // Shows the stored choice on the toggle, if there is one, and leaves the muting to SetSound.
    if (sound_toggle && (value == 0 || value == 1)) sound_toggle->SetQuietly(value == 1);
}
