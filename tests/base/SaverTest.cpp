// The saved game: what it looks like on the disk, and that nothing of it is lost.

#include "base/AESHelper.h"
#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "base/SaverSystem.h"
#include "engine/Settings.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <set>

namespace {

struct Notebook {
    std::string text = "的";
    float mark = 0.1f;
    DESCRIBE(Notebook, void, text, mark)
};

// A manager that hands the saver whatever stands in entries, so a test shapes the next save by
// editing that list.
class Teacher : public MonoSingleton<Teacher>, public ISaveAndLoad {
public:
    int GetPriot() const override { return 1; }
    // Names the type behind the key, which is what lets CurrentGameIsReadable report a missing or
    // unusable Teacher record before somebody asks for it.
    void Init() override { SaverManager::Instance()->WillRead<Notebook>("Teacher"); }
    std::vector<SaverEntry> Save() override { return entries; }

    std::vector<SaverEntry> entries{
        {SaverType::CurrentGame, "Teacher", SaverManager::SaveObject(Notebook{})}};
    DESCRIBE(Teacher, void)
};

class SaverTest : public testing::Test {
protected:
    void SetUp() override {
        settings = &world.Get<engine::Settings>();
        Start();
    }

    // Stands for closing and reopening the game. The old root goes first, because a second
    // ManagerOfManagers beside a living one removes itself. The world and its settings stay, so
    // whatever was saved is found again, while the new Teacher has its default entries back.
    void Start() {
        if (root) root->DestroyNow();
        auto made = SceneObject::Blueprint(world, "ManagerOfManagers");
        made->Add<ManagerOfManagers>();
        made->AddChild("saver").Add<SaverManager>();
        made->AddChild("teacher").Add<Teacher>();
        root = &world.Root().Adopt(std::move(made));
        world.Step();
        // The earlier references belonged to the destroyed root, so both are fetched anew after
        // the step.
        saver = SaverManager::Instance();
        teacher = Teacher::Instance();
    }

    World world;
    engine::log::Capture capture;
    engine::Settings* settings = nullptr;
    Ref<SceneObject> root;
    Ref<SaverManager> saver;
    Ref<Teacher> teacher;
};

} // namespace

TEST_F(SaverTest, TheStoreHoldsWhatTheManagersGaveLast) {
    EXPECT_FALSE(saver->CurrentGameHasSaver("Teacher"));
    EXPECT_FALSE(capture.Contains("saver:"));
    teacher->entries.push_back({SaverType::CurrentGame, "Old", "{}"});
    teacher->entries.push_back({SaverType::All_LifeGame, "Life", "{}"});
    EXPECT_TRUE(saver->SaverCurrentGameData());
    EXPECT_FALSE(saver->CurrentGameHasSaver("Life"));
    // Drops Old and Life. The next save has to replace the store and not merge into it, or Old
    // would still be there after the restart below.
    teacher->entries.resize(1);
    EXPECT_TRUE(saver->SaverCurrentGameData());
    EXPECT_EQ(settings->GetText("CurrentGameSaver"),
              R"({"Teacher":"\"{\\\"text\\\":\\\"\\\\u7684\\\",\\\"mark\\\":0.10000000149011612}\"",)"
              R"("Checksum":"\"37241595\""})");

    Start();
    EXPECT_FALSE(saver->CurrentGameHasSaver("Old"));
    const Notebook read = *saver->GetCurrentGameSaver<Notebook>("Teacher");
    EXPECT_EQ(read.text, "的");
    EXPECT_EQ(read.mark, 0.1f);
    EXPECT_FALSE(saver->GetCurrentGameSaver<Notebook>("Old"));
    EXPECT_TRUE(capture.Contains("找不到key:Old"));

    // Clearing has to take the copy of the previous save along, otherwise the next start could
    // fall back to it.
    saver->CurrentGameSaveFile.ClearFile();
    for (const char* name : {"CurrentGameSaver", "CurrentGameSaver.before"})
        EXPECT_FALSE(settings->HasKey(name));
    Start();
    EXPECT_TRUE(saver->CurrentGameSaveFile.IsEmpty());
    // Covers the whole test, so neither the lookup of the absent key Old nor a start without a
    // store may be logged as an error.
    EXPECT_EQ(capture.Count(engine::LogLevel::Error), 0);
}

