/*
 * Keeps a child's knowledge, mood and favour twice: in studentValue for the older rules, and in
 * Bulb, Happaniss and Favorite for the screens. A single gain or loss copies the shown values into
 * studentValue, runs the rule of StudentInfo and copies the result back. Without the first copy
 * the rule would start from stale figures, and without the second the screens would miss its
 * result. The card of traits and the saved record are made from a copy of the child, so asking for
 * them changes nothing.
 */
#include "older/pupils/OlderPupil.h"

#include "base/Expand.h"
#include "base/ManagerOfManagers.h"
#include "engine/NumberText.h"
#include "pupils/PupilTraits.h"

#include <algorithm>
#include <cmath>

namespace {

// What a quality is called today, so that the child's card can tell of it.
StudentQualityNew TodaysForm(const StudentQuality& quality) {
    // Level loses its fraction here, while 纪律Addition is rounded: a 事件影响率 of 20 gives 20 / 8 = 2.5
    // and so 3.
    return {.QualityName = quality.QualityName,
            .qualityType = quality.qualityType,
            .level = static_cast<int>(quality.Level),
            .体质Addition = quality.体制 * 0.3f,
            .勤奋Addition = quality.自学能力,
            .心态Addition = quality.心态,
            .纪律Addition = std::round(quality.事件影响率 / 8),
            .专注Addition = quality.知识获得量增加,
            .QualityDescript = quality.QualityDescript};
}

} // namespace

OlderPupil::OlderPupil(const StudentInfo& child, int homePosition) {
    std::ranges::transform(child.oldstudentQualitise, std::back_inserter(studentQualitise), TodaysForm);
    StudentID = ManagerOfManagers::GenerateID("Student");
    init(homePosition);
    // This replaces the whole StudentInfo part, so it stands after init, and the child's own
    // values win. ShowValues has to follow, because it reads the studentValue that arrives here.
    static_cast<StudentInfo&>(*this) = child;
    visitSetting.posNum = homePosition;
    ShowValues();
}

std::string OlderPupil::GetStudentFavoriteKnowlegeBuffStr() const {
    return StudentInfo::GetStudentFavoriteKnowlegeBuffStr();
}

int OlderPupil::ChangeStudentFavorite(int Value) {
    ReadValues();
    const int change = StudentInfo::ChangeStudentFavorite(Value);
    ShowValues();
    return change;
}

int OlderPupil::GainHappinessAndNoDisplay(int Value) {
    ReadValues();
    const int change = StudentInfo::GainHappinessAndNoDisplay(Value);
    ShowValues();
    return change;
}

float OlderPupil::GainKownlege(float value) {
    ReadValues();
    // Each point of the buff adds a tenth before the older rule sees the value: 10 with a buff of
    // 2 goes in as 12.
    const float gain =
        StudentInfo::GainKownlege(value * (1 + 0.1f * ForDays(StudentProperty::PatiainEfficent)));
    ShowValues();
    return gain;
}

void OlderPupil::StudentDayPass() {
    // Taken before anything else happens, so that the differences below hold what the older night
    // brought together with what the buffs added.
    const double knewBefore = Bulb, moodBefore = Happaniss;
    StudentInfo::StudentDayPass();
    GainKownlege(2 * ForDays(StudentProperty::Diligent));
    GainHappinessAndNoDisplay(static_cast<int>(ForDays(StudentProperty::MoodEfficent)));
    SelfStudyTonight = static_cast<float>(Bulb - knewBefore);
    MoodTonight = static_cast<int>(std::lround(Happaniss - moodBefore));
    // Comes after the gains, which still count with the buffs as they stood before this call.
    AgeBuffs();
    todayGainClassKnowlege = 0;
}

float OlderPupil::ForDays(StudentProperty property) const {
    return static_cast<float>(getBuffEfficent(property, StudentBuffValueType::Add));
}

float OlderPupil::TouchMood(float value) {
    // Rounded to whole points first, so a touch of 0.4 changes nothing. The result is the change
    // that the older rule reports, not the value asked for.
    return static_cast<float>(GainHappinessAndNoDisplay(static_cast<int>(std::lround(value))));
}

float OlderPupil::TouchFavour(float value) {
    return static_cast<float>(ChangeStudentFavorite(static_cast<int>(std::lround(value))));
}

PupilTraits OlderPupil::GetTraits() const {
    const StudentInfo child = Record();
    const auto share = [](float value) { return engine::FixedText(100 * value, 0) + "%"; };
    // The factors 2 and 0.1 here repeat those in StudentDayPass and GainKownlege; change them
    // together, or the card promises something else than the night brings.
    const float study = child.studentValue.自学能力 + 2 * ForDays(StudentProperty::Diligent);
    const float learning = child.Get学习能力() * (1 + 0.1f * ForDays(StudentProperty::PatiainEfficent));
    const int mood = child.Get每日心情提高() + static_cast<int>(ForDays(StudentProperty::MoodEfficent));
    return {
        .mood =
            engine::NameOf(child.GetCurrentHappinessStat()) + "：" + child.GetStudentHappinessStatEffectStr(),
        .favour = child.GetStudentFavoriteKnowlegeBuffStr(),
        .diligence = {"自学：" + engine::GeneralText(study),
                      "每晚知识+" + engine::FixedText(study * child.Get学习能力(), 1)},
        .attention = {"学习：" + share(child.studentValue.学习能力), "获取知识的效率" + share(learning)},
        .discipline = "纪律：" + std::to_string(child.Get事件影响率()),
        .mindset = {"心态：" + std::to_string(child.Get心态()), "心情每日" + Expand::valueToString(mood)},
        .wits = {"考试：" + share(GetExamShare()), "考场上拿得出来的知识"},
    };
}

StudentInfo OlderPupil::Record() const {
    // ReadValues writes, so a const method needs a copy for it. Returning the copy as a
    // StudentInfo cuts off what the derived classes add.
    OlderPupil copy = *this;
    copy.ReadValues();
    return copy;
}

void OlderPupil::ReadValues() {
    studentValue.知识 = static_cast<float>(Bulb);
    studentValue.心情 = static_cast<float>(Happaniss);
    studentValue.好感度 = static_cast<int>(Favorite);
    // Has to come after the mood is copied, since the state is worked out from it.
    studentValue.DetermineHappinessStat();
}

void OlderPupil::ShowValues() {
    // Knowledge below zero is shown as 0, and the next ReadValues carries that 0 back into
    // studentValue.
    Bulb = std::max(0.0f, studentValue.知识);
    Happaniss = studentValue.心情;
    Favorite = studentValue.好感度;
}
