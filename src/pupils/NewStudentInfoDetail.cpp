#include "pupils/NewStudentInfoDetail.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentQualityPanel.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(FavoriteStat)
COMPONENT(NewStudentInfoDetail)
COMPONENT(SingleStudentDetailDisplay)

using engine::FixedText;
using engine::GeneralText;

void FavoriteStat::SetFavoriteStat(const StudentInfoNew& student) {
    ShowFavoriteText->SetText("好感度：" + FixedText(student.Favorite, 0));
    ShowStudentCapility->SetText("纪律+" + std::to_string(student.getFavoritInfluence()));
}

void NewStudentInfoDetail::ShowDetail(const StudentInfoNew& student) {
    StudentNameText->SetText(student.StudentName);
    StudentPortraitImg->sprite = student.GetStudentPortrait();
    StudentRateText->SetText(engine::NameOf(student.studentRank));
    healthIcon->SetHealthIcon(student);
    MoodFace::ShowMood(*HappinessBar, student);
    StudentStatEffect->SetText(student.GetHappinessInfulenceStr());
    favoriteStat->SetFavoriteStat(student);
    qualityPanel->SetStudentQualityPanel(student);

    StudentKnowlegeText->SetText("：" + std::to_string(student.GetBulb()));
    if (Standing) StandingText->SetText(Standing(student));
    const double diligence = student.GetDiligent();
    StudentSelfStudy->SetText("勤奋：" + GeneralText(diligence) + student.GetAddtionDiligentStr());
    StudentSelfStudyDiscript->SetText("每日知识增长" +
                                      (diligence < 0 ? "0" : "+" + FixedText(diligence * 1.5, 1)) + "%");
    PatancientTExt->SetText("专注：" + GeneralText(student.GetPatiainEfficent()) +
                            student.GetAddtionPatiainEfficentStr());
    PatancientTExtDiscript->SetText("获取知识的效率" + FixedText(student.GetBultEfficent() * 100, 0) + "%");
    StudentStudyAbility->SetText("纪律：" + GeneralText(student.GetDiscipline()) +
                                 student.GetAddtionDisciplineStr());
    StudentMood->SetText("心态：" + GeneralText(student.GetMoodEfficent()) +
                         student.GetAddtionMoodEfficentStr());
    StudentMoodEffectText->SetText("心情每日" + Expand::valueToString(student.GetMoodEfficent()));
    Studentinteligent->SetText("智商：" + GeneralText(student.GetWisdon()) + student.GetAddtionWisdonStr());
    studentInteligentStr->SetText("考试能力" + Expand::valueToString(student.GetWisdon() * 10) + "%");
}

void NewStudentInfoDetail::ShowDetail(const StudentInfo& student) {
    if (const auto* pupil = dynamic_cast<const StudentInfoNew*>(&student)) ShowDetail(*pupil);
}

void SingleStudentDetailDisplay::ShowSingleStudent(const StudentInfoNew& student) {
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    infoDetail->ShowDetail(student);
    Uianimatior->Start(Uianimatior->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
}

void SingleStudentDetailDisplay::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
