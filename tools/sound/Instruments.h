#pragma once

#include "Recipe.h"
#include "Sound.h"

// The programs that make the sounds: sox for noises, effects and the finished file, abc2midi and fluidsynth
// for melodies. They are started with exactly the words given; no shell reads them.
class Instruments {
public:
    Instruments(std::filesystem::path recipe, std::filesystem::path soundfont);
    ~Instruments();

    Sound Play(const Layer& layer);
    Sound PlayTune(const std::string& abc, int line);
    Sound Through(const SoxWords& effects, Sound sound, int line);
    void Save(const Sound& sound, int channels, const std::filesystem::path& file);

private:
    std::string Run(std::vector<std::string> command, int line);
    Sound Load() const;
    void Store(const Sound& sound) const;

    std::filesystem::path recipe, soundfont, folder;
};
