// Nothing lies on the words of the game.

#include "support/CoveredWords.h"

#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "ui/Tooltip.h"

#include <gtest/gtest.h>

using namespace engine;
using support::CoveredWords;
using support::GamePlayer;

namespace {

SceneObject& AddPaper(SceneObject& parent, Vec2 place, Vec2 size, Color color = {1, 1, 0.9f, 1}) {
    SceneObject& paper = parent.AddChild("Paper");
    paper.SetLocalPosition(place);
    paper.SetSizeDelta(size);
    paper.Add<Image>().color = color;
    return paper;
}

Text& AddWords(SceneObject& parent, const std::string& words, Vec2 place = {}) {
    SceneObject& object = parent.AddChild(words);
    object.SetLocalPosition(place);
    object.SetSizeDelta({400, 60});
    Text& text = object.Add<Text>();
    text.text = words;
    text.align = Align::Center;
    text.color = {0.2f, 0.1f, 0, 1};
    return text;
}

std::vector<std::string> Faults(World& world) {
    std::vector<std::string> faults;
    for (const CoveredWords& each : support::FindCoveredWords(world))
        faults.push_back(each.words + " " + each.fault);
    return faults;
}

} // namespace

TEST(CoveredWords, AreFoundWhateverIsWrongWithThem) {
    using Faults = std::vector<std::string>;
    const struct {
        const char* what;
        void (*build)(SceneObject& page);
        Faults faults;
    } cases[] = {
        {"all is well", [](SceneObject& page) { AddWords(AddPaper(page, {}, {300, 60}), "知识"); }, {}},
        {"half under a picture",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             AddPaper(page, {0, -30}, {500, 60}).name = "Bar";
         },
         {"知识二百零七 under Page/Bar"}},
        {"the last letter under a picture of the same colour",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             AddPaper(page, {100, 0}, {60, 60}, {0.2f, 0.1f, 0, 1});
         },
         {"知识二百零七 under Page/Paper"}},
        {"under other words",
         [](SceneObject& page) {
             AddWords(page, "蔡亮的家");
             AddWords(page, "十五文钱", {4, 6});
         },
         {"蔡亮的家 under Page/十五文钱"}},
        {"wholly hidden, so that nobody misses them",
         [](SceneObject& page) {
             AddWords(page, "知识");
             AddPaper(page, {}, {500, 60});
         },
         {}},
        {"behind a veil and half under a window",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             AddPaper(page, {}, {CanvasWidth, CanvasHeight}, {0, 0, 0, 0.4f});
             AddPaper(page, {0, -30}, {500, 60});
         },
         {}},
        {"half under a note that was asked for, whose own words are covered",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             SceneObject& note = AddPaper(page, {0, -30}, {500, 60});
             note.Add<Tooltip>();
             AddWords(note, "掷出一个数字");
             AddPaper(page, {0, -50}, {500, 40}).name = "Plan";
         },
         {"掷出一个数字 under Page/Plan"}},
        {"wider than their own paper",
         [](SceneObject& page) { AddWords(AddPaper(page, {}, {110, 60}), "今天的课学完啦"); },
         {"今天的课学完啦 outside Page/Paper"}},
        {"cut by the edge of the screen",
         [](SceneObject& page) {
             AddWords(page, "出牌四次", {CanvasWidth / 2 - 20, 0});
             AddPaper(page, {0, -CanvasHeight / 2}, {200, 80}).Add<Button>();
         },
         {"出牌四次 beyond the edge of the screen", " beyond the edge of the screen"}},
    };
    for (const auto& [what, build, faults] : cases) {
        World world;
        build(world.Root().AddChild("Page"));
        EXPECT_EQ(::Faults(world), faults) << what;
    }
}
