/*
 * Writes the text of a badge anew at each step, and already at the first, so it follows changes
 * while the place is open. The informType chooses between a villager's affection, the conditions
 * for visits and a plain count. The first two are dealt with before CountOf is asked. Nothing is
 * stored between steps but the text and whether the target is shown.
 */
#include "village/ShowGameSceanImformation.h"

#include "calendar/Today.h"
#include "engine/Text.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/FameForVisits.h"
#include "teacher/Player.h"
#include "village/letters/LetterBox.h"
#include "village/people/CharacterManager.h"
#include "village/people/Occasion.h"

#include <algorithm>

COMPONENT(ShowGameSceanImformation)

namespace {

std::size_t CountOf(ShowGameSceanInformType what) {
    switch (what) {
    case ShowGameSceanInformType::今日信件数量:
        return LetterBox::Instance()->TodayLettersStack.size();
    case ShowGameSceanInformType::今日笔记数量:
        return CharacterManager::Instance()->OpenNotes().size();
    case ShowGameSceanInformType::包裹:
        return StudentAndCourseManager::Instance()->studentAndCourseData.todayOrderTeachItemName.size();
    case ShowGameSceanInformType::候诊人数:
        return static_cast<std::size_t>(std::ranges::count_if(
            StudentAndCourseManager::Instance()->GetCurretnGenerationStudent(),
            [](const auto& pupil) { return pupil->GetMedicalRecourd().NeedsTreatment(); }));
    // The kinds that are not counts would end here, with 0.
    default:
        return 0;
    }
}

// Parents open their doors to a good name, and on free days.
std::string WhatVisitsNeed() {
    std::string need;
    // Fame equal to FameForVisits is not yet enough, which is why the words say "过".
    if (Player::Instance()->Fame <= FameForVisits) need = "名声过" + std::to_string(FameForVisits);
    // From the day when none are left until the exam, only fame can stand in the way.
    if (Today::Instance()->Timer.DaysUntilExam() <= 0) return need;
    // Nobody has holidays who leaves school this year.
    return need + (need.empty() ? "" : "，") + (Occasion::IsToday("毕业班") ? "等下一届" : "放假时去");
}

} // namespace

void ShowGameSceanImformation::EachStep() {
    if (informType == ShowGameSceanInformType::好感度) {
        const auto villager = CharacterManager::Instance()->GetCharacter(CharacterName);
        // A name that belongs to no villager leaves the text empty.
        TargetText->text = villager ? std::to_string(villager->Relationship) : "";
        return;
    }
    if (informType == ShowGameSceanInformType::家访条件) {
        TargetText->text = WhatVisitsNeed();
        // Switches both ways: the badge goes when no condition is open and returns when one is.
        TargetObject->SetActive(!TargetText->text.empty());
        return;
    }
    const std::size_t count = CountOf(informType);
    // Only hides. Unlike the conditions for visits, a count that rises again does not switch the
    // target back on here.
    if (count == 0) TargetObject->SetActive(false);
    TargetText->text = std::to_string(count);
}
