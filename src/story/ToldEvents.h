#pragma once

#include "framework/Expand.h"
#include "story/Story.h"
#include "story/StudentEvent.h"

#include <algorithm>
#include <iterator>
#include <memory>
#include <string>
#include <vector>

// The events the player has been told, the latest last. None comes again before the others have had their
// turn.
class ToldEvents {
public:
    // Those that were never told; once all were, the half that was told longest ago.
    template<class Event>
    std::vector<std::shared_ptr<Event>> Fresh(std::vector<std::shared_ptr<Event>> events) const {
        const auto lastTold = [this](const auto& event) { return std::ranges::find(ids, IdOf(*event)); };
        std::vector<std::shared_ptr<Event>> fresh;
        std::ranges::copy_if(events, std::back_inserter(fresh),
                             [&](const auto& event) { return lastTold(event) == ids.end(); });
        if (!fresh.empty()) return fresh;
        std::ranges::sort(events, {}, lastTold);
        events.resize((events.size() + 1) / 2);
        return events;
    }

    template<class Event>
    std::shared_ptr<Event> Tell(std::shared_ptr<Event> event) {
        if (event) {
            std::erase(ids, IdOf(*event));
            ids.push_back(IdOf(*event));
        }
        return event;
    }

    template<class Event>
    std::shared_ptr<Event> TellOneOf(const std::vector<std::shared_ptr<Event>>& events) {
        return Tell(Expand::GetRandomOne(Fresh(events)));
    }

private:
    static const std::string& IdOf(const StudentEvent& event) { return event.EventID; }
    static const std::string& IdOf(const StoryLine& line) { return line.BegginEventID; }

    std::vector<std::string> ids;

    DESCRIBE(ToldEvents, void, ids)
};
