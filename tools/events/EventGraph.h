#pragma once

#include "EventSource.h"

#include <nlohmann/json.hpp>

// The events of a file as the graph that the game walks: a line for each event, and nodes joined by their
// ports.
nlohmann::ordered_json MakeGraph(const std::string& name, const std::vector<Event>& events,
                                 std::vector<Mistake>& mistakes);
