// How things move: how long each animation takes, what it leaves behind, and that nothing stays bent, half
// transparent or on screen when one is stopped half-way.

#include "ui/UIAnimation.h"

#include "engine/Button.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/LayoutGroup.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "ui/ShowKownlegeGain.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <ctime>
#include <ostream>

namespace {

constexpr Vec2 Home{40, -30};
constexpr Vec2 Size{200, 20};
constexpr Vec3 Whole{1, 1, 1};

// An object with a text on a screen, and somebody else who starts its animations.
class Stage {
public:
    Stage() {
        object->SetSizeDelta(Size);
        object->SetLocalPosition(Home);
        object->Add<engine::Text>().text = "before";
        object->Add<engine::Button>();
        object->Add<engine::CanvasGroup>();
    }

    bool TakesClicks() const { return object->Get<engine::Button>()->TakesClicks(); }
    float Alpha() const { return object->Get<engine::CanvasGroup>()->alpha; }
    // Compares without tolerance: an animation has to put back the values it found, not add up its
    // way back to them.
    void ExpectAtRest() const {
        EXPECT_EQ(object->LocalPosition(), Home);
        EXPECT_EQ(object->LocalAngles(), Vec3{});
        EXPECT_EQ(object->LocalScale(), Whole);
        EXPECT_EQ(object->SizeDelta(), Size);
        EXPECT_EQ(Alpha(), 1);
        EXPECT_TRUE(TakesClicks());
    }

    // Does nothing itself. It lets routines run on another object, so stopping or hiding the
    // starter can be told apart from hiding the animated object.
    struct Starter : Component {};