TEST_F(SaverTest, DamagedStoresAreKeptAsideAndTheGameStartsWithoutThem) {
    // In turn: text that breaks off, an array in place of an object, a value that is no string, a
    // string that holds no quoted record, nothing, and an object without records. Even the last
    // two count as damage, unlike a store whose key is absent.
    for (const char* damaged :
         {R"({"Teacher":"\"{)", "[1]", R"({"Teacher":5})", R"({"Teacher":"7"})", "", "{}"}) {
        settings->SetText("CurrentGameSaver", damaged);
        Start();
        EXPECT_FALSE(saver->CurrentGameHasSaver("Teacher")) << damaged;
        // Taking the list also empties it, so one entry per round means that this round's text was
        // kept.
        EXPECT_EQ(settings->TakeSetAside().size(), 1u) << damaged;
        EXPECT_FALSE(settings->HasKey("CurrentGameSaver"));
    }
}

// Two different saves are made first, so that the store holds "later" and its predecessor holds
// the default notebook. Whatever a flipped bit does, the restart must end with one of these two
// and not with a mixture.
TEST_F(SaverTest, WhicheverBitIsFlippedTheGameGoesOnWithAWholeSave) {
    saver->SaverCurrentGameData();
    teacher->entries[0].value = SaverManager::SaveObject(Notebook{"later", 0.5f});
    saver->SaverCurrentGameData();
    const std::string whole = settings->GetText("CurrentGameSaver");
    std::set<std::string> found;
    for (std::size_t bit = 0; bit < whole.size() * 8; ++bit) {
        std::string damaged = whole;
        // The quotient picks the byte and the remainder the bit in it: bit 13 is in byte 1 and is
        // flipped with 1 << 5, which is 32.
        damaged[bit / 8] ^= static_cast<char>(1 << bit % 8);
        settings->SetText("CurrentGameSaver", damaged);
        Start();
        // Has to stop the test on failure, as the next line dereferences the record that was read.
        ASSERT_TRUE(saver->CurrentGameIsReadable()) << damaged;
        found.insert(SaverManager::SaveObject(*saver->GetCurrentGameSaver<Notebook>("Teacher")));
    }
    // Equality asks for both outcomes: some flips must lead back to the earlier save, and at least
    // one must leave the later one in use.
    EXPECT_EQ(found, (std::set{SaverManager::SaveObject(Notebook{}),
                               SaverManager::SaveObject(Notebook{"later", 0.5f})}));
}

// Saving "second" makes "first" the save before, and the cut then ruins the store that held
// "second".
TEST_F(SaverTest, WhatAPowerCutLeavesOfAStoreNeverReplacesTheSaveBefore) {
    for (const char* left : {"", "{}"}) {
        for (const char* text : {"first", "second"}) {
            teacher->entries[0].value = SaverManager::SaveObject(Notebook{text});
            saver->SaverCurrentGameData();
        }
        settings->SetText("CurrentGameSaver", left);
        Start();
        EXPECT_EQ(saver->GetCurrentGameSaver<Notebook>("Teacher")->text, "first");
        // The restarted Teacher offers its default notebook, so this save holds neither text. When
        // it is ruined too, "first" must still be there, which shows that the ruined store was not
        // moved over the good copy.
        saver->SaverCurrentGameData();
        settings->SetText("CurrentGameSaver", left);
        Start();
        EXPECT_EQ(saver->GetCurrentGameSaver<Notebook>("Teacher")->text, "first") << "of the save before";
    }
}

