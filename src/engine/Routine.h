#pragma once

#include "engine/Ref.h"

#include <concepts>
#include <coroutine>
#include <cstdint>
#include <exception>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

class Component;
class Routine;
class Routines;

enum class RoutineStage { Built, Waiting, Running, Finished, Stopped };

namespace detail {

// What outlives a routine's frame: who it belongs to, how far it is, who waits for it.
struct RoutineState {
    std::coroutine_handle<> frame;
    RoutineStage stage = RoutineStage::Built;
    bool stopRequested = false;
    std::exception_ptr failure;
    Ref<Component> owner;
    // The object whose member the routine is, if it is one.
    bool isMember = false;
    Ref<Referable> member;
    std::uint64_t order = 0;
    std::vector<std::shared_ptr<RoutineState>> waiters;
    // The routine this one awaits and has started itself.
    std::shared_ptr<RoutineState> awaited;

    bool IsRunning() const { return stage == RoutineStage::Waiting || stage == RoutineStage::Running; }
};

using RoutinePointer = std::shared_ptr<RoutineState>;

struct WaitSteps {
    std::uint64_t steps;

    bool await_ready() const noexcept { return false; }
    template<class Promise>
    void await_suspend(std::coroutine_handle<Promise> frame) const {
        SuspendFor(frame.promise().state);
    }
    void await_resume() const noexcept {}

private:
    void SuspendFor(const RoutinePointer& waiter) const;
};

struct WaitEnd {
    RoutinePointer awaited;
    bool startIt;

    bool await_ready() const noexcept { return false; }
    template<class Promise>
    void await_suspend(std::coroutine_handle<Promise> frame) {
        SuspendFor(frame.promise().state);
    }
    // Whether the awaited routine came to its end.
    bool await_resume() const noexcept { return awaited && awaited->stage == RoutineStage::Finished; }

private:
    void SuspendFor(const RoutinePointer& waiter);
};

} // namespace detail

// A routine that somebody started. Can be awaited by another routine, or stopped.
class Started {
public:
    Started() = default;
    explicit Started(detail::RoutinePointer state) : state(std::move(state)) {}

    bool IsRunning() const { return state && state->IsRunning(); }
    bool HasFinished() const { return state && state->stage == RoutineStage::Finished; }
    void Stop() const;

private:
    friend class Routine;

    detail::RoutinePointer state;
};

// Waits. `co_await Seconds(0.3f)` goes on after that much game time, counted in whole steps, at least one.
detail::WaitSteps Seconds(float seconds);
// `co_await NextStep()` goes on in the next step.
inline detail::WaitSteps NextStep() {
    return {1};
}
std::uint64_t StepsOf(float seconds);

// A time-sliced piece of work, written as a coroutine. It does nothing until a component starts it, or
// another routine awaits it: `bool finished = co_await FadeIn(0.3f)`.
// Arguments are taken by value. A lambda that captures must not be one: its captures die before it ends.
class [[nodiscard("a routine does nothing until it is started")]] Routine {
public:
    class promise_type {
    public:
        promise_type() = default;
        // For a routine that is a member of an object: it ends with that object.
        template<class First, class... Rest>
        explicit promise_type(First& first, Rest&...) {
            if constexpr (std::derived_from<First, Referable>) {
                state->isMember = true;
                state->member = &first;
            }
        }

        Routine get_return_object() {
            state->frame = std::coroutine_handle<promise_type>::from_promise(*this);
            return Routine(state);
        }
        std::suspend_always initial_suspend() const noexcept { return {}; }
        std::suspend_always final_suspend() const noexcept { return {}; }
        void return_void() const {}
        void unhandled_exception() { state->failure = std::current_exception(); }

        detail::WaitSteps await_transform(detail::WaitSteps wait) const { return wait; }
        detail::WaitEnd await_transform(Routine routine) const { return {std::move(routine.state), true}; }
        detail::WaitEnd await_transform(const Started& started) const { return {started.state, false}; }

        detail::RoutinePointer state = std::make_shared<detail::RoutineState>();
    };

    Routine(Routine&& other) noexcept : state(std::move(other.state)) {}
    Routine& operator=(Routine&&) = delete;
    ~Routine();

private:
    friend class Routines;
    friend class promise_type;

    explicit Routine(detail::RoutinePointer state) : state(std::move(state)) {}

    detail::RoutinePointer state;
};

// Runs at the end of its scope, also when the routine it stands in is stopped. Whatever it refers to may be
// gone by then; that is no fault, and any other fault is logged.
template<std::invocable Function>
class [[nodiscard]] AtEnd {
public:
    explicit AtEnd(Function function) : function(std::move(function)) {}
    AtEnd(const AtEnd&) = delete;
    AtEnd& operator=(const AtEnd&) = delete;
    ~AtEnd() {
        try {
            function();
        } catch (const DeadReference&) {
        } catch (...) {
            LogEscaped(nullptr);
        }
    }

private:
    Function function;
};

} // namespace engine
