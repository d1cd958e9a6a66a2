/*
 * Saves options and texts through Settings and reads them back, on a disk that works, on one that
 * fails at a chosen call, and in programs killed while saving. KeepIn chooses the folder and the
 * disk, so it comes before anything is read or saved, and calling it again stands for a new start.
 * ClumsyDisk notes each write, flush and rename, which lets a test compare their order and pick
 * the one to fail. Tests that need real files work in a TemporaryFolder.
 */
#include "engine/Settings.h"

#include "engine/Log.h"

#include <gtest/gtest.h>

#include <atomic>
#include <csignal>
#include <cstdlib>
#include <fstream>
#include <new>
#include <random>
#include <sys/mman.h>
#include <sys/prctl.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace engine;

namespace {

// Writes down what is asked of it, and fails at one of the calls.
class ClumsyDisk : public MemoryDisk {
public:
    bool Write(const Path& file, std::string_view text) override {
        // A write that fails may well have begun.
        const bool whole = Try("write " + file.string());
        // Half of the text arrives when the call fails: of "new one", 7 bytes long, only "new" is
        // left in the file.
        MemoryDisk::Write(file, whole ? text : text.substr(0, text.size() / 2));
        return whole;
    }
    bool Flush(const Path& path) override { return Try("flush " + path.string()); }
    bool Rename(const Path& from, const Path& to) override {
        // A rename that fails changes nothing, because the second half of the condition is then
        // not reached.
        return Try("rename " + from.string() + " to " + to.string()) && MemoryDisk::Rename(from, to);
    }

    std::vector<std::string> calls;
    // Counted from 1 since the calls were last cleared. At 0 nothing fails, as Try compares only
    // after adding a call.
    std::size_t failAt = 0;

private:
    bool Try(std::string call) {
        calls.push_back(std::move(call));
        return calls.size() != failAt;
    }
};

class SettingsTest : public testing::Test {
protected:
    ClumsyDisk& UseClumsyDisk() {
        auto disk = std::make_unique<ClumsyDisk>();
        // The reference is taken before the disk moves into the settings, which own it from then
        // on. It must not be used after another KeepIn has replaced the disk.
        ClumsyDisk& clumsy = *disk;
        settings.KeepIn("saves", std::move(disk));
        // Whatever KeepIn itself asked of the disk is dropped, so that a test counts only its own
        // calls.
        clumsy.calls.clear();
        return clumsy;
    }

    World world;
    Settings& settings = world.Get<Settings>();
    log::Capture capture;
};

// Makes a folder with a unique name and removes it with all its contents at the end of the scope.
class TemporaryFolder {
public:
    TemporaryFolder() {
        std::string name = (std::filesystem::temp_directory_path() / "brookside-XXXXXX").string();
        // mkdtemp replaces the six X in place, so it needs a string that it can write to.
        path = mkdtemp(name.data());
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }

    std::filesystem::path path;
};

} // namespace

TEST_F(SettingsTest, RemembersNumbersAndTextsUntilTheNextStart) {
    const TemporaryFolder folder;
    // Must be set before UsersFolder is called, or the test would work in the real data folder of
    // whoever runs it.
    setenv("XDG_DATA_HOME", folder.path.c_str(), 1);
    const Disk::Path saves = Settings::UsersFolder();
    EXPECT_EQ(saves, folder.path / "brookside");
    settings.KeepIn(saves);
    EXPECT_FALSE(settings.HasKey("音效"));
    EXPECT_EQ(settings.GetInteger("音效", 1), 1);
    EXPECT_TRUE(settings.SetInteger("音效", 0));
    EXPECT_TRUE(settings.SetReal("volume", 0.25));
    EXPECT_TRUE(settings.SetText("game", "第一天\n"));
    EXPECT_TRUE(settings.SetText("empty", ""));
    // One key is stored as a number and as a text, and after a single Remove neither may be found.
    EXPECT_TRUE(settings.SetInteger("gone", 1) && settings.SetText("gone", "1") && settings.Remove("gone"));

    settings.KeepIn(saves); // as the next start does
    EXPECT_EQ(settings.GetInteger("音效", 1), 0);
    EXPECT_EQ(settings.GetReal("volume"), 0.25);
    EXPECT_EQ(settings.GetText("game"), "第一天\n");
    EXPECT_TRUE(settings.HasKey("empty"));
    EXPECT_FALSE(settings.HasKey("gone"));
    EXPECT_TRUE(settings.TakeSetAside().empty());
}

