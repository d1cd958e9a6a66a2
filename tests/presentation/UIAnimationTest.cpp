// How things move: how long each animation takes, what it leaves behind, and that nothing stays bent when one
// is stopped half-way.

#include "engine/Button.h"
#include "engine/CanvasGroup.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "presentation/UIAnimation.h"

#include <gtest/gtest.h>

namespace {

// Starts animations on an object and runs the world for 18 steps, by which a fade or a slide must
// be over. The fixture puts the object at Home under a screen, and call counts in calls how often
// an end is reported.
constexpr Vec2 Home{40, -30};
constexpr Vec2 Size{200, 100};

class Motion : public testing::Test {
protected:
    Motion() { object.SetSizeDelta(Size); }

    // Whoever starts the animations of others.
    struct Starter : Component {};

    engine::World world;
    SceneObject& screen = world.Root().AddChild("screen");
    SceneObject& object = Put("object");
    UIAnimation& animation = object.Add<UIAnimation>();
    engine::CanvasGroup& group = object.Add<engine::CanvasGroup>();
    engine::Button& button = object.Add<engine::Button>();
    Starter& starter = world.Root().AddChild("starter").Add<Starter>();
    int calls = 0;
    Action call = [this] { ++calls; };

    SceneObject& Put(std::string name) {
        SceneObject& made = screen.AddChild(std::move(name));
        made.SetLocalPosition(Home);
        return made;
    }
};

} // namespace

TEST_F(Motion, Fades) {
    animation.FadeIn();
    world.Steps(18);
    EXPECT_EQ(group.alpha, 1);
    // The Ref turns false once its object is destroyed, so the test need not touch object again.
    const Ref<SceneObject> gone(&object);
    animation.FadeOutAndDestroy(call);
    world.Steps(18);
    EXPECT_FALSE(gone);
    EXPECT_EQ(calls, 1);
}

TEST_F(Motion, Slides) {
    animation.MoveIn(MoveInDerection::从下, call);
    // MoveIn has already covered the first of 18 parts before the world steps: 17/18 of 150 is
    // 141.67, so y is -30 - 141.67 = -171.67.
    EXPECT_FLOAT_EQ(object.LocalPosition().y, Home.y - 150 * 17 / 18.0f);
    world.Steps(18);
    EXPECT_EQ(object.LocalPosition(), Home);
    EXPECT_EQ(calls, 1);
}
