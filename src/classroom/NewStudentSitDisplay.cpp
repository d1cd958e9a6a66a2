/*
 * Shows one pupil on a classroom seat and passes what the lesson does to that child on to
 * PupilInClass. SetStudent or SetStudentAtClass must fill the seat first, as most methods use
 * thisStudent or inClass unchecked; SetEmpty drops both. Gains are booked by inClass, and
 * ShowGain, bound to its OnGain, redraws the seat and lets a number rise. Whether closer is active
 * decides if numbers and bubbles are moved beside the card. NextStep advances the child's
 * attention and renews the badge and the hint.
 */
#include "classroom/NewStudentSitDisplay.h"

#include "base/Expand.h"
#include "classroom/StudentBadBehaviorDisplay.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "engine/Template.h"
#include "engine/Tweens.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/PupilInClass.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/FloatingNumber.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"
#include "ui/Tooltip.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(NewStudentSitDisplay)

using engine::FixedText;

namespace {

constexpr Vec2 PlateAtDesk{180, 118};
constexpr float HalfANumber = 72;
constexpr float AboveNumbers = 50;
constexpr float BesideCard = 7;

} // namespace

void NewStudentSitDisplay::SetStudent(std::shared_ptr<StudentInfoNew> student) {
    // Cleared before the seat is drawn below, or the hint would still tell of the previous lesson.
    attentionLine.clear();
    // Has to read the pupil before the next line moves the pointer away.
    healthIcon->SetSimpleStudentHealthIcon(*student);
    SetStudentAtClass(std::move(student));
    // Only a newly set pupil starts from zero; SetStudentAtClass alone keeps the value of a child
    // who is already here.
    inClass->NagtiveStatValue = 0;
}

void NewStudentSitDisplay::SitAtDesk(bool on) {
    if (!thisStudent) return;
    if (on) {
        atDesk->FadeIn();
        closer->FadeOutAndSetFalse();
    } else {
        atDesk->FadeOutAndSetFalse();
        closer->FadeIn();
    }
    // Starts from the present size, so a change of mind halfway does not make the plate jump. From
    // a height of 118 to one of 300, a share of 0.5 gives 118 + 182 * 0.5 = 209.
    const Vec2 from = StudentDisplay->SizeDelta();
    const Vec2 to = on ? PlateAtDesk : Object().SizeDelta();
    GetWorld().Get<engine::Tweens>().Run(*StudentDisplay, 0.5f, [from, to](SceneObject& plate, float share) {
        plate.SetSizeDelta(from + (to - from) * share);
    });
}

bool NewStudentSitDisplay::IsAtHome() const {
    // An empty seat counts as not at home.
    return thisStudent && thisStudent->medicalRecord.todayIsAbsence;
}

Routine NewStudentSitDisplay::Greet() {
    // A happiness of exactly 50 is not enough for a wave.
    if (!thisStudent->IsWell() || thisStudent->GetCurrentHappiness() <= 50) co_return;
    figure->sprite = StudentPictures::GetStudentFigure(*thisStudent, PupilFace::Glad, PupilPose::Wave);
    co_await Seconds(1.8f);
    // SetEmpty may have cleared the seat during the wait.
    if (thisStudent) figure->sprite = StudentPictures::GetStudentFigure(*thisStudent);
}

void NewStudentSitDisplay::SetEmpty() {
    StudentDisplay->SetActive(false);
    atDesk->Object().SetActive(false);
    thisStudent = nullptr;
    // Without it the next SetStudentAtClass makes a new PupilInClass, even for the same child.
    inClass = nullptr;
}

void NewStudentSitDisplay::UpdateDisplayAtClass() {
    StudentPortait->sprite = thisStudent->GetStudentPortrait();
    figure->sprite = StudentPictures::GetStudentFigure(*thisStudent);
    GainLettarADisplay->SetText(std::to_string(thisStudent->GetBulb()));
    MoodFace::ShowMood(*HappinessValueDisplayBar, *thisStudent);
    UpdateAttributes();
}

