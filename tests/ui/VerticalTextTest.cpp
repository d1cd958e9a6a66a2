/*
 * Checks that text is set from top to bottom, in columns that follow each other from right to
 * left.
 */
#include "ui/VerticalText.h"

#include <gtest/gtest.h>

TEST(VerticalText, RunsDownwardsInColumnsFromTheRight) {
    World world;
    VerticalText& text = world.Root().AddChild("text").Add<VerticalText>();
    text.Object().SetSizeDelta({100, 200});
    text.fontSize = 25;
    text.lineSpacing = 1.5f;
    text.text = "春眠不\n觉晓";
    const auto& glyphs = text.Layout().glyphs;
    const auto middleOf = [&](int index) {
        return (glyphs[index].corners[0] + glyphs[index].corners[2]) * 0.5f;
    };
    ASSERT_EQ(glyphs.size(), 5u);
    EXPECT_EQ(middleOf(0), (Vec2{38, 88}));
    // Letters and columns both advance by 25 * 1.5 = 37.5, so the third letter lies 75 below the
    // first: 88 - 75 = 13.
    EXPECT_EQ(middleOf(2), (Vec2{38, 13})); // the last letter before a break too
    EXPECT_EQ(middleOf(4), (Vec2{0.5f, 50.5f}));
    text.Object().SetPivot({0, 0});
    text.Layout();
    // Moving the pivot from the middle to the corner adds half the size, 50 and 100.
    EXPECT_EQ(middleOf(0), (Vec2{88, 188}));
}
