#pragma once

#include "engine/Sprite.h"
#include "engine/World.h"

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// The files that ship with the game, asked for by their path without ending and by what they are.
class Resources : public Service {
public:
    explicit Resources(World& world);

    // Where the resources lie: the folder of the build, unless a program says otherwise.
    static void UseFolder(std::filesystem::path folder);
    static const std::filesystem::path& Folder();

    // The whole text of a table or list.
    std::optional<std::string> LoadText(std::string_view path) const;
    // The same picture is the same pointer each time; nothing when there is no such file.
    SpritePointer LoadSprite(std::string_view path);
    bool HasTemplate(std::string_view path) const;

    // Finds a picture, or the path of a template, by short name: set by whoever keeps the index.
    std::function<SpritePointer(std::string_view)> findSprite;
    std::function<std::string(std::string_view)> findTemplatePath;

private:
    std::map<std::string, SpritePointer, std::less<>> sprites;
};

} // namespace engine
