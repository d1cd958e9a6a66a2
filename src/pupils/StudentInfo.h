#pragma once

#include "pupils/ChattingEventType.h"
#include "pupils/StudentHomeVisitSetting.h"
#include "pupils/StudentMedicalRecord.h"
#include "pupils/StudentValue.h"
#include "speech/OneSentenceEventStr.h"

#include <map>
#include <string>
#include <vector>

ENUMERATION(KnowlegeType, 理解力, 记忆力, 运算力)

// A child of the school: who it is, how its health is, where it lives and what it likes to talk about. The
// children of the class that is taught now are all StudentInfoNew; what is virtual here is how a child of
// the old boards does it.
class StudentInfo {
public:
    StudentInfo() = default;
    // A child of the older school, with the qualities that make it who it is
    StudentInfo(std::string StudentName, Sex sex, std::vector<StudentQuality> oldstudentQualitise);
    StudentInfo(StudentRank studentRank, int PortraitNo, std::string StudentName, Sex sex,
                std::vector<StudentQuality> oldstudentQualitise);
    StudentInfo(const StudentInfo&) = default;
    StudentInfo& operator=(const StudentInfo&) = default;
    virtual ~StudentInfo() = default;

    // No two children of a class share a name. Saved games find them by it.
    std::string StudentName;
    Sex sex{};
    int PortraitNo = 0;
    StudentRank studentRank = StudentRank::C;
    std::vector<StudentQuality> oldstudentQualitise;
    // How long the child puts up with the old card classroom; 0 outside of it
    int Patiant = 0;
    StudentValue studentValue;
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
    bool IsWell() const { return medicalRecord.healthStat == StudentHealthStat::健康; }
    // With more than a cold
    bool LiesIll() const { return medicalRecord.healthStat == StudentHealthStat::生病; }
    StudentHomeVisitSetting& GetVisitSetting() { return visitSetting; }
    const StudentHomeVisitSetting& GetVisitSetting() const { return visitSetting; }
    int 批评影响日期剩余() const { return 批评影响日期剩余Prite; }
    int 侥幸心理日期剩余() const { return 侥幸心理日期剩余Prite; }
    void Set批评影响日期剩余(int days);
    void Set侥幸心理日期剩余(int days);

    virtual int GetStudentFavoriteValue() const { return 1; }
    // Mood and favour in whole numbers, for whoever may have a child of the old boards before him. Today's
    // rooms use StudentInfoNew::ChangeProperty.
    virtual int GainHappinessAndNoDisplay(int Value);
    virtual int ChangeStudentFavorite(int Value);
    virtual std::string GetStudentFavoriteKnowlegeBuffStr() const;
    virtual float Get考试知识() const { return studentValue.知识; }
    virtual float GetCurrentHappiness() const { return studentValue.心情; }
    virtual float GetCurrentKnowlege() const { return studentValue.知识; }
    virtual float GetCurrentFavorite() const { return static_cast<float>(studentValue.好感度); }
    virtual float GainKownlege(float value);
    virtual void StudentDayPass();

    void GenerateStudentChattingTopic();
    int GetTopicTalkingTime(ChattingEventType kind) { return ChattingTopicCount[kind]; }
    // Whether the teacher has just found out that the child likes to talk about it.
    bool FindEffectiveChattingTopic(ChattingEventType kind);
    // How a talk about it goes: well, or so so.
    EventType Get交谈事件好坏(ChattingEventType kind) const;

    // What the qualities of the old boards add up to.
    float GetFAvoriteInfluce() const { return Sum(&StudentQuality::好感度影响); }
    int Get心态() const { return static_cast<int>(Sum(&StudentQuality::心态)); }
    float Get自学能力() const { return Sum(&StudentQuality::自学能力); }
    float Get知识改变量() const { return Sum(&StudentQuality::知识获得量增加) / 10; }
    void Update知识改变量() { studentValue.学习能力 = Get知识改变量() + 1; }
    int Get事件影响率() const { return static_cast<int>(Sum(&StudentQuality::事件影响率)); }
    float GetTizhiInfluence() const { return Sum(&StudentQuality::体制) / 100; }
    int Get每日心情提高() const;
    // The favour a child of the older school begins with
    int GetOriginFavorite() const;
    // Nothing in a child of the older school moves its discipline by itself, or makes one kind of knowledge
    // easier than another.
    int Get初始纪律() const { return 0; }
    float Get总纪律改变量() const { return 0; }
    int Get氛围衰减() const { return 0; }
    int Get知识改变量(KnowlegeType) const { return 0; }

    // What a night brings it: from studying alone, and for the mood
    int GetSelfStudy() const { return static_cast<int>(studentValue.自学能力); }
    void GetSelfStudy(int& SelfStudyKnowlege, int& Happiness) const;
    void GainStudentSelfStudy(float value) { studentValue.自学能力 += value; }
    void GainStudentStudyEffectionStudy(float value) { studentValue.学习能力 += value; }
    // All three kinds are one knowledge.
    float GainKownlege(float value, KnowlegeType) { return GainKownlege(value); }

    // How learning goes there, from the mood, the favour and the health of the child.
    float Get学习能力() const;
    心情阶段 GetCurrentHappinessStat() const { return StudentValue::StageOf(GetCurrentHappiness()); }
    float GetStudentHappinessStatEffect() const;
    std::string GetStudentHappinessStatEffectStr() const;
    float GainExamSkill(float value) const;
    float GainRelationship(float value) const { return value; }
    float GetStudentFavoriteKnowlegeBuff() const { return static_cast<float>(FavoriteBonus()) / 100; }
    float GetStudentHealthStatKnowlegeBuff() const;

    // What the morning has in store for the child there.
    EventType Get单独事件() const;

    // For whoever builds on it
    float Get坦诚概率() const { return Sum(&StudentQuality::坦诚概率); }
    int Get积极衰减() const { return 0; }
    int GetStudentFavoriteSelfStudyBuff() const { return FavoriteBonus(); }
    std::string GetStudentFavoriteSelfStudyStr() const;
    int Get好事件或者坏事件() const;

    DESCRIBE(StudentInfo, void, StudentName, sex, PortraitNo, studentRank, oldstudentQualitise, Patiant,
             studentValue, medicalRecord, visitSetting, 批评影响日期剩余, 侥幸心理日期剩余,
             批评影响日期剩余Prite, 侥幸心理日期剩余Prite, EffectiveChattingTopicTypeList, ChattingTopicCount)

protected:
    // Every child of the class loves its teacher: that is an achievement.
    static void CheckEverybodysFavorite();

private:
    void InitStudent();
    float Sum(float StudentQuality::* column) const;
    int FavoriteBonus() const;
};
