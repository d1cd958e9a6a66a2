/*
 * Builds reward buffs for the match-three board, stacks them and works out what a piece pays. A
 * Builder gathers effects into one buff, GetBasicBuff uses it for the ready-made kinds, and
 * AddBuff merges a buff into a list by name. FinalRewardValue then reads the lists without
 * changing them, weighing each effect by its buff's Layer.
 */
#include "classroom/events/TripleElementValueBuff.h"

#include <algorithm>

// Buffs are the same when their names are. A known one takes over only the new layers, up to its
// own MaxLayer: 9 + 3 with a maximum of 10 gives 10. Its effects and timeStep stay as they were,
// and a new buff is copied in with the Layer it brings.
void TripleElementValueBuff::AddBuff(std::vector<TripleElementValueBuff>& buffs,
                                     const TripleElementValueBuff& buff) {
    bool isKnown = false;
    for (TripleElementValueBuff& each : buffs) {
        if (each.BuffName != buff.BuffName) continue;
        isKnown = true;
        if (each.Layer < each.MaxLayer) each.Layer = std::min(each.Layer + buff.Layer, each.MaxLayer);
    }
    if (!isKnown) buffs.push_back(buff);
}

double TripleElementValueBuff::FinalRewardValue(
    double basicReward, TripleGameElementType type,
    std::initializer_list<const std::vector<TripleElementValueBuff>*> lists) {
    // The three sums start at values that change nothing, so without a matching effect the basic
    // reward comes back as it is.
    double added = 0, share = 1, multiplied = 1;
    for (const auto* buffs : lists) {
        for (const TripleElementValueBuff& buff : *buffs) {
            for (const buffEffect& effect : buff.buffEffects) {
                const TripleGameElementType target = effect.tripleElementBuffEffectType;
                if (target != type && target != TripleGameElementType::All) continue;
                // Layers scale the value itself, also for multiplyPercent: 0.1 at 3 layers
                // multiplies by 1.3, not by 1.1 three times.
                const double value = effect.value * buff.Layer;
                switch (effect.tripleElementValueType) {
                case tripleElementValueType::addBasic:
                    added += value;
                    break;
                case tripleElementValueType::addPercent:
                    share += value;
                    break;
                case tripleElementValueType::multiplyPercent:
                    multiplied *= 1 + value;
                    break;
                }
            }
        }
    }
    // With a basic reward of 1, an added 0.6, a share of 0.5 and a multiplier of 0.1, this is 1.6
    // * 1.5 * 1.1 = 2.64. Shares add up among themselves, while multipliers compound, so the order
    // of the lists does not matter beyond rounding.
    return (basicReward + added) * share * multiplied;
}

TripleElementValueBuff::Builder&
TripleElementValueBuff::Builder::SetCommonInfo(const std::string& name, const std::string& description) {
    // Everything set earlier is wiped, so this comes first in a chain. Layer starts at 1 because a
    // buff with 0 layers would add nothing.
    getBuff = {};
    getBuff.BuffName = name;
    getBuff.timeStep = 999;
    getBuff.Layer = 1;
    getBuff.MaxLayer = 10;
    getBuff.BuffEffectDiscript = description;
    return *this;
}
TripleElementValueBuff::Builder& TripleElementValueBuff::Builder::AddEffect(tripleElementValueType valueType,
                                                                            TripleGameElementType element,
                                                                            double value) {
    getBuff.buffEffects.push_back({valueType, element, value});
    return *this;
}
TripleElementValueBuff::Builder& TripleElementValueBuff::Builder::SetTimeStep(int steps) {
    getBuff.timeStep = steps;
    return *this;
}
TripleElementValueBuff::Builder& TripleElementValueBuff::Builder::SetMaxLayer(int maximum, bool onlyOne) {
    getBuff.MaxLayer = maximum;
    getBuff.OnlyOneExist = onlyOne;
    return *this;
}
TripleElementValueBuff::Builder& TripleElementValueBuff::Builder::SetPositiveLayer(bool positive) {
    getBuff.PositiveLayer = positive;
    return *this;
}
TripleElementValueBuff::Builder& TripleElementValueBuff::Builder::SetIsShowBuff(bool show) {
    getBuff.IsShowBuff = show;
    return *this;
}

TripleElementValueBuff TripleElementValueBuff::Builder::QuickCostomBuild(const std::string& name,
                                                                         tripleElementValueType valueType,
                                                                         TripleGameElementType element,
                                                                         double value) {
    // Starts afresh through SetCommonInfo, so settings made on this builder before the call do not
    // reach the result.
    return SetCommonInfo(name, "").AddEffect(valueType, element, value).Build();
}

std::optional<TripleElementValueBuff> TripleElementValueBuff::GetBasicBuff(ClassBasicBuff kind) {
    using enum TripleGameElementType;
    constexpr auto basic = tripleElementValueType::addBasic;
    TripleElementValueBuff::Builder builder;
    switch (kind) {
    case ClassBasicBuff::预习后的课堂:
        // One effect for each of the three kinds, as All would raise clocks and smiles too. A bulb
        // worth 1 then pays 1.3.
        return builder.SetCommonInfo("预习后的课堂", "所有知识元素基础奖励+0.3")
            .AddEffect(basic, Bulb, 0.3)
            .AddEffect(basic, LetterA, 0.3)
            .AddEffect(basic, Ruler, 0.3)
            .Build();
    case ClassBasicBuff::课堂加速:
        return builder.SetCommonInfo("课堂加速", "[ClockImg]基础奖励+0.3")
            .AddEffect(basic, Clock, 0.3)
            .Build();
    case ClassBasicBuff::注意集中:
        return builder.SetCommonInfo("注意集中", "[SmileImg]基础奖励+0.3")
            .AddEffect(basic, Smile, 0.3)
            .Build();
    }
    // Reached only by a value outside the named kinds; callers have to check for it.
    return std::nullopt;
}