    engine::World world;
    SceneObject& screen = world.Root().AddChild("screen");
    // A Ref turns false when its object is destroyed, which is how the tests see that something is
    // Gone. The world must stay declared above, since these members are made from it.
    Ref<SceneObject> object = &screen.AddChild("object");
    Ref<UIAnimation> animation = &object->Add<UIAnimation>();
    Starter& starter = world.Root().AddChild("starter").Add<Starter>();
    int calls = 0;
    Action call = [this] { ++calls; };
};

enum After { Rests, Hidden, Gone };

struct Animation {
    const char* name;
    Routine (*build)(UIAnimation& animation, Action call);
    int steps;
    After after;
    // Where the size is left on purpose.
    Vec3 scale = Whole;
    int calls = 0;
};

// GoogleTest finds this by argument lookup and prints the call in failures instead of the bytes of
// the struct.
void PrintTo(const Animation& animation, std::ostream* out) {
    *out << animation.name;
}

// Fills the first two fields from one text: PLAY(FadeIn(0, f)) gives the name "FadeIn(0, f)" and a
// function that returns a.FadeIn(0, f). The lambda captures nothing, so it converts to the plain
// pointer in build.
#define PLAY(call) #call, [](UIAnimation& a, [[maybe_unused]] Action f) -> Routine { return a.call; }

// A second is 60 steps: 0.3 takes 18, and TextShowAni with 0.5 and 0.2 takes 42. Part steps round
// up, so 0.02, or 1.2 steps, takes 2. With 0 steps the routine is over, callback included, before
// Start returns.
const Animation animations[] = {
    {PLAY(FadeIn(0.3f)), 18, Rests},
    {PLAY(FadeIn(0.02f, f)), 2, Rests, Whole, 1},
    {PLAY(FadeIn(0, f)), 0, Rests, Whole, 1},
    {PLAY(FadeOut(0.3f)), 18, Hidden},
    {PLAY(FadeOutAndSetFalse(0.5f, f)), 30, Hidden, Whole, 1},
    {PLAY(FadeOutAndDestroy(0.6f)), 36, Gone},
    {PLAY(FadeOutAndDestroy(0.3f, f)), 18, Gone, Whole, 1},
    // Whoever awaits the end of another routine goes on a step later.
    {PLAY(FadeInAndOut(0.3f, 1)), 18 + 1 + 60 + 1 + 18, Hidden},
    {PLAY(MoveInFixDistance(MoveInDerection::从下, 0.3f, 150)), 18, Rests},
    {PLAY(MoveInFixDistance(MoveInDerection::从左, 0.2f, 250, f)), 12, Rests, Whole, 1},
    {PLAY(MoveIn(MoveInDerection::从上, 0.3f)), 18, Rests},
    {PLAY(MoveOutFixDistance(MoveInDerection::从左, 0.3f, 250)), 18, Hidden},
    {PLAY(MoveOutFixDistance(MoveInDerection::从右, 0.6f, 600, f)), 36, Hidden, Whole, 1},
    {PLAY(ParabolaRollIn({300, 300}, 0.15f, f)), 9, Rests, Whole, 1},
    {PLAY(ParabolaRollIn({0, 300}, 0.15f, f)), 0, Rests, Whole, 1},
    {PLAY(ParabolaRollOut({300, 300}, 0.15f, f)), 9, Hidden, Whole, 1},
    {PLAY(WalkAnimation(10, f)), 130, Rests, Whole, 1},
    {PLAY(WalkAnimation(0)), 0, Rests},
    {PLAY(MoveAndRotate({}, {})), 0, Rests},
    {PLAY(TextShowAni("+1", 0.5f, 0.2f)), 42, Gone},
    {PLAY(TextShowAni2("+1", 0.1f, 2, 0.5f)), 150, Gone},
    {PLAY(TextShowAni3("+1", 0.5f, 1, 0.5f)), 90, Gone},
    {PLAY(TextShowStillAni("+1", 1, 0.5f)), 90, Gone},
    {PLAY(movingUpAndFadeOut(0.001f, 1, 0.5f)), 90, Gone},
    {PLAY(ScaleIn(0.3f)), 18, Rests},
    {PLAY(ScaleIn(0.5f, f)), 30, Rests, Whole, 1},
    {PLAY(ScaleInOnDeraction(0.5f, Deraction::Vertical, f)), 30, Rests, Whole, 1},
    {PLAY(ScaleOutAndSetFalse(0.3f)), 18, Hidden, Vec3{}},
    {PLAY(ScaleOutAndSetFalse(0.5f, f)), 30, Hidden, Vec3{}, 1},
    {PLAY(ScaleOutOneDeractionAndSetFalse(0.15f, Deraction::Horizontal, f)), 9, Hidden, {0, 1, 1}, 1},
    {PLAY(ScaleOutAndDestroy(0.3f)), 18, Gone},
    {PLAY(ScaleOutAndDestroy(0.5f, f)), 30, Gone, Whole, 1},
    {PLAY(ScaleHalfIn(1)), 42, Rests},
    {PLAY(ScaleHalfOut(1)), 42, Hidden, {0.3f, 0.3f, 0.3f}},
    {PLAY(ScaleToNormal(1.8f, 0.2f, 0.3f)), 28, Rests},
    {PLAY(ScaleToNormal(0.5f, 0.2f, 0.3f)), 18, Rests},
    {PLAY(HeightUp(0.1f)), 120, Rests},
    {PLAY(HeightBack(0.1f)), 120, Hidden},
    {PLAY(HeightUpAndDestroy(0.2f, 2, 0.5f)), 162, Gone},
    {PLAY(HeightUpAndFadeOut(0.2f, 2, 0.5f)), 162, Hidden},
    {PLAY(FoldDisappearAlongXUsingScale(0.1f, f)), 6, Hidden, {0, 1, 1}, 1},
    {PLAY(FoldAppearAlongXUsingScale(0.1f, f)), 6, Rests, Whole, 1},
    {PLAY(FoldAniAlongXUsingScale(0.1f, 0.2f, f, f)), 18, Rests, Whole, 2},
    {PLAY(FoldAniAlongXUsingScale(0.1f, 0.1f, 0.3f, f, f)), 30, Rests, Whole, 2},
    {PLAY(JellyEffect(0.3f, 0.4f)), 18, Rests},
    {PLAY(JellyEffectAndDestroy(0.3f, 0.4f)), 18, Gone},
    {PLAY(JerryAndShadowEffect(f)), 9, Rests, Whole, 1},
    {PLAY(SelfRotateAndScaleIn(0.2f, 2, true, f)), 12, Rests, Whole, 1},
    {PLAY(SelfRotateAndScaleOut(0.2f, 2, true, f)), 12, Rests, Vec3{}, 1},
};

class EachAnimation : public testing::TestWithParam<Animation> {};

INSTANTIATE_TEST_SUITE_P(Motion, EachAnimation, testing::ValuesIn(animations),
                         [](const auto& info) { return std::to_string(info.index); });

} // namespace

