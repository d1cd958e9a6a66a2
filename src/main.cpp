#include "engine/Log.h"
#include "engine/Window.h"
#include "engine/World.h"
#include "framework/Program.h"

int main(int count, char** values) {
    std::string error;
    const ProgramOptions options = ProgramOptions::Read({values + 1, values + count}, error);
    if (!error.empty()) {
        engine::log::Error(error);
        return 2;
    }
    engine::World world;
    engine::Window window(world, "溪边小学");
    if (!BeginGame(world, options)) return 1;
    window.Run(options.steps);
    return engine::log::ErrorCount() == 0 ? 0 : 1;
}
