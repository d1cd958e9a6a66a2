/*
 * Carries a pupil's health over one night. DayGone either lets a healthy child fall ill or ages
 * the illness it has, and then derives healthStat from the illness level. That level comes from a
 * running value measured against two bounds of the illness: at the lower one it is serious, at the
 * upper one it is cured. The text methods only read the level and the last change, so they belong
 * after the night has been worked out.
 */
#include "pupils/StudentMedicalRecord.h"

#include "base/RandomTool.h"
#include "pupils/events/Sayings.h"
#include "pupils/IllnessManager.h"

#include <algorithm>

namespace {

// Every illness gets better in the end: each night adds this much more than the one before.
constexpr int Recovery = 18;
// Far beyond what any illness comes to.
constexpr int Lowest = -100'000;
constexpr int Highest = 100'000;

// Relies on the order of both enumerations: 治愈, 轻 and 重 count 0, 1, 2 and become 0, -1, -2, which
// are 健康, 不舒服 and 生病.
StudentHealthStat HealthWith(IllnessLevel level) {
    return static_cast<StudentHealthStat>(-static_cast<int>(level));
}

} // namespace

const IllnessInfo* Illness::Info() const {
    return IllnessManager::Instance()->GetIllnessInfo(illnessName);
}

void Illness::IllnessDayGone() {
    if (illnessChangeStat == IllnessChangeStat::已痊愈) return;
    const IllnessInfo* info = Info();
    // An illness without data has no bounds to measure against, so it ends at once and skips the
    // morning of recovery.
    if (!info) {
        engine::log::Error("nobody knows the illness " + engine::NameOf(illnessName) + ": it is over");
        illnessLevel = IllnessLevel::治愈;
        illnessChangeStat = IllnessChangeStat::已痊愈;
        return;
    }
    // The sum is taken as long long and clamped before it is narrowed, so large values cannot
    // overflow an int.
    const int value = static_cast<int>(std::clamp<long long>(
        0LL + currentIllnessValue + illnessInscreaseValue + cureValue, Lowest, Highest));
    // Raised after use, so it counts from the next night on. From value 0 with an increase of -30
    // and no cureValue, the nights give -30, -42, -36, as long as no bound is reached.
    illnessInscreaseValue = std::min(illnessInscreaseValue, Highest) + Recovery;
    currentIllnessValue = std::max(info->maxIllValue, std::min(value, info->CureValue));
    // With bounds -40 and 20, a sum of -42 is stored as -40 and is serious, 25 is stored as 20 and
    // is cured, and -36 is light.
    ChangeIllnessLevel(currentIllnessValue <= info->maxIllValue ? IllnessLevel::重
                       : value >= info->CureValue               ? IllnessLevel::治愈
                                                                : IllnessLevel::轻);
}

void Illness::ChangeIllnessLevel(IllnessLevel level) {
    // An illness cured the night before moves on to 已痊愈 whatever the new level, so the news of
    // recovery is told on one morning.
    if (illnessLevel == IllnessLevel::治愈) {
        illnessChangeStat = IllnessChangeStat::已痊愈;
        return;
    }
    // The cure is tested first, since 治愈 is also the lowest level and would otherwise count as 减缓.
    // The old level is needed here, so it is replaced last.
    illnessChangeStat = level == IllnessLevel::治愈 ? IllnessChangeStat::痊愈
                        : level > illnessLevel      ? IllnessChangeStat::加重
                        : level < illnessLevel      ? IllnessChangeStat::减缓
                                                    : IllnessChangeStat::维持;
    illnessLevel = level;
}

// A potency of 20 lifts the value by 20 now and the coming increase by 10, which later nights
// carry on. The level itself stays as it is until the next night.
void Illness::CureThis(int potency) {
    currentIllnessValue += potency;
    illnessInscreaseValue += potency / 2;
    isGetMedical = true;
}

std::string Illness::GetIllnessEffectDiscript() const {
    const IllnessInfo* info = Info();
    if (!info || illnessLevel == IllnessLevel::治愈) return "";
    return illnessLevel == IllnessLevel::重 ? info->hevalyEffectDiscript : info->slightlyEffectDiscript;
}

int Illness::GetCurentIllnessInfluenceValue() const {
    const IllnessInfo* info = Info();
    if (!info || illnessLevel == IllnessLevel::治愈) return 0;
    return illnessLevel == IllnessLevel::重 ? info->hevalyEffect : info->slightlyEffect;
}

std::string Illness::HowItLasts() const {
    const IllnessInfo* info = Info();
    if (!info || illnessLevel == IllnessLevel::治愈) return "";
    return Sayings::SayOneOf(illnessLevel == IllnessLevel::重 ? info->EventWorseContinueDiscript
                                                              : info->EventLighterContinueDiscript);
}

std::string Illness::GetIllnessDiscript() const {
    const IllnessInfo* info = Info();
    if (!info) return "";
    const auto morning = [&]() -> std::string {
        switch (illnessChangeStat) {
        case IllnessChangeStat::刚得病:
            return Sayings::SayOneOf(info->EventHappenDiscript);
        case IllnessChangeStat::加重:
            return Sayings::SayOneOf(info->EventWorseDiscript);
        case IllnessChangeStat::减缓:
            return Sayings::SayOneOf(info->EventLighterDiscript);
        case IllnessChangeStat::痊愈:
            return Sayings::SayOneOf(info->EventCureDiscript);
        case IllnessChangeStat::维持:
            return HowItLasts();
        default:
            return "";
        }
    }();
    return morning.empty() ? "" : morning + "今日，" + GetIllnessEffectDiscript();
}

void StudentMedicalRecord::DayGone() {
    todayIsAbsence = false;
    // A new illness is not aged in the same night, so its first morning still finds 刚得病. If GetIll
    // yields nothing, the child stays healthy.
    if (healthStat == StudentHealthStat::健康 && RandomTool::CheckRandom(illRate)) {
        CurrentIllness = IllnessManager::Instance()->GetIll();
        if (CurrentIllness) healthStat = StudentHealthStat::不舒服;
        return;
    }
    // A healthy child with a cured illness passes on from here, which is how 痊愈 turns into 已痊愈.
    if (!CurrentIllness) return;
    // Whoever was seriously ill last night may stay at home, also when it is better this morning.
    if (healthStat == StudentHealthStat::生病) {
        // Drawn before the illness ages, because healthStat is overwritten below. The rate counts
        // double: 0.2 becomes a chance of 0.4.
        const IllnessInfo* info = IllnessManager::Instance()->GetIllnessInfo(CurrentIllness->illnessName);
        todayIsAbsence = info && RandomTool::CheckRandom(2 * info->AbsenteeismRateWhenHevaly);
    }
    CurrentIllness->IllnessDayGone();
    healthStat = HealthWith(CurrentIllness->illnessLevel);
}
