/*
 * Turns a writer's phrases into the JSON records of the game. Apart from one fixed phrase, Match
 * compares them with regular expressions and hands back the captured pieces, which go through the
 * tables below or straight into a record. LessonCondition, PupilCondition and PupilEffect throw a
 * Mistake with the phrase's line when nothing fits, while WheelNumber and LooksLikeEffect answer
 * with nothing or false. No state is kept between calls.
 */
#include "EventWords.h"

#include <algorithm>
#include <array>
#include <regex>

namespace {

using Json = nlohmann::ordered_json;

struct Property {
    std::string_view written;
    std::string_view meant;
    // Some are numbers that change at once, some only change for a while.
    bool atOnce;
    bool forDays;
};
// 心情 can only change at once, 纪律 only for some days, 勤奋 both ways. PropertyEffect refuses the form
// that a row does not allow.
constexpr std::array properties{
    Property{"心情", "Happiness", true, false},      Property{"好感度", "Favorite", true, false},
    Property{"知识", "Bulb", true, false},           Property{"勤奋", "Diligent", true, true},
    Property{"专注", "PatiainEfficent", true, true}, Property{"心态", "MoodEfficent", true, true},
    Property{"纪律", "Discipline", false, true},     Property{"学习效率", "BultEfficent", false, true},
};

struct Count {
    std::string_view written;
    std::string_view meant;
};
// Each name in CountPattern needs a row here: PupilEffect uses the row it looks up without asking
// whether there is one.
constexpr std::array counts{
    Count{"本课出牌", "SetPlayCardTimes"}, Count{"本课弃牌", "SetDropCardTimes"},
    Count{"作业", "SetHomeworkNum"},       Count{"出牌次数", "AddPlayCardTimes"},
    Count{"弃牌次数", "AddDropCardTimes"},
};

// What a phrase says in the blanks of a pattern. Spaces are the writer's own business.
std::optional<std::vector<std::string>> Match(const Phrase& phrase, const char* pattern) {
    const std::string text = std::regex_replace(phrase.text, std::regex("[ \t]+"), "");
    std::smatch found;
    if (!std::regex_match(text, found, std::regex(pattern))) return std::nullopt;
    // The match as a whole is left out, so index 0 is the first group. An optional group that took
    // no part gives an empty string.
    return std::vector<std::string>(found.begin() + 1, found.end());
}

// "全班心情 +3" gives 全班, 心情, +3 and an empty fourth piece; with "，3天" behind it the fourth piece is
// 3. The sign is required, as it ends the property's name.
constexpr const char* PropertyPattern = "(主角|全班)([^-+0-9]+)([-+]\\d+(?:\\.\\d+)?)(?:，(\\d+)天)?";
constexpr const char* CountPattern = "(本课出牌|本课弃牌|作业|出牌次数|弃牌次数)([-+]?\\d+)(?:次|份)?";
// The name is lazy so that the number keeps all its digits: 获得糖12个 gives 糖 and 12, where a greedy
// name would take 糖1.
constexpr const char* GoodPattern = "获得(.+?)(\\d+)(?:个|份)?";

Json Condition(std::string_view type, const std::string& parameter = "无") {
    return {{"conditionType", type}, {"conditionDiscript", parameter}};
}

Json Effect(std::string_view type, const std::string& parameter) {
    return {{"effectType", type}, {"EventEffectStr", parameter}};
}

Json PropertyEffect(const std::vector<std::string>& said, const Phrase& phrase, const EffectSource& source) {
    const std::string &who = said[0], &what = said[1], &change = said[2], &days = said[3];
    const auto property = std::ranges::find(properties, what, &Property::written);
    if (property == properties.end()) throw Mistake(phrase.line, "a pupil has no " + what);
    const std::string name(property->meant);
    const bool isMainRole = who == "主角";
    if (days.empty()) {
        if (!property->atOnce)
            throw Mistake(phrase.line, what + " changes for some days only: add \"，3天\"");
        return Effect(isMainRole ? "MainRolePropertyChange" : "AllStudentPropertyChange",
                      name + ":" + change);
    }
    if (!property->forDays) throw Mistake(phrase.line, what + " changes at once, not for some days");
    // The record joins its fields with ":", so one in the title would shift all that follow. Under
    // the title T, "主角纪律 +2，3天" becomes T:Discipline:Add:+2:3:纪律+2，3天.
    if (source.title.find(':') != std::string::npos)
        throw Mistake(phrase.line, "the title of an event that lasts has no \":\"");
    const std::string text = (source.isOnBoard ? "所有同学" : "") + what + change + "，" + days + "天";
    return Effect(isMainRole ? "MainRoleGainStudentBuff" : "AllStudentGainStudentBuff",
                  source.title + ":" + name + ":Add:" + change + ":" + days + ":" + text);
}

} // namespace

Json LessonCondition(const Phrase& phrase) {
    // Compared as it stands, so here a space inside the phrase does matter.
    if (phrase.text == "开放了八节课") return Condition("buffvalue拥有词条_八节课");
    if (const auto said = Match(phrase, "有人注意力(低于|达到)(\\d+)")) {
        return Condition((*said)[0] == "低于" ? "存在和挑选学生注意力小于" : "存在和挑选学生注意力大于",
                         (*said)[1]);
    }
    throw Mistake(phrase.line, "\"" + phrase.text + "\" is no condition of a lesson");
}

Json PupilCondition(const Phrase& phrase) {
    // A pupil's record names its type by another key than Condition uses.
    const auto condition = [](const std::string& type, const std::string& parameter) -> Json {
        return {{"studentConditionType", type}, {"conditionDiscript", parameter}};
    };
    if (const auto said = Match(phrase, "(心情|好感度)(低于|达到)(\\d+)"))
        return condition((*said)[0] + ((*said)[1] == "低于" ? "低于" : "高于"), (*said)[2]);
    if (const auto said = Match(phrase, "(有|没有)特性(.+)"))
        return condition((*said)[0] == "有" ? "拥有某个特性" : "没有某个特性", (*said)[1]);
    if (Match(phrase, "身体好")) return condition("身体健康", "");
    throw Mistake(phrase.line, "\"" + phrase.text + "\" is no condition of a pupil");
}

std::optional<std::string> WheelNumber(const Phrase& phrase) {
    // The outer group holds the whole range, so "4~6" comes back in one piece.
    const auto said = Match(phrase, "转盘大于(\\d{1,2}(~\\d{1,2})?)");
    return said ? std::optional((*said)[0]) : std::nullopt;
}

// Only the shape counts: a property that PropertyEffect would refuse still looks like an effect
// here. The line number 0 is never reported.
bool LooksLikeEffect(const std::string& line) {
    return std::ranges::any_of(std::array{PropertyPattern, CountPattern, GoodPattern},
                               [&](const char* pattern) { return Match({0, line}, pattern).has_value(); });
}

Json PupilEffect(const Phrase& phrase, const EffectSource& source) {
    if (const auto said = Match(phrase, PropertyPattern)) return PropertyEffect(*said, phrase, source);
    if (const auto said = Match(phrase, CountPattern))
        return Effect(std::ranges::find(counts, (*said)[0], &Count::written)->meant, (*said)[1]);
    if (const auto said = Match(phrase, GoodPattern))
        return Effect("GainItem", (*said)[0] + ":" + (*said)[1]);
    throw Mistake(phrase.line, "\"" + phrase.text + "\" is no effect");
}
