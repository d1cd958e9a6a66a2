// Texts that type themselves, hold pictures, and dress up their letters.

#include "ui/text/PellText.h"

#include "base/ResourceManager.h"
#include "engine/Audio.h"
#include "engine/Button.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "ui/SoundManager.h"
#include "ui/text/TextProQuad.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <unistd.h>

using engine::Glyph;
using engine::Image;
using engine::Pointer;

namespace {

class PellTextTest : public testing::Test {
protected:
    PellTextTest() {
        ResourceManager& resources = world.Root().AddChild("resources").Add<ResourceManager>();
        // The two pictures that the texts can name: one 2.5 times as wide as it is high, and a
        // square one.
        resources.pathRecorders = {{MakePicture("Wide", 100, 40), "", "Wide", ResourseType::Sprite},
                                   {MakePicture("Small", 16, 16), "", "Small", ResourseType::Sprite}};
        text.Object().SetSizeDelta({300, 100});
        text.fontSize = 20;
    }

    ~PellTextTest() override { std::filesystem::remove_all(folder); }

    // The beginning of a picture file: enough to know how large it is.
    std::string MakePicture(const std::string& name, char width, char height) {
        std::filesystem::create_directories(folder);
        // A PNG starts with 8 bytes of signature and 8 of chunk length and type, then come width
        // and height in 4 bytes each, highest byte first. So bytes 19 and 23 hold the low ends of
        // the two, which is enough for the small sizes used here.
        std::string head(24, '\0');
        head[19] = width;
        head[23] = height;
        std::ofstream(folder / (name + ".png"), std::ios::binary) << head;
        // The path goes back without its ending.
        return folder / name;
    }

    // A picture's middle, seen from the middle of the text.
    Vec2 PictureAt(int index) { return text.Object().Child(index).LocalPosition(); }

    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("pictures" + std::to_string(getpid()));
    // Declared before text, which is created in it.
    World world;
    PellText& text = world.Root().AddChild("text").Add<PellText>();
};

} // namespace

TEST_F(PellTextTest, TypesLettersOneByOneAndMarkupWhole) {
    std::vector<std::uint64_t> ticks;
    SoundManager& sounds = world.Root().AddChild("sounds").Add<SoundManager>();
    sounds.Sound_Source = sounds.bg_music = &sounds.Object().Add<engine::AudioSource>();
    // Notes the step at which each sound starts, to compare it with the letters.
    world.Get<engine::Audio>().onPlay.Add([&](const std::string&, float) { ticks.push_back(world.Now()); });
    bool ended = false;
    text.TapText("ab<color=red>cd</color>e", [&] { ended = true; }, 0.1f, true);
    // Three steps a letter, then the pause of six.
    const std::pair<int, std::string> shown[] = {
        {0, "a"}, {2, "a"}, {3, "ab"}, {6, "ab<color=red>cd</color>e"}, {14, "ab<color=red>cd</color>e"}};
    // The first letter is there at step 0, the second at 3, and at 6 the coloured piece whole,
    // together with the e. Three steps more and the pause of six make 15, so at 14 it has not
    // ended yet.
    for (const auto& [step, expected] : shown) {
        while (static_cast<int>(world.Now()) < step) world.Step();
        EXPECT_EQ(text.GetText(), expected) << step;
        EXPECT_FALSE(ended);
    }
    EXPECT_EQ(ticks, std::vector<std::uint64_t>{6}); // with the third letter
    // Still typing, so the new text is turned away. The same call is taken once the end has been
    // reported.
    text.TapText("not now", true);
    EXPECT_EQ(text.GetText(), "ab<color=red>cd</color>e");
    world.Step();
    EXPECT_TRUE(ended);
    text.TapText("now", true);
    EXPECT_EQ(text.GetText(), "n");
}

TEST_F(PellTextTest, APressCompletesTheTextOnceItMay) {
    std::string tenLetters = "一二三四五六七八九十",
                content = tenLetters + tenLetters + tenLetters + "<b>！</b>";
    for (int i = 0; i < 5; ++i) content += tenLetters;
    struct Case {
        bool isClickSkip;
        int completeAt;
    };
    // With click-skip after 0.3 s, else after the sixtieth letter; each piece of the text shows one more.
    for (const Case each : {Case{true, 24}, Case{false, 183}}) {
        // The world's clock runs on through both cases, so each is measured from its own start.
        const std::uint64_t start = world.Now();
        text.TapText(content, each.isClickSkip);
        world.Get<Pointer>().Press();
        while (text.GetText() != content) world.Step();
        EXPECT_EQ(static_cast<int>(world.Now() - start), each.completeAt) << each.isClickSkip;
        // The steps after the release let the typing come to its end; a text that is still being
        // typed would turn away the next one.
        world.Get<Pointer>().Release();
        world.Steps(10);
    }
}

