/*
 * Checks the raw text of a table line by line, before its meaning matters, for $ signs and colours
 * left open and for placeholders the game does not fill in. CheckTexts blanks out the comments
 * first, then counts marks and looks up each placeholder in the list of its table.
 */
#include "base/Expand.h"
#include "Mistakes.h"
#include "visits/ParentsTalk.h"

#include <map>
#include <regex>

namespace {

// What the game fills in, table by table. What follows a colon is a name or a number.
const std::map<std::string, Names> Placeholders{
    {"ActivityWords", {"玩家名"}},
    {"ClassContentSetting",
     {"同学",         "他",       "知识",     "心情",     "好感度",   "同学心情", "同学好感度",
      "同学状态转变", "教学进度", "诗人",     "诗名",     "作家",     "名字",     "试卷",
      "试卷名",       "问题",     "正确答案", "错误答案", "正确回复", "错误回复"}},
    {"EnddingSetting", {"第一届", "最高分", "最低分"}},
    {"GoodSettings", {"重量", "营养"}},
    {"IllnessSetting", {"同学"}},
    {"LetterSetting", {"去向"}},
    {"NewChattingEventSetting", {"同学"}},
    {"OutsideActivitySetting", {"同学"}},
    {"SayingsSetting", {"同学", "学校", "他", "故事", "课程", "次数"}},
    {"ShortGameClassEvents", {"Content", "错误答案", "正确答案"}},
    {"StudentMeetEventSetting", {"同学", "他"}},
    {"StudentMorningEvent", {"同学"}},
    {"VisitEventSetting", {"同学"}},
    {"WaitingEventSetting", {"同学"}},
    {"WorldActivitiesSetting", {"玩家名", "班级去处", "委托"}},
};

// One piece more than there are marks: "a$b$c" splits into three, so the count is 2. The part must
// not be empty.
std::size_t Count(const std::string& text, const std::string& part) {
    return Expand::Split(text, part).size() - 1;
}

// Empty lines in place of them: a comment may tell of a placeholder.
std::string WithoutComments(std::string text) {
    for (std::size_t from; (from = text.find("<!--")) != std::string::npos;) {
        const std::size_t length = text.find("-->", from) + 3 - from;
        // The line breaks of a comment stay, or the numbers of all later lines in the messages
        // would be too small.
        const std::string comment = text.substr(from, length);
        text.replace(from, length, std::string(Count(comment, "\n"), '\n'));
    }
    return text;
}

} // namespace

void CheckTexts(const std::string& table, const std::string& text, Mistakes& mistakes) {
    // Whatever begins in Chinese: a table in JSON has other brackets, too.
    static const std::regex placeholder("\\[((?:[\\x80-\\xff]|Content)[^\\[\\]：]*)[^\\[\\]]*\\]");
    // A table without an entry may hold no placeholders, so those found in it are reported.
    const auto known = Placeholders.find(table);
    int number = 0;
    for (const std::string& line : Expand::Split(WithoutComments(text), "\n")) {
        const std::string place = table + ":" + std::to_string(++number);
        // Marks are counted within one line, so what is opened has to be closed before the line
        // ends.
        if (Count(line, "$") % 2 != 0) mistakes.Add(place, "a $ is never closed");
        if (Count(line, "<color=") + Count(line, "&lt;color=") !=
            Count(line, "</color>") + Count(line, "&lt;/color"))
            mistakes.Add(place, "a colour is never closed");
        for (std::sregex_iterator each(line.begin(), line.end(), placeholder), end; each != end; ++each) {
            const bool isAnswer = table == "VisitEventSetting" && ParentsTalk::IsPlaceholder(each->str());
            // The first group is the name up to the colon: [问题：1] is looked up as "问题".
            if (!isAnswer && (known == Placeholders.end() || !known->second.contains((*each)[1])))
                mistakes.Add(place, "nothing fills in " + each->str());
        }
    }
}
