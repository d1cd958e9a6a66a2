/*
 * Fills a pupil's card from the child's values and from the words that GetTraits finds for them.
 * SingleStudentDetailDisplay wraps the same card as a screen that slides in and destroys itself
 * when closed. The card is a snapshot: after a change to the pupil, ShowDetail has to be called
 * again.
 */
#include "pupils/NewStudentInfoDetail.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/PupilTraits.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentQualityPanel.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(FavoriteStat)
COMPONENT(NewStudentInfoDetail)
COMPONENT(SingleStudentDetailDisplay)

void FavoriteStat::SetFavoriteStat(const StudentInfoNew& student) {
    ShowFavoriteText->SetText("好感度：" + engine::FixedText(student.Favorite, 0));
    ShowStudentCapility->SetText(student.GetTraits().favour);
}

void NewStudentInfoDetail::ShowDetail(const StudentInfoNew& student) {
    const PupilTraits traits = student.GetTraits();
    StudentNameText->SetText(student.StudentName);
    StudentPortraitImg->sprite = student.GetStudentPortrait();
    StudentRateText->SetText(engine::NameOf(student.studentRank));
    healthIcon->SetHealthIcon(student);
    MoodFace::ShowMood(*HappinessBar, student);
    StudentStatEffect->SetText(traits.mood);
    favoriteStat->SetFavoriteStat(student);
    qualityPanel->SetStudentQualityPanel(student);

    StudentKnowlegeText->SetText("：" + std::to_string(student.GetBulb()));
    // Standing may be unset, and calling an empty std::function throws. The text then stays as it
    // was.
    if (Standing) StandingText->SetText(Standing(student));
    // Writes a trait's value and its meaning into a pair of texts. Discipline is not passed
    // through it, since it has a single text.
    const auto write = [](const auto& value, const auto& meaning, const PupilTraits::Trait& trait) {
        value->SetText(trait.value);
        meaning->SetText(trait.meaning);
    };
    write(StudentSelfStudy, StudentSelfStudyDiscript, traits.diligence);
    write(PatancientTExt, PatancientTExtDiscript, traits.attention);
    StudentStudyAbility->SetText(traits.discipline);
    write(StudentMood, StudentMoodEffectText, traits.mindset);
    write(Studentinteligent, studentInteligentStr, traits.wits);
}

// Any pupil who is no StudentInfoNew leaves the card as it is. The cast also selects the other
// overload, so this does not call itself.
void NewStudentInfoDetail::ShowDetail(const StudentInfo& student) {
    if (const auto* pupil = dynamic_cast<const StudentInfoNew*>(&student)) ShowDetail(*pupil);
}

// The card is filled before the movement starts, so it does not slide in with old contents.
void SingleStudentDetailDisplay::ShowSingleStudent(const StudentInfoNew& student) {
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    infoDetail->ShowDetail(student);
    Uianimatior->Start(Uianimatior->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
}

// Destroys the whole object this component sits on, so the screen must not be used after closing.
void SingleStudentDetailDisplay::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
