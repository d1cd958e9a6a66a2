#pragma once

#include "base/Names.h"

namespace engine {
class Image;
}
class DisplayBar;
class HealthIcon;
class PellText;
class StudentInfo;
class StudentInfoNew;
class StudentQualityPanel;
class UIAnimation;

// How much a pupil likes the teacher, and what that does in class.
class FavoriteStat : public Component {
public:
    Ref<PellText> ShowFavoriteText;
    Ref<PellText> ShowStudentCapility;

    void SetFavoriteStat(const StudentInfoNew& student);

    DESCRIBE(FavoriteStat, void, ShowFavoriteText, ShowStudentCapility)
};

// A pupil's card: every value, and in words what it means.
class NewStudentInfoDetail : public Component {
public:
    Ref<PellText> StudentNameText;
    Ref<PellText> StudentKnowlegeText;
    Ref<PellText> StudentStatEffect;
    Ref<PellText> StudentRateText;
    Ref<PellText> StudentSelfStudy;
    Ref<PellText> StudentSelfStudyDiscript;
    Ref<PellText> PatancientTExt;
    Ref<PellText> PatancientTExtDiscript;
    Ref<PellText> StudentStudyAbility;
    Ref<PellText> StudentMood;
    Ref<PellText> StudentMoodEffectText;
    Ref<PellText> Studentinteligent;
    Ref<PellText> studentInteligentStr;
    Ref<engine::Image> StudentPortraitImg;
    Ref<HealthIcon> healthIcon;
    Ref<DisplayBar> HappinessBar;
    Ref<StudentQualityPanel> qualityPanel;
    Ref<FavoriteStat> favoriteStat;
    // What the child's knowledge is good for today
    Ref<PellText> StandingText;
    // Knows it; the exams set this.
    static inline std::function<std::string(const StudentInfoNew& student)> Standing;

    void ShowDetail(const StudentInfoNew& student);
    // For whoever builds on it: a child of the old boards has nothing to show here.
    void ShowDetail(const StudentInfo& student);

    DESCRIBE(NewStudentInfoDetail, void, StudentNameText, StudentKnowlegeText, StudentStatEffect,
             StudentRateText, StudentSelfStudy, StudentSelfStudyDiscript, PatancientTExt,
             PatancientTExtDiscript, StudentStudyAbility, StudentMood, StudentMoodEffectText,
             Studentinteligent, studentInteligentStr, StudentPortraitImg, healthIcon, HappinessBar,
             qualityPanel, favoriteStat, StandingText)
};

// The same card as a screen of its own.
class SingleStudentDetailDisplay : public Component {
public:
    Ref<UIAnimation> Uianimatior;
    Ref<NewStudentInfoDetail> infoDetail;

    void ShowSingleStudent(const StudentInfoNew& student);
    void CloseThis();

    DESCRIBE(SingleStudentDetailDisplay, void, Uianimatior, infoDetail, CloseThis)
};
