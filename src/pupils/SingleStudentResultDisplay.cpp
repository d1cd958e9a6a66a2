/*
 * Fills a pupil's card for several screens and applies gains to the pupil on it. Each form first
 * goes through Show, which sets currentStudent; the rest of the card and the later Gain methods
 * work on that pupil, so a form must be filled before any gain. The Gain methods change the pupil
 * itself and then pop up a number and refresh the card. Write, Hide and Clear skip a part that is
 * not there, which lets screens with different layouts share the class.
 */
#include "pupils/SingleStudentResultDisplay.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <ranges>

COMPONENT(SingleStudentResultDisplay)

using engine::FixedText;
using engine::GeneralText;

namespace {

void Write(const Ref<PellText>& text, const std::string& words) {
    if (text) text->SetText(words);
}

void Hide(const Ref<PellText>& text) {
    if (text) text->Object().SetActive(false);
}

void Clear(const Ref<SceneObject>& place) {
    if (!place) return;
    // From the last to the first, so that the places of those still to go do not shift while
    // children disappear.
    for (SceneObject* popUp : place->Children() | std::views::reverse) popUp->DestroyNow();
}

} // namespace

void SingleStudentResultDisplay::Show(std::shared_ptr<StudentInfo> pupil) {
    currentStudent = std::move(pupil);
    StudentPic->sprite = StudentPictures::GetStudentPortrait(*currentStudent);
    StudentName->SetText(currentStudent->StudentName);
}

// The forms before class, at an exam and on a home visit differ only in the second text, which
// goes to rulerDisplay.
void SingleStudentResultDisplay::ShowAttributes(std::shared_ptr<StudentInfoNew> pupil,
                                                const std::string& second) {
    Show(pupil);
    Write(bultDsiplay, std::to_string(pupil->GetBulb()));
    Write(rulerDisplay, second);
    Write(FavoriteText, "好感度：" + FixedText(pupil->Favorite, 0));
    MoodFace::ShowMood(*displayBar, *pupil);
    if (healthIcon) healthIcon->SetSimpleStudentHealthIcon(*pupil);
}

void SingleStudentResultDisplay::SetThisBeforeClass(std::shared_ptr<StudentInfoNew> pupil) {
    // Worked out before the call, because pupil is moved from there and the order in which
    // arguments are evaluated is not fixed.
    const std::string discipline = "纪律：" + FixedText(pupil->GetDiscipline(), 0);
    ShowAttributes(std::move(pupil), discipline);
}

void SingleStudentResultDisplay::SetThisAtExam(std::shared_ptr<StudentInfoNew> pupil) {
    // Read before pupil is moved away, as above.
    const std::string wits = "智力：" + FixedText(pupil->GetWisdon(), 0);
    ShowAttributes(std::move(pupil), wits);
}

void SingleStudentResultDisplay::SetThisAtHomeVisit(std::shared_ptr<StudentInfoNew> pupil) {
    ShowAttributes(std::move(pupil), "");
}

void SingleStudentResultDisplay::ShowCurrentValues() {
    Write(KnowlegeGain, "知识：" + GeneralText(currentStudent->GetCurrentKnowlege()));
    Write(EuphoriaText, "好感度：" + std::to_string(currentStudent->GetStudentFavoriteValue()));
    MoodFace::ShowMood(*displayBar, *currentStudent);
}

// The flag has no name because its value changes nothing here; it only picks this fuller form over
// the one for the class list.
void SingleStudentResultDisplay::SetThis(std::shared_ptr<StudentInfo> pupil, bool) {
    Show(std::move(pupil));
    ShowCurrentValues();
    ClearPosObject();
    if (healthIcon) healthIcon->SetSimpleStudentHealthIcon(*currentStudent);
}

void SingleStudentResultDisplay::SetThis(std::shared_ptr<StudentInfo> pupil) {
    Show(std::move(pupil));
    Hide(KnowlegeGain);
    Hide(EuphoriaText);
    // Moves the bar directly, without MoodFace, which the other forms use.
    displayBar->MoveBar(currentStudent->GetCurrentHappiness(), 100);
}

// The number shown is the value asked for. The portrait is fetched again after the change, since
// it is chosen from the pupil's current state.
void SingleStudentResultDisplay::Gainhappiness(int value) {
    currentStudent->GainHappinessAndNoDisplay(value);
    ScreenEffects::Instance()->ShowDamageNumber(value, ScreenEffects::DamageNumberType::HappinessChange,
                                                *posHappiness, Vec2{});
    StudentPic->sprite = StudentPictures::GetStudentPortrait(*currentStudent);
    MoodFace::ShowMood(*displayBar, *currentStudent);
}

void SingleStudentResultDisplay::GainFavorite(int value) {
    // Only a StudentInfoNew can be touched this way; for any other pupil the call does nothing and
    // shows nothing.
    const auto pupil = std::dynamic_pointer_cast<StudentInfoNew>(currentStudent);
    if (!pupil) return;
    const float change = pupil->TouchFavour(static_cast<float>(value));
    // Shows what TouchFavour returned, which need not be the value passed in.
    PopUp(*posFavorite, "+" + GeneralText(change));
    Write(EuphoriaText, "好感度：" + std::to_string(currentStudent->GetStudentFavoriteValue()));
}

void SingleStudentResultDisplay::GainKnowlege(int value) {
    // The gain itself happens inside this argument, so the pop-up cannot be dropped without losing
    // the knowledge. The values are written afterwards and include it.
    PopUp(*posKnowlege, "+" + FixedText(currentStudent->GainKownlege(static_cast<float>(value)), 1));
    ShowCurrentValues();
}

void SingleStudentResultDisplay::GainRelationship(int value) {
    // Here too the argument makes the change and returns the number to show.
    PopUp(*posFavorite, "+" + GeneralText(currentStudent->GainRelationship(static_cast<float>(value))));
    ShowCurrentValues();
}

// Only writes the text; the pupil is not changed.
void SingleStudentResultDisplay::SetRelationshipGain(int value) {
    Write(RelationshipGain, "师生关系+" + std::to_string(value));
}

void SingleStudentResultDisplay::PopUp(SceneObject& place, const std::string& text) {
    // The previous pop-up goes first, so gains in quick succession do not lie on top of each
    // other.
    Clear(&place);
    ShowStudentGainPrefabs->Make<UIAnimation>(place).DOTextShowStillAni(text, 1, 0.5f);
}

void SingleStudentResultDisplay::ClearPosObject() {
    for (const Ref<SceneObject>& place : {posKnowlege, posHappiness, posFavorite}) Clear(place);
}
