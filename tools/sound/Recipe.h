#pragma once

#include <filesystem>
#include <stdexcept>
#include <string>
#include <vector>

// A mistake in a recipe. Its text names the file and the line, the way compilers do.
struct RecipeError : std::runtime_error {
    RecipeError(const std::filesystem::path& file, int line, const std::string& what)
        : std::runtime_error(file.string() + ":" + std::to_string(line) + ": " + what) {}
};

// Words for sox: effects and their arguments.
using SoxWords = std::vector<std::string>;
bool IsSoxEffect(const std::string& word);

struct Range {
    double from = 0, to = 0;
};

// So many times, at random moments within a stretch of seconds.
struct Scattering {
    int count = 0;
    Range within;
};

// One line of a noise: a sox command and how loud it is beside the other lines.
struct Layer {
    int line = 0;
    double decibels = 0;
    SoxWords sox;
};

// A noise made of layers, or a tune, and the moments at which it is heard.
struct Part {
    int line = 0;
    double decibels = 0;
    std::vector<Layer> layers;
    std::string tune; // ABC notation; empty for noises
    int tuneLine = 0;
    SoxWords through;
    std::vector<double> at;
    double every = 0; // seconds after which `at` is heard again, all through a loop; 0 for once
    std::vector<Scattering> scatterings;
    Range pan;
    double varySemitones = 0, varyDecibels = 0;

    bool IsBed() const { return tune.empty() && at.empty() && scatterings.empty(); }
};

// What data/sounds/README.md describes.
struct Recipe {
    std::filesystem::path file;
    double loop = 0;   // seconds; 0 for an effect, which is heard once
    int phrase = 0;    // bars after which the tunes take breath; 0 for never
    double length = 0; // seconds after which an effect is cut; 0 lets it ring out
    double decibels = 0;
    SoxWords through;
    std::vector<Part> parts;
};

Recipe ReadRecipe(const std::filesystem::path& file);
