// The laws that everything on screen relies on, one by one.

#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/World.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

using namespace engine;

namespace {

// A component that writes down what happens to it.
class Diary : public Component {
public:
    void Created() override { lines.push_back("created"); }
    void Enabled() override { lines.push_back("enabled"); }
    void FirstStep() override { lines.push_back("first"); }
    void EachStep() override { lines.push_back("step"); }
    void Disabled() override { lines.push_back("disabled"); }
    void Destroyed() override { lines.push_back("destroyed"); }

    // Counts before it waits, so starting it already adds one and each step adds another. It never
    // ends by itself.
    Routine Count(int* count) {
        for (;;) {
            ++*count;
            co_await NextStep();
        }
    }
    Routine Wait(float seconds, int* atStep) {
        co_await Seconds(seconds);
        *atStep = static_cast<int>(GetWorld().Now());
    }
    // Takes the routine over and waits for it. The answer is true if it ran to its end and false
    // if it was cut off, and the step in which this was learned is written behind it.
    Routine Await(Routine other, std::string* told) {
        const bool finished = co_await std::move(other);
        *told = (finished ? "finished " : "stopped ") + std::to_string(GetWorld().Now());
    }
    // Waits for a routine that somebody else has started and only reads how it ended.
    Routine AwaitStarted(Started other, std::string* told) {
        const bool finished = co_await other;
        *told = (finished ? "finished " : "stopped ") + std::to_string(GetWorld().Now());
    }
    // Hiding its own object ends the routine, but only at its next wait: the slice in progress
    // runs on. The guard writes " end" whichever way the routine goes.
    Routine HideThisAndGoOn(bool wait, std::string* told) {
        AtEnd end([=] { *told += " end"; });
        Object().SetActive(false);
        *told += "hidden";
        if (wait) co_await NextStep();
        *told += " done";
    }
    Routine Throw() {
        // Waiting first makes the fault happen inside a world step and not inside Start.
        co_await NextStep();
        throw std::runtime_error("a fault in a routine");
    }

    // Shared by all diaries and kept from test to test, so SetUp has to clear it.
    static inline std::vector<std::string> lines;
};

class Laws : public testing::Test {
protected:
    void SetUp() override { Diary::lines.clear(); }

    Diary& AddDiary(const std::string& name) { return world.Root().AddChild(name).Add<Diary>(); }

    World world;
};

} // namespace

TEST_F(Laws, HandlersComeInOrderAndOnlyWhileActive) {
    // A blueprint stands outside the scene, so its components hear nothing until Adopt puts it in.
    std::unique_ptr<SceneObject> blueprint = SceneObject::Blueprint(world, "panel");
    blueprint->Add<Diary>();
    EXPECT_TRUE(Diary::lines.empty());

    SceneObject& object = world.Root().Adopt(std::move(blueprint));
    EXPECT_EQ(Diary::lines, (std::vector<std::string>{"created", "enabled"}));
    world.Steps(2);
    object.SetActive(false);
    world.Step();
    object.SetActive(true);
    // Destroy takes effect only at the next step, and the object still gets its EachStep before
    // that, hence "step" before the last "disabled". FirstStep does not come again after the
    // object was switched off and on.
    object.Destroy();
    EXPECT_FALSE(object.IsGone());
    world.Step();
    EXPECT_EQ(Diary::lines,
              (std::vector<std::string>{"created", "enabled", "first", "step", "step", "disabled", "enabled",
                                        "step", "disabled", "destroyed"}));
}

TEST_F(Laws, WaitsAreCountedInWholeSteps) {
    // At 60 steps a second, parts of a step are rounded up and even 0 waits for one: 0.02 * 60 =
    // 1.2 gives 2. 0.3f is slightly more than 0.3, yet it must give 18 and not 19.
    const std::pair<float, int> cases[] = {{0, 1},     {0.01f, 1}, {0.02f, 2}, {0.03f, 2}, {0.05f, 3},
                                           {0.3f, 18}, {0.6f, 36}, {1.0f, 60}, {1.5f, 90}, {600, 36000}};
    for (const auto& [seconds, steps] : cases) EXPECT_EQ(StepsOf(seconds), steps) << seconds;

    int atStep = 0;
    AddDiary("waiting").Start(AddDiary("other").Wait(0.3f, &atStep));
    world.Steps(100);
    EXPECT_EQ(atStep, 18);
}

