#include "classroom/NewStudentSitDisplay.h"

#include "base/Expand.h"
#include "cards/LessonSaver.h"
#include "classroom/StudentBadBehaviorDisplay.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "engine/Template.h"
#include "engine/Tweens.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/NagtiveStatEffect.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/FloatingNumber.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"
#include "ui/Tooltip.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(NewStudentSitDisplay)

using engine::FixedText;

namespace {

constexpr Vec2 PlateAtDesk{180, 118};
constexpr double EnoughAttention = 45;
constexpr float HalfANumber = 62;
constexpr float AboveNumbers = 50;
constexpr float BesideCard = 7;

// How likely each way not to listen is for any pupil. The character of a child adds to it.
constexpr std::pair<StudentClassNagtiveStat, int> DefautNagtiveStatRate[]{
    {StudentClassNagtiveStat::开小差, 40}, {StudentClassNagtiveStat::看小人书, 20},
    {StudentClassNagtiveStat::打瞌睡, 20}, {StudentClassNagtiveStat::喧哗, 10},
    {StudentClassNagtiveStat::传纸条, 20}, {StudentClassNagtiveStat::睡觉, 10}};

// From above so much attention on, and what it adds to learning
struct Attention {
    double above;
    const char* name;
    double influence;
};
constexpr Attention Bands[]{{90, "专心致志", 0.25}, {80, "专心", 0.15},     {70, "认真", 0.1},
                            {60, "听课", 0.05},     {50, "平静", 0},        {40, "分心", -0.1},
                            {30, "散漫", -0.2},     {20, "心不在焉", -0.3}, {10, "耳边风", -0.4},
                            {-1, "发呆", -0.5}};

const Attention& BandOf(double attention) {
    return *std::ranges::find_if(Bands,
                                 [attention](const Attention& band) { return attention > band.above; });
}

} // namespace

void NewStudentSitDisplay::SetStudent(std::shared_ptr<StudentInfoNew> student) {
    NagtiveStatValue = 0;
    attentionLine.clear();
    healthIcon->SetSimpleStudentHealthIcon(*student);
    SetStudentAtClass(std::move(student));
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
    const Vec2 from = StudentDisplay->SizeDelta();
    const Vec2 to = on ? PlateAtDesk : Object().SizeDelta();
    GetWorld().Get<engine::Tweens>().Run(*StudentDisplay, 0.5f, [from, to](SceneObject& plate, float share) {
        plate.SetSizeDelta(from + (to - from) * share);
    });
}

Routine NewStudentSitDisplay::Greet() {
    if (!thisStudent->IsWell() || thisStudent->GetCurrentHappiness() <= 50) co_return;
    figure->sprite = StudentPictures::GetStudentFigure(*thisStudent, PupilFace::Glad, PupilPose::Wave);
    co_await Seconds(1.8f);
    if (thisStudent) figure->sprite = StudentPictures::GetStudentFigure(*thisStudent);
}

void NewStudentSitDisplay::SetEmpty() {
    StudentDisplay->SetActive(false);
    atDesk->Object().SetActive(false);
    thisStudent = nullptr;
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
    NoticeValueEffectDisplay->SetText(!attentionLine.empty()
                                          ? attentionLine
                                          : (efficiency > 0 ? "获取知识效率+" : "获取知识效率") +
                                                Expand::ToPercentStr(efficiency));
}

void NewStudentSitDisplay::EachStep() {
    if (thisStudent) UpdateAttributes();
}

void NewStudentSitDisplay::GoOnFrom(const SeatSaver& gains) {
    BultGain = gains.BultGain;
    HappinessGain = gains.HappinessGain;
    FavoriteGain = gains.FavoriteGain;
}

double NewStudentSitDisplay::Book(StudentProperty property, double value) {
    const double change = thisStudent->ChangeProperty(property, value);
    if (property == StudentProperty::Favorite) FavoriteGain += change;
    if (property == StudentProperty::Happiness) HappinessGain += change;
    if (property == StudentProperty::Bulb) {
        BultGain += change;
        thisStudent->todayGainClassKnowlege += static_cast<int>(change);
    }
    return change;
}

double NewStudentSitDisplay::GainValue(StudentProperty property, double value) {
    const double change = Book(property, value);
    ShowGain(property, change);
    return change;
}

void NewStudentSitDisplay::ShowGain(StudentProperty property, double change) {
    UpdateDisplayAtClass();
    const auto show = [&](auto style, SceneObject& place, float height) {
        const auto shown = static_cast<int>(change);
        SceneObject& number = ScreenEffects::Instance()->ShowDamageNumber(shown, style, place, 1.0f).Object();
        if (closer->Object().IsActiveSelf()) number.SetCanvasPosition(BesideBoard(height));
    };
    using Style = ScreenEffects::DamageNumberType;
    if (property == StudentProperty::Favorite) show(Style::FavoriteChange, favoriteText->Object(), 70);
    if (property == StudentProperty::Happiness) show(Style::HappinessChange, Object(), 10);
    if (property == StudentProperty::Bulb) show(Style::KnowlegeGain, GainLettarADisplay->Object(), -50);
}

// During a lesson a number rises between the card and the blackboard, where it covers neither.
Vec2 NewStudentSitDisplay::BesideBoard(float height) const {
    const engine::Rect seat = Object().RectOnCanvas();
    const bool isLeft = seat.max.x < 0;
    return {isLeft ? seat.max.x + HalfANumber : seat.min.x - HalfANumber, seat.Center().y + height};
}

double NewStudentSitDisplay::GainValueButNoDisplay(StudentProperty property, double value) {
    const double change = Book(property, value);
    UpdateDisplayAtClass();
    return change;
}