TEST_P(EachAnimation, TakesItsTimeAndEndsAsItShould) {
    const Animation& played = GetParam();
    Stage stage;
    const engine::log::Capture log;
    {
        // Built and thrown away without a start: the object must be untouched, so nothing may be
        // changed before the routine first runs.
        [[maybe_unused]] const Routine neverStarted = played.build(*stage.animation, stage.call);
    }
    stage.ExpectAtRest();

    stage.starter.Start(played.build(*stage.animation, stage.call));
    if (played.steps > 0) {
        // One step before the end the object must still be there and active, and one step later
        // the animation must be over. This pins its length from both sides.
        stage.world.Steps(played.steps - 1);
        ASSERT_TRUE(stage.object);
        EXPECT_TRUE(stage.object->IsActive());
        // With no callback or one, this means none so far; with two, the first may already have
        // come.
        EXPECT_LT(stage.calls, std::max(played.calls, 1));
        stage.world.Step();
    }
    EXPECT_EQ(stage.calls, played.calls);
    ASSERT_EQ(!stage.object, played.after == Gone);
    if (played.after == Gone) return;
    EXPECT_EQ(stage.object->IsActive(), played.after == Rests);
    EXPECT_EQ(stage.object->LocalScale(), played.scale);
    EXPECT_EQ(stage.object->LocalPosition(), Home);
    EXPECT_EQ(stage.object->SizeDelta(), Size);

    // It is not busy any more, and comes back as good as new.
    stage.animation->FadeIn();
    stage.world.Steps(30);
    stage.ExpectAtRest();
    EXPECT_TRUE(log.Lines().empty());
}

TEST_P(EachAnimation, LeavesNothingBentWhenItIsStopped) {
    const Animation& played = GetParam();
    if (played.steps == 0) return;
    struct Stop {
        const char* name;
        // Whether it runs on the object itself, or on behalf of somebody else.
        bool onItself;
        void (*stop)(Stage&);
    };
    // Routines that run on the object stop with it or its screen, those on the starter stop with
    // the starter. In the last case the starter lives on while the object is gone, and the routine
    // has to cope with that.
    const Stop stops[] = {
        {"hidden", true, [](Stage& stage) { stage.object->SetActive(false); }},
        {"screen hidden", true, [](Stage& stage) { stage.screen.SetActive(false); }},
        {"starter hidden", false, [](Stage& stage) { stage.starter.Object().SetActive(false); }},
        {"stopped by starter", false, [](Stage& stage) { stage.starter.StopRoutines(); }},
        {"destroyed", false, [](Stage& stage) { stage.object->DestroyNow(); }},
    };
    for (const Stop& way : stops) {
        SCOPED_TRACE(way.name);
        Stage stage;
        Component& runner = way.onItself ? static_cast<Component&>(*stage.animation) : stage.starter;
        runner.Start(played.build(*stage.animation, stage.call));
        stage.world.Steps(played.steps / 2);
        way.stop(stage);
        // The full length passes once more, so a routine that had wrongly survived the stop would
        // reach its end and show.
        stage.world.Steps(played.steps);
        stage.screen.SetActive(true);
        // What was leaving is gone all the same.
        if (played.after == Gone) EXPECT_FALSE(stage.object);
        if (!stage.object) continue;
        if (played.after == Hidden) EXPECT_FALSE(stage.object->IsActive());
        stage.object->SetActive(true);
        stage.ExpectAtRest();
        // ScaleIn starts small at once, but a busy object ignores it. A scale that is still Whole
        // would betray that the stopped animation left the object marked as busy.
        stage.animation->ScaleIn();
        EXPECT_NE(stage.object->LocalScale(), Whole) << "still busy";
    }
}

