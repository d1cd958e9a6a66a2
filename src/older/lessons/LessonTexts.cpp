// What the texts of the old blackboard say today, and what its choices do.

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "engine/NumberText.h"
#include "goods/InventoryManager.h"
#include "older/cardroom/PupilState.h"
#include "older/lessons/ClassProcess.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <cmath>

namespace {

// An answer may name others, but never without end.
constexpr int Deepest = 4;
// Stands in an effect where a number would be. Worth then reckons with today's papers.
constexpr const char* AllPapers = "小测验";
// Shown to the player in place of a key that an option's text can't resolve, and returned when an
// option lacks the effect asked for.
constexpr const char* NoWord = "无此词条！";

// What only a choice can bring
const std::vector<std::string> WordsOfChoices{"幸福感", "知识", "氛围", "同学状态转变", "同学幸福感"};

// AnyOf strikes the lesson's writer from such a list before drawing, so a list needs at least one
// other name.
const std::vector<std::string> 诗人库{"李白", "杜甫", "王维", "白居易", "苏轼", "杨万里"};
const std::vector<std::string> 作家库{"朱自清", "老舍", "冰心"};
const std::vector<std::string> 文言文作家库{"陶渊明", "柳宗元", "欧阳修"};

// Somebody else than the writer
std::string AnyOf(const std::vector<std::string>& names, const std::string& writer) {
    std::vector<std::string> others;
    std::ranges::copy_if(names, std::back_inserter(others),
                         [&](const std::string& name) { return name != writer; });
    return RandomTool::RandomOneFromList(others);
}

// A value that isn't a number comes back as it is.
std::string WithSign(const std::string& value) {
    const auto number = WholePart(value);
    return number ? Expand::valueToString(*number) : value;
}

// Puts what `valueOf` says in place of everything in square brackets.
template<class Value>
std::string Fill(const std::string& text, Value valueOf) {
    // Works byte by byte, which is sound for UTF-8, as no byte of a longer character equals a
    // bracket. In "[同学]来了" the key is 同学 and the rest is copied. A second "[" inside a key belongs
    // to the key, and a "]" outside one is plain text.
    std::string filled, key;
    bool isKey = false;
    for (const char each : text) {
        if (!isKey && each == '[') {
            isKey = true;
        } else if (isKey && each == ']') {
            // The exchange empties the key for the next bracket. The answer is added as it is and
            // not searched for brackets again; nested texts go through Convert.
            filled += valueOf(std::exchange(key, {}));
            isKey = false;
        } else {
            (isKey ? key : filled) += each;
        }
    }
    // A bracket that was opened but not closed takes its text with it.
    return filled;
}

} // namespace

// There is no option here, so effect words resolve to nothing. Spaces are taken out of the answer,
// whereas Convert takes them out of the key.
std::string ClassProcess::ClassSentenceConvert(const std::string& text, const SingleProcess& step) const {
    return Fill(text, [&](const std::string& key) {
        return Expand::Replace(GetConvertString(key, {nullptr, step, 0}), " ", "");
    });
}

std::string ClassProcess::OptionSentenceConvert(const std::string& text, const Options& option,
                                                const SingleProcess& step) const {
    return Convert(text, {&option, step, 0});
}

std::string ClassProcess::Convert(const std::string& text, const Place& place) const {
    return Fill(
        text, [&](const std::string& key) { return GetConvertString(Expand::Replace(key, " ", ""), place); });
}

// Tries the pupil, then the lesson, then the option's effects. TargetWord says "not mine" with an
// empty optional, so an empty string from it is a valid answer; EffectWord says the same with an
// empty string.
std::string ClassProcess::GetConvertString(const std::string& key, const Place& place) const {
    if (key == "同学") return place.step.StudentName;
    // The result is used at once, so the step must name a pupil who can be found.
    if (key == "他")
        return StudentAndCourseManager::Instance()->GetStudentByName(place.step.StudentName)->Pronoun();
    if (const auto word = TargetWord(key, place)) return *word;
    if (const std::string word = EffectWord(key, place); !word.empty()) return word;
    // Without an option, a word that only a choice can bring is known but not set, so just the
    // second error is logged. An unknown word logs both and vanishes from the text; with an option
    // it shows NoWord.
    if (place.option || std::ranges::find(WordsOfChoices, key) == WordsOfChoices.end())
        engine::log::Error("找不到对应词条!" + key);
    if (place.option) return NoWord;
    engine::log::Error("相应词条无设置!");
    return {};
}