TEST_F(SettingsTest, WritesBesideFlushesAndRenamesAndKeepsTheOldGameWhenAnyOfThemFails) {
    ClumsyDisk& disk = UseClumsyDisk();
    ASSERT_TRUE(settings.SetText("game", "old"));
    // The new text is complete and flushed before the rename puts it in place of the old one. The
    // folder is flushed last, because the rename is a change to the folder.
    const std::vector<std::string> order{"write saves/game.txt.new", "flush saves/game.txt.new",
                                         "rename saves/game.txt.new to saves/game.txt", "flush saves"};
    EXPECT_EQ(disk.calls, order);

    for (std::size_t failing = 1; failing <= order.size(); ++failing) {
        // Here failAt is 0 again, so the old game is saved whole before each attempt. Clearing the
        // calls afterwards makes failing count from the first call of the new save: 3 is the
        // rename.
        ASSERT_TRUE(settings.SetText("game", "old"));
        disk.calls.clear();
        disk.failAt = failing;
        capture.Clear();
        EXPECT_FALSE(settings.SetText("game", "new one"));
        EXPECT_TRUE(capture.Contains("could not save saves/game.txt"));
        // After the rename the new game is in place, but nobody can promise that it stays.
        EXPECT_EQ(settings.GetText("game"), failing < 4 ? "old" : "new one");
        // A failed save leaves no half-written file behind, whichever call it was.
        EXPECT_FALSE(disk.Exists("saves/game.txt.new"));
        disk.failAt = 0;
    }

    // An option leaves the saved game alone.
    disk.calls.clear();
    settings.SetInteger("音效", 1);
    for (const std::string& call : disk.calls) EXPECT_EQ(call.find("game"), std::string::npos) << call;
}

TEST_F(SettingsTest, DamagedFilesAreKeptAndSaidOnce) {
    auto disk = std::make_unique<ClumsyDisk>();
    ClumsyDisk& clumsy = *disk;
    // Naming MemoryDisk goes around ClumsyDisk, so this write is neither noted nor able to fail.
    // The text is JSON that breaks off after a key.
    clumsy.MemoryDisk::Write("saves/options.json", "{\"音效\":");
    settings.KeepIn("saves", std::move(disk));
    EXPECT_FALSE(settings.HasKey("音效"));
    // Both texts are set aside under the same key, so the second needs a new number in its name to
    // leave the first one alone.
    for (const char* text : {"first", "second"}) {
        settings.SetText("game", text);
        settings.SetAside("game");
        EXPECT_FALSE(settings.HasKey("game"));
    }
    // Taking the list also empties it, which is why the next call finds nothing.
    EXPECT_EQ(settings.TakeSetAside(),
              (std::vector<std::string>{"saves/game.damaged1.txt", "saves/game.damaged2.txt"}));
    EXPECT_TRUE(settings.TakeSetAside().empty());
    EXPECT_TRUE(clumsy.Exists("saves/options.damaged1.json")) << "kept too, but nobody needs to know";
    EXPECT_EQ(clumsy.Read("saves/game.damaged1.txt"), "first");
    EXPECT_EQ(clumsy.Read("saves/game.damaged2.txt"), "second");

    // What cannot be moved away is not written over either.
    settings.SetText("game", "third");
    clumsy.calls.clear();
    // The first call after the clearing is the move, so SetAside fails. The calls are cleared
    // again, so the first call of the next SetText fails as well, and "third" stays in place. Once
    // the disk works, SetText moves "third" to the next free name, damaged3, before it writes
    // "new".
    clumsy.failAt = 1;
    settings.SetAside("game");
    clumsy.calls.clear();
    EXPECT_FALSE(settings.SetText("game", "new"));
    EXPECT_EQ(settings.GetText("game"), "third");
    clumsy.failAt = 0;
    EXPECT_TRUE(settings.SetText("game", "new"));
    EXPECT_EQ(clumsy.Read("saves/game.damaged3.txt"), "third");
}

TEST_F(SettingsTest, WhatTheDiskFailsToReadIsKeptToo) {
    const TemporaryFolder folder;
    // It can be opened, but not read.
    std::filesystem::create_directory(folder.path / "game.txt");
    // Opening a pipe normally waits until someone opens the other end, so a plain open would hang
    // the test. The second pipe stands where saving "name" wants to put its new text.
    ASSERT_EQ(mkfifo((folder.path / "name.txt").c_str(), 0600), 0);
    ASSERT_EQ(mkfifo((folder.path / "name.txt.new").c_str(), 0600), 0);
    settings.KeepIn(folder.path);
    EXPECT_EQ(settings.GetText("game"), "");
    EXPECT_EQ(settings.GetText("name"), "");
    EXPECT_EQ(settings.TakeSetAside(), (std::vector{(folder.path / "game.damaged1.txt").string(),
                                                    (folder.path / "name.damaged1.txt").string()}));
    EXPECT_TRUE(settings.SetText("name", "林"));
    EXPECT_EQ(settings.GetText("name"), "林");
}