TEST_F(PellTextTest, ATextThatWasHiddenWhileTypingCanTypeAgain) {
    class Panel : public Component {
    public:
        // Takes its arguments by value: the routine lives on after the call that made it, when a
        // reference to the temporary string would be left hanging.
        Routine Show(Ref<PellText> line, std::string content) {
            co_await line->TapTextCoroutine(content, true);
        }
    };
    Panel& panel = world.Root().AddChild("panel").Add<Panel>();
    panel.Start(panel.Show(&text, "一二三四五"));
    world.Steps(4);
    // Switching the text off breaks off its typing while the panel's routine still waits for it.
    // The next text has to be taken nevertheless.
    text.Object().SetActive(false);
    text.Object().SetActive(true);
    panel.Start(panel.Show(&text, "六七八九十"));
    // Letters come at 0, 3 and 6 steps, which makes three of them after seven.
    world.Steps(7);
    EXPECT_EQ(text.GetText(), "六七八");
    // Whoever waited is gone, and the text is free again.
    panel.StopRoutines();
    // Two letters of the former text were still to come, but with its routine stopped nothing
    // holds the text any longer.
    text.TapText("十", true);
    EXPECT_EQ(text.GetText(), "十");
}

TEST(PellText, MarkupIsCutIntoPieces) {
    using Style = PellText::StringStyle;
    using Pieces = std::vector<PellText::ContentStyle>;
    // The inner tag stays within the piece of the outer one, and the slash of 1/2 is not taken for
    // markup.
    EXPECT_EQ(
        PellText::TranslateStr("1/2<b>三<size=9>四</size></b>五"),
        (Pieces{{"1/2", Style::Nomal}, {"<b>三<size=9>四</size></b>", Style::isFont}, {"五", Style::Nomal}}));
    // An empty text gives one empty piece, not an empty list.
    EXPECT_EQ(PellText::TranslateStr(""), (Pieces{{"", Style::Nomal}}));
}

TEST_F(PellTextTest, DotsComeAndGo) {
    text.SetText("等待");
    text.EllipsisAniOn();
    // Four states, one for every 60 steps; the last two entries show that it starts over. The
    // first is checked before any step.
    for (const char* shown : {"等待", "等待。", "等待。。", "等待。。。", "等待", "等待。"}) {
        EXPECT_EQ(text.GetText(), shown);
        world.Steps(60);
    }
}

TEST_F(PellTextTest, NamesOfPicturesBecomePicturesInTheLine) {
    text.SetTextWithImg("得[Wide][Nothing]");
    // The width is 100 / 40 = 2.5. A name without a picture stays as it was written.
    EXPECT_EQ(text.GetText(), "得<quad material=1 size=0100 width=2.500 />[Nothing]");

    text.SetTextWithImg("得[Small]和[ Small ]");
    ASSERT_EQ(text.Object().ChildCount(), 2);
    EXPECT_EQ(text.Object().Child(0).Size(), (Vec2{40, 40}));
    // The line starts at -150, the left edge of a text 300 wide. After a letter of 20 the picture
    // reaches from -130 to -90, with its middle at -110. Another letter and the next picture fills
    // -70 to -30, with its middle at -50.
    EXPECT_EQ(PictureAt(0), (Vec2{-110, 0}));
    EXPECT_EQ(PictureAt(1), (Vec2{-50, 0}));

    // A text without a width of its own shows them all the same.
    text.Object().SetSizeDelta({0, 0});
    text.SetTextWithImg("[Wide]");
    EXPECT_EQ(text.GetText(), "<quad material=1 size=0100 width=2.500 />");
    text.Object().SetSizeDelta({300, 100});
    text.SetTextWithImg("得[Small]和[ Small ]");

    // A text without room for them hides them.
    text.SetText("得");
    // Finding out that the pictures have no place any more is part of the layout, so it is asked
    // for before looking.
    text.Layout();
    EXPECT_FALSE(text.Object().Child(0).IsActive());
    text.SetTextWithImg("[Small]");
    world.Step();
    EXPECT_TRUE(text.Object().Child(0).IsActive());
    // The second picture from before is still a child, but stays hidden while the text names just
    // one.
    EXPECT_FALSE(text.Object().Child(1).IsActive());

    const engine::log::Capture log;
    // The brackets hold ordinary words here, so they are left standing and nothing is logged about
    // them.
    text.SetTextWithImg("你的[手牌上限+1]");
    EXPECT_EQ(text.GetText(), "你的[手牌上限+1]");
    EXPECT_TRUE(log.Lines().empty()) << "nobody looks for a picture of it";
}

