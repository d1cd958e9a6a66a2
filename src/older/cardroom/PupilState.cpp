#include "older/cardroom/PupilState.h"

#include "base/RandomTool.h"

namespace {

// A state is one of this many levels away from the next one.
constexpr int OneStep = 1;
constexpr float ChanceToBeElsewhere = 0.25f;

int From(int lowest, int highest) {
    return engine::World::Current().Get<engine::Random>().Range(lowest, highest + 1);
}

template<class Wanted>
const StudentStat* AnyOf(const std::vector<StudentStat>& table, Wanted wanted) {
    std::vector<const StudentStat*> fitting;
    for (const StudentStat& stat : table) {
        if (wanted(stat)) fitting.push_back(&stat);
    }
    return Expand::GetRandomOne(fitting);
}

} // namespace

void StudentStatCommander::ClassBeggin() {
    const StatColor color = RandomTool::CheckRandom(ChanceToBeElsewhere) ? StatColor::绿 : StatColor::蓝;
    CurrentStat = AnyOf(*StatList, [&](const StudentStat& stat) { return stat.statColor == color; });
    // They don't all change their minds at once.
    NowPatience = From(1, Patiant);
}

void StudentStatCommander::ChangeCardStat() {
    IsChangeCurrentStat = false;
    if (NowPatience >= 2) {
        --NowPatience;
        return;
    }
    NowPatience = Patiant;
    // Up, down, or nothing, each as likely
    MoveOneStep(From(-OneStep, OneStep));
}

void StudentStatCommander::MoveOneStep(int levels) {
    if (levels == 0 || !CurrentStat) return;
    const int level = static_cast<int>(CurrentStat->statType) + levels;
    const StudentStat* next =
        AnyOf(*StatList, [&](const StudentStat& stat) { return static_cast<int>(stat.statType) == level; });
    if (!next) return;
    CurrentStat = next;
    IsChangeCurrentStat = true;
}

std::string StudentStatCommander::GetCurrentStatLevel() const {
    return CurrentStat && static_cast<int>(CurrentStat->statType) < 0 ? "一般" : "积极";
}
