/*
 * Follows one child's attention through a lesson and counts what the lesson changes in the child.
 * Attention starts from happiness; while it is too low, each step gathers towards the moment when
 * the child drifts into some other occupation, drawn by weight. During that time attention grows
 * back until the steps run out. Gains are counted by what the pupil object returns, not by what
 * was asked for, and the learning share comes from attention or, for a child who does not listen,
 * from the occupation.
 */
#include "pupils/PupilInClass.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "pupils/NagtiveStatEffect.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

constexpr double EnoughAttention = 45;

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
// Sorted from high to low, because BandOf takes the first match. The bound itself belongs to the
// band below: 90 is still "专心", 90.1 is "专心致志". The −1 at the end lets an attention of 0 find a
// band.
constexpr Attention Bands[]{{90, "专心致志", 0.25}, {80, "专心", 0.15},     {70, "认真", 0.1},
                            {60, "听课", 0.05},     {50, "平静", 0},        {40, "分心", -0.1},
                            {30, "散漫", -0.2},     {20, "心不在焉", -0.3}, {10, "耳边风", -0.4},
                            {-1, "发呆", -0.5}};

const Attention& BandOf(double attention) {
    return *std::ranges::find_if(Bands,
                                 [attention](const Attention& band) { return attention > band.above; });
}

} // namespace

PupilInClass::PupilInClass(std::shared_ptr<StudentInfoNew> pupil) : thisStudent(std::move(pupil)) {
    Attend();
}

void PupilInClass::Attend() {
    gains.BultGain = 0;
    NoticeValue = thisStudent->Happaniss;
    CurrentStudyStat = StudentClassNagtiveStat::正常;
}

// Counts without raising OnGain, so the caller must tell of the change itself. The day's total is
// a whole number and drops the fraction: a change of 2.7 adds 2 there and 2.7 to BultGain.
double PupilInClass::Book(StudentProperty property, double value) {
    const double change = thisStudent->ChangeProperty(property, value);
    if (property == StudentProperty::Favorite) gains.FavoriteGain += change;
    if (property == StudentProperty::Happiness) gains.HappinessGain += change;
    if (property == StudentProperty::Bulb) {
        gains.BultGain += change;
        thisStudent->todayGainClassKnowlege += static_cast<int>(change);
    }
    return change;
}

double PupilInClass::GainValue(StudentProperty property, double value) {
    const double change = Book(property, value);
    // Raised after the booking, so a listener already finds the change in gains.
    OnGain(property, change);
    return change;
}

// Goes through StudentGainProperties instead of ChangeProperty, so it has to add to gains by
// itself; OnGain stays silent.
double PupilInClass::GainHappiness(double value) {
    const double change = thisStudent->StudentGainProperties(StudentValueType::心情, value);
    gains.HappinessGain += change;
    return change;
}

double PupilInClass::GainFavorite(double value) {
    const double change = thisStudent->StudentGainProperties(StudentValueType::好感度, value);
    gains.FavoriteGain += change;
    return change;
}

// Returns what is left of the change after the limits: at 95, a gain of 10 returns 5. For a child
// who does not listen it returns 0.
double PupilInClass::ChangeNoticeValue(double value) {
    const double before = NoticeValue;
    if (Listens()) NoticeValue = std::clamp(NoticeValue + value, 0.0, 100.0);
    return NoticeValue - before;
}

void PupilInClass::NextStep() {
    // At an attention of 25 about 20 gathers each step, so the child drifts off after five or six
    // steps. From 45 on nothing is added, but what has gathered stays.
    if (Listens()) {
        if (NoticeValue < EnoughAttention)
            NagtiveStatValue += EnoughAttention - NoticeValue +
                                engine::World::Current().Get<engine::Random>().Range(-0.3f, 0.3f);
        if (NagtiveStatValue >= 100) StopListening();
        return;
    }
    // The occupation decides how fast attention returns. It is looked up before the countdown,
    // which may set the state back to 正常.
    const int recovery = NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat)->NoticeGainEveryStep;
    NoticeValue = std::min(100.0, NoticeValue + recovery);
    if (--ExistStep <= 0) CurrentStudyStat = StudentClassNagtiveStat::正常;
}

void PupilInClass::StopListening() {
    // Each occupation lies in the bag as often as its weight says. The default weights sum to 120,
    // so 开小差 with 40 comes up one time in three until character adds more. A negative weight
    // counts as 0 and takes nothing out.
    std::vector<StudentClassNagtiveStat> bag;
    const auto add = [&bag](StudentClassNagtiveStat stat, int weight) {
        bag.insert(bag.end(), static_cast<std::size_t>(std::max(0, weight)), stat);
    };
    for (const auto& [stat, weight] : DefautNagtiveStatRate) add(stat, weight);
    for (const auto& [stat, weight] : thisStudent->GetClassNagtiveStatInfluence()) add(stat, weight);
    CurrentStudyStat = Expand::GetRandomOne(bag);
    const NagtiveStatEffect& effect = *NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat);
    ExistStep =
        engine::World::Current().Get<engine::Random>().Range(effect.MinExistTime, effect.MaxExistTime);
    // Gathering starts from nothing once the child listens again.
    NagtiveStatValue = 0;
}

double PupilInClass::GetNotiveValueInfuence() const {
    return BandOf(NoticeValue).influence;
}

double PupilInClass::LearningShare() const {
    const auto* effect =
        Listens() ? nullptr : NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat);
    // An attention of 85 gives 1.15; an occupation with a reduction of 0.4 gives 0.6, whatever the
    // attention is meanwhile.
    return 1 + (effect ? -effect->StudentEffecientReduce : GetNotiveValueInfuence());
}

std::string PupilInClass::LearningInWords() const {
    if (!Listens()) {
        const auto* effect = NagtiveStatEffect::GetNagtiveStatEffectbyName(CurrentStudyStat);
        return engine::NameOf(CurrentStudyStat) + ":学习效率-" +
               engine::GeneralText(effect->StudentEffecientReduce);
    }
    const double influence = GetNotiveValueInfuence();
    // The exact comparison works because the number comes straight from the table and is not
    // calculated.
    if (influence == 0) return "平静：无影响";
    return std::string(BandOf(NoticeValue).name) + (influence > 0 ? ":+" : ":") +
           Expand::ToPercentStr(influence) + "学习效率";
}
