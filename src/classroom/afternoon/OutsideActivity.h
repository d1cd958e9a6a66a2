#pragma once

#include "speech/OneSentenceEventStr.h"

#include <string>
#include <vector>

class StudentInfoNew;

ENUMERATION(OutsideActivityType, 老鹰抓小鸡, 跳大绳, 拔河, 踢毽子, 丢手绢, 滚铁环, 跳房子, 打陀螺)

// A game for the whole class after school: what it costs, and what can happen to a pupil in it.
struct OutsideActivity {
    std::string ActivityName;
    int ActionConsum = 0;
    // Pieces of 活动器材
    int MatetialConsum = 0;
    // "[同学]的鞋飞过了绳子。；心情：+6"
    std::vector<std::string> NormalResults;
    std::vector<std::string> GoodResults;
    std::vector<std::string> BadResults;
    std::vector<std::string> VeryBadResults;

    // What it does to the mood of most.
    int UsualMood() const;
    // One pupil plays. How it goes depends on how well the child behaves today.
    OneSentenceEventStr DoThisActivity(StudentInfoNew& student) const;

private:
    const std::vector<std::string>& ResultsOf(int rank) const;
    // "[同学]的鞋飞过了绳子。；心情：+6", as it has not been told of anybody else in this game.
    std::string ResultFor(int rank) const;
    // The first and the last of the class hold the long rope while the others jump.
    bool SwingsRope(const StudentInfoNew& student) const;
    // The first of them has the wings.
    bool IsEagle(const StudentInfoNew& student) const;
    // The occasion whose words tell of who is ill, swings the rope or has the wings; nothing for all others.
    std::string PartOf(const StudentInfoNew& student) const;
};
