#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Ref.h"

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

class World;

// Where an object's rectangle lies in its parent's: two anchors as shares of the parent, and what is added.
struct Placement {
    Vec2 anchorMin{0.5f, 0.5f};
    Vec2 anchorMax{0.5f, 0.5f};
    Vec2 pivot{0.5f, 0.5f};
    Vec2 position;
    Vec2 size{100, 100};

    bool operator==(const Placement&) const = default;
};

// One thing of the game's world: a name, a place, components, and children that move along.
// Positions and sizes are canvas units, with y upwards; what a parent's anchors add is worked out when read.
class SceneObject final : public Referable {
public:
    SceneObject(World& world, std::string name);
    ~SceneObject() override;

    std::string name;

    // The tree
    World& GetWorld() const { return world; }
    SceneObject* Parent() const { return parent; }
    int ChildCount() const { return static_cast<int>(children.size()); }
    SceneObject& Child(int index) const { return *children[static_cast<std::size_t>(index)]; }
    // A snapshot, so that the loop may destroy or move what it meets.
    std::vector<SceneObject*> Children() const;
    // The first child of that name; "Panel/Title" goes down a level each.
    SceneObject* Find(std::string_view path) const;
    SceneObject& AddChild(std::string name);
    // Makes it the last child of another object. Its place on screen changes with the new parent unless kept.
    void SetParent(SceneObject& newParent, bool keepPlaceOnScreen = false);
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    bool IsBelow(const SceneObject& other) const;

    // Active: the object takes part in the world when it and all its parents are.
    bool IsActive() const { return active; }
    bool IsActiveSelf() const { return activeSelf; }
    void SetActive(bool on);

    // Destroy: the object still exists and counts until the end of the step. DestroyNow: it is detached,
    // told, and reads as none when this returns.
    void Destroy();
    void DestroyNow();
    bool IsDestroyed() const { return IsGone(); }

    // Components
    template<class T>
    T& Add() {
        auto made = std::make_unique<T>();
        T& component = *made;
        Attach(std::move(made), WantsSteps<T>);
        return component;
    }
    template<class T>
    T* Get() const {
        for (const auto& component : components) {
            if (auto* found = dynamic_cast<T*>(component.get())) return found;
        }
        return nullptr;
    }
    template<class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    // The first one on the object itself or below it, depth first.
    template<class T>
    T* GetBelow(bool alsoInactive = false) const {
        if (!active && !alsoInactive) return nullptr;
        if (T* own = Get<T>()) return own;
        for (const auto& child : children) {
            if (T* found = child->GetBelow<T>(alsoInactive)) return found;
        }
        return nullptr;
    }
    // All on the object itself and below it, depth first.
    template<class T>
    std::vector<T*> GetAllBelow(bool alsoInactive = false) const {
        std::vector<T*> found;
        Gather(found, alsoInactive);
        return found;
    }
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }
    // Takes a component off and destroys it.
    void Remove(Component& component);

    template<class T>
    static constexpr bool WantsSteps = !std::is_same_v<decltype(&T::EachStep), void (Component::*)()>;
    void Attach(std::unique_ptr<Component> component, bool stepping);

    // A blueprint is an object that is not part of the world yet: it can be given children, components and
    // fields in peace. When an object of the world adopts it, all its components hear Created, and the
    // active ones Enabled, before the call returns.
    static std::unique_ptr<SceneObject> Blueprint(World& world, std::string name);
    SceneObject& Adopt(std::unique_ptr<SceneObject> blueprint);
    // A copy of how the object looks, with its children, as last child of a parent: pictures, texts, groups
    // and animations, never the logic of a screen.
    SceneObject& Copy(SceneObject& newParent) const;

    // Place in the parent
    const Placement& GetPlacement() const { return placement; }
    void SetPlacement(const Placement& newPlacement);
    void SetAnchors(Vec2 min, Vec2 max);
    void SetPivot(Vec2 pivot);
    Vec2 AnchoredPosition() const { return placement.position; }
    void SetAnchoredPosition(Vec2 position);
    Vec2 SizeDelta() const { return placement.size; }
    void SetSizeDelta(Vec2 size);
    // How far the lower left and the upper right corner lie from their anchors.
    Vec2 OffsetMin() const;
    Vec2 OffsetMax() const;
    void SetOffsets(Vec2 min, Vec2 max);

    // The rectangle around the pivot, in the object's own units.
    Vec2 Size() const;
    Rect LocalRect() const;

    // The pivot seen from the parent's pivot.
    Vec2 LocalPosition() const;
    void SetLocalPosition(Vec2 position);
    float depth = 0;
    // What a running animation adds to the place. A new layout moves the place and leaves this alone.
    Vec2 Displacement() const { return displacement; }
    void SetDisplacement(Vec2 offset) { displacement = offset; }

    Vec3 LocalScale() const { return scale; }
    void SetLocalScale(Vec3 newScale) { scale = newScale; }
    void SetLocalScale(float uniform) { scale = {uniform, uniform, uniform}; }
    // Degrees; z turns in the plane, against the clock.
    Vec3 LocalAngles() const { return angles; }
    void SetLocalAngles(Vec3 newAngles) { angles = newAngles; }
    void SetLocalAngle(float degrees) { angles = {0, 0, degrees}; }

    Matrix ToParent() const;
    // Place on screen: canvas units from the middle of the canvas, and the same in scene units.
    Matrix ToCanvas() const;
    Rect RectOnCanvas() const;
    Vec2 CanvasPosition() const;
    void SetCanvasPosition(Vec2 position);
    Vec2 WorldPosition() const { return CanvasPosition() / SceneUnit; }
    void SetWorldPosition(Vec2 position) { SetCanvasPosition(position * SceneUnit); }
    Vec3 WorldAngles() const;
    void SetWorldAngles(Vec3 newAngles);

    // Whether a layout of the parent gives this object its place. Off for what only passes through.
    bool arranged = true;
    // How the object arranges its children, if it does.
    using LayOut = void (*)(SceneObject&);
    void SetLayOut(LayOut function);

    std::string Path() const;

private:
    friend class Component;
    friend class World;
    friend class Routines;

    template<class T>
    void Gather(std::vector<T*>& found, bool alsoInactive) const {
        if (!active && !alsoInactive) return;
        for (const auto& component : components) {
            if (auto* one = dynamic_cast<T*>(component.get())) found.push_back(one);
        }
        for (const auto& child : children) child->Gather(found, alsoInactive);
    }

    std::unique_ptr<SceneObject> Detach();
    std::unique_ptr<SceneObject> CopyAsBlueprint() const;
    // A snapshot, as of the children.
    std::vector<Component*> ComponentsNow() const;
    void Create();
    void Join(Component& component);
    void UpdateActive();
    void TellDestroyed();
    void LayoutChanged();
    void QueueLayout();
    Vec2 AnchorPoint() const;

    World& world;
    SceneObject* parent = nullptr;
    std::vector<std::unique_ptr<SceneObject>> children;
    std::vector<std::unique_ptr<Component>> components;
    bool activeSelf = true;
    bool active = false;
    bool joined = false;
    bool layoutQueued = false;
    LayOut layOut = nullptr;
    int startedRoutines = 0;

    Placement placement;
    Vec2 displacement;
    Vec3 scale{1, 1, 1};
    Vec3 angles;
};

} // namespace engine
