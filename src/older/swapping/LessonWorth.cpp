/*
 * Works out what pieces are worth from the rules, the modifiers and the buffs of this class. A
 * kind has a base reward, which is stored in the piece; the final value is reckoned from that
 * stored base and the buffs, and a run then multiplies it by its length.
 */
#include "older/swapping/LessonWorth.h"

double LessonWorth::GetElementBaseReward(TripleGameElementType type) const {
    switch (type) {
    case TripleGameElementType::Bulb:
        return rules.BasicKnowlegeGainTotal();
    case TripleGameElementType::LetterA:
        return rules.BasicLanguageGainTotal();
    case TripleGameElementType::Ruler:
        return rules.BasicCaculateGainTotal();
    case TripleGameElementType::Clock:
        return rules.BasicTeachProcessGainTotal();
    case TripleGameElementType::Smile:
        return rules.BasicNoticeGainTotal();
    default:
        return 0;
    }
}

std::vector<TripleElementValueBuff>
LessonWorth::GetTripleElementValueBuffs(TripleGameElementType type) const {
    std::vector<TripleElementValueBuff> found;
    for (const auto* buffs : {&modifiers.tripleElementValueBuffs, &OneClassBuff}) {
        for (const TripleElementValueBuff& buff : *buffs) {
            for (const buffEffect& effect : buff.buffEffects) {
                const TripleGameElementType on = effect.tripleElementBuffEffectType;
                if (on == type || on == TripleGameElementType::All) found.push_back(buff);
            }
        }
    }
    return found;
}

// The base comes from the piece and not from the rules, so new rules count for a piece only once
// its base is set again.
double LessonWorth::GetFinalRewardValue(const TripleGameElement& element) const {
    return TripleElementValueBuff::FinalRewardValue(
        element.basicReward, element.TripleGameElementType,
        {&element.tripleElementValueBuffs, &modifiers.tripleElementValueBuffs, &OneClassBuff});
}

double LessonWorth::MultiplierOf(int runLength) const {
    // The length is cast without a check: 2 or 6 fits no case and ends at the 0 below.
    switch (static_cast<EliminateCount>(runLength)) {
    case EliminateCount::three:
        return static_cast<float>(modifiers.TripleMutiply);
    case EliminateCount::four:
        return static_cast<float>(modifiers.FourMutiply);
    case EliminateCount::five:
        return static_cast<float>(modifiers.FiveMutiply);
    }
    return 0;
}
