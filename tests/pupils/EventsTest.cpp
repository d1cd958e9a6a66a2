// The events that ship, and the program that reads what their writers wrote.

#include "base/ResourceManager.h"
#include "engine/Record.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/events/ToldEvents.h"
#include "support/EventChecker.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <regex>

namespace fs = std::filesystem;

namespace {

// Tests events at two stages: as sources turned into graphs by the compile_events program, and as
// graphs examined by EventChecker. Events writes small sources to a folder of its own, compiles
// them and looks at the errors or at the checker's reports. ShippedEvents takes the graphs from
// the game's resources, with the goods and qualities the game really has, and also asks whether
// there are enough events for each occasion. A source must compile before its graph can be
// checked, as a failed compilation yields an empty text.
std::string ReadFile(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

// No lines give an empty text, so comparing with "" means that there was no report, and a failure
// prints all of them.
std::string Joined(const std::vector<std::string>& lines) {
    std::string text;
    for (const std::string& line : lines) text += line + '\n';
    return text;
}

// Compiles small sources with the program of this build.
class Events : public testing::Test {
protected:
    // The folder's path is set by its member initializer, which runs before this body.
    Events() { fs::create_directories(folder); }
    ~Events() override { fs::remove_all(folder); }

    // The graph; empty when there was a mistake, which then stands in errors.
    std::string Compile(const std::string& name, const std::string& source) {
        const fs::path from = folder / (name + ".txt"), to = folder / (name + ".event");
        // The stream is a temporary, closed at the end of this statement, so the source is
        // completely on disk when the compiler starts.
        std::ofstream(from) << source;
        // The program is looked for in the working directory, so the tests have to run from where
        // it was built. Its error output goes to a file that each run overwrites, so errors holds
        // only the latest mistakes.
        const std::string command = "./compile_events " + from.string() + " " + to.string() + " 2> ";
        const bool isFine = std::system((command + (folder / "errors").string()).c_str()) == 0;
        errors = ReadFile(folder / "errors");
        // A failing run gives an empty graph, whatever it may have written.
        return isFine ? ReadFile(to) : "";
    }

    // Knows a single good and a single quality, so the cases can name others, such as 彩虹 or 会飞,
    // that surely do not exist.
    static support::EventChecker Checker() {
        support::EventChecker checker;
        checker.goods = {"野草莓"};
        checker.qualities = {"话匣子"};
        return checker;
    }

    // The process number keeps test processes that run at the same time out of each other's files.
    const fs::path folder = fs::temp_directory_path() / ("events" + std::to_string(getpid()));
    std::string errors;
};

class ShippedEvents : public testing::Test {
protected:
    ShippedEvents() {
        const std::string table = resources.GetTextByName("GoodSettings").value();
        // The iterator refers to both table and this expression instead of copying them, so both
        // need names that outlive the loop. Group 1 is the name without its quotes.
        const std::regex name("GoodName=\"([^\"]+)\"");
        for (std::sregex_iterator each(table.begin(), table.end(), name), end; each != end; ++each)
            checker.goods.insert((*each)[1]);
        for (const engine::Json& row : resources.ReadJsonData("StudentQualityNewJS"))
            checker.qualities.insert(row.at("Name"));
    }

    // Members are built in this order, so the player exists before the resources are asked for,
    // and both before the constructor body fills the checker.
    support::GamePlayer player;
    ResourceManager& resources = *ResourceManager::Instance();
    support::EventChecker checker;
};

} // namespace

TEST_F(ShippedEvents, EveryWayThroughEveryEventReachesAnEnd) {
    int files = 0;
    for (const ResoursePathRecorder& entry : resources.pathRecorders) {
        // The resources hold other files too; only compiled graphs are checked.
        if (!entry.docPath.ends_with(".event")) continue;
        ++files;
        const std::string graph = resources.GetTextByName(entry.resourseName).value();
        // ADD_FAILURE does not end the test, so one run lists the mistakes of all files.
        for (const std::string& report : checker.Check(entry.resourseName, graph)) ADD_FAILURE() << report;
    }
    // Without this the test would pass when no event is found at all.
    EXPECT_GE(files, 6);
}

TEST_F(ShippedEvents, EveryDayFindsWhatItAsksFor) {
    // A rank without events is missing from the map; asking for it with [] gives 0, which fails
    // the checks below as it should.
    const auto ranks = [](const std::vector<std::shared_ptr<StudentEvent>>& events) {
        std::map<StudentEventRank, int> count;
        for (const auto& event : events) ++count[event->studentEventRank];
        return count;
    };
    using enum StudentEventRank;
    for (const char* label : {"_HomeWorkEvent", "_MorningLateEvent"}) {
        auto count = ranks(EvenLineGraph::EventsByLabel(label));
        for (const auto rank : {veryGood, Good, Bad, VeryBad}) EXPECT_GE(count[rank], 1) << label;
    }
    // Illnesses need a Normal rank, which the two labels above are not asked for, and no good
    // ones.
    auto illnesses = ranks(EvenLineGraph::EventsByName("IllnessEventEvents_MorningEvent"));
    for (const auto rank : {Normal, Bad, VeryBad}) EXPECT_GE(illnesses[rank], 1);

    // However a lesson is asked for, it costs the same.
    const auto lessons = EvenLineGraph::EventsByName("BeforeClassSelectCourseEvent");
    EXPECT_GE(lessons.size(), 1u);
    for (const auto& lesson : lessons) {
        // The price goes by the place of the choice: the first costs 30, the third 60, in every
        // event that offers a lesson.
        constexpr int costs[]{30, 45, 60, 75};
        for (std::size_t i = 0; i < lesson->storyOptions.size(); ++i)
            EXPECT_EQ(lesson->storyOptions[i]->ActionConsum, costs[i]) << lesson->Content;
    }
    EXPECT_GE(EvenLineGraph::EventsByName("GiveHomeWorkEvent").size(), 4u);
    // A lesson has up to three event cards, and no event twice.
    const auto inClass = EvenLineGraph::LinesByLabel("_InClassEvent");
    // Conditions can rule a line out on some days, so only lines without any are counted; four
    // still leave one over after three cards.
    EXPECT_GE(std::ranges::count_if(inClass, [](const auto& line) { return line->conditions.empty(); }), 4);
}

TEST_F(ShippedEvents, NoneComesAgainBeforeTheOthersHadTheirTurn) {
    const auto events = EvenLineGraph::EventsByLabel("_MorningLateEvent");
    ToldEvents told;
    std::vector<std::shared_ptr<StudentEvent>> order;
    // Three times as many as there are events: the first round must tell each once, and the other
    // two show that they stay apart later.
    for (std::size_t i = 0; i < 3 * events.size(); ++i) {
        // Events are told apart by their EventID, which survives saving, unlike a pointer.
        order.push_back(told.TellOneOf(events, &StudentEvent::EventID));
        // A saved game remembers it.
        told = engine::FromJson<ToldEvents>(engine::ToJson(told));
    }
    // From here on at least events.size() earlier entries exist, so looking back by half that
    // number never leaves the vector. With 7 events, the 3 told before must differ from the
    // present one.
    const auto second = order.begin() + static_cast<std::ptrdiff_t>(events.size());
    EXPECT_EQ(std::set(order.begin(), second).size(), events.size());
    for (auto each = second; each != order.end(); ++each)
        EXPECT_EQ(std::count(each - static_cast<std::ptrdiff_t>(events.size() / 2), each, *each), 0);
}

TEST_F(Events, TheExampleForWritersIsAnEvent) {
    const std::string readme = ReadFile(EVENTS_DIR "/README.md");
    // The first bare fence opens the example; the 4 skips its three marks and the line break. The
    // text runs up to the next fence, so the example has to be the first such block of the file.
    const std::size_t begin = readme.find("```\n") + 4;
    const std::string graph =
        Compile("例_MorningLateEvent", readme.substr(begin, readme.find("```", begin) - begin));
    EXPECT_EQ(errors, "");
    EXPECT_EQ(Joined(Checker().Check("例_MorningLateEvent", graph)), "");
}

TEST_F(Events, MistakesAreReportedWithTheirLine) {
    const std::pair<const char*, const char*> cases[] = {
        {"", ":1: error: the file has no event"},
        {"下雨了。\n", ":1: error: an event begins with"},
        {"# 雨\n下雨了。\n", ":1: error: the event has no choice"},
        {"# 雨\n- 看雨\n  好。\n", ":1: error: the event tells nothing"},
        {"# 雨\n下雨了。\n- 看雨\n", ":3: error: nothing is told of what happens then"},
        {"# 雨\n下雨了。\n- 看雨\n好。\n", ":3: error: nothing is told"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n  全班心情 +3\n", ":5: error: this is an effect"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n停了。\n", ":5: error: this stands below the choices"},
        {"# 雨\n下雨了。\n- 看雨\n    好。\n  停了。\n", ":5: error: this line is indented differently"},
        {"# 雨\n下雨了。\n- 看雨（体力 一点）\n  好。\n", ":3: error: \"一点\" is no whole number"},
        {"# 雨\n下雨了。\n- 看雨\n  如果 转盘大于 4\n    好。\n", ":4: error: after 如果"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n  如果 转盘大于 4\n    好。\n",
         ":5: error: what stands before a branch"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n  * 全班快乐 +3\n", ":5: error: a pupil has no 快乐"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n  * 升天\n", ":5: error: \"升天\" is no effect"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n  * 全班心情 +3，2天\n", ":5: error: 心情 changes at once"},
        {"# 雨\n只在 下雨\n下雨了。\n- 看雨\n  好。\n", ":2: error: \"下雨\" is no condition"},
        {"# 雨\n下雨了。\n- 看雨\n  好。\n# 雨\n下雨了。\n- 看雨\n  好。\n",
         ":5: error: another event of this file"},
    };
    for (const auto& [source, report] : cases) {
        EXPECT_EQ(Compile("雨_InClassEvent", source), "") << source;
        // Name and report are searched for as one text, so the right message with a wrong line
        // fails.
        EXPECT_NE(errors.find("雨_InClassEvent.txt" + std::string(report)), std::string::npos)
            << errors << source;
    }
}

TEST_F(Events, WhatAScreenCannotShowIsReportedWithItsLine) {
    const std::string scene = "# 雨\n下雨了。\n", free = "- 看雨\n  好。\n";
    const struct {
        std::string name, source, report;
    } cases[] = {
        {"雨_LakeEvent", scene + free, ":1: nothing in the game shows"},
        {"雨_MorningLateEvent", scene + free, ":1: the day never asks for an event of this rank"},
        {"雨_HomeWorkEvent", "# 雨（坏）\n下雨了。\n" + free + free + free,
         ":1: this screen shows 1 to 2 choices"},
        {"雨_InClassEvent", scene + free + free + free + free + free, ":1: this screen shows 1 to 4 choices"},
        {"雨_InClassEvent", scene + "- 看雨（体力 3）\n  好。\n", ":1: no choice is free"},
        {"雨_InClassEvent", "# 雨\n[主角名]看着雨。\n" + free, ":1: [主角名] is not filled in here"},
        {"雨_HomeWorkEvent", "# 雨（坏）\n[疾病描述]\n" + free, ":1: [疾病描述] is not filled in here"},
        {"雨_InClassEvent", "# 雨\n只给 好感度低于 5\n下雨了。\n" + free,
         ":1: 只给 is only asked in the morning"},
        {"StudentFirstDayEvents", "# 雨（坏）\n只给 有特性 会飞\n下雨了。\n" + free,
         ":1: no pupil has the quality 会飞"},
        {"StudentFirstDayEvents", "# 雨（坏）\n下雨了。\n" + free,
         ":1: a first day of this rank comes before"},
        {"StudentFirstDayEvents", "# 雨（坏）\n只给 有特性 话匣子\n下雨了。\n" + free,
         ":1: some pupils have no first day"},
        {"雨_InClassEvent", scene + "- 看雨\n  如果 转盘大于 4\n    好。\n  否则\n    停了。\n",
         ":4: there is no wheel on the board"},
        {"雨_HomeWorkEvent",
         "# 雨（坏）\n下雨了。\n- 看雨\n  如果 有人注意力低于 4\n    好。\n  否则\n    停了。\n",
         ":4: in the morning only the wheel is asked"},
        {"雨_HomeWorkEvent",
         "# 雨（坏）\n下雨了。\n- 看雨\n  如果 转盘大于 12\n    好。\n  否则\n    停了。\n",
         ":4: the wheel can hardly show more"},
        {"雨_InClassEvent", scene + free + "  * 主角心情 +3\n",
         ":3: MainRolePropertyChange Happiness:+3: this does nothing"},
        {"雨_InClassEvent", scene + free + "  * 全班心情 +30\n", "Happiness:+30: at most 13"},
        {"雨_InClassEvent", scene + free + "  * 获得 彩虹 1\n", "GainItem 彩虹:1: there is no such good"},
        {"GiveHomeWorkEvent", scene + free + "- 听雨\n  只在 开放了八节课\n  好。\n",
         ":6: no choice of these events can have a 只在"},
        {"GiveHomeWorkEvent", scene + free, ":3: each end of this event says once: SetHomeworkNum"},
    };
    for (const auto& [name, source, report] : cases) {
        const std::string graph = Compile(name, source);
        // These sources are well formed; their mistakes lie in what the screen of that name can
        // show. Should one not compile, the test ends here, as there would be no graph to check.
        ASSERT_EQ(errors, "") << source;
        const std::string reports = Joined(Checker().Check(name, graph));
        // The checker works out the path of the source from the event's name, not from the
        // temporary folder it was compiled in.
        EXPECT_NE(reports.find("data/events/" + name + ".txt:"), std::string::npos) << source;
        // It is enough that the expected report is among them; a case may cause others as well.
        EXPECT_NE(reports.find(report), std::string::npos) << reports << source;
    }
}

// A compiled event never does this; one that was damaged, or made by hand, can.
TEST_F(Events, StepsThatLeadNowhereOrInACircleAreReported) {
    const std::string source = "# 雨\n下雨了。\n- 看雨\n  随机\n    好。\n  随机\n    停了。\n";
    engine::Json graph = engine::ParseJson(Compile("雨_InClassEvent", source));
    // Captures graph by reference, so each call checks it with the damage done so far. The first
    // call has to be silent, or the later reports would prove nothing.
    const auto reports = [&] { return Joined(Checker().Check("雨_InClassEvent", engine::WriteJson(graph))); };
    EXPECT_EQ(reports(), "");
    for (engine::Json& node : graph["nodes"]) {
        // Leading a node back to itself is the shortest circle there is.
        if (node["type"] == "ConditionSwichNode") node["ports"]["Output1"] = node["NodeId"];
    }
    EXPECT_NE(reports().find(":4: this leads in a circle"), std::string::npos) << reports();
    for (engine::Json& node : graph["nodes"]) {
        // Taking the same output away also removes the circle made above, so what is left is a
        // step without a next one.
        if (node["type"] == "ConditionSwichNode") node["ports"].erase("Output1");
    }
    EXPECT_NE(reports().find(":4: this leads nowhere"), std::string::npos) << reports();
}
