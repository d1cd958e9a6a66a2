// The teaching tools and policies that the teacher has, is offered, and loses again.

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIManager.h"

#include <algorithm>

namespace {

// Gives the first match, or null when no entry has that name. The member pointer lets tools and
// policies share the search.
template<class List>
typename List::value_type FindByName(const List& list, const std::string& name, auto member) {
    const auto found = std::ranges::find_if(list, [&](const auto& each) { return (*each).*member == name; });
    return found == list.end() ? nullptr : *found;
}

// Eight of twelve offers are common tools, three are rare ones, one is the best there is.
Rarity DrawRarity() {
    std::vector<Rarity> rarities(8, Rarity::Normal);
    rarities.insert(rarities.end(), 3, Rarity::Rare);
    rarities.push_back(Rarity::Epic);
    return Expand::GetStaticRandomOne(rarities);
}

} // namespace

std::shared_ptr<CommanderCard>
CardGameManager::GetCommanderCardByNameInAllCommander(const std::string& name) const {
    // Searches every tool of the game; GetCommanderCardByName looks only among those the teacher
    // has.
    return FindByName(AllCommanders, name, &CommanderCard::CommanderCardName);
}

std::shared_ptr<CommanderCard> CardGameManager::GetCommanderCardByName(const std::string& name) const {
    return FindByName(MyCommanders, name, &CommanderCard::CommanderCardName);
}

bool CardGameManager::CheckCommanderIsUnlock(const std::string& name) const {
    const auto tool = GetCommanderCardByNameInAllCommander(name);
    // Either way is enough: the tool's own state, or its name among the unlocked ones saved with
    // the course data.
    if (tool && tool->commmanderCardStat == CommmanderCardStat::Unlock) return true;
    const auto& ordered = StudentAndCourseManager::Instance()->studentAndCourseData.UnlockCommanders;
    return std::ranges::find(ordered, name) != ordered.end();
}

bool CardGameManager::CheckAllCommanderIsUnlock() const {
    return std::ranges::all_of(
        AllCommanders, [this](const auto& tool) { return CheckCommanderIsUnlock(tool->CommanderCardName); });
}

int CardGameManager::CaculateCurrentCommander() const {
    // A tool with the Viod entry takes no place.
    return static_cast<int>(std::ranges::count_if(
        MyCommanders, [](const auto& tool) { return tool->CommanderEntry != CommanderCardEntry::Viod; }));
}

bool CardGameManager::CheckCommanderIsFull(const CommanderCard& tool) const {
    // With room for 5, and 5 ordinary tools and 2 Viod ones held, another ordinary tool is refused
    // while another Viod one still fits.
    return tool.CommanderEntry != CommanderCardEntry::Viod &&
           CaculateCurrentCommander() >= Today::Instance()->gameConst.MaxCommanderCapacityTotal();
}

CommanderCardEntry CardGameManager::getRandomCardEntry() {
    using enum CommanderCardEntry;
    // Repeats are weights: of seven chances Rainbow has three, Mutiply two, Viod and Replay one
    // each.
    return Expand::GetStaticRandomOne(std::vector{Mutiply, Rainbow, Rainbow, Mutiply, Rainbow, Viod, Replay});
}

CommanderCards CardGameManager::GetToolsToHave() const {
    CommanderCards free;
    for (const auto& tool : AllCommanders) {
        const std::string& name = tool->CommanderCardName;
        // Leaves out the tool in today's catalogue as well, so a reward cannot offer what already
        // lies on the desk.
        if (CheckCommanderIsUnlock(name) && name != beikeData.CommanderCardName && !CheckHasCommander(name))
            free.push_back(tool);
    }
    return free;
}

// Draws a rarity for each place and then a tool of that rarity. The result is complete or empty,
// so a caller that needs tools has to ask again, as Reward::DrawTools does.
CommanderCards CardGameManager::GetCommanderCard(int count) {
    CommanderCards free = GetToolsToHave();
    CommanderCards offer;
    for (int i = 0; i < count; ++i) {
        const Rarity rarity = DrawRarity();
        CommanderCards candidates;
        std::ranges::copy_if(free, std::back_inserter(candidates),
                             [=](const auto& tool) { return tool->CommanderRarity == rarity; });
        if (const auto tool = Expand::GetStaticRandomOne(candidates)) {
            offer.push_back(tool);
            // Keeps one tool from filling two places of the same offer.
            std::erase(free, tool);
        }
    }
    // A rarity without candidates left a place open.
    if (static_cast<int>(offer.size()) < count) return {};

    // The chance of a special entry. The entry is written to the catalogue's own tool, so a new
    // offer overwrites what an earlier one had set there.
    const float rate = Today::Instance()->gameConst.BaseGererateSpecialCommanderRateTotal();
    for (const auto& tool : RandomTool::StaticRandomOutFromList(offer, count))
        tool->SetCommanderEntry(RandomTool::CheckStaticRandom(rate) ? getRandomCardEntry()
                                                                    : CommanderCardEntry::None);
    return RandomTool::StaticRandomOutFromList(offer, count);
}

