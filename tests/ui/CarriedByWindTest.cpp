#include "ui/CarriedByWind.h"

#include <gtest/gtest.h>

// A cloud crosses the sky in one go, and never jumps but from one side to the other.
TEST(CarriedByWind, ComesBackOnlyFromTheOtherSide) {
    World world;
    SceneObject& sky = world.Root().AddChild("sky");
    sky.SetSizeDelta({1000, 400});
    SceneObject& cloud = sky.AddChild("cloud");
    cloud.SetSizeDelta({100, 50});
    cloud.SetAnchoredPosition({200, 0});
    cloud.Add<CarriedByWind>().wind = {60, 0};
    world.Steps(2);
    int crossings = 0;
    float before = cloud.LocalPosition().x;
    for (int step = 0; step < 3000; ++step) {
        world.Step();
        const float now = cloud.LocalPosition().x;
        const bool isBack = now < before;
        crossings += isBack;
        EXPECT_NEAR(now, isBack ? -600 : before + 1, 1.5f) << "step " << step;
        before = now;
    }
    EXPECT_EQ(crossings, 3);
}