TEST_F(SettingsTest, OnlyOneCopyOfTheGameHasTheFolder) {
    const TemporaryFolder folder;
    Settings second(world);
    EXPECT_TRUE(settings.KeepIn(folder.path));
    settings.SetText("game", "first");
    EXPECT_FALSE(second.KeepIn(folder.path));
    // The copy that was refused the folder still accepts texts, but they never reach it: the
    // folder holds "first" to the end.
    EXPECT_TRUE(second.SetText("game", "second"));
    EXPECT_EQ(settings.GetText("game"), "first");
    // Moving to another place gives the folder up, and only then can the second copy have it.
    settings.KeepIn("elsewhere", std::make_unique<MemoryDisk>());
    EXPECT_TRUE(second.KeepIn(folder.path));
    EXPECT_EQ(second.GetText("game"), "first");
}

TEST_F(SettingsTest, WithoutAPlaceToSaveNothingIsCalledSaved) {
    const TemporaryFolder folder;
    // A plain file stands where a folder would be needed, so the second place cannot be created.
    // The first place is an empty path.
    std::ofstream(folder.path / "file") << "no folder";
    for (const Disk::Path& place : {Disk::Path(), folder.path / "file" / "saves"}) {
        settings.KeepIn(place);
        EXPECT_FALSE(settings.CanKeep());
        EXPECT_FALSE(settings.SetText("game", "new"));
    }
    settings.KeepIn(folder.path);
    EXPECT_TRUE(settings.CanKeep());
}

// Programs that save without pause are killed at random moments, four at a time.
TEST_F(SettingsTest, AKilledProgramLeavesTheOldGameOrTheNewOne) {
    constexpr int count = 4;
    using Saved = std::atomic<int>; // the number of each program's last save, which it shares with us
    // The memory is shared across fork, so the parent still sees a program's count after killing
    // it. It starts out as zeros.
    void* shared =
        mmap(nullptr, sizeof(Saved) * count, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    ASSERT_NE(shared, MAP_FAILED);
    Saved* saved = new (shared) Saved[count]{};

    const TemporaryFolder folder;
    const auto folderOf = [&](int program) { return folder.path / std::to_string(program) / "saves"; };
    // Each save repeats another letter and ends in its number: save 27 is 200000 times "b"
    // followed by "27". A mixture of two saves thus equals neither, and the length gives a kill
    // time to land in the middle.
    const auto game = [](int number) {
        return std::string(200'000, static_cast<char>('a' + number % 26)) + std::to_string(number);
    };
    std::minstd_rand random(7);
    int halfway = 0;
    for (int round = 0; round < 75; ++round) {
        pid_t programs[count];
        int before[count];
        for (int i = 0; i < count; ++i) {
            // The count before the start tells the parent when this round's program has finished
            // its first save.
            before[i] = saved[i];
            programs[i] = fork();
            ASSERT_GE(programs[i], 0);
            if (programs[i] > 0) continue;
            prctl(PR_SET_PDEATHSIG, SIGKILL); // no program outlives the test
            settings.KeepIn(folderOf(i));
            // The count goes up only after SetText has succeeded. A kill between the two leaves
            // save last + 1 on the disk while the count still says last.
            for (int next = saved[i] + 1; settings.SetText("game", game(next)); ++next) saved[i] = next;
            // Reached only when a save fails. _exit runs no destructors, so the child does not
            // remove the folder that it shares with the parent.
            _exit(1);
        }
        for (int i = 0; i < count; ++i) {
            // On a busy machine it takes a while until a program saves at all.
            for (int waits = 0; saved[i] == before[i] && waits < 10'000; ++waits) usleep(100);
            usleep(random() % 10000);
            kill(programs[i], SIGKILL);
        }
        for (int i = 0; i < count; ++i) {
            int status = 0;
            waitpid(programs[i], &status, 0);
            ASSERT_TRUE(WIFSIGNALED(status)) << "a program could not save";

            // A leftover .new file shows that the kill struck between the start of a write and the
            // rename.
            halfway += std::filesystem::exists(folderOf(i) / "game.txt.new");
            Settings nextStart(world);
            nextStart.KeepIn(folderOf(i));
            const std::string found = nextStart.GetText("game");
            const int last = saved[i];
            // The program was killed before its first save was in place, so there is nothing to
            // compare.
            if (last == 0 && found.empty()) continue;
            ASSERT_TRUE(found == game(last) || found == game(last + 1)) << "after save " << last;
            // The next round goes on from what is really on the disk, even where the count lagged
            // one behind.
            saved[i] = found == game(last) ? last : last + 1;
        }
    }
    EXPECT_GT(halfway, 0) << "no kill ever hit a save";
    munmap(shared, sizeof(Saved) * count);
}
