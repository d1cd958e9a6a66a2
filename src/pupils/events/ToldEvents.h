#pragma once

#include "base/Expand.h"

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

// What the player has been told, the latest last: events by their ids, small remarks as they stand. Nothing
// comes again before the others of its kind have had their turn.
class ToldEvents {
public:
    // Those that were never told.
    template<class T, class Id = std::identity>
    std::vector<T> New(std::vector<T> all, Id id = {}) const {
        std::erase_if(all, [&](const T& each) { return LastTold(std::invoke(id, each)) != ids.end(); });
        return all;
    }
    // The same; once all were told, the third that was told longest ago.
    template<class T, class Id = std::identity>
    std::vector<T> Fresh(std::vector<T> all, Id id = {}) const {
        if (std::vector<T> fresh = New(all, id); !fresh.empty()) return fresh;
        std::ranges::sort(all, {}, [&](const T& each) { return LastTold(std::invoke(id, each)); });
        all.resize((all.size() + 2) / 3);
        return all;
    }

    template<class T, class Id = std::identity>
    T TellOneOf(const std::vector<T>& all, Id id = {}) {
        if (all.empty()) return {};
        T chosen = Expand::GetRandomOne(Fresh(all, id));
        Tell(std::invoke(id, chosen));
        return chosen;
    }

    // Whether it is one of the last so many.
    bool HasJustTold(const std::string& id, std::ptrdiff_t count) const {
        const auto told = LastTold(id);
        return told != ids.end() && ids.end() - told <= count;
    }

    void Tell(const std::string& id) {
        std::erase(ids, id);
        ids.push_back(id);
    }

private:
    std::vector<std::string>::const_iterator LastTold(const std::string& id) const {
        return std::ranges::find(ids, id);
    }

    std::vector<std::string> ids;

    DESCRIBE(ToldEvents, void, ids)
};
