// A still screen of 500 objects with 200 texts on them: what a step and a picture of it cost.

#include "engine/Canvas.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "ui/text/PellText.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>

using namespace engine;

namespace {

// Counts from the start of the program, so a measurement has to take the difference between two
// readings.
std::size_t allocations = 0;

} // namespace

// Replaces the global operator for the whole program, so allocations inside the engine and the
// standard library count too. Array new ends up here by default.
void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept {
    std::free(memory);
}
// The compiler may choose this form when it knows the size. It has to match the malloc above just
// as the other one does.
void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}

namespace {

// Builds 10 panels with 20 cards each, a text on every card and a small image on every second one:
// 10 + 200 + 200 + 100 = 510 objects. The panels stand 180 apart from -810 to 810, the rows 48
// apart from -460 to 452.
class Screen {
public:
    Screen() {
        for (int panel = 0; panel < 10; ++panel) {
            SceneObject& group = Add(world.Root(), {panel * 180.0f - 810, 0}, {170, 1000});
            group.Add<CanvasGroup>();
            for (int row = 0; row < 20; ++row) {
                SceneObject& card = Add(group, {0, row * 48.0f - 460}, {160, 44});
                card.Add<Image>().color = {0.9f, 0.8f, 0.7f, 1};
                PellText& text = Add(card, {0, 0}, {150, 40}).Add<PellText>();
                // The number runs from 0 to 199, so no two texts are equal and none can profit
                // from another's layout. The colour tag makes the text parser work as well.
                text.text = "知识 <color=red>" + std::to_string(panel * 20 + row) + "</color> 点";
                text.fontSize = 22;
                if (row % 2) Add(card, {70, 0}, {20, 20}).Add<Image>().color = {0.5f, 0.7f, 0.4f, 1};
            }
        }
        world.Get<Pointer>();
        world.Steps(2);
    }

    World world;

private:
    static SceneObject& Add(SceneObject& parent, Vec2 position, Vec2 size) {
        SceneObject& object = parent.AddChild("object");
        object.SetAnchoredPosition(position);
        object.SetSizeDelta(size);
        return object;
    }
};

// Runs the loop and reports what one round allocates.
template<class Round>
void Measure(benchmark::State& state, Round round) {
    // Two rounds in advance let buffers grow and caches fill, so that the count shows what a
    // settled screen allocates.
    round();
    round();
    const std::size_t before = allocations;
    for (auto _ : state) round();
    // An average per round: 500 allocations in 1000 rounds are reported as 0.5.
    state.counters["allocations"] =
        static_cast<double>(allocations - before) / static_cast<double>(state.iterations());
}

void StillScreenStep(benchmark::State& state) {
    Screen screen;
    Measure(state, [&] { screen.world.Step(); });
}

// Measures gathering the objects without drawing them; set against StillScreenDraw it shows where
// the time goes.
void StillScreenCollect(benchmark::State& state) {
    Screen screen;
    Measure(state, [&] { screen.world.Get<Canvas>().Collect({CanvasWidth, CanvasHeight}); });
}

void StillScreenDraw(benchmark::State& state) {
    Screen screen;
    Measure(state, [&] { screen.world.Get<Canvas>().Draw(); });
    state.counters["draw calls"] = screen.world.Get<Canvas>().LastWork().drawCalls;
    state.counters["objects"] = screen.world.Get<Canvas>().LastWork().objects;
}

} // namespace

BENCHMARK(StillScreenStep)->Unit(benchmark::kMicrosecond);
BENCHMARK(StillScreenCollect)->Unit(benchmark::kMicrosecond);
BENCHMARK(StillScreenDraw)->Unit(benchmark::kMicrosecond);
