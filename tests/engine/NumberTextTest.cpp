/*
 * Turns numbers into text and text back into numbers, and compares the results with fixed
 * expectations. FixedText is given a count of decimals, GeneralText finds its own length, and the
 * reading functions yield either a value or nothing. The tests share no state.
 */
#include "engine/NumberText.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(NumberText, HalvesGoAwayFromZero) {
    struct Case {
        double value;
        int decimals;
        const char* text;
    };
    // Several of these doubles lie just below the half they are written as: 1.005 is stored as
    // about 1.00499999999999989, yet must give 1.01. Negative values that round to zero lose their
    // sign.
    const Case cases[] = {{2.5, 0, "3"},
                          {-2.5, 0, "-3"},
                          {0.15, 1, "0.2"},
                          {1.005, 2, "1.01"},
                          {2.4, 0, "2"},
                          {-0.4, 0, "0"},
                          {-0.04, 1, "0.0"},
                          {25.6, 0, "26"},
                          {3, 1, "3.0"},
                          {999.95, 1, "1000.0"},
                          {123456789, 0, "123456789"},
                          {1 - 1e-16, 0, "1"},
                          {0.49, 0, "0"},
                          {-1e15, 0, "-1000000000000000"},
                          {1e17, 1, "100000000000000000.0"}};
    for (const Case& each : cases) EXPECT_EQ(FixedText(each.value, each.decimals), each.text) << each.value;
    EXPECT_EQ(FixedText(0.35f, 1), "0.4");
    EXPECT_EQ(FixedText(3, 1), "3.0");
}

TEST(NumberText, GeneralTextIsAsShortAsTheNumberAllows) {
    EXPECT_EQ(GeneralText(3.0), "3");
    EXPECT_EQ(GeneralText(3 * 1.1), "3.3");
    EXPECT_EQ(GeneralText(-0.5), "-0.5");
    EXPECT_EQ(GeneralText(-0.0), "0");
    EXPECT_EQ(GeneralText(100000.0), "100000");
    EXPECT_EQ(GeneralText(1234567890123456.0), "1234567890123456");
    EXPECT_EQ(GeneralText(0.1f), "0.1");
    // The float product is about 30.000002, so the noise beyond a float's precision must not reach
    // the text.
    EXPECT_EQ(GeneralText(0.3f * 100), "30");
    EXPECT_EQ(GeneralText(32 / 5.0f * 0.1f + 1), "1.64");
}

TEST(NumberText, ReadsNothingButNumbers) {
    EXPECT_EQ(ReadInteger(" +5 "), 5);
    EXPECT_EQ(ReadInteger("-12"), -12);
    EXPECT_EQ(ReadReal("+1.5"), 1.5);
    for (const char* text : {"", " ", "+", "+-5", "5个", "0x5", "1 2", "99999999999999999999"})
        EXPECT_FALSE(ReadInteger(text)) << text;
    for (const char* text : {"nan", "inf", "1e999", "1,5"}) EXPECT_FALSE(ReadReal(text)) << text;
    // An int of 32 bits ends at 2147483647 and a float near 3.4e38, so both texts are numbers that
    // their type cannot hold.
    EXPECT_FALSE(ReadNumber<int>("3000000000"));
    EXPECT_FALSE(ReadNumber<float>("1e39"));
}
