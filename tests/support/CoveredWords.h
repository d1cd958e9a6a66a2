#pragma once

#include "engine/Describe.h"
#include "support/GamePlayer.h"

#include <string>
#include <vector>

namespace support {

// Words or a button that stand on the screen and cannot be read whole.
struct CoveredWords {
    std::string words;
    // The path of the object that bears them, and what is the matter: "under Teach_Panel/Tips/Hide"
    std::string object;
    std::string fault;
    // How much of them cannot be seen
    float share = 0;
    // The upper left corner, as `press` takes it
    int x = 0;
    int y = 0;

    std::string Tell() const;
    // The same for all seats, cards and rows of a kind
    std::string Kind() const;

    DESCRIBE(CoveredWords, void, words, object, fault, share, x, y)
};

// What is wrong on the screen in this moment: words that something else covers in part, words that run out of
// their own paper, and words and buttons cut by the edge of the screen. What lies behind a veil is not meant
// to be read, and a note that the player has asked for by pointing may lie on everything.
std::vector<CoveredWords> FindCoveredWords(engine::World& world);
// The same without what only passes by: it is looked for again a second later.
std::vector<CoveredWords> FindCoveredWords(GamePlayer& game);

// Changes whenever a text appears, leaves or moves: there is something new to look at.
std::size_t ArrangementOfTexts(engine::World& world);

} // namespace support