// The record also lacks mark, so a field that is absent does not make a save unreadable, in
// contrast to one of the wrong type.
TEST_F(SaverTest, StoresWithoutAChecksumStillOpen) {
    settings->SetText("CurrentGameSaver", R"({"Teacher":"\"{\\\"text\\\":\\\"old\\\"}\""})");
    Start();
    EXPECT_TRUE(saver->CurrentGameIsReadable());
    EXPECT_EQ(saver->GetCurrentGameSaver<Notebook>("Teacher")->text, "old");
}

TEST_F(SaverTest, AnUnreadableOrMissingRecordIsFoundBeforeTheGameGoesOn) {
    saver->SaverCurrentGameData();
    EXPECT_TRUE(saver->CurrentGameIsReadable());
    // The entry is now saved under a key nobody registered, while Teacher, which Init registered,
    // is absent from the store.
    teacher->entries[0].key = "Pupil";
    saver->SaverCurrentGameData();
    EXPECT_FALSE(saver->CurrentGameIsReadable());
    EXPECT_TRUE(capture.Contains("Teacher is missing"));
    teacher->entries[0].key = "Teacher";
    teacher->entries[0].value = R"({"mark":"good"})";
    saver->SaverCurrentGameData();
    const std::string before = settings->GetText("CurrentGameSaver");
    Start();
    EXPECT_FALSE(saver->CurrentGameIsReadable());
    EXPECT_TRUE(capture.Contains("Teacher.mark: expected a number"));
    // Checking must leave the store alone, even when it finds a record it cannot use.
    EXPECT_EQ(settings->GetText("CurrentGameSaver"), before);
    // The save before is the one with Pupil in place of Teacher, so going back is refused as well.
    EXPECT_FALSE(saver->GoBackToSaveBefore()) << "that lacks a record";
}

TEST_F(SaverTest, ASaveThatIsRefusedGivesWayToTheOneBefore) {
    saver->SaverCurrentGameData();
    EXPECT_FALSE(saver->GoBackToSaveBefore()) << "there is none";
    // A refused step back must not cost the player the save that is there.
    EXPECT_TRUE(saver->CurrentGameIsReadable());
    teacher->entries[0].value = R"({"mark":"good"})";
    saver->SaverCurrentGameData();
    Start();
    // The store itself is intact and only its record is wrong, so the start does not fall back by
    // itself. That takes the explicit call below, which also sets the refused store aside.
    ASSERT_FALSE(saver->CurrentGameIsReadable());
    EXPECT_TRUE(saver->GoBackToSaveBefore());
    EXPECT_EQ(settings->TakeSetAside().size(), 1u);
}

// The saver goes through the entries in order and warns about the second one, but lets it replace
// the first.
TEST_F(SaverTest, TheLaterOfTwoEqualKeysStays) {
    teacher->entries.push_back({SaverType::CurrentGame, "Teacher", R"({"text":"later"})"});
    saver->SaverCurrentGameData();
    EXPECT_TRUE(capture.Contains("two records are saved as Teacher"));
    Start();
    EXPECT_EQ(saver->GetCurrentGameSaver<Notebook>("Teacher")->text, "later");
}

TEST_F(SaverTest, APlayerIsToldWhenTheDiskRefuses) {
    settings->KeepIn("saves", std::make_unique<engine::NoDisk>());
    int told = 0;
    saver->SaveFailed.Add([&] { ++told; });
    // A game may save often, so a row of failures is announced once. A successful save ends the
    // row, and the next failure is announced again, which makes two.
    for (int times = 0; times < 3; ++times) EXPECT_FALSE(saver->SaverCurrentGameData());
    EXPECT_EQ(told, 1);
    settings->KeepIn("saves", std::make_unique<engine::MemoryDisk>());
    EXPECT_TRUE(saver->SaverCurrentGameData());
    settings->KeepIn("saves", std::make_unique<engine::NoDisk>());
    EXPECT_FALSE(saver->SaverCurrentGameData());
    EXPECT_EQ(told, 2) << "after one that worked";
}

