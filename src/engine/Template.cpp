/*
 * Turns screen and theme files into plans, and plans into objects. A Reader parses the XML and
 * lays template, styles and the element's own words over each other in one ObjectPlan; field
 * values stay text, each with its place in the file. Build then makes the whole tree from the plan
 * and only afterwards reads the texts into the components. Templates keeps the loaded plans,
 * styles and colours, and sees to it that the theme is read before the first screen that Load or
 * Read asks for.
 */
#include "engine/Template.h"

#include "engine/Button.h"
#include "engine/ComponentType.h"
#include "engine/Disk.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Text.h"

#include <pugixml.hpp>

#include <algorithm>
#include <set>

namespace engine {

using detail::ComponentPlan;
using detail::FieldPlan;
using detail::ObjectPlan;
using detail::SourcePlace;

namespace {

std::string Describe(const SourcePlace& place, const std::string& what) {
    return *place.file + ":" + std::to_string(place.line) + ": " + what;
}

// The first component that is of that kind or derived from it, on the planned object or below it.
template<class T>
ComponentPlan* FindPlan(ObjectPlan& plan, bool below) {
    for (ComponentPlan& component : plan.components) {
        // A plan knows only the type, so a sample is made to ask whether it is a T or derived from
        // it. The result points into the plan's own vector and holds until a component or child is
        // added there.
        const std::unique_ptr<Component> sample = component.type->make();
        if (dynamic_cast<T*>(sample.get())) return &component;
    }
    for (ObjectPlan& child : plan.children) {
        if (!below) break;
        if (ComponentPlan* found = FindPlan<T>(child, true)) return found;
    }
    return nullptr;
}

void SetField(ComponentPlan& component, FieldPlan field) {
    // A component holds each field once, and the last word wins. The place in the file is replaced
    // along with the text, so an error names the line that counted.
    const auto same = std::find_if(component.fields.begin(), component.fields.end(),
                                   [&](const FieldPlan& each) { return each.field == field.field; });
    if (same == component.fields.end()) {
        component.fields.push_back(std::move(field));
    } else {
        *same = std::move(field);
    }
}

// "top left", "bottom wide", "fill", "middle": a share of the parent on each axis.
bool ReadAnchor(std::string_view text, Placement& placement) {
    // Each word sets one axis and leaves the other as it was. The pivot goes to the same side as
    // the anchors, so that a position is measured from edge to edge.
    struct Anchor {
        std::string_view word;
        float Vec2::* axis;
        float min, max, pivot;
    };
    constexpr Anchor anchors[] = {
        {"left", &Vec2::x, 0, 0, 0},    {"center", &Vec2::x, 0.5f, 0.5f, 0.5f},
        {"right", &Vec2::x, 1, 1, 1},   {"wide", &Vec2::x, 0, 1, 0.5f},
        {"bottom", &Vec2::y, 0, 0, 0},  {"middle", &Vec2::y, 0.5f, 0.5f, 0.5f},
        {"top", &Vec2::y, 1, 1, 1},     {"high", &Vec2::y, 0, 1, 0.5f},
        {"fill", &Vec2::x, 0, 1, 0.5f}, {"fill", &Vec2::y, 0, 1, 0.5f},
    };
    for (std::string_view word : SplitWords(text)) {
        bool known = false;
        // The loop runs on after a match because "fill" stands in the table twice, once for each
        // axis.
        for (const Anchor& anchor : anchors) {
            if (anchor.word != word) continue;
            known = true;
            placement.anchorMin.*anchor.axis = anchor.min;
            placement.anchorMax.*anchor.axis = anchor.max;
            placement.pivot.*anchor.axis = anchor.pivot;
        }
        if (!known) return false;
    }
    return true;
}

bool IsWide(const Placement& placement) {
    // Anchors that differ stretch the object with its parent; its size on that axis is then an
    // addition to the parent's share, not a width.
    return placement.anchorMin.x != placement.anchorMax.x;
}
bool IsHigh(const Placement& placement) {
    return placement.anchorMin.y != placement.anchorMax.y;
}

void SetInset(Placement& placement, const Sides& inset) {
    if (IsWide(placement)) {
        // Left 10 and right 30 with a pivot of 0.5 give a size of -40 and a position of 10 - 20 =
        // -10. In a parent 200 wide the object is 160 wide and reaches from 10 to 170. The pivot
        // is used as it stands at this moment, so one given in the same element has to be written
        // before the inset.
        placement.size.x = -inset.left - inset.right;
        placement.position.x = inset.left + placement.size.x * placement.pivot.x;
    }
    if (IsHigh(placement)) {
        placement.size.y = -inset.top - inset.bottom;
        placement.position.y = inset.bottom + placement.size.y * placement.pivot.y;
    }
}

} // namespace

// Turns the text of one file into plans.
class Templates::Reader {
public:
    // The text is held by reference and must outlive the reader. The file name is shared, because
    // the plans keep it in their places after the reader is gone.
    Reader(Templates& templates, const std::string& file, const std::string& text, bool isTheme)
        : templates(templates), file(std::make_shared<const std::string>(file)), text(text),
          isTheme(isTheme) {}

