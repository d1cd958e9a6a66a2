#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "engine/JsonText.h"
#include "engine/Resources.h"
#include "engine/Template.h"

#include <string>
#include <string_view>
#include <vector>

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
    // Every template whose name contains the label and which carries such a component, in index order.
    template<class T>
    std::vector<TemplatePointer> GetResourcesByLabel(std::string_view label) {
        std::vector<TemplatePointer> found = GetTemplatesByLabel(label);
        std::erase_if(found, [](const TemplatePointer& each) { return !each->Look<T>(); });
        WarnIfEmpty(found.empty(), label);
        return found;
    }
    // The texts of that label, with their short names.
    std::vector<std::pair<std::string, std::string>> GetTextsByLabel(std::string_view label);
    std::string GetResourcePathByName(std::string_view name) const;
    // A JSON table; null, with a line in the log, when there is none or it cannot be read.
    engine::Json ReadJsonData(std::string_view name);

    DESCRIBE(ResourceManager, void)

private:
    const ResoursePathRecorder* Find(std::string_view name) const;
    std::vector<TemplatePointer> GetTemplatesByLabel(std::string_view label);
    static void WarnIfEmpty(bool empty, std::string_view label);

    engine::Resources& Files() const { return GetWorld().Get<engine::Resources>(); }
};
