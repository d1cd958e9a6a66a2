/*
 * Decides how each child of the class comes to school on a day, and what follows for its homework.
 * LoadStudentMorningEvent reads the possible events from a table; Today arranges one lateness and
 * one homework event per child when the day or the class has changed, and otherwise returns the
 * same list. Each entry can then tell its faults and give the knowledge of the homework. Save and
 * Load carry the arranged mornings over by the children's names.
 */
#include "older/lessons/StudentMorningEvent.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

const std::vector<std::shared_ptr<StudentInfoNew>>& Class() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

// The first fitting event in the order of the table wins. Without one the error is logged and the
// caller goes on with an empty event.
template<class Matches>
StudentMorningEvent First(const std::vector<StudentMorningEvent>& events, const std::string& kind,
                          Matches matches) {
    const auto found = std::ranges::find_if(
        events, [&](const StudentMorningEvent& event) { return event.EventType == kind && matches(event); });
    if (found != events.end()) return *found;
    engine::log::Error("SomethingWrong: no morning is told about " + kind);
    return {};
}

// Some other mark says nothing.
std::string HomeworkFault(const std::string& mark) {
    if (mark == "潦草") return "的作业写得很潦草。";
    if (mark == "没写") return "的作业根本没写完，空了一大片。";
    if (mark == "抄袭") return "的作业分明就是抄的人家同学的。";
    return "";
}

} // namespace

std::string StudentMorningEvent::GetContent() const {
    return RandomTool::RandomOneFromList(Contents);
}

// Gives no line for a good morning and at most two, lateness before homework.
std::vector<std::string> StudentMorningEventAndStudent::Faults() const {
    std::vector<std::string> faults;
    const std::string name = Student->StudentName;
    if (IsLate()) {
        const std::vector<std::string> ways{"同学今天迟到了很长时间。", "同学今天拖拖拉拉很晚才到教室。",
                                            "同学今天可能是起晚了，迟到了很久。"};
        faults.push_back(name + RandomTool::RandomOneFromList(ways));
    }
    const std::string fault = IsLazy() ? HomeworkFault(GetHomwWorkSymbolStr()) : "";
    // A lazy child whose mark HomeworkFault doesn't know gets no line.
    if (!fault.empty()) faults.push_back("你把作业收上来后发现，" + name + "同学" + fault);
    return faults;
}

// A homework content holds a sentence and a mark, parted by "；": of "[同学]写完了；潦草" this returns the
// sentence with the name put in. Each call draws a content anew, so keep the result if it is
// needed twice.
std::string StudentMorningEventAndStudent::GetHomwWorkStr() const {
    return Expand::Replace(Expand::Split(HomeWorkEvent.GetContent(), "；").front(), "[同学]",
                           Student->StudentName);
}

std::string StudentMorningEventAndStudent::GetHomwWorkSymbolStr() const {
    const std::vector<std::string> parts = Expand::Split(HomeWorkEvent.GetContent(), "；");
    // A content without "；" has a single part and so no mark.
    return parts.size() > 1 ? parts[1] : "";
}

int StudentMorningEventAndStudent::HomeworkKnowledge() const {
    const int amount = StudentAndCourseManager::Instance()->TodayHomeworkNum();
    // With 3 pieces of homework and 5 for a single gain the base is 2 * 3 * 5 = 30; good work
    // brings 45, bad work 15.
    const int base = 2 * amount * OlderLessons::Instance()->Courses.Get单次知识获取();
    if (HomeWorkEvent.GoodTypeOrBadType == EventType::好) return base * 3 / 2;
    return HomeWorkEvent.GoodTypeOrBadType == EventType::坏 ? base / 2 : base;
}

std::string StudentMorningEventAndStudent::GetHomwWorkEffectStr() const {
    return std::to_string(HomeworkKnowledge());
}

// Returns what GainKownlege reports, while GetHomwWorkEffectStr shows the amount that was asked
// for.
float StudentMorningEventAndStudent::DoHomwWorkEffect() const {
    return Student->GainKownlege(static_cast<float>(HomeworkKnowledge()));
}

void StudentMorningEvents::LoadStudentMorningEvent() {
    StudentMorningEventList.clear();
    // The arranged mornings go with the old table, so the next Today draws from the new one.
    StudentEventAndStudentList.clear();
    arrangedOn = 0;
    const auto table = XmlElement::LoadXml("StudentMorningEvent");
    if (!table) return;
    table->ForEach("StudentMorningEvent", [this](const XmlElement& group) {
        group.ForEach("Event", [&](const XmlElement& row) {
            // The name of the group is kept in each of its events, so one flat list can hold all
            // kinds.
            StudentMorningEvent event{
                group.Get("Name"), row.Get("Name"), row.Get("Effect"), row.Get<EventType>("Type"), {}};
            for (const XmlElement& content : row.All("Content")) event.Contents.push_back(content.Text());
            StudentMorningEventList.push_back(std::move(event));
        });
    });
}