namespace {

class Motion : public testing::Test, protected Stage {
protected:
    // Moves the world on before it reads, so calls in a row add up: ScaleAfter(17) and then
    // ScaleAfter(1) look at steps 17 and 18.
    float ScaleAfter(int steps) {
        world.Steps(steps);
        return object->LocalScale().x;
    }
};

} // namespace

TEST_F(Motion, LooksRightOnItsWay) {
    animation->MoveIn(MoveInDerection::从下);
    // The start itself shows the first of 18 frames, so 17/18 of the 150 are still to go. Nine
    // steps later ten frames are done and 8/18, about 66.7, remain.
    EXPECT_FLOAT_EQ(object->LocalPosition().y, Home.y - 150 * 17 / 18.0f);
    EXPECT_FALSE(TakesClicks());
    world.Steps(9);
    EXPECT_FLOAT_EQ(object->LocalPosition().y, Home.y - 150 * 8 / 18.0f);
    world.Steps(9);
    EXPECT_TRUE(TakesClicks());

    starter.Start(animation->ParabolaRollIn({300, 300}, 0.15f, {}));
    EXPECT_FLOAT_EQ(object->LocalPosition().x, Home.x + 300 * 8 / 9.0f);
    // The distance across shrinks evenly, but the height with its square: at 8/9 of the way
    // across, 64/81 of the height is left. That bends the path into a parabola.
    EXPECT_FLOAT_EQ(object->LocalPosition().y, Home.y - 300 * 64 / 81.0f);
    EXPECT_FLOAT_EQ(object->LocalAngles().z, -15 * 8 / 9.0f);
    EXPECT_FLOAT_EQ(object->LocalScale().x, 1 - 0.5f * 8 / 9);
    world.Steps(9);

    starter.Start(animation->JellyEffect(0.3f, 0.4f));
    EXPECT_EQ(object->LocalScale(), Whole);
    EXPECT_FLOAT_EQ(ScaleAfter(9), 1.4f);
    world.Steps(9);

    const auto card = [this] { EXPECT_NEAR(object->LocalScale().x, 0, 1e-6) << "turned while edge-on"; };
    starter.Start(animation->FoldAniAlongXUsingScale(0.1f, 0.1f, card, {}));
    // Folding takes 6 steps and unfolding 6 more. The start shows 1/6, so two steps later 3/6 is
    // folded; at step 8 the way back has come to 3/6 as well.
    EXPECT_FLOAT_EQ(ScaleAfter(2), 0.5f);
    EXPECT_FLOAT_EQ(ScaleAfter(6), 0.5f);
    world.Steps(4);

    starter.Start(animation->ScaleToNormal(1.5f, 0.3f, 0.3f));
    EXPECT_FLOAT_EQ(ScaleAfter(17), 1.5f);
    EXPECT_LT(ScaleAfter(1), 1.5f);
    world.Steps(9);

    animation->ScaleAmdFold(call);
    EXPECT_FLOAT_EQ(ScaleAfter(5), 1.4f);
    world.Steps(7);
    EXPECT_EQ(calls, 1);
    world.Steps(12);
    ExpectAtRest();
}

