/*
 * Steps a world and notes which picture the image shows before each step, to check looping,
 * running out and stopping.
 */
#include "engine/FrameAnimator.h"

#include "engine/Image.h"
#include "engine/World.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(FrameAnimator, ShowsEachPictureForItsTime) {
    World world;
    SceneObject& object = world.Root().AddChild("burst");
    Image& image = object.Add<Image>();
    FrameAnimator& animator = object.Add<FrameAnimator>();
    for (const char* name : {"0", "1", "2"}) {
        animator.pictures.push_back(std::make_shared<Sprite>(Sprite{name, name, {}, {}}));
    }
    animator.secondsPerPicture = 0.05f;
    const auto shownOver = [&](int steps) {
        std::string shown;
        for (int i = 0; i < steps; ++i) {
            shown += image.sprite->name;
            world.Step();
        }
        return shown;
    };
    EXPECT_FLOAT_EQ(animator.Length(), 0.15f);
    animator.Play();
    world.Step();
    // At 0.05 seconds each picture lasts 3 steps. One step has already passed, so only two 0s are
    // left at the start.
    EXPECT_EQ(shownOver(11), "00111222000");

    int ends = 0;
    animator.loop = false;
    animator.onEnd = [&] { ++ends; };
    animator.Play();
    EXPECT_EQ(shownOver(12), "000111222222");
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(animator.IsPlaying());

    animator.Play();
    world.Steps(4);
    animator.Stop();
    world.Steps(10);
    // Four steps reach picture 1, which lasts from step 3 to 5. Stopping freezes it there and does
    // not call onEnd.
    EXPECT_EQ(animator.Current(), 1);
    EXPECT_EQ(ends, 1);
}
