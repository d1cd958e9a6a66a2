/*
 * Shows on a map icon whether a visit is worth the way, and tells the map panel what would be
 * lacking. Without an employer, readiness depends on goods of one kind; with one, it depends on
 * work being there, and WhatIsMissing also compares strength with its cost. The answers are worked
 * out anew at each call, though looking for work may fix whether the employer appears today.
 */
#include "village/PlaceIcon.h"

#include "engine/Template.h"
#include "goods/InventoryManager.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/LabelDisplayInfo.h"
#include "village/people/CharacterManager.h"
#include "village/TalkingIcon.h"
#include "village/WorldActivities.h"

#include <algorithm>

COMPONENT(PlaceIcon)

void PlaceIcon::ResetThis() {
    SelectIcon->SetActive(false);
    CharacterIcon->SetActive(false);
    Lack->SetActive(!IsReady());
    Lack->GetBelow<PellText>(true)->SetText(employer.empty() ? "没有" + engine::NameOf(takes) : "今天没活");
}

std::string PlaceIcon::WhatIsMissing(int strength) const {
    if (!IsReady()) return missing;
    if (employer.empty()) return "";
    // Only reached when there is work or missing is empty, so a lack of work is told before a lack
    // of strength.
    const int needed = StrengthForWork();
    if (strength >= needed) return "";
    // Strength may come in below zero when the way costs more than the teacher has; the text then
    // says 0.
    return "干活要" + std::to_string(needed) + "体力，到了只剩" + std::to_string(std::max(0, strength)) +
           "。";
}

bool PlaceIcon::IsReady() const {
    // An empty text means that the place asks for nothing beforehand, so neither goods nor work
    // are looked up.
    if (missing.empty()) return true;
    return employer.empty() ? !InventoryManager::Instance()->GetOneTypeInventory(takes).empty() : HasWork();
}

int PlaceIcon::StrengthForWork() const {
    const auto job = WorldActivities::Instance()->GetActivity(TalkingIconType::Npc, employer, "聊天");
    // Takes the cost of the first option of the employer's "聊天". Without such an activity the cost
    // is 0.
    return job ? job->worldOptionList.front().ActionPointConsum : 0;
}

bool PlaceIcon::HasWork() const {
    const CharacterManager& people = *CharacterManager::Instance();
    const bool isAskedFor = std::ranges::any_of(people.OpenNotes(), [&](const Node& note) {
        // Whoever stays at home today waits nowhere.
        const auto sender = people.GetCharacter(note.Sender);
        // An open note counts only if its sender is at this very place today.
        return sender && sender->CurrentCharacterStat &&
               sender->CurrentCharacterStat->PlaceName == TargetPlaceName;
    });
    const TemplatePointer place = GameSceanManager::Instance()->GetPlace(TargetPlaceName);
    return isAskedFor ||
           std::ranges::any_of(place->Look<GameScean>()->LabelDisplayInfoList, [this](const auto& label) {
               // The name is tested first because IsThereToday may draw and store the day's
               // chance, which the map should not do for other labels. It also means that a
               // TalkingIcon is looked for only below the employer's label.
               return label->LabelName == employer && label->IsThereToday() &&
                      !label->Object().template GetBelow<TalkingIcon>(true)->IsDoneToday();
           });
}
