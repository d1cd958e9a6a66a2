#pragma once

#include "engine/Routine.h"

#include <cstdint>
#include <vector>

namespace engine {

class SceneObject;
class World;

// Keeps all started routines and resumes those that are due, the older ones first.
class Routines {
public:
    explicit Routines(World& world) : world(world) {}
    ~Routines();

    Started Start(Component& owner, Routine routine);
    void RunDue();
    // Ends all of them where they wait, and starts none any more.
    void Close();
    void Stop(const detail::RoutinePointer& state);
    // Ends what was started on any component of the object.
    void StopStartedOn(const SceneObject& object);
    void StopStartedOn(const Component& owner);
    // Ends what is started on, or a member of, something that is being destroyed.
    void StopTiedTo(const Referable& object);

    void WaitFor(const detail::RoutinePointer& waiter, std::uint64_t steps);
    void WaitForEnd(const detail::RoutinePointer& waiter, const detail::RoutinePointer& awaited,
                    bool startIt);

    int Count() const { return static_cast<int>(live.size()); }

private:
    // One that waits, and the step in which it goes on.
    struct Due {
        std::uint64_t step;
        std::uint64_t order;
        detail::RoutinePointer state;
    };

    void Begin(Component& owner, const detail::RoutinePointer& state);
    // Ends one that never began.
    static void Discard(const detail::RoutinePointer& state);
    void Resume(const detail::RoutinePointer& state);
    void End(detail::RoutinePointer state, RoutineStage stage);
    void ResumeAt(std::uint64_t step, const detail::RoutinePointer& state);
    std::uint64_t NextPhase() const;
    template<class Condition>
    void StopWhere(Condition condition);

    World& world;
    std::vector<detail::RoutinePointer> live;
    std::vector<Due> due;
    std::uint64_t started = 0;
    std::uint64_t lastPhase = 0;
};

} // namespace engine
