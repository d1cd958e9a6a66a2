#pragma once

#include "base/Names.h"
#include "pupils/events/StudentEventRank.h"
#include "pupils/NV_StudentBuff.h"
#include "pupils/StudentInfo.h"
#include "pupils/StudentQualityNew.h"

#include <map>
#include <string>
#include <vector>

enum class TripleGameElementType;
struct PupilTraits;

// What a pupil's character makes more or less of.
ENUMERATION(StudentValueType, 专注力, 心情, 好感度)

// One of the six children of the class. Mood and favour stay between 0 and 100. Whoever asks for an attribute
// gets it as it works today: with the mood, the favour, an illness and all buffs.
class StudentInfoNew : public StudentInfo {
public:
    std::vector<StudentQualityNew> studentQualitise;
    std::string StudentID;
    // What the pupil knows: every screen calls it 知识. The other two kinds belong to the old boards.
    double Bulb = 0;
    double Ruler = 0;
    double LetterA = 0;
    double Happaniss = 0;
    double Favorite = 0;
    double health = 0;
    // The attributes as they are by nature.
    double diligent = 0;
    double BultEfficent = 0;
    double RulerEfficent = 0;
    double LetterAEfficent = 0;
    double Wisdon = 0;
    double Distance = 0;
    double discipline = 0;
    double Constitution = 0;
    double moodEfficent = 0;
    double PatiainEfficent = 0;
    double disciplinValue = 0;
    double DiligenceValue = 0;
    // Shares by which gains and losses are larger.
    double happinessGainEfficien = 0;
    double happinessLoseEfficien = 0;
    double favoriteGainEfficien = 0;
    double favoriteLoseEfficien = 0;
    std::vector<NV_StudentBuff> StudentBuffs;
    int todayGainClassKnowlege = 0;
    StudentEventRank TodayLateEvent = StudentEventRank::Normal;
    StudentEventRank TodayHomeworkEvent = StudentEventRank::Normal;
    std::vector<StudentEventRank> totalLatEvent;
    std::vector<StudentEventRank> TotalHomeworkEvent;
    // What the day did to the child. It is worked out in the evening and comes true during the night.
    double todayEndHappinessChange = 0;
    double todayEndHomeworkBultChange = 0;
    double todayEndDiligentBultChange = 0;
    // What the class has been told of the child, by the ids of the events: nobody else lives through it.
    std::vector<std::string> MyStories;

    // The first day at school, with the qualities the child has, and a home on the village map.
    void init(int homePosition);

    int GetBulb() const { return WholePart(Bulb); }
    double GetDiligent() const { return Today(diligent + GetIllnessInfluence(), StudentProperty::Diligent); }
    double GetBultEfficent() const;
    // Focus helps to learn.
    static double Efficiency(double ofLearning, double focus) { return ofLearning + 0.1f * focus; }
    double GetPatiainEfficent() const;
    double GetWisdon() const { return Today(Wisdon, StudentProperty::Wisdon); }
    double GetDistance() const { return Today(Distance, StudentProperty::Distance); }
    double GetDiscipline() const;
    double GetMoodEfficent() const;

    // How far the attributes are from the child's nature today: "<color=green>(+2)</color>".
    std::string GetAddtionDiligentStr() const { return AdditionText(GetAddtionDiligent()); }
    std::string GetAddtionWisdonStr() const { return AdditionText(GetAddtionWisdon()); }
    std::string GetAddtionDisciplineStr() const { return AdditionText(GetAddtionDiscipline()); }
    std::string GetAddtionMoodEfficentStr() const { return AdditionText(GetAddtionMoodEfficent()); }
    std::string GetAddtionPatiainEfficentStr() const { return AdditionText(GetAddtionPatiainEfficent()); }

