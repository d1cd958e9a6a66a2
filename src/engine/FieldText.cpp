/*
 * Turns the texts of a screen into typed field values, one ReadField overload for each type. A
 * text that does not fit leaves a message in the source's error. Colours, pictures and templates
 * are looked up through the current World. Actions take the longest way: each call in the text is
 * split into object, component, operation and arguments, matched against the registered component
 * types and bound to a target, or put off until it is called when no target is found yet.
 */
#include "engine/FieldText.h"

#include "engine/Characters.h"
#include "engine/ComponentType.h"
#include "engine/Log.h"
#include "engine/NumberText.h"
#include "engine/Resources.h"
#include "engine/Template.h"
#include "engine/World.h"

#include <algorithm>
#include <charconv>

namespace engine {

namespace {

// On a bad text the value keeps what it held before.
template<class Number>
void ReadNumberField(FieldSource& source, Number& value, const char* error) {
    if (const auto number = ReadNumber<Number>(source.text)) {
        value = *number;
    } else {
        source.error = error;
    }
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    // Running up to and including the text's size yields empty parts as well: "a,,b" gives three
    // parts, "a," gives two and an empty text gives one. The parts are views, so the text must
    // outlive them.
    for (std::size_t start = 0; start <= text.size();) {
        const std::size_t end = std::min(text.find(separator, start), text.size());
        parts.push_back(Trimmed(text.substr(start, end - start)));
        start = end + 1;
    }
    return parts;
}

// All the numbers of a text that holds nothing else.
std::vector<float> NumbersOf(std::string_view text) {
    std::vector<float> numbers;
    for (std::string_view word : SplitWords(text)) {
        const auto number = ReadNumber<float>(word);
        // One bad word empties the whole list, so the callers' check of the count reports it too.
        if (!number) return {};
        numbers.push_back(*number);
    }
    return numbers;
}

// Goes depth first and leaves out the object's own name, which the caller has to compare.
SceneObject* FindBelow(const SceneObject& object, std::string_view name) {
    if (SceneObject* direct = object.Find(name)) return direct;
    for (int i = 0; i < object.ChildCount(); ++i) {
        if (SceneObject* found = FindBelow(object.Child(i), name)) return found;
    }
    return nullptr;
}

// The component an operation is called on: on the named object, or on the nearest one around the caller,
// or anywhere in the screen.
Component* FindTarget(const FieldSource& source, std::string_view objectName, const ComponentType& type) {
    // With a name given there is no wider search: a missing object, or one without the component,
    // gives null.
    if (!objectName.empty()) {
        const SceneObject* object = source.FindObject(objectName);
        return object ? type.findOn(*object) : nullptr;
    }
    const SceneObject* outermost = source.object;
    for (const SceneObject* each = source.object; each; each = each->Parent()) {
        if (Component* found = type.findOn(*each)) return found;
        outermost = each;
    }
    // The walk upwards has left the top of the tree in outermost. From there a stack visits every
    // object, parents before children; children are pushed last to first so that the first one is
    // looked at first.
    std::vector<const SceneObject*> open{outermost};
    while (!open.empty()) {
        const SceneObject* object = open.back();
        open.pop_back();
        if (Component* found = type.findOn(*object)) return found;
        for (int i = object->ChildCount() - 1; i >= 0; --i) open.push_back(&object->Child(i));
    }
    return nullptr;
}

// For what lives outside of the screen, as managers do: it is looked up when it is called.
Action CallLater(const ComponentType& type, const OperationType& operation,
                 std::vector<std::string> arguments) {
    // Holding the type and operation by reference is fine because they lie in the table of
    // registered types, which keeps its entries in place. The arguments are owned, as the screen's
    // text may be gone by the time of the call.
    return [&type, &operation, arguments = std::move(arguments)] {
        FieldSource source{{}, &World::Current().Root(), {}};
        std::string error;
        Component* target = FindTarget(source, {}, type);
        if (!target) {
            log::Error("nothing to call " + std::string(type.name) + "." + std::string(operation.name) +
                       " on");
            return;
        }
        // The arguments are read anew on each call, now with the root as their object. The error
        // is not looked at here, since ReadCall has already read the same texts once and reported
        // what was wrong.
        operation.bind(source, target, arguments, error)();
    };
}

// Example: "Panel:Shop.Open(3, red)" gives the object "Panel" and the call "Shop.Open(3, red)".
// There the dot is at 4 and the parenthesis at 9 of 17 characters, so the name is the 4 characters
// from 5, "Open", and the arguments are the 6 from 10, "3, red".
Action ReadCall(const FieldSource& source, std::string_view text, std::string& error) {
    const std::size_t colon = text.find(':');
    const std::string_view objectName = colon == std::string_view::npos ? "" : text.substr(0, colon);
    const std::string_view call = colon == std::string_view::npos ? text : text.substr(colon + 1);
    const std::size_t dot = call.find('.');
    const std::size_t open = call.find('(');
    if (dot == std::string_view::npos || (open != std::string_view::npos && !call.ends_with(')'))) {
        error = "is not of the form Component.Operation or Component.Operation(argument)";
        return {};
    }
    const ComponentType* type = FindComponentType(call.substr(0, dot));
    if (!type) {
        error = "names no component";
        return {};
    }
    std::vector<std::string> arguments;
    // Empty parentheses must be left out here, because Split would make one empty argument of them
    // and the operation without arguments would not be found.
    if (open != std::string_view::npos && open + 2 < call.size()) {
        for (std::string_view each : Split(call.substr(open + 1, call.size() - open - 2), ',')) {
            arguments.emplace_back(each);
        }
    }
    // Without parentheses the count is npos, which takes everything after the dot.
    const std::string_view name =
        call.substr(dot + 1, open == std::string_view::npos ? open : open - dot - 1);
    const OperationType* operation = type->FindOperation(name, arguments.size());
    if (!operation) {
        error = "names no operation with " + std::to_string(arguments.size()) + " arguments";
        return {};
    }
    Component* target = FindTarget(source, objectName, *type);
    if (!target && !objectName.empty()) {
        error = "names an object without such a component";
        return {};
    }
    // Binding happens even without a target: it makes an empty action then, but checks the
    // arguments while the screen is being read, so mistakes show up before anyone presses the
    // button.
    const Action bound = operation->bind(source, target, arguments, error);
    return target ? bound : CallLater(*type, *operation, std::move(arguments));
}

} // namespace

// Widens the search step by step: the object and what is below it, then its parent and all below
// that, and so on up. Among objects of the same name, one in the closest surrounding branch
// therefore wins.
SceneObject* FieldSource::FindObject(std::string_view name) const {
    if (name == ".") return object;
    for (SceneObject* around = object; around; around = around->Parent()) {
        if (around->name == name) return around;
        if (SceneObject* found = FindBelow(*around, name)) return found;
    }
    return nullptr;
}

std::vector<std::string_view> SplitWords(std::string_view text) {
    std::vector<std::string_view> words = Split(text, ' ');
    // Several spaces in a row leave empty parts, which are no words.
    std::erase(words, std::string_view{});
    return words;
}

std::optional<Color> ReadHexColor(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return std::nullopt;
    std::uint32_t number = 0;
    const auto [end, fault] = std::from_chars(text.data() + 1, text.data() + text.size(), number, 16);
    // Parsing stops at the first character that is no hex digit, so the end must be compared to
    // turn down "#12G456".
    if (fault != std::errc() || end != text.data() + text.size()) return std::nullopt;
    // Six digits get a full last channel: "#FF8000" becomes 0xFF8000FF, which is read as 1,
    // 128/255, 0 and 1.
    if (text.size() == 7) number = number << 8 | 0xff;
    const auto channel = [&](int shift) { return static_cast<float>(number >> shift & 0xff) / 255; };
    return Color{channel(24), channel(16), channel(8), channel(0)};
}

void ReadField(FieldSource& source, bool& value) {
    // Only the exact words count; anything else sets false along with the error.
    value = source.text == "true";
    if (!value && source.text != "false") source.error = "is neither true nor false";
}

void ReadField(FieldSource& source, int& value) {
    ReadNumberField(source, value, "is no whole number");
}

void ReadField(FieldSource& source, float& value) {
    ReadNumberField(source, value, "is no number");
}

void ReadField(FieldSource& source, double& value) {
    ReadNumberField(source, value, "is no number");
}

void ReadField(FieldSource& source, std::string& value) {
    value = source.text;
}

void ReadField(FieldSource& source, Vec2& value) {
    const std::vector<float> numbers = NumbersOf(source.text);
    if (numbers.size() == 2) {
        value = {numbers[0], numbers[1]};
    } else {
        source.error = "is not 2 numbers";
    }
}

void ReadField(FieldSource& source, Sides& value) {
    const std::vector<float> numbers = NumbersOf(source.text);
    if (numbers.size() == 4) {
        value = {numbers[0], numbers[1], numbers[2], numbers[3]};
    } else if (numbers.size() == 1) {
        value = {numbers[0], numbers[0], numbers[0], numbers[0]};
    } else {
        source.error = "is not 1 number or 4";
    }
}

void ReadField(FieldSource& source, Color& value) {
    // Names of the theme come first, and a hex colour is tried only when none matches.
    if (const Color* named = World::Current().Get<Templates>().FindColor(source.text)) {
        value = *named;
    } else if (const auto hex = ReadHexColor(source.text)) {
        value = *hex;
    } else {
        source.error = "is no colour of the theme";
    }
}

void ReadField(FieldSource& source, SpritePointer& value) {
    Resources& resources = World::Current().Get<Resources>();
    const ResourceEntry* entry = resources.FindByName(source.text);
    value = entry ? resources.LoadSprite(entry->path) : nullptr;
    // An empty text may stand for no picture; a name that is unknown or whose picture does not
    // load is an error.
    if (!value && !source.text.empty()) source.error = "names no picture";
}

void ReadField(FieldSource& source, TemplatePointer& value) {
    const ResourceEntry* entry = World::Current().Get<Resources>().FindByName(source.text);
    value = entry ? World::Current().Get<Templates>().Load(entry->path) : nullptr;
    if (!value) source.error = "names no screen";
}

void ReadField(FieldSource& source, Action& value) {
    // Reading replaces the earlier calls instead of adding to them. Empty parts are skipped, so a
    // semicolon at the end does no harm. A call that cannot be read adds nothing, while the others
    // are still bound; with several mistakes the last message remains.
    value.Clear();
    for (std::string_view call : Split(source.text, ';')) {
        if (!call.empty()) value += ReadCall(source, call, source.error);
    }
}

} // namespace engine
