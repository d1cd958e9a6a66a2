#include "ui/Glide.h"

#include <gtest/gtest.h>

// The middle of a hand of cards and a place on the blackboard are both the middle of their parent.
TEST(Glide, FindsItsSeatInANewParent) {
    World world;
    SceneObject& hand = world.Root().AddChild("hand");
    SceneObject& slot = world.Root().AddChild("slot");
    slot.SetLocalPosition({0, 400});
    SceneObject& card = slot.AddChild("card");
    Glide& way = card.Add<Glide>();
    way.Jump({});
    card.SetParent(hand, true);
    way.To({});
    world.Steps(60);
    EXPECT_EQ(card.LocalPosition(), Vec2{});
    EXPECT_TRUE(way.IsThere());
}
