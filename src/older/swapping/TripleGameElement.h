#pragma once

#include "base/GameEvents.h"
#include "classroom/events/TripleElementValueBuff.h"

#include <compare>
#include <functional>
#include <memory>
#include <string>
#include <vector>

struct EliminateData;

struct TripleElementElimateEvent {
    std::string key;
    int order = 1;
    std::function<void(const EliminateData&)> effect = {};
    CardBuffExistType existType = CardBuffExistType::AllTime;
};

// What happens because something is eliminated.
class TripleElementElimateEvents
    : public HookList<TripleElementElimateEvent, &TripleElementElimateEvent::key> {
public:
    using EliminateEffect = std::function<void(const EliminateData&)>;

    void AddEvent(std::string key, int order, EliminateEffect effect) {
        keys.push_back(key);
        Add({std::move(key), order, std::move(effect)});
    }
    void DoEvents(const EliminateData& data) {
        ForEach([&](const TripleElementElimateEvent& event) {
            if (event.effect) event.effect(data);
        });
    }

    // For whoever builds on it: all that joined under it
    void RemoveEvent(const std::string& key) {
        for (auto left = std::erase(keys, key); left > 0; --left) Remove(key);
    }

private:
    std::vector<std::string> keys;
};

// A place on the board, counted from its upper left corner. What will fall in lies above, in negative rows.
struct BoardPlace {
    int x = 0;
    int y = 0;

    auto operator<=>(const BoardPlace&) const = default;
    BoardPlace operator+(BoardPlace other) const { return {x + other.x, y + other.y}; }
    BoardPlace operator-(BoardPlace other) const { return {x - other.x, y - other.y}; }
};

// A piece on the board.
struct TripleGameElement {
    ::TripleGameElementType TripleGameElementType{};
    double basicReward = 0;
    // What makes this piece alone worth more.
    std::vector<TripleElementValueBuff> tripleElementValueBuffs;
    BoardPlace place;
    // When it is eliminated itself, and when anything is while it lies in sight
    TripleElementElimateEvents EliminateThisEvents;
    TripleElementElimateEvents EliminateListener;

    TripleGameElement(::TripleGameElementType type, double basicReward)
        : TripleGameElementType(type), basicReward(basicReward) {}

    // Nothing that was given to the piece it used to be is left.
    void ChangeElement(::TripleGameElementType type, double newBasicReward);
    void AddBuff(const TripleElementValueBuff& buff) {
        TripleElementValueBuff::AddBuff(tripleElementValueBuffs, buff);
    }

    // For whoever builds on it
    bool HasBasicReward() const { return basicReward > 0; }
};

using ElementPointer = std::shared_ptr<TripleGameElement>;
using Elements = std::vector<ElementPointer>;
