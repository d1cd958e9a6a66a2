#pragma once

#include "older/SingleClassEvent.h"

#include <string>
#include <vector>

// The subjects of a quick day, named as those of the old blackboard.
ENUMERATION(ShortGameClassCatogery, 语文课, 数学课, 英语课, 物理课, 化学课, 思想道德)

// Subjects that are taught on quick days alone, and what comes of each of their stages: "知识获取量：1"
struct CourseLevel {
    int Level = 1;
    std::string CourseReward;
    // What the stage is about, and what a lesson brings
    std::string Name;
    std::string CourseSingleReward;
};
struct ShortGameCourse {
    ShortGameClassCatogery CourseName{};
    std::vector<CourseLevel> CourseLevelList;
};

// What a question is about this time, with both answers.
struct ContentElement {
    std::string Content;
    std::string TrueAnwser;
    std::string WrongAnwser;

    std::string NameOf(const Options& option) const;
};

// The class asks something, and waits for one of two answers.
struct ShortGameClassEvent {
    ShortGameClassCatogery classCatogery{};
    std::string EventName;
    // With "[Content]" where the question goes
    std::string Tiltle;
    // "[正确答案]" and "[错误答案]", or what the teacher does instead
    std::vector<Options> options;
    std::vector<ContentElement> contentElements;
    ContentElement CurrentContentElement;

    std::string Question() const;
    // What comes of an answer. A wrong one is put right.
    std::string ResponseTo(const Options& option) const;
};

// How the teacher goes about a lesson.
ENUMERATION(ClassSelectionType, 赶进度, 讲重点, 找平衡, 活跃气氛, 增进感情, 攻克难点)

struct ClassSelectionInfo {
    ClassSelectionType selectionType{};
    std::string classContent;
    std::string infoDiscript;
};
