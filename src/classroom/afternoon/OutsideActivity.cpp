#include "classroom/afternoon/OutsideActivity.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/OutcomeLine.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <cmath>

namespace {

// The texts before and after the first mark.
std::pair<std::string, std::string> Split(const std::string& text, std::string_view mark) {
    const std::size_t at = text.find(mark);
    if (at == std::string::npos) return {text, ""};
    return {text.substr(0, at), text.substr(at + mark.size())};
}

EventType KindOf(int rank) {
    if (rank == 0) return EventType::一般;
    return rank > 0 ? EventType::好 : EventType::坏;
}

} // namespace

const std::vector<std::string>& OutsideActivity::ResultsOf(int rank) const {
    if (rank == 0) return NormalResults;
    if (rank > 0) return GoodResults;
    return rank == -1 ? BadResults : VeryBadResults;
}

int OutsideActivity::UsualMood() const {
    double sum = 0;
    for (const std::string& line : NormalResults) {
        const auto [key, value] = Split(Split(line, "；").second, "：");
        if (key == "心情") sum += engine::ReadReal(value).value_or(0);
    }
    return NormalResults.empty() ? 0 : static_cast<int>(std::lround(sum / std::ssize(NormalResults)));
}

OneSentenceEventStr OutsideActivity::DoThisActivity(StudentInfoNew& student) const {
    const int rank = static_cast<int>(student.GetNextDisciplinValueEventRank());
    ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    const auto [words, effect] = Split(told.TellOneOf(ResultsOf(rank)), "；");
    const auto [key, value] = Split(effect, "：");
    std::string line = Expand::Replace(words, "[同学]", student.StudentName);
    if (key == "心情") {
        const double wanted = engine::ReadReal(value).value_or(0);
        const double mood = student.ChangeProperty(StudentProperty::Happiness, wanted);
        const bool isFull = wanted > 0 && mood == 0;
        line += isFull ? "\n[SmileImg]心情早就满了"
                       : "\n" + OutcomeLine("心情" + ToldChange({mood}), Ground::Paper);
    }
    return {student.StudentName, line, KindOf(rank)};
}
