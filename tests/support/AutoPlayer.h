#pragma once

#include "engine/Random.h"
#include "support/GamePlayer.h"

#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <ostream>
#include <set>
#include <string>
#include <vector>

namespace support {

// Lives in the game by itself: it taps whatever a person could tap, something new rather than the same again.
// It stops with a PlayFailure at the first error line, and when nothing changes any more whatever it does.
class AutoPlayer {
public:
    AutoPlayer(GamePlayer& game, std::uint64_t seed) : game(game), chance(seed) {}

    // Buttons it leaves alone, named as Pressed names them: what would end or delete the game.
    std::set<std::string> avoided;
    // What is written on buttons that lead on, the surest first. It presses them more often than not, like a
    // child that wants to know how the story goes on.
    std::vector<std::string> waysOn;
    // It hardly waits between two taps, and many of them are double clicks.
    bool isHasty = false;
    // What others have pressed. It is curious about everything else.
    std::set<std::string> known;
    // Where it writes down what it does, for `drive` to do the same.
    std::ostream* script = nullptr;

    // Plays until the condition holds; fails when that takes longer than so much game time.
    void PlayUntil(const std::function<bool()>& done, float longest, const std::string& what);
    // One tap, and a moment to see what comes of it.
    void TapSomething();
    // The same on this button; false when a person could not tap it now.
    bool Tap(const engine::SceneObject& button);

    // How often each button was pressed, by its path on screen.
    const std::map<std::string, int>& Pressed() const { return pressed; }

    // Every button that a shipped screen has and that no path in the list ends with: "SkillPanel/Close". What
    // is only a part of other screens is looked for in these.
    static std::vector<std::string> NeverPressed(engine::World& world, const std::set<std::string>& paths);

private:
    struct Target {
        const engine::SceneObject* button;
        engine::Vec2 place;
        std::string path;
        std::string words;
    };

    std::vector<Target> Targets() const;
    const Target* FindWayOn(const std::vector<Target>& targets) const;
    engine::Vec2 PlaceBesideButtons();
    void Tap(const Target& target);
    void Press(engine::Vec2 place, const std::string& what);
    void PressTwice(const Target& target);
    void WatchForStandstill();

    GamePlayer& game;
    engine::Generator chance;
    std::map<std::string, int> pressed;
    std::deque<std::string> pressedLately;
    std::string lastTexts;
    int tapsWithoutChange = 0;
};

} // namespace support
