/*
 * Runs the game in steps and owns the object tree, the services and the routines. A step goes from
 * input through first steps, regular steps, due routines and tweens to the end of destroyed
 * objects, and closes with the layouts. Work queued during a step waits in lists of Refs, which
 * are checked before use because their objects may be gone by then. Current gives access to the
 * world from anywhere while it exists.
 */
#include "engine/World.h"

#include "engine/Log.h"

#include <exception>

namespace engine {

namespace {

World* current = nullptr;

std::string NameOf(const Referable* whose) {
    if (const auto* object = dynamic_cast<const SceneObject*>(whose)) return object->Path();
    if (const auto* component = dynamic_cast<const Component*>(whose)) return component->Object().Path();
    return "a callback";
}

} // namespace

// Call this only while an exception is being handled: the bare throw raises it again to learn its
// type, and without one the program would end.
void LogEscaped(const Referable* whose) {
    std::string reason = "something unknown";
    try {
        throw;
    } catch (const std::exception& exception) {
        reason = exception.what();
    } catch (...) {
    }
    log::Error(NameOf(whose) + ": " + reason);
}

World::World() : routines(*this) {
    if (current) log::Error("there is a world already");
    current = this;
    root = std::make_unique<SceneObject>(*this, "World");
    root->SetSizeDelta({CanvasWidth, CanvasHeight});
    root->joined = true;
    root->active = true;
}

World::~World() {
    // Nothing runs any more: routines end where they wait, no handler is called.
    closing = true;
    routines.Close();
    root.reset();
    graveyard.clear();
    componentGraveyard.clear();
    // Services go after the objects, the last in order first.
    while (!order.empty()) {
        services[order.back()].reset();
        order.pop_back();
    }
    // Cleared last, so that destructors run above can still call Current.
    current = nullptr;
}

World& World::Current() {
    if (!current) throw std::logic_error("there is no world");
    return *current;
}

bool World::Exists() {
    return current != nullptr;
}

// Counts for the whole program, not for one world, so no number is given out twice.
std::size_t World::NextIndex() {
    static std::size_t next = 0;
    return next++;
}

void World::Step() {
    // Goes up first, so that everything within the step reads the same time.
    ++now;
    phases[static_cast<std::size_t>(Phase::Input)]();
    RunFirstSteps();
    RunEachSteps();
    routines.RunDue();
    phases[static_cast<std::size_t>(Phase::Tweens)]();
    EndDestroyed();
    EnsureLayout();
    phases[static_cast<std::size_t>(Phase::Layout)]();
}

void World::Steps(int count) {
    for (int i = 0; i < count; ++i) Step();
}

// Searches depth first, pushing children from last to first so that the first is looked at first.
// An inactive object hides all below it, and the root itself is not an answer.
SceneObject* World::Find(std::string_view name) const {
    std::vector<SceneObject*> open{root.get()};
    while (!open.empty()) {
        SceneObject* object = open.back();
        open.pop_back();
        if (!object->IsActive()) continue;
        if (object->name == name && object != root.get()) return object;
        for (int i = object->ChildCount() - 1; i >= 0; --i) open.push_back(&object->Child(i));
    }
    return nullptr;
}

void World::RunFirstSteps() {
    if (firstSteps.empty()) return;
    // Components queued while these run land in the other list and have their turn in the next
    // step.
    std::swap(firstSteps, firstStepsNow);
    for (const Ref<Component>& each : firstStepsNow) {
        Component* component = each.Get();
        // A component listed twice passes only once, as hadFirstStep is set before its call.
        if (!component || component->hadFirstStep || !component->Object().IsActive()) continue;
        component->hadFirstStep = true;
        component->CallHandler(&Component::FirstStep);
    }
    firstStepsNow.clear();
}

void World::RunEachSteps() {
    // Components that join meanwhile begin in the next step.
    for (std::size_t i = 0, count = steppers.size(); i < count; ++i) {
        // Fetched by index each time, because steppers may grow during a call.
        Component* component = steppers[i].Get();
        if (component && component->hadFirstStep && component->Object().IsActive())
            component->CallHandler(&Component::EachStep);
    }
}

void World::EndDestroyed() {
    // Ending an object may queue others, so this repeats until none are left. The exchange keeps
    // the list being walked from changing.
    while (!toDestroy.empty()) {
        for (const Ref<SceneObject>& each : std::exchange(toDestroy, {})) {
            if (SceneObject* object = each.Get()) object->DestroyNow();
        }
    }
    // Steppers are swept only when something has ended.
    if (graveyard.empty() && componentGraveyard.empty()) return;
    std::erase_if(steppers, [](const Ref<Component>& each) { return !each; });
    graveyard.clear();
    componentGraveyard.clear();
}

void World::EnsureLayout() {
    // A call from within a layout returns here; what it queued is taken up by the next round.
    if (layouts.empty() || layingOut) return;
    layingOut = true;
    // A group may change its own size, and so concern the group around it. Ten rounds are more than any
    // nesting of ours; a group that never comes to rest waits for the next step.
    for (int round = 0; round < 10 && !layouts.empty(); ++round) {
        for (const Ref<SceneObject>& each : std::exchange(layouts, {})) {
            SceneObject* object = each.Get();
            if (!object) continue;
            // Cleared before the call, so that a mark set anew during the layout stays for the
            // next round.
            object->layoutQueued = false;
            try {
                if (object->layOut) object->layOut(*object);
            } catch (...) {
                LogEscaped(object);
            }
        }
    }
    layingOut = false;
}

} // namespace engine
