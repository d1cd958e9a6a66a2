#include "older/lessons/StudentMorningEvent.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

const StudentMorningEvent* Found(const StudentMorningEvent* event, const std::string& kind) {
    if (!event) engine::log::Error("no morning is told about " + kind);
    return event;
}

std::string HomeworkFault(const std::string& mark) {
    if (mark == "潦草") return "的作业写得很潦草。";
    if (mark == "没写") return "的作业根本没写完，空了一大片。";
    return "的作业分明就是抄的人家同学的。";
}

} // namespace

std::string StudentMorningEvent::GetContent() const {
    return RandomTool::RandomOneFromList(Contents);
}

std::vector<std::string> StudentMorningEventAndStudent::Faults() const {
    std::vector<std::string> faults;
    const std::string name = Student->StudentName;
    if (IsLate()) {
        const std::vector<std::string> ways{"同学今天迟到了很长时间。", "同学今天拖拖拉拉很晚才到教室。",
                                            "同学今天可能是起晚了，迟到了很久。"};
        faults.push_back(name + RandomTool::RandomOneFromList(ways));
    }
    if (IsLazy()) {
        const std::vector<std::string> parts = Expand::Split(HomeWorkEvent->GetContent(), "；");
        faults.push_back("你把作业收上来后发现，" + name + "同学" + HomeworkFault(parts.back()));
    }
    return faults;
}

void StudentMorningEvents::LoadStudentMorningEvent() {
    StudentMorningEventList.clear();
    const auto table = XmlElement::LoadXml("StudentMorningEvent");
    if (!table) return;
    table->ForEach("StudentMorningEvent", [this](const XmlElement& group) {
        group.ForEach("Event", [&](const XmlElement& row) {
            StudentMorningEvent event{group.Get("Name"), row.Get("Name"), row.Get<EventType>("Type"), {}};
            for (const XmlElement& content : row.All("Content")) event.Contents.push_back(content.Text());
            StudentMorningEventList.push_back(std::move(event));
        });
    });
}

std::vector<StudentMorningEventAndStudent> StudentMorningEvents::ArrangeTodayStudentMorningEvent() const {
    const TimeSystem& calendar = Today::Instance()->Timer;
    const bool isNewYear = calendar.GetCurrentDayTimeProcess() == TimeProcess::新学年第一天;
    std::vector<StudentMorningEventAndStudent> mornings;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        if (isNewYear || calendar.CheckIsNewStudentDay()) {
            mornings.push_back({GetStudentMorningEvent("是否迟到", "准时"),
                                GetStudentMorningEvent(isNewYear ? "放假归来" : "第一堂课", "通用"), pupil});
            continue;
        }
        const EventType late = pupil->Get单独事件();
        const EventType homework = pupil->Get单独事件();
        mornings.push_back(
            {GetStudentMorningEvent("是否迟到", late), GetStudentMorningEvent("家庭作业", homework), pupil});
        if (calendar.CheckIsVacationDay()) continue;
        if (late == EventType::坏) pupil->GetVisitSetting().AddContent("问是否迟到过");
        if (homework == EventType::坏) pupil->GetVisitSetting().AddContent("问作业偷懒情况");
    }
    return mornings;
}

const StudentMorningEvent* StudentMorningEvents::GetStudentMorningEvent(const std::string& kind,
                                                                        const std::string& name) const {
    const auto found = std::ranges::find_if(StudentMorningEventList, [&](const StudentMorningEvent& event) {
        return event.EventKind == kind && event.EventName == name;
    });
    return Found(found == StudentMorningEventList.end() ? nullptr : &*found, kind);
}

const StudentMorningEvent* StudentMorningEvents::GetStudentMorningEvent(const std::string& kind,
                                                                        EventType type) const {
    const auto found = std::ranges::find_if(StudentMorningEventList, [&](const StudentMorningEvent& event) {
        return event.EventKind == kind && event.GoodTypeOrBadType == type;
    });
    return Found(found == StudentMorningEventList.end() ? nullptr : &*found, kind);
}
