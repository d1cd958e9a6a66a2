/*
 * Runs the panel of one meeting from its opening to its destruction. ShowStudentMeetPanel fills
 * the card, the picture and up to two buttons; a click goes through SelectOption, which either
 * closes the panel or pays the price and starts DoMeetEventOption. That routine types the outcome,
 * lets DoEffect apply and announce the effects, and then offers a single button to close.
 * CurrentStudent is shared by these steps and must be set before any of them runs.
 */
#include "village/meetings/StudentMeetPanel.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "teacher/Player.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/meetings/MeetEffect.h"

COMPONENT(MeetPanelBtn)
COMPONENT(MeetStudentDisplay)
COMPONENT(StudentMeetPanel)

namespace {

constexpr float TypingSpeed = 0.03f;

// Fills the placeholders of a table text with this pupil's name and pronoun, wherever they occur.
std::string About(const StudentInfo& student, const std::string& text) {
    return Expand::Replace(Expand::Replace(text, "[同学]", student.StudentName), "[他]", student.Pronoun());
}

// A price of 3 reads "-3"; at zero or less the badge is hidden, so its text does not matter.
void ShowPrice(SceneObject& badge, PellText& number, int price) {
    badge.SetActive(price > 0);
    number.SetText("-" + std::to_string(price));
}

} // namespace

void MeetStudentDisplay::SetThis(const StudentInfo& student) {
    StudentPortrait->sprite = StudentPictures::GetStudentPortrait(student);
    StudentNameText->SetText(student.StudentName);
    StudentKnowlegeDisplay->SetText("知识：" + engine::GeneralText(student.GetCurrentKnowlege()));
    MoodFace::ShowMood(*HappinessBar, student);
    FavoriteText->SetText("好感度：" + std::to_string(student.GetStudentFavoriteValue()));
}

void MeetPanelBtn::SetThis(const StudentMeetOption& option, Action action, const StudentInfo& student) {
    Show(About(student, option.OptionName), option.ActionConsum, option.MoneyConsum, std::move(action));
}

void MeetPanelBtn::SetThisComfirn(Action action) {
    Show("知道了", 0, 0, std::move(action));
}

void MeetPanelBtn::Show(const std::string& text, int action, int money, Action onClick) {
    Object().SetActive(true);
    OptionContent->SetText(text);
    ShowPrice(*ActionDisplay, *ActionConsumDisplay, action);
    ShowPrice(*MoneyConsum, *MoneyConsumDisplay, money);
    // The same button serves first for an option and later for closing, so the former action has
    // to go before the new one is set.
    OptionContent->RemoveAndAddOnClickEvent(std::move(onClick));
}

