#pragma once

#include <cstddef>
#include <vector>

constexpr int sampleRate = 44100;

inline size_t Frames(double seconds) {
    return static_cast<size_t>(seconds * sampleRate + 0.5);
}

struct Frame {
    float left = 0, right = 0;
};

// A stretch of stereo sound in memory.
class Sound {
public:
    std::vector<Frame> frames;

    // Where and how another sound is laid into this one.
    struct Placing {
        double start = 0; // seconds
        double speed = 1; // 2 is an octave higher
        double gain = 1;
        double pan = 0; // -1 left, 1 right
    };

    // A round sound goes on at its beginning where its end is reached; any other grows.
    void Lay(const Sound& other, const Placing& placing, bool round);

    void Amplify(double gain);
    double Peak() const;

    // The level of the loudest tenth of a second, low notes counting less, as they do to the ear.
    double Loudness() const;
    void SetLoudness(double loudness);

    // What a whole piece of music is to the ear, in LUFS (ITU-R BS.1770): its pauses do not count.
    double LoudnessOfAll() const;

    // Turns down what is louder for as long as it lasts, and leaves the rest as it was.
    void Limit(double peak);

    // Cuts to the given length. What was longer is faded into the beginning, so that the sound can go round.
    void CloseLoop(size_t length);

    // An effect answers at once and leaves no silence behind.
    void TrimSilence();
    void FadeEnd(size_t length);
};
