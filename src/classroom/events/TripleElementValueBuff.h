#pragma once

#include "classroom/events/TripleGameElementType.h"

#include <optional>
#include <string>
#include <vector>

// How an effect raises a reward: by a number, by a share of it, or by a share of everything so far.
ENUMERATION(tripleElementValueType, addBasic, addPercent, multiplyPercent)

struct buffEffect {
    ::tripleElementValueType tripleElementValueType{};
    // All means every kind.
    TripleGameElementType tripleElementBuffEffectType{};
    double value = 0;

    DESCRIBE(buffEffect, void, tripleElementValueType, tripleElementBuffEffectType, value)
};

// Small helps in a lesson on the match-three board.
ENUMERATION(ClassBasicBuff, 预习后的课堂, 课堂加速, 注意集中)

// Makes pieces of the match-three board worth more. The same buff again adds a layer, and every layer counts.
struct TripleElementValueBuff {
    std::string BuffName;
    std::vector<buffEffect> buffEffects;
    int timeStep = 0;
    int Layer = 0;
    int MaxLayer = 0;
    bool OnlyOneExist = false;
    bool PositiveLayer = false;
    bool IsShowBuff = false;
    std::string BuffEffectDiscript;

    static void AddBuff(std::vector<TripleElementValueBuff>& buffs, const TripleElementValueBuff& buff);
    // What a piece of a kind pays, with the buffs of all these lists.
    static double FinalRewardValue(double basicReward, TripleGameElementType type,
                                   std::initializer_list<const std::vector<TripleElementValueBuff>*> lists);

    static std::optional<TripleElementValueBuff> GetBasicBuff(ClassBasicBuff kind);
    // For whoever builds on it: the same by another name.
    static std::optional<TripleElementValueBuff> GetBasicStudentBuff(ClassBasicBuff kind) {
        return GetBasicBuff(kind);
    }

    class Builder;

    DESCRIBE(TripleElementValueBuff, void, BuffName, buffEffects, timeStep, Layer, MaxLayer, OnlyOneExist,
             PositiveLayer, IsShowBuff, BuffEffectDiscript)
};

//     TripleElementValueBuff::Builder()
//         .SetCommonInfo("课堂加速", "[ClockImg]基础奖励+0.3")
//         .AddEffect(tripleElementValueType::addBasic, TripleGameElementType::Clock, 0.3)
//         .Build()
class TripleElementValueBuff::Builder {
public:
    Builder& SetCommonInfo(const std::string& name, const std::string& description);
    Builder& AddEffect(tripleElementValueType valueType, TripleGameElementType element, double value);
    TripleElementValueBuff Build() const { return getBuff; }
    TripleElementValueBuff QuickCostomBuild(const std::string& name, tripleElementValueType valueType,
                                            TripleGameElementType element, double value);

    // For whoever builds on it
    Builder& SetTimeStep(int steps);
    Builder& SetMaxLayer(int maximum, bool onlyOne);
    Builder& SetPositiveLayer(bool positive);
    Builder& SetIsShowBuff(bool show);

private:
    TripleElementValueBuff getBuff;
};