TEST_F(Laws, ReferencesReadAsNoneAfterDestruction) {
    Diary& diary = AddDiary("short-lived");
    const Ref<Diary> ref(&diary);
    const Ref<SceneObject> object(&diary.Object());
    EXPECT_EQ(ref.Get(), &diary);
    diary.Object().DestroyNow();
    EXPECT_FALSE(ref);
    EXPECT_FALSE(object);
    EXPECT_THROW(ref->StopRoutines(), DeadReference);
    // The slot's next tenant is somebody else.
    AddDiary("new");
    EXPECT_FALSE(ref);
}

TEST_F(Laws, WhatIsDestroyedMayDestroyWhatStandsBesideIt) {
    struct Quarrelsome : Component {
        void Destroyed() override {
            // Runs while the nest is itself destroying its children, so the siblings vanish in the
            // middle of that walk. Then it removes the diary beside it, which the destruction
            // would reach as well.
            for (SceneObject* other : Object().Parent()->Children()) {
                if (other != &Object()) other->DestroyNow();
            }
            Object().Remove(*Object().Get<Diary>());
        }
    };
    SceneObject& nest = world.Root().AddChild("nest");
    std::vector<Ref<SceneObject>> birds;
    for (int i = 0; i < 5; ++i) birds.emplace_back(&nest.AddChild("bird"));
    birds[2]->Add<Quarrelsome>();
    birds[2]->Add<Diary>();
    Diary::lines.clear();
    nest.DestroyNow();
    // The diary can be reached twice, through Remove and through its object, but it must hear of
    // its end only once.
    EXPECT_EQ(Diary::lines, (std::vector<std::string>{"disabled", "destroyed"}));
    for (const Ref<SceneObject>& bird : birds) EXPECT_FALSE(bird);
    world.Step();

    struct Generous : Component {
        void Destroyed() override {
            for (int i = 0; i < 5; ++i) Object().Add<Diary>();
        }
    };
    SceneObject& house = world.Root().AddChild("house");
    // Components added while another one is being removed stay: five diaries are left, and only
    // Generous is gone.
    house.Remove(house.Add<Generous>());
    EXPECT_EQ(house.Components().size(), 5u);
    EXPECT_FALSE(house.Get<Generous>());
}

TEST_F(Laws, ARoutineEndsWithItsStarterAndWithTheObjectItBelongsTo) {
    int first = 0, second = 0, third = 0;
    Diary& starter = AddDiary("starter");
    Diary& member = AddDiary("member");

    {
        // Making a routine runs none of it, and dropping it unstarted must do no harm.
        [[maybe_unused]] Routine neverStarted = starter.Count(&first);
    }
    EXPECT_EQ(first, 0);

    starter.Start(starter.Count(&first));
    EXPECT_EQ(first, 1); // the first slice runs inside the call
    // Here the starter runs a routine that belongs to the member, so the end of either one ends
    // it.
    starter.Start(member.Count(&second));
    member.Start(member.Count(&third));
    world.Step();
    EXPECT_EQ(first + second + third, 6);

    // Takes the second and the third routine along, which stay at 2 each. The first belongs to the
    // starter alone and goes on to 3.
    member.Object().DestroyNow();
    world.Step();
    EXPECT_EQ(first, 3);
    EXPECT_EQ(second + third, 4);

    // Off and on again without a step between them is enough to end the routine for good.
    starter.Object().SetActive(false);
    starter.Object().SetActive(true);
    world.Step();
    EXPECT_EQ(first, 3);
    EXPECT_EQ(world.GetRoutines().Count(), 0);

    starter.Object().SetActive(false);
    log::Capture capture;
    EXPECT_FALSE(starter.Start(starter.Count(&first)).IsRunning());
    EXPECT_TRUE(capture.Contains("inactive"));
    EXPECT_EQ(first, 3);
}

TEST_F(Laws, ARoutineOfSomethingGoneDoesNotBegin) {
    int count = 0;
    Diary& starter = AddDiary("starter");
    Diary& member = AddDiary("member");
    // Made while its owner is alive but started after the owner is gone. Start must refuse it
    // before the first slice, or the count would rise.
    Routine late = member.Count(&count);
    member.Object().DestroyNow();
    log::Capture capture;
    EXPECT_FALSE(starter.Start(std::move(late)).IsRunning());
    EXPECT_FALSE(starter.Start(member.Count(&count)).IsRunning());
    world.Steps(2);
    EXPECT_EQ(count, 0);
}

