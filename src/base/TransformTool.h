#pragma once

#include "base/Names.h"

#include <algorithm>
#include <map>
#include <string>
#include <vector>

ENUMERATION(AnchorPresets, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft,
            BottonCenter, BottomRight, BottomStretch, VertStretchLeft, VertStretchRight, VertStretchCenter,
            HorStretchTop, HorStretchMiddle, HorStretchBottom, StretchAll)

ENUMERATION(PivotPresets, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft,
            BottomCenter, BottomRight)

struct TransformTool {
    // The children still exist, and count, until the end of the step.
    static void DestroyChildren(SceneObject& parent);
    static void DestroyChildrenImidiatly(SceneObject& parent);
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
    template<class T>
    static T& AddChild(SceneObject& parent) {
        return parent.AddChild(std::string(T::TypeName)).template Add<T>();
    }
};

// A dictionary that can be stored as two lists side by side.
template<class Key, class Value>
class SerializationDict : public std::map<Key, Value> {
public:
    std::vector<Key> serializationKeys;
    std::vector<Value> serializationValues;

    void Serialize() {
        serializationKeys.clear();
        serializationValues.clear();
        for (const auto& [key, value] : *this) {
            serializationKeys.push_back(key);
            serializationValues.push_back(value);
        }
    }

    // A repeated key takes the later value.
    void Deserialize() {
        this->clear();
        const std::size_t count = std::min(serializationKeys.size(), serializationValues.size());
        for (std::size_t i = 0; i < count; ++i) (*this)[serializationKeys[i]] = serializationValues[i];
    }

    void SyncSerializationKeysAndValues() { serializationKeys.resize(serializationValues.size()); }

    template<class KeyOf>
    void SetSerializationKeys(KeyOf keyOf) {
        SyncSerializationKeysAndValues();
        for (std::size_t i = 0; i < serializationValues.size(); ++i) {
            serializationKeys[i] = keyOf(serializationValues[i]);
        }
    }
};

using SerializationSpriteDict = SerializationDict<std::string, SpritePointer>;
using SerializationEventDict = SerializationDict<std::string, Action>;
