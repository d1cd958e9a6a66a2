// How texts are read, broken into lines and placed.

#include "engine/Text.h"

#include "engine/Characters.h"
#include "engine/Fonts.h"
#include "engine/Markup.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class TextTest : public testing::Test {
protected:
    // The coordinates below rest on the size of 20, at which a Chinese character is 20 wide: a box
    // of 80 holds four. Each call adds another object, so earlier texts stay as they are.
    Text& AddText(std::string content, Vec2 size, float fontSize = 20) {
        SceneObject& object = world.Root().AddChild("text");
        object.SetSizeDelta(size);
        Text& text = object.Add<Text>();
        text.text = std::move(content);
        text.fontSize = fontSize;
        return text;
    }

    // What stands on each line, with "|" between them.
    std::u32string Lines(Text& text) {
        std::u32string lines;
        int line = 0;
        for (const Glyph& glyph : text.Layout().glyphs) {
            // One bar is added for each line passed, so an empty line shows as two bars in a row.
            // A break at the very end shows nothing, because no glyph follows it.
            for (; line < glyph.line; ++line) lines += U'|';
            // A picture has no letter and a negative shape, so it is shown as "#".
            lines += glyph.shape < 0 ? U'#' : world.Get<Fonts>().GetShape(glyph.shape).letter;
        }
        return lines;
    }

    World world;
};

std::u32string Shown(std::string_view text) {
    std::u32string shown;
    for (const MarkedCharacter& each : ReadMarkup(text, 20, false, {})) shown += each.letter;
    return shown;
}

} // namespace

TEST(Characters, AreCountedAlsoInBrokenTexts) {
    // A character that breaks off counts as one, and so does each stray byte: "\xFF\x80猫" makes 3.
    const std::pair<std::string_view, int> cases[] = {{"", 0},     {"abc", 3},      {"溪边小学", 4},
                                                      {"🐱猫", 2}, {"\xE6\xBA", 1}, {"\xFF\x80猫", 3}};
    for (const auto& [text, count] : cases) EXPECT_EQ(CountCharacters(text), count) << text;
    EXPECT_EQ(FirstCharacters("溪边小学", 2), "溪边");
    EXPECT_EQ(WithoutLastCharacters("好。。。。", 4), "好");
    // Taking away more characters than there are leaves an empty text.
    EXPECT_EQ(WithoutLastCharacters("好", 4), "");
}

TEST_F(TextTest, LinesBreakWhereAReaderExpectsIt) {
    struct Case {
        const char* text;
        float width; // in Chinese characters
        std::u32string_view lines;
    };
    const Case cases[] = {
        {"一二三四五六", 4, U"一二三四|五六"},
        {"一二三四，五六", 4, U"一二三|四，五六"},      // no comma begins a line
        {"一二三（四五六）", 4, U"一二三|（四五|六）"}, // no bracket ends one, and none begins one
        {"去Brookside吧", 4, U"去|Brooksi|de吧"},       // a word longer than the line is torn
        {"去 the school", 4, U"去 the |school"},        // any other one stays whole
        {"得分188/500", 4, U"得分|188/500"},            // a number too
        {"一二三四 五", 4, U"一二三四 |五"},            // a space hangs over the edge
        {"一\n\n二\n", 4, U"一||二"},                   // explicit breaks, empty lines too
        {"一二三四", 0.5f, U"一|二|三|四"},
        // The last character does not stand alone: its word comes along, or all since the comma.
        {"今天的教学还剩下点时间吧", 11, U"今天的教学还剩下点|时间吧"},
        {"水灵灵的一大棵，从不挑锅。", 11, U"水灵灵的一大棵，|从不挑锅。"},
        {"今天做完作业知识+12", 8, U"今天做完作业|知识+12"}, // a change stays with what it changes
    };
    for (const Case& each : cases) {
        // Widths are given in characters, hence the factor of 20. A width of 0.5 is less than any
        // character, and each line still gets one.
        Text& text = AddText(each.text, {each.width * 20, 400});
        EXPECT_EQ(Lines(text), each.lines) << each.text;
        text.wrap = false;
        // Without wrapping only explicit breaks start a line. "一\n\n二\n" has three of them and so
        // four line starts, the last for an empty line.
        EXPECT_EQ(text.Layout().lineStarts.size(), 1 + std::count(text.text.begin(), text.text.end(), '\n'));
    }
}

TEST_F(TextTest, ALayoutTellsWhereEverythingStands) {
    Text& text = AddText("一二三\n四五", {200, 100});
    text.align = Align::Right;
    text.verticalAlign = VerticalAlign::Top;
    text.lineSpacing = 1.5f;
    const TextLayout& layout = text.Layout();
    EXPECT_EQ(layout.characters, 5);
    EXPECT_EQ(layout.lineStarts, (std::vector<int>{0, 3}));
    // Three characters are 60 wide. The second line starts 1.5 times 20 below the first, which
    // makes 30 + 20 = 50 in height.
    EXPECT_EQ(layout.size, (Vec2{60, 50}));
    // Corners run from the lower left one counterclockwise, so 3 is the upper left. The box
    // reaches from -100 to 100, and a line of 60 at its right edge starts at 40.
    EXPECT_EQ(layout.glyphs[0].corners[3], (Vec2{40, 50}));
    EXPECT_EQ(layout.glyphs[4].corners[1], (Vec2{100, 0}));
    EXPECT_EQ(text.PreferredWidth(), 60);
    EXPECT_EQ(text.PreferredHeight(), 50);
    text.Object().SetSizeDelta({30, 100});
    // A width of 30 has room for one character, so the five of them take five lines.
    EXPECT_EQ(text.PreferredHeight(), 20 + 4 * 30);
    EXPECT_EQ(text.Layout().lineStarts.size(), 5u);
}