void NewStudentSitDisplay::UpdateAttributes() {
    favoriteText->SetText(FixedText(thisStudent->Favorite, 0));
    GainRulerDisplay->SetText("专注：" + FixedText(thisStudent->GetPatiainEfficent(), 0));
    const double efficiency = thisStudent->GetBultEfficent();
    // The words about attention take precedence over the efficiency. A plus is added only above
    // zero.
    NoticeValueEffectDisplay->SetText(!attentionLine.empty()
                                          ? attentionLine
                                          : (efficiency > 0 ? "获取知识效率+" : "获取知识效率") +
                                                Expand::ToPercentStr(efficiency));
}

void NewStudentSitDisplay::EachStep() {
    // Keeps favour, concentration and the hint up to date. Mood, knowledge and pictures change
    // only with UpdateDisplayAtClass.
    if (thisStudent) UpdateAttributes();
}

double NewStudentSitDisplay::GainValue(StudentProperty property, double value) {
    // Shows nothing by itself; that is left to ShowGain, which is bound to inClass->OnGain.
    return inClass->GainValue(property, value);
}

void NewStudentSitDisplay::ShowGain(StudentProperty property, double change) {
    UpdateDisplayAtClass();
    const auto show = [&](auto style, SceneObject& place, float height) {
        // Cut towards zero: 2.7 rises as 2, and -2.7 as -2.
        const auto shown = static_cast<int>(change);
        SceneObject& number = ScreenEffects::Instance()->ShowDamageNumber(shown, style, place, 1.0f).Object();
        if (closer->Object().IsActiveSelf()) number.SetCanvasPosition(BesideBoard(height));
    };
    using Style = ScreenEffects::DamageNumberType;
    // Other properties only redraw the seat, without a number.
    if (property == StudentProperty::Favorite) show(Style::FavoriteChange, favoriteText->Object(), 70);
    if (property == StudentProperty::Happiness) show(Style::HappinessChange, Object(), 10);
    if (property == StudentProperty::Bulb) show(Style::KnowlegeGain, GainLettarADisplay->Object(), -50);
}

// During a lesson a number rises between the card and the blackboard, where it covers neither.
Vec2 NewStudentSitDisplay::BesideBoard(float height) const {
    const engine::Rect seat = Object().RectOnCanvas();
    // The canvas has x = 0 in its middle here. A seat from -900 to -600 is on the left and puts
    // the number at -600 + 72 = -528; one that begins at 600 puts it at 528. A seat across the
    // middle counts as right.
    const bool isLeft = seat.max.x < 0;
    return {isLeft ? seat.max.x + HalfANumber : seat.min.x - HalfANumber, seat.Center().y + height};
}

double NewStudentSitDisplay::GainValueButNoDisplay(StudentProperty property, double value) {
    // Books the value without a rising number, but the seat still shows the new state.
    const double change = inClass->Book(property, value);
    UpdateDisplayAtClass();
    return change;
}

double NewStudentSitDisplay::GainHappiness(double value) {
    const double change = inClass->GainHappiness(value);
    ShowStandingText("心情", change);
    return change;
}

double NewStudentSitDisplay::GainFavorite(double value) {
    const double change = inClass->GainFavorite(value);
    ShowStandingText("好感度", change);
    return change;
}

void NewStudentSitDisplay::ShowStandingText(const std::string& label, double change) {
    // Only a gain needs its plus written here: 2.5 becomes "心情+2.5".
    Say(label + (change > 0 ? "+" : "") + FixedText(change, 1), 1);
}

void NewStudentSitDisplay::Say(const std::string& words, float seconds) {
    auto& bubble = GainPropertyTextPrefabs->Make<UIAnimation>(*StudentDisplay);
    if (closer->Object().IsActiveSelf()) {
        // It grows with its words, away from the card.
        const engine::Rect seat = Object().RectOnCanvas();
        const bool isLeft = seat.max.x < 0;
        bubble.Object().SetPivot({isLeft ? 0.0f : 1.0f, 0.5f});
        // The pivot lies on the side next to the card, 7 units off: a left seat ending at -600
        // holds the bubble's left edge at -593, a right seat starting at 600 its right edge at
        // 593.
        bubble.Object().SetCanvasPosition(
            {isLeft ? seat.max.x + BesideCard : seat.min.x - BesideCard, seat.Center().y + AboveNumbers});
    }
    bubble.DOTextShowStillAni(words, seconds, 0.5f);
}