TEST_F(Motion, ABusyObjectIgnoresOtherAnimationsAndTheirCallbacks) {
    animation->MoveIn(MoveInDerection::从左);
    world.Step();
    const Vec2 before = object->LocalPosition();
    // A refused routine is finished as soon as it starts and drops its callback, so callers must
    // not wait for that call.
    EXPECT_TRUE(starter.Start(animation->FadeIn(0.3f, call)).HasFinished());
    EXPECT_TRUE(
        starter.Start(animation->MoveOutFixDistance(MoveInDerection::从上, 0.3f, 10, call)).HasFinished());
    EXPECT_TRUE(starter.Start(animation->ScaleOutAndDestroy(0.3f, call)).HasFinished());
    EXPECT_EQ(object->LocalPosition(), before);
    world.Steps(40);
    EXPECT_EQ(calls, 0);
    ExpectAtRest();
}

TEST_F(Motion, ClosingAlwaysSucceedsAndOnlyOnce) {
    animation->MoveIn(MoveInDerection::从下);
    world.Steps(5);
    // A busy object does not refuse to close. The slide ends at step 18, but the fade begun at
    // step 5 ends at step 23: after 5 + 15 steps the object is still there, three steps later it
    // is hidden. The second call neither restarts the fade nor adds a callback.
    animation->FadeOutAndSetFalse(call);
    animation->FadeOutAndSetFalse(call);
    world.Steps(15);
    EXPECT_TRUE(object->IsActive());
    EXPECT_FALSE(TakesClicks()) << "the slide has arrived, but the object is leaving";
    world.Steps(3);
    EXPECT_FALSE(object->IsActive());
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(object->LocalPosition(), Home);

    // What is just appearing does not flash up before it goes.
    animation->FadeIn();
    world.Steps(5);
    const float alpha = Alpha();
    animation->FadeOutAndDestroy();
    EXPECT_LT(Alpha(), alpha);
    world.Steps(36);
    EXPECT_FALSE(object);
}

TEST_F(Motion, ClosesAlsoWhereNobodySeesIt) {
    screen.SetActive(false);
    animation->FadeIn(call);
    // Under a hidden screen no animation plays, so each of the three closes or opens without its
    // usual time and still calls back.
    EXPECT_EQ(Alpha(), 1);
    animation->FadeOutAndSetFalse(call);
    // Asks for the object's own switch, because the hidden screen alone would already make it
    // inactive.
    EXPECT_FALSE(object->IsActiveSelf());
    animation->FadeOutAndDestroy(call);
    world.Step();
    EXPECT_FALSE(object);
    EXPECT_EQ(calls, 3);
}

TEST_F(Motion, CanBeCalledBackWhileItLeaves) {
    for (Component* runner : {static_cast<Component*>(animation.Get()), static_cast<Component*>(&starter)}) {
        runner->Start(animation->FadeOutAndDestroy(0.3f));
        world.Steps(10);
        // Comes 8 steps before the destruction and must cancel it, also where the routine runs on
        // the starter and not on the object. The 30 steps that follow go past the moment at which
        // the object would have been destroyed.
        animation->FadeIn();
        world.Steps(30);
        ASSERT_TRUE(object);
        ExpectAtRest();
    }
}

TEST_F(Motion, ComesToRestAfterAnimationsThatOverlap) {
    // At rest this object has scale 0.8. The second bounce begins while the first has it
    // stretched; taking that moment for the rest would leave it bent when both are over.
    object->SetLocalScale(0.8f);
    starter.Start(animation->JellyEffect(0.3f, 0.4f));
    world.Steps(7);
    starter.Start(animation->JellyEffect(0.1f, 0.8f));
    starter.Start(animation->FoldAniAlongXUsingScale(0.1f, 0.1f, {}, {}));
    animation->JerryAndRotateShake();
    world.Steps(5);
    animation->JerryAndRotateShake();
    world.Steps(40);
    EXPECT_EQ(object->LocalScale(), Whole * 0.8f);
    EXPECT_EQ(object->LocalAngles(), Vec3{});
}

