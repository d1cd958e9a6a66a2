#pragma once

#include "engine/FieldText.h"
#include "engine/SceneObject.h"
#include "engine/World.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct ComponentType;
struct FieldType;

namespace detail {

struct SourcePlace {
    std::shared_ptr<const std::string> file;
    int line = 0;
};

struct FieldPlan {
    const FieldType* field;
    std::string text;
    SourcePlace place;
};

struct ComponentPlan {
    const ComponentType* type;
    std::vector<FieldPlan> fields;
};

struct ObjectPlan {
    std::string name;
    bool active = true;
    Placement placement;
    float scale = 1;
    float angle = 0;
    std::vector<ComponentPlan> components;
    std::vector<ObjectPlan> children;
};

} // namespace detail

// A screen, or a piece of one, as its file describes it. Copies are made of it.
class Template {
public:
    const std::string& Name() const { return name; }

    // A copy as last child of the parent; it has been created and enabled when this returns.
    SceneObject& Make(SceneObject& parent) const;
    // The same, for the component one is after; it must be on the template's own object or below it.
    template<class T>
    T& Make(SceneObject& parent) const {
        T* component = Make(parent).template GetBelow<T>(true);
        if (!component) throw std::logic_error("the template " + name + " lacks a component");
        return *component;
    }

    // A copy that is not part of the world yet.
    std::unique_ptr<SceneObject> MakeBlueprint() const { return Build(nullptr); }

    // The component as the file sets it, never part of the world: to read what a template is.
    template<class T>
    const T* Look() const {
        if (!prototype) prototype = Build(nullptr);
        return prototype->Get<T>();
    }

private:
    friend class Templates;

    std::unique_ptr<SceneObject> Build(std::vector<std::string>* errors) const;

    World* world = nullptr;
    std::string name;
    detail::ObjectPlan plan;
    mutable std::unique_ptr<SceneObject> prototype;
};

// Reads screen files, and the theme that gives them their looks.
//
//     <object name="Close" style="button" anchor="top right" at="24 24" text="关闭"
//     click="SkillPanel.Close"/>
//
// An element <object> is a scene object, any other element a component with its fields. An object can start
// from a style of the theme or from another template; what it says itself is added to that or replaces it.
class Templates : public Service {
public:
    explicit Templates(World& world) : world(world) {}

    // The file's template; nothing when there is no such file. Each mistake in it is an error line
    // "file:line: what is wrong", and the rest of the screen still works.
    TemplatePointer Load(const std::string& path);
    // The same for a text that has no file.
    TemplatePointer Read(const std::string& name, const std::string& text);
    // All mistakes of a file, those that only show when a copy is made too.
    std::vector<std::string> Check(const std::string& file, const std::string& text);

    void UseTheme(const std::string& file, const std::string& text);
    const Color* FindColor(std::string_view name) const;

private:
    class Reader;

    void LoadTheme();
    bool ReadInto(Template& made, const std::string& text);

    World& world;
    bool themeLoaded = false;
    std::map<std::string, detail::ObjectPlan, std::less<>> styles;
    std::map<std::string, Color, std::less<>> colors;
    std::map<std::string, TemplatePointer, std::less<>> templates;
};

} // namespace engine
