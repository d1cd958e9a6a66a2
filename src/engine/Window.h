#pragma once

#include "engine/Geometry.h"

#include <string>

struct SDL_Window;
union SDL_Event;

namespace engine {

class World;

// How many steps the world takes before the next picture, so that game time keeps up with real time.
class StepClock {
public:
    // One step a picture as long as pictures come about every 1/60 s; none or several when they come faster
    // or slower, and never more than three: what a stall leaves behind is dropped.
    int StepsFor(double secondsSinceLastPicture);

private:
    double owed = 0;
};

// The game's window: it shows the canvas, hands mouse and fingers on to the pointer, and moves the clock.
class Window {
public:
    Window(World& world, const std::string& title);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    // Plays until the player closes the window, or the game calls Close. With a number of steps it takes
    // just those, a picture each, as fast as it can.
    void Run(int steps = 0);
    static void Close();
    // The open window's; without one nothing happens.
    static bool IsFullScreen();
    static void SwitchFullScreen();

private:
    void Handle(const SDL_Event& event);
    Vec2 ToCanvas(int x, int y) const;

    static inline SDL_Window* opened = nullptr;

    World& world;
    SDL_Window* window = nullptr;
};

} // namespace engine
