#include "village/ShowGameSceanImformation.h"

#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "village/CharacterManager.h"
#include "village/letters/LetterBox.h"

COMPONENT(ShowGameSceanImformation)

void ShowGameSceanImformation::EachStep() {
    if (informType == ShowGameSceanInformType::好感度) {
        const auto villager = CharacterManager::Instance()->GetCharacter(CharacterName);
        TargetText->text = villager ? std::to_string(villager->Relationship) : "";
        return;
    }
    // Notes and parcels do not arrive yet.
    const std::size_t count = informType == ShowGameSceanInformType::今日信件数量
                                  ? LetterBox::Instance()->TodayLettersStack.size()
                                  : 0;
    if (count == 0) TargetObject->SetActive(false);
    TargetText->text = std::to_string(count);
}
