#include "village/people/Fetters.h"

#include "base/Expand.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

constexpr int BeyondAnything = 110;

void Announce(const std::string& news, const std::string& good) {
    DialogeManeger::Instance()->EventDisplayList.push_back(
        {RewardAndEventBoxEventType::StringEvent,
         news + "：\n" + good + "：" + InventoryManager::Instance()->GetGoodDescript(good)});
}

void Give(const std::string& effect) {
    const std::vector<std::string> gift = Expand::SplitStrInfo(effect);
    if (gift.size() < 2) return engine::log::Error("no friend gives \"" + effect + "\"");
    if (gift[0] == "收藏品") {
        InventoryManager::Instance()->GainColection(gift[1]);
        Announce("获得了收藏品", gift[1]);
    } else if (gift[0] == "食谱") {
        InventoryManager::Instance()->GainGood(gift[1], 1);
        Announce("学会了食谱", gift[1]);
    }
}

} // namespace

const Fetter* Fetters::Next() const {
    const auto next = std::ranges::find(FetterList, CurrentLevel + 1, &Fetter::Level);
    return next == FetterList.end() ? nullptr : &*next;
}

int Fetters::GetNextFetterRelationshipNeed() const {
    const Fetter* next = Next();
    return next ? next->Relationship : BeyondAnything;
}

int Fetters::GetNextFetterFameNeed() const {
    const Fetter* next = Next();
    return next ? next->FameNeed : 0;
}

bool Fetters::IsFettersUpgrade() const {
    const Fetter* next = Next();
    return next && Player::Instance()->Fame >= next->FameNeed;
}

void Fetters::FettersUpgrade() {
    const Fetter* reached = Next();
    if (!reached) return;
    ++CurrentLevel;
    Give(reached->Effect);
    DialogeManeger::Instance()->ShowWhenFree(
        {.wordType = WordType::Character,
         .word = reached->Dialogue,
         .npcName = CharacterManager::Instance()->CurrentChattingCha->characterName,
         .showReward = true});
}
