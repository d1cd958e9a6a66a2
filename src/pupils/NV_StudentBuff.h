#pragma once

#include "pupils/StudentProperty.h"

#include <string>

// One without a count of days is gone the next morning; one with days counts them down, or stays for good.
ENUMERATION(ExistType, Infinite, Limit)

// Something that changes a property of one pupil for a while: a good lunch, a visit at home, a new policy.
struct NV_StudentBuff {
    std::string BuffName;
    ExistType existType = ExistType::Infinite;
    int BuffTime = 0;
    StudentProperty EffectStudentProperty{};
    StudentBuffValueType studentBuffValueType{};
    double BuffValue = 0;

    class Builder;

    DESCRIBE(NV_StudentBuff, void, BuffName, existType, BuffTime, EffectStudentProperty, studentBuffValueType,
             BuffValue)
};

//     NV_StudentBuff::Builder()
//         .QuickCustomBuild("重点教学", StudentProperty::Diligent, StudentBuffValueType::Add, 1)
//         .SetExitType(ExistType::Limit, 3)
//         .Build()
class NV_StudentBuff::Builder {
public:
    Builder& QuickCustomBuild(const std::string& buffName, StudentProperty property,
                              StudentBuffValueType ValuetType, double value);
    Builder& SetExitType(ExistType existType, int bufftime);
    NV_StudentBuff Build() const { return buff; }
    // For some days, with a name that nobody reads.
    NV_StudentBuff QuickBuild(StudentProperty property, StudentBuffValueType ValuetType, double value,
                              int bufftime);

private:
    NV_StudentBuff buff;
};