    double getBuffEfficent(StudentProperty property, StudentBuffValueType type) const;
    int GetIllnessInfluence() const;
    // What the mood does to concentration, −3 to 3, and in words.
    int GetHappinessInfulence() const;
    std::string GetHappinessInfulenceStr() const;
    virtual PupilTraits GetTraits() const;
    // What the favour does to discipline, 0 to 4.
    int getFavoritInfluence() const;
    int GetOriginFavorite() const;
    int GetFinalExamAbility() const;
    SpritePointer GetStudentPortrait() const;
    std::map<StudentClassNagtiveStat, int> GetClassNagtiveStatInfluence() const;
    bool CheckHasQuality(const std::string& qualityName) const;
    // How the child behaves this time.
    StudentEventRank GetNextDisciplinValueEventRank() const;
    static std::string ConvertStudentPropertyToStr(StudentProperty property);

    int GetStudentFavoriteValue() const override { return static_cast<int>(Favorite); }
    int ChangeStudentFavorite(int Value) override;
    std::string GetStudentFavoriteKnowlegeBuffStr() const override { return "纪律改变！"; }
    float Get考试知识() const override;
    // How much of what it knows a child brings to paper in an exam.
    float GetExamShare() const { return static_cast<float>(GetWisdon()) * 0.1f + 1; }
    float GetCurrentHappiness() const override { return static_cast<float>(Happaniss); }
    float GetCurrentKnowlege() const override { return static_cast<float>(GetBulb()); }
    float GetCurrentFavorite() const override { return static_cast<float>(Favorite); }
    int GainHappinessAndNoDisplay(int Value) override;
    using StudentInfo::GainKownlege;
    float GainKownlege(float value) override;
    void StudentDayPass() override { DayPass(); }

    // Whatever changes a child comes in here, so that "心情+5" is the same from everybody. Returns what the
    // child made of it.
    double ChangeProperty(StudentProperty property, double value);
    // What a child makes of what it is taught. Even the dullest day takes nothing away.
    double MadeOf(double knowledge) const { return knowledge * std::max(0.0, GetBultEfficent() + 1); }
    // What it learns tonight by itself, with homework done as usual.
    double KnowledgeTonight() const;
    // What it does with mood and favour: another school may have other rules.
    virtual float TouchMood(float value);
    virtual float TouchFavour(float value);
    // Only for what the blackboard tells of single pupils: there the character decides how much of a gain is
    // left. Who keeps a distance grows fond of somebody slowly.
    double StudentGainProperties(StudentValueType type, double value);
    void AddBuff(NV_StudentBuff buff) { StudentBuffs.push_back(std::move(buff)); }
    void LiveThrough(const std::string& story);
    void AddTodayEvent(StudentEventRank lateEvent, StudentEventRank homeworkEvent);
    // The evening.
    void DayPass();

