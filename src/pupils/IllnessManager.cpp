/*
 * Reads the table of illnesses, draws new illnesses from it and finds a row by name. An illness
 * made here carries its name, its first day and its own course; limits, effects and texts stay in
 * the table and are looked up through GetIllnessInfo.
 */
#include "pupils/IllnessManager.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "engine/Random.h"

#include <algorithm>

COMPONENT(IllnessManager)

void IllnessManager::LoadIllnessInfo() {
    // Cleared first, so loading again replaces the rows. If the table cannot be read, the list
    // stays empty and GetIll returns nothing.
    IllnessInfoList.clear();
    const auto table = XmlElement::LoadXml("IllnessSetting");
    if (!table) return;
    table->ForEach("Illness", [this](const XmlElement& row) {
        IllnessInfoList.push_back({
            .illnessName = row.Get<IllnessName>("IllnessName"),
            .maxIllValue = row.Get<int>("MaxIllValue"),
            .CureValue = row.Get<int>("CureValue"),
            .slightlyEffect = row.Get<int>("SlightlyEffect"),
            .hevalyEffect = row.Get<int>("HevalyEffect"),
            .slightlyEffectDiscript = row.Get("SlightlyDiscript"),
            .hevalyEffectDiscript = row.Get("HevilyDiscript"),
            .AbsenteeismRateWhenHevaly = row.Get<float>("AbsenteeismRateWhenHevaly"),
            .EventHappenDiscript = row.Get("EventHappenDiscript"),
            .EventLighterContinueDiscript = row.Get("EventLighterContinueDiscript"),
            .EventWorseContinueDiscript = row.Get("EventWorseContinueDiscript"),
            .EventWorseDiscript = row.Get("EventWorseDiscript"),
            .EventLighterDiscript = row.Get("EventLighterDiscript"),
            .EventCureDiscript = row.Get("EventCureDiscript"),
            .IllnessDiscription = row.Get("IllnessDiscript"),
        });
    });
}

std::shared_ptr<Illness> IllnessManager::GetIll() const {
    if (IllnessInfoList.empty()) return nullptr;
    auto& chance = GetWorld().Get<engine::Random>();
    auto illness = std::make_shared<Illness>();
    illness->illnessName = Expand::GetRandomOne(IllnessInfoList).illnessName;
    illness->BeggingDay = Today::Instance()->Timer.AbsoluteDay;
    // The value starts between -40 and 0 and the step is negative, so an untreated illness begins
    // by getting worse.
    illness->currentIllnessValue = chance.Range(-40, 0);
    illness->illnessInscreaseValue = chance.Range(-30, -10);
    return illness;
}

// The pointer leads into IllnessInfoList and is void once LoadIllnessInfo runs again. An unknown
// name gives nullptr.
const IllnessInfo* IllnessManager::GetIllnessInfo(IllnessName name) const {
    const auto found = std::ranges::find(IllnessInfoList, name, &IllnessInfo::illnessName);
    return found == IllnessInfoList.end() ? nullptr : &*found;
}