TEST_F(TextTest, MarkupChangesTheLookAndIsNotShown) {
    const auto marked =
        ReadMarkup("a<color=#FF000080>b<size=40>c<b>d</b></size></color><color=white>e</color>f", 20, false,
                   {0, 0, 0, 0.5f});
    ASSERT_EQ(marked.size(), 6u);
    // The opacity of the tag, hexadecimal 80 or 128 of 255, is multiplied by the 0.5 of the text's
    // own colour.
    EXPECT_EQ(marked[1].color, (Color{1, 0, 0, 0.5f * 128 / 255}));
    EXPECT_EQ(marked[2].size, 40);
    EXPECT_EQ(marked[3].color, marked[1].color);
    EXPECT_TRUE(marked[3].bold);
    EXPECT_EQ(marked[4].color, (Color{1, 1, 1, 0.5f}));
    EXPECT_EQ(marked[4].size, 20);
    EXPECT_EQ(marked[5].color, (Color{0, 0, 0, 0.5f}));

    // A tag that is unknown, has an unusable value or closes what was never opened is shown as
    // plain text. Tags may close in another order than they were opened.
    const std::pair<const char*, std::u32string_view> cases[] = {
        {"1 < 2", U"1 < 2"}, {"a<i>b</i>", U"a<i>b</i>"}, {"<color=mauve>a", U"<color=mauve>a"},
        {"a</b>", U"a</b>"}, {"<size=0>a", U"<size=0>a"}, {"<b><color=red>a</b>b</color>", U"ab</color>"},
        {"<<b>a", U"<a"},
    };
    for (const auto& [text, shown] : cases) EXPECT_EQ(Shown(text), shown) << text;
}

TEST_F(TextTest, AHalfTypedTagIsNeverShown) {
    const std::string_view whole =
        "得<color=#E4713B>分<size=40>高</size></color>了<b>！</b><quad size=20 width=1.5 />";
    // The whole text contains no "<" outside its tags, so one that is shown can only come from a
    // tag cut short. The length counts bytes, so some cuts also fall inside a Chinese character.
    for (std::size_t length = 0; length <= whole.size(); ++length) {
        EXPECT_EQ(Shown(whole.substr(0, length)).find(U'<'), std::u32string::npos) << whole.substr(0, length);
    }
}

TEST_F(TextTest, ATypedTextStandsWhereItWillStandInTheEnd) {
    const std::string whole = "一二<b>三</b>四，五";
    Text& text = AddText(whole, {80, 100});
    text.align = Align::Center;
    // A copy, because the text is changed before the two layouts are compared.
    const TextLayout end = text.Layout();
    // Alone, the four typed characters would fit on one line of 80. In the whole text the comma
    // may not begin a line, so 四 belongs on the second one, and only comingText can tell.
    text.comingText = whole;
    text.text = "一二<b>三</b>四";
    const TextLayout& typed = text.Layout();
    ASSERT_EQ(typed.characters, 4);
    for (std::size_t i = 0; i < typed.glyphs.size(); ++i) {
        EXPECT_EQ(typed.glyphs[i].corners[0], end.glyphs[i].corners[0]) << i;
    }
    // Something else was written meanwhile.
    text.text = "四";
    // This text is no beginning of comingText, so it is laid out by itself: one character of 20
    // around the centre.
    EXPECT_EQ(text.Layout().glyphs[0].corners[0], (Vec2{-10, -10}));
}

TEST_F(TextTest, ALongTextShrinksOnlyAsFarAsItMay) {
    Text& text = AddText("一二三四五六七八九十", {120, 30});
    text.wrap = false;
    text.smallestSize = 8;
    const float width = text.Layout().size.x;
    // Ten characters of 20 need 200, so the size must fall to about 12 to fit into 120. The lower
    // bound makes sure that it falls no further than needed.
    EXPECT_LE(width, 120.5f);
    EXPECT_GT(width, 110);
    text.smallestSize = 15;
    // At the smallest size of 15 the line is 150 wide and runs over the box.
    EXPECT_FLOAT_EQ(text.Layout().size.x, 150);
}

TEST_F(TextTest, APictureKeepsItsRoomInTheLine) {
    Text& text = AddText("得<quad material=1 size=0040 width=1.500 />分", {400, 100});
    const TextLayout& layout = text.Layout();
    ASSERT_EQ(layout.glyphs.size(), 3u);
    EXPECT_LT(layout.glyphs[1].shape, 0);
    // The picture is 40 high and 1.5 times as wide, thus 60. It begins at -180, after one
    // character of 20 from the left edge at -200, and the next character begins where it ends.
    EXPECT_EQ(layout.glyphs[1].corners[0], (Vec2{-180, -20}));
    EXPECT_EQ(layout.glyphs[1].corners[2], (Vec2{-120, 20}));
    EXPECT_EQ(layout.glyphs[2].corners[0], (Vec2{-120, -10}));
}