// The reference is to the member itself, which the next arrangement clears; whoever waits while
// reading should copy it, as StudentEventPanel does.
const std::vector<StudentMorningEventAndStudent>& StudentMorningEvents::Today() {
    const auto& pupils = Class();
    // Compares the pupils one by one and in order, so a child that joined, left or changed place
    // makes the list stale.
    const bool isOfThisClass =
        std::ranges::equal(StudentEventAndStudentList, pupils, {}, &StudentMorningEventAndStudent::Student);
    // The "::" is needed, as plain Today means this method here.
    if (arrangedOn != ::Today::Instance()->Timer.AbsoluteDay || !isOfThisClass)
        ArrangeTodayStudentMorningEvent();
    return StudentEventAndStudentList;
}

void StudentMorningEvents::ArrangeTodayStudentMorningEvent() {
    const TimeSystem& calendar = ::Today::Instance()->Timer;
    const bool isNewYear = calendar.GetCurrentDayTimeProcess() == TimeProcess::新学年第一天;
    // Marks the day as done, so later calls of Today don't draw again.
    arrangedOn = calendar.AbsoluteDay;
    StudentEventAndStudentList.clear();
    evening.clear();
    for (const auto& pupil : Class()) {
        // On a first day nothing is left to chance: every child is on time and gets the common
        // event of its kind.
        if (isNewYear || calendar.CheckIsNewStudentDay()) {
            StudentEventAndStudentList.push_back(
                {GetStudentMorningEvent("是否迟到", "准时"),
                 GetStudentMorningEvent(isNewYear ? "放假归来" : "第一堂课", "通用"), pupil, EventType::好});
            continue;
        }
        // Two separate draws, so a punctual child can still be lazy with its homework.
        const EventType late = pupil->Get单独事件();
        const EventType homework = pupil->Get单独事件();
        StudentEventAndStudentList.push_back({GetStudentMorningEvent("是否迟到", late),
                                              GetStudentMorningEvent("家庭作业", homework), pupil,
                                              EventType::一般});
        // Bad mornings give the visits something to ask about, except on a vacation day.
        if (calendar.CheckIsVacationDay()) continue;
        if (late == EventType::坏) pupil->GetVisitSetting().AddContent("问是否迟到过");
        if (homework == EventType::坏) pupil->GetVisitSetting().AddContent("问作业偷懒情况");
    }
}

StudentMorningEvent StudentMorningEvents::GetStudentMorningEvent(const std::string& kind,
                                                                 const std::string& name) const {
    return First(StudentMorningEventList, kind,
                 [&](const StudentMorningEvent& event) { return event.EventName == name; });
}

// Of several events with the same type only the first in the table is ever taken; variety comes
// from its contents.
StudentMorningEvent StudentMorningEvents::GetStudentMorningEvent(const std::string& kind,
                                                                 EventType type) const {
    return First(StudentMorningEventList, kind,
                 [type](const StudentMorningEvent& event) { return event.GoodTypeOrBadType == type; });
}

// Stores the name instead of the pupil, by which Load finds the child again.
std::vector<StudentMorningEventAndStudentSaver> StudentMorningEvents::Save() const {
    std::vector<StudentMorningEventAndStudentSaver> saved;
    for (const StudentMorningEventAndStudent& each : StudentEventAndStudentList)
        saved.push_back({each.LateEvent, each.HomeWorkEvent, each.Student->StudentName, each.eventType});
    return saved;
}

void StudentMorningEvents::Load(const std::vector<StudentMorningEventAndStudentSaver>& saved, int day) {
    // Takes the saved day, so that Today keeps these mornings instead of drawing new ones on it.
    arrangedOn = day;
    StudentEventAndStudentList.clear();
    evening.clear();
    for (const StudentMorningEventAndStudentSaver& each : saved) {
        // The class must be there before this runs. A name that isn't found is left out; the list
        // then no longer matches the class, and Today arranges all of it anew.
        const auto pupil = std::ranges::find(Class(), each.StudentName, &StudentInfoNew::StudentName);
        if (pupil != Class().end())
            StudentEventAndStudentList.push_back(
                {each.LateEvent, each.HomeWorkEvent, *pupil, each.eventType});
    }
}
