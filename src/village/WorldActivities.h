#pragma once

#include "engine/World.h"
#include "speech/WorldActivity.h"

#include <optional>
#include <string>
#include <vector>

// What can be talked about and done at the icons of the village.
class WorldActivities : public engine::Service {
public:
    explicit WorldActivities(engine::World&) {}

    static WorldActivities* Instance() { return &engine::World::Current().Get<WorldActivities>(); }

    std::vector<WorldActivity> WorldActivityList;

    void LoadWorldActivitiesSetting();
    // What is talked about at an icon of the village today; nothing, with a line in the log, when the table
    // lacks it.
    std::optional<ActivityDetail> GetActivity(TalkingIconType iconType, const std::string& Name,
                                              const std::string& ActivityName) const;
    // Does what a talk led to.
    static void DoActivity(const std::string& ActivityName);
};
