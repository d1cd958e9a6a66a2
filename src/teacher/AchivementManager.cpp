/*
 * Loads the table of achievements, counts the reports of each by name and pays its reward when the
 * count is reached. A report enters through DoAchivement, which finds or begins the record and
 * either counts it up or marks it as reached; AchivementAchived then shows the notice and grants
 * the reward. Definitions and records are separate lists, joined by the name alone.
 */
#include "teacher/AchivementManager.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "teacher/BonusKeys.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(AchivementManager)

namespace {

// Rewards that are no lasting bonus.
constexpr std::string_view FameReward = "名声";
constexpr std::string_view NoReward = "无";

} // namespace

// Ties the key at the front of a reward to the field it raises. The table is built on the first
// call and shared after that. 每日灵感 is the one key here that raises a game rule and not a bonus of
// the teacher.
const BonusKeys& AchivementManager::Rewards() {
    static const BonusKeys rewards{
        {"营养价值", &BuffValue::营养价值},
        {"钓鱼值", &BuffValue::钓鱼值},
        {"同学每日心情", &BuffValue::同学每日心情增加},
        {"种子获取量", &BuffValue::种子获取量},
        {"最大体力", &BuffValue::最大体力},
        {"教学进度获取", &BuffValue::教学进度获取},
        {"上课体力消耗", &BuffValue::上课体力消耗减少},
        {"作物自然生长量", &BuffValue::作物自然生长量},
        {"浇水效果", &BuffValue::浇水效果},
        {"每日灵感", &GameConst::OriginBaseInspoDailyGainAddition},
        {"知识获取量", &BuffValue::教学知识获取},
        {"开启功能", &BuffValue::开启功能记录},
        {"浇水消耗", &BuffValue::浇水消耗},
    };
    return rewards;
}

void AchivementManager::Init() {
    // Loading appends, so without this a second Init would list each achievement twice.
    AchivementList.clear();
    AchivementRecordList.clear();
    LoadAchivementSetting();
    // This one is measured by fame and not by reports: at a Fame of 1200, HowFar gives 1200 and
    // 5000. The limit has to agree with the one in Player::GainFame, which makes the report.
    Counters["载入史册"] = [] { return std::pair(Player::Instance()->Fame, 5000); };
}

void AchivementManager::LoadAchivementSetting() {
    const std::optional<XmlElement> table = XmlElement::LoadXml("AchivementSetting");
    // The list then stays empty, and DoAchivement logs an error for whatever name is reported.
    if (!table) return;
    table->ForEach("Achivement", [&](const XmlElement& row) {
        AchivementList.push_back({.achivementType = row.Get<AchivementType>("AchivementType"),
                                  .achivementCatory = row.Get<AchivementCatory>("AchivementCatory"),
                                  .AchivementName = row.Get("Name"),
                                  .AchivementDescript = row.Get("Descript"),
                                  .AchivementReward = row.Get("Reward"),
                                  .AchivementRewardStr = row.Get("RewardStr"),
                                  .AchivemtnCountNeed = row.Get<int>("CountNeed")});
    });
}

void AchivementManager::DoAchivement(const std::string& name) {
    const Achivement* achivement = GetAchivement(name);
    if (!achivement) {
        engine::log::Error("there is no achievement " + name);
        return;
    }
    AchivementRecord& record = GetAchivementRecord(name);
    if (record.AchivementAchived) return;
    // With a need of 3, the first report finds the new record at 1 and makes it 2, the second
    // makes it 3, and the third gets past this test. Needs of 0 and 1 get past it on the first
    // report.
    if (record.AchivementCount < achivement->AchivemtnCountNeed) {
        ++record.AchivementCount;
        return;
    }
    // Before the reward, which may report the same achievement again.
    record.AchivementAchived = true;
    if (achivement->AchivemtnCountNeed == 0) record.AchivementCount = 0;
    // The reward may report another achievement, as GainFame does with 载入史册, and a record begun
    // there can move the whole list. The reference held in record must not be used after this
    // call.
    AchivementAchived(name);
}

void AchivementManager::AchivementAchived(const std::string& name) {
    const Achivement* achivement = GetAchivement(name);
    if (!achivement) return;
    UIPanelManager::Instantce->ShowAchiveSuccece(*achivement);
    const std::string& reward = achivement->AchivementReward;
    const std::vector<std::string> parts = Expand::SplitStrInfo(reward);
    const Ref<Player> player = Player::Instance();
    // Leaves before the lookup, which would log this word as an unknown key.
    if (parts[0] == NoReward) return;
    // Fame without a value goes on to Grant, which has no such key, and so ends in the log.
    if (parts[0] == FameReward && parts.size() > 1) {
        player->GainFame(engine::ReadInteger(parts[1]).value_or(0));
    } else if (!Rewards().Grant(reward, player->buffValue, Today::Instance()->gameConst)) {
        engine::log::Error(name + "Error");
    }
}

AchivementRecord& AchivementManager::GetAchivementRecord(const std::string& name) {
    const auto record = std::ranges::find(AchivementRecordList, name, &AchivementRecord::AchivemtnName);
    if (record != AchivementRecordList.end()) return *record;
    // Starts at 1 for the report that is just being made. The reference holds only until the list
    // grows again.
    return AchivementRecordList.emplace_back(name, 1, false);
}

const Achivement* AchivementManager::GetAchivement(const std::string& name) const {
    const auto achivement = std::ranges::find(AchivementList, name, &Achivement::AchivementName);
    // Points into AchivementList, so it is good only until that list is changed.
    return achivement != AchivementList.end() ? &*achivement : nullptr;
}

bool AchivementManager::CheckAchivementIsAchived(const std::string& name) const {
    // Searches for itself, because GetAchivementRecord would begin a record for a mere question.
    const auto record = std::ranges::find(AchivementRecordList, name, &AchivementRecord::AchivemtnName);
    return record != AchivementRecordList.end() && record->AchivementAchived;
}

std::optional<std::pair<int, int>> AchivementManager::HowFar(const Achivement& achivement) const {
    // A counter comes before the records, whatever need the table gives.
    if (const auto counter = Counters.find(achivement.AchivementName); counter != Counters.end())
        return counter->second();
    // The first report reaches these, so there is no way to show.
    if (achivement.AchivemtnCountNeed <= 1) return std::nullopt;
    const auto record =
        std::ranges::find(AchivementRecordList, achivement.AchivementName, &AchivementRecord::AchivemtnName);
    // A record begins at 1 and counts on at once.
    const int done = record == AchivementRecordList.end() ? 0 : record->AchivementCount - 1;
    // After two reports of three the record stands at 3, and this gives 2 of 3.
    return std::pair(done, achivement.AchivemtnCountNeed);
}

SpritePointer AchivementManager::Emblem(const Achivement& achivement) {
    return ResourceManager::Instance()->GetSpriteResourceByName(achivement.AchivementName + "_Achivement");
}
