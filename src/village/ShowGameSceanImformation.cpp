#include "village/ShowGameSceanImformation.h"

#include "engine/Text.h"
#include "pupils/StudentAndCourseManager.h"
#include "village/CharacterManager.h"
#include "village/letters/LetterBox.h"

COMPONENT(ShowGameSceanImformation)

namespace {

std::size_t CountWhatWaits(ShowGameSceanInformType type) {
    if (type == ShowGameSceanInformType::今日信件数量) return LetterBox::Instance()->TodayLettersStack.size();
    if (type == ShowGameSceanInformType::包裹)
        return StudentAndCourseManager::Instance()->studentAndCourseData.todayOrderTeachItemName.size();
    // Notes do not arrive yet.
    return 0;
}

} // namespace

void ShowGameSceanImformation::EachStep() {
    if (informType == ShowGameSceanInformType::好感度) {
        const auto villager = CharacterManager::Instance()->GetCharacter(CharacterName);
        TargetText->text = villager ? std::to_string(villager->Relationship) : "";
        return;
    }
    const std::size_t count = CountWhatWaits(informType);
    if (count == 0) TargetObject->SetActive(false);
    TargetText->text = std::to_string(count);
}
