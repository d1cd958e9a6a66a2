/*
 * Turns gathered degrees into a mood between -3 and 3 and writes both out. The change methods only
 * add to the meter; the mood follows when one of the two determining methods runs. One of them
 * moves a single step and carries the rest over, the other divides the meter anew. Both ways of
 * showing write to the same two labels, so the later call wins.
 */
#include "older/NewAtmosphereDisplay.h"

#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

#include <algorithm>

COMPONENT(NewAtmosphereDisplay)

namespace {

constexpr int StepAt = 15;
constexpr int Lowest = -3;
constexpr int Highest = 3;

const char* DescriptionOf(ClassAtmosphereStat mood) {
    using enum ClassAtmosphereStat;
    switch (mood) {
    case 轻松:
        return "学生获得知识量小幅提高";
    case 活跃:
        return "学生获得知识量中幅提高";
    case 求知:
        return "学生获得知识量大幅提高";
    case 无聊:
        return "学生获得知识量小幅降低";
    case 催眠:
        return "学生获得知识量中幅降低";
    case 煎熬:
        return "学生获得知识量大幅降低";
    default:
        return "当前氛围无加成";
    }
}

} // namespace

void NewAtmosphereDisplay::ReSetClassAtmosphere(int declane) {
    ClassAtmosphereValue = degreesBefore = 0;
    AtmosphereDeclane = declane;
    CurrentAtmosphere = ClassAtmosphereStat::平静;
    ShowAtmosphere();
}

void NewAtmosphereDisplay::NewDeterminCurrentClassAtmosphere() {
    const int mood = static_cast<int>(CurrentAtmosphere);
    const int step = ClassAtmosphereValue >= StepAt ? 1 : ClassAtmosphereValue <= -StepAt ? -1 : 0;
    // One call moves one mood at most. From mood 0, 40 degrees give mood 1 with 25 left, and the
    // next call moves on.
    const int next = std::clamp(mood + step, Lowest, Highest);
    // Beyond the last mood the meter only stands at its end.
    ClassAtmosphereValue = next == mood ? std::clamp(ClassAtmosphereValue, -StepAt, StepAt)
                                        : ClassAtmosphereValue - step * StepAt;
    // What leaves the meter is added here, so the sum of both stays 40 in that case.
    degreesBefore += (next - mood) * StepAt;
    CurrentAtmosphere = static_cast<ClassAtmosphereStat>(next);
    // Told after mood and meter are set, so a listener reads the new state.
    if (next != mood) OnChange(step);
    ShowAtmosphere();
}

void NewAtmosphereDisplay::ShowAtmosphere() {
    CurrentAtmosphereText->SetText("课堂氛围:" + engine::NameOf(CurrentAtmosphere));
    氛围描述Text->SetText("氛围效果，当学生获得知识时，获得知识量额外" +
                          std::to_string(static_cast<int>(CurrentAtmosphere)));
}

void NewAtmosphereDisplay::DeterminCurrentClassAtmosphere() {
    // Division drops the fraction toward zero: at level 15, 29 gives 1 and -14 gives 0.
    const int mood = AtmosphereLevel == 0 ? 0 : ClassAtmosphereValue / AtmosphereLevel;
    CurrentAtmosphere = static_cast<ClassAtmosphereStat>(std::clamp(mood, Lowest, Highest));
    UpdateDisplay();
}

void NewAtmosphereDisplay::UpdateDisplay() {
    氛围值->SetText("课堂氛围" + std::to_string(degreesBefore + ClassAtmosphereValue) + "℃");
    CurrentAtmosphereText->SetText(engine::NameOf(CurrentAtmosphere));
    氛围描述Text->SetText(DescriptionOf(CurrentAtmosphere));
    // Shifted by 15, because the meter runs from -15 to 15 and the bar from 0 to 30: an even mood
    // stands at 15.
    if (bar) bar->MoveBar(ClassAtmosphereValue + StepAt, 2 * StepAt);
}
