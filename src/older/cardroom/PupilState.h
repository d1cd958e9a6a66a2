#pragma once

#include "engine/Describe.h"
#include "pupils/StudentInfo.h"

#include <string>
#include <vector>

ENUMERATION(StatColor, 红, 绿, 蓝, 无, 全)
ENUMERATION(StatType, 非常积极 = 2, 积极 = 1, 一般 = 0, 略消极 = -1, 消极 = -2, 非常消极 = -3)
ENUMERATION(StatName, 专心致志, 认真听课, 听课, 心不在焉, 开小差, 传字条, 瞌睡, 悄悄话, 捣乱, 趴桌子睡)
// Where a child tends when its patience is over: towards the lesson, away from it, or nowhere.
ENUMERATION(Temdency, 变好, 变坏, 不变)

// What a child may say: a boy or a girl.
struct Remark {
    Sex sex{};
    // Of a card: only in this state of mind, "积极" or "一般"
    std::string stat;
    std::string words;
};

// What a child does in class. The remarks are for the first moment of the lesson, and for the moment in which
// the child has come here from below or from above.
struct StudentStat {
    StatType statType{};
    ::StatName StatName{};
    std::string Descript;
    StatColor statColor{};
    std::vector<Remark> ClassBeggin;
    std::vector<Remark> LevelUp;
    std::vector<Remark> LevelDowm;
};

// How long a child's patience lasts, and what comes after it.
struct StatCardCoefficent {
    int Patiant = 4;
    int NowPatience = 4;
    int 状态不变常数 = 30;
    int 状态变好常数 = 30;
    int 状态变差常数 = 30;
    bool 是否初始强制状态 = false;
    StatColor 初始强制状态色 = StatColor::蓝;
    bool 是否永久强制状态 = false;
    StatColor 永久强制状态色 = StatColor::蓝;
    // Weights that take the place of the three numbers above as soon as one of them is set.
    float 积极状态常数 = 0;
    float 一般状态常数 = 0;
    float 消极状态常数 = 0;

    void PatienceRecover() { NowPatience = Patiant; }
    void Set状态常数相对改变(bool 向好或者向坏, int 改变量);
    void Set永久强制状态(StatColor color);
    void Set初始强制状态数(StatColor color);

    // For whoever builds on it
    void LosePatience() { --NowPatience; }
    void ChangeCoefficent(float 积极常数, float 一般常数, float 消极常数);
};

// What one child does now. It changes when the child's patience is over, or follows its discipline.
class StudentStatCommander {
public:
    const StudentStat* CurrentStat = nullptr;
    StatCardCoefficent cardCoefficent;
    // Whether the last card has changed it, and to which side
    bool IsChangeCurrentStat = false;
    bool IsBecomeBetter = false;
    // Five points are a level.
    int StudentDiscipline = 0;

    explicit StudentStatCommander(const std::vector<StudentStat>& table) : StatList(&table) {}

    void ChangeCardCoefficent(const StudentInfo& student);
    // "状态卡初始强制：绿；相对变好点数：5"
    void DoEffect(const std::string& effects);

    // The beginning of a lesson: most listen, or all of them do.
    void ClassBeggin();
    void NewNewssBeggin() { ChangeStudentStat(StatName::听课); }
    void ChangeStudentStat(StatName name);

    // True when it is over, and the child has thought of something else.
    bool PatianceChange(int change);
    // One step towards the lesson, with new patience
    void ChangeCardStatToBetter();
    Temdency CheckTemdency() const;

    static constexpr int PointsOfLevel = 5;
    // The level that the discipline leads to, and the step there. False when the child is there already.
    StatType GetNowStatType() const { return LevelOf(StudentDiscipline / PointsOfLevel); }
    bool FollowDiscipline();
    // Some minutes pass, and it behaves as it is its nature and as the class feels.
    void DisciplineAutoChange(const StudentInfo& student, int times, int atmosphere);
    // The child does as the class feels, from −3 to 3. False while that stays the same.
    bool NewStudentStatChange(int atmosphere);
    bool NewNewStudentStatChange(int atmosphere) { return NewStudentStatChange(atmosphere); }

    bool IsListening() const { return CurrentStat && CurrentStat->statColor == StatColor::蓝; }
    // "一般" or "积极"
    std::string GetCurrentStatLevel() const;

    // For whoever builds on it
    // Another beginning: the level that the weights say.
    void NewClassBeggin();
    // How often the child was asked to do as the class feels, and five
    int TurnCount = 5;
    // One more card. Who has no patience left may do something else.
    void ChangeCardStat();

private:
    // Beyond both ends lies the last level there.
    static StatType LevelOf(int value);
    void MoveOneStep(Temdency where);
    bool MoveTo(StatType level);

    const std::vector<StudentStat>* StatList;
    int LastRecord = 0;
};
