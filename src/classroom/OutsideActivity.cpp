/*
 * Plays out an outside activity for one pupil and loads the activities from their XML table. The
 * pupil's rank selects a list of results, toldEvents picks a line from it, and the line is split
 * into words to tell and an effect on the mood. LoadOutsideActivitySetting must have run before
 * GetOutsideActivity can find anything.
 */
#include "classroom/OutsideActivity.h"

#include "base/Expand.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "engine/NumberText.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <ranges>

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
    // -1 is bad and anything lower very bad; KindOf marks both as 坏.
    return rank == -1 ? BadResults : VeryBadResults;
}

OneSentenceEventStr OutsideActivity::DoThisActivity(StudentInfoNew& student) const {
    const int rank = static_cast<int>(student.GetNextDisciplinValueEventRank());
    ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    // A line such as "[同学]很开心；心情：5" gives the words before "；" and the effect "心情：5", which the
    // next line splits into "心情" and "5". Without a "；" there is no effect.
    const auto [words, effect] = Split(told.TellOneOf(ResultsOf(rank)), "；");
    const auto [key, value] = Split(effect, "：");
    // Any other key is ignored, and a value that cannot be read counts as 0.
    if (key == "心情")
        student.GainHappinessAndNoDisplay(static_cast<int>(engine::ReadInteger(value).value_or(0)));
    return {student.StudentName, Expand::Replace(words, "[同学]", student.StudentName), KindOf(rank)};
}

void ClassEventManager::LoadOutsideActivitySetting() {
    // Emptied first, so a missing table leaves no activities rather than the old ones.
    OutsideActivityList.clear();
    const std::optional<XmlElement> table = GameManager::LoadXml("OutsideActivitySetting");
    if (!table) return;
    table->ForEach("Activity", [&](const XmlElement& row) {
        const auto results = [&row](std::string_view group) {
            std::vector<std::string> lines;
            for (const XmlElement& each : row.All(group)) {
                for (const XmlElement& line : each.Children("Result")) lines.push_back(line.Get("Content"));
            }
            // Each list needs a line, since DoThisActivity picks from whichever one the rank
            // selects.
            if (lines.empty()) throw XmlError("lacks " + std::string(group));
            return lines;
        };
        OutsideActivityList.push_back({row.Get("Name"), row.Get<int>("ActionConsum"),
                                       row.Get<int>("MaterialConsum"), results("NormalResults"),
                                       results("GoodResults"), results("BadResults"),
                                       results("VeryBadResults")});
    });
}

const OutsideActivity* ClassEventManager::GetOutsideActivity(const std::string& name) const {
    const auto found =
        std::ranges::find(OutsideActivityList | std::views::reverse, name, &OutsideActivity::ActivityName);
    return found == OutsideActivityList.rend() ? nullptr : &*found;
}
