#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "engine/JsonText.h"
#include "engine/Record.h"
#include "engine/Resources.h"
#include "engine/Template.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class XmlElement;

ENUMERATION(ResourseType, Template = 0, Sprite = 1, Text = 2)

// One line of the resource index.
struct ResoursePathRecorder {
    // What the engine loads: the path without its ending.
    std::string resourcePath;
    // The whole line.
    std::string docPath;
    // The short name: the file's name without its ending.
    std::string resourseName;
    ResourseType resourseType = ResourseType::Text;
};

struct Path {
    static constexpr std::string_view ResourseRecorderPath = "Assets/Resources/Data/DA_ResourseRecorder";

    static std::string ToResoursePath(std::string path);
};

// Finds everything that ships with the game by its short name, or by a label within the name.
class ResourceManager : public MonoSingleton<ResourceManager>, public ISaveAndLoad {
public:
    std::vector<ResoursePathRecorder> pathRecorders;

    int GetPriot() const override { return 99; }
    void Init() override;

    SpritePointer GetSpriteResourceByName(std::string_view name);
    // The same without a word in the log when there is none.
    bool TryGetSpriteResourceByName(std::string_view name, SpritePointer& sprite);
    TemplatePointer GetTemplateByName(std::string_view name);
    std::optional<std::string> GetTextByName(std::string_view name);
    // Every resource of that kind whose name contains the label, in index order; for a component, the
    // templates that carry it.
    template<class Resource>
    std::vector<Resource> GetResourcesByLabel(std::string_view label) {
        std::vector<Resource> found;
        for (const ResoursePathRecorder& entry : pathRecorders) {
            if (entry.resourseName.find(label) == std::string::npos) continue;
            if (Resource one = Load<Resource>(entry.resourcePath)) found.push_back(std::move(one));
        }
        WarnIfEmpty(found.empty(), label);
        return found;
    }
    template<std::derived_from<Component> T>
    std::vector<TemplatePointer> GetResourcesByLabel(std::string_view label) {
        auto found = GetResourcesByLabel<TemplatePointer>(label);
        if (std::erase_if(found, [](const TemplatePointer& each) { return !each->Look<T>(); }))
            WarnIfEmpty(found.empty(), label);
        return found;
    }
    // The texts of that label, with their short names.
    std::vector<std::pair<std::string, std::string>> GetTextsByLabel(std::string_view label);
    std::string GetResourcePathByName(std::string_view name) const;
    // A JSON table; null, with a line in the log, when there is none or it cannot be read.
    engine::Json ReadJsonData(std::string_view name);
    // Its rows. The columns name those that are called otherwise in the record.
    template<class Row>
    std::vector<Row> ReadTable(std::string_view name, const engine::Columns& columns = {}) {
        return engine::ReadTable<Row>(name, ReadJsonData(name), columns);
    }

    // For whoever builds on it. A resource is a SpritePointer, a TemplatePointer, or the std::optional of a
    // text: each reads as nothing when there is none.
    template<class Resource>
    Resource GetResourceByName(std::string_view name) {
        const ResoursePathRecorder* entry = Find(name);
        WarnIfEmpty(!entry, name);
        return entry ? Load<Resource>(entry->resourcePath) : Resource{};
    }
    // Everything of that kind in the place of that name.
    template<class Resource>
    std::vector<Resource> GetAllResourceByName(std::string_view name) {
        Resource one = GetResourceByName<Resource>(name);
        return one ? std::vector{std::move(one)} : std::vector<Resource>{};
    }
    // The first one whose name has all the labels, side by side.
    template<class Resource>
    Resource GetResourcesByLabel(const std::vector<std::string>& labels) {
        for (const ResoursePathRecorder& entry : pathRecorders) {
            if (!HasAll(entry.resourseName, labels)) continue;
            if (Resource found = Load<Resource>(entry.resourcePath)) return found;
        }
        WarnIfEmpty(true, labels.empty() ? "" : labels.front());
        return {};
    }
    // Looks into the index as it is on the disk now.
    template<class Resource>
    Resource GetResourceByNameEditor(std::string_view name) {
        const std::optional<std::string> path = PathOnDisk(name);
        return path ? Load<Resource>(*path) : Resource{};
    }
    static std::optional<ResoursePathRecorder> PathToRecorder(std::string_view line);
    // Any file of this computer, and a table that ships with the game. Null and nothing, with a line in the
    // log, when it cannot be read.
    static engine::Json ReadJsonDataInEditor(const std::string& file);
    std::optional<XmlElement> ReadXmlData(std::string_view name) const;
    // At once, the last one first.
    static void DestroyAllChidren(SceneObject& parent);

    DESCRIBE(ResourceManager, void)

private:
    template<class Resource>
    Resource Load(std::string_view path);
    static bool HasAll(std::string name, const std::vector<std::string>& labels);
    std::optional<std::string> PathOnDisk(std::string_view name) const;
    static engine::Json Parse(std::string_view name, const std::string& text);
    const ResoursePathRecorder* Find(std::string_view name) const;
    static void WarnIfEmpty(bool empty, std::string_view label);

    engine::Resources& Files() const { return GetWorld().Get<engine::Resources>(); }
};

template<>
SpritePointer ResourceManager::Load(std::string_view path);
template<>
TemplatePointer ResourceManager::Load(std::string_view path);
template<>
std::optional<std::string> ResourceManager::Load(std::string_view path);
