/*
 * Adds up degrees and turns them into a mood, either one step for 25 degrees or by the band in
 * which the sum lies.
 */
#include "older/cardroom/ClassAtmosphere.h"

namespace {

ClassAtmosphereStat MoodAt(int degrees) {
    using enum ClassAtmosphereStat;
    if (degrees > 5) return degrees < 12 ? 轻松 : degrees < 18 ? 活跃 : 求知;
    if (degrees < -11) return degrees < -17 ? 煎熬 : 催眠;
    return degrees < -5 ? 无聊 : 平静;
}

} // namespace

int ClassAtmosphere::NewDeterminCurrentClassAtmosphere() {
    const int step = ClassAtmosphereValue >= StepAt ? 1 : ClassAtmosphereValue <= -StepAt ? -1 : 0;
    CurrentAtmosphere += step;
    // What lies beyond the step is kept: 30 gives one step and leaves 5, while 60 gives one step
    // as well and leaves 35 for the next call.
    ClassAtmosphereValue -= step * StepAt;
    return step;
}

std::string ClassAtmosphere::GetName() const {
    for (const auto& [value, name] : EnumerationValues(ClassAtmosphereStat{})) {
        if (static_cast<int>(value) == CurrentAtmosphere) return std::string(name);
    }
    return std::to_string(CurrentAtmosphere);
}

std::string ClassAtmosphere::DeterminCurrentClassAtmosphere() {
    CurrentAtmosphere = static_cast<int>(MoodAt(ClassAtmosphereValue));
    return "当前课堂氛围:" + GetName();
}
