/*
 * Checks that a shake stays within its strength, calls back at its end and leaves the object
 * exactly as it was, and that it weakens over its second half. Shakes are started through
 * ShakeExtensions, but they need a CoroutineExecutor in the world to run them. The last test walks
 * along the noise by itself, without a world.
 */
#include "ui/shakes/CoroutineExecutor.h"
#include "ui/shakes/Noise.h"
#include "ui/shakes/ShakeExtensions.h"
#include "ui/shakes/ShakeTool.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

using namespace Tessel;

TEST(Shake, EndsExactlyWhereItBegan) {
    World world;
    SceneObject& object = world.Root().AddChild("object");
    object.SetLocalScale(0.7f);
    int completed = 0;
    const Action count = [&] { ++completed; };
    EXPECT_FALSE(ShakeExtensions::ShakeScale(object, 0.1f, 100, 2, count).IsRunning()) << "nobody runs it";

    world.Root().AddChild("executor").Add<CoroutineExecutor>();
    world.Step();
    ShakeExtensions::ShakeScaleXY(object, 0.1f, 100, 2, count);
    ShakeExtensions::ShakeRotationZ(object, 30, 100, 2, count);
    float largest = 0, lateLargest = 0;
    // Two seconds are 120 steps, so after 119 neither shake may have called back, and one more
    // step ends both.
    for (int step = 0; step < 119; ++step) {
        world.Step();
        const float angle = std::abs(object.LocalAngles().z);
        (step < 60 ? largest : lateLargest) = std::max(step < 60 ? largest : lateLargest, angle);
    }
    EXPECT_EQ(completed, 0);
    EXPECT_GT(largest, 10);
    EXPECT_LE(largest, 30);
    EXPECT_LT(object.LocalAngles().z, 1);
    world.Step();
    EXPECT_EQ(completed, 2);
    EXPECT_EQ(object.LocalAngles(), Vec3{});
    EXPECT_EQ(object.LocalScale(), (Vec3{0.7f, 0.7f, 0.7f}));

    ShakeExtensions::ShakePosition(object, 1, 100, 0, count);
    EXPECT_EQ(completed, 3) << "a shake of no length is over at once";
}

TEST(Shake, FadesInItsSecondHalf) {
    // With a length of 1, strength is still full at 0.2; at 0.75 it is (1 - 0.75) / 0.5 = 0.5.
    for (const auto& [elapsed, strength] : {std::pair{0.2f, 1.0f}, {0.75f, 0.5f}, {1.0f, 0.0f}}) {
        float largest = 0;
        // A single sample may happen to lie near 0, so the largest of 2000 is compared.
        for (int i = 0; i < 2000; ++i) {
            ShakeTool::ShakeDataRandom1 data{1, 0, 1, elapsed, 0, static_cast<float>(i) * 0.37f};
            largest = std::max(largest, std::abs(ShakeTool::ShakeFloat(data, 0)));
        }
        EXPECT_LE(largest, strength);
        EXPECT_GE(largest, strength * 0.6f);
    }
}

TEST(Shake, NoiseIsSmoothAndWithinItsBounds) {
    // The same point as the first of the loop, since 0.3 + -7 / 7 is 0.3 - 1, so the first
    // comparison finds no jump.
    float before = PerlinNoise(-7, 0.3f - 1), lowest = 1, highest = 0;
    for (float x = -7; x < 200; x += 0.01f) {
        const float now = PerlinNoise(x, 0.3f + x / 7);
        EXPECT_NEAR(now, before, 0.03f) << x;
        lowest = std::min(lowest, now);
        highest = std::max(highest, now);
        before = now;
    }
    EXPECT_GE(lowest, 0);
    EXPECT_LE(highest, 1);
    EXPECT_GT(highest - lowest, 0.6f);
}
