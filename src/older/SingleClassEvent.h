#pragma once

#include "engine/Describe.h"
#include "engine/NumberText.h"

#include <optional>
#include <string>
#include <vector>

// What a lesson on the old blackboard can be about.
ENUMERATION(ClassCatogery, 通用, 自我介绍, 古诗词, 文言文, 课文赏析, 写作, 四则运算, 数与代数, 方程式, 几何,
            英语音标, 英语单词, 英语语法, 综合应用, 数学, 英语, 历史, 地理, 生物, 复习, 小测验)
// Where in the lesson a step belongs.
ENUMERATION(ClassEventType, 开始之前, 课堂介绍, 课堂内容, 随机事件, 课堂结束, 布置作业)
ENUMERATION(RandomEventType, 学生好事件 = 1, 学生坏事件 = -1, 学生很坏事件 = -2, 真随机事件 = 0)

// How much the children have to do at home
ENUMERATION(CurrentDayHomeWork, 一般多作业, 很多作业)

// What stands behind an effect. "1.5" counts as 1.
inline std::optional<int> WholePart(const std::string& value) {
    return engine::ReadNumber<int>(value.substr(0, value.find('.')));
}

struct Options {
    std::string OptionName;
    std::string OptionDescript;
    // Strength
    int AtionConsum = 0;
    // "知识：2，心情：1"
    std::string OptionEffect;
    // What is read after the choice
    std::string result;
};

// A step of a lesson on the old blackboard: a text in which today's pupil and questions appear, and what the
// teacher can make of it.
struct SingleClassEvent {
    ::ClassCatogery classCatogery{};
    ::ClassEventType ClassEventType{};
    ::RandomEventType RandomEventType{};
    std::string EventName;
    std::string ClassDescript;
    std::vector<Options> OptionsList;
};
