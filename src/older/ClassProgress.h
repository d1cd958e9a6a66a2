#pragma once

#include "older/Course.h"

#include <vector>

ENUMERATION(语文课阶段, 古诗词 = 1, 课文赏析, 字词成语, 文言文)
ENUMERATION(数学课阶段, 数学课未解锁, 加减法, 四则运算, 应用题, 方程式)
ENUMERATION(英语课阶段, 英语课未解锁, 英语音标, 英语语法, 完形填空, 阅读理解)
ENUMERATION(综合课阶段, 未解锁, 古代史, 世界地理, 生物学, 化学)

// Which stages the class can be taught today, one of each subject, and which they were before. Maths and
// English wait until the class knows enough.
struct ClassProgress {
    std::vector<Course> OldCourseList;
    std::vector<Course> CouseList;
    语文课阶段 Current语文课阶段 = 语文课阶段::古诗词;
    数学课阶段 Current数学课阶段 = 数学课阶段::数学课未解锁;
    英语课阶段 Current英语课阶段 = 英语课阶段::英语课未解锁;
    综合课阶段 Current综合课阶段 = 综合课阶段::未解锁;
    // What was carried over has filled a stage before it was taught.
    bool IsUpgrade = false;

    void ChangeProgress();

    // What the class must know before it goes on
    static std::string GetNextStatStr(语文课阶段 stage);
    static std::string GetNextStatStr(数学课阶段 stage);
    static std::string GetNextStatStr(英语课阶段 stage);
    static std::string GetNextStatStr(综合课阶段 stage);

    // For whoever builds on it: as the first day finds them
    void OldChangeProgress();
};
