// Touches that fall on the scene, and what the player types.

#include "base/InteractManager.h"
#include "engine/Image.h"
#include "engine/InputField.h"
#include "engine/Pointer.h"
#include "engine/Text.h"

#include <gtest/gtest.h>

namespace {

class Touches : public testing::Test {
protected:
    // Both kinds of hit write to the same string, so a test sees which object won. An interface
    // object and a collider answering the same touch would overwrite one another.
    Touches() {
        world.Root().AddChild("manager").Add<InteractManager>();
        InteractManager::TouchGameOjbEvents.Add(&world.Root(),
                                                [this](SceneObject* hit) { touched = hit->name; });
        InteractManager::TouchUIObjEvents.Add(&world.Root(),
                                              [this](SceneObject* hit) { touched = hit->name; });
    }

    SceneObject& Put(const std::string& name, Vec2 place) {
        SceneObject& object = world.Root().AddChild(name);
        object.SetCanvasPosition(place);
        return object;
    }
    // Presses and releases before the world moves on, then gives it three steps to deliver the
    // touch. An empty result means that nothing was hit.
    std::string TouchAt(Vec2 place) {
        touched.clear();
        engine::Pointer& pointer = world.Get<engine::Pointer>();
        pointer.Move(place);
        pointer.Press();
        pointer.Release();
        world.Steps(3);
        return touched;
    }

    World world;
    std::string touched;
};

} // namespace

TEST_F(Touches, ReachTheInterfaceFirstAndThenTheTopmostCollider) {
    Put("stone", {0, 0}).Add<Collider>();
    Put("tree", {60, 0}).Add<Collider>();
    EXPECT_EQ(TouchAt({-30, 0}), "stone");
    // At 40 the two colliders overlap, as the count below confirms, and the tree wins because it
    // was added later.
    EXPECT_EQ(TouchAt({40, 0}), "tree");
    EXPECT_EQ(RayCaster::CheckAllCollider().size(), 2u);
    EXPECT_EQ(TouchAt({300, 0}), "");
    // Lies over the stone, so the place that gave "stone" before now belongs to the interface.
    Put("button", {0, 0}).Add<engine::Image>().catchesPointer = true;
    EXPECT_EQ(TouchAt({-30, 0}), "button");
}

TEST_F(Touches, DecideWhichFieldHearsTheKeys) {
    SceneObject& line = Put("line", {0, 0});
    line.Add<engine::Image>().catchesPointer = true;
    auto& field = line.Add<engine::InputField>();
    field.Words = &line.AddChild("words").Add<engine::Text>();
    field.longest = 3;
    engine::Keyboard& keys = world.Get<engine::Keyboard>();
    // No field has been touched yet, so these keys must be lost and not kept for later.
    keys.Type("没人听");
    TouchAt({0, 0});
    // Five characters arrive, three fit, and erasing leaves two. Both the limit and the erasing
    // count characters, not the three bytes that each takes in UTF-8.
    keys.Type("小满和阿北");
    keys.Erase();
    EXPECT_EQ(field.text, "小满");
    // A touch beside the field takes the keys away from it.
    TouchAt({300, 0});
    keys.Type("谁");
    EXPECT_EQ(field.text, "小满");
    world.Step();
    EXPECT_EQ(field.Words->text, "小满");
}
