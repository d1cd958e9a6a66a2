#pragma once

#include "support/AutoPlayer.h"
#include "support/CoveredWords.h"
#include "support/Memoirs.h"
#include "support/Teacher.h"

#include <filesystem>
#include <fstream>
#include <optional>

namespace support {

// A whole game, played by a child in a hurry: three classes come and leave, and now and then the window is
// closed in the middle of something. Whatever was saved must be there again, once.
class LongGame {
public:
    // Words that could not be read, and when
    struct Find : CoveredWords {
        int day = 0;
        std::string picture;

        DESCRIBE(Find, CoveredWords, day, picture)
    };

    // What the game ended with.
    struct Ending : Memoirs {
        int sessions = 0;
        int taps = 0;
        // In the part of a day that took longest.
        int mostTaps = 0;
        float hours = 0;
        // Buttons of the shipped screens that the child left alone.
        std::vector<std::string> neverPressed;

        DESCRIBE(Ending, Memoirs, sessions, taps, mostTaps, hours, neverPressed)
    };

    // Keeps in the folder what is needed to play the latest moments again, whatever happens.
    LongGame(std::uint64_t seed, std::filesystem::path folder);

    // What a game in that folder has found so far: one of each kind, with a picture.
    static std::vector<Find> ReadFinds(const std::filesystem::path& folder);

    // Thinks about its lessons, and answers as this one does. Without it the child plays whatever it touches.
    std::optional<Teacher> teacher;
    // In each part of a day the child looks around for a while before it wants to get on.
    int mostTapsToStroll = 120;
    // Looks closely at each new screen for words that cannot be read. That takes its time.
    bool isAttentive = false;

    Ending Play(int days);

private:
    void LiveThrough(int days);
    // The child looks around, or wants to know how the story goes on.
    void Stroll(bool on);
    // One tap towards what a good teacher chooses; false while the game asks nothing of the kind.
    bool Decide();
    // One tap towards the best hand, or towards any five cards; false while there is nothing to play.
    bool Teach();
    // Wherever something has appeared or moved since the last tap
    void LookForCoveredWords();
    void WriteDiary();
    void OpenFinalScore();
    // The program starts, with the game that was saved last.
    void Begin();
    void Quit();
    // One line for the game, and for the script.
    void Obey(const std::string& line);
    // Each child that has left the school is in the record book, once.
    void CheckBooks() const;

    engine::Generator chance;
    std::filesystem::path folder;
    std::ofstream script;
    std::optional<GamePlayer> game;
    std::optional<AutoPlayer> child;
    std::set<std::string> pressed;
    std::set<std::size_t> arrangementsSeen;
    std::vector<Find> finds;
    Ending ending;
};

} // namespace support
