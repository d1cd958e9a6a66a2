#pragma once

#include "village/mountain/Climb.h"

namespace support {

// What somebody likes best about the life of a teacher.
ENUMERATION(Passion, Everything, Lessons, Village)

class GamePlayer;

// Spends the beginning of a free afternoon as somebody does who knows the way: what is done costs and gives
// what it does to a player, mostly without its screens. Some strength is left for whoever is met on the way
// home.
void SpendAfternoon(GamePlayer& play, Passion passion);

// Up the mountain as long as the way down can still be paid, looking around so often at each stop.
void ClimbUp(Climb& climb, int searches);
// What is left is spent on looking for things where one stands.
void SearchAround(Climb& climb);

} // namespace support
