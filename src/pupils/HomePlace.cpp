/*
 * Draws distinct places for the pupils and derives each home's distance from a fixed table of 24
 * entries, so place and distance agree as long as both are set through MoveTo.
 */
#include "pupils/HomePlace.h"

#include "base/RandomTool.h"
#include "pupils/StudentHomeVisitSetting.h"

#include <iterator>

namespace {

constexpr HomeDistance Far = HomeDistance::路途遥远, Rough = HomeDistance::山路坎坷,
                       Near = HomeDistance::就在附近;

// Seen from the school, the lowest place first
constexpr HomeDistance Ways[] = {Rough, Rough, Far,  Near, Far, Rough, Near, Near,  Far,  Rough, Far,   Near,
                                 Rough, Far,   Near, Near, Far, Rough, Far,  Rough, Near, Far,   Rough, Far};

} // namespace

std::vector<int> HomePlace::DrawFor(int pupils) {
    return RandomTool::RandomOutFromList(pupils, static_cast<int>(std::size(Ways)));
}

void HomePlace::MoveTo(int place, StudentHomeVisitSetting& home) {
    home.posNum = place;
    // The remainder keeps the index inside the table: place 25 reads entry 1, Rough.
    home.homeDistance = Ways[static_cast<std::size_t>(place) % std::size(Ways)];
}
