/*
 * Steps a world by hand and checks timed changes to a scene object by counting steps, 60 to a
 * second. The first test follows one object to its goal; the second has callbacks begin new tweens
 * and lets a tween destroy its own target.
 */
#include "engine/Tweens.h"

#include "engine/Log.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Tweens, SlowDownAndArriveInWholeSteps) {
    World world;
    Tweens& tweens = world.Get<Tweens>();
    SceneObject& object = world.Root().AddChild("object");
    int arrived = 0;
    tweens.MoveLocal(object, {100, 0}, 0.3f, [&] { ++arrived; });
    tweens.Scale(object, 2, 0.1f);
    object.SetActive(false); // they run on
    world.Steps(6);
    EXPECT_EQ(object.LocalScale(), (Vec3{2, 2, 2}));
    world.Steps(3);
    // Nine of 18 steps are half the time but three quarters of the way: 1 - 0.5 * 0.5 = 0.75.
    EXPECT_FLOAT_EQ(object.LocalPosition().x, 75);
    world.Steps(8);
    EXPECT_EQ(arrived, 0);
    world.Step();
    EXPECT_EQ(arrived, 1);
    EXPECT_EQ(object.LocalPosition(), (Vec2{100, 0}));
    object.SetLocalPosition({7, 0}); // and nobody moves it any more
    world.Step();
    EXPECT_EQ(object.LocalPosition(), (Vec2{7, 0}));
}

TEST(Tweens, MayBeginOthersStopAndOutliveTheirTargets) {
    World world;
    Tweens& tweens = world.Get<Tweens>();
    const Ref<SceneObject> object = &world.Root().AddChild("object");
    const log::Capture log;
    int runs = 0;
    Action again;
    again = [&] {
        if (++runs < 100) tweens.Scale(*object, static_cast<float>(runs), 0.01f, again);
    };
    // Only the first carries the callback, so a new tween is begun while 19 others are still in
    // the list.
    for (int i = 0; i < 20; ++i)
        tweens.Run(*object, 0.01f, [](SceneObject&, float) {}, i == 0 ? again : Action());
    world.Steps(99);
    EXPECT_EQ(runs, 99);

    tweens.MoveLocal(*object, {1, 1}, 0.1f, again);
    // The target dies inside its own tween, so neither this callback nor the one of the move may
    // run; either would push the count past 100.
    tweens.Run(*object, 1, [](SceneObject& target, float) { target.DestroyNow(); }, again);
    world.Steps(60);
    EXPECT_EQ(runs, 99 + 1); // the last one that was begun before
    EXPECT_FALSE(object);
    EXPECT_TRUE(log.Lines().empty());
}