TEST_F(Motion, ALayoutMovesTheHomeOfWhatIsMoving) {
    auto& column = screen.Add<engine::VerticalLayout>();
    world.Step();
    const Vec2 before = object->LocalPosition();
    animation->MoveIn(MoveInDerection::从右);
    world.Steps(5);
    column.padding.top = 60;
    column.Refresh();
    // The layout moves the home while the slide keeps its own offset: y drops by 60 at once, and x
    // is still on its way.
    EXPECT_FLOAT_EQ(object->LocalPosition().y, before.y - 60);
    EXPECT_GT(object->LocalPosition().x, before.x);
    world.Steps(13);
    // The inner parentheses keep the macro from splitting its arguments at the comma inside the
    // braces.
    EXPECT_EQ(object->LocalPosition(), before - (Vec2{0, 60}));
}

TEST_F(Motion, AShadowBouncesBehindTheObjectAndPushesNobodyAside) {
    screen.Add<engine::HorizontalLayout>();
    SceneObject& neighbour = screen.AddChild("neighbour");
    neighbour.Add<engine::Image>().catchesPointer = true;
    const Vec2 place = neighbour.LocalPosition();
    auto& flag = neighbour.Add<UIAnimation>();
    starter.Start(flag.JerryAndShadowEffect(call));
    ASSERT_EQ(screen.ChildCount(), 3);
    const Ref<SceneObject> shadow = &screen.Child(0);
    EXPECT_EQ(shadow->LocalPosition(), place);
    EXPECT_EQ(neighbour.LocalPosition(), place);
    EXPECT_FLOAT_EQ(shadow->Get<engine::CanvasGroup>()->alpha, 0.5f);
    EXPECT_FALSE(shadow->Get<engine::Image>()->catchesPointer);
    // The shadow does not depend on what cast it: although neighbour is hidden at once, the shadow
    // stays for 14 steps and is gone after the 15th.
    neighbour.SetActive(false);
    world.Steps(14);
    EXPECT_TRUE(shadow);
    world.Step();
    EXPECT_FALSE(shadow);
    starter.Start(flag.JerryAndShadowEffect(call));
    EXPECT_EQ(screen.ChildCount(), 2) << "what is hidden has no shadow";
}

TEST_F(Motion, TextsFloatAsFarAsTheyShould) {
    starter.Start(animation->TextShowAni("<color=red>+3</color>", 0.5f, 0.2f));
    EXPECT_EQ(object->Get<engine::Text>()->text, "<color=red>+3</color>");
    world.Steps(41);
    EXPECT_NEAR(object->LocalPosition().y - Home.y, 0.1f * engine::SceneUnit, 0.01f);

    SceneObject& gain = screen.AddChild("gain");
    gain.SetLocalAngle(90);
    const Ref<SceneObject> lives = &gain;
    gain.Add<ShowKownlegeGain>();
    world.Steps(90);
    // It rises along its own upward direction, which a tilt of 90 degrees turns to the left: 90
    // steps of 0.03 scene units each.
    EXPECT_NEAR(gain.LocalPosition().x, -90 * 0.03f * engine::SceneUnit, 0.1f) << "as it is tilted";
    world.Step();
    EXPECT_FALSE(lives);

    const engine::log::Capture log;
    SceneObject& picture = screen.AddChild("picture");
    starter.Start(picture.Add<UIAnimation>().TextShowStillAni("text", 1, 0.5f));
    EXPECT_TRUE(log.Contains("此物体没有挂载TEXT"));
    // With a text, the animation would be over after 90 steps and destroy its object. Without one
    // it logs the message and leaves picture alone.
    world.Steps(100);
    EXPECT_TRUE(picture.IsActive());
}

