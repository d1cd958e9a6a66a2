/*
 * Decides what a child does next by choosing rows from a table of activities. Patience, discipline
 * and the mood of the class are separate ways to a level, and MoveTo then picks one of the rows on
 * that level by chance. ChangeCardCoefficent prepares the numbers for a child, and DoEffect alters
 * them afterwards. IsChangeCurrentStat and IsBecomeBetter keep the outcome of the last move for
 * those who ask later.
 */
#include "older/cardroom/PupilState.h"

#include "base/RandomTool.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

constexpr float ChanceToBeElsewhere = 0.25f;
constexpr int LeastPatience = 2;
constexpr int MostPatience = 6;

int Below(int end) {
    return end <= 0 ? 0 : engine::World::Current().Get<engine::Random>().Range(0, end);
}

template<class Wanted>
const StudentStat* AnyOf(const std::vector<StudentStat>& table, Wanted wanted) {
    // These point into the table itself, so the table must outlive its commanders and must not
    // grow or shrink while they use it.
    std::vector<const StudentStat*> fitting;
    for (const StudentStat& stat : table) {
        if (wanted(stat)) fitting.push_back(&stat);
    }
    return Expand::GetRandomOne(fitting);
}

// Who concentrates well is patient; of a pupil of old, the temper says it.
int PatienceOf(const StudentInfo& student) {
    const auto* pupil = dynamic_cast<const StudentInfoNew*>(&student);
    const int more = pupil ? static_cast<int>(pupil->GetPatiainEfficent()) / 2 : student.Get心态();
    // An efficiency of 5 is halved to 2 and gives 6; a temper of -3 would give 1 and is raised to
    // 2.
    return std::clamp(StatCardCoefficent{}.Patiant + more, LeastPatience, MostPatience);
}

} // namespace

void StatCardCoefficent::Set状态常数相对改变(bool 向好或者向坏, int 改变量) {
    if (!向好或者向坏) return;
    // What one side gains the other loses, so the sum stays the same: 5 points turn 30 and 30 into
    // 35 and 25.
    状态变好常数 += 改变量;
    状态变差常数 -= 改变量;
}
void StatCardCoefficent::Set永久强制状态(StatColor color) {
    是否永久强制状态 = true;
    永久强制状态色 = color;
}
void StatCardCoefficent::Set初始强制状态数(StatColor color) {
    是否初始强制状态 = true;
    初始强制状态色 = color;
}
void StatCardCoefficent::ChangeCoefficent(float 积极常数, float 一般常数, float 消极常数) {
    积极状态常数 = 积极常数;
    一般状态常数 = 一般常数;
    消极状态常数 = 消极常数;
}

void StudentStatCommander::ChangeCardCoefficent(const StudentInfo& student) {
    // Begins from the defaults and so wipes out what DoEffect has set. Effects must be applied
    // after this.
    cardCoefficent = {};
    cardCoefficent.Patiant = PatienceOf(student);
    cardCoefficent.PatienceRecover();
}

void StudentStatCommander::DoEffect(const std::string& effects) {
    for (const std::string& item : Expand::Split(effects, "；")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        if (parts.size() != 2) continue;
        // The value is tried both as a colour and as a number, and the key says which is needed.
        // An item whose value does not fit its key changes nothing.
        const auto color = engine::ValueOf<StatColor>(parts[1]);
        const auto points = engine::ReadNumber<int>(parts[1]);
        if (parts[0] == "状态卡始终强制" && color) cardCoefficent.Set永久强制状态(*color);
        if (parts[0] == "状态卡初始强制" && color) cardCoefficent.Set初始强制状态数(*color);
        if (parts[0] == "相对变好点数" && points) cardCoefficent.Set状态常数相对改变(true, *points);
        if (parts[0] == "相对变差点数" && points) cardCoefficent.Set状态常数相对改变(false, *points);
    }
}

void StudentStatCommander::ClassBeggin() {
    cardCoefficent.PatienceRecover();
    const StatCardCoefficent& rule = cardCoefficent;
    const float weights = rule.积极状态常数 + rule.一般状态常数;
    // With weights of 3 for 积极 and 1 for 一般, a quarter begin on green. Without weights the fixed
    // chance counts, which also avoids a division by zero.
    const float elsewhere = weights > 0 ? rule.一般状态常数 / weights : ChanceToBeElsewhere;
    const StatColor color = rule.是否初始强制状态                ? rule.初始强制状态色
                            : RandomTool::CheckRandom(elsewhere) ? StatColor::绿
                                                                 : StatColor::蓝;
    const StudentStat* first =
        AnyOf(*StatList, [&](const StudentStat& stat) { return stat.statColor == color; });
    if (first) CurrentStat = first;
    IsChangeCurrentStat = false;
}

