/*
 * Checks how tables are read from XML into typed values and how mistakes in them are reported. A
 * row is handed to a callback, which asks for its fields by name and type. A field that is missing
 * or does not fit ends that row with a logged line number, and the rows after it are still read.
 * Text that is not well formed raises an exception, while a missing table is logged and gives an
 * empty result.
 */
#include "base/XmlElement.h"

#include "engine/Log.h"
#include "engine/World.h"

#include <gtest/gtest.h>

// The names double as the spelling in the XML, including one outside ASCII.
ENUMERATION(Taste, Sweet, 苦)

TEST(XmlElement, ReadsRowsAndNamesTheLinesOfBadOnes) {
    const XmlElement table = XmlElement::Parse("Fruits.xml", R"(<?xml version="1.0"?>
<Fruits>
  <Fruit Name="apple"><Taste>Sweet</Taste><Price> +3 </Price><Weight>0.2</Weight><Ripe>True</Ripe></Fruit>
  <Basket>
    <Fruit Name="柚子"><Taste>苦</Taste><Price>2</Price></Fruit>
    <Fruit Name="sloe"><Taste>sour</Taste></Fruit>
    <Fruit Name="plum"><Taste>Sweet</Taste><Price>many</Price></Fruit>
    <Fruit><Taste>Sweet</Taste></Fruit>
  </Basket>
</Fruits>)");
    engine::log::Capture capture;
    std::string read;
    // Goes down into Basket as well. The text is appended in one go at the end, so a row that
    // fails halfway leaves nothing in read.
    table.ForEach("Fruit", [&](const XmlElement& row) {
        const auto taste = row.Get<Taste>("Taste");
        read +=
            row.Get("Name") + std::to_string(row.Get<int>("Price")) + (taste == Taste::苦 ? "苦" : "") + " ";
    });
    EXPECT_EQ(read, "apple3 柚子2苦 ");
    ASSERT_EQ(capture.Lines().size(), 3u);
    EXPECT_EQ(capture.Lines()[0].text, "Fruits.xml:6: Fruit cannot use the Taste \"sour\"");
    EXPECT_EQ(capture.Lines()[1].text, "Fruits.xml:7: Fruit cannot use the Price \"many\"");
    EXPECT_EQ(capture.Lines()[2].text, "Fruits.xml:8: Fruit lacks Name");

    const XmlElement apple = table.Children("Fruit").at(0);
    // Looks at direct children, so the fruits inside Basket are not counted here.
    EXPECT_EQ(table.Children("Fruit").size(), 1u);
    EXPECT_EQ(table.Children().size(), 2u);
    EXPECT_EQ(apple.Get<float>("Weight"), 0.2f);
    EXPECT_TRUE(apple.Get<bool>("Ripe"));
    EXPECT_EQ(apple.Children("Taste").at(0).Text(), "Sweet");
    EXPECT_FALSE(apple.Has("Colour"));

    try {
        XmlElement::Parse("Fruits.xml", "<Fruits>\n<Fruit>\n</Fruits>");
        FAIL();
    } catch (const XmlError& error) {
        EXPECT_TRUE(std::string(error.what()).starts_with("Fruits.xml:3: ")) << error.what();
    }
}

TEST(XmlElement, LoadsTablesThatShipAndNamesAMissingOne) {
    engine::World world;
    engine::log::Capture capture;
    EXPECT_TRUE(XmlElement::LoadXml("AchivementSetting"));
    EXPECT_EQ(capture.Lines().size(), 0u);
    EXPECT_FALSE(XmlElement::LoadXml("NoSuchTable"));
    EXPECT_TRUE(capture.Contains("NoSuchTable"));
}