    // For whoever builds on it, in MoreOfAPupil.cpp
    StudentInfoNew() = default;
    StudentInfoNew(const std::string& studentname, Sex sex, int portraitNo, StudentRank studentRank,
                   std::vector<StudentQualityNew> studentQualityNews);
    // How well the child learns: of a property, and from a piece of the match-three board.
    float GetStudyEfficent(StudentProperty property) const;
    float GetStudyEfficent(TripleGameElementType piece) const;
    // How the child behaves by what it has saved up in diligence, which that uses up.
    StudentEventRank GetNextStudentDiligenceEventRank();
    void AddDiligenceValue(double value);
    // How far an attribute is from the child's nature today.
    double GetAddtionDiligent() const { return GetDiligent() - GetOrigindiligent(); }
    double GetAddtionWisdon() const { return GetWisdon() - GetOriginWisdon(); }
    double GetAddtionDistance() const { return GetDistance() - GetOriginDistance(); }
    double GetAddtionDiscipline() const { return GetDiscipline() - GetOrigindiscipline(); }
    double GetAddtionMoodEfficent() const { return GetMoodEfficent() - GetOriginMoodEfficent(); }
    double GetAddtionPatiainEfficent() const { return GetPatiainEfficent() - GetOriginPatiainEfficent(); }
    // Exactly by so much, whatever the child is like.
    void ChangeHappiness(double value);
    void ChangeFavorite(double value);
    // A float is what the child is offered: these return what it made of it.
    float ChangeHappiness(float value) { return TouchMood(value); }
    float ChangeFavorite(float value) { return TouchFavour(value); }
    // What is saved of the child, as it is
    double GetRuler() const { return Ruler; }
    double GetLetterA() const { return LetterA; }
    double GetHappiness() const { return Happaniss; }
    double GetFavorite() const { return Favorite; }
    double GetHealth() const { return health; }
    double GetOrigindiligent() const { return diligent; }
    double GetOriginWisdon() const { return Wisdon; }
    double GetOriginDistance() const { return Distance; }
    double GetOrigindiscipline() const { return discipline; }
    double GetOriginMoodEfficent() const { return moodEfficent; }
    double GetOriginPatiainEfficent() const { return PatiainEfficent; }
    double GetDisciplinValue() const { return disciplinValue; }
    double GetDiligenceValue() const { return DiligenceValue; }
    // What so many sheets of homework bring a child that does them as it should, and which part of the lesson
    // they repeat.
    double KnowledgeFromHomework(int sheets) const;
    static float HomeworkShare(int sheets);
    // What the evening's homework is worked out from: "before:1|0.4|60".
    std::string HomeworkFigures() const;
    double GetRulerEfficent() const { return Today(RulerEfficent, StudentProperty::RulerEfficent); }
    double GetLetterAEfficent() const { return Today(LetterAEfficent, StudentProperty::LetterAEfficent); }
    std::string GetAddtionDistanceStr() const { return AdditionText(GetAddtionDistance()); }
    // Concentration as the share it adds to learning: "+20%".
    std::string GetPatiainEfficentEffectStr() const;

    DESCRIBE(StudentInfoNew, StudentInfo, studentQualitise, StudentID, Bulb, Ruler, LetterA, Happaniss,
             Favorite, health, diligent, BultEfficent, RulerEfficent, LetterAEfficent, Wisdon, Distance,
             discipline, Constitution, moodEfficent, PatiainEfficent, disciplinValue, DiligenceValue,
             happinessGainEfficien, happinessLoseEfficien, favoriteGainEfficien, favoriteLoseEfficien,
             StudentBuffs, todayGainClassKnowlege, TodayLateEvent, TodayHomeworkEvent, totalLatEvent,
             TotalHomeworkEvent, todayEndHappinessChange, todayEndHomeworkBultChange,
             todayEndDiligentBultChange, MyStories,
             // How the child is on that day, for whoever looks into a saved game
             GetBulb, GetRuler, GetLetterA, GetHappiness, GetFavorite, GetHealth, GetDiligent,
             GetBultEfficent, GetRulerEfficent, GetLetterAEfficent, GetPatiainEfficent, GetWisdon,
             GetDistance, GetDiscipline, GetMoodEfficent, GetOrigindiligent, GetOriginWisdon,
             GetOriginDistance, GetOrigindiscipline, GetOriginMoodEfficent, GetOriginPatiainEfficent,
             GetAddtionDiligent, GetAddtionWisdon, GetAddtionDistance, GetAddtionDiscipline,
             GetAddtionMoodEfficent, GetAddtionPatiainEfficent, GetAddtionDiligentStr, GetAddtionWisdonStr,
             GetAddtionDistanceStr, GetAddtionDisciplineStr, GetAddtionMoodEfficentStr,
             GetAddtionPatiainEfficentStr, GetPatiainEfficentEffectStr, GetDisciplinValue, GetDiligenceValue)

protected:
    void AgeBuffs();

private:
    // As much as a number can be.
    static int WholePart(double value);
    // An attribute with the buffs on it.
    double Today(double value, StudentProperty property) const;
    static std::string AdditionText(double addition);
    double SelfStudy() const;
    double HomeworkKnowledge() const;
    // How much of today's homework the child has done.
    float HomeworkCare() const;
};
