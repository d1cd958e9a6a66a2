#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <stdexcept>

namespace engine {

class Routines;

// A slot in the table of living things, and which of its tenants is meant.
struct Handle {
    std::uint32_t slot = 0;
    std::uint32_t generation = 0;

    bool operator==(const Handle&) const = default;
};

// Whatever can be destroyed while others still know it: scene objects and components.
class Referable {
public:
    Referable(const Referable&) = delete;
    Referable& operator=(const Referable&) = delete;
    virtual ~Referable();

    Handle GetHandle() const { return handle; }
    bool IsGone() const { return handle == Handle{}; }

    // What lives behind the handle, or nothing.
    static Referable* Find(Handle handle);

protected:
    Referable();

    // From here on every handle reads as none. The memory stays until the end of the step.
    void Forget();

private:
    friend class Routines;

    Handle handle;
    // Routines that end with this object: the way out of a scan of all of them.
    int tiedRoutines = 0;
};

// Logs the exception that has just left a callback or a routine of somebody. The game goes on.
void LogEscaped(const Referable* whose);

class DeadReference : public std::logic_error {
public:
    DeadReference() : std::logic_error("a reference to something destroyed was used") {}
};

// Points at an object or component for as long as it lives, and reads as none afterwards.
template<class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : handle(target ? static_cast<const Referable*>(target)->GetHandle() : Handle{}) {}
    template<class U>
        requires std::convertible_to<U*, T*>
    Ref(const Ref<U>& other) : handle(other.GetHandle()) {}

    // The target, or nothing. Good for one call, not for keeping.
    T* Get() const { return static_cast<T*>(Referable::Find(handle)); }

    T& operator*() const { return *Alive(); }
    T* operator->() const { return Alive(); }
    explicit operator bool() const { return Referable::Find(handle) != nullptr; }

    bool operator==(const Ref& other) const { return Get() == other.Get(); }
    bool operator==(const T* other) const { return Get() == other; }

    Handle GetHandle() const { return handle; }

private:
    T* Alive() const {
        T* target = Get();
        if (!target) throw DeadReference();
        return target;
    }

    Handle handle;
};

} // namespace engine
