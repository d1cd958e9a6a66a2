// What finished courses bring to the lessons of the match-three board.

#include "older/OlderLessons.h"

#include <map>
#include <string_view>

namespace {

// Fetched anew at each call, so an effect changes the data as it is when it runs.
StudentAndCourseTemoryData& Board() {
    return OlderLessons::Instance()->TemporyData;
}

// Adds a named buff to the basic value of one kind of element.
void RaiseBasic(const std::string& name, TripleGameElementType element, double value) {
    TripleElementValueBuff::AddBuff(Board().tripleElementValueBuffs,
                                    TripleElementValueBuff::Builder().QuickCostomBuild(
                                        name, tripleElementValueType::addBasic, element, value));
}

} // namespace

NV_Course::BoardEffect OlderLessons::FindBoardEffect(const std::string& key) {
    // The keys point at literals, which last as long as the table. Steps and cards are whole
    // numbers, so the fraction is cut before adding: 1.9 adds 1. The other effects keep the
    // fraction.
    static const std::map<std::string_view, NV_Course::BoardEffect> effects{
        {"灯泡基础", [](double value) { RaiseBasic("灯泡基础提高", TripleGameElementType::Bulb, value); }},
        {"字母基础", [](double value) { RaiseBasic("字母基础提高", TripleGameElementType::LetterA, value); }},
        {"尺子基础", [](double value) { RaiseBasic("尺子基础提高", TripleGameElementType::Ruler, value); }},
        {"教学进度效率", [](double value) { Board().CurrentSeasonTeachProcessAddtion += value; }},
        {"课堂步数", [](double value) { Board().CurrentSeasonAddtionClassStep += static_cast<int>(value); }},
        {"初始卡牌",
         [](double value) { Board().CurrentSeasonOriginCardsAddition += static_cast<int>(value); }},
        {"5消倍率", [](double value) { Board().FiveMutiply += value; }},
    };
    const auto found = effects.find(key);
    // An unknown key gives an empty effect, so the caller has to test it before calling.
    return found == effects.end() ? nullptr : found->second;
}
