#include "EventWords.h"

#include <array>
#include <regex>

namespace {

using Json = nlohmann::ordered_json;

struct Word {
    std::string_view written;
    std::string_view meant;
};

constexpr std::array properties{
    Word{"心情", "Happiness"},        Word{"好感度", "Favorite"},      Word{"知识", "Bulb"},
    Word{"勤奋", "Diligent"},         Word{"专注", "PatiainEfficent"}, Word{"心态", "MoodEfficent"},
    Word{"学习效率", "BultEfficent"}, Word{"纪律", "Discipline"},
};
// These are numbers that only change at once, or only for some days.
constexpr std::array<std::string_view, 3> onlyAtOnce{"心情", "好感度", "知识"};
constexpr std::array<std::string_view, 2> onlyForDays{"纪律", "学习效率"};

constexpr std::array counts{
    Word{"本课出牌", "SetPlayCardTimes"}, Word{"本课弃牌", "SetDropCardTimes"},
    Word{"作业", "SetHomeworkNum"},       Word{"出牌次数", "AddPlayCardTimes"},
    Word{"弃牌次数", "AddDropCardTimes"},
};

template<class List>
bool Has(const List& list, std::string_view word) {
    return std::ranges::find(list, word) != list.end();
}

std::string_view Meaning(const auto& words, std::string_view written) {
    const auto found = std::ranges::find(words, written, &Word::written);
    return found == words.end() ? std::string_view() : found->meant;
}

// What a phrase says in the blanks of a pattern. Spaces are the writer's own business.
std::optional<std::vector<std::string>> Match(const Phrase& phrase, const char* pattern) {
    const std::string text = std::regex_replace(phrase.text, std::regex("[ \t]+"), "");
    std::smatch found;
    if (!std::regex_match(text, found, std::regex(pattern))) return std::nullopt;
    return std::vector<std::string>(found.begin() + 1, found.end());
}

Json Condition(std::string_view type, const std::string& parameter = "无") {
    return {{"conditionType", type}, {"conditionDiscript", parameter}};
}

Json Effect(std::string_view type, const std::string& parameter) {
    return {{"effectType", type}, {"EventEffectStr", parameter}};
}

Json PropertyEffect(const std::vector<std::string>& said, const Phrase& phrase, const std::string& title) {
    const std::string &who = said[0], &what = said[1], &change = said[2], &days = said[3];
    const std::string property(Meaning(properties, what));
    if (property.empty()) throw Mistake(phrase.line, "a pupil has no " + what);
    const bool isMainRole = who == "主角";
    if (days.empty()) {
        if (Has(onlyForDays, what))
            throw Mistake(phrase.line, what + " changes for some days only: add \"，3天\"");
        return Effect(isMainRole ? "MainRolePropertyChange" : "AllStudentPropertyChange",
                      property + ":" + change);
    }
    if (Has(onlyAtOnce, what)) throw Mistake(phrase.line, what + " changes at once, not for some days");
    if (title.find(':') != std::string::npos)
        throw Mistake(phrase.line, "the title of an event that lasts has no \":\"");
    return Effect(isMainRole ? "MainRoleGainStudentBuff" : "AllStudentGainStudentBuff",
                  title + ":" + property + ":Add:" + change + ":" + days + ":" + what + change + "，" + days +
                      "天");
}

} // namespace

Json LessonCondition(const Phrase& phrase) {
    if (phrase.text == "开放了八节课") return Condition("buffvalue拥有词条_八节课");
    if (const auto said = Match(phrase, "有人注意力(低于|达到)(\\d+)")) {
        return Condition((*said)[0] == "低于" ? "存在和挑选学生注意力小于" : "存在和挑选学生注意力大于",
                         (*said)[1]);
    }
    throw Mistake(phrase.line, "\"" + phrase.text + "\" is no condition of a lesson");
}

Json PupilCondition(const Phrase& phrase) {
    constexpr std::array conditions{
        Word{"心情低于", "心情低于"},
        Word{"心情达到", "心情高于"},
        Word{"好感度低于", "好感度低于"},
        Word{"好感度达到", "好感度高于"},
    };
    if (const auto said = Match(phrase, "(心情低于|心情达到|好感度低于|好感度达到)(\\d+)"))
        return {{"studentConditionType", Meaning(conditions, (*said)[0])}, {"conditionDiscript", (*said)[1]}};
    if (const auto said = Match(phrase, "有特性(.+)"))
        return {{"studentConditionType", "拥有某个特性"}, {"conditionDiscript", (*said)[0]}};
    throw Mistake(phrase.line, "\"" + phrase.text + "\" is no condition of a pupil");
}

std::optional<std::string> WheelNumber(const Phrase& phrase) {
    const auto said = Match(phrase, "转盘大于(\\d+(~\\d+)?)");
    return said ? std::optional((*said)[0]) : std::nullopt;
}

Json PupilEffect(const Phrase& phrase, const std::string& title) {
    if (const auto said = Match(phrase, "(主角|全班)([^-+0-9]+)([-+]\\d+(?:\\.\\d+)?)(?:，(\\d+)天)?"))
        return PropertyEffect(*said, phrase, title);
    if (const auto said = Match(phrase, "(本课出牌|本课弃牌|作业)(\\d+)(?:次|份)?"))
        return Effect(Meaning(counts, (*said)[0]), (*said)[1]);
    if (const auto said = Match(phrase, "(出牌次数|弃牌次数)([-+]\\d+)"))
        return Effect(Meaning(counts, (*said)[0]), (*said)[1]);
    if (const auto said = Match(phrase, "获得(.+?)(\\d+)(?:个|份)?"))
        return Effect("GainItem", (*said)[0] + ":" + (*said)[1]);
    throw Mistake(phrase.line, "\"" + phrase.text + "\" is no effect");
}
