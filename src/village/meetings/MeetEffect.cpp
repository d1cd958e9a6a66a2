/*
 * Turns the effect texts of a meeting option into typed effects, applies them and words them for
 * display. ReadAll splits the text and hands each piece to Read; the caller then uses Apply and
 * Words on the results. The raw text after the colon is kept beside the parsed number, because
 * Words shows it as written and the fish is handed over from it.
 */
#include "village/meetings/MeetEffect.h"

#include "base/Expand.h"
#include "goods/Gift.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentInfoNew.h"

std::optional<MeetEffect> MeetEffect::Read(std::string_view text) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(std::string(text));
    const auto kind = engine::ValueOf<MeetEffectKind>(parts.front());
    if (!kind || parts.size() != 2) return std::nullopt;
    MeetEffect effect{.kind = *kind, .value = parts[1]};
    if (*kind == MeetEffectKind::鱼) {
        // A weight has a fraction, so fish are not read as a Gift: "鲫鱼X0.95" gives the good 鲫鱼 and
        // the amount 0.95. Anything but exactly two parts is refused.
        const std::vector<std::string> value = Expand::Split(effect.value, "X");
        const auto weight = engine::ReadReal(value.back());
        if (!weight || value.size() != 2) return std::nullopt;
        effect.good = value.front();
        effect.amount = *weight;
        return effect;
    }
    const std::optional<Gift> gift = Gift::Read(text);
    if (!gift) return std::nullopt;
    if (*kind == MeetEffectKind::物品) effect.good = gift->name;
    effect.amount = gift->amount;
    return effect;
}

std::vector<MeetEffect> MeetEffect::ReadAll(std::string_view texts) {
    std::vector<MeetEffect> effects;
    if (texts.empty()) return effects;
    for (const std::string& text : Expand::Split(texts, "，")) {
        if (const std::optional<MeetEffect> effect = Read(text)) {
            effects.push_back(*effect);
        } else {
            engine::log::Error("EffectStrWrong" + text);
        }
    }
    return effects;
}

void MeetEffect::Apply(StudentInfoNew& pupil) const {
    // Drops any fraction. The fish branch does not use this number but passes the weight on as
    // text, "鲫鱼X0.95" becoming "鲫鱼：0.95".
    const int number = static_cast<int>(amount);
    switch (kind) {
    case MeetEffectKind::好感度:
        pupil.ChangeProperty(StudentProperty::Favorite, number);
        break;
    case MeetEffectKind::心情:
        pupil.ChangeProperty(StudentProperty::Happiness, number);
        break;
    case MeetEffectKind::名声:
        Gift{"名声", number}.Give(false);
        break;
    case MeetEffectKind::物品:
        Gift{good, number}.Give(false);
        break;
    case MeetEffectKind::鱼:
        InventoryManager::Instance()->GainFish(Expand::Replace(value, "X", "："));
        break;
    }
}

std::string MeetEffect::Words(const StudentInfo& pupil) const {
    switch (kind) {
    case MeetEffectKind::好感度:
        return pupil.StudentName + "好感度提高" + value;
    case MeetEffectKind::心情:
        return pupil.StudentName + "心情" + value;
    case MeetEffectKind::名声:
        return "名声" + value;
    case MeetEffectKind::物品:
        return "获得" + value;
    default:
        return "获得" + Expand::Replace(value, "X", "重") + "公斤";
    }
}
