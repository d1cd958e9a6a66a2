#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Ref.h"
#include "engine/Routines.h"
#include "engine/SceneObject.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

namespace engine {

inline constexpr float StepTime = 1.0f / 60;

// The parts of a step that services take part in, in their order. First steps, each steps and routines
// come between Input and Tweens, destruction before Layout.
enum class Phase { Input, Tweens, Layout };

// The engine's services: one of each kind a world, made on first use.
class Service {
public:
    virtual ~Service() = default;
};

// All scene objects, and the one clock that moves them.
class World {
public:
    World();
    ~World();
    World(const World&) = delete;
    World& operator=(const World&) = delete;

    // The world that lives now. There is one at a time.
    static World& Current();
    static bool Exists();

    // A full step of exactly 1/60 s.
    void Step();
    void Steps(int count);
    std::uint64_t Now() const { return now; }
    bool IsClosing() const { return closing; }

    SceneObject& Root() const { return *root; }
    // The first active object of that name, depth first.
    SceneObject* Find(std::string_view name) const;
    // The first active component of that type.
    template<class T>
    T* Find() const {
        return root->GetBelow<T>();
    }

    template<class T>
    T& Get() {
        const std::size_t index = IndexOf<T>();
        if (index >= services.size()) services.resize(index + 1);
        if (!services[index]) {
            services[index] = std::make_unique<T>(*this);
            order.push_back(index);
        }
        return static_cast<T&>(*services[index]);
    }

    void OnPhase(Phase phase, const Action& action) { phases[static_cast<std::size_t>(phase)] += action; }

    // Lays out what has changed. Happens at the end of a step, and before anybody reads a position.
    void EnsureLayout();

    Routines& GetRoutines() { return routines; }

private:
    friend class SceneObject;

    template<class T>
    static std::size_t IndexOf() {
        static const std::size_t index = NextIndex();
        return index;
    }
    static std::size_t NextIndex();

    void RunFirstSteps();
    void RunEachSteps();
    void EndDestroyed();

    std::uint64_t now = 0;
    bool closing = false;
    bool layingOut = false;
    std::array<Action, 3> phases;
    std::vector<std::unique_ptr<Service>> services;
    std::vector<std::size_t> order;
    std::vector<Ref<Component>> firstSteps;
    std::vector<Ref<Component>> firstStepsNow;
    std::vector<Ref<Component>> steppers;
    std::vector<Ref<SceneObject>> toDestroy;
    std::vector<std::unique_ptr<SceneObject>> graveyard;
    std::vector<std::unique_ptr<Component>> componentGraveyard;
    std::vector<Ref<SceneObject>> layouts;
    Routines routines;
    std::unique_ptr<SceneObject> root;
};

} // namespace engine
