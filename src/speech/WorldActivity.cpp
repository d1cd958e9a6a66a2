/*
 * Finds a talk by its name and the level of friendship.
 */
#include "speech/WorldActivity.h"

#include "engine/Log.h"

#include <algorithm>

const ActivityDetail* WorldActivity::GetActivityDetail(const std::string& ActivityName,
                                                       int RelationshipLevel) const {
    // The first match in list order wins: a detail for everybody that stands before one of the
    // same name for level 3 hides it.
    const auto found = std::ranges::find_if(activityDetails, [&](const ActivityDetail& detail) {
        return detail.ActivityName == ActivityName &&
               (!detail.IsRelationship || detail.RelationShipLevel == RelationshipLevel);
    });
    if (found != activityDetails.end()) return &*found;
    engine::log::Error("找不到相应内容！" + WorldActivityName + " " + ActivityName);
    return nullptr;
}
