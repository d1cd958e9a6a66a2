/*
 * Shows the graduates one at a time and pays the teacher for each. BegginShowGraduateSingleStudent
 * sets the counter back; ContinueShowGraduateSingleStudent clears the sheet, takes the next
 * graduate and starts ShowStudent, which calls it again after a tap. The round ends when the
 * counter reaches the size of the panel's list, and the board of the whole class takes over.
 */
#include "exams/GraduateSingleStduentDisplay.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Text.h"
#include "exams/Farewell.h"
#include "exams/GraduatePanel.h"
#include "pupils/StudentInfo.h"
#include "pupils/StudentPictures.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

#include <cmath>

COMPONENT(GraduateSingleStduentDisplay)

void GraduateSingleStduentDisplay::Reset() {
    // The marks of the graduate before are still on the sheet and must go before the next name is
    // written.
    for (const Ref<UIAnimation>& mark : {GradeStamp, Farewell, MoneyStamp, FameStamp, ClickContinue})
        mark->Object().SetActive(false);
    StudentName->text.clear();
    Knowlege->text.clear();
    Sentence->ClearAllText();
    ClickerContinueIsReady = false;
}

void GraduateSingleStduentDisplay::BegginShowGraduateSingleStudent() {
    Object().SetActive(true);
    shownStudents = 0;
    ContinueShowGraduateSingleStudent();
}

void GraduateSingleStduentDisplay::ContinueShowGraduateSingleStudent() {
    Reset();
    // An empty list leads straight to the board.
    if (shownStudents == graduatePanel->StudentGraduateInfoList.size())
        return graduatePanel->ShowTotalStudentGrade();
    // The counter moves on before the routine starts, so inside ShowStudent it already includes
    // this graduate.
    const GraduateInfo& graduate = graduatePanel->StudentGraduateInfoList[shownStudents++];
    Portrait->sprite =
        StudentPictures::GetStudentPortrait(*graduate.student, graduate.Face(), PictureDay::Another);
    Start(ShowStudent(graduate));
}

// The graduate is taken by value, so the coroutine has its own copy through all its waits.
Routine GraduateSingleStduentDisplay::ShowStudent(GraduateInfo graduate) {
    const Ref<SoundManager> sounds = SoundManager::Instance();
    // At 1 this is the first graduate: the sheet slides in once and stays in place for the others.
    if (shownStudents == 1) {
        co_await uIAnimation->MoveInFixDistance(MoveInDerection::从上, 0.3f, 400);
        co_await Seconds(0.1f);
    }
    StudentName->text = graduate.student->StudentName;
    sounds->PlayTapSound();
    co_await Seconds(0.1f);

    const double knowledge = graduate.student->GetCurrentKnowlege();
    Knowlege->text = "知识：" + engine::GeneralText(knowledge);
    // The clever make more of it.
    const double worth = graduate.student->Get考试知识();
    // Knowledge 80 that is worth 80.6 adds no line; worth 92.7 adds 考试算92, as the cast cuts off
    // the fraction. A worth that is lower by 1 or more is shown too, since the difference loses
    // its sign.
    if (std::abs(worth - knowledge) >= 1)
        Knowlege->text += "\n考试算" + std::to_string(static_cast<int>(worth));
    sounds->PlayTapSound();
    GradeText->text = "成绩：" + std::to_string(graduate.Grade) + "分";
    co_await GradeStamp->ScaleToNormal(1.5f, 0.5f, 0.5f);

    sounds->PlaySound("盖章", 0.5f);
    const SchoolSentence sentence = NewsOf(graduate.SchoolName);
    // The school's name stands in red between the two halves. Only 为他 in the second half is fitted
    // to the pupil, so a text with another wording keeps its pronoun.
    co_await Sentence->DoGraduateText(
        graduate.student->StudentName + sentence.before,
        Expand::Replace(sentence.after, "为他", "为" + graduate.student->Pronoun()), 0.03f,
        "<color=red>" + engine::NameOf(graduate.SchoolName) + "</color>");

    FarewellText->text = "“" + graduate.Farewell + "”";
    co_await Farewell->FadeIn(0.5f);

    MoneyText->text = "资金+" + std::to_string(graduate.Money);
    FameText->text = "名声+" + std::to_string(graduate.Fame);
    co_await MoneyStamp->ScaleToNormal(1.5f, 0.3f, 0.3f);
    sounds->PlaySound("盖章", 0.5f);
    co_await FameStamp->ScaleToNormal(1.5f, 0.3f, 0.3f);
    sounds->PlaySound("盖章", 0.5f);
    // Paid once for each graduate, when both stamps are down and before the wait for the tap.
    Player::Instance()->GainMoneyAndSound(graduate.Money);
    Player::Instance()->GainFame(graduate.Fame);

    co_await WaitForTap();
    sounds->PlayComfirmSound();
    ContinueShowGraduateSingleStudent();
}
