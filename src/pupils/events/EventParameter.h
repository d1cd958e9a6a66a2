#pragma once

#include "base/Expand.h"
#include "engine/Log.h"
#include "pupils/StudentProperty.h"

#include <string>
#include <vector>

// The fields of "Happiness:+3", the parameter of an effect.
inline std::vector<std::string> SplitParameter(const std::string& parameter) {
    return Expand::Split(parameter, ":");
}

// What children got of a change, each in its own way: "+5", or "平均+5" when they differ. Only an efficiency,
// which is a part of one, is told in tenths.
std::string ToldChange(std::vector<double> changes, StudentProperty property = StudentProperty::Happiness);
// A change as it is written, and what children made of it where that is something else: "+5，实际平均+4".
std::string WrittenChange(const std::string& written, std::vector<double> changes,
                          StudentProperty property = StudentProperty::Happiness);

// An effect whose parameter makes no sense does nothing, and tells the player nothing.
inline std::string WrongEffect(const std::string& parameter) {
    engine::log::Error("EffectStrWrong" + parameter);
    return {};
}
