/*
 * Reads the afternoon's activities and talk topics from two XML tables into lists, finds an
 * activity by name and works out what a piece of knowledge is worth. The loaders must run before
 * the lists are used.
 */
#include "classroom/afternoon/AfterSchool.h"

#include "base/XmlElement.h"
#include "teacher/Player.h"

#include <algorithm>
#include <ranges>

void AfterSchool::LoadOutsideActivitySetting() {
    // Emptied before the table is looked for, so a missing table leaves no activities rather than
    // the old ones. Pointers from GetOutsideActivity do not survive this.
    OutsideActivityList.clear();
    const std::optional<XmlElement> table = XmlElement::LoadXml("OutsideActivitySetting");
    if (!table) return;
    table->ForEach("Activity", [&](const XmlElement& row) {
        const auto results = [&row](std::string_view group) {
            std::vector<std::string> lines;
            for (const XmlElement& each : row.All(group)) {
                for (const XmlElement& line : each.Children("Result")) lines.push_back(line.Get("Content"));
            }
            // Each of the four groups needs at least one result; an empty one stops the loading
            // with an error.
            if (lines.empty()) throw XmlError("lacks " + std::string(group));
            return lines;
        };
        OutsideActivityList.push_back({row.Get("Name"), row.Get<int>("ActionConsum"),
                                       row.Get<int>("MaterialConsum"), results("NormalResults"),
                                       results("GoodResults"), results("BadResults"),
                                       results("VeryBadResults")});
    });
}

const OutsideActivity* AfterSchool::GetOutsideActivity(const std::string& name) const {
    // Searched from the back, so of two rows with the same name the later one wins.
    const auto found =
        std::ranges::find(OutsideActivityList | std::views::reverse, name, &OutsideActivity::ActivityName);
    return found == OutsideActivityList.rend() ? nullptr : &*found;
}

void AfterSchool::LoadChattingEvent() {
    ChattingEventList.clear();
    const std::optional<XmlElement> table = XmlElement::LoadXml("NewChattingEventSetting");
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

int AfterSchool::Get单次知识获取() const {
    // The cast drops the fraction: with a bonus of 1.9 and an older addition of 2, the result is 6
    // + 1 + 2 = 9. The function is tested first because calling an empty one throws.
    return 6 + static_cast<int>(Player::Instance()->buffValue.教学知识获取) + (知识Buff ? 知识Buff() : 0);
}
