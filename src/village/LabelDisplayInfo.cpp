/*
 * Switches a label's items on or off for a place, either all together by a stored draw or one by
 * one by what a villager is doing. The draw is kept in GameSceanManager under the label's name, so
 * asking from elsewhere, before the place is entered, fixes the answer the place will show.
 */
#include "village/LabelDisplayInfo.h"

#include "engine/Random.h"
#include "village/GameSceanManager.h"
#include "village/people/CharacterManager.h"
#include "village/people/CharacterStatInfo.h"

COMPONENT(LabelDisplayInfo)

void LabelDisplayInfo::DetaimineLabelStat(const std::string& placeName) {
    if (labelType == SceanLabelType::Character) return ShowVillager(placeName);
    // EventDay labels leave here with their items as they were.
    if (labelType != SceanLabelType::Random) return;
    const bool isThere = IsThereToday();
    for (const Ref<SceneObject>& item : LabelItem) item->SetActive(isThere);
}

bool LabelDisplayInfo::IsThereToday() const {
    const Ref<GameSceanManager> places = GameSceanManager::Instance();
    if (!places->ContainRandomLabelInfo(LabelName)) {
        // The first label of a name to be asked decides with its own RandomRate; the rates of
        // later ones are not looked at.
        places->randomLabelList.push_back({LabelName, GetWorld().Get<engine::Random>().Value() < RandomRate});
    }
    return places->GetRandomLabelInfo(LabelName);
}

void LabelDisplayInfo::ShowVillager(const std::string& placeName) {
    const std::shared_ptr<Character> villager = CharacterManager::Instance()->GetCharacter(CharacterName);
    const auto today = villager ? villager->CurrentCharacterStat : std::nullopt;
    for (const Ref<SceneObject>& item : LabelItem) {
        const auto* figure = item->Get<CharacterStatInfo>();
        // An unknown villager, or one without a stat today, hides each item; otherwise both the
        // place and the activity have to match.
        item->SetActive(figure && today && today->PlaceName == placeName &&
                        today->StatName == figure->CharacterStatName);
    }
}
