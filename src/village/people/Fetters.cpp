/*
 * Works out how far a friendship has come from CurrentLevel, by looking for that level or the one
 * after it among the steps. Character asks for the limits, and the chat asks IsFettersUpgrade
 * before it calls FettersUpgrade. That raises the level, gives the gift and hands over the
 * villager's words to be shown.
 */
#include "village/people/Fetters.h"

#include "base/Expand.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

// Above 100, so that IsRelationshipUpdate stays false at 100 and no further limit is announced
// after the last step.
constexpr int BeyondAnything = 110;

} // namespace

Action Fetter::DoFetterEffect() const {
    InventoryManager& goods = *InventoryManager::Instance();
    std::vector<std::string> gift = Expand::SplitStrInfo(Effect);
    // Makes sure there is a second part to refer to.
    gift.resize(2);
    const std::string& name = gift[1];
    if (gift[0] == "收藏品") {
        goods.GainColection(name);
        DialogeManeger::Instance()->EventDisplayList.push_back(
            {RewardAndEventBoxEventType::StringEvent,
             "获得了收藏品：\n" + name + "：" + goods.GetGoodDescript(name)});
    } else if (gift[0] == "食谱") {
        goods.GainGood(name, 1);
        // The name is copied into the action, because the gift it refers to is gone when the panel
        // opens.
        return [name] { UIPanelManager::Instantce->ShowLeardRecipePanel(name); };
    }
    return {};
}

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

int Fetters::ReachedRelationship() const {
    const auto reached = std::ranges::find(FetterList, CurrentLevel, &Fetter::Level);
    // Level 0 has no step of its own and begins at 0.
    return reached == FetterList.end() ? 0 : reached->Relationship;
}

bool Fetters::IsFettersUpgrade() const {
    const Fetter* next = Next();
    return next && Player::Instance()->Fame >= next->FameNeed;
}

void Fetters::FettersUpgrade() {
    // Taken before the level rises, or it would be the step after.
    const Fetter* reached = Next();
    if (!reached) return;
    ++CurrentLevel;
    Action gift = reached->DoFetterEffect();
    DialogeManeger::Instance()->ShowWhenFree(
        {.wordType = WordType::Character,
         .word = reached->Dialogue,
         .npcName = CharacterManager::Instance()->CurrentChattingCha->characterName,
         .action = std::move(gift),
         .showReward = true});
}
