#include "older/cardroom/ClassAtmosphere.h"

int ClassAtmosphere::NewDeterminCurrentClassAtmosphere() {
    const int step = ClassAtmosphereValue >= StepAt ? 1 : ClassAtmosphereValue <= -StepAt ? -1 : 0;
    CurrentAtmosphere += step;
    ClassAtmosphereValue -= step * StepAt;
    return step;
}

std::string ClassAtmosphere::GetName() const {
    for (const auto& [value, name] : EnumerationValues(ClassAtmosphereStat{})) {
        if (static_cast<int>(value) == CurrentAtmosphere) return std::string(name);
    }
    return std::to_string(CurrentAtmosphere);
}
