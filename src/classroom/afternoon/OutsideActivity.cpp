/*
 * Works out how one pupil fares in a class game. DoThisActivity takes the day's behaviour rank,
 * draws a line of the form "words；key：value" from the list for that rank, puts the pupil's name
 * into the words and applies the effect if its key is 心情. Pupils with a part of their own get
 * their words from Sayings instead. The record of lines already told lives in the roster's data,
 * not in the game, so it carries over from one pupil to the next.
 */
#include "classroom/afternoon/OutsideActivity.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/OutcomeLine.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <cmath>

namespace {

// The texts before and after the first mark.
std::pair<std::string, std::string> Split(const std::string& text, std::string_view mark) {
    // Cuts at the first mark only, so later marks stay in the second text. Without a mark the
    // whole text comes first and the second is empty, which callers then see as an effect with no
    // key.
    const std::size_t at = text.find(mark);
    if (at == std::string::npos) return {text, ""};
    return {text.substr(0, at), text.substr(at + mark.size())};
}

EventType KindOf(int rank) {
    if (rank == 0) return EventType::一般;
    return rank > 0 ? EventType::好 : EventType::坏;
}

// Returns what the child made of it, in words.
std::string Enjoy(StudentInfoNew& student, double wanted) {
    // The returned change decides the words: a wished gain that comes back as 0 is told as a mood
    // already full, while a loss always goes through ToldChange.
    const double mood = student.ChangeProperty(StudentProperty::Happiness, wanted);
    return wanted > 0 && mood == 0 ? "[SmileImg]心情早就满了"
                                   : OutcomeLine("心情" + ToldChange({mood}), Ground::Paper);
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
        // "[同学]的鞋飞过了绳子。；心情：+6" is cut twice: first to "心情：+6", then to the key 心情 and the value
        // "+6".
        const auto [key, value] = Split(Split(line, "；").second, "：");
        if (key == "心情") sum += engine::ReadReal(value).value_or(0);
    }
    // Lines without a mood still count in the divisor: +6, +4 and one without give 10 / 3, shown
    // as 3. An empty list is caught first, as there would be nothing to divide by.
    return NormalResults.empty() ? 0 : static_cast<int>(std::lround(sum / std::ssize(NormalResults)));
}

std::string OutsideActivity::ResultFor(int rank) const {
    const StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    const auto left = [&](std::vector<std::string> results) {
        // Works on a copy, so the game keeps its full lists. The class size is handed over as the
        // measure of what counts as just told.
        std::erase_if(results, [&](const std::string& each) {
            return told.HasJustTold(each, std::ssize(roster.GetCurretnGenerationStudent()));
        });
        return results;
    };
    const std::vector<std::string>& all = ResultsOf(rank);
    if (const auto results = left(all); !results.empty()) return told.TellOneOf(results);
    const auto usual = left(NormalResults);
    // With nothing fresh left, an average or bad rank repeats a line from its own list. A good
    // rank does so only when the ordinary lines are used up as well.
    if (rank <= 0 || usual.empty()) return told.TellOneOf(all);
    // Many may do well; the others are as glad, in plainer words.
    return Split(told.TellOneOf(usual), "；").first + "；" + Split(all.front(), "；").second;
}

bool OutsideActivity::SwingsRope(const StudentInfoNew& student) const {
    const auto here = StudentAndCourseManager::Instance()->PupilsHere();
    return ActivityName == "跳大绳" && !here.empty() &&
           (here.front().get() == &student || here.back().get() == &student);
}

bool OutsideActivity::IsEagle(const StudentInfoNew& student) const {
    const auto here = StudentAndCourseManager::Instance()->PupilsHere();
    return ActivityName == "老鹰抓小鸡" && !here.empty() && here.front().get() == &student;
}

std::string OutsideActivity::PartOf(const StudentInfoNew& student) const {
    // Illness is asked first: an ill child at the end of the rope still gets words for swinging
    // it, but an ill eagle merely looks on.
    if (student.IsWell()) return SwingsRope(student) ? "摇绳" : IsEagle(student) ? "当老鹰" : "";
    return SwingsRope(student) ? "旁观·摇绳" : "旁观";
}

OneSentenceEventStr OutsideActivity::DoThisActivity(StudentInfoNew& student) const {
    const int rank = static_cast<int>(student.GetNextDisciplinValueEventRank());
    const std::string part = PartOf(student);
    auto [words, effect] =
        Split(part.empty() ? ResultFor(rank) : Expand::GetRandomOne(ResultsOf(rank)), "；");
    // Only the words are replaced. The effect still comes from the line drawn for the rank, so
    // those who look on also have their mood changed.
    if (!part.empty()) words = Sayings::SayFor(rank < 0 ? part + "·走神" : part);
    const auto [key, value] = Split(effect, "：");
    std::string line = Expand::Replace(words, "[同学]", student.StudentName);
    if (key == "心情") line += "\n" + Enjoy(student, engine::ReadReal(value).value_or(0));
    return {student.StudentName, line, KindOf(rank)};
}