    std::vector<std::string> errors;

    // False means that there is no plan at all: the text is not XML, or its root is wrong. Other
    // mistakes are gathered in errors while reading goes on, and the result is still true.
    bool ReadScreen(ObjectPlan& plan) {
        const pugi::xml_node root = Parse();
        if (!root) return false;
        if (std::string_view(root.name()) != "object") {
            Fail(root, "a screen begins with <object>");
            return false;
        }
        plan = ReadObject(root);
        return true;
    }

    void ReadTheme() {
        // After a parse error the node is null and has no children, so the loop does nothing and
        // only the error remains.
        for (const pugi::xml_node node : Parse().children()) {
            const std::string_view kind = node.name();
            const std::string name = node.attribute("name").value();
            if (kind == "color") {
                FieldSource source{node.attribute("value").value(), nullptr, {}};
                ReadField(source, templates.colors[name]);
                if (!source.error.empty()) Fail(node, "the colour " + name + " " + source.error);
            } else if (kind == "style") {
                // Styles are looked up while the file is read, so one style may build on another
                // that stands above it or came from an earlier file.
                ObjectPlan style = ReadObject(node);
                // ReadObject took the name attribute for the name of an object; here it is only
                // the key of the style.
                style.name.clear();
                templates.styles[name] = std::move(style);
            } else if (node.type() == pugi::node_element) {
                Fail(node, "a theme holds <color> and <style>");
            }
        }
    }

private:
    pugi::xml_node Parse() {
        const pugi::xml_parse_result result =
            document.load_buffer(text.data(), text.size(), pugi::parse_default, pugi::encoding_utf8);
        if (!result) {
            errors.push_back(engine::Describe({file, LineAt(result.offset)}, result.description()));
            return {};
        }
        return document.document_element();
    }

    int LineAt(std::ptrdiff_t offset) const {
        const auto end =
            text.begin() + std::min<std::ptrdiff_t>(offset, static_cast<std::ptrdiff_t>(text.size()));
        return 1 + static_cast<int>(std::count(text.begin(), end, '\n'));
    }

    SourcePlace PlaceOf(pugi::xml_node node) const { return {file, LineAt(node.offset_debug())}; }
    void Fail(pugi::xml_node node, const std::string& what) {
        errors.push_back(engine::Describe(PlaceOf(node), what));
    }

    // The order decides who wins: first the template, then the styles from left to right, then
    // what the element says itself.
    ObjectPlan ReadObject(pugi::xml_node node) {
        ObjectPlan plan;
        if (const pugi::xml_attribute base = node.attribute("template")) {
            if (const TemplatePointer other = FindTemplate(base.value())) {
                // This is a copy, so changes made by the element leave the template as it is for
                // others.
                plan = other->plan;
            } else {
                Fail(node, "there is no template \"" + std::string(base.value()) + "\"");
            }
        }
        for (const std::string_view style : SplitWords(node.attribute("style").value())) {
            const auto found = templates.styles.find(style);
            if (found == templates.styles.end()) {
                Fail(node, "there is no style \"" + std::string(style) + "\"");
            } else {
                Merge(plan, found->second);
            }
        }
        ReadOwn(node, plan);
        return plan;
    }

    TemplatePointer FindTemplate(std::string_view name) {
        // The error in the source is dropped, since the caller reports a missing template with the
        // line of its element.
        FieldSource source{name, nullptr, {}};
        TemplatePointer found;
        ReadField(source, found);
        return found;
    }

