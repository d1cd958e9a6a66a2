// The gallery in a window.

#include "support/Gallery.h"

#include "base/Program.h"
#include "engine/Audio.h"
#include "engine/Window.h"

int main() {
    engine::World world;
    engine::Window window(world, "溪边小学");
    world.Get<engine::Audio>().Open();
    // What is tried out here never reaches anybody's school.
    const std::filesystem::path store = std::filesystem::temp_directory_path() / "brookside-gallery";
    if (!BeginGame(world, {.store = store})) return 1;
    world.Step();
    support::OpenGallery(world);
    window.Run();
}
