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
    // Those that were never told; once all were, the third that was told longest ago.
    template<class T, class Id = std::identity>
    std::vector<T> Fresh(std::vector<T> all, Id id = {}) const {
        const auto lastTold = [&](const T& each) { return std::ranges::find(ids, std::invoke(id, each)); };
        std::vector<T> fresh = all;
        std::erase_if(fresh, [&](const T& each) { return lastTold(each) != ids.end(); });
        if (!fresh.empty()) return fresh;
        std::ranges::sort(all, {}, lastTold);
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

    void Tell(const std::string& id) {
        std::erase(ids, id);
        ids.push_back(id);
    }

private:
    std::vector<std::string> ids;

    DESCRIBE(ToldEvents, void, ids)
};