bool CardGameManager::AddCommander(const std::shared_ptr<CommanderCard>& tool) {
    if (!tool) return false;
    if (CheckCommanderIsFull(*tool)) {
        UIManager::Instance()->ShowWarning("教学工具已满！");
        return false;
    }
    // The tool is already among the teacher's own when its event runs, so an effect that looks
    // through MyCommanders finds it.
    MyCommanders.push_back(tool);
    tool->OnGainEvent();
    return true;
}

// Adds a tool without asking for room. Effects marked DontNeedLoad are skipped, because what they
// changed was saved with the game.
void CardGameManager::AddCommanderImmediatly(const std::shared_ptr<CommanderCard>& tool) {
    if (!tool) return;
    MyCommanders.push_back(tool);
    if (tool->effectSaverType == CommanderEffectSaverType::NeedLoad) tool->OnGainEvent();
}

// Taken by value: a reference into MyCommanders would no longer name this tool after the erase,
// yet the message below still reads it.
void CardGameManager::RemoveCommander(std::shared_ptr<CommanderCard> tool) {
    if (!Owns(tool)) return;
    tool->OnLoseEvent();
    std::erase(MyCommanders, tool);
    OnRemoveCommanders.Invoke(
        Expand::CombineStrInfo("RemoveCommander", tool->CommanderCardName, std::to_string(tool->Value)));
}

std::shared_ptr<Artifact> CardGameManager::GetArtifactByName(const std::string& name) const {
    const auto policy = FindByName(allArtifacts, name, &Artifact::ArtifactName);
    if (!policy) engine::log::Warning("找不到对应的神器:" + name);
    return policy;
}

std::shared_ptr<Artifact> CardGameManager::GetArtifactThatDontHave() const {
    Artifacts others;
    std::ranges::copy_if(allArtifacts, std::back_inserter(others), [this](const auto& policy) {
        // Compares pointers, which works because myArtifact shares its objects with allArtifacts.
        return std::ranges::find(myArtifact, policy) == myArtifact.end();
    });
    return Expand::GetRandomOne(others);
}

// Shows the warning itself, so ask only when a policy is really about to be added.
bool CardGameManager::HasRoomForArtifact() const {
    if (static_cast<int>(myArtifact.size()) < ArtifactNum) return true;
    UIManager::Instance()->ShowWarning("当前最多拥有" + std::to_string(ArtifactNum) + "个教学方针");
    return false;
}

// The policy must not be null. Room is checked again here, for callers that did not ask before.
bool CardGameManager::GainArtifact(const std::shared_ptr<Artifact>& policy) {
    if (!HasRoomForArtifact()) return false;
    myArtifact.push_back(policy);
    policy->OnGainEvent();
    return true;
}

void CardGameManager::LoadArtifact(const std::string& name, int daysLeft) {
    if (!HasRoomForArtifact()) return;
    const auto policy = FindByName(allArtifacts, name, &Artifact::ArtifactName);
    if (!policy) return engine::log::Warning("DontFindArtifact" + name);
    // Set before the gain event, so an effect that reads the days sees the saved number.
    policy->CurrentExistDay = daysLeft;
    myArtifact.push_back(policy);
    if (policy->effectSaverType == CommanderEffectSaverType::NeedLoad) policy->OnGainEvent();
}

void CardGameManager::ArtifactDayPass() {
    // Ended policies are collected first, since erasing from myArtifact inside the loop over it
    // would invalidate the iteration. A policy with 1 day left falls to 0 and ends; one with 2
    // stays.
    Artifacts ended;
    for (const auto& policy : myArtifact) {
        if (--policy->CurrentExistDay <= 0) ended.push_back(policy);
    }
    for (const auto& policy : ended) {
        // Undoes the effect while the policy is still in the list, as RemoveCommander does for
        // tools.
        policy->OnLoseEvent();
        std::erase(myArtifact, policy);
        UIManager::Instance()->ShowNews("教学方针：" + policy->ArtifactName + "已失效！");
    }
}
