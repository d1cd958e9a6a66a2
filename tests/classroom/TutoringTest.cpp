/*
 * Checks what one tutoring lesson yields for five behaviour ranks: knowledge, mood, and a line
 * that opens with the pupil's name and ends with the same two numbers.
 */
#include "classroom/afternoon/Tutoring.h"

#include <gtest/gtest.h>

TEST(Tutoring, TeachesByBehaviourAndNobodyLikesIt) {
    const struct {
        int rank;
        double knowledge;
        int mood;
        const char* end;
    } cases[] = {{2, 100, -1, "知识+100。心情-1"},
                 {1, 75, -2, "知识+75。心情-2"},
                 {0, 50, -3, "知识+50。心情-3"},
                 {-1, 25, -4, "知识+25。心情-4"},
                 {-2, 0, -5, "知识+0。心情-5"}};
    for (const auto& each : cases) {
        // Of 200, rank 2 gains half, 100, and each rank below gains 25 less, down to 0.
        const Tutoring lesson = Tutoring::Of("小满", each.rank, 200);
        EXPECT_EQ(lesson.knowledge, each.knowledge);
        EXPECT_EQ(lesson.mood, each.mood);
        EXPECT_TRUE(lesson.line.Str.starts_with("小满同学")) << lesson.line.Str;
        EXPECT_TRUE(lesson.line.Str.ends_with(each.end)) << lesson.line.Str;
    }
    // A quarter of 63 is 15.75: all of it is learned, and the line is rounded.
    EXPECT_EQ(Tutoring::Of("小满", 0, 63).knowledge, 15.75);
    EXPECT_NE(Tutoring::Of("小满", 0, 63).line.Str.find("知识+16"), std::string::npos);
}