void StudentStatCommander::NewClassBeggin() {
    MoveTo(LevelOf(static_cast<int>(cardCoefficent.一般状态常数)));
}

void StudentStatCommander::ChangeStudentStat(StatName name) {
    const auto found = std::ranges::find(*StatList, name, &StudentStat::StatName);
    if (found != StatList->end()) CurrentStat = &*found;
}

Temdency StudentStatCommander::CheckTemdency() const {
    const StatCardCoefficent& rule = cardCoefficent;
    if (rule.是否永久强制状态) return Temdency::不变;
    int stays = static_cast<int>(rule.一般状态常数);
    int better = static_cast<int>(rule.积极状态常数);
    int worse = static_cast<int>(rule.消极状态常数);
    // The weights were cut to whole numbers, so three weights of 0.5 count as none and the numbers
    // below take over.
    if (stays + better + worse == 0) {
        stays = rule.状态不变常数;
        better = rule.状态变好常数;
        worse = rule.状态变差常数;
    }
    const int drawn = Below(stays + better + worse);
    // The draw falls into one of three stretches laid end to end. With 30 each, 0 to 29 stays, 30
    // to 59 gets better and 60 to 89 gets worse.
    return drawn < stays ? Temdency::不变 : drawn < stays + better ? Temdency::变好 : Temdency::变坏;
}

void StudentStatCommander::ChangeCardStat() {
    PatianceChange(-1);
}

bool StudentStatCommander::PatianceChange(int change) {
    IsChangeCurrentStat = false;
    cardCoefficent.NowPatience += change;
    if (cardCoefficent.NowPatience > 0) return false;
    // Patience is refilled before the draw, so the count begins anew even for a child that stays
    // as it is. From 4, three changes of -1 only count down and the fourth draws.
    cardCoefficent.PatienceRecover();
    const Temdency where = CheckTemdency();
    MoveOneStep(where);
    return where != Temdency::不变;
}

void StudentStatCommander::ChangeCardStatToBetter() {
    MoveOneStep(Temdency::变好);
    cardCoefficent.PatienceRecover();
}

void StudentStatCommander::MoveOneStep(Temdency where) {
    if (where == Temdency::不变 || !CurrentStat) return;
    // One step above 非常积极 or below 非常消极 is no named level. MoveTo then finds no row, and the child
    // stays where it is.
    MoveTo(
        static_cast<StatType>(static_cast<int>(CurrentStat->statType) + (where == Temdency::变好 ? 1 : -1)));
}

bool StudentStatCommander::MoveTo(StatType level) {
    const StudentStat* next =
        AnyOf(*StatList, [&](const StudentStat& stat) { return stat.statType == level; });
    if (!next) return false;
    // Compared before CurrentStat is replaced, as the old level is lost afterwards. Another
    // activity on the same level is a change, but not a better one.
    IsBecomeBetter = CurrentStat && next->statType > CurrentStat->statType;
    CurrentStat = next;
    IsChangeCurrentStat = true;
    return true;
}

StatType StudentStatCommander::LevelOf(int value) {
    return value > 2 ? StatType::非常积极 : value < -2 ? StatType::非常消极 : static_cast<StatType>(value);
}

bool StudentStatCommander::FollowDiscipline() {
    IsChangeCurrentStat = false;
    // The division by five cuts towards zero: 4 and -4 both lead to 一般, while 17 gives 3, which
    // LevelOf brings down to 非常积极.
    const StatType level = GetNowStatType();
    return (!CurrentStat || CurrentStat->statType != level) && MoveTo(level);
}

void StudentStatCommander::DisciplineAutoChange(const StudentInfo& student, int times, int atmosphere) {
    // The child's own change is cut to a whole number before it is multiplied: 2.7 with an
    // atmosphere of 1 makes 9 in 3 times.
    StudentDiscipline += times * (static_cast<int>(student.Get总纪律改变量()) + atmosphere);
}

bool StudentStatCommander::NewStudentStatChange(int atmosphere) {
    ++TurnCount;
    IsChangeCurrentStat = false;
    // Stores the new mood while comparing it with the old one. The record begins at 0, so a first
    // call with 0 moves nobody.
    if (std::exchange(LastRecord, atmosphere) == atmosphere) return false;
    return MoveTo(LevelOf(atmosphere + static_cast<int>(cardCoefficent.一般状态常数)));
}

std::string StudentStatCommander::GetCurrentStatLevel() const {
    // Level 0 already counts as "积极", and so does a child without any activity; "一般" begins at -1.
    return CurrentStat && static_cast<int>(CurrentStat->statType) < 0 ? "一般" : "积极";
}
