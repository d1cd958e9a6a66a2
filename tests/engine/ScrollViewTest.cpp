/*
 * Drags a list inside a window with the pointer and checks where it comes to rest. SetUp leaves
 * the pointer pressed after the drag, so each test decides when to release it and how many steps
 * pass before.
 */
#include "engine/ScrollView.h"

#include "engine/Image.h"

#include <gtest/gtest.h>

using namespace engine;

// A list five times as long as what one sees of it, dragged up by half of that.
class ScrollViewTest : public testing::Test {
protected:
    void SetUp() override {
        SceneObject& window = world.Root().AddChild("window");
        window.SetSizeDelta({200, 100});
        window.Add<Image>().catchesPointer = true;
        list = &window.AddChild("list");
        list->SetPlacement({{0, 1}, {0, 1}, {0, 1}, {}, {200, 500}});
        window.Add<ScrollView>().content = list;
        world.Step();
        pointer.Move({0, -40});
        pointer.Press();
        // From -40 to 10 the pointer travels 50, and the list must follow by exactly that.
        for (float y = -40; y <= 10; y += 10) {
            pointer.Move({0, y});
            world.Step();
        }
        EXPECT_EQ(list->AnchoredPosition().y, 50);
    }

    World world;
    Pointer& pointer = world.Get<Pointer>();
    SceneObject* list = nullptr;
};

TEST_F(ScrollViewTest, AFlickRunsOnUntilTheEnd) {
    pointer.Release();
    world.Steps(60);
    EXPECT_GT(list->AnchoredPosition().y, 100);
    pointer.Scroll(-100);
    world.Steps(60);
    // The list is 500 high and the window 100, so 400 is as far as it can go.
    EXPECT_EQ(list->AnchoredPosition().y, 400);
}

TEST_F(ScrollViewTest, WhatWasHeldStillStaysWhereItIs) {
    // Holding still for 30 steps uses up the speed of the drag, so the release starts no flick.
    world.Steps(30);
    pointer.Release();
    world.Steps(60);
    EXPECT_EQ(list->AnchoredPosition().y, 50);
}
