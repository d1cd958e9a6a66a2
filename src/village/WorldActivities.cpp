#include "village/WorldActivities.h"

#include "base/XmlElement.h"
#include "speech/DialogeManeger.h"
#include "village/Activity.h"
#include "village/TalkingIcon.h"

#include <algorithm>

namespace {

const std::string Nothing = "无";

WorldSingleOption ReadOption(const XmlElement& row) {
    WorldSingleOption option{row.Get("OptionTitle"), row.Text(), row.Get<int>("ActionConsum"),
                             row.Get<int>("MoneyConsum")};
    if (option.OptionDecritp != Nothing && !Activity::Find(option.OptionDecritp))
        throw XmlError("leads to \"" + option.OptionDecritp + "\", which nobody can do");
    return option;
}

ActivityDetail ReadDetail(const XmlElement& row) {
    ActivityDetail detail{.ActivityName = row.Get("Name")};
    for (const XmlElement& word : row.All("FirstTimeMeet")) detail.FirstTimeMeetWord = word.Text();
    for (const XmlElement& line : row.All("Content")) detail.DialogueContentList.push_back(line.Text());
    if (detail.DialogueContentList.empty()) throw XmlError("says nothing");
    row.ForEach("Option",
                [&](const XmlElement& each) { detail.worldOptionList.push_back(ReadOption(each)); });
    return detail;
}

} // namespace

void WorldActivities::LoadWorldActivitiesSetting() {
    WorldActivityList.clear();
    DialogeManeger::DoActivity = DoActivity;
    const std::optional<XmlElement> table = XmlElement::LoadXml("WorldActivitiesSetting");
    if (!table) return;
    table->ForEach("WorldActivity", [&](const XmlElement& row) {
        WorldActivity activity{row.Get("Name"), row.Get<TalkingIconType>("TalkingIconType"), {}};
        row.ForEach("Activity",
                    [&](const XmlElement& each) { activity.activityDetails.push_back(ReadDetail(each)); });
        WorldActivityList.push_back(std::move(activity));
    });
}

const ActivityDetail* WorldActivities::GetActivity(TalkingIconType iconType, const std::string& Name,
                                                   const std::string& ActivityName) const {
    for (const WorldActivity& activity : WorldActivityList) {
        if (activity.WorldActivityName != Name || activity.talkingIconType != iconType) continue;
        const auto detail =
            std::ranges::find(activity.activityDetails, ActivityName, &ActivityDetail::ActivityName);
        if (detail != activity.activityDetails.end()) return &*detail;
    }
    engine::log::Error("没有找到相应内容！" + Name + " " + ActivityName);
    return nullptr;
}

void WorldActivities::DoActivity(const std::string& ActivityName) {
    if (const Activity::Operation operation = Activity::Find(ActivityName)) (Activity().*operation)();
}