    // A further style on the same object: its components join or add to those that are there.
    static void Merge(ObjectPlan& plan, const ObjectPlan& style) {
        // A plan without components and children takes over the whole style, with placement,
        // scale, angle and active state, and keeps only its name. Otherwise those stay as they
        // are, and the style gives just its components and children. With "a b", where a brings an
        // Image, the placement comes from a.
        if (plan.components.empty() && plan.children.empty()) {
            const std::string name = plan.name;
            plan = style;
            plan.name = name;
            return;
        }
        for (const ComponentPlan& component : style.components) {
            ComponentPlan& target = ComponentOf(plan, *component.type);
            for (const FieldPlan& field : component.fields) SetField(target, field);
        }
        plan.children.insert(plan.children.end(), style.children.begin(), style.children.end());
    }

    static ComponentPlan& ComponentOf(ObjectPlan& plan, const ComponentType& type) {
        // An object has at most one planned component of each exact type; a derived type counts as
        // another. The reference holds until the next component is added, as that may move the
        // vector's contents.
        const auto same = std::find_if(plan.components.begin(), plan.components.end(),
                                       [&](const ComponentPlan& each) { return each.type == &type; });
        if (same != plan.components.end()) return *same;
        plan.components.push_back({&type, {}});
        return plan.components.back();
    }

    // What the element says itself. A child with the name of one that a style or template brought changes
    // that one.
    void ReadOwn(pugi::xml_node node, ObjectPlan& plan) {
        ReadAttributes(node, plan);
        // Only the children that were there before the loop can be changed by name. Two new
        // children of the same name in one element stay two objects.
        const std::size_t inherited = plan.children.size();
        for (const pugi::xml_node child : node.children()) {
            if (child.type() != pugi::node_element) continue;
            if (std::string_view(child.name()) != "object") {
                ReadComponent(child, plan);
                continue;
            }
            const std::string name = child.attribute("name").value();
            // The end is worked out anew for each child, because push_back may have moved the
            // vector.
            const auto end = plan.children.begin() + static_cast<std::ptrdiff_t>(inherited);
            const auto same = std::find_if(plan.children.begin(), end, [&](const ObjectPlan& each) {
                return !name.empty() && each.name == name;
            });
            if (same == end) {
                plan.children.push_back(ReadObject(child));
            } else {
                // ReadOwn works on the inherited child in place, so what the element does not
                // mention stays.
                ReadOwn(child, *same);
            }
        }
        // Shortcuts come last, since the component they fill may be written inside this very
        // element. For the same reason they win over a field given there.
        ReadShortcuts(node, plan);
    }

    void ReadAttributes(pugi::xml_node node, ObjectPlan& plan) {
        Placement& placement = plan.placement;
        const pugi::xml_attribute anchor = node.attribute("anchor");
        // The anchor is read before all other attributes, wherever it is written, because size, at
        // and inset depend on it.
        if (anchor && !ReadAnchor(anchor.value(), placement))
            Fail(node, "there is no anchor \"" + std::string(anchor.value()) + "\"");
        for (const pugi::xml_attribute attribute : node.attributes()) ReadAttribute(node, attribute, plan);
        // What fills its parent is as large as that unless an inset says otherwise.
        if (anchor && !node.attribute("inset")) {
            // The default size of 100 would make a stretched object 100 units larger than its
            // parent. Zero makes it fit exactly, and also drops an "at" on that axis.
            if (IsWide(placement)) placement.size.x = placement.position.x = 0;
            if (IsHigh(placement)) placement.size.y = placement.position.y = 0;
        }
    }

    void ReadAttribute(pugi::xml_node node, pugi::xml_attribute attribute, ObjectPlan& plan) {
        // These are taken care of by ReadAttributes, ReadObject and ReadShortcuts; without the
        // list they would be reported as unknown.
        constexpr std::string_view readElsewhere[] = {"anchor", "style",  "template",
                                                      "text",   "sprite", "click"};
        Placement& placement = plan.placement;
        const std::string name = attribute.name();
        // The type of the value chooses how the text is read. A failure is reported here with
        // attribute and text, so callers need only stop.
        const auto read = [&](auto& value) {
            FieldSource source{attribute.value(), nullptr, {}};
            ReadField(source, value);
            if (source.error.empty()) return true;
            Fail(node, name + "=\"" + attribute.value() + "\" " + source.error);
            return false;
        };
        if (name == "name") {
            read(plan.name);
        } else if (name == "active") {
            read(plan.active);
        } else if (name == "scale") {
            read(plan.scale);
        } else if (name == "angle") {
            read(plan.angle);
        } else if (name == "pivot") {
            read(placement.pivot);
        } else if (name == "size") {
            Vec2 size;
            if (!read(size)) return;
            // On a stretched axis the size is a margin, so the number given for it is passed over.
            if (!IsWide(placement)) placement.size.x = size.x;
            if (!IsHigh(placement)) placement.size.y = size.y;
        } else if (name == "at") {
            // Inwards from the edge it is anchored to; from the middle to the right and down.
            Vec2 at;
            if (!read(at)) return;
            // "20 10" becomes (-20, -10) at the top right, (20, 10) at the bottom left and (20,
            // -10) in the middle, as y points upwards.
            placement.position.x = placement.anchorMin.x == 1 ? -at.x : at.x;
            placement.position.y = placement.anchorMax.y == 0 ? at.y : -at.y;
        } else if (name == "inset") {
            Sides inset;
            if (!read(inset)) return;
            if (!IsWide(placement) && !IsHigh(placement))
                Fail(node, "an inset needs an anchor that is wide, high or fill");
            SetInset(placement, inset);
        } else if (std::ranges::find(readElsewhere, name) == std::end(readElsewhere)) {
            Fail(node, "an object has no \"" + name + "\"");
        }
    }

