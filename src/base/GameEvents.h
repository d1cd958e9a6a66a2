#pragma once

#include "engine/Callback.h"
#include "engine/Describe.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <string>
#include <vector>

// What tools and policies do at one moment of a lesson or a day. They join under their own name and leave by
// it; the lower order comes first, and among equals who joined first.
template<class Call>
class HookList {
protected:
    struct Hook {
        std::string name;
        int order = 1;
        Call call;
    };

    void Add(Hook hook) {
        const auto place =
            std::ranges::upper_bound(hooks, hook.order, {}, [](const auto& each) { return each->order; });
        hooks.insert(place, std::make_shared<Hook>(std::move(hook)));
    }
    void Remove(const std::string& name) {
        const auto hook = std::ranges::find(hooks, name, [](const auto& each) { return each->name; });
        if (hook != hooks.end()) hooks.erase(hook);
    }
    bool IsEmpty() const { return hooks.empty(); }

    // Hooks may join and leave meanwhile: who has left is not called any more, who joins waits for next time.
    template<class Visit>
    void ForEach(Visit visit) {
        for (const auto& hook : std::vector(hooks)) {
            if (hook->call && std::ranges::find(hooks, hook) != hooks.end()) visit(hook->call);
        }
    }

private:
    std::vector<std::shared_ptr<Hook>> hooks;
};

class GameEvents : public HookList<engine::Action> {
public:
    void AddSingleGameEvent(std::string name, int order, engine::Action call) {
        Add({std::move(name), order, std::move(call)});
    }
    void RemoveSingleGameEvent(const std::string& name) { Remove(name); }
    // Whether anybody had joined.
    bool Invoke() {
        const bool anybody = !IsEmpty();
        ForEach([](const engine::Action& call) { call(); });
        return anybody;
    }
};

// Is told what has happened, and answers whether that meant something to it.
using AnytingDelegate = std::function<bool(const std::string& anything)>;

class AnythingEvents : public HookList<AnytingDelegate> {
public:
    void AddAnythingEvent(std::string name, int order, AnytingDelegate call) {
        Add({std::move(name), order, std::move(call)});
    }
    void RemoveAnythingEvent(const std::string& name) { Remove(name); }
    bool Invoke(const std::string& anything) {
        bool answer = false;
        ForEach([&](const AnytingDelegate& call) { answer |= call(anything); });
        return answer;
    }
};

ENUMERATION(AnythingDelegateCatogery, Course = 0, Fish = 1, Farm = 2)

// Records that travel to the hooks as JSON say first what they are about.
struct AnythingDelegateData {
    AnythingDelegateCatogery anythingDelegateCatogery = AnythingDelegateCatogery::Course;

    DESCRIBE(AnythingDelegateData, void, anythingDelegateCatogery)
};
