/*
 * Checks the tables behind the older lessons and the mornings. CheckOldLessons tests the texts and
 * answers of each step while counting steps, targets and names; the counts then show whether a
 * lesson can be put together for each course in use. CheckMornings gathers kinds and outcomes in
 * the same way and compares them with a fixed list. In both, what is lacking can be told only
 * after the whole table has been read.
 */
#include "base/Expand.h"
#include "Mistakes.h"
#include "older/cardroom/PupilState.h"
#include "older/ClassTarget.h"
#include "older/Course.h"
#include "speech/OneSentenceEventStr.h"

#include <map>

namespace {

// As many as the numbered questions in Words, "问题：1" to "问题：3".
constexpr std::size_t QuestionsOfATarget = 3;

// These take a number or "小测验". "同学状态转变" is missing because CheckEffects treats it apart: it takes
// the name of a state.
const Names Effects{"知识", "教学进度", "心情", "好感度", "同学心情", "同学好感度", "其余同学心情"};
const Names Words{"同学",        "他",          "诗名",        "名字",           "诗人",
                  "作家",        "随机诗人",    "随机作家",    "随机文言文作家", "试卷名",
                  "试卷",        "问题：1",     "问题：2",     "问题：3",        "正确答案：1",
                  "正确答案：2", "正确答案：3", "错误答案：1", "错误答案：2",    "错误答案：3"};

// Every place in square brackets must become something. What a choice does is only known after it.
void CheckPlaces(const std::string& text, const Names& done, const XmlElement& row, Mistakes& mistakes) {
    mistakes.Check(!text.empty(), row, "nobody can read this");
    for (std::size_t begin = text.find('['); begin != std::string::npos; begin = text.find('[', begin + 1)) {
        const std::string place = text.substr(begin + 1, text.find(']', begin) - begin - 1);
        // A reply is accepted only where effects were handed in, which means in the result of an
        // option.
        const bool isReply = !done.empty() && place.find("回复：") != std::string::npos;
        mistakes.Check(Words.contains(place) || done.contains(place) || isReply, row,
                       "nothing stands for [" + place + "]");
    }
}

// Returns the names of the effects, which the result of the same option may then use as
// placeholders: "心情：5" allows [心情]. A name that is not known is returned too, so its placeholder
// is not reported a second time.
Names CheckEffects(const XmlElement& option, Mistakes& mistakes) {
    Names done;
    for (const std::string& item : Expand::Split(option.Get("OptionEffect"), "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const bool isKnown =
            parts.size() == 2 &&
            (parts[0] == "同学状态转变"
                 ? engine::ValueOf<StatName>(parts[1]).has_value()
                 : Effects.contains(parts[0]) && (engine::ReadNumber<int>(parts[1]) || parts[1] == "小测验"));
        mistakes.Check(isKnown, option, "no such effect: " + item);
        done.insert(parts[0]);
    }
    return done;
}

} // namespace

void CheckOldLessons(const XmlElement& table, const XmlElement& targets, const XmlElement& courses,
                     Mistakes& mistakes) {
    // Asking these maps for a key they lack gives 0, so a missing step or subject simply counts as
    // too few.
    std::map<std::pair<ClassCatogery, ClassEventType>, int> steps;
    std::map<ClassCatogery, int> subjects;
    std::map<std::string, int> named;
    for (const XmlElement& group : table.All("Catogery")) {
        for (const XmlElement& row : group.All("ClassEvent")) {
            ++steps[{group.Get<ClassCatogery>("Type"), row.Get<ClassEventType>("EventType")}];
            ++named[row.Get("EventName")];
            // Nothing has been chosen yet, so no effect may be named here or in the name of an
            // option.
            CheckPlaces(row.Get("ClassDestcript"), {}, row, mistakes);
            const std::vector<XmlElement> options = row.Children("Option");
            mistakes.Check(options.size() == 2, row,
                           "the board has room for two answers, no more and no less");
            for (const XmlElement& option : options) {
                CheckPlaces(option.Get("OptionName"), {}, option, mistakes);
                CheckPlaces(option.Get("OptionResult"), CheckEffects(option, mistakes), option, mistakes);
            }
        }
    }
    for (const XmlElement& group : targets.All("Target")) {
        for (const XmlElement& row : group.All("ClassTarget")) {
            ++subjects[group.Get<ClassCatogery>("ClassCatogery")];
            mistakes.Check(row.Children("问题").size() >= QuestionsOfATarget, row, "needs three questions");
        }
    }
    // A whole lesson has one introduction, three pieces of content and one target. It must be
    // called after both loops above, which fill steps and subjects.
    const auto checkLesson = [&](ClassCatogery category, const XmlElement& row) {
        const bool isWhole = steps[{category, ClassEventType::课堂介绍}] >= 1 &&
                             steps[{category, ClassEventType::课堂内容}] >= 3 && subjects[category] >= 1;
        mistakes.Check(isWhole, row, "there is no whole lesson for " + engine::NameOf(category));
    };
    for (const XmlElement& course : courses.All("Course")) {
        // Courses at level 0 need no lesson yet.
        if (course.Get<int>("CourseLevel") > 0) checkLesson(course.Get<ClassCatogery>("Name"), course);
    }
    // Revision is checked whatever the courses say, and a mistake is shown at the table itself.
    checkLesson(ClassCatogery::复习, table);
    for (const ClassCatogery category : {ClassCatogery::通用, ClassCatogery::复习})
        mistakes.Check(steps[{category, ClassEventType::随机事件}] >= 2, table,
                       "a lesson needs two surprises");
    // The number is how many rows must carry the name, in whichever category: two for "做题中", one
    // for the others.
    const std::pair<const char*, int> needed[] = {{"发卷", 1},     {"做题中", 2},       {"测试结束", 1},
                                                  {"测试成果", 1}, {"开始自我介绍", 1}, {"介绍结束", 1}};
    for (const auto& [name, count] : needed)
        mistakes.Check(named[name] >= count, table, std::string("lacks the step ") + name);
}

void CheckMornings(const XmlElement& table, Mistakes& mistakes) {
    const Names faults{"潦草", "没写", "抄袭"};
    Names found;
    for (const XmlElement& group : table.All("StudentMorningEvent")) {
        for (const XmlElement& row : group.All("Event")) {
            const std::string kind = group.Get("Name");
            // Kind and outcome become one key: "家庭作业" and "好" give "家庭作业好", as in the list below.
            found.insert(kind + row.Get("Type"));
            mistakes.Check(!row.All("Content").empty(), row, "tells nothing");
            for (const XmlElement& content : row.All("Content")) {
                const std::vector<std::string> parts = Expand::Split(content.Text(), "；");
                const bool isFault = kind == "家庭作业" && row.Get<EventType>("Type") == EventType::坏;
                // For bad homework the last part has to be one of the faults, as in "字看不清；潦草".
                // Elsewhere the text must not be divided at all.
                mistakes.Check(isFault ? faults.contains(parts.back()) : parts.size() == 1, content,
                               "only bad homework says after \"；\" what is wrong with it");
            }
        }
    }
    for (const char* needed : {"是否迟到好", "是否迟到坏", "是否迟到一般", "家庭作业好", "家庭作业坏",
                               "家庭作业一般", "第一堂课一般", "放假归来一般"})
        mistakes.Check(found.contains(needed), table, std::string("lacks ") + needed);
}