std::optional<std::string> ClassProcess::TargetWord(const std::string& key, const Place& place) const {
    if (key == "诗名" || key == "名字") return ClassTarget.ClassTargetName;
    if (key == "诗人" || key == "作家") return ClassTarget.Writer;
    if (key == "随机诗人") return AnyOf(诗人库, ClassTarget.Writer);
    if (key == "随机作家") return AnyOf(作家库, ClassTarget.Writer);
    if (key == "随机文言文作家") return AnyOf(文言文作家库, ClassTarget.Writer);
    if (key == "试卷名") return TodayReviewInfo.PaperName;
    if (key == "试卷") return std::to_string(TodayReviewInfo.CourseNo);
    // What remains are keys made of a word and a number, such as 问题 with 2 for the second
    // question.
    const std::vector<std::string> parts = Expand::SplitStrInfo(key);
    const auto number = parts.size() == 2 ? engine::ReadNumber<std::size_t>(parts[1]) : std::nullopt;
    // Numbers count from 1. With two questions 1 and 2 pass, while 0 and 3 are treated as unknown
    // words.
    if (!number || *number < 1 || *number > ClassTarget.QuestionList.size()) return {};
    const Question& question = ClassTarget.QuestionList[*number - 1];
    if (parts[0] == "问题") return question.Content;
    if (parts[0] == "正确答案") return question.TrueAnscer;
    if (parts[0] == "错误答案") return question.WrongAnscer;
    // Replies can contain keys of their own, even ones that name themselves. A text starts at
    // depth 0 and a reply adds one, so four replies can be nested and the fifth is left blank.
    // Blank is an answer, so no error follows.
    if (place.depth == Deepest) return "";
    const Place deeper{place.option, place.step, place.depth + 1};
    if (parts[0] == "正确回复") return Convert(question.TrueResponse, deeper);
    if (parts[0] == "错误回复") return Convert(question.WrongResponse, deeper);
    return {};
}

std::string ClassProcess::EffectWord(const std::string& key, const Place& place) const {
    if (!place.option) return {};
    // Looked up only once the key is known to be an effect, since GetEffectValue logs an error
    // when the option lacks it.
    const auto value = [&] { return GetEffectValue(key, *place.option); };
    // These two show the final amount after the course's multiplier; the words below show the
    // number as written.
    if (key == "教学进度" || key == "知识") return key + Expand::valueToString(Worth(key, value()));
    if (key == "心情") return key + WithSign(value());
    if (key == "好感度") return "同学们好感度" + WithSign(value());
    if (key == "氛围") return "课堂氛围" + WithSign(value());
    if (key == "同学幸福感") return "同学们心情" + WithSign(value());
    if (key == "同学状态转变") return place.step.StudentName + "上课状态变为了" + value();
    if (key == "其余同学心情") return "其它同学心情" + WithSign(value());
    if (key == "同学心情" || key == "同学好感度") return place.step.StudentName + key + WithSign(value());
    return {};
}

