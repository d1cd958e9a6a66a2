/*
 * Loads the table of what is said and done at the icons of the village, and answers from it.
 * Loading builds each activity from nested rows and throws an XmlError where a row contradicts the
 * program, so that mistakes show then and not in the middle of a talk. Later GetActivity hands out
 * a copy fitted to the level of friendship and to the day, and DoActivity carries out what was
 * chosen; the speech reaches it through a pointer set while loading. CheckVillager asks the
 * CharacterManager, so the villagers have to be known before the table is loaded.
 */
#include "village/WorldActivities.h"

#include "base/XmlElement.h"
#include "speech/DialogeManeger.h"
#include "village/Activity.h"
#include "village/ActivityWords.h"
#include "village/people/CharacterManager.h"
#include "village/people/Errands.h"
#include "village/people/Occasion.h"

#include <algorithm>

namespace {

// What an option carries when it leads to no action; ReadOption then asks for nobody to do it.
const std::string Nothing = "无";
constexpr std::size_t MostOptions = 3;

// Names, requests and what the class is ready for are all that a line can be filled in with.
std::string ReadWord(const XmlElement& row) {
    std::string word = row.Text();
    // Each opening bracket is looked at in turn, the search going on one place after the last. In
    // "A[玩家名]B[x]" the first passes and the second throws.
    for (std::size_t open = 0; (open = word.find('[', open)) != std::string::npos; ++open) {
        const std::string filled = word.substr(open);
        // The request is compared without a closing bracket, because its name follows the colon;
        // the other two have to match whole.
        if (!filled.starts_with("[玩家名]") && !filled.starts_with("[委托：") &&
            !filled.starts_with("[班级去处]"))
            throw XmlError("cannot fill in " + filled);
    }
    return word;
}

WorldSingleOption ReadOption(const XmlElement& row) {
    WorldSingleOption option{row.Get("OptionTitle"), row.Text(), row.Get<int>("ActionConsum"),
                             row.Get<int>("MoneyConsum")};
    // A Gain in the table wins. Without one, the text is worked out from what the activity is
    // known to give.
    option.Gain = row.Has("Gain")
                      ? row.Get("Gain")
                      : Gift::Tell(World::Current().Get<ActivityWords>().GainsWith(option.OptionDecritp));
    // These are the two places where DoActivity looks for a doer, so the test and DoActivity have
    // to change together.
    if (option.OptionDecritp != Nothing && !Activity::Find(option.OptionDecritp) &&
        !Errands::DoneBy(option.OptionDecritp))
        throw XmlError("leads to \"" + option.OptionDecritp + "\", which nobody can do");
    return option;
}

void CheckOptions(const ActivityDetail& detail) {
    const auto& options = detail.worldOptionList;
    if (options.size() > MostOptions) throw XmlError("has more options than the box has rows");
    // One option must cost neither strength nor money. Two options that cost 1 strength and 5
    // money would be refused; a third that costs nothing makes them valid. A talk without options
    // passes.
    const bool hasWayOut = std::ranges::any_of(options, [](const WorldSingleOption& option) {
        return option.ActionPointConsum <= 0 && option.MoneyConsum <= 0;
    });
    if (!options.empty() && !hasWayOut) throw XmlError("leaves a tired and poor teacher without a choice");
}

ActivityDetail ReadDetail(const XmlElement& row) {
    ActivityDetail detail{.ActivityName = row.Get("Name")};
    if (row.Has("RelationShip")) {
        detail.IsRelationship = row.Get<bool>("IsRelationShip");
        detail.RelationShipLevel = row.Get<int>("RelationShip");
    }
    // There is room for one such word; of several rows the last one stays.
    for (const XmlElement& word : row.All("FirstTimeMeet")) detail.FirstTimeMeetWord = ReadWord(word);
    for (const XmlElement& line : row.All("Content")) detail.DialogueContentList.push_back(ReadWord(line));
    if (detail.DialogueContentList.empty()) throw XmlError("says nothing");
    row.ForEach("Option",
                [&](const XmlElement& each) { detail.worldOptionList.push_back(ReadOption(each)); });
    CheckOptions(detail);
    return detail;
}

OccasionWord ReadOccasion(const XmlElement& row) {
    OccasionWord word{row.Get("Activity"), row.Get("When"), ReadWord(row)};
    // A misspelt occasion would otherwise just keep its words from ever being said.
    if (!Occasion::Exists(word.Occasion))
        throw XmlError("waits for \"" + word.Occasion + "\", which never comes");
    return word;
}

// A villager must exist, have something to say as a friend of each level, and leave room for the next step.
void CheckVillager(const WorldActivity& activity) {
    const auto villager = CharacterManager::Instance()->GetCharacter(activity.WorldActivityName);
    if (!villager) throw XmlError("is about \"" + activity.WorldActivityName + "\", whom nobody knows");
    if (!villager->IsFavorite) return;
    for (const ActivityDetail& detail : activity.activityDetails) {
        // Strictly fewer than the box holds, because OfferCloserFriendship in VillageIcons.cpp may
        // add an option of its own.
        if (detail.worldOptionList.size() >= MostOptions)
            throw XmlError("leaves no room to become friends in " + detail.ActivityName);
        // Levels start at 0, before the first step, and include the last one. With three entries
        // in FetterList, the levels 0 to 3 are tried.
        for (std::size_t level = 0; level <= villager->CharacterFetters->FetterList.size(); ++level) {
            if (!activity.GetActivityDetail(detail.ActivityName, static_cast<int>(level)))
                throw XmlError("says nothing to a friend of level " + std::to_string(level));
        }
    }
}

} // namespace

