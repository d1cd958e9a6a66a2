#pragma once

#include "support/Teacher.h"
#include "village/mountain/Climb.h"

namespace support {

class GamePlayer;

// Spends the beginning of a free afternoon: what is done costs and gives what it does to a player, mostly
// without its screens. Some strength is left for whoever is met on the way home.
void SpendAfternoon(GamePlayer& play, Teacher teacher);

// Up the mountain as long as the way down can still be paid, looking around so often at each stop.
void ClimbUp(Climb& climb, int searches);
// What is left is spent on looking for things where one stands.
void SearchAround(Climb& climb);

} // namespace support