TEST_F(Motion, LoopsGoOnUntilTheyAreEnded) {
    using enum UpdateAnimationType;
    auto& text = *object->Get<engine::Text>();
    const auto heightAfter = [this](int steps) {
        world.Steps(steps);
        return object->LocalPosition().y - Home.y;
    };

    animation->BegginContinuousAni(上下浮动);
    EXPECT_NEAR(heightAfter(18), 18 * 0.004f * engine::SceneUnit, 0.001f);
    animation->MoveIn(MoveInDerection::从下); // alongside
    // Floating goes up for 18 steps and down for 18, and the slide also ends after 18, so both
    // offsets are back at 0. The next line adds 100 rounds of 36 steps, in which small errors must
    // not pile up.
    EXPECT_NEAR(heightAfter(18), 0, 0.001f);
    EXPECT_NEAR(heightAfter(36 * 100), 0, 0.01f) << "it does not wander off";

    animation->BegginContinuousAni(呼吸缩放);
    EXPECT_NEAR(ScaleAfter(120), 1.1f, 0.001f);
    EXPECT_NEAR(ScaleAfter(120), 0.9f, 0.001f);
    // A bounce plays on top of it.
    starter.Start(animation->JellyEffect(0.5f, 0.5f));
    // Breathing alone swings between 0.9 and 1.1, so more than 1.3 shows that both scales count.
    // After 15 + 105 steps the breath is at its peak again, undisturbed by the bounce.
    EXPECT_GT(ScaleAfter(15), 1.3f);
    EXPECT_NEAR(ScaleAfter(105), 1.1f, 0.001f);
    animation->EndContinueoesAni();
    EXPECT_EQ(ScaleAfter(1), 1);

    animation->BegginContinuousAni(呼吸灯);
    world.Steps(30);
    EXPECT_NEAR(Alpha(), 0.5f, 0.001f);
    animation->EndContinueoesAni();
    EXPECT_EQ(Alpha(), 1);

    text.text = "放风筝";
    text.fontSize = 30;
    animation->BegginContinuousAni(文字从前到后跳动);
    // The enlarged letter, 30 * 1.5 = 45, moves on after 15 steps, and after the last comes the
    // first again. The text must be cut by letters, not bytes, as each of these takes three bytes
    // in UTF-8.
    for (const char* shown : {"放<size=45>风</size>筝", "放风<size=45>筝</size>", "<size=45>放</size>风筝"}) {
        world.Steps(15);
        EXPECT_EQ(text.text, shown);
    }

    animation->BegginContinuousAni(不停折叠);
    EXPECT_EQ(ScaleAfter(119), 1);
    EXPECT_LT(ScaleAfter(2), 1);
    animation->BegginContinuousAni(无永久动画);
    EXPECT_EQ(ScaleAfter(40), 1);

    animation->BegginContinuousAni(旋转);
    world.Steps(90);
    EXPECT_NEAR(object->LocalAngles().z, 30, 0.001f);

    object->SetLocalAngle(0);
    animation->BegginContinuousAni(向右移动);
    world.Steps(106);
    EXPECT_TRUE(object);
    world.Steps(2);
    EXPECT_FALSE(object);

    SceneObject& plain = screen.AddChild("plain");
    auto& loops = plain.Add<UIAnimation>();
    loops.BegginContinuousAni(向上浮出);
    loops.BegginContinuousAni(文字从前到后跳动); // it has no text
    // A loop that needs a text is refused on an object without one, and the loop set before stays
    // in place.
    EXPECT_EQ(loops.animationType, 向上浮出);
}

TEST_F(Motion, ALivelyScreenCostsLittle) {
    // Fades and bounces of 20 seconds last 1200 steps, so they are still running through the whole
    // 600 that are measured.
    for (int i = 0; i < 300; ++i) {
        auto& each = screen.AddChild("object").Add<UIAnimation>();
        each.Start(each.FadeIn(20));
        each.Start(each.JellyEffect(20, 0.2f));
        each.BegginContinuousAni(UpdateAnimationType::上下浮动);
    }
    // Counts the processor time of this program, so time spent waiting for others does not weigh
    // in.
    const std::clock_t before = std::clock();
    world.Steps(600);
    // Far more than it takes, sanitizers included: this is about costs that grow with the crowd.
    EXPECT_LT(std::clock() - before, 3 * CLOCKS_PER_SEC);
}