void NewStudentSitDisplay::NextStep() {
    // Read before the step, because the message is meant for the moment attention is lost. A child
    // who was already distracted is not announced again.
    const bool listened = inClass->Listens();
    inClass->NextStep();
    if (listened && !inClass->Listens())
        UIManager::Instance()->AddMessageQuene(thisStudent->StudentName + "开始<color=red>" +
                                               engine::NameOf(inClass->CurrentStudyStat) + "</color>!");
    UpdateBadge();
    // Reaches the label with the next UpdateAttributes, which EachStep calls.
    attentionLine = inClass->LearningInWords();
}

void NewStudentSitDisplay::SetStudentAtClass(std::shared_ptr<StudentInfoNew> student) {
    StudentDisplay->SetActive(true);
    atDesk->Object().SetActive(true);
    thisStudent = std::move(student);
    // The same child keeps its PupilInClass, and with it the state of the lesson; a different one
    // gets a new object. The comparison is by pointer, so a copy of the pupil would count as
    // another child.
    if (!inClass || inClass->thisStudent != thisStudent)
        inClass = std::make_shared<PupilInClass>(thisStudent);
    inClass->Attend();
    inClass->OnGain = {this, &NewStudentSitDisplay::ShowGain};
    StudentName->SetText(thisStudent->StudentName + (IsAtHome() ? "（在家）" : ""));
    // The plate stays for a child at home, with a note behind the name; only the figure goes.
    figure->Object().SetActive(!IsAtHome());
    UpdateDisplayAtClass();
}

void NewStudentSitDisplay::ChangeToTeachingMode() {
    // Both modes add the animation if the bar has none, so neither depends on the other having run
    // first.
    HappinessValueDisplayBar->Object().GetOrAdd<UIAnimation>().FadeOutAndSetFalse();
}
void NewStudentSitDisplay::ChangeToNomalMode() {
    HappinessValueDisplayBar->Object().GetOrAdd<UIAnimation>().FadeIn();
}

void NewStudentSitDisplay::UpdateBadge() {
    UIAnimation& badge = *StudentBadBehavoirDisplay->ani;
    // The badge fades only when its visibility has to change, while its icon and remaining steps
    // are renewed on each call for a child who does not listen.
    const bool isShown = badge.Object().IsActive();
    if (inClass->Listens()) {
        if (isShown) badge.FadeOutAndSetFalse();
        return;
    }
    if (!isShown) badge.FadeIn();
    StudentBadBehavoirDisplay->UpdateDisplay(inClass->CurrentStudyStat, inClass->ExistStep);
}

void NewStudentSitDisplay::Cheer() {
    if (IsAtHome()) return;
    constexpr const char* cheers[]{"耶！", "太好了！", "学完啦！", "好棒！"};
    Say(cheers[GetWorld().Get<engine::Decoration>().Range(0, std::size(cheers))], 1.5f);
    UIAnimation& body = *Object().Get<UIAnimation>();
    body.Start(body.JellyEffect(0.6f, 0.25f));
}

void NewStudentSitDisplay::SelectThis() {
    SelectTable->SetActive(true);
}

void NewStudentSitDisplay::CancelThis() {
    SelectTable->SetActive(false);
}

void NewStudentSitDisplay::PointerClicked() {
    // A click on an absent pupil ends here with a warning and never reaches clickEvent.
    if (IsAtHome()) return UIManager::Instance()->ShowWarning(thisStudent->StudentName + "今天在家歇着。");
    if (clickEvent) {
        clickEvent(this);
    } else {
        engine::log::Warning("clickEvent is null");
    }
}

void NewStudentSitDisplay::PointerEntered() {
    if (thisStudent) NoticeValueEffectLabel->OpenInFront(*StudentDisplay);
}

void NewStudentSitDisplay::PointerLeft() {
    // Needs no pupil, as the seat may have been emptied while the label was open. Disabled calls
    // this too, so the label does not outlive a seat that is switched off under the pointer.
    NoticeValueEffectLabel->Close();
}
