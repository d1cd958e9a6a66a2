#include "exams/Standing.h"

#include "calendar/Today.h"
#include "exams/School.h"
#include "exams/TermExam.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <ranges>

namespace {

constexpr int LastYear = 3;
// More than any school asks for
constexpr int MostAbility = 200'000;

const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

int Year() {
    return Today::Instance()->Timer.Year;
}

School SchoolToday(const StudentInfoNew& pupil) {
    return SchoolForGrade(EntranceExamGrade(pupil.GetFinalExamAbility()));
}

std::string Count(std::ptrdiff_t pupils) {
    constexpr std::array words{"没有人", "一个", "两个", "三个", "四个", "五个", "六个"};
    return words.at(static_cast<std::size_t>(std::clamp<std::ptrdiff_t>(pupils, 0, 6)));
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
    const School now = SchoolToday(pupil);
    if (now == School::世界级知名中学) return {};
    const int ability = pupil.GetFinalExamAbility();
    const auto abilities = std::views::iota(0, MostAbility);
    const int needed = *std::ranges::partition_point(
        abilities, [now](int each) { return SchoolForGrade(EntranceExamGrade(each)) <= now; });
    // Clever children make more of what they know.
    const double share = std::max(0.1f, pupil.GetExamShare());
    return Step{&pupil, static_cast<int>(std::ceil((needed - ability) / share)),
                SchoolForGrade(EntranceExamGrade(needed))};
}

std::string WhoIsNearest() {
    std::optional<Step> nearest;
    for (const auto& pupil : Pupils()) {
        const std::optional<Step> step = NextStep(*pupil);
        if (step && (!nearest || step->knowledge < nearest->knowledge)) nearest = step;
    }
    if (!nearest) return "";
    return nearest->pupil->StudentName + "再学" + std::to_string(nearest->knowledge) + "知识，就够" +
           engine::NameOf(nearest->school) + "了。";
}

std::string BeforeTheSchools() {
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
    for (const auto& way : ways) {
        const auto count = CountPupils([&](const StudentInfoNew& pupil) {
            const int school = static_cast<int>(SchoolToday(pupil));
            return school > least && school <= static_cast<int>(way.last);
        });
        least = static_cast<int>(way.last);
        if (count > 0) groups += "，" + Count(count) + way.words;
    }
    return "要是今天就中考" + groups + "。" + WhoIsNearest();
}

std::ptrdiff_t CountReady(int difficulty) {
    const auto line = static_cast<float>(TermExam(Year(), difficulty).PassLine());
    return CountPupils([line](const StudentInfoNew& pupil) { return pupil.Get考试知识() > line; });
}

std::string BeforeThePapers() {
    constexpr std::array names{"简单的", "有难度的", "超难的"};
    std::string papers = "期考的卷子，", ready;
    for (int difficulty = TermExam::Easy; difficulty <= TermExam::Hard; ++difficulty) {
        const std::string name = names.at(static_cast<std::size_t>(difficulty - 1));
        const int line = TermExam(Year(), difficulty).PassLine();
        papers += name + "要" + std::to_string(line) + (difficulty < TermExam::Hard ? "，" : "知识。");
        const auto count = CountReady(difficulty);
        if (count > 0) ready += (ready.empty() ? "现在" : "，") + Count(count) + "过得了" + name;
    }
    return papers + (ready.empty() ? "现在还没有人过得了，日子还长。" : ready + "。");
}

} // namespace

std::string Standing::Of(const StudentInfoNew& pupil) {
    if (Year() >= LastYear) {
        const School school = SchoolToday(pupil);
        return school == School::落榜 ? "中考还没有学校收" : "中考能上" + engine::NameOf(school);
    }
    const float knowledge = pupil.Get考试知识();
    const auto passes = [knowledge](int difficulty) {
        return knowledge > static_cast<float>(TermExam(Year(), difficulty).PassLine());
    };
    if (passes(TermExam::Hard)) return "超难的卷子也能过";
    if (passes(TermExam::Normal)) return "有难度的卷子能过";
    if (passes(TermExam::Easy)) return "简单的卷子能过";
    const float missing = static_cast<float>(TermExam(Year(), TermExam::Easy).PassLine()) - knowledge;
    const float share = std::max(0.1f, pupil.GetExamShare());
    return "离期考及格还差" + std::to_string(static_cast<int>(missing / share) + 1);
}

std::string Standing::OfTheClass() {
    return Year() >= LastYear ? BeforeTheSchools() : BeforeThePapers();
}

std::string Standing::ReadyFor(int difficulty) {
    const auto count = CountReady(difficulty);
    return count == 0 ? "还没有人能及格" : Count(count) + (count == 6 ? "都能及格" : "能及格");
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
