#include "Sound.h"

#include <algorithm>
#include <cmath>
#include <numbers>

void Sound::Lay(const Sound& other, const Placing& placing, bool round) {
    if (other.frames.empty()) return;
    size_t start = Frames(std::max(0.0, placing.start));
    size_t length = static_cast<size_t>((other.frames.size() - 1) / placing.speed) + 1;
    if (!round && frames.size() < start + length) frames.resize(start + length);

    double left = placing.gain * std::min(1.0, 1 - placing.pan);
    double right = placing.gain * std::min(1.0, 1 + placing.pan);
    for (size_t i = 0; i < length; ++i) {
        double position = i * placing.speed;
        size_t before = std::min(static_cast<size_t>(position), other.frames.size() - 1);
        size_t after = std::min(before + 1, other.frames.size() - 1);
        double share = position - before;
        const Frame &a = other.frames[before], &b = other.frames[after];
        Frame& target = frames[(start + i) % frames.size()];
        target.left += left * (a.left + share * (b.left - a.left));
        target.right += right * (a.right + share * (b.right - a.right));
    }
}

void Sound::Amplify(double gain) {
    for (Frame& frame : frames) {
        frame.left *= gain;
        frame.right *= gain;
    }
}

double Sound::Peak() const {
    float peak = 0;
    for (const Frame& frame : frames) peak = std::max({peak, std::abs(frame.left), std::abs(frame.right)});
    return peak;
}

double Sound::Loudness() const {
    const double slowness = 1 - std::exp(-2 * std::numbers::pi * 300 / sampleRate);
    const size_t window = Frames(0.1);
    double lowLeft = 0, lowRight = 0, sum = 0, loudest = 0;
    for (size_t i = 0; i < frames.size(); ++i) {
        lowLeft += slowness * (frames[i].left - lowLeft);
        lowRight += slowness * (frames[i].right - lowRight);
        sum += std::pow(frames[i].left - lowLeft, 2) + std::pow(frames[i].right - lowRight, 2);
        if ((i + 1) % window == 0 || i + 1 == frames.size()) {
            loudest = std::max(loudest, sum);
            sum = 0;
        }
    }
    return std::sqrt(loudest / (2 * window));
}

void Sound::SetLoudness(double loudness) {
    if (double now = Loudness(); now > 0) Amplify(loudness / now);
}

void Sound::CloseLoop(size_t length) {
    size_t overlap = frames.size() > length ? std::min(frames.size() - length, length) : 0;
    for (size_t i = 0; i < overlap; ++i) {
        double angle = std::numbers::pi / 2 * i / overlap;
        Frame &begin = frames[i], &end = frames[length + i];
        begin.left = begin.left * std::sin(angle) + end.left * std::cos(angle);
        begin.right = begin.right * std::sin(angle) + end.right * std::cos(angle);
    }
    frames.resize(length);
}

void Sound::TrimSilence() {
    double peak = Peak();
    auto louderThan = [&](double level) {
        return
            [=](const Frame& frame) { return std::max(std::abs(frame.left), std::abs(frame.right)) > level; };
    };
    auto last = std::find_if(frames.rbegin(), frames.rend(), louderThan(peak / 500)).base();
    frames.erase(last, frames.end());
    frames.erase(frames.begin(), std::find_if(frames.begin(), frames.end(), louderThan(peak / 100)));
}

void Sound::FadeEnd(size_t length) {
    length = std::min(length, frames.size());
    for (size_t i = 0; i < length; ++i) {
        Frame& frame = frames[frames.size() - 1 - i];
        frame.left *= static_cast<float>(i) / length;
        frame.right *= static_cast<float>(i) / length;
    }
}
