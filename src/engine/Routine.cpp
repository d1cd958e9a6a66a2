/*
 * Drives coroutines in steps of the world. Start runs a routine at once up to its first wait; the
 * wait then puts it into the due list, or among the waiters of another routine. RunDue resumes
 * what has come due, and End takes a routine off the books, destroys its frame and wakes its
 * waiters. The shared state outlives the frame, so handles and waiters can still ask how it ended.
 */
#include "engine/Routine.h"

#include "engine/Log.h"
#include "engine/Routines.h"
#include "engine/World.h"

#include <algorithm>
#include <cmath>

namespace engine {

using detail::RoutinePointer;

// 0.3f makes slightly more than 18 steps; less 0.001 it rounds up to 18, not 19. Zero and negative
// times give 1.
std::uint64_t StepsOf(float seconds) {
    // Slightly less than the exact number, so that a time that float rounded up costs no extra step.
    const double steps = std::ceil(60.0 * seconds - 0.001);
    return steps > 1 ? static_cast<std::uint64_t>(steps) : 1;
}

detail::WaitSteps Seconds(float seconds) {
    return {StepsOf(seconds)};
}

void detail::WaitSteps::SuspendFor(const RoutinePointer& waiter) const {
    World::Current().GetRoutines().WaitFor(waiter, steps);
}

void detail::WaitEnd::SuspendFor(const RoutinePointer& waiter) {
    World::Current().GetRoutines().WaitForEnd(waiter, awaited, startIt);
}

void Started::Stop() const {
    if (IsRunning() && World::Exists()) World::Current().GetRoutines().Stop(state);
}

Routine::~Routine() {
    // Never started: nobody else knows the frame.
    if (state && state->stage == RoutineStage::Built) state->frame.destroy();
}

Routines::~Routines() = default;

Started Routines::Start(Component& owner, Routine routine) {
    RoutinePointer state = std::move(routine.state);
    Begin(owner, state);
    return Started(std::move(state));
}

void Routines::Begin(Component& owner, const RoutinePointer& state) {
    const bool isOrphan = state->isMember && !state->member;
    if (owner.IsGone() || !owner.Object().IsActive() || isOrphan || world.IsClosing()) {
        const char* const why = isOrphan ? "a routine of something destroyed cannot start: "
                                         : "a routine cannot start on an inactive object: ";
        // While the world closes, refusals are expected and stay silent.
        if (!world.IsClosing()) log::Warning(why + owner.Object().Path());
        Discard(state);
        return;
    }
    state->owner = &owner;
    // Numbered by start, so that RunDue can let older routines go first.
    state->order = ++started;
    ++owner.Object().startedRoutines;
    ++owner.tiedRoutines;
    if (state->member) ++state->member->tiedRoutines;
    // Must come before Resume: a routine that runs straight through is ended there, and End looks
    // for it in live.
    live.push_back(state);
    Resume(state);
}

void Routines::Discard(const RoutinePointer& state) {
    state->stage = RoutineStage::Stopped;
    state->frame.destroy();
}

void Routines::Resume(const RoutinePointer& state) {
    state->stage = RoutineStage::Running;
    state->frame.resume();
    if (state->frame.done()) {
        if (state->failure) {
            try {
                std::rethrow_exception(state->failure);
            } catch (...) {
                LogEscaped(state->owner.Get());
            }
        }
        End(state, state->failure ? RoutineStage::Stopped : RoutineStage::Finished);
    } else if (state->stopRequested) {
        // A frame cannot be destroyed while it runs, so a stop asked for from inside is carried
        // out here, once it has suspended.
        End(state, RoutineStage::Stopped);
    } else {
        state->stage = RoutineStage::Waiting;
    }
}

// What the frame holds when it goes may forget the routine: so this keeps it.
void Routines::End(RoutinePointer state, RoutineStage stage) {
    state->stage = stage;
    live.erase(std::find(live.begin(), live.end(), state));
    if (Component* owner = state->owner.Get()) {
        --owner->Object().startedRoutines;
        --owner->tiedRoutines;
    }
    if (Referable* member = state->member.Get()) --member->tiedRoutines;
    // What the frame holds may call back into the engine when it goes, so the books are in order before.
    const std::coroutine_handle<> frame = std::exchange(state->frame, nullptr);
    const RoutinePointer awaited = std::exchange(state->awaited, nullptr);
    frame.destroy();
    // Only a routine that this one started by awaiting it is stopped along with it; if that has
    // already ended, Stop does nothing.
    if (awaited) Stop(awaited);
    for (const RoutinePointer& waiter : std::exchange(state->waiters, {})) {
        if (waiter->IsRunning()) {
            waiter->awaited = nullptr;
            // Waiters go on through the due list rather than from here, so none runs inside the
            // ending of another.
            ResumeAt(NextPhase(), waiter);
        }
    }
}

void Routines::Stop(const RoutinePointer& state) {
    if (state->stage == RoutineStage::Running) {
        state->stopRequested = true;
    } else if (state->stage == RoutineStage::Waiting) {
        End(state, RoutineStage::Stopped);
    }
}

template<class Condition>
void Routines::StopWhere(Condition condition) {
    // Stopping erases from live and may end further routines, so the choice is copied first. One
    // that ended meanwhile is passed over by Stop.
    std::vector<RoutinePointer> chosen;
    std::copy_if(live.begin(), live.end(), std::back_inserter(chosen), condition);
    for (const RoutinePointer& state : chosen) Stop(state);
}

void Routines::StopStartedOn(const SceneObject& object) {
    StopWhere([&](const RoutinePointer& state) {
        const Component* owner = state->owner.Get();
        return owner && &owner->Object() == &object;
    });
}

void Routines::StopStartedOn(const Component& owner) {
    if (owner.tiedRoutines == 0) return;
    StopWhere([&](const RoutinePointer& state) { return state->owner == &owner; });
}

void Routines::StopTiedTo(const Referable& object) {
    if (object.tiedRoutines == 0) return;
    StopWhere([&](const RoutinePointer& state) {
        return state->owner.GetHandle() == object.GetHandle() ||
               state->member.GetHandle() == object.GetHandle();
    });
}

// A phase that has begun takes nobody in any more.
std::uint64_t Routines::NextPhase() const {
    // With lastPhase 7, step 7 gives 8, as that phase has begun; step 8 gives 8 while its phase is
    // still to come.
    return std::max(world.Now(), lastPhase + 1);
}

void Routines::ResumeAt(std::uint64_t step, const RoutinePointer& state) {
    due.push_back({step, state->order, state});
}

void Routines::WaitFor(const RoutinePointer& waiter, std::uint64_t steps) {
    ResumeAt(world.Now() + steps, waiter);
}

void Routines::WaitForEnd(const RoutinePointer& waiter, const RoutinePointer& awaited, bool startIt) {
    if (startIt) {
        // A waiter that is to stop, or whose owner is gone, starts nothing new: the awaited frame
        // is thrown away unrun.
        Component* owner = waiter->stopRequested ? nullptr : waiter->owner.Get();
        if (owner) {
            waiter->awaited = awaited;
            Begin(*owner, awaited);
        } else {
            Discard(awaited);
        }
    }
    // The awaited routine may have ended within Begin already, or been refused. Then nobody would
    // wake the waiter, so it is made due itself.
    if (awaited && awaited->IsRunning()) {
        awaited->waiters.push_back(waiter);
    } else {
        waiter->awaited = nullptr;
        ResumeAt(NextPhase(), waiter);
    }
}

void Routines::Close() {
    StopWhere([](const RoutinePointer&) { return true; });
    due.clear();
}

void Routines::RunDue() {
    lastPhase = world.Now();
    // Later entries are gathered in front and stay; the due ones behind them are moved out,
    // because resumed routines add to due during the loop.
    const auto first =
        std::partition(due.begin(), due.end(), [&](const Due& each) { return each.step > lastPhase; });
    std::vector<Due> now(std::make_move_iterator(first), std::make_move_iterator(due.end()));
    due.erase(first, due.end());
    std::ranges::sort(now, {}, &Due::order);
    for (const Due& each : now) {
        // Stop leaves its entry in due, so one stopped in the meantime is skipped here.
        if (each.state->stage == RoutineStage::Waiting) Resume(each.state);
    }
}

} // namespace engine
