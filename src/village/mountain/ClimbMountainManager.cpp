/*
 * Loads the mountain's options and events from one XML table and finds them again by name. Options
 * are read first, because each event stores shared pointers to the option records it offers.
 * Branches lead the other way, from options to events by name, so they can be checked only when
 * both lists are full. A lookup that finds nothing writes to the log and returns null, which
 * callers have to expect.
 */
#include "village/mountain/ClimbMountainManager.h"

#include "base/XmlElement.h"
#include "engine/Resources.h"

#include <algorithm>

COMPONENT(ClimbMountainManager)

void ClimbMountainManager::Init() {
    TodayExtraAction = 0;
    LoadClimbMountainEvent();
}

void ClimbMountainManager::LoadClimbMountainEvent() {
    // Clearing first keeps a second load from doubling the records. Pointers from
    // GetClimbEventByName point into this vector, so they must not be kept across a load, while
    // options live on as long as someone shares them.
    AllClimbMountainEvent.clear();
    AllClimbEventOptionList.clear();
    const std::optional<XmlElement> table = XmlElement::LoadXml("ClimbMountainEventSetting");
    if (!table) return;
    table->ForEach("OptionInfo", [this](const XmlElement& row) {
        ClimbEventOption option{
            row.Get("OptionName"), row.Get("DisplayName"), row.Get<int>("OptionConsum"), {}};
        for (const XmlElement& branch : row.All("EventBranchName"))
            option.climbEventBranches.push_back({branch.Get("eventName"), branch.Get<int>("rate")});
        AllClimbEventOptionList.push_back(std::make_shared<const ClimbEventOption>(std::move(option)));
    });
    table->ForEach("ClimbMountainEvent", [this](const XmlElement& row) {
        ClimbMountainEvent event{.EventRepeatable = row.Get<bool>("EventRepeatable"),
                                 .Image = row.Get("Image"),
                                 .EventName = row.Get("EventName"),
                                 .EventContent = row.Get("EventContent"),
                                 .Distance = row.Get<float>("Distance"),
                                 .EventEffect = row.Get("EventEffect")};
        for (const XmlElement& option : row.All("Option")) {
            // An unknown option is logged by the lookup and left out, which also changes the
            // layout: the panel shows two options left and right, but a single one in the middle.
            if (auto found = getClimbEventOptionByName(option.Text()))
                event.options.push_back(std::move(found));
        }
        AllClimbMountainEvent.push_back(std::move(event));
    });
    checkAllClimbEvent();
}

std::shared_ptr<const ClimbEventOption>
ClimbMountainManager::getClimbEventOptionByName(const std::string& name) const {
    const auto found = std::ranges::find(AllClimbEventOptionList, name,
                                         [](const auto& option) { return option->OptionName; });
    if (found != AllClimbEventOptionList.end()) return *found;
    engine::log::Error("缺少ClimhEventOption" + name);
    return nullptr;
}

const ClimbMountainEvent* ClimbMountainManager::GetClimbEventByName(const std::string& name) const {
    const auto found = std::ranges::find(AllClimbMountainEvent, name, &ClimbMountainEvent::EventName);
    if (found != AllClimbMountainEvent.end()) return &*found;
    engine::log::Error("缺少ClimbEvent" + name);
    return nullptr;
}

// Only reports: a branch to an event that does not exist stays in its option.
void ClimbMountainManager::checkAllClimbEvent() const {
    for (const auto& option : AllClimbEventOptionList) {
        for (const ClimbEventBranch& branch : option->climbEventBranches) {
            if (!checkEventExist(branch.PossibleBranch))
                engine::log::Error("缺少事件:" + branch.PossibleBranch);
        }
    }
}

// The same search as GetClimbEventByName, without its log line, so that a missing branch is
// reported once.
bool ClimbMountainManager::checkEventExist(const std::string& name) const {
    return std::ranges::find(AllClimbMountainEvent, name, &ClimbMountainEvent::EventName) !=
           AllClimbMountainEvent.end();
}

SpritePointer ClimbMountainManager::GetClimbMountainImg(const std::string& name) const {
    return GetWorld().Get<engine::Resources>().LoadSprite("ArtsResources/ClimbMountImg/" + name);
}
