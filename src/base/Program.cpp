/*
 * Reads the command line and puts the first screen into the world. Before a screen is opened, the
 * index of resources must be there, the seeds must be set and the store must be claimed, since the
 * screens may use all three. If the store is already in use, a different screen is opened in place
 * of the game. Screens are found by name and built from templates under the world's root.
 */
#include "base/Program.h"

#include "base/ManagerOfManagers.h"
#include "engine/Canvas.h"
#include "engine/Log.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "engine/Resources.h"
#include "engine/Settings.h"
#include "engine/Template.h"

namespace {

bool Open(engine::World& world, const std::string& name) {
    const engine::ResourceEntry* entry = world.Get<engine::Resources>().FindByName(name);
    const engine::TemplatePointer screen = entry ? world.Get<engine::Templates>().Load(entry->path) : nullptr;
    if (screen) {
        screen->Make(world.Root());
    } else {
        engine::log::Error("there is no screen " + name);
    }
    return screen != nullptr;
}

} // namespace

// Options that were read before a mistake are kept in the result, so the caller has to look at the
// error, which is left untouched when all is well.
ProgramOptions ProgramOptions::Read(const std::vector<std::string>& arguments, std::string& error) {
    ProgramOptions options;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string& option = arguments[i];
        if (option == "--debug") {
            options.debug = true;
            continue;
        }
        if (i + 1 == arguments.size()) {
            error = "there is no option " + option + ", or it needs a value";
            break;
        }
        // Takes the next argument whatever it looks like: "--store --debug" makes "--debug" the
        // store and does not turn on debug.
        const std::string& value = arguments[++i];
        if (option == "--store") {
            options.store = value;
        } else if (option == "--scene") {
            options.scene = value;
        } else if (const auto seed = engine::ReadNumber<std::uint64_t>(value); seed && option == "--seed") {
            options.seed = *seed;
        } else if (const auto steps = engine::ReadNumber<int>(value); steps && option == "--steps") {
            options.steps = *steps;
        } else {
            error = "there is no option " + option + " " + value;
            break;
        }
    }
    return options;
}

bool BeginGame(engine::World& world, const ProgramOptions& options) {
    engine::Resources& resources = world.Get<engine::Resources>();
    if (resources.Index().empty()) {
        engine::log::Error("the game's files are missing: " +
                           (engine::Resources::Folder() / resources.IndexPath).string());
        return false;
    }
    // Tests whether a seed was given, not its value, so 0 counts as a seed too.
    if (options.seed) {
        world.Get<engine::Random>().Seed(*options.seed);
        world.Get<engine::Decoration>().Seed(*options.seed);
    }
    const bool isOnlyOne = world.Get<engine::Settings>().KeepIn(
        options.store.empty() ? engine::Settings::UsersFolder() : options.store);
    // Read while the title is still being put together: nothing else of it is as large.
    if (const engine::ResourceEntry* background = resources.FindByName("标题_place"))
        world.Get<engine::Canvas>().Expect(resources.LoadSprite(background->path));
    // Both would save over each other.
    if (!isOnlyOne) return Open(world, "SecondWindow");
    if (!Open(world, options.scene)) return false;
    // The result is not looked at: without this screen the game still begins, with an error in the
    // log.
    if (options.debug) Open(world, "TestArea");
    if (const auto* managers = world.Find<ManagerOfManagers>()) managers->CheckAllThere();
    return true;
}