void WorldActivities::LoadWorldActivitiesSetting() {
    // Emptied first, so that loading again does not double the list.
    WorldActivityList.clear();
    // Set before the table is opened, so that the speech has its way back here even when the table
    // cannot be found.
    DialogeManeger::DoActivity = DoActivity;
    const std::optional<XmlElement> table = XmlElement::LoadXml("WorldActivitiesSetting");
    if (!table) return;
    table->ForEach("WorldActivity", [&](const XmlElement& row) {
        WorldActivity activity{row.Get("Name"), row.Get<TalkingIconType>("TalkingIconType"), {}};
        row.ForEach("Activity",
                    [&](const XmlElement& each) { activity.activityDetails.push_back(ReadDetail(each)); });
        row.ForEach("Occasion",
                    [&](const XmlElement& each) { activity.occasionWords.push_back(ReadOccasion(each)); });
        // Checked when all rows of the activity are read, and before it joins the list, so that a
        // villager who fails the check does not get in.
        if (activity.talkingIconType == TalkingIconType::Character) CheckVillager(activity);
        WorldActivityList.push_back(std::move(activity));
    });
}

std::optional<ActivityDetail> WorldActivities::GetActivity(TalkingIconType iconType, const std::string& Name,
                                                           const std::string& ActivityName) const {
    // Name and kind must both fit; a row with the same name but another kind of icon is passed
    // over.
    const auto activity = std::ranges::find_if(WorldActivityList, [&](const WorldActivity& each) {
        return each.WorldActivityName == Name && each.talkingIconType == iconType;
    });
    if (activity == WorldActivityList.end()) {
        engine::log::Error("没有找到相应内容！" + Name + " " + ActivityName);
        return std::nullopt;
    }
    const auto villager = CharacterManager::Instance()->GetCharacter(Name);
    // Only villagers with a friendship have a level. Everyone and everything else is asked for at
    // level 0.
    const bool isFriend = iconType == TalkingIconType::Character && villager && villager->CharacterFetters;
    const ActivityDetail* detail =
        activity->GetActivityDetail(ActivityName, isFriend ? villager->CharacterFetters->CurrentLevel : 0);
    if (!detail) return std::nullopt;
    // Copied before the words of the day are added, or they would stay in the table and pile up
    // with each talk. Several occasions can fall on one day, and each adds its word after the
    // usual lines.
    ActivityDetail today = *detail;
    for (const OccasionWord& each : activity->occasionWords) {
        if (each.ActivityName == ActivityName && Occasion::IsToday(each.Occasion))
            today.DialogueContentList.push_back(each.Word);
    }
    return today;
}

void WorldActivities::DoActivity(const std::string& ActivityName) {
    // An operation of Activity goes before an errand of the same name. It runs on a temporary
    // Activity, so nothing can be kept in that object from one call to the next.
    if (const Activity::Operation operation = Activity::Find(ActivityName)) return (Activity().*operation)();
    // What needs no rule of its own is a row of the errands.
    if (Errands::DoneBy(ActivityName)) Errands::Do(ActivityName);
}
