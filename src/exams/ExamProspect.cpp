/*
 * Marks the whole current class on a term paper of this year when it is built. Counts, averages
 * and sentences are then drawn from that one list. What a pupil learns afterwards changes no mark
 * here until a new prospect is built.
 */
#include "exams/ExamProspect.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "exams/Standing.h"
#include "exams/TermExam.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <ranges>

namespace {

// More names than that, and nobody reads them.
constexpr std::ptrdiff_t MostNames = 3;

} // namespace

ExamProspect::ExamProspect(int difficulty) {
    const TermExam paper(Today::Instance()->Timer.Year, difficulty);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        results.push_back(paper.Mark(pupil, pupil->Get考试知识()));
}

std::ptrdiff_t ExamProspect::Count(ExamRank rank) const {
    return std::ranges::count(results, rank, &ExamResult::examRank);
}

std::string ExamProspect::Marks() const {
    std::string marks;
    // Runs from the best grade down to the worst, and a grade that nobody gets is left out.
    for (const auto& [rank, name] : EnumerationValues(ExamRank{}) | std::views::reverse) {
        if (Count(rank) > 0)
            marks += (marks.empty() ? "" : "，") + Standing::InWords(Count(rank)).append(name);
    }
    return marks;
}

double ExamProspect::Average(int ExamResult::* change) const {
    double sum = 0;
    for (const ExamResult& each : results) sum += each.*change;
    // An empty class divides 0 by 1 and gives 0. Changes of 2, -1 and 2 give 3 / 3 = 1.
    return sum / static_cast<double>(std::max<std::size_t>(1, results.size()));
}

std::string ExamProspect::WhomItHurts() const {
    const std::ptrdiff_t count = Count(ExamRank::不及格);
    if (count == 0) return "";
    std::string names;
    int mindset = 0;
    for (const ExamResult& each : results) {
        if (each.examRank != ExamRank::不及格) continue;
        names += (names.empty() ? "" : "、") + each.student->StudentName;
        mindset = each.moodChange;
    }
    // Three failing pupils are still named, joined by 、, while a fourth turns the names into 四个.
    return (count > MostNames ? Standing::InWords(count) : names) + "会不及格，心态" +
           Expand::valueToString(mindset);
}
