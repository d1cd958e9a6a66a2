#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/World.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <utility>

namespace engine {

// The loudspeaker. Until the game opens it everything is played in silence, and tests can listen in.
class Audio : public Service {
public:
    explicit Audio(World&);
    ~Audio() override;

    // False, with a line in the log, when the machine has no sound; the game goes on without.
    bool Open();

    // Raised for every sound and every piece of music that starts: its path and how loud it is heard.
    Callback<std::string, float> onPlay;

    // What is louder than a loudspeaker can play is not cut off: its highest peaks are made rounder, and
    // nothing else is touched.
    static float Bend(float sample);

private:
    friend class AudioSource;
    struct Device;

    // Whether it is new in this step. The same sound several times at once would only be louder.
    bool Begins(const std::string& path, float pitch);

    World& world;
    std::unique_ptr<Device> device;
    std::map<std::pair<std::string, float>, std::uint64_t> begunAt;
};

// Plays many short sounds over one another, or one clip at a time that can loop: music.
class AudioSource : public Component {
public:
    // Path below the resource folder, without ending.
    std::string clip;
    bool loop = false;
    // Starts its clip from the beginning whenever its object is enabled.
    bool playWhenEnabled = false;

    // From so many seconds after the clip's beginning.
    void Play(double from = 0);
    void Stop();
    bool IsPlaying() const { return playing; }
    // Seconds into the clip that plays; 0 as long as nobody can hear it.
    double Position() const;
    // Once, as loud as the source is now; later changes do not touch it. At pitch 2 it is an octave higher
    // and half as long; below 1 there is none. What begins several times in a step is heard once.
    void PlayOnce(const std::string& path, float pitch = 1);

    float Volume() const { return volume; }
    void SetVolume(float newVolume);
    // A muted source plays on in silence.
    void SetMuted(bool on);

    void Enabled() override;
    void Disabled() override { Stop(); }
    void Destroyed() override { Stop(); }

    DESCRIBE(AudioSource, void, clip, loop, playWhenEnabled, volume)

private:
    Audio::Device* Device() const;
    void ApplyVolume() const;

    float volume = 1;
    bool muted = false;
    bool playing = false;
};

} // namespace engine
