#pragma once

#include "engine/Callback.h"
#include "engine/Describe.h"
#include "engine/Geometry.h"
#include "engine/SceneObject.h"
#include "engine/Sprite.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Template;
using TemplatePointer = std::shared_ptr<const Template>;

// A field's text in a screen, and where it stands: names in it are looked up from there.
struct FieldSource {
    std::string_view text;
    SceneObject* object = nullptr;
    // What is wrong with the text; empty when nothing is.
    std::string error;

    // The nearest object of that name: below this one first, then below each object around it.
    // "Seats/3" goes down a level.
    SceneObject* FindObject(std::string_view name) const;
};

// Values that a screen can write. Each sets the source's error when the text is none.
void ReadField(FieldSource& source, bool& value);
void ReadField(FieldSource& source, int& value);
void ReadField(FieldSource& source, float& value);
void ReadField(FieldSource& source, double& value);
void ReadField(FieldSource& source, std::string& value);
void ReadField(FieldSource& source, Vec2& value);
// Four numbers in the order left, top, right, bottom; or one for all sides.
void ReadField(FieldSource& source, Sides& value);
void ReadField(FieldSource& source, Color& value);
void ReadField(FieldSource& source, SpritePointer& value);
void ReadField(FieldSource& source, TemplatePointer& value);
// "Panel.Close", "Window:UIAnimation.MoveIn(从下)", several with ";" between them.
void ReadField(FieldSource& source, Action& value);

std::vector<std::string_view> SplitWords(std::string_view text);
// "#RRGGBB", or with the opacity "#RRGGBBAA".
std::optional<Color> ReadHexColor(std::string_view text);

template<Enumeration Enum>
void ReadField(FieldSource& source, Enum& value) {
    if (const auto found = ValueOf<Enum>(source.text)) {
        value = *found;
    } else {
        source.error = "is no " + std::string(EnumerationName(Enum{}));
    }
}

inline void ReadField(FieldSource& source, Ref<SceneObject>& value) {
    value = source.FindObject(source.text);
    if (!value) source.error = "names no object of this screen";
}

// The component on the named object, or below it.
template<class T>
void ReadField(FieldSource& source, Ref<T>& value) {
    const SceneObject* object = source.FindObject(source.text);
    if (!object) {
        source.error = "names no object of this screen";
    } else if (T* component = object->GetBelow<T>(true)) {
        value = component;
    } else {
        source.error = "names an object without such a component";
    }
}

// Several names with spaces between them; "Seats/*" for all children of an object.
template<class T>
void ReadField(FieldSource& source, std::vector<T>& values) {
    values.clear();
    const std::string_view whole = source.text;
    const auto readOne = [&](SceneObject* from, std::string_view text) {
        FieldSource one{text, from, {}};
        ReadField(one, values.emplace_back());
        if (!one.error.empty()) source.error = "\"" + std::string(text) + "\" " + one.error;
    };
    for (std::string_view word : SplitWords(whole)) {
        if (!word.ends_with("/*")) {
            readOne(source.object, word);
            continue;
        }
        SceneObject* parent = source.FindObject(word.substr(0, word.size() - 2));
        if (!parent) source.error = "names no object of this screen";
        // Siblings may share a name, so each is looked up as itself.
        for (SceneObject* child : parent ? parent->Children() : std::vector<SceneObject*>{})
            readOne(child, ".");
    }
}

} // namespace engine
