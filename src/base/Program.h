#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace engine {
class World;
}

// What the game can be told when it is started.
struct ProgramOptions {
    // Where saves and settings are kept; empty for the user's data folder.
    std::filesystem::path store;
    std::optional<std::uint64_t> seed;
    // The screen to begin with.
    std::string scene = "GameScene";
    // Shows the strip of helpers for whoever works on the game.
    bool debug = false;
    // Ends by itself after so many steps; 0 for never.
    int steps = 0;

    // Reads a command line; what is wrong with it goes into the error.
    static ProgramOptions Read(const std::vector<std::string>& arguments, std::string& error);
};

// Puts the game into an empty world. False, with a line in the log, when something it needs is missing.
bool BeginGame(engine::World& world, const ProgramOptions& options);
