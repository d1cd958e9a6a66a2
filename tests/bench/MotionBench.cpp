// A lively screen: what a step costs while everything on it moves.

#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "ui/UIAnimation.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int Objects = 300;

// Gives the same motion to 300 objects that can fade and have an image. Two steps follow, so that
// starting up is not part of the measurement.
class LivelyScreen {
public:
    explicit LivelyScreen(void (*move)(UIAnimation&)) {
        for (int i = 0; i < Objects; ++i) {
            SceneObject& object = world.Root().AddChild("object");
            object.Add<engine::CanvasGroup>();
            object.Add<engine::Image>();
            move(object.Add<UIAnimation>());
        }
        world.Steps(2);
    }

    engine::World world;
};

// The screen is built outside the loop. The parameter is a plain function pointer, so the lambdas
// below cannot capture anything.
void Run(benchmark::State& state, void (*move)(UIAnimation&)) {
    LivelyScreen screen(move);
    for (auto _ : state) screen.world.Step();
}

} // namespace

// The enormous duration keeps the motion from ending while it is measured.
BENCHMARK_CAPTURE(Run, Fading, [](UIAnimation& each) { each.Start(each.FadeIn(1e6f)); });
BENCHMARK_CAPTURE(Run, Sliding, [](UIAnimation& each) {
    each.Start(each.MoveInFixDistance(MoveInDerection::从下, 1e6f, 150));
});
BENCHMARK_CAPTURE(Run, Bouncing, [](UIAnimation& each) { each.Start(each.JellyEffect(1e6f, 0.4f)); });
BENCHMARK_CAPTURE(Run, Floating,
                  [](UIAnimation& each) { each.BegginContinuousAni(UpdateAnimationType::上下浮动); });
// The baseline: the same objects without a motion, to be subtracted from the others.
BENCHMARK_CAPTURE(Run, Still, [](UIAnimation&) {});
