/*
 * Runs the introduction of the new class on the first day. A speech comes first while the children
 * walk in behind it, then photographs and one card after another, then a closing speech that leads
 * on to the lesson. The routines and the buttons meet in two fields: next is the child whose card
 * follows, and IsContinue says that the player has pressed on. The card loop reads both, so LookAt
 * and Leave steer it merely by setting next.
 */
#include "pupils/ShowStudentAtBegginingPanel.h"

#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "pupils/NewStudentInfoDetail.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "speech/DialogeManeger.h"
#include "speech/InductionBox.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(NewPupilPhoto)
COMPONENT(ShowStudentAtBegginingPanel)

void NewPupilPhoto::Show(const StudentInfoNew& pupil) {
    Portrait->sprite = StudentPictures::GetStudentPortrait(pupil);
    Name->text = pupil.StudentName;
    Object().SetActive(true);
}

void ShowStudentAtBegginingPanel::ShowAllInduction() {
    // Runs alongside the speech instead of holding it up.
    Start(WalkIn());
    ShowInduction("今天是你成为老师的第一天，你的心情兴奋而忐忑。；首先，来认识一下你接下来的学生吧。");
}

// The photographs may come first.
Routine ShowStudentAtBegginingPanel::WalkIn() {
    const Ref<SceneObject> row = standing->Find("Row");
    // All are made invisible first, so that nobody stands in the row before their turn to walk in.
    for (SceneObject* child : row->Children()) child->GetOrAdd<engine::CanvasGroup>().alpha = 0;
    for (int i = 0; i < row->ChildCount() && standing->IsActive(); ++i) {
        UIAnimation& legs = row->Child(i).GetOrAdd<UIAnimation>();
        // Not awaited: a walk takes 0.6 seconds and the next child sets out after 0.5, so they
        // overlap a little.
        legs.Start(legs.MoveInFixDistance(MoveInDerection::从左, 0.6f, 500));
        co_await Seconds(0.5f);
    }
}

void ShowStudentAtBegginingPanel::ShowInduction(const std::string& text) {
    inductionBox->ShowInduction(text, {this, &ShowStudentAtBegginingPanel::ShowStudentAtBeggining});
}

Routine ShowStudentAtBegginingPanel::DoShowStudentAtBegginning() {
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // The photographs arrive while the first card is already being shown.
    const auto arriving = Start(ShowPhotos());
    for (next = 0; next < pupils.size();) {
        // next moves on before the card appears, so it also serves as the number counted from 1:
        // the first of 30 reads "第1/30名", and the last card gets "关闭".
        const std::size_t current = next++;
        ShowCurrentNoText->SetText("第" + std::to_string(next) + "/" + std::to_string(pupils.size()) + "名");
        button->SetText(next == pupils.size() ? "关闭" : "继续");
        for (std::size_t i = 0; i < photos.size(); ++i) photos[i]->Chosen->SetActive(i == current);
        // Remembered to tell a press that only hurries the card from one that chose another child:
        // only the latter changes next.
        const std::size_t following = next;
        co_await ShowCard(pupils[current]);
        // Who asked for another child meanwhile need not ask again.
        IsContinue = next != following;
        while (!IsContinue) co_await NextStep();
    }
    // A player who leaves early may end the loop while photographs still come in; they would
    // appear after the rest had been hidden.
    arriving.Stop();
    // By now the class is on its way to the lesson.
    for (const Ref<NewPupilPhoto>& photo : photos) photo->Object().SetActive(false);
    co_await ShowStudentAnimator->FadeOutAndSetFalse(0.3f);
    SayMyself("感觉都是些好孩子呢。；那么准备一下就去课堂上课吧，我可等不及看到这些同学们了。",
              [] { UIPanelManager::Instantce->BegginingInductionEnd(); });
}

// Whoever presses on while the card still appears sees the rest of it at once.
Routine ShowStudentAtBegginingPanel::ShowCard(std::shared_ptr<StudentInfoNew> pupil) {
    IsContinue = false;
    newStudentInfoDetail->ShowDetail(*pupil);
    for (const Ref<UIAnimation>& part : ContentAnimator) part->Object().SetActive(false);
    // Only the first card slides in. For the later ones the frame stays and just the parts fade in
    // anew.
    if (!ShowStudentAnimator->Object().IsActive())
        co_await ShowStudentAnimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200);
    for (const Ref<UIAnimation>& part : ContentAnimator) {
        part->Object().SetActive(true);
        // IsContinue is read afresh for each part, so a press in the middle lets the current fade
        // finish and gives the remaining parts no time.
        co_await part->FadeIn(IsContinue ? 0 : 0.4f);
    }
}

Routine ShowStudentAtBegginingPanel::ShowPhotos() {
    standing->SetActive(false);
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // There may be fewer photographs than pupils, or more; the surplus of either is left out.
    for (std::size_t i = 0; i < std::min(photos.size(), pupils.size()); ++i) {
        photos[i]->Show(*pupils[i]);
        co_await photos[i]->Object().GetOrAdd<UIAnimation>().MoveInFixDistance(MoveInDerection::从下, 0.15f,
                                                                               80);
    }
}

void ShowStudentAtBegginingPanel::LookAt(int pupil) {
    next = static_cast<std::size_t>(pupil);
    Continue();
}

// Beyond the last child, whose card it ends even while that still appears.
void ShowStudentAtBegginingPanel::Leave() {
    // One more than the size, because on the last card next already equals the size. Only a
    // different value shows the loop that something was chosen while the card was appearing.
    LookAt(static_cast<int>(StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().size()) + 1);
}

void ShowStudentAtBegginingPanel::Continue() {
    SoundManager::Instance()->PlayComfirmSound();
    IsContinue = true;
}
