#pragma once

#include "engine/Describe.h"

#include <map>
#include <memory>
#include <string>

ENUMERATION(StudentHealthStat, 健康 = 0, 不舒服 = -1, 生病 = -2)
ENUMERATION(IllnessName, 感冒, 发烧, 偏头痛, 喉咙痛, 咳嗽, 拉肚子)
ENUMERATION(IllnessLevel, 治愈, 轻, 重)
// What the last night did to an illness.
ENUMERATION(IllnessChangeStat, 刚得病, 加重, 维持, 减缓, 痊愈, 已痊愈)

struct IllnessInfo;

// What a pupil has come down with. Its value sinks for a night or two, then rises until the child is well.
struct Illness {
    int BeggingDay = 0;
    IllnessName illnessName{};
    int lastDay = 0;
    int currentIllnessValue = 0;
    // What the next night adds to the value.
    int illnessInscreaseValue = 0;
    bool isGetMedical = false;
    int cureValue = 0;
    IllnessLevel illnessLevel = IllnessLevel::轻;
    IllnessChangeStat illnessChangeStat = IllnessChangeStat::刚得病;

    void IllnessDayGone();
    // Herbs of that strength.
    void CureThis(int potency);

    // What it does to the child today, in words and as a number.
    std::string GetIllnessEffectDiscript() const;
    int GetCurentIllnessInfluenceValue() const;
    // How the child comes to school this morning; empty when there is nothing to tell.
    std::string GetIllnessDiscript() const;
    // One that neither gets better nor worse: each day another sentence.
    std::string HowItLasts() const;

    // For whoever builds on it: the same words by another name, and one that begins on that day, with its
    // value and what the next night adds.
    std::string GetCurrentIllnessEffect() const { return GetIllnessEffectDiscript(); }
    Illness() = default;
    Illness(int day, IllnessName name, int value, int increase)
        : BeggingDay(day), illnessName(name), currentIllnessValue(value), illnessInscreaseValue(increase) {}

    DESCRIBE(Illness, void, BeggingDay, illnessName, lastDay, currentIllnessValue, illnessInscreaseValue,
             isGetMedical, cureValue, illnessLevel, illnessChangeStat)

private:
    const IllnessInfo* Info() const;
    void ChangeIllnessLevel(IllnessLevel level);
};

// How a pupil's health is, and was. A cured illness stays here until the next one.
struct StudentMedicalRecord {
    std::map<int, std::string> studentMedicalRecordDic;
    std::shared_ptr<Illness> CurrentIllness;
    StudentHealthStat healthStat = StudentHealthStat::健康;
    // The chance of a healthy child to fall ill in a night.
    float illRate = 0.06f;
    bool todayIsAbsence = false;

    void DayGone();
    // Has not had its herbs yet, and waits for the teacher.
    bool NeedsTreatment() const {
        return healthStat != StudentHealthStat::健康 && CurrentIllness && !CurrentIllness->isGetMedical;
    }

    // Whoever is not well has something.
    bool IsPossible() const { return healthStat == StudentHealthStat::健康 || CurrentIllness; }

    DESCRIBE(StudentMedicalRecord, void, studentMedicalRecordDic, CurrentIllness, healthStat, illRate,
             todayIsAbsence)
};
