#include "classroom/afternoon/ChattingEvent.h"

#include "pupils/StudentAndCourseManager.h"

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
    engine::log::Error("SOmeThingWrong: no talk about " + engine::NameOf(chattingEventType) + " ends " +
                       engine::NameOf(type));
    return classEventContentList.front();
}
