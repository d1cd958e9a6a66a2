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

std::string Names(const std::vector<const StudentInfoNew*>& pupils) {
    if (std::ssize(pupils) > MostNames) return Standing::InWords(std::ssize(pupils));
    std::string names;
    for (const StudentInfoNew* pupil : pupils) names += (names.empty() ? "" : "、") + pupil->StudentName;
    return names;
}

} // namespace

ExamProspect::ExamProspect(int difficulty) {
    const TermExam paper(Today::Instance()->Timer.Year, difficulty);
    justPassed = paper.Mark(nullptr, static_cast<float>(paper.PassLine() + 1));
    failed = paper.Mark(nullptr, 0);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        results.push_back(paper.Mark(pupil, pupil->Get考试知识()));
        if (paper.IsClose(pupil->Get考试知识())) close.push_back(pupil.get());
    }
}

std::ptrdiff_t ExamProspect::Count(ExamRank rank) const {
    return std::ranges::count(results, rank, &ExamResult::examRank);
}

bool ExamProspect::IsClose(const ExamResult& result) const {
    return std::ranges::count(close, result.student.get()) > 0;
}

std::string ExamProspect::Marks() const {
    std::string marks;
    const auto add = [&marks](std::ptrdiff_t count, std::string_view mark) {
        if (count > 0) marks += (marks.empty() ? "" : "，") + Standing::InWords(count).append(mark);
    };
    for (const auto& [rank, name] : EnumerationValues(ExamRank{}) | std::views::reverse) {
        if (rank == ExamRank::不及格) add(std::ssize(close), "压线");
        add(std::ranges::count_if(
                results, [&](const ExamResult& each) { return each.examRank == rank && !IsClose(each); }),
            name);
    }
    return marks;
}

ExamProspect::Change ExamProspect::Average(int ExamResult::* change) const {
    Change sum{};
    for (const ExamResult& each : results) {
        sum.least += IsClose(each) ? failed.*change : each.*change;
        sum.most += IsClose(each) ? justPassed.*change : each.*change;
    }
    const auto pupils = static_cast<double>(std::max<std::size_t>(1, results.size()));
    return {sum.least / pupils, sum.most / pupils};
}

std::string ExamProspect::WhomItHurts() const {
    std::vector<const StudentInfoNew*> hurt;
    for (const ExamResult& each : results) {
        if (each.examRank == ExamRank::不及格 && !IsClose(each)) hurt.push_back(each.student.get());
    }
    return hurt.empty() ? "" : Names(hurt) + "会不及格，心态" + Expand::valueToString(failed.moodChange);
}

std::string ExamProspect::WhoIsClose() const {
    return close.empty() ? "" : Names(close);
}