double NewStudentSitDisplay::GainHappiness(double value) {
    const double change = thisStudent->StudentGainProperties(StudentValueType::心情, value);
    HappinessGain += change;
    ShowStandingText("心情", change);
    return change;
}

double NewStudentSitDisplay::GainFavorite(double value) {
    const double change = thisStudent->StudentGainProperties(StudentValueType::好感度, value);
    FavoriteGain += change;
    ShowStandingText("好感度", change);
    return change;
}

void NewStudentSitDisplay::ShowStandingText(const std::string& label, double change) {
    Say(label + (change > 0 ? "+" : "") + FixedText(change, 1), 1);
}

void NewStudentSitDisplay::Say(const std::string& words, float seconds) {
    auto& bubble = GainPropertyTextPrefabs->Make<UIAnimation>(*StudentDisplay);
    if (closer->Object().IsActiveSelf()) {
        // It grows with its words, away from the card.
        const engine::Rect seat = Object().RectOnCanvas();
        const bool isLeft = seat.max.x < 0;
        bubble.Object().SetPivot({isLeft ? 0.0f : 1.0f, 0.5f});
        bubble.Object().SetCanvasPosition(
            {isLeft ? seat.max.x + BesideCard : seat.min.x - BesideCard, seat.Center().y + AboveNumbers});
    }
    bubble.DOTextShowStillAni(words, seconds, 0.5f);
}

double NewStudentSitDisplay::ChangeNoticeValue(double value) {
    const double before = NoticeValue;
    if (CurrentStudyStat == StudentClassNagtiveStat::正常)
        NoticeValue = std::clamp(NoticeValue + value, 0.0, 100.0);
    return NoticeValue - before;
}

void NewStudentSitDisplay::NextStep() {
    if (CurrentStudyStat == StudentClassNagtiveStat::正常) {
        if (NoticeValue < EnoughAttention)
            NagtiveStatValue +=
                EnoughAttention - NoticeValue + GetWorld().Get<engine::Random>().Range(-0.3f, 0.3f);
        if (NagtiveStatValue >= 100) StopListening();
    } else {
        const int recovery =
            NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat)->NoticeGainEveryStep;
        NoticeValue = std::min(100.0, NoticeValue + recovery);
        if (--ExistStep <= 0) CurrentStudyStat = StudentClassNagtiveStat::正常;
    }
    UpdateBadge();
    UpdateAttentionLine();
}

double NewStudentSitDisplay::GetNotiveValueInfuence() const {
    return BandOf(NoticeValue).influence;
}

double NewStudentSitDisplay::LearningShare() const {
    const auto* effect = CurrentStudyStat == StudentClassNagtiveStat::正常
                             ? nullptr
                             : NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat);
    return 1 + (effect ? -effect->StudentEffecientReduce : GetNotiveValueInfuence());
}

void NewStudentSitDisplay::UpdateAttentionLine() {
    const double influence = LearningShare() - 1;
    if (CurrentStudyStat != StudentClassNagtiveStat::正常) {
        attentionLine = engine::NameOf(CurrentStudyStat) + "：学习效率" + Expand::ToPercentStr(influence);
    } else if (influence == 0) {
        attentionLine = "平静：无影响";
    } else {
        attentionLine = std::string(BandOf(NoticeValue).name) + (influence > 0 ? "：+" : "：") +
                        Expand::ToPercentStr(influence) + "学习效率";
    }
}

void NewStudentSitDisplay::SetStudentAtClass(std::shared_ptr<StudentInfoNew> student) {
    StudentDisplay->SetActive(true);
    atDesk->Object().SetActive(true);
    thisStudent = std::move(student);
    StudentName->SetText(thisStudent->StudentName);
    BultGain = 0;
    NoticeValue = thisStudent->Happaniss;
    CurrentStudyStat = StudentClassNagtiveStat::正常;
    UpdateDisplayAtClass();
}

void NewStudentSitDisplay::ChangeToTeachingMode() {
    HappinessValueDisplayBar->Object().GetOrAdd<UIAnimation>().FadeOutAndSetFalse();
}
void NewStudentSitDisplay::ChangeToNomalMode() {
    HappinessValueDisplayBar->Object().GetOrAdd<UIAnimation>().FadeIn();
}

void NewStudentSitDisplay::StopListening() {
    std::vector<StudentClassNagtiveStat> bag;
    const auto add = [&bag](StudentClassNagtiveStat stat, int weight) {
        bag.insert(bag.end(), static_cast<std::size_t>(std::max(0, weight)), stat);
    };
    for (const auto& [stat, weight] : DefautNagtiveStatRate) add(stat, weight);
    for (const auto& [stat, weight] : thisStudent->GetClassNagtiveStatInfluence()) add(stat, weight);
    CurrentStudyStat = Expand::GetRandomOne(bag);
    const NagtiveStatEffect& effect = *NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat);
    ExistStep = GetWorld().Get<engine::Random>().Range(effect.MinExistTime, effect.MaxExistTime);
    NagtiveStatValue = 0;
    UIManager::Instance()->AddMessageQuene(thisStudent->StudentName + "开始<color=red>" +
                                           engine::NameOf(CurrentStudyStat) + "</color>！");
}

void NewStudentSitDisplay::UpdateBadge() {
    UIAnimation& badge = *StudentBadBehavoirDisplay->ani;
    const bool isShown = badge.Object().IsActive();
    if (CurrentStudyStat == StudentClassNagtiveStat::正常) {
        if (isShown) badge.FadeOutAndSetFalse();
        return;
    }
    if (!isShown) badge.FadeIn();
    StudentBadBehavoirDisplay->UpdateDisplay(CurrentStudyStat, ExistStep);
}

void NewStudentSitDisplay::Cheer() {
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
    NoticeValueEffectLabel->Close();
}
