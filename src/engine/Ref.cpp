/*
 * Gives each living object a numbered slot with a generation, and turns such a handle back into a
 * pointer only while that object lives. Find compares generations, and Forget frees the slot for
 * the next tenant.
 */
#include "engine/Ref.h"

#include <vector>

namespace engine {

namespace {

struct Slot {
    Referable* tenant = nullptr;
    std::uint32_t generation = 1;
};

// Slot 0 is nobody's, so that an empty handle never finds anything.
std::vector<Slot>& Slots() {
    static std::vector<Slot> slots(1);
    return slots;
}

std::vector<std::uint32_t>& FreeSlots() {
    static std::vector<std::uint32_t> free;
    return free;
}

} // namespace

Referable::Referable() {
    auto& slots = Slots();
    auto& free = FreeSlots();
    if (free.empty()) {
        handle.slot = static_cast<std::uint32_t>(slots.size());
        slots.emplace_back();
    } else {
        handle.slot = free.back();
        free.pop_back();
    }
    slots[handle.slot].tenant = this;
    handle.generation = slots[handle.slot].generation;
}

Referable::~Referable() {
    Forget();
}

void Referable::Forget() {
    if (IsGone()) return;
    Slot& slot = Slots()[handle.slot];
    slot.tenant = nullptr;
    // A handle kept from before must not find the next tenant: {5, 1} finds nothing once slot 5 is
    // at generation 2.
    ++slot.generation;
    FreeSlots().push_back(handle.slot);
    handle = {};
}

Referable* Referable::Find(Handle handle) {
    const Slot& slot = Slots()[handle.slot];
    return slot.generation == handle.generation ? slot.tenant : nullptr;
}

} // namespace engine
