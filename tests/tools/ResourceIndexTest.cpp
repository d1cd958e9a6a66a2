/*
 * Runs the indexing program on a list of names, one a line, and compares the index it writes or
 * the complaints it prints. Each run writes the list anew, and the exit status tells whether the
 * names were accepted. The program is started by a relative path, so the working directory has to
 * be the one that holds it.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

namespace fs = std::filesystem;

namespace {

// Runs the indexing program of this build on a list of names.
class ResourceIndexTest : public testing::Test {
protected:
    void SetUp() override { fs::create_directories(folder); }
    void TearDown() override { fs::remove_all(folder); }

    bool Index(const std::string& names) {
        std::ofstream(folder / "names") << names;
        // Removes the index of an earlier run, so that one found after a failure must have been
        // written by the failed run.
        fs::remove(folder / "index");
        const std::string command =
            "./index_resources " + (folder / "names").string() + " " + (folder / "index").string();
        return std::system((command + " 2> " + (folder / "errors").string()).c_str()) == 0;
    }
    std::string Read(const std::string& name) {
        std::ifstream in(folder / name);
        return {std::istreambuf_iterator<char>(in), {}};
    }

    // Set when the test object is built, before SetUp creates the folder; the process number keeps
    // parallel runs apart.
    const fs::path folder = fs::temp_directory_path() / ("index" + std::to_string(getpid()));
};

TEST_F(ResourceIndexTest, ListsPathsInOrder) {
    ASSERT_TRUE(
        Index("Screens/家访_Panel.screen\nData/DA_ResourseRecorder.txt\nEvents/下雨_InClassEvent.event\n"))
        << Read("errors");
    // The names went in as Screens, Data, Events and come out sorted, each with the full path in
    // front.
    EXPECT_EQ(Read("index"), "Assets/Resources/Data/DA_ResourseRecorder.txt\n"
                             "Assets/Resources/Events/下雨_InClassEvent.event\n"
                             "Assets/Resources/Screens/家访_Panel.screen\n");
}

TEST_F(ResourceIndexTest, NamesThatWouldMisleadTheGameAreReported) {
    struct Case {
        std::string names, report;
    };
    // Covers names with two dots or none, the same name in two folders although the endings
    // differ, and reserved parts under the wrong ending. _SpecialEffects shows that such a part is
    // also found inside a longer word.
    const std::vector<Case> cases{
        {"Data/a.b.txt\n", "Data/a.b.txt: a path has exactly one"},
        {"Data/noending\n", "Data/noending: a path has exactly one"},
        {"Data/a.txt\nXmlSetting/a.xml\n", "XmlSetting/a.xml: the name is taken by Data/a.txt"},
        {"Art/Tea_Panel.png\n", "Art/Tea_Panel.png: only .screen files have \"_Panel\""},
        {"Data/Tea_SpecialEffects.txt\n", "only .screen files have \"_SpecialEffect\""},
        {"Screens/1_InClassEvent.screen\n", "only .event files have \"_InClassEvent\""},
        {"Screens/1_BeforeClassEvent.screen\n", "only .event files have \"_BeforeClassEvent\""},
        {"Screens/1_HomeWorkEvent.screen\n", "only .event files have \"_HomeWorkEvent\""},
        {"Screens/1_MorningLateEvent.screen\n", "only .event files have \"_MorningLateEvent\""},
    };
    for (const Case& each : cases) {
        EXPECT_FALSE(Index(each.names));
        EXPECT_NE(Read("errors").find(each.report), std::string::npos) << Read("errors");
        // A single bad name is enough to leave no index at all.
        EXPECT_FALSE(fs::exists(folder / "index"));
    }
}

} // namespace