TEST_F(Laws, ARoutineMayForgetItselfAtItsEnd) {
    struct Forgetful : Component {
        Started running;
        Routine Run() {
            // Runs while Stop is still at work on this very handle, so Stop must bear having it
            // emptied underneath.
            AtEnd forget([this] { running = {}; });
            for (;;) co_await NextStep();
        }
    };
    Forgetful& forgetful = world.Root().AddChild("forgetful").Add<Forgetful>();
    forgetful.running = forgetful.Start(forgetful.Run());
    forgetful.running.Stop();
    EXPECT_EQ(world.GetRoutines().Count(), 0);
}

TEST_F(Laws, WhoeverAwaitsGoesOnAndIsToldHowItEnded) {
    std::string finished, stopped, longAgo;
    int atStep = 0, count = 0;
    Diary& waiting = AddDiary("waiting");
    Diary& other = AddDiary("other");

    // 0.05 seconds are 3 steps, but the waiting routine is told one step later, in step 4.
    waiting.Start(waiting.Await(waiting.Wait(0.05f, &atStep), &finished));
    const Started running = other.Start(other.Count(&count));
    waiting.Start(waiting.AwaitStarted(running, &stopped));
    world.Steps(4);
    EXPECT_EQ(finished, "finished 4"); // ended in step 3, told in the next phase
    other.Object().SetActive(false);   // between the steps 4 and 5
    world.Step();
    EXPECT_EQ(stopped, "stopped 5");
    // The routine has ended long ago, yet the answer does not come inside Start but with the next
    // step.
    waiting.Start(waiting.AwaitStarted(running, &longAgo));
    EXPECT_EQ(longAgo, "");
    world.Step();
    EXPECT_EQ(longAgo, "stopped 6");
}

TEST_F(Laws, AnEndingRoutineRunsItsScopeGuards) {
    std::string last, waits;
    Diary& one = AddDiary("one");
    Diary& two = AddDiary("two");
    // Without a wait it runs to its end inside Start, though its object is already inactive, and
    // so it counts as finished. The second one is cut off at its wait: the guard runs, " done" is
    // never written.
    EXPECT_TRUE(one.Start(one.HideThisAndGoOn(false, &last)).HasFinished());
    EXPECT_EQ(last, "hidden done end");
    EXPECT_FALSE(two.Start(two.HideThisAndGoOn(true, &waits)).HasFinished());
    EXPECT_EQ(waits, "hidden end");
}

TEST_F(Laws, WhatEscapesIsLoggedWithTheNameAndTheGameGoesOn) {
    log::Capture capture;
    Diary& diary = AddDiary("clumsy");
    const Started started = diary.Start(diary.Throw());
    Action action;
    bool reached = false;
    // Tied to the diary, so the log can name it. The fault must not keep the second listener from
    // being called.
    action.Add(&diary, [] { throw std::runtime_error("a fault in a callback"); });
    action.Add([&] { reached = true; });
    action();
    world.Step();
    EXPECT_TRUE(reached);
    EXPECT_FALSE(started.HasFinished());
    EXPECT_TRUE(capture.Contains("clumsy: a fault in a routine"));
    EXPECT_TRUE(capture.Contains("clumsy: a fault in a callback"));
}

TEST_F(Laws, ListenersComeGoAndDieWhileACallbackIsRaised) {
    Diary& mortal = AddDiary("mortal");
    std::string heard;
    Callback<int> event;
    EXPECT_FALSE(event);
    event(1); // empty: nothing happens
    event.Add([&](int value) {
        heard += "a" + std::to_string(value);
        // Destroys the owner of the next listener before its turn, so "dead" must never be heard.
        if (!mortal.IsGone()) mortal.Object().DestroyNow();
        // Added during a raise, it is heard only from the next one on. So event(2) gives one
        // "late", from the first raise, and not yet the one it adds itself.
        event.Add([&](int) { heard += "late "; });
    });
    event.Add(&mortal, [&](int) { heard += "dead "; });
    // Keeps the two listeners of this moment. What is later added to event does not reach the
    // copy, so copy(3) gives only "a3".
    const Callback<int> copy = event;
    event(1);
    EXPECT_EQ(heard, "a1");
    event(2);
    EXPECT_EQ(heard, "a1a2late ");
    heard.clear();
    copy(3);
    EXPECT_EQ(heard, "a3");

    // A callback may be destroyed by its own listener.
    auto owned = std::make_unique<Action>();
    // Destroys the callback while it is being raised. The listeners must outlive it until the
    // raise is over, for the second is still due.
    owned->Add([&] { owned.reset(); });
    owned->Add([&] { heard += " after"; });
    (*owned)();
    EXPECT_EQ(heard, "a3 after");
}

