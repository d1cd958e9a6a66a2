#pragma once

#include "engine/Describe.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class StudentInfo;
class StudentInfoNew;

ENUMERATION(MeetEffectKind, 好感度, 心情, 名声, 物品, 鱼)

// One thing that a meeting brings, as the table writes it: "心情：+5", "物品：白菜X2", "鱼：鲫鱼X0.95".
struct MeetEffect {
    MeetEffectKind kind{};
    std::string value;
    // Whose name stands before the X, and the number.
    std::string good;
    double amount = 0;

    // Nothing when the text is none.
    static std::optional<MeetEffect> Read(std::string_view text);
    // All of a choice; what cannot be read is logged and left out.
    static std::vector<MeetEffect> ReadAll(std::string_view texts);

    void Apply(StudentInfoNew& pupil) const;
    std::string Words(const StudentInfo& pupil) const;
};
