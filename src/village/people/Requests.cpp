// What the villagers write on the notice board.

#include "base/Expand.h"
#include "calendar/Today.h"
#include "goods/MeasureWord.h"
#include "village/ActivityWords.h"
#include "village/people/CharacterManager.h"
#include "village/people/Errands.h"

#include <algorithm>

namespace {

// What the thanks will bring, as one says it in the village: "80块钱", "4棵白菜".
std::string PayFor(const Errand& errand) {
    if (!errand.pay.empty()) return errand.pay;
    std::string pay;
    for (const Gift& gift : World::Current().Get<ActivityWords>().GainsWith(errand.deed)) {
        if (!gift.IsGood() && gift.name != "资金") continue;
        pay += (pay.empty() ? "" : "，") + std::to_string(gift.amount) +
               (gift.IsGood() ? MeasureWord(gift.name) + gift.name : "块钱");
    }
    return pay;
}

} // namespace

void CharacterManager::Ask(std::string_view name) {
    const Errand* errand = Errands::Named(name);
    if (!errand) return engine::log::Error("nobody asks for " + std::string(name));
    Node note{errand->villager, errand->note, PayFor(*errand)};
    CharacterDelegate request{errand->villager, errand->name, "", "<color=red>份</color>"};
    if (!errand->needs.empty()) {
        const auto& [good, count] = Expand::GetRandomOne(errand->needs).good;
        const std::string amount = std::to_string(count), counted = amount + MeasureWord(good);
        note.Content = Expand::Replace(Expand::Replace(note.Content, "{货}", good), "{数}", counted);
        request.Need = Expand::CombineStrInfo(good, amount);
        request.NeedStr = "$" + counted + good + "$";
    }
    TodayNoteList.push_back(std::move(note));
    TodayDelegate.push_back(std::move(request));
}

std::vector<Node> CharacterManager::OpenNotes() const {
    std::vector<Node> notes = TodayNoteList;
    std::erase_if(notes, [this](const Node& note) {
        const auto request = std::ranges::find(TodayDelegate, note.Sender, &CharacterDelegate::CharacterName);
        const Errand* errand =
            request == TodayDelegate.end() ? nullptr : Errands::Named(request->DelegateName);
        return errand && !Today::Instance()->CheckGlobalTime(errand->counter, 1);
    });
    return notes;
}

void CharacterManager::刘大妈要鱼() {
    Ask("刘大妈要鱼");
}
void CharacterManager::老张要鱼饵() {
    Ask("老张要鱼饵");
}
void CharacterManager::老李委托() {
    Ask("老李委托");
}
void CharacterManager::吴老八委托() {
    Ask("吴老八委托");
}
void CharacterManager::李二狗要口粮() {
    Ask("李二狗要口粮");
}
void CharacterManager::陶老要肉() {
    Ask("陶老要肉");
}
void CharacterManager::何厂长要帮忙() {
    Ask("何厂长要帮忙");
}
void CharacterManager::陈奶奶要帮忙() {
    Ask("陈奶奶要帮忙");
}
void CharacterManager::老农要帮忙() {
    Ask("老农要帮忙");
}
void CharacterManager::肥波委托() {
    Ask("肥波委托");
}
