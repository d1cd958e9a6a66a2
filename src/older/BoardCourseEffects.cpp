// What finished courses bring to the lessons of the match-three board.

#include "older/OlderLessons.h"

#include <map>
#include <string_view>

namespace {

using OnBoard = void (*)(StudentAndCourseTemoryData& board, double value);

template<TripleGameElementType element>
void RaiseBasic(StudentAndCourseTemoryData& board, const std::string& name, double value) {
    TripleElementValueBuff::AddBuff(board.tripleElementValueBuffs,
                                    TripleElementValueBuff::Builder().QuickCostomBuild(
                                        name, tripleElementValueType::addBasic, element, value));
}

const std::map<std::string_view, OnBoard> boardEffects{
    {"灯泡基础", [](auto& board,
                    double value) { RaiseBasic<TripleGameElementType::Bulb>(board, "灯泡基础提高", value); }},
    {"字母基础",
     [](auto& board, double value) {
         RaiseBasic<TripleGameElementType::LetterA>(board, "字母基础提高", value);
     }},
    {"尺子基础",
     [](auto& board, double value) {
         RaiseBasic<TripleGameElementType::Ruler>(board, "尺子基础提高", value);
     }},
    {"教学进度效率", [](auto& board, double value) { board.CurrentSeasonTeachProcessAddtion += value; }},
    {"课堂步数",
     [](auto& board, double value) { board.CurrentSeasonAddtionClassStep += static_cast<int>(value); }},
    {"初始卡牌",
     [](auto& board, double value) { board.CurrentSeasonOriginCardsAddition += static_cast<int>(value); }},
    {"5消倍率", [](auto& board, double value) { board.FiveMutiply += value; }},
};

} // namespace

void NV_Course::DoBoardEffect(const std::string& key, double value) {
    if (const auto effect = boardEffects.find(key); effect != boardEffects.end())
        effect->second(OlderLessons::Instance()->TemporyData, value);
}
