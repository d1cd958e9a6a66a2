/*
 * Keeps the resource index in memory and answers each lookup by walking it in index order. Init
 * must have filled pathRecorders first; until then the lookups here find nothing. Exact names go
 * through Find, labels are sought as part of a name, and either way the entry's resourcePath goes
 * to a Load specialization. The type the caller asks for picks the loader; the kind noted in the
 * index is not consulted. A name that is not in the index comes back as a null pointer, an empty
 * optional, JSON null or an empty text.
 */
#include "base/ResourceManager.h"

#include <algorithm>

COMPONENT(ResourceManager)

namespace {

constexpr std::string_view ResourceFolder = "Assets/Resources/";

} // namespace

// Turns "Assets/Resources/Data/X" into "Data/X"; a path without that folder comes back unchanged.
std::string Path::ToResoursePath(std::string path) {
    // Each search starts at the front again, so a match that an erase has just joined together is
    // removed too.
    for (std::size_t at; (at = path.find(ResourceFolder)) != std::string::npos;)
        path.erase(at, ResourceFolder.size());
    return path;
}

void ResourceManager::Init() {
    // Without this a second Init would list each resource twice.
    pathRecorders.clear();
    for (const engine::ResourceEntry& entry : Files().Index()) {
        // The values go in by position. The first three are all strings, so a changed field order
        // in the struct would still compile and mix them up.
        pathRecorders.push_back({entry.path, entry.line, entry.name, static_cast<ResourseType>(entry.kind)});
    }
}

// The first entry wins when a name occurs twice. The pointer leads into pathRecorders and is valid
// only until that vector changes, as in Init.
const ResoursePathRecorder* ResourceManager::Find(std::string_view name) const {
    const auto found =
        std::find_if(pathRecorders.begin(), pathRecorders.end(),
                     [&](const ResoursePathRecorder& each) { return each.resourseName == name; });
    return found == pathRecorders.end() ? nullptr : &*found;
}

bool ResourceManager::TryGetSpriteResourceByName(std::string_view name, SpritePointer& sprite) {
    const ResoursePathRecorder* entry = Find(name);
    // The caller's sprite is overwritten even on failure: it becomes null when the name is
    // unknown.
    sprite = entry ? Files().LoadSprite(entry->resourcePath) : nullptr;
    return sprite != nullptr;
}

SpritePointer ResourceManager::GetSpriteResourceByName(std::string_view name) {
    SpritePointer sprite = GetResourceByName<SpritePointer>(name);
    // A name missing from the index has already been warned about in GetResourceByName; this line
    // also covers a listed sprite that did not load.
    if (!sprite) engine::log::Warning("DontFindSprite:" + std::string(name) + " In List!");
    return sprite;
}

// The general Load has no body, so a resource type without a specialization here fails to link.
template<>
SpritePointer ResourceManager::Load(std::string_view path) {
    return Files().LoadSprite(path);
}
template<>
TemplatePointer ResourceManager::Load(std::string_view path) {
    return GetWorld().Get<engine::Templates>().Load(std::string(path));
}
template<>
std::optional<std::string> ResourceManager::Load(std::string_view path) {
    return Files().LoadText(path);
}

TemplatePointer ResourceManager::GetTemplateByName(std::string_view name) {
    return GetResourceByName<TemplatePointer>(name);
}
std::optional<std::string> ResourceManager::GetTextByName(std::string_view name) {
    return GetResourceByName<std::optional<std::string>>(name);
}

std::vector<std::pair<std::string, std::string>> ResourceManager::GetTextsByLabel(std::string_view label) {
    std::vector<std::pair<std::string, std::string>> found;
    for (const ResoursePathRecorder& entry : pathRecorders) {
        if (entry.resourseName.find(label) == std::string::npos) continue;
        // A listed text that cannot be loaded is left out, and the warning below comes only if no
        // text remains.
        if (auto text = Files().LoadText(entry.resourcePath)) found.emplace_back(entry.resourseName, *text);
    }
    WarnIfEmpty(found.empty(), label);
    return found;
}

void ResourceManager::WarnIfEmpty(bool empty, std::string_view label) {
    if (empty) engine::log::Warning("找不到此资源！+" + std::string(label));
}

// Takes the first name that merely contains the given one: "Map" finds "BigMap" if that is listed
// earlier. Find, by contrast, compares whole names.
std::string ResourceManager::GetResourcePathByName(std::string_view name) const {
    for (const ResoursePathRecorder& entry : pathRecorders) {
        if (entry.resourseName.find(name) != std::string::npos) return entry.docPath;
    }
    engine::log::Error("找不到此资源！" + std::string(name));
    return {};
}

engine::Json ResourceManager::ReadJsonData(std::string_view name) {
    const std::optional<std::string> text = GetTextByName(name);
    return text ? Parse(name, *text) : nullptr;
}

// The name serves only the log message. A text that is literally null gives the same result as a
// broken one, but without a log line.
engine::Json ResourceManager::Parse(std::string_view name, const std::string& text) {
    try {
        return engine::ParseJson(text);
    } catch (const engine::JsonError& error) {
        engine::log::Error(std::string(name) + ": " + error.what());
        return nullptr;
    }
}