TEST_F(SaverTest, StoresCanLieInFilesToo) {
    std::string folder = (std::filesystem::temp_directory_path() / "brookside-XXXXXX").string();
    // mkdtemp writes the real name over the X characters in place, so folder holds the usable path
    // from here on.
    ASSERT_TRUE(mkdtemp(folder.data()));
    SaverFile file("store", folder);
    file.valuePairs = {{"a", "{\"价\":1}"}, {"b", ""}};
    EXPECT_THROW(file.SaveThisFile(), std::runtime_error); // no key, no file
    settings->SetText("SaveFileKey", "abcdefghijklmnop");
    EXPECT_TRUE(file.SaveThisFile());
    // A second object starts without the pairs in memory, so what it returns has to come from the
    // disk.
    SaverFile again("store", folder);
    again.LoadThisFile();
    EXPECT_EQ(again.GetSaverData("a"), "{\"价\":1}");
    // The file was written with the key, so reading it as plain text must fail and not give
    // garbage.
    EXPECT_THROW(again.TryLoadNormal(), std::runtime_error);

    const std::string plain = folder + "/plain";
    SaverSystem::SaveObject(plain, "number", 7);
    SaverSystem::SaveObject(plain, "text", std::string("七"));
    EXPECT_TRUE(SaverSystem::HasKey(plain, "text"));
    EXPECT_EQ(SaverSystem::LoadObject<int>(plain, "number"), 7);
    // The second call kept what the first had written. Values are JSON inside a string, so the
    // number 7 becomes "7" and a text gets quotes of its own.
    EXPECT_EQ(SaverSystem::ReadText(plain), R"({"number":"7","text":"\"\\u4E03\""})");

    SaverFile fresh("fresh", folder);
    fresh.LoadThisFile(); // makes an empty one
    // The second load reads the file that the first one made, so an empty store has to be valid
    // when read back.
    fresh.LoadThisFile();
    EXPECT_TRUE(fresh.IsEmpty());
    EXPECT_FALSE(SaverSystem::HasKey(folder + "/fresh", "number"));
    EXPECT_TRUE(SaverSystem::SaveObject(folder + "/fresh", "number", 7));
    // TryLoadSecret does not create a missing file as LoadThisFile does.
    EXPECT_THROW(SaverFile("none", folder).TryLoadSecret(), std::runtime_error);
    std::filesystem::remove_all(folder);
}

TEST(AESHelper, GivesTheTextsThatOtherToolsGive) {
    // echo -n 溪边小学 | openssl enc -aes-256-cbc -base64 -K … -iv …, with the texts below as key and vector
    EXPECT_EQ(AESHelper::AESEncrypt("溪边小学", "key", "vector"), "fX6fbs/zfskwDSBieOI7mQ==");
    EXPECT_EQ(AESHelper::AESEncrypt("溪边小学", "key"), "hfyQMln/iQEGtTXXNtUE/A==");
    EXPECT_EQ(SaverSystem::AESEncrypt("溪边小学", "abcdefghijklmnop"), "Gx1t6JNY9V4ipfYARvX8Ow==");
    // The lengths lie around the 16-byte block of AES: 0, 15, 16 and, for the four characters in
    // UTF-8, 12 bytes. A full block is the delicate one, since padding adds another whole block to
    // it.
    for (const std::string text : {"", "fifteen letters", "sixteen letters!", "溪边小学"}) {
        EXPECT_EQ(AESHelper::AESDecrypt(AESHelper::AESEncrypt(text, "key", "v"), "key", "v"), text);
        EXPECT_EQ(AESHelper::AESDecrypt(AESHelper::AESEncrypt(text, "key"), "key"), text);
    }
    EXPECT_THROW(AESHelper::AESDecrypt("not Base64!", "key"), std::runtime_error);
    // Valid Base64, but it decodes to three bytes, which is no whole block.
    EXPECT_THROW(AESHelper::AESDecrypt("AAAA", "key"), std::runtime_error);
}
