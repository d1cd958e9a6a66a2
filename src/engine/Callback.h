/*
 * Keeps listeners in a shared list and calls them in the order they were added. Add and the
 * constructors store each function with its owner's handle, and raising looks that handle up again
 * before the call, so an owner need not sign off when it dies. Raising works on its own hold of
 * the list, which lets listeners change or destroy the callback meanwhile. Listeners of dead
 * owners are skipped at once and erased at the next addition.
 */
#pragma once

#include "engine/Ref.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

// Something to call later. May be empty, may hold several listeners, can be copied.
// Listeners that were added with an owner die with it, and one that is gone already adds none. They may come
// and go while the callback is raised.
template<class... Args>
class Callback {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    // The first condition leaves copying to the copy constructor: for a callback that is not const
    // this template would match better, and would wrap it as a listener of the new one.
    template<class Function>
        requires(!std::same_as<std::remove_cvref_t<Function>, Callback> && std::invocable<Function&, Args...>)
    Callback(Function&& function) {
        Add(std::forward<Function>(function));
    }

    template<class Owner>
    Callback(Owner* owner, void (Owner::*operation)(Args...)) {
        Add(owner, operation);
    }

    template<std::invocable<Args...> Function>
    Callback(const Referable* owner, Function&& function) {
        Add(owner, std::forward<Function>(function));
    }

    Callback(const Callback& other) { *this = other; }
    Callback(Callback&&) noexcept = default;
    Callback& operator=(Callback&&) noexcept = default;
    // The copy gets a list of its own but shares the listeners in it, so state inside a function
    // object is common to both.
    Callback& operator=(const Callback& other) {
        if (this != &other) list = other.list ? std::make_shared<List>(*other.list) : nullptr;
        return *this;
    }

    template<std::invocable<Args...> Function>
    void Add(Function&& function) {
        // An empty handle stands for no owner, and Lives() takes such a listener for alive.
        Listeners().push_back(std::make_shared<Listener>(Handle{}, std::forward<Function>(function)));
    }

    template<std::invocable<Args...> Function>
    void Add(const Referable* owner, Function&& function) {
        if (owner->IsGone()) return;
        Listeners().push_back(
            std::make_shared<Listener>(owner->GetHandle(), std::forward<Function>(function)));
    }

    template<class Owner>
    void Add(Owner* owner, void (Owner::*operation)(Args...)) {
        // The bare pointer is followed only after Raise has found the owner by its handle.
        Add(owner, [owner, operation](Args... args) { (owner->*operation)(args...); });
    }

    // Takes away everything this owner added.
    void Remove(const Referable* owner) {
        if (!list || owner->IsGone()) return;
        std::erase_if(*list, [&](const auto& listener) { return listener->owner == owner->GetHandle(); });
    }

    // A raise under way holds the list itself and still calls the rest, whereas Remove changes
    // that list and stops them.
    void Clear() { list.reset(); }

    Callback& operator+=(const Callback& other) {
        if (other.list) {
            // Copied first, as adding a callback to itself would otherwise insert from the very
            // list that grows.
            const List more = *other.list;
            Listeners().insert(list->end(), more.begin(), more.end());
        }
        return *this;
    }

    explicit operator bool() const {
        return list &&
               std::any_of(list->begin(), list->end(), [](const auto& each) { return each->Lives(); });
    }

    void operator()(Args... args) const {
        if (!list) return;
        // The callback itself may be gone after the first listener, so nothing below touches this object.
        const std::shared_ptr<List> raised = list;
        if (raised->size() == 1) {
            // Held here because the listener may remove itself while it runs.
            const std::shared_ptr<Listener> only = raised->front();
            Raise(*only, args...);
            return;
        }
        const List snapshot = *raised;
        for (const auto& listener : snapshot) {
            // When the first of two listeners removes the second, the second is not called. One
            // added meanwhile is not in the snapshot and waits for the next raise.
            if (std::find(raised->begin(), raised->end(), listener) != raised->end())
                Raise(*listener, args...);
        }
    }

private:
    struct Listener {
        template<class Function>
        Listener(Handle owner, Function&& function) : owner(owner), call(std::forward<Function>(function)) {}

        bool Lives() const { return owner == Handle{} || Referable::Find(owner); }

        Handle owner;
        std::function<void(Args...)> call;
    };
    using List = std::vector<std::shared_ptr<Listener>>;

    // What one listener throws is logged and does not keep the others from their call.
    static void Raise(const Listener& listener, const Args&... args) {
        if (!listener.Lives()) return;
        try {
            listener.call(args...);
        } catch (...) {
            LogEscaped(Referable::Find(listener.owner));
        }
    }

    List& Listeners() {
        if (!list) list = std::make_shared<List>();
        std::erase_if(*list, [](const auto& listener) { return !listener->Lives(); });
        return *list;
    }

    std::shared_ptr<List> list;
};

using Action = Callback<>;

} // namespace engine
