/*
 * Prepares a place once it has been made and fades its people and icons while somebody speaks.
 * SetGameScean passes the day's state on to the buttons, labels and greetings below the place.
 * EachStep then moves one shared value, presence, towards 0 or 1 and writes it to the passers-by
 * and select icons as their alpha.
 */
#include "village/GameScean.h"

#include "engine/CanvasGroup.h"
#include "speech/StepsBack.h"
#include "ui/ScreenMusic.h"
#include "ui/UIPanelManager.h"
#include "village/LabelDisplayInfo.h"
#include "village/meetings/MeetStudentBtn.h"
#include "village/Passerby.h"
#include "village/RandomEventBtn.h"
#include "village/SelectIcon.h"
#include "village/Welcome.h"

#include <algorithm>
#include <string_view>

COMPONENT(GameScean)

namespace {

// A full fade takes twelve steps.
constexpr float ChangeInAStep = 1 / 12.0f;
constexpr std::string_view Morning = "早晨";

} // namespace

std::string GameScean::DisplayName() const {
    std::string name = PlaceName;
    // Removes each occurrence, so "教室早晨" becomes "教室". The search starts anew after each cut, and
    // a name without the word stays as it is.
    for (std::size_t at; (at = name.find(Morning)) != std::string::npos;) name.erase(at, Morning.size());
    return name;
}

void GameScean::SetGameScean() {
    for (RandomEventBtn* find : Object().GetAllBelow<RandomEventBtn>()) find->CheckTodayStat();
    // Meetings go by the display name, so they treat a place and its morning version alike, while
    // the labels below get the full PlaceName.
    for (MeetStudentBtn* meeting : Object().GetAllBelow<MeetStudentBtn>(true))
        meeting->CheckTodayStat(DisplayName());
    for (const Ref<LabelDisplayInfo>& label : LabelDisplayInfoList) label->DetaimineLabelStat(PlaceName);
    UIPanelManager::Instantce->CloseVisitStudentPanel();
    for (Welcome* welcome : Object().GetAllBelow<Welcome>()) welcome->Greet();
}

void GameScean::SetSceanMusic() {
    auto* music = Object().Get<ScreenMusic>();
    if (!music) return;
    // Disabled has to come first, so that the music ends up switched on.
    music->Disabled();
    music->Enabled();
}

// Whoever speaks has come to the front, and the others leave the stage to him.
void GameScean::EachStep() {
    const float goal = StepsBack::IsStageTaken() ? 0.0f : 1.0f;
    // At rest nothing is searched or written, which spares the walk through all objects in each
    // step.
    if (presence == goal) return;
    // MoveTowards works on vectors, so presence travels in x and y stays 0. It stops at the goal,
    // which lets the comparison above succeed.
    presence = engine::MoveTowards({presence, 0}, {goal, 0}, ChangeInAStep).x;
    const auto fade = [this](const Component* each) {
        each->Object().GetOrAdd<engine::CanvasGroup>().alpha = presence;
    };
    std::ranges::for_each(Object().GetAllBelow<SelectIcon>(), fade);
    std::ranges::for_each(Object().GetAllBelow<Passerby>(), fade);
}
