#pragma once

#include "support/GamePlayer.h"

#include <string>

struct Character;

namespace support {

// The teacher as somebody the village likes: walks over, talks, lends a hand, and hears everybody out.
class Neighbour {
public:
    explicit Neighbour(GamePlayer& play) : play(play) {}

    // So many of those who are about and have something for a teacher, whoever needs help first.
    void SeePeople(int most);
    // What this morning's idea asks for, where it only takes a walk.
    void FollowIdea();
    // Money that is left over becomes a bicycle, and then a better school.
    void SpendSavings();
    // Where the post lies.
    void GoHome();
    // Until nobody speaks any more.
    void Listen();

private:
    // False, and nothing has happened, when it is too far for today.
    bool WalkTo(const std::string& place, int strengthThere);
    bool See(const Character& villager);
    static bool Asks(const Character& villager);

    GamePlayer& play;
};

} // namespace support
