/*
 * Checks that one DESCRIBE list makes members visitable in order, those of the base first, and
 * that enumerators can be turned into names and back.
 */
#include "engine/Describe.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

ENUMERATION(Side, 从上, 从下 = 4, 从左)

struct Person {
    std::string name;
    void Greet() {}

    DESCRIBE(Person, void, name, Greet)
};

struct Pupil : Person {
    int 心情 = 75, 勤奋 = 60, 纪律 = 60, 体力 = 100, 知识 = 0;
    void Move(Side) {}
    void Move(Side, float) {}

    // Overloads are listed with their parameter types, for the name Move alone would not tell
    // which one is meant.
    DESCRIBE(Pupil, Person, 心情, 勤奋, 纪律, 体力, (Move, Side), (Move, Side, float), 知识)
};

} // namespace

TEST(Describe, OneListGivesMembersBasesFirst) {
    std::string listed;
    VisitMembers<Pupil>([&]<auto member>(std::string_view name) {
        listed += std::string(name) + (std::is_member_function_pointer_v<decltype(member)> ? "() " : " ");
    });
    EXPECT_EQ(listed, "name Greet() 心情 勤奋 纪律 体力 Move() Move() 知识 ");
}

TEST(Describe, EnumerationsKnowTheirNames) {
    EXPECT_EQ(NameOf(Side::从下), "从下");
    EXPECT_EQ(static_cast<int>(*ValueOf<Side>("从左")), 5);
    EXPECT_FALSE(ValueOf<Side>("从右"));
    // A value without a name reads as its number.
    EXPECT_EQ(NameOf(static_cast<Side>(9)), "9");
}
