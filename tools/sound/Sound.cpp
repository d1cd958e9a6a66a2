/*
 * Mixes, measures and shapes stereo sound held in memory. Lay adds one sound into another; the
 * other methods measure the frames or change them in place. SetLoudness scales by what Loudness
 * measures and may push peaks up, so Limit belongs after it. Where a sound goes round, Lay and
 * Limit carry on from the last frame to the first, while TrimSilence and FadeEnd suit sounds that
 * end.
 */
#include "Sound.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

float Loudest(const Frame& frame) {
    return std::max(std::abs(frame.left), std::abs(frame.right));
}

// Makes what is above a frequency so many times as loud as what is below.
class Filter {
public:
    // The gain is low far below the frequency and high far above it; low 0 and high 1 take the
    // deep notes away. The frequency has to stay under half of sampleRate, where the tangent runs
    // off to infinity.
    Filter(double frequency, double quality, double low, double high) {
        const double k = std::tan(std::numbers::pi * frequency / sampleRate), k2 = k * k;
        const double slope = k / quality, middle = std::sqrt(low * high) * slope, all = 1 + slope + k2;
        in[0] = (high + middle + low * k2) / all;
        in[1] = 2 * (low * k2 - high) / all;
        in[2] = (high - middle + low * k2) / all;
        out[0] = 2 * (k2 - 1) / all;
        out[1] = (1 - slope + k2) / all;
    }

    // first and second carry what earlier samples leave for later ones, so samples have to come in
    // order, with a separate Filter for each side.
    double operator()(double x) {
        const double y = in[0] * x + first;
        first = in[1] * x - out[0] * y + second;
        second = in[2] * x - out[1] * y;
        return y;
    }

private:
    double in[3], out[2], first = 0, second = 0;
};

} // namespace

void Sound::Lay(const Sound& other, const Placing& placing, bool round) {
    if (other.frames.empty()) return;
    size_t start = Frames(std::max(0.0, placing.start));
    // So many frames keep the reading position inside the other sound: 101 frames at speed 2 give
    // 100 / 2 + 1 = 51, read at 0, 2 and on to 100.
    size_t length = static_cast<size_t>((other.frames.size() - 1) / placing.speed) + 1;
    if (!round && frames.size() < start + length) frames.resize(start + length);

    // Pan takes away and adds nothing: 0.5 halves the left and leaves the right at full gain.
    double left = placing.gain * std::min(1.0, 1 - placing.pan);
    double right = placing.gain * std::min(1.0, 1 + placing.pan);
    for (size_t i = 0; i < length; ++i) {
        double position = i * placing.speed;
        size_t before = std::min(static_cast<size_t>(position), other.frames.size() - 1);
        size_t after = std::min(before + 1, other.frames.size() - 1);
        double share = position - before;
        const Frame &a = other.frames[before], &b = other.frames[after];
        // A round sound is not grown above, so it must already have frames for this remainder.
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
    for (const Frame& frame : frames) peak = std::max(peak, Loudest(frame));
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
    // A last window that is cut short is still divided like a full one, so a very short click
    // counts as quieter than a long tone of the same height.
    return std::sqrt(loudest / (2 * window));
}

void Sound::SetLoudness(double loudness) {
    if (double now = Loudness(); now > 0) Amplify(loudness / now);
}

double Sound::LoudnessOfAll() const {
    // Blocks of 0.4 seconds, one every 0.1 seconds.
    const size_t step = Frames(0.1);
    std::vector<double> steps(frames.size() / step);
    for (const auto side : {&Frame::left, &Frame::right}) {
        // What the head adds to high notes, and what the ear does not hear of the lowest.
        Filter head(1682, 0.707, 1, std::pow(10, 4 / 20.0)), ear(38.1, 0.5, 0, 1);
        for (size_t i = 0; i < steps.size() * step; ++i)
            steps[i / step] += std::pow(ear(head(frames[i].*side)), 2) / step;
    }
    std::vector<double> blocks;
    // Less than four steps give no block, and the result is then the floor of about -120.7.
    for (size_t i = 3; i < steps.size(); ++i)
        blocks.push_back((steps[i - 3] + steps[i - 2] + steps[i - 1] + steps[i]) / 4);

    const auto lufs = [](double power) { return -0.691 + 10 * std::log10(std::max(power, 1e-12)); };
    const auto loudnessAbove = [&](double gate) {
        double sum = 0;
        int count = 0;
        for (double block : blocks)
            if (lufs(block) > gate) sum += block, ++count;
        return lufs(sum / std::max(count, 1));
    };
    // The inner call leaves out blocks at -70 or below, the outer one those 10 or more below that
    // result: after -16, a block at -27 no longer counts.
    return loudnessAbove(loudnessAbove(-70) - 10);
}

void Sound::Limit(double peak) {
    // For so long before and after a peak it gets quieter and loud again. The end goes on at the beginning.
    const size_t count = frames.size(), slope = std::min(Frames(0.02), (count - 1) / 2);
    std::vector<double> lowest(count, 1);
    // With a peak of 0.65, a frame at 1.3 asks for a gain of 0.5 all around it. Adding count keeps
    // the unsigned index from falling below zero.
    for (size_t i = 0; i < count; ++i)
        if (const double gain = peak / std::max<double>(Loudest(frames[i]), peak); gain < 1)
            for (size_t j = count + i - slope; j <= count + i + slope; ++j)
                lowest[j % count] = std::min(lowest[j % count], gain);

    // Each frame gets the mean of lowest around it. Near a peak all of these are at or below the
    // gain it asks for, so the mean is too, and the gain still moves gently.
    double sum = 0;
    for (size_t j = count - slope; j <= count + slope; ++j) sum += lowest[j % count];
    for (size_t i = 0; i < count; ++i) {
        const double gain = sum / (2 * slope + 1);
        frames[i].left *= gain;
        frames[i].right *= gain;
        sum += lowest[(i + slope + 1) % count] - lowest[(count + i - slope) % count];
    }
}

void Sound::CloseLoop(size_t length) {
    size_t overlap = frames.size() > length ? std::min(frames.size() - length, length) : 0;
    for (size_t i = 0; i < overlap; ++i) {
        // At the first frame the tail counts fully, and it follows straight on from frame length -
        // 1, so there is no jump at the seam.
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
        return [=](const Frame& frame) { return Loudest(frame) > level; };
    };
    // The end is cut at a lower level than the beginning, which lets a sound ring out. A silent
    // sound loses all its frames.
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
