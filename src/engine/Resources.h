#pragma once

#include "engine/Sprite.h"
#include "engine/World.h"

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// One line of the resource index, which names every file that can be asked for by its short name.
struct ResourceEntry {
    enum class Kind { Template, Sprite, Text };

    std::string line;
    // Below the resource folder, without the ending.
    std::string path;
    // The file's name without the ending.
    std::string name;
    Kind kind = Kind::Text;

    // Nothing for a line that names no file.
    static std::optional<ResourceEntry> Read(std::string_view line);
};

// The files that ship with the game, asked for by their path without ending and by what they are.
class Resources : public Service {
public:
    explicit Resources(World& world);

    // Where the build has put them.
    static const std::filesystem::path& Folder();

    // The whole text of a table or list.
    std::optional<std::string> LoadText(std::string_view path) const;
    // The same picture is the same pointer each time; nothing when there is no such file.
    SpritePointer LoadSprite(std::string_view path);

    // The index, read when first asked for. Without it nothing is found by name.
    static constexpr std::string_view IndexPath = "Data/DA_ResourseRecorder";
    const std::vector<ResourceEntry>& Index();
    // The first entry of that short name.
    const ResourceEntry* FindByName(std::string_view name);

private:
    std::map<std::string, SpritePointer, std::less<>> sprites;
    std::vector<ResourceEntry> index;
    bool indexRead = false;
};

} // namespace engine
