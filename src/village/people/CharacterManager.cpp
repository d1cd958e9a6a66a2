/*
 * Holds the villagers and decides for a day who is out, where, and who asks for something.
 * DetaimineTodayCharacterStat clears the old requests, then either shows everybody or goes by
 * rank: a festival first, then a few requests, then chance. Init reads the people and hands other
 * parts of the game small functions that look a villager up by name. A thought left here during a
 * talk is said once the talk has ended.
 */
#include "village/people/CharacterManager.h"

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "engine/NumberText.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "village/GameSceanManager.h"
#include "village/WorldActivities.h"

#include <algorithm>

COMPONENT(CharacterManager)

namespace {

using People = std::vector<std::shared_ptr<Character>>;

// The states of that kind, in the order of the table.
std::vector<CharacterStat> StatesOf(const Character& villager, std::string_view key) {
    std::vector<CharacterStat> states;
    std::ranges::copy_if(villager.CharacterMainPlace.CharacterStatList, std::back_inserter(states),
                         [&](const CharacterStat& state) { return state.Key() == key; });
    return states;
}

// Chance decides on all other days.
void ExpectWorkers(bool areThere) {
    GameSceanManager::Instance()->randomLabelList.push_back({"工人", areThere});
}

// Where several states name today's festival, the last one stands. The answer is read from
// CurrentCharacterStat itself, so the caller must have emptied it, or yesterday's state would pass
// for a festival.
bool HasFestival(Character& villager) {
    const std::string festival = engine::NameOf(Today::Instance()->Timer.TodayFestival);
    for (const CharacterStat& state : StatesOf(villager, "EventDay")) {
        if (state.Value() == festival) villager.CurrentCharacterStat = state;
    }
    return villager.CurrentCharacterStat.has_value();
}

} // namespace

void CharacterManager::Init() {
    LoadCharacter();
    WorldActivities::Instance()->LoadWorldActivitiesSetting();
    DialogeManeger::Instance()->TalkedToVillager = {this, [this](const std::string& name) {
                                                        SayThoughtAfterTalk();
                                                        Today::Instance()->BroadcastMissionEvent(
                                                            "和npc对话:" + name);
                                                    }};
    DialogeManeger::FavouriteRelationship = [](const std::string& name) -> std::optional<int> {
        const auto villager = Instance()->GetCharacter(name);
        if (!villager || !villager->IsFavorite) return std::nullopt;
        return villager->Relationship;
    };
    // Gives how many favourites have reached 100 and how many favourites there are: two out of
    // five gives (2, 5).
    AchivementManager::Counters["博爱"] = [] {
        int friends = 0, all = 0;
        for (const auto& villager : Instance()->CharacterList) {
            all += villager->IsFavorite;
            friends += villager->IsFavorite && villager->Relationship >= 100;
        }
        return std::pair(friends, all);
    };
    DialogeManeger::TodaysRequest = [](const std::string& name) -> std::optional<std::string> {
        const auto& requests = Instance()->TodayDelegate;
        const auto request = std::ranges::find(requests, name, &CharacterDelegate::CharacterName);
        if (request == requests.end()) return std::nullopt;
        return request->NeedStr;
    };
}

std::shared_ptr<Character> CharacterManager::GetCharacter(const std::string& name) const {
    const auto found =
        std::ranges::find(CharacterList, name, [](const auto& each) { return each->characterName; });
    return found == CharacterList.end() ? nullptr : *found;
}

void CharacterManager::SayThoughtAfterTalk() {
    // The exchange empties the thought before it is said, so a second call says nothing.
    if (!ThoughtAfterTalk.empty()) SayAside(std::exchange(ThoughtAfterTalk, ""));
}

void CharacterManager::CheckAchivement() {
    // Villagers who aren't favourites don't hold the achievement back.
    const bool isFriendOfAll = std::ranges::all_of(CharacterList, [](const auto& villager) {
        return !villager->IsFavorite || villager->Relationship >= 100;
    });
    if (isFriendOfAll) AchivementManager::Instance()->DoAchivement("博爱");
}

void CharacterManager::DetaimineTodayCharacterStat() {
    TodayDelegate.clear();
    TodayNoteList.clear();
    const TimeSystem& calendar = Today::Instance()->Timer;
    if (calendar.Year == 1 && calendar.Day == 1) {
        ShowEverybody();
    } else {
        SendEverybodySomewhere();
    }
}

// A new teacher or a new class finds the whole village out of doors, and the printworks short of hands, as
// the first letter says.
void CharacterManager::ShowEverybody() {
    for (const auto& villager : CharacterList) {
        for (const CharacterStat& state : StatesOf(*villager, "Random"))
            villager->CurrentCharacterStat = state;
    }
    ExpectWorkers(true);
}

void CharacterManager::SendEverybodySomewhere() {
    People free;
    for (const auto& villager : CharacterList) {
        villager->CurrentCharacterStat.reset();
        if (!HasFestival(*villager)) free.push_back(villager);
    }
    Expand::Shuffle(free);
    std::vector<std::string> requests;
    // One stands here three times out of five, so a single request is the most likely.
    const int asking = Expand::GetRandomOne(std::vector{0, 1, 1, 1, 2});
    for (const auto& villager : RandomTool::RandomOutFromList(free, asking)) {
        const auto wishes = StatesOf(*villager, "Delegate");
        // Somebody drawn who has nothing to ask for stays among the free, so the day may bring
        // fewer requests than were drawn.
        if (wishes.empty()) continue;
        villager->CurrentCharacterStat = Expand::GetRandomOne(wishes);
        requests.push_back(villager->CurrentCharacterStat->Value());
        // Otherwise the round of chance below would replace the state that goes with the request.
        std::erase(free, villager);
    }
    for (const auto& villager : free) {
        for (const CharacterStat& state : StatesOf(*villager, "Random")) {
            // "Random：0.8" sends the villager out when the draw is below 0.8; a value that can't
            // be read counts as 0. Every state writes the result anew, so the last one in the
            // table decides.
            const double chance = engine::ReadNumber<double>(state.Value()).value_or(0);
            const bool isThere = GetWorld().Get<engine::Random>().Value() < chance;
            villager->CurrentCharacterStat = isThere ? std::optional(state) : std::nullopt;
        }
    }
    // The errands are asked only now, when it is settled where everybody is.
    for (const std::string& request : requests) {
        Ask(request);
        // He has sent them home himself.
        if (request == "何厂长要帮忙") ExpectWorkers(false);
    }
}
