// Makes one sound file of the game from its recipe: render_sound RECIPE SOUNDFONT OUTPUT
// The recipes, and how to write one, are in data/sounds/.

#include "Breath.h"
#include "Instruments.h"

#include <algorithm>
#include <cmath>
#include <iostream>
#include <limits>
#include <malloc.h>
#include <random>
#include <utility>

namespace {

// All effects are made equally loud, and so is all music, in LUFS. Below full level there is room for what is
// heard at the same time.
constexpr double effectLoudness = 0.14, loopLoudness = -16.5, highestPeak = 0.65;

double Gain(double decibels) {
    return std::pow(10, decibels / 20);
}

// The same on every run and with every standard library.
class Chance {
public:
    explicit Chance(unsigned seed) : generator(seed) {}

    double Between(double from, double to) { return from + (to - from) * (generator() / 4294967296.0); }

private:
    std::mt19937 generator;
};

Sound PlayPart(const Recipe& recipe, const Part& part, Instruments& instruments) {
    Sound sound;
    if (!part.tune.empty())
        sound = instruments.PlayTune(recipe.phrase > 0 ? Breathe(part.tune, recipe.phrase) : part.tune,
                                     part.tuneLine);
    for (const Layer& layer : part.layers) {
        Sound played = instruments.Play(layer);
        played.SetLoudness(Gain(layer.decibels));
        sound.Lay(played, {}, false);
    }
    return instruments.Through(part.through, std::move(sound), part.line);
}

Sound PlacePart(const Recipe& recipe, const Part& part, Sound sound) {
    const bool round = recipe.loop > 0;
    if (round && part.IsBed()) {
        if (sound.frames.size() < Frames(recipe.loop + 1))
            throw RecipeError(recipe.file, part.line,
                              "has to last at least a second longer than the loop, or say 'at'");
        sound.CloseLoop(Frames(recipe.loop));
        return sound;
    }

    Chance chance(part.line);
    std::vector<double> moments = part.at;
    for (size_t i = 0; part.every > 0 && i < moments.size(); ++i)
        if (moments[i] + part.every < recipe.loop) moments.push_back(moments[i] + part.every);
    for (const Scattering& scattering : part.scatterings)
        for (int i = 0; i < scattering.count; ++i)
            moments.push_back(chance.Between(scattering.within.from, scattering.within.to));
    if (moments.empty()) moments.push_back(0);

    Sound track;
    if (round) track.frames.resize(Frames(recipe.loop));
    for (double moment : moments) {
        double speed = std::exp2(chance.Between(-part.varySemitones, part.varySemitones) / 12);
        double gain = Gain(chance.Between(-part.varyDecibels, part.varyDecibels));
        double pan = chance.Between(part.pan.from, part.pan.to);
        track.Lay(sound, {moment, speed, gain, pan}, round);
    }
    return track;
}

Sound Render(const Recipe& recipe, Instruments& instruments) {
    const bool round = recipe.loop > 0;
    Sound sound;
    if (round) sound.frames.resize(Frames(recipe.loop));
    for (const Part& part : recipe.parts) {
        Sound track = PlacePart(recipe, part, PlayPart(recipe, part, instruments));
        if (track.Peak() == 0) throw RecipeError(recipe.file, part.line, "is silent");
        track.SetLoudness(Gain(part.decibels));
        sound.Lay(track, {}, round);
    }
    sound.Amplify(0.5 / sound.Peak());

    if (round && !recipe.through.empty()) {
        // The last seconds are played ahead, so that their echoes ring on in the beginning.
        const size_t ahead = std::min(Frames(6), sound.frames.size());
        Sound led = sound;
        led.frames.insert(led.frames.begin(), sound.frames.end() - ahead, sound.frames.end());
        led = instruments.Through(recipe.through, std::move(led), 0);
        std::copy_n(led.frames.begin() + ahead, sound.frames.size(), sound.frames.begin());
    } else {
        sound = instruments.Through(recipe.through, std::move(sound), 0);
    }

    if (!round) {
        sound.TrimSilence();
        if (recipe.length > 0) sound.frames.resize(std::min(sound.frames.size(), Frames(recipe.length)));
        sound.FadeEnd(sound.frames.size() / 10);
    }
    if (round)
        sound.Amplify(Gain(loopLoudness - sound.LoudnessOfAll() + recipe.decibels));
    else
        sound.SetLoudness(effectLoudness * Gain(recipe.decibels));
    sound.Limit(highestPeak);
    return sound;
}

} // namespace

int main(int count, char** arguments) {
    // Each step of a long piece takes as much memory as the one before: it is kept instead of given back.
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, std::numeric_limits<int>::max());

    if (count != 4) {
        std::cerr << "usage: render_sound RECIPE SOUNDFONT OUTPUT\n";
        return 2;
    }
    try {
        Recipe recipe = ReadRecipe(arguments[1]);
        Instruments instruments(recipe.file, arguments[2]);
        instruments.Save(Render(recipe, instruments), recipe.loop > 0 ? 2 : 1, arguments[3]);
    } catch (const std::exception& error) {
        std::cerr << error.what() << "\n";
        return 1;
    }
}