void StudentMeetPanel::ShowStudentMeetPanel(std::shared_ptr<StudentInfoNew> student,
                                            const StudentMeetEvent& event) {
    CurrentStudent = std::move(student);
    meetStudentDisplay->SetThis(*CurrentStudent);
    Img->sprite = GetStudentMeetEvent(event.MeetEventName);
    StudentPictures::StandAt(*Child, *CurrentStudent, event.face, event.pose);
    Feet->Object().SetActive(event.isBarefoot);
    if (event.isBarefoot) Feet->sprite = StudentPictures::GetBareFeet(*CurrentStudent);
    Content->SetTextImmediatly(About(*CurrentStudent, event.MeetEventContent));
    HideButtons();
    // Two buttons are all there is: a third option would not be shown, and a single one takes the
    // left button.
    const Ref<MeetPanelBtn> buttons[] = {LeftBtn, RightBtn};
    for (std::size_t i = 0; i < std::min(event.studentMeetOptions.size(), std::size(buttons)); ++i) {
        const StudentMeetOption& option = event.studentMeetOptions[i];
        // The lambda holds its own copy of the option, since the click comes long after this
        // loop's reference is gone.
        buttons[i]->SetThis(option, {this, [this, option] { SelectOption(option); }}, *CurrentStudent);
    }
    // Without options the panel would have no way out, so the right button closes it.
    if (event.studentMeetOptions.empty()) RightBtn->SetThisComfirn({this, &StudentMeetPanel::CloseThis});
    Bg->Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

SpritePointer StudentMeetPanel::GetStudentMeetEvent(const std::string& name) const {
    return GetWorld().Get<engine::Resources>().LoadSprite("ArtsResources/StudentEventImg/" + name);
}

void StudentMeetPanel::SelectOption(const StudentMeetOption& option) {
    option.EffectOption ? SelectMeetEventOption(option) : CloseThis();
}

void StudentMeetPanel::SelectMeetEventOption(const StudentMeetOption& option) {
    // When the price cannot be paid the buttons stay, and the other option can still be chosen.
    if (!Player::Instance()->TryConsumActionAndMoney(option.ActionConsum, option.MoneyConsum)) return;
    // Hidden as soon as the price is paid, so that a second click cannot pay again or start the
    // outcome twice.
    HideButtons();
    // What costs nothing takes no time either.
    if (option.ActionConsum + option.MoneyConsum <= 0) {
        Start(DoMeetEventOption(option));
        return;
    }
    UIPanelManager::Instantce->VeryLongTimeActivity(
        {}, {this, [this] { Content->ClearAllText(); }},
        {this, [this, option] { Start(DoMeetEventOption(option)); }}, 1, BlackCoverType::文字, "一段时间后");
}

// Takes the option by value: the routine goes on after its caller has returned, when a reference
// could point to nothing.
Routine StudentMeetPanel::DoMeetEventOption(StudentMeetOption option) {
    co_await Content->DoText(About(*CurrentStudent, option.OptionContent), TypingSpeed);
    co_await DoEffect(option.OptionEffect, option.OptionContent);
    RightBtn->SetThisComfirn({this, &StudentMeetPanel::CloseThis});
}

Routine StudentMeetPanel::DoEffect(std::string effects, std::string told) {
    const auto gladness = [this] {
        return CurrentStudent->GetCurrentHappiness() + CurrentStudent->GetStudentFavoriteValue();
    };
    // Taken before the effects, so that the difference afterwards is what this meeting changed.
    // With mood 50 and favour 20 it is 70; if they end at 55 and 23, FaceAfter gets 8.
    const auto before = gladness();
    std::string words;
    for (const MeetEffect& effect : MeetEffect::ReadAll(effects)) {
        effect.Apply(*CurrentStudent);
        words += (words.empty() ? "" : "，") + effect.Words(*CurrentStudent);
    }
    const PupilFace face =
        StudentPictures::FaceIn(told, StudentPictures::FaceAfter(*CurrentStudent, gladness() - before));
    // The new face appears at once, while the card's figures wait until the reward has been typed
    // out.
    meetStudentDisplay->StudentPortrait->sprite = StudentPictures::GetStudentPortrait(*CurrentStudent, face);
    StudentPictures::StandAt(*Child, *CurrentStudent, face,
                             face == PupilFace::Glad ? PupilPose::Wave : PupilPose::Stand);
    co_await RewardContent->DoText(words, TypingSpeed);
    meetStudentDisplay->SetThis(*CurrentStudent);
    // SetThis has just put the pupil's ordinary portrait back, so the face of this meeting is set
    // once more.
    meetStudentDisplay->StudentPortrait->sprite = StudentPictures::GetStudentPortrait(*CurrentStudent, face);
}

void StudentMeetPanel::HideButtons() {
    LeftBtn->Object().SetActive(false);
    RightBtn->Object().SetActive(false);
}

void StudentMeetPanel::CloseThis() {
    // The fade takes half a second, in which a click could otherwise start something on a panel
    // about to be destroyed.
    HideButtons();
    Start(DoCloseThis());
}

Routine StudentMeetPanel::DoCloseThis() {
    co_await Bg->FadeOut(0.5f);
    Object().Destroy();
}