    void ReadComponent(pugi::xml_node node, ObjectPlan& plan) {
        const ComponentType* type = FindComponentType(node.name());
        if (!type) {
            Fail(node, "there is no component " + std::string(node.name()));
            return;
        }
        // If a style or template brought this component already, the element changes its fields
        // and adds no second one.
        ComponentPlan& component = ComponentOf(plan, *type);
        for (const pugi::xml_attribute attribute : node.attributes()) {
            AddField(node, component, attribute.name(), attribute.value());
        }
    }

    void AddField(pugi::xml_node node, ComponentPlan& component, std::string_view name, std::string value) {
        // Only the name is checked now. The value may name an object that has not been read yet,
        // so it stays text until Build.
        const FieldType* field = component.type->FindField(name);
        if (!field) {
            Fail(node, std::string(component.type->name) + " has no field \"" + std::string(name) + "\"");
            return;
        }
        // The search for "olor" finds both "color" and names that end in "Color". The field is
        // planned in spite of the error, so the screen still shows the colour.
        if (!isTheme && value.size() >= 7 && value[0] == '#' && name.find("olor") != std::string_view::npos) {
            Fail(node, "colours belong in the theme: " + value);
        }
        SetField(component, {field, std::move(value), PlaceOf(node)});
    }

    // The three things that nearly every object says, written on the object itself.
    void ReadShortcuts(pugi::xml_node node, ObjectPlan& plan) {
        const auto set = [&](const char* attribute, ComponentPlan* component, const char* field) {
            // Each shortcut goes through AddField, so it obeys the same checks as a field in a
            // component's element.
            const pugi::xml_attribute given = node.attribute(attribute);
            if (!given) return;
            if (component) {
                AddField(node, *component, field, given.value());
            } else {
                Fail(node, std::string("nothing here takes a \"") + attribute + "\"");
            }
        };
        // A text may sit in a child, as with the label of a button, while sprite and click must
        // find their component on the object itself. Asking for the attribute first spares
        // FindPlan, which makes a sample of every component it passes.
        if (node.attribute("text")) set("text", FindPlan<Text>(plan, true), "text");
        if (node.attribute("sprite")) set("sprite", FindPlan<Image>(plan, false), "sprite");
        if (node.attribute("click")) set("click", FindPlan<Button>(plan, false), "onClick");
    }

