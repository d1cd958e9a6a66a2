/*
 * Reads the office topics from their table and picks how a talk goes for a given outcome. Loading
 * refuses a topic without any way to go, and the picking relies on that when nothing fits the
 * outcome.
 */
#include "classevents/ChattingEvent.h"

#include "classevents/ClassEventManager.h"
#include "gameflow/GameManager.h"
#include "progress/Player.h"

const ChattingEventContent& ChattingEvent::GetChattingContent(EventType type, int turn) const {
    std::vector<const ChattingEventContent*> fitting;
    for (const ChattingEventContent& each : classEventContentList)
        if (each.eventType == type) fitting.push_back(&each);
    // Goes round in a circle: with 3 fitting ways, turn 4 gives the one at index 1.
    if (!fitting.empty()) return *fitting[static_cast<std::size_t>(turn) % fitting.size()];
    engine::log::Error("SOmeThingWrong");
    // front() needs at least one entry, which holds for loaded topics.
    return classEventContentList.front();
}

void ClassEventManager::LoadChattingEvent() {
    ChattingEventList.clear();
    // The old topics are already cleared here, so without a table the list stays empty.
    const std::optional<XmlElement> table = GameManager::LoadXml("NewChattingEventSetting");
    if (!table) return;
    table->ForEach("ChattingEventType", [&](const XmlElement& row) {
        ChattingEvent topic{.chattingEventType = row.Get<ChattingEventType>("TypeName"),
                            .ChattingEffectDescript = row.Get("ChattingEffectDescript")};
        for (const XmlElement& way : row.All("ChattingEvent"))
            topic.classEventContentList.push_back(
                {way.Get<EventType>("EventType"), way.Get("ChattingResult"), way.Get("ChattingEffect")});
        if (topic.classEventContentList.empty()) throw XmlError("lacks a ChattingEvent");
        ChattingEventList.push_back(std::move(topic));
    });
}

int ClassEventManager::Get单次知识获取() const {
    // The bonus is cut to a whole number before it is added to 6.
    return 6 + static_cast<int>(Player::Instance()->buffValue.教学知识获取);
}
