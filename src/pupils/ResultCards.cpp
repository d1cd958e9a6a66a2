// A pupil's cards after the older lessons.

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "pupils/LessonResults.h"
#include "pupils/MoodFace.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

using engine::GeneralText;

// Show comes first in each of these forms, because it sets currentStudent, which the later lines
// read.
void SingleStudentResultDisplay::SetThisAfterReviewOver(const ClassOverInfo& result) {
    Show(result.studentInfo);
    KnowlegeGain->SetText("考试技巧+" + GeneralText(result.ExamSkillGain));
    EuphoriaText->Object().SetActive(false);
    // The sentence goes on with the gain.
    constexpr std::string_view comma = "，";
    // A copy, since the ending is changed. The comma takes several bytes in UTF-8 and is cut by
    // its whole size. Words of "认真听讲，" with a gain of 3 become "认真听讲，知识+3。", and with no gain
    // "认真听讲。".
    std::string words = result.Words;
    if (words.ends_with(comma)) words.erase(words.size() - comma.size());
    if (result.KnowlegeGain > 0) words += "，知识+" + std::to_string(result.KnowlegeGain);
    if (HappinessGainText) HappinessGainText->SetText(words + "。");
    MoodFace::ShowMood(*displayBar, *currentStudent);
}

void SingleStudentResultDisplay::SetThis(const TestStudentValue& result) {
    Show(result.student);
    KnowlegeGain->SetText(engine::NameOf(result.knowlegeType) + "+" +
                          GeneralText(result.StudentKnowlegeGain));
    // The form after a review hides this text, so a card that is used again has to bring it back.
    EuphoriaText->Object().SetActive(true);
    // Tells the gain and then the favour as it stands now, for example "+5=63".
    EuphoriaText->SetText("好感度：+" + GeneralText(result.StudentFavoriteGain) + "=" +
                          std::to_string(currentStudent->GetStudentFavoriteValue()));
    MoodFace::ShowMood(*displayBar, *currentStudent);
    // The mood is drawn first, then the bar is moved with the current happiness, its maximum of
    // 100 and the gain of this test.
    displayBar->MoveBar(currentStudent->GetCurrentHappiness(), 100.0,
                        static_cast<double>(result.StudentHappinessGain));
}

void SingleStudentResultDisplay::SetThis(const SeatedPupil& seat) {
    Show(seat.studentInfo);
    const StudentSitValue& gain = seat.studentSitValue;
    // Only a positive number needs a sign added: 3 becomes "+3", while −2 brings its own minus and
    // 0 stays bare.
    const auto withSign = [](float value) { return (value > 0 ? "+" : "") + GeneralText(value); };
    KnowlegeGain->SetText("知识+" + engine::FixedText(gain.StudentKnowlegeGain, 0));
    FavoriteText->SetText("好感度：" + std::to_string(currentStudent->GetStudentFavoriteValue()));
    FavoriteGainText->SetText(withSign(gain.StudentEuphoriaGain));
    HappinessGainText->SetText(withSign(gain.StudentHappinessGain));
    MoodFace::ShowMood(*displayBar, *currentStudent);
}
