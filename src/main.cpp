/*
 * Reads the options, builds world, window and sound, then runs the game. It returns 2 for bad
 * options and 1 for other failures.
 */
#include "base/Program.h"
#include "engine/Audio.h"
#include "engine/Log.h"
#include "engine/Window.h"
#include "engine/World.h"

#include <exception>

int main(int count, char** values) try {
    std::string error;
    // Skips the program's own name.
    const ProgramOptions options = ProgramOptions::Read({values + 1, values + count}, error);
    if (!error.empty()) {
        engine::log::Error(error);
        return 2;
    }
    engine::World world;
    engine::Window window(world, "溪边小学");
    world.Get<engine::Audio>().Open();
    if (!BeginGame(world, options)) return 1;
    window.Run(options.steps);
    // Errors logged during the run also make it fail.
    return engine::log::ErrorCount() == 0 ? 0 : 1;
} catch (const std::exception& fault) {
    // The machine lacks something that the game cannot do without, such as a screen.
    engine::log::Error(fault.what());
    return 1;
}
