/*
 * Keeps the rows that show today's ideas. MissionDisplay makes a row from the template for a new
 * mission and drops it when the mission is done or forgotten. Each row shares the mission with
 * ClassEventManager and reads its count anew in every step, so nobody has to report progress.
 */
#include "day/missions/MissionDisplay.h"

#include "day/missions/Mission.h"
#include "engine/Template.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(SingleMissionDisplay)
COMPONENT(MissionDisplay)

void SingleMissionDisplay::SetSingleMissionDisplay(std::shared_ptr<const Mission> mission) {
    currentMission = std::move(mission);
    MissionInfo->SetText(currentMission->MissonInfo);
    LimitTime->SetText(std::to_string(currentMission->TimeLimit));
    MissionEffect->SetText(currentMission->GetMissionEffectStr());
    // Fills in the count now instead of leaving the template's text until the next step.
    EachStep();
    // Behind the title there is nobody to see it.
    if (Object().IsActive()) animator->ScaleIn();
}

void SingleMissionDisplay::EachStep() {
    // A row may take steps before it has been given a mission.
    if (!currentMission) return;
    Counttext->SetText("(" + std::to_string(currentMission->count) + "/" +
                       std::to_string(currentMission->countNeed) + ")");
}

void SingleMissionDisplay::DestroyMissionDisplay() {
    // A hidden row goes at once, since there is no fade to be seen.
    if (!Object().IsActive()) return Object().Destroy();
    Start(animator->FadeOutAndDestroy(0.3f));
}

void MissionDisplay::ShowMission(std::shared_ptr<const Mission> mission) {
    const auto shows = [&](const Ref<SingleMissionDisplay>& row) {
        return row && row->currentMission == mission;
    };
    // Showing the same mission object twice leaves one row. Here the pointer decides, in
    // RemoveMission the name.
    if (std::ranges::any_of(SingleMissionDisplays, shows)) return;
    auto& row = SingleMissionDisplayPrefab->Make<SingleMissionDisplay>(*content);
    // Filled before it enters the list, because RemoveMission reads currentMission of the listed
    // rows without asking whether it is set.
    row.SetSingleMissionDisplay(std::move(mission));
    SingleMissionDisplays.emplace_back(&row);
}

void MissionDisplay::RemoveMission(const Mission& mission) {
    const auto row = std::ranges::find_if(SingleMissionDisplays, [&](const Ref<SingleMissionDisplay>& each) {
        return each && each->currentMission->MissonName == mission.MissonName;
    });
    if (row == SingleMissionDisplays.end()) return;
    (*row)->DestroyMissionDisplay();
    // Off the list while it may still be fading, so the same idea can get a fresh row meanwhile.
    SingleMissionDisplays.erase(row);
}
