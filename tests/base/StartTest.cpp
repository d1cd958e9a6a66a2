// Managers are started, continued and saved in the order of their priority.

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"

#include <gtest/gtest.h>

namespace {

// Shared by the managers, so their calls can be read in order across objects. It outlives a test,
// which is why SetUp clears it.
std::string diary;

// Each priority makes a class of its own and with it a singleton of its own, so several can live
// in one tree.
template<int Priority>
class Manager : public MonoSingleton<Manager<Priority>>, public ISaveAndLoad, public IGameProcess {
public:
    static constexpr std::string_view TypeName = "Manager";

    int GetPriot() const override { return Priority; }
    void Init() override { Write("init"); }
    void Load() override { Write("load"); }
    void GameBegginInit() override { Write("begin"); }
    void LoadSaver() override { Write("continue"); }
    std::vector<SaverEntry> Save() override {
        // The manager with priority 1 has nothing to save, which must be allowed and add no entry.
        if (Priority == 1) return {};
        return {{SaverType::CurrentGame, std::to_string(Priority), ""}};
    }

private:
    void Write(const std::string& what) { diary += what + std::to_string(Priority) + " "; }
};

// No tree contains it, so asking for its instance has to create one.
struct Absent : MonoSingleton<Absent> {
    DESCRIBE(Absent, void)
};

class StartTest : public testing::Test {
protected:
    void SetUp() override { diary.clear(); }

    // The children are added in the order 1, 70, 50, and 70 lies one level deeper. Neither the
    // order nor the depth of the tree could produce the expected sequence by accident.
    std::unique_ptr<SceneObject> Root() {
        auto root = SceneObject::Blueprint(world, "ManagerOfManagers");
        root->Add<ManagerOfManagers>();
        root->AddChild("one").Add<Manager<1>>();
        root->AddChild("seventy").AddChild("below").Add<Manager<70>>();
        root->AddChild("fifty").Add<Manager<50>>();
        return root;
    }

    World world;
    engine::log::Capture capture;
};

} // namespace

TEST_F(StartTest, HighestPriorityFirst) {
    world.Root().Adopt(Root());
    world.Step();
    // One phase ends for all three managers before the next begins, so Load can rely on every Init
    // having run.
    EXPECT_EQ(diary, "init70 init50 init1 load70 load50 load1 begin70 begin50 begin1 ");

    diary.clear();
    // A manager that is switched off is left out of both continuing and saving. Of the other two
    // only 70 has an entry, hence the single record.
    world.Find("fifty")->SetActive(false);
    ManagerOfManagers& managers = *ManagerOfManagers::Instance();
    managers.GameContinueInit();
    EXPECT_EQ(diary, "continue70 continue1 ");
    const std::vector<SaverEntry> saved = managers.GetAllSaverDatas();
    ASSERT_EQ(saved.size(), 1u);
    EXPECT_EQ(saved[0].key, "70");
    EXPECT_EQ(managers.GetObjectByType<Manager<1>>().size(), 1u);

    // The higher priority compares as smaller and so comes first in an ascending sort.
    EXPECT_EQ(Manager<70>::Instance()->CompareTo(Manager<1>::Instance().Get()), -1);
    EXPECT_THROW(Manager<70>::Instance()->CompareTo(&managers), std::invalid_argument);
}

TEST_F(StartTest, ASecondRootRemovesItself) {
    world.Root().Adopt(Root());
    world.Step();
    diary.clear();
    world.Root().Adopt(Root());
    // The second root is gone as soon as it is adopted, before any step. The empty diary then
    // shows that its managers were not started either.
    EXPECT_EQ(world.Root().ChildCount(), 1);
    world.Steps(2);
    EXPECT_EQ(diary, "");
    EXPECT_EQ(capture.Count(engine::LogLevel::Error), 0);
}

TEST_F(StartTest, SaysWhichManagersAreMissingOrSwitchedOff) {
    SceneObject& root = world.Root().Adopt(Root());
    const auto isMissed = [&] {
        // Without clearing, the message of an earlier check would still be found after the saver
        // was added.
        capture.Clear();
        root.Get<ManagerOfManagers>()->CheckAllThere();
        return capture.Contains("SaverManager is missing or switched off");
    };
    EXPECT_TRUE(isMissed());
    SceneObject& saver = root.AddChild("saver");
    saver.Add<SaverManager>();
    EXPECT_FALSE(isMissed());
    saver.SetActive(false);
    EXPECT_TRUE(isMissed());
}

TEST_F(StartTest, AMissingSingletonIsMadeOnceAndLogged) {
    const Ref<Absent> made = Absent::Instance();
    EXPECT_EQ(made->Object().name, "(singleton)Absent");
    // Asking again must return the same object and not make another.
    EXPECT_EQ(Absent::Instance(), made);
    EXPECT_TRUE(capture.Contains("(singleton)Absent"));
}

TEST_F(StartTest, IdsAreTheSignalAndTenCharacters) {
    const std::string id = ManagerOfManagers::GenerateID("Student");
    EXPECT_EQ(id.substr(0, 8), "Student:");
    // "Student:" takes 8 characters and the random part 10; the search below starts at index 8 to
    // skip the signal.
    EXPECT_EQ(id.size(), 18u);
    EXPECT_EQ(id.find_first_not_of("0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ", 8), std::string::npos);
}
