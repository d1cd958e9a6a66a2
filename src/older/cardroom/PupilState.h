#pragma once

#include "engine/Describe.h"
#include "pupils/StudentInfo.h"

#include <string>
#include <vector>

ENUMERATION(StatColor, 红, 绿, 蓝, 无, 全)
ENUMERATION(StatType, 非常积极 = 2, 积极 = 1, 一般 = 0, 略消极 = -1, 消极 = -2, 非常消极 = -3)
ENUMERATION(StatName, 专心致志, 认真听课, 听课, 心不在焉, 开小差, 传字条, 瞌睡, 悄悄话, 捣乱, 趴桌子睡)

// What a child may say: a boy or a girl.
struct Remark {
    Sex sex{};
    // Of a card: only in this state of mind, "积极" or "一般"
    std::string stat;
    std::string words;
};

// What a child does in class. The remarks are for the moment in which it begins or stops to listen.
struct StudentStat {
    StatType statType{};
    ::StatName StatName{};
    std::string Descript;
    StatColor statColor{};
    std::vector<Remark> LevelUp;
    std::vector<Remark> LevelDowm;
};

// What one child does now, and how long its patience lasts.
class StudentStatCommander {
public:
    static constexpr int Patiant = 4;

    const StudentStat* CurrentStat = nullptr;
    int NowPatience = Patiant;
    // Whether the last card has changed it
    bool IsChangeCurrentStat = false;

    explicit StudentStatCommander(const std::vector<StudentStat>& table) : StatList(&table) {}

    // Most listen.
    void ClassBeggin();
    // One more card. Who has no patience left may do something else.
    void ChangeCardStat();
    bool IsListening() const { return CurrentStat && CurrentStat->statColor == StatColor::蓝; }
    // "一般" or "积极"
    std::string GetCurrentStatLevel() const;

private:
    void MoveOneStep(int levels);

    const std::vector<StudentStat>* StatList;
};
