/*
 * Loads the chatting topics from a settings table and picks what a chat leads to. Each topic holds
 * several ways it can go, sorted by event type, and a request gathers the ways of one type and
 * lets the class's record of told events choose among them.
 */
#include "classroom/ChattingEvent.h"

#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <iterator>

ChattingEventContent ChattingEvent::GetChattingContent(EventType type) const {
    std::vector<ChattingEventContent> fitting;
    std::ranges::copy_if(classEventContentList, std::back_inserter(fitting),
                         [type](const auto& each) { return each.eventType == type; });
    if (!fitting.empty()) {
        return StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents.TellOneOf(
            fitting, &ChattingEventContent::ChattingResult);
    }
    // A topic without a way of this type still answers, with its first one. That needs a list that
    // is not empty, which LoadChattingEvent makes sure of for the topics it loads.
    engine::log::Error("SOmeThingWrong");
    return classEventContentList.front();
}

void ClassEventManager::LoadChattingEvent() {
    // Cleared before the table is read, so a second load does not double the topics, and a table
    // that is not found leaves none.
    ChattingEventList.clear();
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
    // The cast drops the fraction: a buff of 1.9 gives 6 + 1 = 7.
    return 6 + static_cast<int>(Player::Instance()->buffValue.教学知识获取);
}
