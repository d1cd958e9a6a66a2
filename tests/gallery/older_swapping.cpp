#include "gallery/Shown.h"
#include "older/swapping/EliminateData.h"
#include "older/swapping/TripleGameElement.h"

namespace {

// One that is taken back is not heard of any more.
int CountHeard() {
    int heard = 0;
    TripleElementElimateEvents events;
    events.AddEvent("小满", 1, [&](const EliminateData&) { ++heard; });
    events.AddEvent("阿北", 2, [&](const EliminateData&) { ++heard; });
    events.RemoveEvent("小满");
    events.DoEvents(
        {EliminateType::ByPlayer, std::make_shared<TripleGameElement>(TripleGameElementType{}, 1)});
    return heard;
}

const gallery::Room swapping("换位课",
                             {{"TripleElementElimateEvents::RemoveEvent", gallery::Of(&CountHeard)}});

} // namespace
