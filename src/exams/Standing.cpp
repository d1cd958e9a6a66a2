/*
 * Puts into words how the class stands against its exams, computed afresh from the present pupils
 * at each call. There are two measures: 考试知识 beside the lines of TermExam, and the final exam
 * ability turned into a school. Of, OfTheClass and AfterLesson choose between them by IsLastYear,
 * and other functions here build the sentences they join. Where there is nothing to tell, several
 * functions return an empty string, which can be appended as it is. NewsOfSchools also records
 * what it has told, so calling it has a lasting effect.
 */
#include "exams/Standing.h"

#include "calendar/Today.h"
#include "exams/ExamProspect.h"
#include "exams/School.h"
#include "exams/TermExam.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <ranges>
#include <set>

namespace {

const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

int Year() {
    return Today::Instance()->Timer.Year;
}

bool IsLastYear() {
    return Today::Instance()->Timer.IsLastYear();
}

School SchoolToday(const StudentInfoNew& pupil) {
    return SchoolForGrade(EntranceExamGrade(pupil.GetFinalExamAbility()));
}

template<class Test>
std::ptrdiff_t CountPupils(Test test) {
    return std::ranges::count_if(Pupils(), [&](const auto& pupil) { return test(*pupil); });
}

struct Step {
    const StudentInfoNew* pupil;
    int knowledge;
    School school;
};

// What a child has to learn for a better school than today's; none for whoever can go anywhere.
std::optional<Step> NextStep(const StudentInfoNew& pupil) {
    const std::optional<SchoolAhead> next = NextSchool(pupil.GetFinalExamAbility());
    if (!next) return {};
    // Clever children make more of what they know.
    const double share = std::max(0.1f, pupil.GetExamShare());
    // Rounded up, so that the knowledge named is enough: 90 missing at a share of 0.75 makes 120.
    // The lower limit of 0.1 on the share keeps the division away from zero.
    return Step{&pupil, static_cast<int>(std::ceil(next->missing / share)), next->school};
}

// In the order in which they are reached
constexpr std::pair<TermExam::Difficulty, ExamRank> Marks[]{
    {TermExam::Easy, ExamRank::及格}, {TermExam::Normal, ExamRank::及格}, {TermExam::Hard, ExamRank::及格},
    {TermExam::Hard, ExamRank::中等}, {TermExam::Hard, ExamRank::良好},   {TermExam::Hard, ExamRank::优秀}};

// Walks Marks to the first one that the knowledge does not reach. In year 1 the papers are passed
// above 800, 1200 and 1600, so 1000 has passed the easy one and is on the way to 及格 in the second.
Standing::WayToTheExam WayOf(float knowledge) {
    const auto isAhead = [knowledge](const auto& mark) {
        return TermExam(Year(), mark.first).Mark(nullptr, knowledge).examRank < mark.second;
    };
    const auto next = std::ranges::find_if(Marks, isAhead);
    // With all marks reached the last one is taken; missing is then zero or less, and Words says
    // 也够了.
    const auto& [paper, rank] = next == std::end(Marks) ? std::end(Marks)[-1] : *next;
    const TermExam exam(Year(), paper);
    return {static_cast<int>(knowledge), exam.LineOf(rank), exam.MissingFor(rank, knowledge),
            TermExam::NameOf(paper) + engine::NameOf(rank)};
}

} // namespace

std::string Standing::InWords(std::ptrdiff_t pupils) {
    // The clamp keeps the index inside the table, so more than six pupils still read as 六个.
    constexpr std::array words{"没有人", "一个", "两个", "三个", "四个", "五个", "六个"};
    return words.at(static_cast<std::size_t>(std::clamp<std::ptrdiff_t>(pupils, 0, 6)));
}

std::string Standing::WayToTheExam::Words() const {
    return missing > 0 ? "离" + mark + "还差" + std::to_string(missing) : "连" + mark + "也够了";
}

Standing::WayToTheExam Standing::ToTheExam() {
    float sum = 0;
    for (const auto& pupil : Pupils()) sum += pupil->Get考试知识();
    // An empty class averages 0 instead of dividing by zero.
    return WayOf(sum / static_cast<float>(std::max<std::size_t>(1, Pupils().size())));
}

