// What the lessons on the old blackboard are made of.

#include "base/XmlElement.h"
#include "older/OlderLessons.h"

#include <algorithm>

namespace {

// One list from one table.
template<class Row>
void LoadRows(std::vector<Row>& rows, const char* table, const char* element,
              Row (*read)(const XmlElement&)) {
    // Emptied before the table is opened: loading twice doubles nothing, and a table that can't be
    // loaded leaves an empty list. Pointers into the old rows end here.
    rows.clear();
    const std::optional<XmlElement> root = XmlElement::LoadXml(table);
    if (root) root->ForEach(element, [&](const XmlElement& row) { rows.push_back(read(row)); });
}

// The same for rows that stand in groups and share what the group says.
template<class Row>
void LoadGroups(std::vector<Row>& rows, const char* table, const char* group, const char* element,
                Row (*read)(const XmlElement& group, const XmlElement& row)) {
    rows.clear();
    const std::optional<XmlElement> root = XmlElement::LoadXml(table);
    if (!root) return;
    root->ForEach(group, [&](const XmlElement& each) {
        // The reader gets the group along with the row, so that what is written once on the group
        // reaches each of its rows.
        each.ForEach(element, [&](const XmlElement& row) { rows.push_back(read(each, row)); });
    });
}

// The category comes from the group and the rest from the row. The values are given by position,
// so their order must match the fields of SingleClassEvent. The options start empty and are added
// below in table order; a row without any keeps an empty list.
SingleClassEvent ReadEvent(const XmlElement& category, const XmlElement& row) {
    SingleClassEvent event{category.Get<ClassCatogery>("Type"),
                           row.Get<ClassEventType>("EventType"),
                           row.Get<RandomEventType>("RandomType"),
                           row.Get("EventName"),
                           row.Get("ClassDestcript"),
                           {}};
    for (const XmlElement& option : row.All("Option")) {
        event.OptionsList.push_back({option.Get("OptionName"), option.Get("OptionDescript"),
                                     option.Get<int>("OptionCost"), option.Get("OptionEffect"),
                                     option.Get("OptionResult")});
    }
    return event;
}

// Built like an event: the category is the group's, and the questions are nested in the row.
ClassTarget ReadTarget(const XmlElement& category, const XmlElement& row) {
    ClassTarget target{row.Get("Name"), category.Get<ClassCatogery>("ClassCatogery"), row.Get("Writer"), {}};
    for (const XmlElement& question : row.All("问题")) {
        target.QuestionList.push_back({question.Get<QuestionType>("Type"), question.Get("Content"),
                                       question.Get("WrongAnscer"), question.Get("TrueAnscer"),
                                       question.Get("TrueResponse"), question.Get("WrongResponse")});
    }
    return target;
}

AncientPoems ReadPoem(const XmlElement& row) {
    return {row.Get("Name"), row.Get("Writer"), row.Get("问题"), row.Get("WrongAnscer"),
            row.Get("TrueAnscer")};
}

Course ReadCourse(const XmlElement& row) {
    return {row.Get<CourseType>("Coursetype"), row.Get<int>("CourseLevel"), row.Get("Name"),
            row.Get("CourseSingleReward"), row.Get("CourseFinishReward")};
}

} // namespace

// Returns a pointer into CourseList, so it holds only until LoadCourse fills the list again. If
// several rows fit, the first in the table wins. A miss is logged and gives null, which callers
// have to expect.
template<class Fits>
const Course* OlderLessons::FindCourse(Fits fits) const {
    const auto found = std::ranges::find_if(CourseList, fits);
    if (found != CourseList.end()) return &*found;
    engine::log::Error("找不到相应课程！");
    return nullptr;
}

const Course* OlderLessons::GetCourse(int level, CourseType type) const {
    return FindCourse(
        [=](const Course& each) { return each.CourseLevel == level && each.courseType == type; });
}
// Looks at the level alone, so the subject of the result depends on the order of the table.
const Course* OlderLessons::GetCourse(int level) const {
    return FindCourse([=](const Course& each) { return each.CourseLevel == level; });
}
const Course* OlderLessons::GetCourse(const std::string& name, CourseType type) const {
    return FindCourse([&](const Course& each) { return each.CourseName == name && each.courseType == type; });
}

// Searches on its own instead of through FindCourse, because having no next stage is the normal
// end of a subject and shouldn't be logged as an error. Levels must follow without a gap: with
// stages 1, 2 and 4, nothing comes after 2.
const Course* OlderLessons::GetTheNextLevelCourse(const Course& course) const {
    const auto next = std::ranges::find_if(CourseList, [&](const Course& each) {
        return each.courseType == course.courseType && each.CourseLevel == course.CourseLevel + 1;
    });
    return next == CourseList.end() ? nullptr : &*next;
}

void OlderLessons::LoadPoems() {
    LoadRows(PoemsList, "PoemsSetting", "Poem", ReadPoem);
}

void OlderLessons::LoadCourse() {
    LoadRows(CourseList, "CourseSetting", "Course", ReadCourse);
}

void OlderLessons::LoadClassContent() {
    // Gathered in one list first, since the table groups events by category while the lessons need
    // them by step.
    std::vector<SingleClassEvent> events;
    LoadGroups(events, "ClassContentSetting", "Catogery", "ClassEvent", ReadEvent);
    // Indexed by the number of ClassEventType, so the order and length here must match that
    // enumeration. A new kind of event needs its list added at the same place.
    const std::array lists{&开始之前List, &课堂介绍List, &课堂内容List,
                           &随机事件List, &课堂结束List, &布置作业List};
    for (auto* list : lists) list->clear();
    // Moved out, as the gathered list is dropped at the end. Within a step, events keep their
    // table order.
    for (SingleClassEvent& event : events)
        lists[static_cast<std::size_t>(event.ClassEventType)]->push_back(std::move(event));
}

void OlderLessons::LoadClassTarget() {
    LoadGroups(AllClassTargetList, "ClassTargetSetting", "Target", "ClassTarget", ReadTarget);
}