    Templates& templates;
    std::shared_ptr<const std::string> file;
    const std::string& text;
    bool isTheme;
    // The nodes are only handles into this document, so it has to live as long as the reader uses
    // them.
    pugi::xml_document document;
};

namespace {

// Gathers pointers to the made components and to the planned fields for Build to read later. The
// plan must therefore stay unchanged until then; the components keep their address when their
// owner is moved.
std::unique_ptr<SceneObject> BuildObject(World& world, const ObjectPlan& plan,
                                         std::vector<std::pair<Component*, const FieldPlan*>>& fields) {
    std::unique_ptr<SceneObject> object = SceneObject::Blueprint(world, plan.name);
    object->SetPlacement(plan.placement);
    object->SetLocalScale(plan.scale);
    object->SetLocalAngle(plan.angle);
    object->SetActive(plan.active);
    for (const ComponentPlan& component : plan.components) {
        std::unique_ptr<Component> made = component.type->make();
        for (const FieldPlan& field : component.fields) fields.emplace_back(made.get(), &field);
        // The type is known only at run time here, so whether the component wants steps comes from
        // its ComponentType instead of the template in SceneObject.
        object->Attach(std::move(made), component.type->stepping);
    }
    for (const ObjectPlan& child : plan.children) object->Adopt(BuildObject(world, child, fields));
    return object;
}

} // namespace

std::unique_ptr<SceneObject> Template::Build(std::vector<std::string>* errors) const {
    // Fields may name any object of the screen, so they are read when all of it stands.
    std::vector<std::pair<Component*, const FieldPlan*>> fields;
    std::unique_ptr<SceneObject> object = BuildObject(*world, plan, fields);
    for (const auto& [component, field] : fields) {
        // The component's own object goes along as the point from which names in the text are
        // looked up.
        FieldSource source{field->text, &component->Object(), {}};
        field->field->read(*component, source);
        if (source.error.empty()) continue;
        const std::string error = Describe(field->place, std::string(field->field->name) + "=\"" +
                                                             field->text + "\" " + source.error);
        // A bad value never stops the building. The remaining fields are still read, and the
        // object is returned in either case.
        if (errors) {
            errors->push_back(error);
        } else {
            log::Error(error);
        }
    }
    return object;
}

SceneObject& Template::Make(SceneObject& parent) const {
    // All fields are filled before the parent adopts the object, so the components find their
    // values when they hear Created.
    return parent.Adopt(Build(nullptr));
}

void Templates::LoadTheme() {
    if (themeLoaded) return;
    // Set before reading, so this happens once even if there is no folder of themes.
    themeLoaded = true;
    // A folder is listed in no certain order. The set sorts the paths, so that of two files with
    // the same style or colour the later name wins each time.
    std::set<std::filesystem::path> themes;
    std::error_code none;
    for (const auto& file : std::filesystem::directory_iterator(Resources::Folder() / "Themes", none))
        themes.insert(file.path());
    for (const std::filesystem::path& theme : themes) {
        if (const auto text = FileDisk().Read(theme)) UseTheme(theme.filename().string(), *text);
    }
}

TemplatePointer Templates::Load(const std::string& path) {
    LoadTheme();
    // A file that could not be turned into a plan is known as null and not read again, so its
    // errors are logged once. A missing file is not noted and is looked for each time.
    if (const auto known = templates.find(path); known != templates.end()) return known->second;
    const std::filesystem::path file = Resources::Folder() / (path + ".screen");
    const std::optional<std::string> text = FileDisk().Read(file);
    if (!text) return nullptr;

    auto made = std::make_shared<Template>();
    made->name = file.stem().string();
    // Known before it is read, so that a template that contains itself ends.
    templates[path] = made;
    // ReadScreen fills the plan only when the whole root has been read, so a template that meets
    // itself on the way finds an empty plan there.
    if (!ReadInto(*made, *text)) templates[path] = nullptr;
    return templates[path];
}

TemplatePointer Templates::Read(const std::string& name, const std::string& text) {
    LoadTheme();
    // Unlike Load, this keeps nothing: the caller holds the only pointer, and no other screen
    // finds the template by its name.
    auto made = std::make_shared<Template>();
    made->name = name;
    return ReadInto(*made, text) ? made : nullptr;
}

bool Templates::ReadInto(Template& made, const std::string& text) {
    made.world = &world;
    Reader reader(*this, made.name + ".xml", text, false);
    const bool read = reader.ReadScreen(made.plan);
    // Errors inside a screen are logged, yet the template remains usable as long as its root could
    // be read.
    for (const std::string& error : reader.errors) log::Error(error);
    return read;
}

std::vector<std::string> Templates::Check(const std::string& file, const std::string& text) {
    Template checked;
    checked.world = &world;
    Reader reader(*this, file, text, false);
    // Wrong values come to light only in Build, so the objects are made, their errors join the
    // reader's list, and the result is thrown away. It is never adopted, so no component hears
    // Created.
    if (reader.ReadScreen(checked.plan)) checked.Build(&reader.errors);
    return reader.errors;
}

void Templates::UseTheme(const std::string& file, const std::string& text) {
    // A theme given by hand before the first Load or Read takes the place of the folder, which is
    // then not read at all.
    themeLoaded = true;
    Reader reader(*this, file, text, true);
    // Entries of the same name are replaced and the others stay. Plans already read hold copies of
    // their styles and do not change.
    reader.ReadTheme();
    for (const std::string& error : reader.errors) log::Error(error);
}

const Color* Templates::FindColor(std::string_view name) const {
    const auto found = colors.find(name);
    return found == colors.end() ? nullptr : &found->second;
}

} // namespace engine