// Finds the hardest paper that the class passes on average, or the easy one if it passes none, and
// measures the last child by it. In year 1 an average of 1300 leads to the second paper, which is
// passed above 1200.
std::string Standing::WhoIsBehind() {
    constexpr float FarBehind = 0.75f;
    if (Pupils().empty()) return "";
    const auto average = static_cast<float>(ToTheExam().knowledge);
    int difficulty = TermExam::Hard;
    // Holds difficulty by reference, so the loop below changes which paper it asks about. Zero or
    // less means that the paper is passed.
    const auto lacks = [&](float knowledge) {
        return TermExam(Year(), difficulty).MissingFor(ExamRank::及格, knowledge);
    };
    while (difficulty > TermExam::Easy && lacks(average) > 0) --difficulty;
    const auto& last =
        *std::ranges::min_element(Pupils(), {}, [](const auto& pupil) { return pupil->Get考试知识(); });
    const float knowledge = last->Get考试知识();
    const bool isClassThere = lacks(average) <= 0;
    // Nothing to tell when the last child passes too, or when the class is not there yet and the
    // child has at least three quarters of the average: with an average of 600 it must be below
    // 450 to be named.
    if (lacks(knowledge) <= 0 || (!isClassThere && knowledge >= FarBehind * average)) return "";
    // The last child fails this paper itself and is taken off the count.
    const auto others =
        CountPupils([&](const StudentInfoNew& pupil) { return lacks(pupil.Get考试知识()) > 0; }) - 1;
    return last->StudentName + "走在最后，离" + TermExam::NameOf(difficulty) + "及格还差" +
           std::to_string(lacks(knowledge)) +
           (isClassThere && others > 0 ? "，还有" + InWords(others) + "也不够" : "");
}

std::vector<int> Standing::LinesOfTheYear() {
    std::vector<int> lines;
    for (const auto& [paper, rank] : Marks) lines.push_back(TermExam(Year(), paper).LineOf(rank));
    return lines;
}

std::string Standing::BeforeTheSchools() {
    constexpr struct {
        School last;
        const char* words;
    } ways[]{{School::落榜, "还没有学校收"},
             {School::乡镇级重点中学, "留在镇上"},
             {School::县级重点中学, "能去县里"},
             {School::市级高级中学, "能去市里"},
             {School::世界级知名中学, "能走到省城去，还更远"}};
    std::string groups;
    int least = 0;
    // Each row takes the schools above the previous row's last, up to and including its own. The
    // rows have to stay in rising order, or children would be left out or counted twice.
    for (const auto& way : ways) {
        const auto count = CountPupils([&](const StudentInfoNew& pupil) {
            const int school = static_cast<int>(SchoolToday(pupil));
            return school > least && school <= static_cast<int>(way.last);
        });
        least = static_cast<int>(way.last);
        if (count > 0)
            groups += "，" + InWords(count) + (count == std::ssize(Pupils()) ? "都" : "") + way.words;
    }
    const bool isAnybodyTaken =
        CountPupils([](const StudentInfoNew& pupil) { return SchoolToday(pupil) > School::落榜; }) > 0;
    return "要是今天就中考" + groups + (isAnybodyTaken ? "。" : "。幸好不是今天。");
}

std::string Standing::WhoIsNearest() {
    std::optional<Step> nearest;
    for (const auto& pupil : Pupils()) {
        const std::optional<Step> step = NextStep(*pupil);
        if (step && (!nearest || step->knowledge < nearest->knowledge)) nearest = step;
    }
    if (!nearest) return "";
    return nearest->pupil->StudentName + "再学" + std::to_string(nearest->knowledge) + "知识，就够" +
           engine::NameOf(nearest->school) + "了。";
}

std::string Standing::Papers() {
    std::string papers = "期考想及格";
    for (int difficulty = TermExam::Easy; difficulty <= TermExam::Hard; ++difficulty) {
        papers += "，" + TermExam::NameOf(difficulty) + "要" +
                  std::to_string(TermExam(Year(), difficulty).PassLine());
    }
    return papers + "知识。";
}