// Effects are separated by "，". The first item with this key and exactly one value wins; later
// ones with the same key are not seen here, though DoEffect applies them.
std::string ClassProcess::GetEffectValue(const std::string& key, const Options& option) const {
    for (const std::string& item : Expand::Split(option.OptionEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        if (parts.size() == 2 && parts[0] == key) return parts[1];
    }
    engine::log::Error(NoWord + key);
    return NoWord;
}

// Turns a written amount into the real one. With a step of 6, a value of 10 gives 60, and a value
// that isn't a number gives 0.
int ClassProcess::Worth(const std::string& key, const std::string& value) const {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    const int step = key == "知识" ? courses.Get单次知识获取() + 知识临时Buff : courses.Get单次进度获取();
    if (value != AllPapers) return step * WholePart(value).value_or(0);
    // With a step of 2, an EffectValue of 5 and a CourseNo of 3, the papers are worth 30. If the
    // inventory yields no such paper, they are worth 0.
    const auto papers = InventoryManager::Instance()->GetGood<Consumable>(TodayReviewInfo.PaperName);
    return papers ? step * papers->EffectValue * TodayReviewInfo.CourseNo : 0;
}

// Applies the items from left to right, and a repeated item counts again. Knowledge and progress
// go through Worth, as in EffectWord, so what the text promises is what is given.
void ClassProcess::DoEffect(const Options& option, const SingleProcess& step, OldClassroom& room) const {
    for (const std::string& item : Expand::Split(option.OptionEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const std::string& what = parts[0];
        int& homework = StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum;
        if (what == "布置少作业") homework = 1;
        if (what == "布置多作业") homework = 2;
        // Homework items need no value, so they are dealt with before items without one are
        // dropped.
        if (parts.size() != 2) continue;
        const auto state = engine::ValueOf<StatName>(parts[1]);
        if (what == "同学状态转变" && state) room.同学状态转变(*state, step.StudentName);
        const int value = WholePart(parts[1]).value_or(0);
        // Worth gets the text and not the parsed number, because the mark for papers would be lost
        // in parsing.
        if (what == "知识") room.获得知识(Worth(what, parts[1]));
        if (what == "教学进度") OlderLessons::Instance()->Courses.GainTeachProcess(Worth(what, parts[1]));
        if (what == "心情") room.获得心情(value);
        if (what == "好感度") room.获得好感度(value);
        if (what == "同学心情") room.同学获得心情(value, step.StudentName);
        if (what == "其余同学心情") room.其余同学获得心情(value, step.StudentName);
        if (what == "同学好感度") room.同学好感度(value, step.StudentName);
        // The air in the room is what the children feel.
        if (what == "同学幸福感" || what == "氛围") room.同学幸福感(value);
    }
}

// Without a current step there is no pupil to apply the effects to, and the choice does nothing.
void ClassProcess::SelectOption(const Options& option, OldClassroom& room) const {
    if (const SingleProcess* step = CurrentProcess()) DoEffect(option, *step, room);
}

// Gives the size of an effect by the count of signs and keeps the exact number hidden. A missing
// or unreadable value counts as 0.
std::string ClassProcess::GetOptionEffectStr(const Options& option) {
    std::vector<std::string> hints;
    for (const std::string& item : Expand::Split(option.OptionEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const float value = parts.size() > 1 ? static_cast<float>(WholePart(parts[1]).value_or(0)) : 0;
        const auto signs = [](const char* sign, int count) {
            std::string text;
            for (int i = 0; i < count; ++i) text += sign;
            return text;
        };
        if (parts[0] == "知识") {
            // Exactly 10 is a grade of its own: 9 gives one sign, 10 two, 15 three and 20 four.
            hints.push_back("知识" + signs("+", value < 10 ? 1 : value == 10 ? 2 : value < 20 ? 3 : 4));
        } else if (parts[0] == "教学进度") {
            hints.push_back("教学进度" + signs("+", value < 10 ? 1 : value < 20 ? 2 : 3));
        } else if (parts[0] == "心情" && value != 0) {
            // The sign is chosen by direction and the count by size, so -3 becomes "--" and 4
            // becomes "+++".
            const float size = std::abs(value);
            hints.push_back("心情" + signs(value > 0 ? "+" : "-", size < 2 ? 1 : size < 4 ? 2 : 3));
        } else {
            // Other effects are announced but not revealed, and so is a mood of 0.
            hints.push_back("???");
        }
    }
    std::string text;
    for (const std::string& hint : hints) text += (text.empty() ? "" : "，") + hint;
    return text;
}
