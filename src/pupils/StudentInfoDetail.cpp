/*
 * Copies one child onto the card when ShowDetail is called. The three knowledge lines come from
 * studentValue, not from Bulb, Ruler and LetterA, and keep their text until the next call.
 */
#include "pupils/StudentInfoDetail.h"

#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentQualityPanel.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

COMPONENT(StudentInfoDetail)

void StudentInfoDetail::ShowDetail(const StudentInfoNew& student) {
    StudentNameText->SetText(student.StudentName);
    UnderstandingText->SetText("理解力：" + student.studentValue.Get理解力());
    CaculatioonText->SetText("运算力：" + student.studentValue.Get运算力());
    MemeryText->SetText("记忆力：" + student.studentValue.Get记忆力());
    MoodFace::ShowMood(*HappinessBar, student);
    qualityPanel->SetStudentQualityPanel(student);
}
