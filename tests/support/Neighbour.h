#pragma once

#include "support/GamePlayer.h"

#include <string>

struct Character;

namespace support {

// Today somebody asks for that errand: goes there, with what it takes in the bag.
void ShowErrand(GamePlayer& play, const std::string& name);
// The first child of the class is met there, doing that.
void ShowMeeting(GamePlayer& play, const std::string& name);

// The teacher as somebody the village likes: walks over, talks, lends a hand, and hears everybody out.
class Neighbour {
public:
    explicit Neighbour(GamePlayer& play) : play(play) {}

    // So many of those who are about and have something for a teacher, whoever needs help first.
    void SeePeople(int most);
    // Whoever has asked for help on the board
    void AnswerNotes();
    // Carries books for the printer, who pays best, or minds the shop, which makes a name.
    void WorkForPay();
    // What this morning's idea asks for, where it only takes a walk.
    void FollowIdea();
    // Money that is left over becomes a bicycle, and then a better school.
    void SpendSavings();
    // Where the post lies.
    void GoHome();
    // Until nobody speaks any more.
    void Listen();

private:
    // Where a question stands open, the last answer leads away.
    void Decline();
    // False, and nothing has happened, when it is too far for today.
    bool WalkTo(const std::string& place, int strengthThere);
    bool See(const Character& villager);
    // What somebody at a door or a machine pays for; false when nobody is there, or it was done today.
    bool WorkAt(const std::string& place, const std::string& who, const std::string& deed);
    static bool Asks(const Character& villager);

    GamePlayer& play;
};

} // namespace support
