#pragma once

#include "base/CardBuffExistType.h"
#include "engine/Callback.h"
#include "engine/Describe.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <string>
#include <vector>

// What a tool or policy does at one moment of a lesson or a day.
struct SingleGameEvent {
    std::string GameEventName;
    int order = 1;
    engine::Action call = {};
    CardBuffExistType existType = CardBuffExistType::AllTime;

    void Invoke() const { call(); }
};

// Is told what has happened, and answers whether that meant something to it.
using AnytingDelegate = std::function<bool(const std::string& anything)>;

struct AnythingEvent {
    std::string EventName;
    int order = 1;
    AnytingDelegate anythingDelegate = {};
    CardBuffExistType existType = CardBuffExistType::AllTime;

    bool Invoke(const std::string& anything) const { return anythingDelegate && anythingDelegate(anything); }
};

// They join under their own name and leave by it; the lower order comes first, and among equals who joined
// first.
template<class Hook, std::string Hook::* name>
class HookList {
public:
    void Add(Hook hook) {
        const auto place =
            std::ranges::upper_bound(hooks, hook.order, {}, [](const auto& each) { return each->order; });
        hooks.insert(place, std::make_shared<Hook>(std::move(hook)));
    }
    // Only who is there for good stays.
    void ClearTemEvents() {
        std::erase_if(hooks, [](const auto& hook) { return hook->existType != CardBuffExistType::AllTime; });
    }

protected:
    void Remove(const std::string& who) {
        const auto hook = std::ranges::find(hooks, who, [](const auto& each) { return (*each).*name; });
        if (hook != hooks.end()) hooks.erase(hook);
    }
    bool IsEmpty() const { return hooks.empty(); }

    // Hooks may join and leave meanwhile: who has left is not called any more, who joins waits for next time.
    template<class Visit>
    void ForEach(Visit visit) {
        for (const auto& hook : std::vector(hooks)) {
            if (std::ranges::find(hooks, hook) != hooks.end()) visit(*hook);
        }
    }

private:
    std::vector<std::shared_ptr<Hook>> hooks;
};

class GameEvents : public HookList<SingleGameEvent, &SingleGameEvent::GameEventName> {
public:
    void AddSingleGameEvent(std::string name, int order, engine::Action call) {
        Add({std::move(name), order, std::move(call)});
    }
    void RemoveSingleGameEvent(const std::string& name) { Remove(name); }
    // Whether anybody had joined.
    bool Invoke() {
        const bool anybody = !IsEmpty();
        ForEach([](const SingleGameEvent& hook) { hook.Invoke(); });
        return anybody;
    }
};

class AnythingEvents : public HookList<AnythingEvent, &AnythingEvent::EventName> {
public:
    void AddAnythingEvent(std::string name, int order, AnytingDelegate call) {
        Add({std::move(name), order, std::move(call)});
    }
    void RemoveAnythingEvent(const std::string& name) { Remove(name); }
    bool Invoke(const std::string& anything) {
        bool answer = false;
        ForEach([&](const AnythingEvent& hook) { answer |= hook.Invoke(anything); });
        return answer;
    }
};

ENUMERATION(AnythingDelegateCatogery, Course = 0, Fish = 1, Farm = 2)

// Records that travel to the hooks as JSON say first what they are about.
struct AnythingDelegateData {
    AnythingDelegateCatogery anythingDelegateCatogery = AnythingDelegateCatogery::Course;

    DESCRIBE(AnythingDelegateData, void, anythingDelegateCatogery)
};
