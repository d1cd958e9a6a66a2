/*
 * Opens an SDL window and drives the game from it. Run handles the waiting events, lets StepClock
 * turn the time gone by into steps of a sixtieth of a second, has the world take them and draws
 * once. Handle turns SDL events into calls on the world's Pointer and Keyboard, with mouse
 * positions brought onto the canvas first. The canvas uses the window until the destructor takes
 * it back, so the world must outlive this object.
 */
#include "engine/Window.h"

#include "engine/Canvas.h"
#include "engine/InputField.h"
#include "engine/Pointer.h"
#include "engine/ReadAhead.h"
#include "engine/World.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string_view>

namespace engine {

namespace {

constexpr int UsualWidth = 1280, UsualHeight = 720;
constexpr int SmallestWidth = 640, SmallestHeight = 360;

// Where there is no screen, SDL may draw where nobody looks. That is for who asks for it.
bool IsSeen() {
    // Ask only after the video subsystem has started: before that SDL returns null, from which no
    // string_view can be made.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    return SDL_GetHint(SDL_HINT_VIDEODRIVER) || (driver != "offscreen" && driver != "dummy");
}

Vec2 PixelsOf(SDL_Window* window) {
    int width = 0, height = 0;
    SDL_GetWindowSizeInPixels(window, &width, &height);
    return {static_cast<float>(width), static_cast<float>(height)};
}

} // namespace

int StepClock::StepsFor(double seconds) {
    const double steps = seconds * 60;
    // A screen that is a little faster or slower than the clock does not owe anything in the long run.
    if (std::abs(steps - 1) < 0.2) owed *= 0.9;
    // Called every 1/144 s, this adds about 0.42 each time: the first call gives no step, the
    // second rounds 0.83 up to one and leaves -0.17 owed.
    owed += steps;
    // The limit of 4 keeps the conversion to int in range after a long stall.
    const int due = static_cast<int>(std::min(std::round(owed), 4.0));
    if (due > 3) {
        owed = 0;
        return 3;
    }
    owed -= due;
    return due;
}

Window::Window(World& world, const std::string& title) : world(world) {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        throw std::runtime_error(std::string("no screen to play on: ") + SDL_GetError());
    }
    if (!IsSeen()) throw std::runtime_error("no screen to play on");
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, UsualWidth,
                              UsualHeight, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!window) throw std::runtime_error(std::string("no window can be opened: ") + SDL_GetError());
    SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
    world.Get<Canvas>().UseWindow(window);
    opened = window;
}

// The canvas gives up the window while it still exists; only then is it destroyed.
Window::~Window() {
    opened = nullptr;
    world.Get<Canvas>().UseWindow(nullptr);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// Only queues the event, so the step under way is finished and Run returns when it next polls. A
// run with a fixed number of steps polls nothing and is not cut short.
void Window::Close() {
    SDL_Event quit{};
    quit.type = SDL_QUIT;
    SDL_PushEvent(&quit);
}

void Window::Run(int steps) {
    for (int i = 0; i < steps; ++i) {
        world.Step();
        world.Get<Canvas>().Draw();
    }
    if (steps > 0) return;
    StepClock clock;
    ReadAhead ahead(world);
    Uint64 last = SDL_GetPerformanceCounter();
    for (;;) {
        SDL_Event event;
        while (SDL_PollEvent(&event)) {
            if (event.type == SDL_QUIT) return;
            Handle(event);
        }
        if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED) {
            // With null, SDL sleeps until an event comes and leaves it in the queue for the loop
            // above. Taking the time anew keeps the pause from being owed as steps.
            SDL_WaitEvent(nullptr);
            last = SDL_GetPerformanceCounter();
            continue;
        }
        const Uint64 now = SDL_GetPerformanceCounter();
        const int due = clock.StepsFor(static_cast<double>(now - last) /
                                       static_cast<double>(SDL_GetPerformanceFrequency()));
        last = now;
        // What has gone by stays in the clock's owed; the short sleep keeps the loop from
        // spinning.
        if (due == 0) {
            SDL_Delay(1);
            continue;
        }
        world.Steps(due);
        world.Get<Canvas>().Draw();
        if (!ahead.ReadNext()) world.Get<Canvas>().MakeRoom();
    }
}

// Fingers come as a mouse too: SDL lets the first one on the screen move it.
void Window::Handle(const SDL_Event& event) {
    Pointer& pointer = world.Get<Pointer>();
    switch (event.type) {
    case SDL_MOUSEMOTION:
        pointer.Move(ToCanvas(event.motion.x, event.motion.y));
        break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button != SDL_BUTTON_LEFT) break;
        // Moves first, so that the press or release counts where the button was used.
        pointer.Move(ToCanvas(event.button.x, event.button.y));
        event.type == SDL_MOUSEBUTTONDOWN ? pointer.Press() : pointer.Release();
        break;
    case SDL_MOUSEWHEEL:
        pointer.Scroll(event.wheel.preciseY);
        break;
    case SDL_TEXTINPUT:
        world.Get<Keyboard>().Type(event.text.text);
        break;
    case SDL_KEYDOWN: {
        const SDL_Keysym& key = event.key.keysym;
        if (key.sym == SDLK_BACKSPACE) world.Get<Keyboard>().Erase();
        if (key.sym == SDLK_RETURN && !(key.mod & KMOD_ALT)) world.Get<Keyboard>().Enter();
        const bool altEnter = key.sym == SDLK_RETURN && (key.mod & KMOD_ALT);
        // A key held down sends repeats, which would switch back and forth. Erase and Enter do
        // accept them.
        if (!event.key.repeat && (key.sym == SDLK_F11 || altEnter)) SwitchFullScreen();
        break;
    }
    default:
        break;
    }
}

// The mouse comes in window units, which may be larger than pixels. At x = 320 in a window 640
// wide with 1280 pixels, the share is 0.5 and the pixel 640; the inverse of Fit leads from there
// to the canvas.
Vec2 Window::ToCanvas(int x, int y) const {
    int width = 0, height = 0;
    SDL_GetWindowSize(window, &width, &height);
    const Vec2 pixels = PixelsOf(window);
    const Vec2 share{static_cast<float>(x) / static_cast<float>(std::max(width, 1)),
                     static_cast<float>(y) / static_cast<float>(std::max(height, 1))};
    return Canvas::Fit(pixels).Inverse().Apply(pixels * share);
}

bool Window::IsFullScreen() {
    // The desktop mode that SwitchFullScreen sets contains this bit too.
    return opened && SDL_GetWindowFlags(opened) & SDL_WINDOW_FULLSCREEN;
}

void Window::SwitchFullScreen() {
    if (opened) SDL_SetWindowFullscreen(opened, IsFullScreen() ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

} // namespace engine
