/*
 * Plays sounds and music through SDL_mixer. Audio owns the device, and AudioSource components
 * reach it through the world. Until Open succeeds the device is null, yet sources still check
 * their files, keep their state and raise onPlay. Short sounds are spread over a fixed number of
 * voices, while all sources share one music stream, so a source touches that stream only while it
 * counts as playing itself.
 */
#include "engine/Audio.h"

#include "engine/ComponentType.h"
#include "engine/Log.h"
#include "engine/Resources.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <utility>

namespace engine {

COMPONENT(AudioSource)

namespace {

constexpr int Voices = 32;

std::string FileOf(const std::string& path) {
    return (Resources::Folder() / (path + ".ogg")).string();
}
int ToMixer(float volume) {
    // MIX_MAX_VOLUME is 128, so 0.5 becomes 64.
    return static_cast<int>(std::lround(volume * MIX_MAX_VOLUME));
}

// In its own place, because what is played faster gets shorter.
void Raise(Mix_Chunk& sound, float pitch) {
    int channels = 0;
    // Asked from the mixer, because the opened device may have another number of channels than was
    // wished for.
    Mix_QuerySpec(nullptr, nullptr, &channels);
    auto* samples = reinterpret_cast<float*>(sound.abuf);
    const Uint32 frameSize = sizeof(float) * static_cast<Uint32>(channels);
    // One frame less, because every sample is blended with the one a frame later. 1001 frames at
    // pitch 2 give 500, and the last of them reads frames 998 and 999.
    const auto frames = static_cast<int>(static_cast<float>(sound.alen / frameSize - 1) / pitch);
    for (int i = 0; i < frames * channels; ++i) {
        const float position = static_cast<float>(i / channels) * pitch;
        // Channels lie interleaved. With 2 channels and pitch 2, sample 5 is the second channel of
        // frame 2 and is read from frame 4, at 4 * 2 + 1 = 9.
        const int before = static_cast<int>(position) * channels + i % channels;
        const float share = position - std::floor(position);
        samples[i] = std::lerp(samples[before], samples[before + channels], share);
    }
    sound.alen = static_cast<Uint32>(frames) * frameSize;
}

} // namespace

struct Audio::Device {
    struct Free {
        void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
        void operator()(Mix_Music* piece) const { Mix_FreeMusic(piece); }
    };

