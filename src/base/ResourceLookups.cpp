// What the resource manager can find beyond what the game asks it for.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/XmlElement.h"
#include "engine/Disk.h"

// A line the engine cannot read as an index entry gives nullopt, which PathOnDisk skips.
std::optional<ResoursePathRecorder> ResourceManager::PathToRecorder(std::string_view line) {
    const std::optional<engine::ResourceEntry> entry = engine::ResourceEntry::Read(line);
    if (!entry) return std::nullopt;
    return ResoursePathRecorder{entry->path, entry->line, entry->name,
                                static_cast<ResourseType>(entry->kind)};
}

// The name comes by value because each matched label is cut out of it before the next is sought.
// With the labels "ab" and "bc", the name "abc" fails: once "ab" is gone, only "c" is left.
bool ResourceManager::HasAll(std::string name, const std::vector<std::string>& labels) {
    for (const std::string& label : labels) {
        if (name.find(label) == std::string::npos) return false;
        // Two labels cannot share letters.
        name = Expand::Replace(name, label, "");
    }
    // The loop also ends without a miss when there are no labels. Without this test an empty list
    // would match the first resource.
    return !labels.empty();
}

// Parses the index text on each call instead of using pathRecorders, so it does not depend on
// Init. The name must equal the whole short name.
std::optional<std::string> ResourceManager::PathOnDisk(std::string_view name) const {
    const auto index = Files().LoadText(Path::ToResoursePath(std::string(Path::ResourseRecorderPath)));
    for (const std::string& line : Expand::Split(index.value_or(""), "\n")) {
        const std::optional<ResoursePathRecorder> entry = PathToRecorder(line);
        if (entry && entry->resourseName == name) return entry->resourcePath;
    }
    WarnIfEmpty(true, name);
    return std::nullopt;
}

// A missing file and a text that does not parse both give JSON null; Parse writes the log line for
// the second case.
engine::Json ResourceManager::ReadJsonDataInEditor(const std::string& file) {
    if (const std::optional<std::string> text = engine::FileDisk().Read(file)) return Parse(file, *text);
    engine::log::Error("there is no file " + file);
    return nullptr;
}

std::optional<XmlElement> ResourceManager::ReadXmlData(std::string_view name) const {
    // The lookup returns the whole index line, not resourcePath: the file is opened directly here,
    // so its ending is needed.
    const std::string path = Path::ToResoursePath(GetResourcePathByName(name));
    if (path.empty()) return std::nullopt;
    try {
        return XmlElement::Parse(path,
                                 engine::FileDisk().Read(engine::Resources::Folder() / path).value_or(""));
    } catch (const XmlError& error) {
        engine::log::Error(error.what());
        return std::nullopt;
    }
}

void ResourceManager::DestroyAllChidren(SceneObject& parent) {
    // A copy of the list, so that the loop does not walk a container that destroying a child may
    // change.
    const std::vector<SceneObject*> children = parent.Children();
    for (auto child = children.rbegin(); child != children.rend(); ++child) (*child)->DestroyNow();
}
