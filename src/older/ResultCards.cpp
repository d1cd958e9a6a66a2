// A pupil's card after a review or a test of the older lessons.

#include "engine/NumberText.h"
#include "older/LessonResults.h"
#include "pupils/MoodFace.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

using engine::GeneralText;

void SingleStudentResultDisplay::SetThisAfterReviewOver(const ClassOverInfo& result) {
    Show(result.studentInfo);
    KnowlegeGain->SetText("考试技巧+" + GeneralText(result.ExamSkillGain));
    EuphoriaText->Object().SetActive(false);
    if (HappinessGainText) HappinessGainText->SetText(result.Words);
    MoodFace::ShowMood(*displayBar, student->GetCurrentHappiness());
}

void SingleStudentResultDisplay::SetThis(const TestStudentValue& result) {
    Show(result.student);
    KnowlegeGain->SetText(engine::NameOf(result.knowlegeType) + "+" +
                          GeneralText(result.StudentKnowlegeGain));
    EuphoriaText->Object().SetActive(true);
    EuphoriaText->SetText("好感度：+" + GeneralText(result.StudentFavoriteGain) + "=" +
                          std::to_string(student->GetStudentFavoriteValue()));
    displayBar->MoveBar(student->GetCurrentHappiness(), 100.0,
                        static_cast<double>(result.StudentHappinessGain));
}
