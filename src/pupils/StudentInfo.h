#pragma once

#include "pupils/ChattingEventType.h"
#include "pupils/StudentHomeVisitSetting.h"
#include "pupils/StudentMedicalRecord.h"
#include "pupils/StudentQualityNew.h"
#include "speech/OneSentenceEventStr.h"

#include <map>
#include <string>

// A child of the school as everybody knows it: who it is, how its health is, where it lives and what it likes
// to talk about. Every one of them is a StudentInfoNew, which also knows what the child is like and learns.
class StudentInfo {
public:
    virtual ~StudentInfo() = default;

    // No two children of a class share a name. Saved games find them by it.
    std::string StudentName;
    Sex sex{};
    int PortraitNo = 0;
    StudentRank studentRank = StudentRank::C;
    StudentMedicalRecord medicalRecord;
    StudentHomeVisitSetting visitSetting;
    // Days for which a scolding, or getting away with something, has an effect. Only one of them runs.
    int 批评影响日期剩余Prite = 0;
    int 侥幸心理日期剩余Prite = 0;
    // The topics that always go well with this child: 1 once the teacher has found out.
    std::map<ChattingEventType, int> EffectiveChattingTopicTypeList;
    std::map<ChattingEventType, int> ChattingTopicCount;

    // "他" or "她"
    std::string Pronoun() const { return sex == Sex::女 ? "她" : "他"; }
    // "Girl3"
    std::string PictureName() const { return PictureName(sex, PortraitNo); }
    static std::string PictureName(Sex sex, int portraitNo) {
        return (sex == Sex::女 ? "Girl" : "Boy") + std::to_string(portraitNo);
    }
    StudentMedicalRecord& GetMedicalRecourd() { return medicalRecord; }
    const StudentMedicalRecord& GetMedicalRecourd() const { return medicalRecord; }
    StudentHomeVisitSetting& GetVisitSetting() { return visitSetting; }
    const StudentHomeVisitSetting& GetVisitSetting() const { return visitSetting; }
    void Set批评影响日期剩余(int days);
    void Set侥幸心理日期剩余(int days);

    virtual float GetCurrentKnowlege() const = 0;
    virtual float GetCurrentHappiness() const = 0;
    virtual float GetCurrentFavorite() const = 0;
    virtual int GetStudentFavoriteValue() const = 0;
    virtual int GainHappinessAndNoDisplay(int Value) = 0;
    virtual int ChangeStudentFavorite(int Value) = 0;

    void GenerateStudentChattingTopic();
    int GetTopicTalkingTime(ChattingEventType kind) { return ChattingTopicCount[kind]; }
    // How a talk about it goes: well, or so so.
    EventType Get交谈事件好坏(ChattingEventType kind) const;
    // What a morning before the old blackboard has in store for the child.
    EventType Get单独事件() const;

    DESCRIBE(StudentInfo, void, StudentName, sex, PortraitNo, studentRank, medicalRecord, visitSetting,
             批评影响日期剩余Prite, 侥幸心理日期剩余Prite, EffectiveChattingTopicTypeList, ChattingTopicCount)
};
