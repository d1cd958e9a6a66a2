#pragma once

#include "engine/World.h"

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace support {

// Something the player was told to do and could not. The text says why.
class PlayFailure : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Plays the shipped game without a window: taps what a person would tap, reads what a person would read.
// The clock only moves when it waits.
class GamePlayer {
public:
    struct Options {
        // Where saves and settings lie; empty for a new folder that goes away with the player.
        std::filesystem::path store = {};
        std::uint64_t seed = 1;
        // What the game is started with, as on its command line.
        std::vector<std::string> arguments = {};
        // Begins on the title, as the player does; otherwise in a village in which no game has begun.
        bool title = false;
    };

    explicit GamePlayer(Options options);
    GamePlayer() : GamePlayer(Options{}) {}
    ~GamePlayer();

    // Presses and releases on the topmost thing that shows the text, or bears the name after a #, and takes
    // taps, waiting up to 10 s of game time for it.
    void Tap(std::string_view target);
    bool CanTap(std::string_view target) const;
    // Reads whatever is said, page by page, until one of the targets can be tapped. Returns it.
    std::string ReadTo(const std::vector<std::string>& targets);
    std::string ReadAndTap(const std::vector<std::string>& targets);
    // Canvas points, counted from the top left, downwards.
    void Press(engine::Vec2 point);
    void Hold(float seconds, engine::Vec2 point);
    void Drag(engine::Vec2 from, engine::Vec2 to, float seconds);

    // Plays or changes the cards of a lesson that a sensible beginner would.
    void PlayCards();

    void Wait(float seconds);
    // Until the text can be read, up to 60 s of game time.
    void Until(std::string_view text);
    void WaitFor(const std::function<bool()>& condition, float longest, const std::string& what);
    bool Sees(std::string_view text) const;

    std::string Texts() const;
    std::string Tree() const;
    // The whole screen as a PNG file, 1920 × 1080.
    void Shot(const std::filesystem::path& file);

    // Closes the game as a person closes the window, and starts it again with the same store.
    void Restart();
    // From the title on with the saved game. Fails when something that was saved is lost or has changed.
    void Continue();

    // A panel or another screen, by the name of its class.
    void Open(const std::string& screen);
    // In free time.
    void GoToPlace(const std::string& name);

    // One line of a script: the command and its arguments. Prints what it was asked for.
    void Obey(const std::string& line, std::ostream& out);

    engine::World& GetWorld() { return *world; }

private:
    void Boot();
    engine::Vec2 PlaceOf(std::string_view target, std::string& why) const;

    Options options;
    bool ownStore = false;
    std::unique_ptr<engine::World> world;
};

} // namespace support
