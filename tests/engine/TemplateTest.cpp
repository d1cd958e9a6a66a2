/*
 * Builds screens from XML and checks how they are bound to their logic, how mistakes are reported
 * and what presses reach. The fixture registers a theme of colours and styles before any screen is
 * read, since the screens refer to it, and Make puts a finished screen under the root of the
 * world. Desk is the logic of these screens: its fields are filled from attributes, and its
 * methods are run by buttons. Check reads a screen too, but returns its mistakes as a list of
 * texts.
 */
#include "engine/Template.h"

#include "engine/Button.h"
#include "engine/ComponentType.h"
#include "engine/LayoutGroup.h"
#include "engine/Log.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "engine/Toggle.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

ENUMERATION(Mood, 开心, 难过)

// A screen's logic: bound to its controls by the file alone.
class Desk : public Component {
public:
    Ref<Text> title;
    std::vector<Ref<Toggle>> ticks;
    Mood mood = Mood::开心;
    int sum = 0;

    void Add(int number) { sum += number; }
    void Feel(Mood newMood) { mood = newMood; }

    DESCRIBE(Desk, void, title, ticks, mood, Add, Feel)
};

COMPONENT(Desk)

constexpr const char* Theme = R"xml(<theme>
    <color name="ink" value="#4a3728"/>
    <style name="note" size="200 100"><Image catchesPointer="true"/></style>
    <style name="press" style="note"><Button/><object name="Caption" anchor="fill"><Text color="ink" text="?"/></object></style>
</theme>)xml";

class TemplateTest : public testing::Test {
protected:
    TemplateTest() { templates.UseTheme("Theme.xml", Theme); }

    SceneObject& Make(const std::string& text) { return templates.Read("Made", text)->Make(world.Root()); }

    World world;
    Templates& templates = world.Get<Templates>();
};

} // namespace

TEST_F(TemplateTest, AScreenBindsItsControlsAndButtons) {
    SceneObject& desk = Make(R"xml(<object name="Desk" size="800 400">
        <Desk title="Title" ticks="Ticks/*" mood="难过"/>
        <object name="Title"><Text text="课表"/></object>
        <object name="Ticks" anchor="bottom wide" size="0 60">
            <HorizontalLayout spacing="10 0"/>
            <object name="Tick" size="50 50"><Toggle/></object>
            <object name="Tick" size="50 50"><Toggle/></object>
        </object>
        <object name="More" style="press" anchor="top right" at="20 30" text="加" click="Desk.Add(2); Desk.Feel(开心)"/>
    </object>)xml");
    Desk& logic = *desk.Get<Desk>();
    EXPECT_EQ(logic.title->text, "课表");
    ASSERT_EQ(logic.ticks.size(), 2u);
    // Both objects are called Tick, and each must still get a reference of its own.
    EXPECT_NE(logic.ticks[0].Get(), logic.ticks[1].Get());
    // A toggle is 50 wide and the layout leaves 10 between two of them.
    EXPECT_EQ(logic.ticks[1]->Object().LocalPosition().x - logic.ticks[0]->Object().LocalPosition().x, 60);
    EXPECT_EQ(logic.mood, Mood::难过);

    SceneObject& button = *desk.Find("More");
    // The text given to the object ends up in the Caption that its style brought along, in place
    // of the "?".
    EXPECT_EQ(button.Find("Caption")->Get<Text>()->text, "加");
    // The desk reaches from -400 to 400 and from -200 to 200. Measured 20 and 30 inwards from its
    // top right corner, the button ends at 380 and 170, and the size of 200 by 100 from the style
    // "note" gives the other corner.
    EXPECT_EQ(button.RectOnCanvas(), (Rect{{180, 70}, {380, 170}}));

    // A real press, down and up within one step, arrives over two.
    Pointer& pointer = world.Get<Pointer>();
    pointer.Move({280, 120});
    pointer.Press();
    pointer.Release();
    world.Step();
    // The first step delivers only the press. A click needs the release as well, so the sum
    // changes one step later.
    EXPECT_EQ(logic.sum, 0);
    world.Step();
    EXPECT_EQ(logic.sum, 2);
    // The screen started with 难过, so this shows that the second operation of the click ran too.
    EXPECT_EQ(logic.mood, Mood::开心);
}

