#include "visits/WaitingEffect.h"

#include "base/Expand.h"
#include "engine/NumberText.h"

std::optional<WaitingEffect> WaitingEffect::Read(std::string_view text) {
    if (text == "无") return WaitingEffect();
    const std::vector<std::string> parts = Expand::SplitStrInfo(std::string(text));
    if (parts.size() != 2) return std::nullopt;
    const std::vector<std::string> value = Expand::Split(parts[1], "，");
    const std::optional<int> number = engine::ReadNumber<int>(value.back());
    const bool isGood = parts[0] == "物品";
    if (!number || value.size() != (isGood ? 2 : 1)) return std::nullopt;
    if (isGood) return WaitingEffect{.good = value[0], .amount = *number};
    if (parts[0] == "信任值") return WaitingEffect{.trust = *number};
    if (parts[0] == "名声") return WaitingEffect{.fame = *number};
    return std::nullopt;
}
