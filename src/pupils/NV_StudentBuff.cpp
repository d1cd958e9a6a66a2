/*
 * Puts a buff together in a chain of calls that all write to the one buff inside the builder,
 * until Build hands out a copy.
 */
#include "pupils/NV_StudentBuff.h"

#include "base/ManagerOfManagers.h"

NV_StudentBuff::Builder& NV_StudentBuff::Builder::QuickCustomBuild(const std::string& buffName,
                                                                   StudentProperty property,
                                                                   StudentBuffValueType ValuetType,
                                                                   double value) {
    buff.BuffName = buffName;
    // Overwrites the kind of ending, so SetExitType has to come after this call. BuffTime is left
    // alone and stays 0 in a fresh builder.
    buff.existType = ExistType::Infinite;
    buff.EffectStudentProperty = property;
    buff.studentBuffValueType = ValuetType;
    buff.BuffValue = value;
    return *this;
}

NV_StudentBuff::Builder& NV_StudentBuff::Builder::SetExitType(ExistType existType, int bufftime) {
    buff.existType = existType;
    buff.BuffTime = bufftime;
    return *this;
}

// Uses a generated name and Limit, so that the days count down.
NV_StudentBuff NV_StudentBuff::Builder::QuickBuild(StudentProperty property, StudentBuffValueType ValuetType,
                                                   double value, int bufftime) {
    return QuickCustomBuild(ManagerOfManagers::GenerateID("buff"), property, ValuetType, value)
        .SetExitType(ExistType::Limit, bufftime)
        .Build();
}
