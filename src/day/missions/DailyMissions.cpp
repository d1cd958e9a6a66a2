// The teacher's ideas for the day: they come in the morning, count what happens, and are gone at night.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "day/ClassEventManager.h"
#include "day/missions/MissionCompletePanel.h"
#include "day/missions/MissionDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/AsideStrip.h"
#include "speech/DialogeManeger.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

namespace {

// Thinks aloud, if there is something to say, and goes on.
void Think(const std::string& words, Action afterwards) {
    // Without words the next step runs at once, otherwise it is handed on to SayMyself.
    words.empty() ? afterwards() : SayMyself(words, std::move(afterwards));
}

// One after another, and not on top of what the player is looking at or the teacher thinks.
Routine Announce(std::shared_ptr<Mission> mission, bool isComplete) {
    const std::string panel = "MissionCompletePanel";
    // Looked at anew in each step. When two ideas wait together, the one that opens the panel
    // first makes CheckExistPanel hold back the other.
    while (!UIPanelManager::Instantce->IsVillageInSight() || UIManager::Instance()->CheckExistPanel(panel) ||
           DialogeManeger::Instance()->asideStrip->IsTelling())
        co_await NextStep();
    UIManager::Instance()->ShowPanel(panel, std::make_shared<MissionCompleteContext>(mission, isComplete));
}

} // namespace

void ClassEventManager::MissionInit() {
    AllMissions.clear();
    CurrentMissions.clear();
    // The second name of each pair is the field of Mission that the value goes to, so renaming a
    // field there means renaming it here.
    for (Mission& mission : ResourceManager::Instance()->ReadTable<Mission>(
             "MissonSettingJS", {{"MissionName", "MissonName"},
                                 {"MissonHappenType", "missonHappenType"},
                                 {"MissonCatogery", "missionCatogery"},
                                 {"MissionCondition", "Condition"},
                                 {"MissonConditionType", "missonConditionType"},
                                 {"CountNeed", "countNeed"}}))
        AllMissions.push_back(std::make_shared<Mission>(std::move(mission)));
    Today::Instance()->MissonEvent = {this, &ClassEventManager::CheckMisson};
}

// Old ideas go before the new one is chosen, so an idea that ran out tonight can be picked again
// without standing in the list twice.
void ClassEventManager::DayGone() {
    // Goes through a copy, because Forget takes the mission out of CurrentMissions during the
    // loop.
    for (const auto& mission : std::vector(CurrentMissions)) {
        // AddMission sets the limit to 1, so the next call brings it to 0 and the idea is gone
        // after one night.
        if (--mission->TimeLimit <= 0) Forget(*mission);
    }
    std::vector<std::shared_ptr<Mission>> fitting;
    std::ranges::copy_if(AllMissions, std::back_inserter(fitting), &Mission::CheckHappenCondition,
                         [](const auto& mission) -> const Mission& { return *mission; });
    // By what is to be done: "放学后去一趟印刷厂" stays the same idea in other words.
    NewMissionThisTurn = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents.TellOneOf(
        fitting, [](const auto& mission) { return mission->MissonInfo; });
    // With no pick the pointer is null, which both AddMission and ShowMissionContent pass over.
    AddMission(NewMissionThisTurn);
}

void ClassEventManager::AddMission(std::shared_ptr<Mission> mission) {
    if (!mission) return;
    // The missions are the same objects as in AllMissions and come back on later days. Without
    // this reset an idea once brought to 3/3 would return already done.
    mission->count = 0;
    mission->IsSuccess = false;
    mission->TimeLimit = 1;
    mission->MemeryList.clear();
    CurrentMissions.push_back(std::move(mission));
}

std::shared_ptr<Mission> ClassEventManager::GetMissionByName(const std::string& name) const {
    const auto found =
        std::ranges::find(AllMissions, name, [](const auto& mission) { return mission->MissonName; });
    // Null when no mission bears the name.
    return found == AllMissions.end() ? nullptr : *found;
}

void ClassEventManager::ShowMissionContent() {
    if (!NewMissionThisTurn) return;
    // The lambda keeps its own pointer, so it shows this idea even if NewMissionThisTurn has
    // changed by the time the thought is over.
    Think(NewMissionThisTurn->MyWord, {this, [this, mission = NewMissionThisTurn] {
                                           MissionDisplay::Instance->ShowMission(mission);
                                           Start(Announce(mission, false));
                                       }});
}

void ClassEventManager::CheckMisson(const std::string& event) {
    std::vector<std::string> parts = Expand::Split(event, ":");
    // Makes sure of two parts: an event without a colon gets an empty detail, and anything after a
    // second colon is dropped.
    parts.resize(2);
    // A copy again, since MissionComplete erases from the list.
    for (const auto& mission : std::vector(CurrentMissions)) {
        // The category has to be asked first. CheckCondition counts as it checks, and would
        // otherwise count events of another kind.
        if (mission->CheckCatogery(parts[0]) && mission->CheckCondition(parts[1])) MissionComplete(mission);
    }
}

// It is out of the list before anybody speaks, so it never pays twice.
void ClassEventManager::MissionComplete(std::shared_ptr<Mission> mission) {
    // std::erase returns how many it removed; 0 means the mission was finished or forgotten
    // before, and nothing more is paid.
    if (!mission || std::erase(CurrentMissions, mission) == 0) return;
    mission->IsSuccess = true;
    // The reward comes at once. The row in the corner and the announcement wait until the closing
    // thought is over.
    mission->DoEffect();
    Think(mission->EndWord, {this, [this, mission] {
                                 MissionDisplay::Instance->RemoveMission(*mission);
                                 Start(Announce(mission, true));
                             }});
}

void ClassEventManager::Forget(const Mission& mission) {
    // Found by address, not by name. While DayGone runs, its copy of the list still holds the
    // mission, so the reference stays good for the next line.
    std::erase_if(CurrentMissions, [&](const auto& each) { return each.get() == &mission; });
    MissionDisplay::Instance->RemoveMission(mission);
}
