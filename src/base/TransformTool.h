#pragma once

#include "base/Expand.h"
#include "base/Names.h"
#include "engine/Characters.h"
#include "engine/FieldText.h"

#include <algorithm>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace engine {
class Image;
}

ENUMERATION(AnchorPresets, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft,
            BottonCenter, BottomRight, BottomStretch, VertStretchLeft, VertStretchRight, VertStretchCenter,
            HorStretchTop, HorStretchMiddle, HorStretchBottom, StretchAll)

ENUMERATION(PivotPresets, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft,
            BottomCenter, BottomRight)

struct TransformTool {
    // The children still exist, and count, until the end of the step.
    static void DestroyChildren(SceneObject& parent);
    static void DestroyChildrenImidiatly(SceneObject& parent);
    // A new child, made from a template and called as that is unless it gets a name.
    static SceneObject& AddChild(SceneObject& parent, const engine::Template& made,
                                 const std::string& name = "");
};

// Places a rectangle by presets and by the distance of its edges.
struct RectTransformTool {
    static void SetAnchor(SceneObject& rectangle, AnchorPresets preset, int x = 0, int y = 0);
    static void SetPivot(SceneObject& rectangle, PivotPresets preset);
    static void SetLeft(SceneObject& rectangle, float left);
    static void SetRight(SceneObject& rectangle, float right);
    static void SetTop(SceneObject& rectangle, float top);
    static void SetBottom(SceneObject& rectangle, float bottom);
};

struct SceneObjectExtensions {
    // In the middle of its parent, or where new objects lie, in the middle of the screen.
    template<class T>
    static T& AddChild(SceneObject& parent, bool keepWorldPosition = false) {
        SceneObject& child = parent.AddChild(std::string(T::TypeName));
        if (keepWorldPosition) child.SetWorldPosition({});
        return child.template Add<T>();
    }
    static engine::Image& AddImage(SceneObject& object, SpritePointer sprite);
};

// A dictionary that can be stored as two lists side by side.
template<class Key, class Value>
class SerializationDict : public std::map<Key, Value> {
public:
    std::vector<Key> serializationKeys;
    // Nothing before it was stored
    std::optional<std::vector<Value>> serializationValues;

    void Serialize() {
        serializationKeys.clear();
        serializationValues.emplace();
        for (const auto& [key, value] : *this) {
            serializationKeys.push_back(key);
            serializationValues->push_back(value);
        }
    }

    // A repeated key takes the later value. Without stored values it stays as it is.
    void Deserialize() {
        if (!serializationValues) return;
        this->clear();
        const std::size_t count = std::min(serializationKeys.size(), serializationValues->size());
        for (std::size_t i = 0; i < count; ++i) (*this)[serializationKeys[i]] = (*serializationValues)[i];
    }

    void SyncSerializationKeysAndValues() {
        if (serializationValues) serializationKeys.resize(serializationValues->size());
    }

    template<class KeyOf>
    void SetSerializationKeys(KeyOf keyOf) {
        SyncSerializationKeysAndValues();
        if (serializationValues)
            std::ranges::transform(*serializationValues, serializationKeys.begin(), keyOf);
    }
};

using SerializationSpriteDict = SerializationDict<std::string, SpritePointer>;
using SerializationEventDict = SerializationDict<std::string, Action>;

// In a screen: eventDict="Wait = ClockPanel.Wait | Help = ClockPanel.ShowHelp".
template<class Value>
void ReadField(engine::FieldSource& source, SerializationDict<std::string, Value>& dictionary) {
    dictionary.clear();
    for (const std::string& entry : Expand::Split(source.text, "|")) {
        const std::size_t middle = entry.find('=');
        if (middle == std::string::npos) {
            source.error = "names no value for \"" + entry + "\"";
            return;
        }
        engine::FieldSource value = source;
        value.text = engine::Trimmed(std::string_view(entry).substr(middle + 1));
        ReadField(value, dictionary[std::string(engine::Trimmed(std::string_view(entry).substr(0, middle)))]);
        if (!value.error.empty()) source.error = value.error;
    }
}
