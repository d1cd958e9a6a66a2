#include "village/ShowGameSceanImformation.h"

#include "engine/Text.h"
#include "pupils/StudentAndCourseManager.h"
#include "village/letters/LetterBox.h"
#include "village/people/CharacterManager.h"

COMPONENT(ShowGameSceanImformation)

namespace {

std::size_t CountOf(ShowGameSceanInformType what) {
    switch (what) {
    case ShowGameSceanInformType::今日信件数量:
        return LetterBox::Instance()->TodayLettersStack.size();
    case ShowGameSceanInformType::今日笔记数量:
        return CharacterManager::Instance()->TodayNoteList.size();
    case ShowGameSceanInformType::包裹:
        return StudentAndCourseManager::Instance()->studentAndCourseData.todayOrderTeachItemName.size();
    default:
        return 0;
    }
}

} // namespace

void ShowGameSceanImformation::EachStep() {
    if (informType == ShowGameSceanInformType::好感度) {
        const auto villager = CharacterManager::Instance()->GetCharacter(CharacterName);
        TargetText->text = villager ? std::to_string(villager->Relationship) : "";
        return;
    }
    const std::size_t count = CountOf(informType);
    if (count == 0) TargetObject->SetActive(false);
    TargetText->text = std::to_string(count);
}
