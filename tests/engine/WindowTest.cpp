// The window, on a screen that does not exist.

#include "engine/Window.h"

#include "engine/Canvas.h"
#include "engine/Pointer.h"
#include "engine/World.h"

#include <gtest/gtest.h>
#include <SDL.h>

#include <numeric>
#include <vector>

using namespace engine;

// A step is a sixtieth of a second, about 16.7 ms. Pictures that come a little early or late still
// get one step each, so that movement does not stutter.
TEST(StepClock, KeepsGameTimeInStepWithRealTime) {
    const auto stepsOf = [](const std::vector<double>& milliseconds) {
        StepClock clock;
        std::vector<int> steps;
        for (double each : milliseconds) steps.push_back(clock.StepsFor(each / 1000));
        return steps;
    };
    using Steps = std::vector<int>;
    EXPECT_EQ(stepsOf({16.7, 14.9, 18.4, 16.6, 17.2}), Steps({1, 1, 1, 1, 1}));
    // Half a second would be 30 steps. Only 3 are made up for and the rest is dropped, so a long
    // pause does not make the game race afterwards.
    EXPECT_EQ(stepsOf({16.7, 500, 16.7, 16.7}), Steps({1, 3, 1, 1}));
    EXPECT_EQ(stepsOf({33.3, 33.3, 33.3}), Steps({2, 2, 2}));
    // A screen of 144 pictures a second, and one of 59: over a minute each.
    const Steps fast = stepsOf(std::vector<double>(144 * 60, 1000.0 / 144));
    // One minute of pictures has to give 60 * 60 = 3600 steps, whatever the rate of the screen.
    EXPECT_NEAR(std::accumulate(fast.begin(), fast.end(), 0), 3600, 1);
    const Steps slow = stepsOf(std::vector<double>(59 * 60, 1000.0 / 59));
    // Here 3540 steps a minute are accepted instead of 3600: a game that is slightly slow looks
    // smoother than one that doubles a step every second.
    EXPECT_EQ(slow, Steps(59 * 60, 1));
}

TEST(Window, HandsOnTheMouseMovesTheClockAndCloses) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    World world;
    Window window(world, "溪边小学");
    Pointer& pointer = world.Get<Pointer>();
    int touches = 0;
    pointer.onTouch.Add([&](SceneObject*) {
        ++touches;
        // A quarter of the window from its upper left corner.
        EXPECT_NEAR(pointer.Position().x, -480, 0.1);
        EXPECT_NEAR(pointer.Position().y, 270, 0.1);
    });
    // Run returns only after the window is closed, so the world itself has to close it from within
    // a step.
    world.OnPhase(Phase::Layout, [&] {
        if (world.Now() == 5) Window::Close();
    });
    SDL_Event press{};
    press.type = SDL_MOUSEBUTTONDOWN;
    press.button.button = SDL_BUTTON_LEFT;
    // In a window of 1280 by 720 this is x = 320 * 1.5 - 960 = -480 and y = 540 - 180 * 1.5 = 270,
    // as the canvas has its origin in the middle and y points up.
    press.button.x = 320;
    press.button.y = 180;
    SDL_PushEvent(&press);
    // SDL copies an event when it is pushed, so the same struct serves for the release, with
    // button and place unchanged.
    press.type = SDL_MOUSEBUTTONUP;
    SDL_PushEvent(&press);
    window.Run();
    EXPECT_EQ(touches, 1);
    EXPECT_FALSE(pointer.IsHeld());
    EXPECT_GE(world.Now(), 5u);
}

TEST(Window, FillsTheScreenAndGivesItBack) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    Window::SwitchFullScreen();
    EXPECT_FALSE(Window::IsFullScreen()) << "there is no window yet";
    World world;
    Window window(world, "溪边小学");
    Window::SwitchFullScreen();
    EXPECT_TRUE(Window::IsFullScreen());
    Window::SwitchFullScreen();
    EXPECT_FALSE(Window::IsFullScreen());
}

TEST(Window, ShowsTheCanvasFullOrInItsMiddle) {
    struct {
        Vec2 size, upperLeft;
    } const windows[] = {
        {{1280, 720}, {0, 0}},
        {{1600, 1200}, {0, 150}},
        {{3440, 1440}, {440, 0}},
        {{1366, 768}, {0, 0}}, // nearly 16:9: no bar of a third of a pixel
    };
    for (const auto& [size, upperLeft] : windows) {
        // The upper left corner of the canvas, in pixels of the window, shows how wide the bars
        // are. At 1600 by 1200 the scale is 1600 / 1920, the picture is 900 high and (1200 - 900)
        // / 2 = 150 stay free above it.
        const Vec2 corner = Canvas::Fit(size).Apply({-960, 540});
        EXPECT_NEAR(corner.x, upperLeft.x, 0.25) << size.x;
        EXPECT_NEAR(corner.y, upperLeft.y, 0.25) << size.x;
    }
}
