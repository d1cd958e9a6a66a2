// A pupil's cards after the older lessons.

#include "base/Expand.h"
#include "classroom/afternoon/NV_ClassOverPanel.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "older/LessonResults.h"
#include "older/StudentSit.h"
#include "pupils/MoodFace.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

#include <cmath>

using engine::GeneralText;

// Fills the card after a revision. The same card can also be filled by SetThis, so what this one
// hides the other has to show again.
void SingleStudentResultDisplay::SetThisAfterReviewOver(const ClassOverInfo& result) {
    Show(result.studentInfo);
    KnowlegeGain->SetText("考试技巧+" + GeneralText(result.ExamSkillGain));
    EuphoriaText->Object().SetActive(false);
    // The sentence would go on with the gain, which stands above it.
    constexpr std::string_view comma = "，";
    std::string words = result.Words;
    // Only a comma at the very end is exchanged, so "很认真，" becomes "很认真。" and commas inside stay.
    // size() counts bytes, which takes out the whole wide sign.
    if (words.ends_with(comma)) words.replace(words.size() - comma.size(), comma.size(), "。");
    // A card may come without this text. With no words it is set empty, so nothing of an earlier
    // pupil stays.
    if (HappinessGainText) HappinessGainText->SetText(words);
    MoodFace::ShowMood(*displayBar, *currentStudent);
}

void SingleStudentResultDisplay::SetThis(const TestStudentValue& result) {
    Show(result.student);
    KnowlegeGain->SetText(engine::NameOf(result.knowlegeType) + "+" +
                          GeneralText(result.StudentKnowlegeGain));
    // A revision switches this text off on the same card.
    EuphoriaText->Object().SetActive(true);
    EuphoriaText->SetText("好感度：+" + GeneralText(result.StudentFavoriteGain) + "=" +
                          std::to_string(currentStudent->GetStudentFavoriteValue()));
    displayBar->MoveBar(currentStudent->GetCurrentHappiness(), 100.0,
                        static_cast<double>(result.StudentHappinessGain));
}

// The seat must have a child, since studentInfo is used unchecked. The gains are those the seat
// has summed up since its last InitStudentValue.
void SingleStudentClassResult::SetStudentClassResult(const StudentSit& seat) {
    const StudentInfo& pupil = *seat.studentInfo;
    const StudentSitValue& gain = seat.studentSitValue;
    StudentPortrait->sprite = StudentPictures::GetStudentPortrait(pupil);
    StudentName->SetText(pupil.StudentName);
    StudentHappinessAndFavoriteGain->SetText("心情：" + Expand::valueToString(gain.StudentHappinessGain, 0) +
                                             "，好感度" + Expand::valueToString(gain.StudentEuphoriaGain, 0));
    // Cut off before it is written, so that 2.9 counts as 2 and is not rounded up to 3.
    bulbGain->SetText(Expand::valueToString(std::trunc(gain.StudentKnowlegeGain), 0));
    totalKnowlege->SetText(engine::FixedText(pupil.GetCurrentKnowlege(), 0));
}