TEST_F(TemplateTest, EveryMistakeIsNamedWithFileAndLine) {
    const struct {
        const char* screen;
        const char* error;
    } cases[] = {
        {"<object>\n<Desk colour='red'/></object>", "Bad.xml:2: Desk has no field \"colour\""},
        {"<object>\n\n<Chair/></object>", "Bad.xml:3: there is no component Chair"},
        {"<object style='shiny'/>", "Bad.xml:1: there is no style \"shiny\""},
        {"<object template='Nothing'/>", "Bad.xml:1: there is no template \"Nothing\""},
        {"<object>\n<Image sprite='Dragon'/></object>", "Bad.xml:2: sprite=\"Dragon\" names no picture"},
        {"<object>\n<Desk title='Gone'/></object>", "Bad.xml:2: title=\"Gone\" names no object"},
        {"<object><Desk title='T'/>\n<object name='T'/></object>",
         "Bad.xml:1: title=\"T\" names an object without"},
        {"<object><Desk mood='生气'/></object>", "Bad.xml:1: mood=\"生气\" is no Mood"},
        {"<object><Button onClick='Desk.Dance'/></object>", "onClick=\"Desk.Dance\" names no operation"},
        {"<object><Button onClick='Desk.Add(two)'/></object>",
         "onClick=\"Desk.Add(two)\" is no whole number"},
        {"<object><Button onClick='Stove.Cook'/></object>", "onClick=\"Stove.Cook\" names no component"},
        {"<object><Text color='pink'/></object>", "color=\"pink\" is no colour of the theme"},
        {"<object><Text color='#ff00ff'/></object>", "colours belong in the theme"},
        {"<object size='big'/>", "Bad.xml:1: size=\"big\" is not 2 numbers"},
        {"<object anchor='north'/>", "there is no anchor \"north\""},
        {"<object wings='2'/>", "an object has no \"wings\""},
        {"<object text='hello'/>", "nothing here takes a \"text\""},
        {"<object>\n<object></objet></object>", "Bad.xml:2: "},
    };
    for (const auto& [screen, error] : cases) {
        const std::vector<std::string> found = templates.Check("Bad.xml", screen);
        // Exactly one message is expected for each screen, so a mistake may not cause others after
        // it.
        ASSERT_EQ(found.size(), 1u) << screen;
        EXPECT_NE(found[0].find(error), std::string::npos) << found[0];
    }
    EXPECT_TRUE(templates.Check("Good.xml", "<object style='press' text='好'/>").empty());
}

TEST_F(TemplateTest, CoversCatchPressesAndDeadGroupsToo) {
    // The pointer is not moved in this test: button and cover both lie where it starts. The cover
    // is made later and therefore lies on top.
    SceneObject& below = Make("<object name='Below' style='press' click='Desk.Add(1)'><Desk/></object>");
    SceneObject& cover = Make("<object name='Cover' anchor='fill'><Image catchesPointer='true'/>"
                              "<CanvasGroup alpha='0' interactable='false'/></object>");
    // The sum is never reset, so the result counts all clicks so far: 0, then 1, and still 1 when
    // the last press does nothing.
    const auto press = [&] {
        world.Get<Pointer>().Press();
        world.Get<Pointer>().Release();
        world.Steps(2);
        return below.Get<Desk>()->sum;
    };
    // The cover is invisible and its group takes no input, yet it keeps the press from the button
    // below.
    EXPECT_EQ(press(), 0);
    cover.SetActive(false);
    EXPECT_EQ(press(), 1);
    // With the cover gone, it is now the button itself that refuses the press.
    below.Get<Button>()->interactable = false;
    EXPECT_EQ(press(), 1);
}
