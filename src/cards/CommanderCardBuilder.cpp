// Makes a tool that no table knows, part by part.

#include "cards/CommanderCard.h"

using Builder = CommanderCard::Builder;

// The builder holds a single tool and Build hands out that same pointer, so a setter called after
// Build still changes the tool already given away. A new tool needs a new builder.
Builder& Builder::SetLock() {
    commanderCard->commmanderCardStat = CommmanderCardStat::Lock;
    return *this;
}

Builder& Builder::SetCourtEffectDelegate(GetCourtEffection countText) {
    commanderCard->GetCountEffectValueDelegate = std::move(countText);
    return *this;
}

Builder& Builder::SetPassiveEffect_OnActive(Effect effect) {
    // Each setter replaces what was stored before, so a second call does not chain two effects.
    // None of them enters the effect in sureEffects.
    commanderCard->PassiveEffect_OnActive = std::move(effect);
    return *this;
}

Builder& Builder::SetPassiveEffect_BeforeAttac(Effect effect) {
    commanderCard->PassiveEffect_BeforeAttac = std::move(effect);
    return *this;
}

Builder& Builder::SetPassiveEffect_AfterAttac(Effect effect) {
    commanderCard->PassiveEffect_AfterAttac = std::move(effect);
    return *this;
}

Builder& Builder::SetOnGainEvent(CommanderEffectSaverType saverType, engine::Action gain,
                                 engine::Action lose) {
    commanderCard->SetEvent(saverType, std::move(gain), std::move(lose));
    return *this;
}

Builder& Builder::SetOnClassBegginEvent(engine::Action action) {
    commanderCard->OnClassBeggingEvent = std::move(action);
    return *this;
}

Builder& Builder::SetNoneTargetActiveEffect(std::function<bool(CommanderCard& tool)> effect) {
    // Leaves the tool's type alone: it stays Passive unless SetCommonInfo is told Active.
    commanderCard->NoneTargetActiveEffect = std::move(effect);
    return *this;
}

Builder& Builder::SetSelectTargetRule(int count, TargetRule rule) {
    // The count and the rule are replaced together, so that one is not left over from an earlier
    // call.
    commanderCard->TargetNum = count;
    commanderCard->SelectTargetRule = std::move(rule);
    return *this;
}

Builder& Builder::SetSelectTargetActiveEffect(Effect effect) {
    commanderCard->SelectTargetActiveEffect = std::move(effect);
    return *this;
}