    // The order matters: playback halts before its data is freed, and the data is freed before the
    // mixer closes. Left to the members' own destructors, the data would be freed only after
    // Mix_CloseAudio.
    ~Device() {
        Mix_HaltChannel(-1);
        Mix_HaltMusic();
        sounds.clear();
        music.reset();
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    Mix_Chunk* Sound(const std::string& path, float pitch) {
        // Kept for each pair of path and pitch, so a sound is loaded and raised once. A failed
        // load leaves the slot empty and is tried again next time.
        auto& sound = sounds[{path, pitch}];
        if (!sound) {
            sound.reset(Mix_LoadWAV(FileOf(path).c_str()));
            if (sound && pitch > 1) Raise(*sound, pitch);
        }
        return sound.get();
    }

    std::map<std::pair<std::string, float>, std::unique_ptr<Mix_Chunk, Free>> sounds;
    std::unique_ptr<Mix_Music, Free> music;
    std::string musicPath;
    // Who plays on a voice, and how loud, so that muting can be undone.
    struct Voice {
        Handle source;
        float volume = 0;
    };
    Voice voices[Voices];
};

Audio::Audio(World& world) : world(world) {}
Audio::~Audio() = default;

bool Audio::Open() {
    if (device) return true;
    // Raise and the post-mix step below both read samples as float, so another format here would
    // break them.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudio(44100, AUDIO_F32SYS, 2, 1024) != 0) {
        log::Warning(std::string("the game stays silent: ") + SDL_GetError());
        return false;
    }
    Mix_AllocateChannels(Voices);
    // Runs on the mixer's audio thread over the finished mix, so Bend must not touch anything the
    // game shares. The length comes in bytes.
    Mix_SetPostMix(
        [](void*, Uint8* stream, int length) {
            auto* samples = reinterpret_cast<float*>(stream);
            std::transform(samples, samples + static_cast<std::size_t>(length) / sizeof(float), samples,
                           Bend);
        },
        nullptr);
    device = std::make_unique<Device>();
    return true;
}

float Audio::Bend(float sample) {
    constexpr float Knee = 0.8f, Room = 1 - Knee;
    const float above = std::abs(sample) - Knee;
    // Up to 0.8 the sample is unchanged; above, it nears 1 without passing it. 1.0 becomes 0.8 +
    // 0.2 * tanh(1), about 0.95, and the sign is kept.
    return above <= 0 ? sample : std::copysign(Knee + Room * std::tanh(above / Room), sample);
}

bool Audio::Begins(const std::string& path, float pitch) {
    const auto [last, isFirst] = begunAt.try_emplace({path, pitch}, world.Now());
    // The exchange notes the current step and returns the one before. If they are equal, the sound
    // has already begun in this step.
    return isFirst || std::exchange(last->second, world.Now()) != world.Now();
}

Audio::Device* AudioSource::Device() const {
    return GetWorld().Get<Audio>().device.get();
}

void AudioSource::PlayOnce(const std::string& path, float pitch) {
    if (!std::filesystem::exists(FileOf(path))) {
        log::Warning("there is no sound " + path);
        return;
    }
    Audio& audio = GetWorld().Get<Audio>();
    if (!audio.Begins(path, pitch)) return;
    // Raised before the device is asked for, so listeners hear of it in silence too.
    audio.onPlay(path, muted ? 0 : volume);
    if (!audio.device) return;
    Mix_Chunk* sound = audio.device->Sound(path, pitch);
    // -1 takes any free voice. When all are busy the call returns -1 and this sound is dropped.
    const int voice = sound ? Mix_PlayChannel(-1, sound, 0) : -1;
    if (voice < 0) return;
    // Stores the loudness without muting, which SetMuted needs to bring it back.
    audio.device->voices[voice] = {GetHandle(), volume};
    // A voice keeps the volume of its last sound, so it has to be set each time.
    Mix_Volume(voice, muted ? 0 : ToMixer(volume));
}

void AudioSource::Play(double from) {
    // Needs no device, so IsPlaying is true for an existing clip even on a silent machine.
    playing = !clip.empty() && std::filesystem::exists(FileOf(clip));
    if (!playing) {
        if (!clip.empty()) log::Warning("there is no music " + clip);
        return;
    }
    GetWorld().Get<Audio>().onPlay(clip, muted ? 0 : volume);
    Audio::Device* device = Device();
    if (!device) return;
    // The same clip is not loaded again, just started anew.
    if (device->musicPath != clip) {
        device->music.reset(Mix_LoadMUS(FileOf(clip).c_str()));
        device->musicPath = clip;
    }
    // Before its first note, which would else be as loud as the last piece.
    ApplyVolume();
    if (!device->music) return;
    // -1 repeats without end, 0 plays it once.
    Mix_PlayMusic(device->music.get(), loop ? -1 : 0);
    if (from > 0) Mix_SetMusicPosition(from);
}

double AudioSource::Position() const {
    const Audio::Device* device = Device();
    // The mixer answers with a negative number where it cannot tell the position; that becomes 0.
    return playing && device && device->music ? std::max(0.0, Mix_GetMusicPosition(device->music.get())) : 0;
}

void AudioSource::Stop() {
    // Also called when a source is disabled or destroyed. One that plays no music must not halt
    // that of another.
    if (!playing) return;
    playing = false;
    if (Device()) Mix_HaltMusic();
}

void AudioSource::SetVolume(float newVolume) {
    volume = std::clamp(newVolume, 0.0f, 1.0f);
    ApplyVolume();
}

void AudioSource::SetMuted(bool on) {
    muted = on;
    ApplyVolume();
    Audio::Device* device = Device();
    if (!device) return;
    for (int i = 0; i < Voices; ++i) {
        const auto& voice = device->voices[i];
        // Entries stay after their sound has ended. Setting an idle voice does no harm, since
        // PlayOnce sets the volume again.
        if (voice.source == GetHandle()) Mix_Volume(i, muted ? 0 : ToMixer(voice.volume));
    }
}

void AudioSource::ApplyVolume() const {
    // A source without music of its own leaves the shared volume alone.
    if (playing && Device()) Mix_VolumeMusic(muted ? 0 : ToMixer(volume));
}

void AudioSource::Enabled() {
    if (playWhenEnabled) Play();
}

} // namespace engine
