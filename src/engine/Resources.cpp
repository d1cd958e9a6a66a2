/*
 * Turns short paths into files below the asset folder and keeps what it learns from them. Sprites
 * are made from the size in a picture's header, without reading its pixels, and are cached by
 * path. The index is parsed line by line at the first request, and FindByName searches the result.
 */
#include "engine/Resources.h"

#include "engine/Disk.h"

#include <algorithm>
#include <array>
#include <fstream>
#include <sstream>

namespace engine {

namespace {

// Files of this folder are drawn finer than they are shown: so many pixels a canvas unit.
constexpr std::string_view FineFolder = "ArtsResources/Inline/";
constexpr float FinePixels = 4;

std::string NameOf(std::string_view path) {
    return std::string(path.substr(path.find_last_of('/') + 1));
}

// The size stands at a fixed place at the beginning of every PNG file.
std::optional<Vec2> ReadPictureSize(const std::filesystem::path& file) {
    std::array<unsigned char, 24> head{};
    std::ifstream stream(file, std::ios::binary);
    if (!stream.read(reinterpret_cast<char*>(head.data()), head.size())) return std::nullopt;
    // The four bytes are put together with the highest first: 0, 0, 1, 44 give 300.
    const auto number = [&](std::size_t at) {
        return static_cast<float>(head[at] << 24 | head[at + 1] << 16 | head[at + 2] << 8 | head[at + 3]);
    };
    return Vec2{number(16), number(20)};
}

} // namespace

Resources::Resources(World&) {}

const std::filesystem::path& Resources::Folder() {
    static const std::filesystem::path folder = ASSETS_DIR;
    return folder;
}

std::optional<std::string> Resources::LoadText(std::string_view path) const {
    for (const char* ending : {".xml", ".json", ".txt", ".event"}) {
        if (auto text = FileDisk().Read(Folder() / (std::string(path) + ending))) return text;
    }
    return std::nullopt;
}

SpritePointer Resources::LoadSprite(std::string_view path) {
    if (const auto known = sprites.find(path); known != sprites.end()) return known->second;
    const std::optional<Vec2> pixels = ReadPictureSize(Folder() / (std::string(path) + ".png"));
    SpritePointer sprite;
    if (pixels) {
        // A picture 400 pixels wide in the fine folder becomes 100 units wide, elsewhere 400.
        const float density = path.starts_with(FineFolder) ? FinePixels : 1;
        sprite =
            std::make_shared<Sprite>(Sprite{NameOf(path), std::string(path), *pixels / density, *pixels});
    }
    // A missing picture is kept as an empty pointer too, so its file is not looked for again.
    return sprites.emplace(path, std::move(sprite)).first->second;
}

std::optional<ResourceEntry> ResourceEntry::Read(std::string_view line) {
    constexpr std::string_view folder = "Assets/Resources/";
    // For a blank line npos + 1 wraps to 0, which leaves an empty line and so no entry.
    line = line.substr(0, line.find_last_not_of(" \t\r\n") + 1);
    // The first dot counts, not the last: "a.b.png" has the ending "b.png" and becomes Text.
    const std::size_t dot = line.find('.');
    if (dot == std::string_view::npos) return std::nullopt;
    const std::string_view ending = line.substr(dot + 1);
    ResourceEntry entry;
    entry.line = line;
    entry.path = line.substr(0, dot);
    entry.name = entry.path.substr(entry.path.find_last_of('/') + 1);
    if (entry.path.starts_with(folder)) entry.path.erase(0, folder.size());
    entry.kind = ending == "screen" ? Kind::Template : ending == "png" ? Kind::Sprite : Kind::Text;
    return entry;
}

const std::vector<ResourceEntry>& Resources::Index() {
    if (indexRead) return index;
    // Set before reading, so a missing index is not tried again at each call.
    indexRead = true;
    std::istringstream lines(LoadText(IndexPath).value_or(""));
    for (std::string line; std::getline(lines, line);) {
        if (auto entry = ResourceEntry::Read(line)) index.push_back(std::move(*entry));
    }
    return index;
}

const ResourceEntry* Resources::FindByName(std::string_view name) {
    // The first call to Index() may fill the vector; after that its iterators stay good.
    const auto found = std::find_if(Index().begin(), Index().end(),
                                    [&](const ResourceEntry& entry) { return entry.name == name; });
    return found == index.end() ? nullptr : &*found;
}

} // namespace engine
