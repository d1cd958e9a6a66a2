/*
 * Reads an effect text as nothing, as trust or, failing both, as a gift.
 */
#include "visits/WaitingEffect.h"

#include "engine/NumberText.h"

std::optional<WaitingEffect> WaitingEffect::Read(std::string_view text) {
    // An effect that does nothing is still a valid one, unlike nullopt, which marks unreadable
    // text.
    if (text == "无") return WaitingEffect();
    constexpr std::string_view trust = "信任值：";
    if (text.starts_with(trust)) {
        const std::optional<int> number = engine::ReadNumber<int>(text.substr(trust.size()));
        return number ? std::optional(WaitingEffect{.trust = *number}) : std::nullopt;
    }
    const std::optional<Gift> gift = Gift::Read(text);
    return gift ? std::optional(WaitingEffect{.gift = gift}) : std::nullopt;
}
