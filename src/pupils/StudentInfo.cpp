#include "pupils/StudentInfo.h"

#include "base/RandomTool.h"
#include "engine/Random.h"

#include <cstdlib>

void StudentInfo::Set批评影响日期剩余(int days) {
    批评影响日期剩余Prite = days;
    侥幸心理日期剩余Prite = 0;
}
void StudentInfo::Set侥幸心理日期剩余(int days) {
    侥幸心理日期剩余Prite = days;
    批评影响日期剩余Prite = 0;
}

void StudentInfo::GenerateStudentChattingTopic() {
    EffectiveChattingTopicTypeList.clear();
    ChattingTopicCount.clear();
    std::vector<ChattingEventType> topics;
    for (const auto& topic : EnumerationValues(ChattingEventType{})) {
        topics.push_back(topic.value);
        ChattingTopicCount[topic.value] = 0;
    }
    const int count = engine::World::Current().Get<engine::Random>().Range(1, 3);
    for (const ChattingEventType topic : RandomTool::RandomOutFromList(topics, count))
        EffectiveChattingTopicTypeList[topic] = 0;
}

EventType StudentInfo::Get交谈事件好坏(ChattingEventType kind) const {
    const bool always = EffectiveChattingTopicTypeList.contains(kind);
    return always || RandomTool::CheckRandom(0.4f) ? EventType::好 : EventType::一般;
}

EventType StudentInfo::Get单独事件() const {
    const int influence = 批评影响日期剩余Prite > 0 ? 40 : 侥幸心理日期剩余Prite > 0 ? -40 : 0;
    const int more = std::abs(influence);
    const int roll = engine::World::Current().Get<engine::Random>().Range(0, 100 + more);
    const EventType likely = influence > 0 ? EventType::好 : EventType::坏;
    const EventType unlikely = influence > 0 ? EventType::坏 : EventType::好;
    return roll < more + 15 ? likely : roll <= more + 85 ? EventType::一般 : unlikely;
}