TEST_F(Laws, WhoeverIsGoneHearsNothingAndLeavesOthersAlone) {
    Diary& gone = AddDiary("gone");
    gone.Object().DestroyNow();
    std::string heard;
    Action action = [&] { heard += "other "; };
    action.Add(&gone, [&] { heard += "gone "; });
    action();
    // Must take away only what is tied to that owner. The listener without an owner stays and is
    // heard a second time.
    action.Remove(&gone);
    action();
    EXPECT_EQ(heard, "other other ");
}

TEST_F(Laws, NothingRunsWhileTheGameIsBeingClosed) {
    bool ranOn = false, guarded = false;
    struct Closing : Component {
        Routine Run(bool* ranOn, bool* guarded) {
            AtEnd end([=] { *guarded = true; });
            co_await NextStep();
            *ranOn = true;
        }
    };
    Closing& closing = world.Root().AddChild("closing").Add<Closing>();
    closing.Start(closing.Run(&ranOn, &guarded));
    // Ends the waiting routine where it stands: its guard runs, the code after the wait does not.
    world.GetRoutines().Close();
    EXPECT_TRUE(guarded);
    EXPECT_FALSE(ranOn);
}

TEST_F(Laws, ALayoutThatFailsLeavesTheOthersAlone) {
    log::Capture capture;
    SceneObject& clumsy = world.Root().AddChild("clumsy");
    clumsy.SetLayOut([](SceneObject&) { throw std::runtime_error("a fault in a layout"); });
    SceneObject& careful = world.Root().AddChild("careful");
    careful.SetLayOut([](SceneObject& object) { object.depth = 1; });
    world.Step();
    EXPECT_EQ(careful.depth, 1);
    EXPECT_TRUE(capture.Contains("clumsy: a fault in a layout"));
}

TEST_F(Laws, PlacesFollowAnchorsPivotsAndParents) {
    SceneObject& panel = world.Root().AddChild("panel");
    panel.SetSizeDelta({400, 200});
    panel.SetLocalPosition({100, 50});
    SceneObject& corner = panel.AddChild("corner");
    // The panel's upper right corner is at 100 + 200 = 300 and 50 + 100 = 150. Ten inwards on both
    // axes gives 290, 140.
    corner.SetPlacement({{1, 1}, {1, 1}, {1, 1}, {-10, -10}, {50, 50}});
    EXPECT_EQ(corner.CanvasPosition(), (Vec2{290, 140}));

    SceneObject& stretched = panel.AddChild("stretched");
    stretched.SetAnchors({0, 0}, {1, 1});
    // Offsets are added to the anchored corners of the panel, -100, -50 and 300, 150. That gives
    // -90, -30 and 270, 110, so the size is 360 by 140.
    stretched.SetOffsets({10, 20}, {-30, -40});
    EXPECT_EQ(stretched.Size(), (Vec2{360, 140}));
    EXPECT_EQ(stretched.RectOnCanvas(), (Rect{{-90, -30}, {270, 110}}));

    corner.SetParent(world.Root(), true);
    EXPECT_EQ(corner.CanvasPosition(), (Vec2{290, 140}));
    panel.SetWorldPosition(panel.WorldPosition() + Vec2{0, 1});
    // One world unit is 108 canvas units, so y goes from 50 to 158.
    EXPECT_EQ(panel.LocalPosition(), (Vec2{100, 158}));
}

TEST_F(Laws, ChanceCanBeSeededAndScripted) {
    Random& random = world.Get<Random>();
    random.Seed(7);
    std::vector<int> first, second;
    for (int i = 0; i < 5; ++i) first.push_back(random.Range(0, 1000));
    world.Get<Decoration>().Value(); // decoration does not disturb the rules
    random.Seed(7);
    for (int i = 0; i < 5; ++i) second.push_back(random.Range(0, 1000));
    EXPECT_EQ(first, second);
    // Each scripted number picks a place in the range, whose upper end is left out: 0.5 gives 2 +
    // 1.5, cut down to 3, and even 1 gives 4 and not 5. An empty range gives its lower end.
    random.Script({0, 0.5, 1});
    EXPECT_EQ(random.Range(2, 5), 2);
    EXPECT_EQ(random.Range(2, 5), 3);
    EXPECT_EQ(random.Range(2, 5), 4);
    EXPECT_EQ(random.Range(5, 5), 5);

    int low = 0;
    // Takes only the first draw of each of 1000 neighbouring seeds, so a generator whose first
    // value hardly depends on the seed would fail.
    for (int seed = 0; seed < 1000; ++seed) low += Generator(static_cast<std::uint64_t>(seed)).Below(2) == 0;
    EXPECT_NEAR(low, 500, 60);
}