TEST_F(PellTextTest, APictureCanBeClicked) {
    int clicks = 0;
    text.textProQiad = &text.Object().Add<TextProQuad>();
    text.textProQiad->InitThis();
    // Adds 1 if the clicked picture is known during the event and 100 if not, so a sum of 1 shows
    // both that it was known and that the event came once.
    text.textProQiad->eventDict["Open"] = [&] { clicks += text.CurrentClickImage ? 1 : 100; };
    // In a screen
    engine::FieldSource written{
        "Clear = PellText.ClearText | Dots = PellText.EllipsisAniOn", &text.Object(), {}};
    SerializationEventDict read;
    // Reads two events parted by a bar, each a name and the method it is to call. The first is
    // then tried on the text itself.
    ReadField(written, read);
    EXPECT_EQ(written.error, "");
    EXPECT_EQ(read.size(), 2u);
    text.SetText("一");
    read["Clear"]();
    EXPECT_EQ(text.GetText(), "");
    // The picture's name comes first in the brackets, then the event that a click sets off. Spaces
    // after the commas do no harm.
    text.SetTextWithImg("[Small, Open, 时钟]");
    text.Object().Child(0).Get<engine::Button>()->Click();
    EXPECT_EQ(clicks, 1);
    // The clicked picture is known during the event alone and forgotten afterwards.
    EXPECT_FALSE(text.CurrentClickImage);

    engine::log::Capture capture;
    text.SetTextWithImg("[Small,Close]");
    EXPECT_TRUE(capture.Contains("TextProQuad(text) cannot found the Sprite(Small) event = Close."));
    // An event that is not in eventDict is logged, and the picture gets no button, although the
    // first child had one a moment ago.
    EXPECT_EQ(text.Object().Child(0).Get<engine::Button>(), nullptr);
}

TEST_F(PellTextTest, EffectsMoveColourAndCopyTheLetters) {
    text.SetText("一二", {0.5f, 0.5f, 0.5f, 1});
    // A copy of the letters before any effect, to measure the moved ones against.
    const std::vector<Glyph> plain = text.Layout().glyphs;
    text.m_FontSpacingHandler = {true, 10};
    text.m_VertexColorHandler.m_UseVertexColor = true;
    text.m_VertexColorHandler.m_VertexColorFilter = VertexColorFilter::OverLap;
    text.m_VertexColorHandler.m_VertexTopLeft = text.m_VertexColorHandler.m_VertexTopRight = {1, 0, 0, 1};
    text.m_VertexColorHandler.m_VertexBottomLeft =
        text.m_VertexColorHandler.m_VertexBottomRight = {0, 0, 1, 1};
    text.m_TextShadowHandler.m_UseShadow = true;
    // The distance downwards is far too large on purpose: it is held at 600, as the shadow below
    // shows.
    text.m_TextShadowHandler.m_EffectDistance = {2, -900};
    text.m_TextOutlineHandler.m_UseOutline = true;
    text.Object().SetSizeDelta({300, 40});

    const std::vector<Glyph>& glyphs = text.Layout().glyphs;
    // Behind: the shadow, then the outline's four copies; the letters come last.
    ASSERT_EQ(glyphs.size(), 12u);
    // The spacing of 10 moves the second letter. Its shadow adds 2 to that, and the first copy of
    // the outline adds 1 and goes down by 1.
    EXPECT_EQ(glyphs[11].corners[0], plain[1].corners[0] + (Vec2{10, 0}));
    EXPECT_EQ(glyphs[1].corners[0], plain[1].corners[0] + (Vec2{12, -600}));
    EXPECT_EQ(glyphs[3].corners[0], plain[1].corners[0] + (Vec2{11, -1}));
    // The letters reach from a quarter to three quarters of the rectangle.
    EXPECT_EQ(glyphs[10].colors[0], (Color{0.25f, 0, 0.75f, 1}));
    // Corner 0 lies at a quarter of the height and takes 0.25 of the red above and 0.75 of the
    // blue below; corner 3, at three quarters, has it the other way round. The grey of the text
    // does not show through.
    EXPECT_EQ(glyphs[10].colors[3], (Color{0.75f, 0, 0.25f, 1}));
    // The copies of the outline keep their own half transparent black; the run of colours does not
    // reach them.
    EXPECT_EQ(glyphs[2].colors[0], (Color{0, 0, 0, 0.5f}));
}