std::string Standing::WhoIsWorthLess() {
    // True if for at least one paper the plain knowledge is above the pass line but the part that
    // counts is not. In year 1 the hardest paper has its line at 1600, so 1644 that counts as 1479
    // qualifies.
    const auto isDeceived = [](const StudentInfoNew& pupil) {
        return std::ranges::any_of(
            std::array{TermExam::Easy, TermExam::Normal, TermExam::Hard}, [&](int paper) {
                const auto line = static_cast<float>(TermExam(Year(), paper).PassLine());
                return pupil.GetCurrentKnowlege() > line && pupil.Get考试知识() <= line;
            });
    };
    std::string names;
    for (const auto& pupil : Pupils()) {
        if (!isDeceived(*pupil)) continue;
        names += (names.empty() ? "" : "，") + pupil->StudentName + "的知识" +
                 std::to_string(pupil->GetBulb()) + "只算" +
                 std::to_string(static_cast<int>(pupil->Get考试知识()));
    }
    return names.empty() ? "" : "考试时智商也算数：" + names + "。";
}

// The hardest of them that somebody passes tells most.
std::string Standing::BeforeThePapers() {
    for (const int difficulty : {TermExam::Hard, TermExam::Normal, TermExam::Easy}) {
        const ExamProspect today(difficulty);
        if (today.Count(ExamRank::不及格) < std::ssize(Pupils()))
            return Papers() + "现在考" + TermExam::NameOf(difficulty) + "，" + today.Marks() + "。";
    }
    return Papers() + "现在还没有人过得了，日子还长。";
}

std::string Standing::MarksToday() {
    std::string marks = "要是今天就考：";
    for (int difficulty = TermExam::Easy; difficulty <= TermExam::Hard; ++difficulty)
        marks += "\n" + TermExam::NameOf(difficulty) + "，" + ExamProspect(difficulty).Marks();
    return marks;
}

std::string Standing::AfterLesson(int gained) {
    const std::string today =
        gained > 0 ? "全班平均长了" + std::to_string(gained) + "知识。" : "今天全班没有长知识。";
    // TermExam has lines for years 1 and 2 only, so the last year speaks of schools instead.
    return today + (IsLastYear() ? WhoIsNearest() : "算上智商，" + ToTheExam().Words());
}

std::string Standing::NewsOfSchools() {
    ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    std::string names;
    std::set<School> schools;
    int count = 0;
    for (const auto& pupil : Pupils()) {
        const School now = SchoolToday(*pupil);
        // Child and school together make the key: a child who falls back and reaches the same
        // school again is not announced twice, while another school is news.
        const std::string id = pupil->StudentID + engine::NameOf(now);
        if (now == School::落榜 || told.New(std::vector{id}).empty()) continue;
        told.Tell(id);
        names += (count++ > 0 ? "、" : "") + pupil->StudentName;
        schools.insert(now);
    }
    if (count == 0) return "";
    if (schools.size() > 1) return names + "，今天都够上更好的学校了。";
    return names + (count == 1 ? "今天够上" : "，今天都够上") + engine::NameOf(*schools.begin()) + "了。";
}

std::string Standing::Of(const StudentInfoNew& pupil) {
    if (IsLastYear()) {
        const School school = SchoolToday(pupil);
        return school == School::落榜 ? "中考还没有学校收" : "中考能上" + engine::NameOf(school);
    }
    return WayOf(pupil.Get考试知识()).Words();
}

std::string Standing::OfTheClass() {
    return IsLastYear() ? BeforeTheSchools() + WhoIsNearest() : BeforeThePapers();
}

std::string Standing::ListOfTheClass() {
    std::string list;
    for (const auto& pupil : Pupils()) {
        const School school = SchoolToday(*pupil);
        if (!list.empty()) list += "；";
        list += pupil->StudentName + "，" + (school == School::落榜 ? "空着" : engine::NameOf(school));
    }
    return list;
}
